/*
 * Draws many fresh questions at each level and checks them from the outside, working out sums and
 * rows again from what the player sees. The sums share one record of seen prompts, which is what
 * keeps them apart. The rows get an empty record each time, so repeats are allowed there. Number
 * rows have a test of their own, as they don't repeat after a period.
 */
import { makeRand } from '../minigames/miniChance';
import { freshMathQuestion, freshPatternQuestion, type Seen } from './freshQuestion';

const times = <Item>(count: number, make: () => Item) => Array.from({ length: count }, make);

test.each([1, 2, 3, 4, 5, 6])('sums of level %i are right, offer their answer, and don’t come twice', (level) => {
  const rand = makeRand(level);
  const seen: Seen = {};
  const sums = times(50, () => freshMathQuestion(rand, level, seen));
  // Level 1 has 100 sums, 10 by 10, so even the fiftieth question finds a new one within its draws
  // almost surely.
  expect(new Set(sums.map(({ prompt }) => prompt)).size).toBe(50);
  for (const { prompt, answer, choices } of sums) {
    // This relies on a prompt being just two numbers and a sign, parted by single spaces.
    const [a, operator, b] = prompt.split(' ') as [string, '+' | '-' | '×' | '÷', string];
    const result = { '+': +a + +b, '-': +a - +b, '×': +a * +b, '÷': +a / +b }[operator];
    // The prompt stands on both sides so that a failure shows which sum is wrong.
    expect([prompt, answer]).toEqual([prompt, String(result)]);
    expect(result).toBeGreaterThanOrEqual(0);
    expect(new Set(choices).size).toBe(4);
    expect(choices).toContain(answer);
  }
});

test.each([
  [1, 2, 5],
  [2, 2, 5],
  [3, 3, 6],
  [4, 4, 7],
  [5, 6, 9],
])('a picture row of level %i repeats after %i and shows %i', (level, period, shown) => {
  const rand = makeRand(level);
  const rows = times(200, () => freshPatternQuestion(rand, level, {}));
  for (const { kind, sequence, answer, choices } of rows) {
    expect(new Set(choices).size).toBe(4);
    expect(choices).toContain(answer);
    if (kind === 'number') continue;
    const whole = [...sequence, answer];
    expect(sequence).toHaveLength(shown);
    // A row that repeats equals itself when shifted by its period. At level 1 that compares the
    // last four of six pictures with the first four.
    expect(whole.slice(period)).toEqual(whole.slice(0, whole.length - period));
  }
  expect(new Set(rows.map(({ kind }) => kind)).size).toBe(3);
});

test('a row of numbers follows from its first terms', () => {
  const rand = makeRand(3);
  const rows = [1, 2, 3, 4, 5].flatMap((level) => times(60, () => freshPatternQuestion(rand, level, {})));
  for (const { kind, sequence, answer } of rows) {
    if (kind !== 'number') continue;
    const t = [...sequence, answer].map(Number);
    const steps = t.slice(1).map((term, i) => term - t[i]!);
    const same = (list: number[]) => list.every((value) => value === list[0]);
    // Equal second differences cover four rules at once: adding, subtracting, squares and steps
    // that grow by one.
    const growing = same(steps.slice(1).map((step, i) => step - steps[i]!));
    const times2 = same(t.slice(1).map((term, i) => term / t[i]!));
    const alternating = steps[0] === steps[2] && steps[1] === steps[3] && steps[0] === steps[4];
    // slice(2) shifts the index by two, so t[i] and t[i + 1] are the two terms before this one.
    const adding = t.slice(2).every((term, i) => term === t[i]! + t[i + 1]!);
    expect([t.join(), growing || times2 || alternating || adding]).toEqual([t.join(), true]);
    expect(Math.min(...t)).toBeGreaterThan(0);
  }
});
