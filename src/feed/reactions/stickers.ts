import { REACTION_STILL } from '@/core/posts/reactionPictures';
import type { PostReaction } from '@/core/posts/reactionRules';
import { type ImageRef, loadImage } from '@/platform/image';

/** Reaction pictures kept decoded, so that a burst has them in its first frame. */
const loaded = new Map<PostReaction, ImageRef>();
const loading = new Set<PostReaction>();

export async function preloadSticker(kind: PostReaction): Promise<void> {
  if (loaded.has(kind) || loading.has(kind)) return;
  loading.add(kind);
  try {
    loaded.set(kind, await loadImage(REACTION_STILL[kind]));
  } catch {
    // It is drawn from its file instead.
  }
  loading.delete(kind);
}

export const stickerOf = (kind: PostReaction): ImageRef | number => loaded.get(kind) ?? REACTION_STILL[kind];
