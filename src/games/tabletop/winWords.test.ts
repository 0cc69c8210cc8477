/*
 * Checks the winner's line for single wins, shared wins, a full tie, no places at all and a finish
 * with one player left.
 */
import { toPlayers } from '../rooms/tabletopView';
import { winWords } from './winWords';

const players = toPlayers([{ id: 'ana', name: 'Ana' }, { id: 'bir', name: 'Bir' }]); // prettier-ignore
const former = toPlayers([{ id: 'cem', name: 'Cem' }]);

// Ranks belong to ana, bir and cem in that order, so [3, 1, 1] lets Bir and Cem win; Cem's name
// comes from `former`.
test.each([
  [[], ''],
  [[1, 2, 3], 'You win!'],
  [[2, 3, 1], 'Cem wins!'],
  [[1, 1, 3], 'You win!'],
  [[3, 1, 1], 'Bir and Cem win!'],
  [[1, 1, 1], 'It’s a draw!'],
])('places %j: %s', (ranks, words) => {
  const placed = ranks.map((rank, i) => ({ id: ['ana', 'bir', 'cem'][i]!, rank, score: 0, bot: false }));
  expect(winWords({ placed, players, former }, 'ana')).toBe(words);
});

test('whoever finishes against bots that took over reads what the result will say', () => {
  const placed = [{ id: 'ana', rank: 1, score: 9, bot: false }];
  expect(winWords({ placed, players: players.slice(0, 1), former }, 'ana')).toBe('Everybody else has left');
  expect(winWords({ placed, players: players.slice(0, 1), former }, 'watcher')).toBe('Only Ana stayed to the end');
});
