import type { ReactNode } from 'react';
import { OverlayModal, useInFront } from '@/ui/layers/overlay';
import { useFreeRotation } from './useFreeRotation';

interface FullscreenLayerProps {
  open: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Over everything else, whichever way the phone is held. What it shows comes and goes with a motion of its own. */
export function FullscreenLayer({ open, onClose, children }: FullscreenLayerProps) {
  useFreeRotation(useInFront() && open);
  return (
    <OverlayModal
      native
      visible={open}
      transparent
      animationType="none"
      supportedOrientations={['portrait', 'landscape']}
      onRequestClose={onClose}
    >
      {children}
    </OverlayModal>
  );
}
