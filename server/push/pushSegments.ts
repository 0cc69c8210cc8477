import { BUZZ_TYPES, type BuzzType } from '@/core/records/buzzTypes';
import { isRecord, type Raw } from '@/core/records/readers';
import { wholeWithin } from '@/settings/push/wholeWithin';

/** Parts of the day; of two equally busy ones the first counts. */
export const ACTIVE_BUCKETS = ['morning', 'afternoon', 'evening', 'night', 'late_night'] as const;
type ActiveBucket = (typeof ACTIVE_BUCKETS)[number];

export const LIKES_CATEGORIES = BUZZ_TYPES;
export const USER_ID_PATTERN = /^[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}$/i;

/** Whom a campaign is for. */
export type PushSegment =
  | { kind: 'all' }
  | { kind: 'active'; days: number }
  | { kind: 'inactive'; days: number }
  | { kind: 'game'; gameId: string; days: number }
  | { kind: 'place'; city?: string; state?: string }
  | { kind: 'version'; min: string }
  | { kind: 'language'; lang: string }
  | { kind: 'interest'; topic: string }
  | { kind: 'buzz'; slug: string }
  | { kind: 'likesCategory'; category: BuzzType }
  | { kind: 'activeHour'; bucket: ActiveBucket }
  | { kind: 'users'; ids: string[] };

const MOST_USERS = 500;

function bucketOf(hour: number): ActiveBucket {
  if (hour < 2 || hour >= 21) return 'night';
  if (hour < 5) return 'late_night';
  if (hour < 12) return 'morning';
  return hour < 17 ? 'afternoon' : 'evening';
}

/** When a user is most active, from the counts of each hour since midnight. */
export function busiestBucket(hours: readonly unknown[] | null | undefined): ActiveBucket | null {
  const counts = Array.from({ length: 24 }, (_, hour) => Number(hours?.[hour] ?? 0) || 0);
  if (!counts.some((count) => count > 0)) return null;
  const sums = ACTIVE_BUCKETS.map((bucket) => counts.reduce((sum, count, hour) => (bucketOf(hour) === bucket ? sum + count : sum), 0));
  return ACTIVE_BUCKETS[sums.indexOf(Math.max(...sums))]!;
}

const days = (raw: Raw) => wholeWithin(raw.days, 1, 365, 7);
const word = (value: unknown, max: number) => (typeof value === 'string' ? value.trim().slice(0, max) : '');

const READERS: { [Kind in PushSegment['kind']]: (raw: Raw) => Extract<PushSegment, { kind: Kind }> | null } = {
  all: () => ({ kind: 'all' }),
  active: (raw) => ({ kind: 'active', days: days(raw) }),
  inactive: (raw) => ({ kind: 'inactive', days: days(raw) }),
  game(raw) {
    const gameId = word(raw.gameId, 60);
    return /^[a-z\d-]+$/.test(gameId) ? { kind: 'game', gameId, days: days(raw) } : null;
  },
  place(raw) {
    const [city, state] = [word(raw.city, 60), word(raw.state, 60)];
    return city || state ? { kind: 'place', ...(city && { city }), ...(state && { state }) } : null;
  },
  version(raw) {
    const min = word(raw.min, 20);
    return /^\d+(?:\.\d+){0,2}$/.test(min) ? { kind: 'version', min } : null;
  },
  language(raw) {
    const lang = word(raw.lang, 12);
    return /^[a-z]{2,3}(?:-[a-zA-Z]{2})?$/.test(lang) ? { kind: 'language', lang } : null;
  },
  interest(raw) {
    const topic = word(raw.topic, 40).toLowerCase();
    return /^[a-z\d][a-z\d_-]{0,39}$/.test(topic) ? { kind: 'interest', topic } : null;
  },
  buzz(raw) {
    const slug = word(raw.slug, 60).toLowerCase();
    return /^[a-z\d](?:[a-z\d-]*[a-z\d])?$/.test(slug) ? { kind: 'buzz', slug } : null;
  },
  likesCategory(raw) {
    const category = LIKES_CATEGORIES.find((known) => known === word(raw.category, 20));
    return category ? { kind: 'likesCategory', category } : null;
  },
  activeHour(raw) {
    const bucket = ACTIVE_BUCKETS.find((known) => known === word(raw.bucket, 20));
    return bucket ? { kind: 'activeHour', bucket } : null;
  },
  users(raw) {
    const sent: unknown[] = Array.isArray(raw.ids) ? raw.ids : [];
    const ids = sent.filter((id): id is string => typeof id === 'string' && USER_ID_PATTERN.test(id)).map((id) => id.toLowerCase());
    return ids.length ? { kind: 'users', ids: [...new Set(ids)].slice(0, MOST_USERS) } : null;
  },
};

export function cleanSegment(raw: unknown): PushSegment | null {
  if (!isRecord(raw) || typeof raw.kind !== 'string' || !Object.hasOwn(READERS, raw.kind)) return null;
  return READERS[raw.kind as PushSegment['kind']](raw);
}

/** Compares the first three parts, as numbers. */
export function versionAtLeast(version: string | null | undefined, min: string): boolean {
  if (!version) return false;
  const parts = (text: string) => [0, 1, 2].map((i) => parseInt(text.split('.')[i] ?? '', 10) || 0);
  const needed = parts(min);
  const difference = parts(version).map((part, i) => part - needed[i]!).find((part) => part !== 0);
  return (difference ?? 0) >= 0;
}
