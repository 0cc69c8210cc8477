/*
 * Turns a birthday picked in three parts into an ISO date, a verdict with its message, and the
 * part to ask for next. Parts start from a stored date or from EMPTY_BIRTH, pass through pickPart
 * at each choice, and are judged by birthdayStatus. Nothing is kept between calls.
 */
import { checkBirthDate, daysInMonth } from '@/core/people/birthDate';
import { MONTHS_SHORT, twoDigits } from '@/core/time';

/** A birthday on its way to being picked. */
export interface BirthParts {
  d: number | null;
  m: number | null;
  y: number | null;
}

export type BirthPart = keyof BirthParts;

interface BirthdayStatus {
  iso: string | null;
  ok: boolean;
  adult: boolean;
  tone: 'info' | 'error' | null;
  message: string | null;
}

export const EMPTY_BIRTH: BirthParts = { d: null, m: null, y: null };

const MINOR = 'Heads up: a few games (like Couples) are 18+ only. Everything else is yours.';
const TOO_YOUNG = 'Quipzy is for 13 and up. Come back on your 13th birthday, we will save you a seat 🎂';
/** Until a year is picked, February has 29 days. */
const ANY_YEAR = 2000;
const CYCLE: BirthPart[] = ['d', 'm', 'y'];

export function partsFromIso(text: unknown): BirthParts {
  // Tests the shape alone; whether such a day exists is left to checkBirthDate.
  const found = typeof text === 'string' && /^(\d{4})-(\d{2})-(\d{2})$/.exec(text);
  return found ? { y: Number(found[1]), m: Number(found[2]), d: Number(found[3]) } : EMPTY_BIRTH;
}

export const isoFromParts = ({ d, m, y }: BirthParts): string | null =>
  d && m && y ? `${y}-${twoDigits(m)}-${twoDigits(d)}` : null;

export function birthdayStatus(parts: BirthParts): BirthdayStatus {
  const iso = isoFromParts(parts);
  // Unfinished parts are not ok, yet carry no tone or message, so nothing reads as an error while
  // picking goes on.
  if (!iso) return { iso, ok: false, adult: false, tone: null, message: null };
  const check = checkBirthDate(iso);
  if (!check.ok) {
    return { iso, ok: false, adult: false, tone: 'error', message: check.code === 'too_young' ? TOO_YOUNG : check.error };
  }
  const { adult } = check;
  return { iso: check.iso, ok: true, adult, tone: adult ? null : 'info', message: adult ? null : MINOR };
}

export const daysOffered = ({ m, y }: BirthParts): number => (m ? daysInMonth(y ?? ANY_YEAR, m) : 31);

/** The parts after a pick, without a day that their month doesn't have, and the part to ask for next. */
export function pickPart(parts: BirthParts, part: BirthPart, value: number): { parts: BirthParts; next: BirthPart | null } {
  const picked = { ...parts, [part]: value };
  // picked is a copy, so the caller's parts stay as they were. Day 31 with month 2 and no year: 31
  // > 29, and the day is dropped.
  if (picked.d && picked.d > daysOffered(picked)) picked.d = null;
  // Turns the cycle to start after the part just picked and end with it: after "m" comes y, d, m.
  // The picked part stays in the order because a day of 31 picked for February is cleared at once
  // and must be asked for again.
  const from = CYCLE.indexOf(part) + 1;
  const order = [...CYCLE.slice(from), ...CYCLE.slice(0, from)];
  return { parts: picked, next: order.find((each) => picked[each] === null) ?? null };
}

const PLACEHOLDERS: Record<BirthPart, string> = { d: 'Day', m: 'Month', y: 'Year' };

export function partLabel(part: BirthPart, value: number | null): string {
  if (!value) return PLACEHOLDERS[part];
  // Months count from 1 and the list from 0.
  if (part === 'm') return MONTHS_SHORT[value - 1] ?? '';
  return part === 'd' ? twoDigits(value) : String(value);
}
