import { HUMOUR_KEYS, isHumourKey } from '@/core/records/roastCard';
import { HOUR_MS } from '@/core/time';
import { VIBE_OPTIONS } from './threadRecords';

type HumourKey = (typeof HUMOUR_KEYS)[number];

export const MEME_DAY_SIZE = 5;
/** A pool with fewer memes isn't shown. */
export const MEME_POOL_MIN = 10;
export const HUMOUR_MIN_SWIPES = 5;
/** Days after which a swipe counts half. */
export const HUMOUR_HALF_LIFE_DAYS = 45;
/** Days for which "Not my humour" keeps two people apart. */
export const NOT_MY_HUMOUR_DAYS = 30;
export const STANDOUT_CAP = 3;
export const STANDOUT_MIN_PCT = 50;
export const COOL_SOFT_H = 24;
export const COOL_HARD_H = 48;
export const VIBE_FEEDBACK = VIBE_OPTIONS.map(({ value }) => value);

const SHARED_FROM = 0.2;
const SHARED_MOST = 3;

export const memePoolFor = (band: string): 'minor' | 'adult' => (band === '13-17' ? 'minor' : 'adult');
export const isSwipeValue = (value: unknown): boolean => value === -1 || value === 1 || value === 2;
export const isVibeFeedback = (value: unknown): boolean => VIBE_FEEDBACK.some((answer) => answer === value);

export interface Swipe {
  /** -1 passes, 1 likes, 2 loves. */
  value: number;
  ageDays: number;
  styles: readonly string[];
}

export interface HumourProfile {
  vec: Partial<Record<HumourKey, number>>;
  /** Swipes that it was made from. */
  n: number;
}

const weightOf = (value: number) => (value >= 2 ? 1 : value > 0 ? 0.6 : -0.6);
const rounded = (value: number, places: number) => Math.round(value * 10 ** places) / 10 ** places;

/** What somebody laughs at. Styles that were seldom seen stay near 0. */
export function humourVector(swipes: readonly Swipe[]): HumourProfile {
  const sums = new Map<string, { sum: number; mass: number }>();
  for (const { value, ageDays, styles } of swipes) {
    const decay = 0.5 ** (Math.max(0, ageDays) / HUMOUR_HALF_LIFE_DAYS);
    for (const style of styles.filter(isHumourKey)) {
      const { sum, mass } = sums.get(style) ?? { sum: 0, mass: 0 };
      sums.set(style, { sum: sum + weightOf(value) * decay, mass: mass + decay });
    }
  }
  const valueOf = (key: string) => {
    const { sum, mass } = sums.get(key) ?? { sum: 0, mass: 0 };
    return rounded(sum / (mass + 2), 3);
  };
  return { vec: Object.fromEntries(HUMOUR_KEYS.map((key) => [key, valueOf(key)])), n: swipes.length };
}

export function humourMatch(one: HumourProfile, other: HumourProfile): { pct: number; shared: HumourKey[]; signal: number } {
  const nothing = { pct: 0, shared: [], signal: 0 };
  if (!one.vec || !other.vec || Math.min(one.n, other.n) < HUMOUR_MIN_SWIPES) return nothing;
  const [a, b] = [one, other].map(({ vec }) => HUMOUR_KEYS.map((key) => vec[key] ?? 0)) as [number[], number[]];
  const product = (left: number[], right: number[]) => left.reduce((sum, value, i) => sum + value * right[i]!, 0);
  const [lengthA, lengthB] = [product(a, a), product(b, b)];
  if (Math.min(lengthA, lengthB) < 1e-9) return nothing;
  const signal = Math.min(1, Math.max(0, product(a, b) / Math.sqrt(lengthA * lengthB)));
  const both = (key: HumourKey) => (one.vec[key] ?? 0) + (other.vec[key] ?? 0);
  const shared = HUMOUR_KEYS.filter((_, i) => a[i]! >= SHARED_FROM && b[i]! >= SHARED_FROM).sort((left, right) => both(right) - both(left));
  return { pct: Math.round(signal * 100), shared: shared.slice(0, SHARED_MOST), signal };
}

/** Whether it is time to ask in private how two people got on. */
export const askVibe = ({ answered, total, ageDays }: { answered: boolean; total: number; ageDays: number }): boolean =>
  !answered && (total >= 5 || ageDays >= 3);

/** From 0.5 to 1.5, by what others said after talking to somebody. */
export const humourTrust = (up: number, down: number): number => (up + down < 2 ? 1 : rounded(1 + (0.5 * (up - down)) / (up + down), 2));

interface Candidate {
  humourPct: number;
  /** How often they have been picked. */
  standoutCount: number;
  score: number;
}

/** The one of the day who laughs most alike; nobody is picked for ever. */
export function pickStandout<Person extends Candidate>(candidates: readonly Person[]): Person | null {
  const able = candidates.filter(({ humourPct, standoutCount }) => humourPct >= STANDOUT_MIN_PCT && standoutCount < STANDOUT_CAP);
  return able.toSorted((one, other) => other.humourPct - one.humourPct || other.score - one.score)[0] ?? null;
}

export function coolState(lastAt: number | null, now: number): 'warm' | 'cooling' | 'cooled' {
  const hours = lastAt === null ? 0 : (now - lastAt) / HOUR_MS;
  if (hours >= COOL_HARD_H) return 'cooled';
  return hours >= COOL_SOFT_H ? 'cooling' : 'warm';
}

export { dayStreak as roastStreak } from '@/core/dayStreak';
