import { type ReactNode, useEffect } from 'react';
import { useInFront } from '@/ui/layers/overlay';
import { embedBus } from '../embeds/embedBus';
import { FullscreenLayer } from '../FullscreenLayer';
import { videoBus } from './videoBus';
import { VideoStage } from './VideoStage';

export interface FullscreenVideoProps {
  uri?: string | null;
  visible: boolean;
  /** Seconds. */
  startAt?: number;
  onClose: () => void;
  /** Stands under the controls. */
  footer?: ReactNode;
  label?: string;
}

/** One video over everything else. Nothing plays under it. */
export function FullscreenVideo({ uri, visible, startAt = 0, onClose, footer, label = 'Video' }: FullscreenVideoProps) {
  const shown = useInFront() && visible;
  useEffect(() => {
    if (!shown) return;
    embedBus.stopAll();
    videoBus.suspend();
    return videoBus.resume;
  }, [shown]);
  const open = visible && !!uri;
  return (
    <FullscreenLayer open={open} onClose={onClose}>
      {open && <VideoStage uri={uri} startAt={startAt} onClose={onClose} footer={footer} label={label} />}
    </FullscreenLayer>
  );
}
