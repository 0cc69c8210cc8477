/*
 * Mounts the stage only while start holds a number, so closing unmounts the player along with its
 * state.
 */
import { useEffect } from 'react';
import { FullscreenLayer } from '../FullscreenLayer';
import { EmbedStage } from './EmbedStage';
import { embedBus } from './embedBus';
import type { EmbedVideo } from './embedLinks';

export interface FullscreenEmbedProps {
  id: string;
  video: EmbedVideo;
  title?: string | null;
  thumb?: string | null;
  /** Seconds; null while it is closed. */
  start: number | null;
  onClose: () => void;
}

export function FullscreenEmbed({ start, onClose, ...stage }: FullscreenEmbedProps) {
  // Second 0 is a valid start, so only null may count as closed.
  const open = start !== null;
  // On opening, whichever player holds the bus loses its turn.
  useEffect(() => {
    if (open) embedBus.stopAll();
  }, [open]);
  return (
    <FullscreenLayer open={open} onClose={onClose}>
      {open && <EmbedStage {...stage} start={start} onClose={onClose} />}
    </FullscreenLayer>
  );
}
