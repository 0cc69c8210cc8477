/*
 * Puts the figures and states of Buzz pages into short words for lists: counts, moves, statuses,
 * sources, and names of friends. Most helpers return null when there is nothing worth saying, and
 * `cardStats` drops such lines, so callers need no checks for zero. Larger numbers go through
 * `compactCount`, which keeps their style the same in the lines that use it.
 */
import { clamp } from '@/core/clamp';
import { listed } from '@/core/listed';
import { MOST_COUNTED } from '@/ui/format';
import type { SectionSource } from './buzzSections';
import type { BuzzCardData } from './buzzRecords';
import type { BuzzTab } from './BuzzApi';
import type { BuzzMine } from './ownPages';

/** The words of Buzz lists. */

const THOUSAND = 1_000;
/**
 * The Indian unit of a hundred thousand; from here on counts are given in L instead of k.
 */
const LAKH = 100_000;

/**
 * Multiplying by ten before rounding keeps one decimal: 1,540 gives 15.4, then 15, then 1.5k.
 * Numbers above `MOST_COUNTED` are shown as that limit.
 */
const inUnits = (n: number, unit: number, sign: string) => `${Math.round((10 * Math.min(n, MOST_COUNTED)) / unit) / 10}${sign}`;

/** 999, 1k, 1.5k, 1L. */
export function compactCount(n: number): string {
  if (n < THOUSAND) return String(n);
  // The unit is chosen before rounding, so 99,950 reads 100k and not 1L.
  return n < LAKH ? inUnits(n, THOUSAND, 'k') : inUnits(n, LAKH, 'L');
}

export function countLabel(value: unknown, singular: string, plural: string): string | null {
  // Numbers sent as text count as 0, and fractions are cut off, so 0.9 gives no label and 1.9
  // takes the singular.
  const n = typeof value === 'number' && Number.isFinite(value) ? Math.floor(value) : 0;
  return n > 0 ? `${compactCount(n)} ${n === 1 ? singular : plural}` : null;
}

const LOVED_FROM = 60;

function loveLine({ positive_pct, reactions }: Pick<BuzzCardData, 'positive_pct'> & { reactions?: number }): string | null {
  // Only a known zero silences the line; a card that carries no `reactions` at all is still judged
  // by its percentage.
  if (positive_pct === null || !Number.isFinite(positive_pct) || reactions === 0) return null;
  const pct = clamp(Math.round(positive_pct), 0, 100);
  return pct >= LOVED_FROM ? `🔥 ${pct}% love it` : null;
}

/** Up to three lines about how a page is doing. */
export function cardStats(card: Pick<BuzzCardData, 'positive_pct' | 'conversations' | 'followers'> & { reactions?: number }): string[] {
  const { conversations, followers } = card;
  // The order is fixed, and a missing line lets the next one move up.
  return [loveLine(card), countLabel(conversations, 'conversation', 'conversations'), countLabel(followers, 'follower', 'followers')].filter(
    (line) => line !== null,
  );
}

export function activityLine(activeNow: number, conversations24h: number): string | null {
  // People who are there now go before the count of the day, which is used only when nobody is
  // active.
  if (activeNow > 1) return `${compactCount(activeNow)} people roasting right now`;
  if (activeNow === 1) return 'Someone is roasting this right now';
  const roasts = countLabel(conversations24h, 'roast', 'roasts');
  return roasts && `${roasts} in the last 24h`;
}

export interface MoveBadgeInfo {
  dir: 'new' | 'up' | 'down' | 'same';
  text: string;
  a11y: string;
}

/** How a page has moved on its list. */
export function moveBadge(move: BuzzCardData['move'] | undefined): MoveBadgeInfo | null {
  if (move === 'new') return { dir: 'new', text: 'NEW', a11y: 'new on the list' };
  // Catches null and undefined too, so what follows deals with finite numbers only.
  if (typeof move !== 'number' || !Number.isFinite(move)) return null;
  if (move > 0) return { dir: 'up', text: `▲${move}`, a11y: `up ${move}` };
  // The arrow already tells the direction, so the minus sign is taken off: -2 becomes ▼2.
  if (move < 0) return { dir: 'down', text: `▼${-move}`, a11y: `down ${-move}` };
  return { dir: 'same', text: '•', a11y: 'steady' };
}

export interface MineStatusBadge {
  emoji: string;
  label: string;
  live: boolean;
}

const MINE_STATUS: Readonly<Partial<Record<BuzzMine['status'], MineStatusBadge>>> = {
  active: { emoji: '🟢', label: 'Live', live: true },
  pending: { emoji: '⏳', label: 'In review', live: false },
  rejected: { emoji: '🚫', label: 'Not approved', live: false },
  merged: { emoji: '🔀', label: 'Merged', live: true },
};

/**
 * A status without an entry in the table reads as hidden and not live.
 */
export const mineStatusLabel = (status: BuzzMine['status']): MineStatusBadge =>
  MINE_STATUS[status] ?? { emoji: '🙈', label: 'Hidden', live: false };

export interface SourceBadge {
  emoji: string;
  label: string;
  live: boolean;
}

/** Why a section is there; what we picked ourselves needs no badge. */
export function sourceLabel(source: SectionSource): SourceBadge | null {
  if (source === 'trending') return { emoji: '🔥', label: 'Live', live: true };
  return source === 'popular' ? { emoji: '⭐', label: 'Popular', live: false } : null;
}

/** Names the friends who follow a page: "Meher, Kabir and 3 more". */
export function friendsText(names: readonly string[], count: number): string | null {
  // Three names fit only if nobody is left over; otherwise the third place goes to "more". A, B
  // and C with a count of 9 give "A, B and 7 more".
  const shown = names.slice(0, count <= 3 ? 3 : 2);
  // The count may be lower than the number of names sent, and must not lead to a negative rest.
  const others = Math.max(0, count - shown.length);
  if (shown.length === 0) return others > 0 ? `${others} ${others === 1 ? 'friend' : 'friends'}` : null;
  return listed(others > 0 ? [...shown, `${others} more`] : shown);
}

/** What two people both follow, each once. */
export function sharedBuzzChips(names: readonly (string | null | undefined)[], n = 4): { names: string[]; more: number } {
  // Keyed by the lower-case name, with the first spelling as the value: " Biryani" and "biryani"
  // become one "Biryani".
  const distinct = new Map<string, string>();
  for (const sent of names) {
    const name = String(sent ?? '').trim();
    if (name && !distinct.has(name.toLowerCase())) distinct.set(name.toLowerCase(), name);
  }
  // A Map keeps the order of insertion, so the chips follow the order in which names were sent.
  const all = [...distinct.values()];
  return { names: all.slice(0, n), more: Math.max(0, all.length - n) };
}

export const HOME_TABS: readonly { id: BuzzTab; label: string }[] = [
  { id: 'for_you', label: 'For you' },
  { id: 'trending', label: 'Trending' },
  { id: 'topics', label: 'Topics' },
];
