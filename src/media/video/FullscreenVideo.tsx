/*
 * Shows one video on a stage in a full-screen layer, and asks for quiet below while it is visible
 * and in front.
 */
import type { ReactNode } from 'react';
import { useInFront } from '@/ui/layers/overlay';
import { FullscreenLayer } from '../FullscreenLayer';
import { useQuietBelow } from './useQuietBelow';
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

/** One video over everything else. */
export function FullscreenVideo({ uri, visible, startAt = 0, onClose, footer, label = 'Video' }: FullscreenVideoProps) {
  // `useInFront()` stands first so that it runs on every render; after `visible &&` it would be
  // skipped while hidden and break React's order of hooks.
  useQuietBelow(useInFront() && visible);
  // An empty address counts as none. The stage is mounted only while open, so its state starts
  // afresh each time.
  const open = visible && !!uri;
  return (
    <FullscreenLayer open={open} onClose={onClose}>
      {open && <VideoStage uri={uri} startAt={startAt} onClose={onClose} footer={footer} label={label} />}
    </FullscreenLayer>
  );
}
