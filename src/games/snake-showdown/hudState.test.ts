/*
 * Checks the pure functions behind the glass, and how a snapshot takes over queued effects. Most
 * cases build their snakes with `match`, then compare the results with values worked out by hand.
 */
import { emptyHud, feedLines, fmtClock, hudOf, keepHud } from './hudState';
import { ssNew } from './showdownRules';
import { buildSnap, fxQueue, pushFx } from './snap';

/**
 * One snake per mass, with its index as id; a mass of 0 makes it dead.
 */
const match = (...masses: number[]) => {
  const { snakes } = ssNew(3, masses.map((_, i) => ({ name: `S${i}` }))); // prettier-ignore
  for (const [i, mass] of masses.entries()) Object.assign(snakes[i]!, { mass, alive: mass > 0 });
  return snakes;
};

test('the board shows the five longest and me; equals share the better rank', () => {
  const hud = hudOf(match(50, 90, 80, 70, 60, 55, 50, 0), 0, 200);
  expect(hud.board.map(({ name }) => name)).toEqual(['S1', 'S2', 'S3', 'S4', 'S5', 'S0']);
  expect(hud).toMatchObject({ rank: 6, alive: 7, total: 8, out: false, left: 140, zoneIn: 35 });
  const last = hudOf(match(50, 90, 80, 70, 60, 55, 40, 40), 7, 200);
  expect([last.board.map(({ place }) => place), last.rank]).toEqual([[1, 2, 3, 4, 5, 7], 7]);
  expect(hudOf(match(0, 90, 80), 0, 200)).toMatchObject({ rank: 0, out: true });
});

test('the feed tells who did what, also of somebody who is gone', () => {
  // Five events give four lines: the end has none. Victim 9 isn't in the list and becomes
  // "Someone".
  const lines = feedLines(
    [{ k: 'kill', killer: 0, victim: 1 }, { k: 'kill', killer: 2, victim: 0 }, { k: 'out', victim: 9, cause: 'left' }, { k: 'out', victim: 0, cause: 'wall' }, { k: 'end', winner: 2 }],
    [{ name: 'Zoya' }, { name: 'Chai Viper' }, { name: 'Mango Mamba' }],
    0,
    7,
  ); // prettier-ignore
  expect(lines.map(({ text, mine }) => [text, mine])).toEqual([
    ['You cut off Chai Viper', true],
    ['Mango Mamba cut off you', true],
    ['Someone left', false],
    ['You hit the wall', true],
  ]);
});

test('the glass is drawn anew only when something on it has changed', () => {
  const first = keepHud(emptyHud(), { ...emptyHud(), left: 59.5 });
  expect([first.left, fmtClock(first.left), fmtClock(59.5)]).toEqual([60, '1:00', '0:59']);
  // 59.1 rounds up to 60 as 59.5 did, so the very same object must come back; 58.9 gives 59 and a
  // new one.
  expect(keepHud(first, { ...emptyHud(), left: 59.1 })).toBe(first);
  expect(keepHud(first, { ...emptyHud(), left: 58.9 })).not.toBe(first);
});

test('a snapshot takes its effects along once, and leaves out what lies far away', () => {
  const queue = fxQueue();
  pushFx(queue, 1, 2, -1, 0);
  const snakes = match(20, 20);
  const [near, far] = [{ id: 1, x: snakes[0]!.x, y: snakes[0]!.y, v: 2, c: 3 }, { id: 2, x: snakes[1]!.x, y: snakes[1]!.y, v: 1, c: 0 }]; // prettier-ignore
  const snap = () => buildSnap(snakes, [near, far], 1400, 0, ['A', 'B'], 50, queue, 1150);
  const [first, second] = [snap(), snap()];
  // Pushed after both snapshots were built, so it must not turn up in either of them.
  pushFx(queue, 3, 4, 0, 1);
  expect([[...first.fx], first.fxId, [...second.fx], second.fxId]).toEqual([[1, 2, -1, 0], 1, [], 1]);
  expect([[...first.sl], first.pts.length, first.food.length]).toEqual([[16, 0], 32, 4]);
});
