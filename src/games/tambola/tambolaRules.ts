import type { Chance } from '@/core/chance';
import { mirrorOf, type TambolaPrizeId } from './tambolaView';

export type Ticket = readonly (readonly number[])[];

/** What each prize is worth, in the order in which the room lists them. */
export const PRIZE_POINTS: Record<TambolaPrizeId, number> = {
  early5: 50,
  jodi: 60,
  top: 100,
  middle: 100,
  bottom: 100,
  corners: 80,
  mce: 80,
  full: 300,
};

export const PRIZE_LABELS: Record<TambolaPrizeId, string> = {
  early5: 'Early Five',
  jodi: 'Mirror pair',
  top: 'Top row',
  middle: 'Middle row',
  bottom: 'Bottom row',
  corners: 'Corners',
  mce: 'Centre Three',
  full: 'Full house',
};

const COLUMNS = [0, 1, 2, 3, 4, 5, 6, 7, 8];
const ROWS = [0, 1, 2];

/** 1–9, 10–19 and so on; the last column ends with 90. */
const numbersOf = (column: number): number[] =>
  Array.from({ length: 10 + Number(column === 8) }, (_, i) => 10 * column + i).filter((n) => n > 0);

/** Five numbers a row, some in every column, rising downwards. Each ticket holds a mirror pair, so that every prize can be won. */
export function dealTicket(chance: Chance): number[][] {
  let filled: number[][];
  do filled = ROWS.map(() => chance.shuffled(COLUMNS).slice(0, 5));
  while (COLUMNS.some((column) => filled.every((row) => !row.includes(column))));

  const [tens, units] = chance.shuffled([1, 2, 3, 4, 5, 6, 7, 8]) as [number, number];
  const pair = [10 * tens + units, 10 * units + tens];
  const ticket = ROWS.map(() => COLUMNS.map(() => 0));
  for (const column of COLUMNS) {
    const rows = ROWS.filter((row) => filled[row]!.includes(column));
    const all = chance.shuffled(numbersOf(column));
    const first = all.filter((n) => pair.includes(n));
    const drawn = [...first, ...all.filter((n) => !pair.includes(n))].slice(0, rows.length).sort((a, b) => a - b);
    rows.forEach((row, i) => (ticket[row]![column] = drawn[i]!));
  }
  return ticket;
}

export const numbersOn = (ticket: Ticket): number[] => ticket.flat().filter((n) => n > 0);

/** Whether the marks make up the pattern of a prize. */
export function patternComplete(ticket: Ticket, marked: ReadonlySet<number>, prizeId: string): boolean {
  const [top = [], middle = [], bottom = []] = ticket.map((row) => row.filter((n) => n > 0));
  const all = [...top, ...middle, ...bottom];
  const has = (numbers: readonly (number | undefined)[]) => numbers.every((n) => n !== undefined && marked.has(n));
  switch (prizeId) {
    case 'early5':
      return all.filter((n) => marked.has(n)).length >= 5;
    case 'jodi':
      return all.some((n) => {
        const mirror = mirrorOf(n);
        return mirror !== null && all.includes(mirror) && has([n, mirror]);
      });
    case 'top':
      return has(top);
    case 'middle':
      return has(middle);
    case 'corners':
      return has([top[0], top[4], bottom[0], bottom[4]]);
    case 'mce':
      return has([top[2], middle[2], bottom[2]]);
    case 'full':
      return has(all);
    default:
      return has(bottom);
  }
}
