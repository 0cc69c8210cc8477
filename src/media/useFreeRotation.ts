import { useEffect } from 'react';
import { lockPortrait, unlockOrientation } from '@/platform/orientation';

/** The app stands upright; what lies over the whole screen may turn with the phone. */
export function useFreeRotation(open: boolean): void {
  useEffect(() => {
    if (!open) return;
    void unlockOrientation();
    return () => void lockPortrait();
  }, [open]);
}
