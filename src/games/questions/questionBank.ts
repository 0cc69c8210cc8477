/*
 * Serves quiz questions from a stored pool and fills it from the server in the background.
 * takeQuestions picks from the pool, then from the caller's fallback, writes history and pool
 * back, and starts a refill when little is left. takeDaily stores one such list per game. Pool and
 * history live in storage, and questions are compared by hash, not by id.
 */
import { isRecord, list, num, texts } from '@/core/records/readers';
import { getWith } from '@/core/rest/calls';
import { readJson, writeJson } from '@/core/storedJson';
import { prefetchImages } from '@/platform/image';
import { makeRand } from '../minigames/miniChance';
import { type BankQuery, fitsQuery, queryKey } from './BankQuery';
import { type BankQuestion, bankQuestion } from './BankQuestion';
import { pickFresh } from './pickFresh';
import { qbHash } from './qbHash';
import { nextQuestionsPath } from './questionRoutes';

/**
 * Fresh questions for every quiz: none comes back on this phone while there are others. What the server has is fetched
 * ahead of time, so that a game never waits for it. All of this belongs to the phone, whoever plays on it.
 */

const POOL_MAX = 80;
const HISTORY_MAX = 600;
const LOW = 10;
/** After the server had nothing new. */
const REST_MS = 30 * 60_000;

const poolKey = (key: string) => `qb.pool.${key}`;
const emptyKey = (key: string) => `qb.empty.${key}`;
/**
 * The pool belongs to one query but the history to a whole category, so a question served for one
 * query isn't new for another of that category.
 */
const historyKey = (category: string) => `qb.hist.${category}`;

const questions = (value: unknown): BankQuestion[] => list(value, bankQuestion).filter((question) => question !== null);
const readPool = (key: string) => questions(readJson(poolKey(key)));
const readHistory = (category: string) => texts(readJson(historyKey(category)));

/**
 * Running refills by query key, so that callers who come meanwhile share one request.
 */
const refills = new Map<string, Promise<void>>();

async function refill(query: BankQuery, key: string, count: number): Promise<void> {
  const { category, langs, tag, has, types, difficulty } = query;
  const asked = { category, count, lang: langs?.join(','), tag, has, type: types?.join(','), difficulty };
  const sent = questions((await getWith(nextQuestionsPath(), asked)).items).filter(({ id }) => !id.startsWith('zir-'));
  // Read only now: questions were served while the server thought.
  const pool = readPool(key);
  // From reading the pool to writing it nothing is awaited, so no game can take questions in
  // between and have them written back.
  const known = new Set([...readHistory(category), ...pool.map(qbHash)]);
  const added = sent.filter((question) => !known.has(qbHash(question)));
  // The newest stay: 75 in the pool and 20 added make 95, and the first 15 go.
  writeJson(poolKey(key), [...pool, ...added].slice(-POOL_MAX));
  writeJson(emptyKey(key), added.length > 0 ? 0 : Date.now());
  const pictures = added.flatMap(({ posterUrl }) => posterUrl ?? []);
  if (pictures.length > 0) prefetchImages(pictures).catch(() => {});
}

/** Never fails: without the server the phone asks what it has. */
export function refillBank(query: BankQuery, count = 20): Promise<void> {
  const key = queryKey(query);
  const running = refills.get(key);
  if (running) return running;
  // A zero, written when something new came, lies far enough back to allow a request. Math.abs
  // also ends the rest when the phone's clock was set back by more than half an hour.
  if (Math.abs(Date.now() - num(readJson(emptyKey(key)))) < REST_MS) return Promise.resolve();
  // A failed request writes no rest time, so the next call may try again at once.
  const started = refill(query, key, count)
    .catch(() => {})
    .finally(() => refills.delete(key));
  refills.set(key, started);
  return started;
}

export function prefetchBank(query: BankQuery): void {
  if (readPool(queryKey(query)).length < LOW) void refillBank(query);
}

export interface TakeOptions {
  /** What serves when the pool falls short. */
  fallback: readonly BankQuestion[];
  filter?: (question: BankQuestion) => boolean;
  /**
   * Decides only the draw from the fallback; the pool is served in its own order.
   */
  seed?: number;
}

export function takeQuestions(query: BankQuery, count: number, { fallback, filter = () => true, seed }: TakeOptions): BankQuestion[] {
  const key = queryKey(query);
  const history = readHistory(query.category);
  const seen = new Set(history);
  const fits = (question: BankQuestion) => fitsQuery(question, query) && filter(question);
  const picked: BankQuestion[] = [];
  const kept: BankQuestion[] = [];
  for (const question of readPool(key)) {
    const hash = qbHash(question);
    // Neither picked nor kept, so a question already served leaves the pool for good.
    if (seen.has(hash)) continue;
    if (picked.length < count && fits(question)) {
      picked.push(question);
      seen.add(hash);
    } else kept.push(question);
  }
  const taken = new Set(picked.map(qbHash));
  if (picked.length < count) {
    const spare = fallback.filter((question) => fits(question) && !taken.has(qbHash(question)));
    const rand = makeRand(seed ?? Math.floor(Math.random() * 1e9));
    // Served questions may come back here, those served longest ago first. pickFresh's own history
    // is ignored, as it would cover only this part of the round.
    picked.push(...pickFresh(spare, qbHash, history, count - picked.length, rand).picked);
  }
  const served = picked.map(qbHash);
  const now = new Set(served);
  writeJson(historyKey(query.category), [...history.filter((hash) => !now.has(hash)), ...served].slice(-HISTORY_MAX));
  writeJson(poolKey(key), kept);
  // For 5 questions it refills below 10 and asks for 15; for 12 it refills below 24 and asks for
  // 30.
  if (kept.length < Math.max(LOW, 2 * count)) void refillBank(query, Math.min(30, Math.max(15, 3 * count)));
  return picked;
}

/** The same list all day; without a day a new one each time. */
export function takeDaily(game: string, day: number | string | null, query: BankQuery, count: number, options: TakeOptions): BankQuestion[] {
  if (day === null) return takeQuestions(query, count, options);
  const key = `qb.daily.${game}`;
  const stored = readJson(key);
  const items = isRecord(stored) && stored.day === day ? questions(stored.items) : [];
  // One stored question is enough, even if more are wanted now, so the list doesn't change during
  // the day. An empty list isn't kept to: the next call draws again.
  if (items.length >= Math.min(count, 1)) return items;
  const taken = takeQuestions(query, count, options);
  writeJson(key, { day, items: taken });
  return taken;
}
