/*
 * Deals 500 tickets from a single chance source and checks the layout of each and that the prizes
 * can be won on it. A fixed ticket then tests each prize pattern just before and just after its
 * last number. The caller's JSON is checked for gaps and repeated lines.
 */
import { createChance } from '@/core/chance';
import calls from './content/calls.json';
import { dealTicket, numbersOn, patternComplete } from './tambolaRules';
import { TAMBOLA_PRIZES } from './tambolaView';

test('every ticket has fifteen numbers in their columns, and all prizes can be won on it', () => {
  const chance = createChance(7);
  for (let i = 0; i < 500; i += 1) {
    const ticket = dealTicket(chance);
    expect(ticket.map((row) => row.filter(Boolean).length)).toEqual([5, 5, 5]);
    for (let column = 0; column < 9; column += 1) {
      const numbers = ticket.map((row) => row[column]!).filter(Boolean);
      expect(numbers.length).toBeGreaterThan(0);
      expect(numbers).toEqual([...new Set(numbers)].sort((a, b) => a - b));
      // The last column runs from 80 to 90: 90 / 10 gives 9, which the minimum brings back to
      // column 8.
      for (const n of numbers) expect(Math.min(8, Math.floor(n / 10))).toBe(column);
    }
    const all = new Set(numbersOn(ticket));
    expect(TAMBOLA_PRIZES.filter((id) => !patternComplete(ticket, all, id))).toEqual([]);
  }
});

const TICKET = [
  [4, 0, 21, 0, 41, 0, 63, 0, 86],
  [0, 12, 0, 35, 47, 0, 0, 74, 88],
  [7, 19, 0, 38, 0, 52, 0, 79, 0],
];
test.each([
  ['early5', [4, 12, 38, 79], 88],
  ['jodi', [12, 47], 21],
  ['top', [4, 21, 41, 63], 86],
  ['middle', [12, 35, 47, 74], 88],
  ['bottom', [7, 19, 38, 52], 79],
  ['corners', [4, 86, 7], 79],
  ['mce', [41, 47], 38],
  ['full', numbersOn(TICKET).slice(1), 4],
])('%s is complete with its last number, not before', (id, marked, last) => {
  // 90 is not on this ticket, so a pattern that merely counted marks would wrongly pass here.
  expect(patternComplete(TICKET, new Set([...marked, 90]), id)).toBe(false);
  expect(patternComplete(TICKET, new Set([...marked, last]), id)).toBe(true);
});

test('the caller has two lines for every number', () => {
  const lines = Array.from({ length: 90 }, (_, i) => (calls as Record<string, string[]>)[i + 1] ?? []);
  expect(lines.filter((two) => two.length !== 2)).toEqual([]);
  // 90 numbers with two lines each make 180, so no line may serve twice.
  expect(new Set(lines.flat()).size).toBe(180);
});
