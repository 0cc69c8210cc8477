/*
 * Plays six players through missed turns, four of whom leave midway, to check how the laps are
 * counted.
 */
import { dealTable } from '../rooms/dealTable';
import { atlasRoom } from './atlasRoom';

test('the clock gets shorter lap by lap, also when many drop out at once', () => {
  const game = dealTable(atlasRoom, null, { mode: 'places', lives: 9, timerMs: 20_000 }, 'abcdef');
  const laps = [game.see('a').lap];
  // The first tick misses the turn, the second ends the time for stealing it.
  const turn = () => {
    game.tick();
    // Nobody steals.
    game.tick();
    laps.push(game.see('a').lap);
  };
  for (let i = 0; i < 7; i++) turn();
  for (const id of ['c', 'd', 'e', 'f']) game.goes(id);
  for (let i = 0; i < 4; i++) turn();
  expect(laps.join('')).toMatch(/^1{6}2{2,5}3+$/);
});
