import type { ReactNode } from 'react';
import { OverlayModal } from '@/ui/layers/overlay';

interface FullscreenLayerProps {
  open: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** Over everything else, whichever way the phone is held. What it shows comes and goes with a motion of its own. */
export const FullscreenLayer = ({ open, onClose, children }: FullscreenLayerProps) => (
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
