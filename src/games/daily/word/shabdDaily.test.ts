/*
 * Guards the word list and the rules around it: the order in which words come up, what counts as a
 * guess, and how tries and hints turn into a result.
 */
import { addDaysKey } from '../../puzzles/dayKeys';
import { isShabdGuess, SHABD_DAILY_WORDS, shabdDaily, shabdResult } from './shabdDaily';

test('151 different words, each with its clue, come up before the first comes back', () => {
  expect(SHABD_DAILY_WORDS.filter(({ word, clue }) => !/^[A-Z]{5}$/.test(word) || !/^\p{Emoji}/u.test(clue))).toEqual([]);
  // One day for each word, so a repeat within the run would make the set smaller than 151.
  const days = Array.from({ length: 151 }, (_, i) => shabdDaily(addDaysKey('2026-05-01', i)).word);
  expect(new Set(days).size).toBe(151);
  expect(shabdDaily(addDaysKey('2026-05-01', 151)).word).toBe(days[0]);
});

test.each([
  ['mango', true],
  ['MANG', false],
  ['MANGOS', false],
  ['MAN O', false],
  [undefined, false],
])('%s is a guess: %s', (text, expected) => expect(isShabdGuess(text)).toBe(expected));

/**
 * Written out by hand, so the results below don't depend on which word a date gets.
 */
const puzzle = { date: '2026-05-01', number: 121, word: 'MANGO', clue: '🥭 …' };
const missed = (count: number) => Array.from({ length: count }, () => 'CHAIN');

// Three tries give (7 - 3) * 150 = 600, and one hint takes off 100. Six tries with two hints would
// come to -50, which the floor lifts to 100.
test.each([
  [[...missed(2), 'MANGO'], [], { headline: 'Got it in 3/6', score: 600, perfect: true }],
  [[...missed(2), 'MANGO'], [0], { score: 500, perfect: false }],
  [[...missed(5), 'MANGO'], [0, 1], { score: 100, lost: false }],
  [missed(6), [], { headline: 'The word was MANGO', score: 100, lost: true, shareTitle: 'Daily Word #121 X/6' }],
])('%j with hints %j', (guesses, revealed, expected) => expect(shabdResult(puzzle, { guesses, revealed })).toMatchObject(expected));
