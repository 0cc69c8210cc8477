/*
 * Boils counted rows down to short lists for a Buzz page: its recurring hashtags and its busiest
 * roasters. Both shapers walk the rows in the order received, skip what is unusable or repeated,
 * and stop once the list is full. The order of the rows therefore decides who gets in, and the
 * caller has to sort them beforehand if that matters.
 */
import { capital } from '@/core/capital';
import type { Raw } from '@/core/records/readers';
import { str } from '@/core/records/readers';
import { type AvatarRef, wholeCount } from './buzzReaders';

/** A hashtag that the posts of a Buzz page keep coming back to. */
export interface BuzzTheme {
  tag: string;
  label: string;
  icon: string;
  count: number;
}

export interface BuzzRoaster extends AvatarRef {
  roasts: number;
}

/**
 * The order of the rows matters, because themeIcon takes the first one that matches: "match_fees"
 * gets 💸 and not 🏏. Keywords also match inside longer words, so "foodie" gets 🍛.
 */
const ICONS: readonly (readonly [keywords: readonly string[], emoji: string])[] = [
  [['price', 'money', 'fees', 'bill', 'salary', 'emi'], '💸'],
  [['food', 'chai', 'biryani', 'mess', 'canteen', 'momo', 'maggi', 'snack'], '🍛'],
  [['cricket', 'match', 'ipl', 'wpl', 'wicket'], '🏏'],
  [['song', 'music', 'playlist', 'beat'], '🎧'],
  [['movie', 'film', 'scene', 'climax', 'hero'], '🎬'],
  [['exam', 'college', 'hostel', 'attendance', 'class', 'prof'], '🎓'],
  [['traffic', 'trip', 'travel', 'train', 'auto', 'metro'], '✈️'],
  [['office', 'boss', 'meeting', 'call'], '🏢'],
  [['friend', 'family', 'bhai', 'yaar'], '🫂'],
  [['fest', 'party', 'wedding', 'diwali', 'holi'], '🎉'],
  [['funny', 'meme', 'lol', 'roast', 'joke'], '😂'],
  [['late', 'wait', 'queue', 'minute'], '🕒'],
];

export function themeIcon(tag: unknown): string {
  const text = str(tag).toLowerCase();
  return ICONS.find(([keywords]) => keywords.some((keyword) => text.includes(keyword)))?.[1] ?? '💬';
}

/**
 * Asks for at least one letter, so "ipl_2024" passes and "2024" does not. Capitals fail as well,
 * since nothing lowers the tag beforehand.
 */
const isThemeTag = (tag: string) => /^[a-z0-9_]{2,40}$/.test(tag) && /[a-z]/.test(tag);

/**
 * Leading or doubled underscores leave empty parts when the tag is split; they are filtered out so
 * that the label gets no stray spaces.
 */
const labelOf = (tag: string) =>
  tag
    .split(/[_\s]+/)
    .filter(Boolean)
    .map(capital)
    .join(' ');

export function shapeThemes(rows: readonly Raw[], max = 4, min = 2): BuzzTheme[] {
  const themes = new Map<string, BuzzTheme>();
  for (const { tag, n } of rows) {
    if (themes.size >= max) break;
    const count = wholeCount(n);
    if (typeof tag !== 'string' || count < min || !isThemeTag(tag) || themes.has(tag)) continue;
    themes.set(tag, { tag, label: labelOf(tag), icon: themeIcon(tag), count });
  }
  return [...themes.values()];
}

/** Of the first people received, who roasts the most. */
export function shapeRoasters(rows: readonly Raw[], limit = 5): BuzzRoaster[] {
  const roasters = new Map<string, BuzzRoaster>();
  for (const { username, avatar_url, roasts: sent } of rows) {
    if (roasters.size >= limit) break;
    const roasts = wholeCount(sent);
    if (typeof username !== 'string' || !username || !roasts || roasters.has(username)) continue;
    roasters.set(username, { username, avatar_url: typeof avatar_url === 'string' ? avatar_url : null, roasts });
  }
  // Sorting comes after the cut, so it changes the order but not who is in. Equal counts stay in
  // the order received.
  return [...roasters.values()].sort((a, b) => b.roasts - a.roasts);
}
