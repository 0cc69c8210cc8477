import { useEffect } from 'react';
import { keepAwake, letSleep } from '@/platform/keepAwake';

const TAG = 'reels';

/** The screen stays on while this is mounted. */
export function KeepAwake() {
  useEffect(() => {
    void keepAwake(TAG);
    return () => void letSleep(TAG);
  }, []);
  return null;
}
