/*
 * Finds the questions of one category and day, first in storage, then on the server, then from the
 * caller's offline maker. loadDailySet settles which source wins and saves what it newly gets;
 * cachedDailySet gives just the stored set. Stored and sent questions pass through the same check,
 * so neither source can bring in one that can't be answered.
 */
import { isRecord, list, strOrNull } from '@/core/records/readers';
import { getWith } from '@/core/rest/calls';
import { readJson, removeStored, storedKeys, writeJson } from '@/core/storedJson';
import { prefetchImages } from '@/platform/image';
import { addDaysKey } from '../puzzles/dayKeys';
import { bankQuestion, type Question } from './BankQuestion';
import { dailyQuestionsPath } from './questionRoutes';

/** Questions that everybody gets on one day. */
export interface DailySet {
  items: Question[];
  source: 'server' | 'offline';
  region: string | null;
}

const PREFIX = 'qb.dailyset.';
const KEPT_DAYS = 7;
/**
 * A server answer with fewer usable questions than this counts as no answer.
 */
const FEWEST = 3;
/** Nobody waits longer for a quiz. */
const PATIENCE_MS = 1500;

const keyOf = (category: string, date: string) => `${PREFIX}${category}.${date}`;
/**
 * Drops what bankQuestion can't read, and questions with fewer than two options or without their
 * answer among them.
 */
const sound = (value: unknown): Question[] =>
  list(value, bankQuestion)
    .filter((item) => item !== null)
    .filter(({ options, answer }) => options.length >= 2 && options.includes(answer));

export function cachedDailySet(category: string, date: string): DailySet | null {
  const stored = readJson(keyOf(category, date));
  if (!isRecord(stored)) return null;
  const items = sound(stored.items);
  // A source that isn't 'server' reads as offline, so an unlocked load asks the server again.
  return items.length === 0 ? null : { items, source: stored.source === 'server' ? 'server' : 'offline', region: strOrNull(stored.region) };
}

function keep(category: string, date: string, set: DailySet): DailySet {
  const oldest = addDaysKey(date, -KEPT_DAYS);
  // The key's last ten characters must be the date, in a form that sorts as text, such as
  // year-month-day. A set exactly seven days old stays.
  for (const key of storedKeys()) if (key.startsWith(PREFIX) && key.slice(-10) < oldest) removeStored(key);
  writeJson(keyOf(category, date), set);
  return set;
}

async function ask(category: string, date: string): Promise<DailySet | null> {
  const answer = await getWith(dailyQuestionsPath(), { category, date });
  const items = sound(answer.items);
  return items.length < FEWEST ? null : { items, source: 'server', region: strOrNull(answer.region) };
}

interface DailySetOptions {
  /** Somebody has begun to answer: the set must not change any more. */
  lock?: boolean;
  offline: () => Promise<Question[]>;
}

export async function loadDailySet(category: string, date: string, { lock = false, offline }: DailySetOptions): Promise<DailySet> {
  const stored = cachedDailySet(category, date);
  // A server set is final. An offline one stays open to replacement until somebody has begun to
  // answer.
  if (stored && (lock || stored.source === 'server')) return stored;
  const slow = new Promise<null>((resolve) => void setTimeout(() => resolve(null), PATIENCE_MS));
  // A failed request counts as null, like one that is too slow. An answer that comes after the
  // wait is neither used nor stored.
  const sent = await Promise.race([ask(category, date).catch(() => null), slow]);
  if (sent) {
    // Not awaited, so pictures neither delay the quiz nor make it fail.
    prefetchImages(sent.items.flatMap(({ posterUrl }) => posterUrl ?? [])).catch(() => {});
    return keep(category, date, sent);
  }
  // A stored offline set is used again, so the same day doesn't change its questions while the
  // server is out of reach.
  return stored ?? keep(category, date, { items: await offline(), source: 'offline', region: null });
}
