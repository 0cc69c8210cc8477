import { firstLink } from '@/core/posts/links';

/** Whether the author removed the preview of the text's first link. */
export function cardDismissed(text: string, dismissed: string | null): boolean {
  const link = firstLink(text);
  return link !== null && link === dismissed;
}
