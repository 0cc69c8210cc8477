import type { PostMedia } from '@/core/records/post';
import type { NewPost } from '@/core/rest/apiPosts';
import { cardDismissed } from './cardDismissed';
import type { Writing } from './writing';

const LEAST_LETTERS = 3;

const isWritten = (text: string) => text.trim().length >= LEAST_LETTERS;

/** The options that count: none empty, none twice. */
export function pollOptions(options: readonly string[]): string[] {
  const different = new Map<string, string>();
  for (const option of options.map((each) => each.trim())) {
    const same = option.toLowerCase();
    if (option && !different.has(same)) different.set(same, option);
  }
  return [...different.values()];
}

/** What a post still lacks, with its emoji; null when it can go. */
export function whatIsMissing({ kind, text, options }: Writing, media: readonly PostMedia[]): [text: string, emoji: string] | null {
  if (kind === 'poll') {
    if (!isWritten(text)) return ['Ask your poll question first.', '📊'];
    return pollOptions(options).length < 2 ? ['Add at least 2 different options.', '📊'] : null;
  }
  return isWritten(text) || media.length ? null : ['Write at least a few words.', '✍️'];
}

interface Company {
  communityId: string;
  quotedPostId?: string;
  /** Ids of the tagged Buzz pages. */
  entities?: readonly string[];
}

/** A poll goes out on its own: without pictures, quote or link card. */
export function newPost(writing: Writing, media: readonly PostMedia[], { communityId, quotedPostId, entities = [] }: Company): NewPost {
  const { kind, topics } = writing;
  const content = writing.text.trim();
  const tagged = entities.length > 0 && { entities: [...entities] };
  if (kind === 'poll') {
    return { communityId, type: 'poll', content, tags: [...topics], pollOptions: pollOptions(writing.options), ...tagged };
  }
  return {
    ...(quotedPostId && { quotedPostId }),
    communityId,
    type: (kind === 'text' && media[0]?.type) || kind,
    ...(content && { content }),
    tags: [...topics],
    ...(media.length > 0 && { media: [...media] }),
    ...(cardDismissed(writing.text, writing.dismissedLink) && { linkPreview: false }),
    ...tagged,
  };
}
