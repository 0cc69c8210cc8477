/*
 * Makes the short copy of a post that is shown where another post quotes it, and picks the one
 * line of text for such a copy.
 */
import { cutAt } from '@/core/cutAt';
import type { Post, QuotedPost } from '@/core/records/post';

const MAX_QUOTE = 280;

/** The one line that stands for a quoted post. */
export function quotedSnippet(q: QuotedPost): string {
  // The order decides: a video with words shows its words, and one without is called a video even
  // though its `media_count` is 1.
  if (q.unavailable) return 'This post is unavailable';
  const words = q.content?.trim();
  if (words) return words;
  if (q.type === 'video') return '🎬 Video';
  if (q.media_count > 0) return q.media_count > 1 ? `📷 ${q.media_count} photos` : '📷 Photo';
  return q.type === 'poll' ? '📊 Poll' : '';
}

/**
 * The thumb falls back to the file itself for an image only; a video without a thumb gets null.
 */
export function asQuoted(post: Post): QuotedPost {
  const { id, username, avatar_url, verified, type, created_at, content, media } = post;
  const [first] = media;
  return {
    id,
    unavailable: false,
    username,
    avatar_url,
    verified,
    content: cutAt(content ?? '', MAX_QUOTE) || null,
    type,
    created_at,
    thumb: first?.thumb || (first?.type === 'image' ? first.url : null),
    media_count: media.length,
  };
}
