/*
 * Checks the story quizzes at three points: their banks of scenes, the daily deal, and the result
 * built at the end of a round. The banks are checked whole, so a badly written scene fails here
 * before anybody is dealt it. The results are made by calling each skin's `finish` with an
 * invented `StoryEnd`, without playing a round.
 */
import { bundledQuestions } from '../../questions/bundledQuestions';
import { bugTriage, bugTriageTitle } from './bugTriage';
import TICKETS from './content/tickets.json';
import SPRINTS from './content/sprints.json';
import { sprintChaos } from './sprintChaos';
import type { StoryEnd } from './story';

// Must be in place before the riddles and the funny quiz load, which is why those two are required
// below and not imported above.
jest.mock('@/platform/image', () => ({ prefetchImages: async () => true }));
const { desiRiddles, desiRiddleScore, RIDDLE_BANK } = require('./desiRiddles') as typeof import('./desiRiddles');
const { QUIZ_BANK, funnyQuiz, quizPersonalityTitle } = require('./funnyQuiz') as typeof import('./funnyQuiz');

/**
 * A flawless round of five on day 351; each test names just what differs from it.
 */
const end = (changes: Partial<StoryEnd>): StoryEnd => ({ right: 5, total: 5, seconds: 60, best: 5, hints: 0, day: 351, ...changes });

test('every scene offers its answer once', () => {
  // Sprints call their answer `bestChoice`; renamed, both banks pass through one check.
  const scenes = [...TICKETS, ...SPRINTS.map(({ bestChoice, ...sprint }) => ({ ...sprint, answer: bestChoice }))];
  // Compared with an empty list, so that a failure prints the faulty scenes themselves.
  expect(scenes.filter(({ options, answer }) => new Set(options).size !== options.length || !options.includes(answer))).toEqual([]);
  expect([bundledQuestions(QUIZ_BANK).length, bundledQuestions(RIDDLE_BANK).length]).toEqual([QUIZ_BANK.length, RIDDLE_BANK.length]);
});

test.each([bugTriage, sprintChaos])('a day has the same scenes on every phone', ({ deal }) => {
  expect(deal(7, 351)).toEqual(deal(7, 351));
  expect(deal(7, 351)).not.toEqual(deal(8, 352));
  // Fourteen days of five scenes must give 70 different ids, so either bank needs at least 70
  // scenes.
  const days = Array.from({ length: 14 }, (_, i) => deal(i, 351 + i)).flat();
  expect(new Set(days.map(({ id }) => id)).size).toBe(14 * 5);
});

// The bucket is five less the right answers, and three right are the least that win.
test.each([
  [5, { won: true, bucket: 0, perfect: true, headline: 'Lead QA Architect 🎯🔨 (5/5)' }],
  [3, { won: true, bucket: 2, perfect: false, headline: 'Senior Automation Tester 🤖 (3/5)' }],
  [2, { won: false, bucket: 3, headline: 'Happy Path Explorer 🚶 (2/5)' }],
  [0, { won: false, bucket: 5, headline: 'Production Bug Breaker 💥 (0/5)' }],
])('%i of five', (right, result) => expect(bugTriage.finish(end({ right, best: right }))).toMatchObject(result));

test('a short round earns no highest title', () => {
  expect([quizPersonalityTitle(5, 5, 5), quizPersonalityTitle(4, 4, 4), bugTriageTitle(0, 0)]).toEqual(['Maha Genius 🧠👑', 'Campus Legend 💅🔥', 'Production Bug Breaker 💥']);
  // Four of four is perfect, yet the bucket still counts from five: 5 - 4 = 1.
  expect(funnyQuiz.finish(end({ right: 4, total: 4, best: 4 }))).toMatchObject({ perfect: true, bucket: 1 });
});

test('riddles: a hint costs a little', () => {
  expect([desiRiddleScore(4, 0, 60), desiRiddleScore(3, 2, 150), desiRiddleScore(0, 4, 5)]).toEqual([920, 540, 10]);
  expect(desiRiddles.finish(end({ right: 2, total: 4 }))).toMatchObject({ won: true, bucket: 2, headline: '2/4 Riddles Cracked! 🍳' });
  // All four are right, but a single hint already takes the perfect round away.
  expect(desiRiddles.finish(end({ right: 4, total: 4, hints: 1 })).perfect).toBe(false);
  expect(desiRiddles.finish(end({ right: 3, total: 4, day: null })).share.split('\n').slice(0, 2)).toEqual(['Quipzy Desi Riddles (Practice)', '🧠🧠🧠🍳 3/4 riddles cracked!']);
});
