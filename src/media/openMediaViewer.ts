import { pushOnce } from '@/nav/pushOnce';
import { haptic } from '@/ui/touch/haptic';
import type { MediaKind } from './postOrder';

const AGAIN_AFTER_MS = 500;

export interface ViewerStart {
  postId?: string;
  /** The photo of the post. */
  index?: number;
  kind?: MediaKind;
  /** Seconds into the post's video. */
  at?: number;
}

let openedAt = 0;

/** Opens the full-screen viewer, once however often a thumb hits. */
export function openMediaViewer({ postId, index, kind, at = 0 }: ViewerStart): void {
  const now = Date.now();
  if (now - openedAt < AGAIN_AFTER_MS) return;
  openedAt = now;
  haptic.tap();
  const params = {
    ...(postId && { start: postId }),
    ...(index && { i: String(index) }),
    ...(kind && { kind }),
    ...(at > 0.5 && { at: String(Math.round(at * 10) / 10) }),
  };
  pushOnce({ pathname: '/reels', params } as never);
}

export const openReels = (): void => openMediaViewer({ kind: 'video' });
