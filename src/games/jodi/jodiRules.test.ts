/*
 * Tests the rules of the game and the boards that ship with it. The content is checked as a whole,
 * while the rules run on a small made-up puzzle whose words show their group, so that each
 * expected result can be read from the picks.
 */
import boards from './content/boards.json';
import {
  JODI_FRESH,
  jodiCheck,
  jodiForDay,
  jodiGuess,
  jodiNumber,
  jodiOver,
  type JodiPuzzle,
  jodiRestored,
  jodiShareText,
  jodiTiles,
} from './jodiRules';

/**
 * Group a has level 0 and the words a1 to a4, and so on up to d with level 3.
 */
const puzzle: JodiPuzzle = { groups: ['a', 'b', 'c', 'd'].map((title, level) => ({ title, level, words: [1, 2, 3, 4].map((i) => title + i) })) };
const four = (text: string) => text.split(' ');

// The rules need this: a found group is known by its title, and a word is looked up in the first
// group that holds it. Words are compared in lower case, so two spellings of one word count as a
// repeat.
test('every board holds sixteen words in four groups of their own', () => {
  const all = [...boards.daily, ...boards.practice];
  const faults = all.filter(
    ({ groups }) =>
      new Set(groups.map(({ level }) => level)).size !== 4 ||
      groups.some(({ level }) => ![0, 1, 2, 3].includes(level)) ||
      new Set(groups.map(({ title }) => title)).size !== 4 ||
      groups.some(({ words }) => words.length !== 4) ||
      new Set(groups.flatMap(({ words }) => words.map((word) => word.toLowerCase()))).size !== 16,
  );
  expect(faults).toEqual([]);
  expect(new Set(all.map((board) => JSON.stringify(board))).size).toBe(all.length);
});

// Pins the exact order for seed 1, the default. A change to the generator would deal other orders
// for days already begun.
test('the same seed deals the same order', () => {
  const numbers = { groups: [0, 4, 8, 12].map((from) => ({ title: String(from), level: 0, words: [0, 1, 2, 3].map((i) => String(from + i)) })) };
  expect(jodiTiles(numbers).join()).toBe('6,10,8,9,4,0,15,3,1,2,13,14,7,12,11,5');
});

// The first of January is 31 days after the first day, hence number 32.
test('each day has the next board', () => {
  expect(['2026-11-30', '2026-12-01', '2026-12-02', '2027-01-01'].map(jodiNumber)).toEqual([1, 1, 2, 32]);
  expect(jodiForDay('2026-12-03')).toBe(boards.daily[2]);
});

// In the third case group a is already found and skipped, so the best match is b with one word,
// and the guess is wrong and not one away.
test.each([
  ['a1 a2 a3 a4', [], 'correct'],
  ['a1 a2 a3 b1', [], 'oneAway'],
  ['a1 a2 a3 b1', ['a'], 'wrong'],
  ['a1 a2 b3 b1', [], 'wrong'],
  ['a1 a2 a3 a3', [], 'invalid'],
  ['a1 a2 a3 a4 b1', [], 'invalid'],
])('%s, with %j found, is %s', (picks, solved, kind) => {
  expect(jodiCheck(puzzle, four(picks), solved).kind).toBe(kind);
});

// The first try is right and the next four miss, so only the fifth state is over.
test('the fourth mistake ends the board, and a kept board goes on where it was', () => {
  const tries = ['a1 a2 a3 a4', 'b1 b2 b3 c1', 'b1 b2 b3 c2', 'b1 b2 b3 c3', 'b1 b2 b3 c4'].map(four);
  const states = tries.map((_, i) => tries.slice(0, i + 1).reduce((state, guess) => jodiGuess(puzzle, state, guess), JODI_FRESH));
  expect(states.map(jodiOver)).toEqual([false, false, false, false, true]);
  expect(jodiRestored(puzzle, JSON.stringify(states[3]))).toEqual(states[3]);
  const broken = [null, '{', '5', '{"solved":["a"]}', '{"solved":[],"guesses":[["x","a1","a2","a3"]]}', '{"guesses":[7]}'];
  expect(broken.map((text) => jodiRestored(puzzle, text))).toEqual(broken.map(() => JODI_FRESH));
});

// A streak is written from 2 up, and no guesses leave no rows.
test('a result is shared without its words', () => {
  const guesses = ['a1 a2 a3 b1', 'd1 d2 d3 d4'].map(four);
  expect(jodiShareText('2026-12-02', guesses, puzzle, true, 2)).toBe('Jodi #2 ✅ · 🔥2\n🟨🟨🟨🟩\n🟪🟪🟪🟪\nPlay on Quipzy');
  expect(jodiShareText('2026-12-02', [], puzzle, false, 0)).toBe('Jodi #2 ❌\nPlay on Quipzy');
});
