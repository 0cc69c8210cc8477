import type { Box } from './video/autoplayRules';

/** Where the media of the post just opened stand on the screen: the viewer grows out of there. */
let last: { postId: string; rect: Box } | null = null;

export function setMorphRect(postId: string, rect: Box | null): void {
  last = rect && { postId, rect };
}

export const morphRect = (postId: string): Box | null => (last?.postId === postId ? last.rect : null);
