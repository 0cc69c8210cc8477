import { useEffect, useEffectEvent } from 'react';
import { useProtectScreen } from '@/media/captureGuard';
import { device } from '@/platform/device';
import { onScreenshot } from '@/platform/screenCapture';

const KEY = 'call';
const GAP_MS = 5000;
/** From this API level on, Android tells of screenshots that it kept from being taken. */
const TELLS_SINCE = 34;

/** Keeps a call from being captured, and hears of those who try. */
export function useCallCaptureGuard(active: boolean, onTried: () => void): void {
  const tried = useEffectEvent(onTried);
  useProtectScreen(KEY, active);
  useEffect(() => {
    if (!active || device.apiLevel < TELLS_SINCE) return;
    let last = -Infinity;
    return onScreenshot(() => {
      const now = Date.now();
      if (now - last < GAP_MS) return;
      last = now;
      tried();
    });
  }, [active]);
}
