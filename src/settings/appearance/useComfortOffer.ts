import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSession } from '@/core/session/SessionProvider';
import { afterSettle } from '@/nav/afterSettle';
import { useNavFocused } from '@/ui/activity';
import { maybeSuggestComfort } from './suggestComfort';

/** People first see their feed; the question comes after. */
const FIRST_LOOK_MS = 5000;

/** For the tabs: whoever is in a game or a chat by then is asked once they are back. */
export function useComfortOffer(): void {
  const onShow = useNavFocused();
  const birth = useSession().me?.birth_date;
  const { fontScale } = useWindowDimensions();
  useEffect(() => {
    if (!onShow || birth === undefined) return;
    const settle = afterSettle(() => void maybeSuggestComfort(birth, fontScale), { minMs: FIRST_LOOK_MS });
    return () => settle.cancel();
  }, [onShow, birth, fontScale]);
}
