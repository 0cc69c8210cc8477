import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSession } from '@/core/session/SessionProvider';
import { afterSettle } from '@/nav/afterSettle';
import { maybeSuggestComfort } from './suggestComfort';

/** People first see their feed; the question comes after. */
const FIRST_LOOK_MS = 5000;

export function useComfortOffer(): void {
  const birth = useSession().me?.birth_date;
  const { fontScale } = useWindowDimensions();
  useEffect(() => {
    if (birth === undefined) return;
    const settle = afterSettle(() => void maybeSuggestComfort(birth, fontScale), { minMs: FIRST_LOOK_MS });
    return () => settle.cancel();
  }, [birth, fontScale]);
}
