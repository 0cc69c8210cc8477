/*
 * Decides which of four card levels two people may open, and writes and reads the stored consent
 * behind that decision. The string made by `c2ConsentValue` comes back through `c2ParseConsent`,
 * and its result goes into `c2Gate` together with the age and opt-in facts. Nothing here stores
 * anything itself.
 */
import { parseJson } from '@/core/parseJson';
import { isDayKey } from './basics';

export type C2Level = 1 | 2 | 3 | 4;

export const C2_LEVELS: readonly { level: C2Level; name: string; line: string }[] = [
  { level: 1, name: 'Funny', line: 'Silly and light' },
  { level: 2, name: 'Flirty', line: 'Romantic, never explicit' },
  { level: 3, name: 'Confession', line: 'Honest, a little brave' },
  { level: 4, name: 'Private', line: 'Just the two of you. Both must opt in' },
];

/** A new number asks every couple once more. */
export const C2_CONSENT_VERSION = 1;
export const C2_HOLD_MS = 3000;

export interface CouplesConsent {
  v: number;
  day: string;
}

export const isC2Level = (value: unknown): value is C2Level => C2_LEVELS.some(({ level }) => level === value);

export const c2VisibleLevels = (minor: boolean) => C2_LEVELS.filter(({ level }) => !minor || level === 1);

export type C2Need = 'minor' | 'age' | 'consent' | 'optin';

interface GateFacts {
  minor: boolean;
  adultOk: boolean;
  consent: CouplesConsent | null;
  optIn: readonly boolean[];
}

/** Whether two people may open a level, and if not, what is missing. */
export function c2Gate(level: number, { minor, adultOk, consent, optIn }: GateFacts): { ok: true } | { ok: false; need: C2Need } {
  // The order of the checks decides which gap is reported, as only the first one comes back: a
  // minor at level 4 without consent gets 'minor'. Level 1 returns before any fact is looked at.
  if (level === 1) return { ok: true };
  if (minor) return { ok: false, need: 'minor' };
  if (!adultOk) return { ok: false, need: 'age' };
  if (!consent) return { ok: false, need: 'consent' };
  return level === 4 && !(optIn[0] && optIn[1]) ? { ok: false, need: 'optin' } : { ok: true };
}

export const c2NeedsHold = (level: number): boolean => level >= 3;

export const c2ConsentValue = (day: string): string => JSON.stringify({ v: C2_CONSENT_VERSION, day });

export function c2ParseConsent(text: string | null | undefined): CouplesConsent | null {
  const stored = parseJson(text ?? '');
  if (typeof stored !== 'object' || !stored || !('v' in stored) || !('day' in stored)) return null;
  // A record written under another version number parses to null, which the gate treats like no
  // consent at all.
  return stored.v === C2_CONSENT_VERSION && isDayKey(stored.day) ? { v: stored.v, day: stored.day } : null;
}
