/*
 * Splits text into segments and opens the hashtag or buzz that a tap leads to, through pushOnce.
 */
import type { Href } from 'expo-router';
import { buzzPath } from '@/buzz/buzzLinks';
import { type RichSegment, splitRichText } from '@/core/posts/richText';
import { route } from '@/core/rest/route';
import { prefetchTag } from '@/nav/prepare';
import { pushOnce } from '@/nav/pushOnce';

const tagScreen = route`/tag/${'tag'}`;

export function openHashtag(tag: string): void {
  // Prefetches before the push, so loading can start ahead of the screen. The path takes the tag
  // in lower case: Chai and chai share one address.
  prefetchTag(tag);
  pushOnce(tagScreen(tag.toLowerCase()) as Href);
}

export const openBuzz = (slug: string): void => pushOnce(buzzPath(slug));

export const splitRichWithLinks = (text: string, tags = true): RichSegment[] => splitRichText(text, tags);

/** Mentions and hashtags only: links stay plain text. */
export const splitRich = (text: string): RichSegment[] =>
  splitRichText(text).map((segment) => ('url' in segment ? { t: segment.t } : segment));
