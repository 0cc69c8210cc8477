/*
 * Holds the rules for a shared-phone roster as functions that leave the lists they are given
 * unchanged. `checkName` is the one judge of a name; `fixName` feeds it candidates until one
 * passes, and `finalizeRoster` does so for a whole list from the top. Faces and colours are handed
 * out by walking round fixed lists, starting over at the end.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { firstLetters } from '@/core/firstLetters';
import { C } from '@/ui/tokens';

/** One player or team of those who share a phone. */
export interface RosterEntry {
  name: string;
  emoji: string;
  color: string;
}

type NameCheck = { ok: true; name: string } | { ok: false; reason: string };
type FallbackName = (position: number) => string;

export const NAME_MIN = 1;
export const NAME_MAX = 16;
export const AVATARS = ['🌶️', '🔥', '🌿', '🥭', '🦁', '🐯', '🦄', '🐉', '🚀', '⚡', '👑', '🍕', '🎸', '🏏', '🦚', '🥥', '🐼', '🦊', '🐸', '🌈'] as const;
export const ROSTER_COLORS = [C.orange, C.green, C.blue, C.purple, C.pink, C.red, C.yellow, C.blueDark] as const;

/**
 * Counts code points, so an emoji made of a surrogate pair is 1 and not 2.
 */
export const charLen = (text: string): number => Array.from(text).length;
export const label = (entry: RosterEntry | undefined, fallback: string): string => (entry ? `${entry.emoji} ${entry.name}` : fallback);

export const sameName = (a: string, b: string): boolean => a.trim().toLowerCase() === b.trim().toLowerCase();

export function checkName(typed: string, others: readonly string[], max = NAME_MAX): NameCheck {
  // Spaces are collapsed before the cut, so that surplus ones do not use up the length.
  const name = firstLetters(typed.replace(/\s+/g, ' ').trim(), max);
  if (charLen(name) < NAME_MIN) return { ok: false, reason: 'Name can’t be empty' };
  if (findBannedTerms(name).length > 0) return { ok: false, reason: 'Pick a friendlier name' };
  if (others.some((other) => sameName(other, name))) return { ok: false, reason: 'Name already taken' };
  return { ok: true, name };
}

/** A name that passes, as near to what was typed as can be. */
export function fixName(typed: string, others: readonly string[], fallback: string, max = NAME_MAX): string {
  const base = firstLetters(fallback, max);
  // Suffixes run from " 2" to " 99". The base is shortened first, so the result stays within
  // `max`: at 16, " 2" leaves 14 letters and " 10" leaves 13.
  const numbered = Array.from({ length: 98 }, (_, i) => ` ${i + 2}`).map((suffix) => firstLetters(base, max - suffix.length) + suffix);
  for (const candidate of [typed, base, ...numbered]) {
    const checked = checkName(candidate, others, max);
    if (checked.ok) return checked.name;
  }
  return base;
}

/** Of two with the same name the first keeps it. */
export function finalizeRoster(entries: readonly RosterEntry[], fallbackName: FallbackName, max = NAME_MAX): RosterEntry[] {
  const fixed: RosterEntry[] = [];
  entries.forEach((entry, i) => {
    // Compares with the names already settled above, not with the raw ones, so a replacement name
    // cannot be given out twice unnoticed.
    const taken = fixed.map(({ name }) => name);
    fixed.push({ ...entry, name: fixName(entry.name, taken, fallbackName(i), max) });
  });
  return fixed;
}

const around = <T>(list: readonly T[], i: number): T => list[i % list.length]!;

export const defaultRoster = (count: number, fallbackName: FallbackName, colors: readonly string[] = ROSTER_COLORS): RosterEntry[] =>
  Array.from({ length: count }, (_, i) => ({ name: fallbackName(i), emoji: around(AVATARS, i), color: around(colors, i) }));

/** The next of a list that nobody has, from where one stands. */
export function nextFree<T>(list: readonly T[], current: T | null, taken: readonly T[]): T {
  // Without a current item, or with one that is not in the list, the index is -1 and the walk
  // begins at the first item.
  const from = current === null ? -1 : list.indexOf(current);
  const following = list.map((_, i) => around(list, from + 1 + i));
  // The walk covers the whole list and ends at the current item. If everything is taken, the
  // direct successor is shared.
  return following.find((each) => !taken.includes(each)) ?? following[0]!;
}

/** Another player or team, with a name, a face and a colour that are free. */
export function newEntry(entries: readonly RosterEntry[], fallbackName: FallbackName): RosterEntry {
  const isFree = (name: string) => !entries.some((entry) => sameName(entry.name, name));
  // Starts at the position the new entry will have and tries 51 names; if none is free, the first
  // is used.
  const names = Array.from({ length: 51 }, (_, i) => fallbackName(entries.length + i));
  return {
    name: names.find(isFree) ?? names[0]!,
    emoji: nextFree<string>(AVATARS, null, entries.map(({ emoji }) => emoji)),
    color: nextFree<string>(ROSTER_COLORS, null, entries.map(({ color }) => color)),
  };
}

export function shuffleRoster(entries: readonly RosterEntry[], random: () => number = Math.random): RosterEntry[] {
  const shuffled = [...entries];
  // A Fisher–Yates shuffle: each place from the end swaps with itself or an earlier one. For three
  // entries, a `random` of 0.5 gives `j` = 1 in the first round, so the last two change places.
  for (let i = shuffled.length - 1; i > 0; i -= 1) {
    const j = Math.floor(random() * (i + 1));
    [shuffled[i], shuffled[j]] = [shuffled[j]!, shuffled[i]!];
  }
  return shuffled;
}
