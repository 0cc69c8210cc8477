/*
 * Tests how the bank serves questions from its pool and its fallback, with storage as the only
 * state between calls. The server is a mock that is offline unless a test says otherwise, and
 * storage is emptied before each test, since the history of one would change what the next is
 * served.
 */
import { readJson, writeJson } from '@/core/storedJson';
import { storage } from '@/platform/storage';
import { QUIZ_QUERY, queryKey } from './BankQuery';
import { bundledQuestions } from './bundledQuestions';
import { qbHash } from './qbHash';

const mockGet = jest.fn();
jest.mock('@/core/rest/calls', () => ({ getWith: mockGet }));
jest.mock('@/platform/image', () => ({ prefetchImages: async () => true }));
/**
 * Loaded by require after mockGet has its value; an import would be hoisted above it, and the
 * mocked module would capture nothing.
 */
const { takeDaily, takeQuestions } = require('./questionBank') as typeof import('./questionBank');

const questions = (count: number, from = 0) =>
  bundledQuestions(
    Array.from({ length: count }, (_, i) => ({ category: 'quiz', prompt: `Question ${from + i}`, options: ['yes', 'no'], answer: 'yes' })),
  );

beforeEach(() => {
  storage.clear();
  mockGet.mockReset().mockRejectedValue(new Error('offline'));
});

test('offline the phone asks what it has, and nothing twice while there is more', () => {
  const fallback = questions(10);
  const rounds = [takeQuestions(QUIZ_QUERY, 5, { fallback }), takeQuestions(QUIZ_QUERY, 5, { fallback })].flat();
  expect(new Set(rounds.map(({ id }) => id)).size).toBe(10);
});

test('what was fetched ahead is served first, but for what was asked before', async () => {
  const sent = questions(12);
  const key = `qb.pool.${queryKey(QUIZ_QUERY)}`;
  writeJson(key, sent);
  writeJson('qb.hist.quiz', sent.slice(0, 3).map(qbHash));
  mockGet.mockResolvedValue({ items: [...sent.slice(0, 4), ...questions(2, 50), { id: 'zir-1', prompt: 'made up', answer: '' }, 'junk'] });
  const taken = takeQuestions(QUIZ_QUERY, 5, { fallback: [] });
  expect(taken.map(({ id }) => id)).toEqual(sent.slice(3, 8).map(({ id }) => id));
  expect(mockGet).toHaveBeenCalledWith('/v1/questions/next', expect.objectContaining({ category: 'quiz', count: 15, lang: 'english,hinglish', type: 'mcq,truefalse' }));
  // The refill runs on after takeQuestions has returned; this lets it finish and write the pool.
  // Questions 0 to 2 are in the history and 3 was just served, so only 50 and 51 join 8 to 11.
  await new Promise((resolve) => setTimeout(resolve));
  expect((readJson(key) as { prompt: string }[]).map(({ prompt }) => prompt)).toEqual([8, 9, 10, 11, 50, 51].map((i) => `Question ${i}`));
});

test('a day keeps its questions', () => {
  // Storage keeps one day per game, so day 2 replaces day 1 and the last take(1) draws anew. Nine
  // questions give three different threes.
  const take = (day: number) => takeDaily('funny-quiz', day, QUIZ_QUERY, 3, { fallback: questions(9) });
  expect(take(1)).toEqual(take(1));
  expect(take(2)).not.toEqual(take(1));
});
