import { dealTable } from '../rooms/dealTable';
import { drawRoom } from './drawRoom';

const game = (people?: string) => dealTable(drawRoom, undefined, { category: 'food', secs: 45, rounds2p: 5, cycles: 1 }, people);

test('the places at the end are those of who is still here', () => {
  const { state, see, play, tick, goes, events } = game();
  tick();
  play('guess', 'c', { text: state().word.w });
  goes('c');
  expect(see('a')).toMatchObject({ round: 1, rounds: 2 });
  while (state().phase !== 'final') tick();
  expect(events.at(-1)).toEqual({ type: 'GAME_FINISHED', placed: [{ id: 'a', rank: 1 }, { id: 'b', rank: 2 }] });
});

test('whoever leaves before drawing hands the pencil on at once', () => {
  const { state, see, goes } = game();
  goes('a');
  expect(see('b')).toMatchObject({ drawerId: 'b', round: 2 });
  expect(state().phase).toBe('ready');
});

test('whoever has dropped out when their turn comes draws last', () => {
  const { state, see, tick, drops } = game('abcd');
  drops('b');
  const drawn: string[] = [];
  while (state().phase !== 'final') {
    if (state().phase === 'drawing') drawn.push(see('a').drawerId);
    tick();
  }
  expect(drawn).toEqual(['a', 'c', 'd', 'b']);
});

test('ink that is said again after a break in the line is drawn once', () => {
  const { play, tick, told } = game();
  tick();
  const s = { id: 7, c: 1, w: 2, p: [10, 10, 20, 20] };
  for (const segment of [s, { ...s, p: [20, 20, 30, 30] }, { ...s }]) play('stroke', 'a', { s: segment });
  expect(told).toHaveLength(2);
});

test('who draws between two right guesses keeps their streak', () => {
  const { state, play, tick, events } = game('ab');
  for (const who of ['b', 'a', 'b']) {
    tick();
    play('guess', who, { text: state().word.w });
    tick();
  }
  expect(events.filter(({ type }) => type === 'CORRECT_GUESS').map(({ gain }) => (gain as { streak: number }).streak)).toEqual([0, 0, 10]);
});
