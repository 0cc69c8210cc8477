/*
 * Picks one card per day, keeps the streak and match counts, and carries one partner's pick to the
 * other in a link. The card follows from a hash of the day, so the link holds the day and no card.
 * Stored text goes through `dailyParseStats`, `dailyRecord` adds a finished day, and
 * `dailyLiveStreak` gives the streak that still counts on a given day.
 */
import { parseJson } from '@/core/parseJson';
import bank from '../content/daily.json';
import labels from '../content/labels.json';
import { COUPLES_LINK_BASE, couplesDay, couplesDaysBetween, couplesHash, couplesName, enc, isDayKey } from './basics';
import { type KnowCard, type LinkParams, linkVersion } from './knowMe';

export interface DailyCard extends KnowCard {
  /** An id of `LOVE_LANGS`. */
  lang: string;
}

export const DAILY_BANK: readonly DailyCard[] = bank;
export const LOVE_LANGS: Readonly<Record<string, { label: string }>> = labels.loveLangs;

export interface DailyLoveStats {
  lastDay: string | null;
  streak: number;
  best: number;
  played: number;
  matches: number;
}

/** One card a day, the same for every couple. */
export const dailyIndex = (day: string): number => couplesHash(`qz-couples-daily:${day}`) % DAILY_BANK.length;

/**
 * A damaged field falls back to 0 without spoiling the others: 3.7 becomes 3, while −1 and '5'
 * become 0.
 */
const count = (value: unknown): number => (typeof value === 'number' && Number.isFinite(value) && value >= 0 ? Math.floor(value) : 0);

export function dailyParseStats(text: string | null | undefined): DailyLoveStats {
  const read = parseJson(text ?? '');
  const stored: Record<string, unknown> = typeof read === 'object' && read && !Array.isArray(read) ? { ...read } : {};
  return {
    lastDay: isDayKey(stored['lastDay']) ? stored['lastDay'] : null,
    streak: count(stored['streak']),
    best: count(stored['best']),
    played: count(stored['played']),
    matches: count(stored['matches']),
  };
}

export function dailyRecord(stats: DailyLoveStats, day: string, matched: boolean): DailyLoveStats {
  // A second play on the same day returns the same object and counts nothing. After that, only a
  // gap of exactly one day extends a streak: 4 becomes 5 if the last day was yesterday, and 1 if
  // it was two days ago.
  if (stats.lastDay === day) return stats;
  const streak = stats.lastDay && couplesDaysBetween(stats.lastDay, day) === 1 ? stats.streak + 1 : 1;
  return { lastDay: day, streak, best: Math.max(stats.best, streak), played: stats.played + 1, matches: stats.matches + Number(matched) };
}

/** A streak lives until the day after its last card is over. */
export function dailyLiveStreak({ lastDay, streak }: DailyLoveStats, day: string): number {
  // With no day played, −1 leads to 0, just as a gap of two days or more does.
  const since = lastDay ? couplesDaysBetween(lastDay, day) : -1;
  return since === 0 || since === 1 ? streak : 0;
}

/** With the day that was dealt; at midnight it isn't today any more. */
export function dailyShareText(day: string | undefined, nameA: string, nameB: string, matched: boolean, streak: number): string {
  const outcome = matched ? 'matched!' : 'picked differently.';
  const dealt = day ?? couplesDay();
  const card = `${matched ? '💞' : '🫶'} Love Language Daily (${dealt}): "${DAILY_BANK[dailyIndex(dealt)]!.q}"`;
  return `${card} — ${nameA} & ${nameB} ${outcome} 🔥 ${streak}-day streak. Play on Quipzy 💗`;
}

/**
 * The pick is shifted by an amount taken from the day, so it doesn't stand plainly in the address.
 * With a shift of 3, pick 2 is written as (2 + 3) % 4 = 1.
 */
export const dailyLink = (day: string, pick: number, name: string, base = `${COUPLES_LINK_BASE}/daily`): string =>
  `${base}?version=2&d=${day}&p=${(pick + (couplesHash(day) % 4)) % 4}&n=${enc(couplesName(name, 'Partner'))}`;

export function dailyParseLink(params: LinkParams): { version: number; day: string; pickA: number; nameA: string } | null {
  const version = linkVersion(params['version']);
  const { d: day, p: pick } = params;
  if (!version || version === 3 || !isDayKey(day) || typeof pick !== 'string' || !/^[0-3]$/.test(pick)) return null;
  // Takes the shift from `dailyLink` back out. `%` keeps a minus sign in JavaScript, so 8 is added
  // first: 1 − 3 + 8 = 6, and 6 % 4 is pick 2 again.
  return { version, day, pickA: (Number(pick) - (couplesHash(day) % 4) + 8) % 4, nameA: couplesName(params['n'], 'Partner') };
}
