import type { Chance } from '@/core/chance';
import type { Outcome } from './cricketView';

/** There is no feed of real matches here: these are bowled by the server, ball by ball, once a room follows them. */
export const PROVIDER = 'Invented matches';

export const MATCHES = [
  { id: 'gully', name: 'Gully Giants v Terrace Titans', teams: ['Gully Giants', 'Terrace Titans'] },
  { id: 'monsoon', name: 'Monsoon Mavericks v Chai Chargers', teams: ['Monsoon Mavericks', 'Chai Chargers'] },
  { id: 'office', name: 'Lift Lobby XI v Canteen Kings', teams: ['Lift Lobby XI', 'Canteen Kings'] },
] as const;

/** In a hundred balls of a short match. */
const ODDS: readonly (readonly [Outcome, number])[] = [['dot', 29], ['1', 33], ['2', 7], ['3', 1], ['4', 13], ['6', 7], ['wicket', 5], ['extra', 5]];

export function bowl({ next }: Pick<Chance, 'next'>): Outcome {
  let left = next() * 100;
  return ODDS.find(([, share]) => (left -= share) < 0)?.[0] ?? 'dot';
}
