/*
 * Checks the ludo rules on small hand-made states, without a room or a clock. The `table` helper
 * puts tokens at chosen steps, `move` rolls and plays in one go, and the assertions then read both
 * the result and the state, which the rules change in place. The last test plays whole games
 * between two bots.
 */
import { createChance } from '@/core/chance';
import { rollDie } from '../tabletop/pacing';
import {
  LUDO_HOME,
  LUDO_RING,
  ludoBotPick,
  ludoLegal,
  type LudoModeId,
  ludoPlay,
  ludoProgress,
  ludoRoll,
  ludoRotate,
  ludoRotationFor,
  ludoSidesLeft,
  type LudoState,
  ludoTokenXY,
  newLudo,
} from './ludoRules';

/** Red and green, with these tokens, and red about to roll. */
const table = (red: number[], green: number[] = [-1, -1, -1, -1], mode: LudoModeId = 'classic'): LudoState => ({
  ...newLudo(mode, [0, 1]),
  tokens: [red, green, [], []],
});

/**
 * When the roll passes the turn, no dice wait any more and the result is null.
 */
const move = (state: LudoState, dice: number, token: number) => {
  ludoRoll(state, dice);
  return ludoPlay(state, token);
};

test('the board: where tokens stand, also turned to the player', () => {
  expect(new Set(LUDO_RING.map(String)).size).toBe(52);
  // A step round a corner is diagonal, about 1.41 long, so 1.5 allows it but not a skipped cell.
  // The remainder also checks the step from cell 51 back to 0.
  expect(LUDO_RING.every(([x, y], i) => Math.hypot(x - LUDO_RING[(i + 1) % 52]![0], y - LUDO_RING[(i + 1) % 52]![1]) < 1.5)).toBe(true);
  expect([ludoTokenXY(1, 0, 0), ludoTokenXY(0, 51, 0), ludoTokenXY(2, 56, 0), ludoTokenXY(3, -1, 3)]).toEqual([
    { x: 8.5, y: 1.5 }, { x: 1.5, y: 7.5 }, { x: 7.95, y: 7.5 }, { x: 4, y: 13 },
  ]); // prettier-ignore
  expect([0, 1, 2, 3].map(ludoRotationFor)).toEqual([3, 2, 1, 0]);
  expect(ludoRotate(2, 2, 3)).toEqual({ x: 2, y: 13 });
});

test.each([
  ['a six opens the yard', [-1, -1, -1, -1], 6, [0, 1, 2, 3]],
  ['nothing else does', [-1, -1, -1, -1], 5, []],
  ['home wants the exact roll', [53, 52, 56, -1], 4, [1]],
])('%s', (_, red, dice, legal) => {
  // In the last row 52 + 4 is exactly 56, while 53 would overshoot, 56 is home already and −1
  // needs a six.
  const state = table(red);
  expect(ludoLegal(state, 0, dice)).toEqual(legal);
  expect(ludoRoll(state, dice)).toMatchObject({ legal, passed: !legal.length });
  expect(state.turn).toBe(legal.length ? 0 : 1);
});

test('who is caught goes back and pays a roll; nobody is caught on safe cells or by partners', () => {
  // Red 15 is the ring's cell 15, which is green's 2.
  const caught = table([12, -1, -1, -1], [2, 2, 5, -1], 'quick');
  // Three steps and two captures: 3 × 1 + 2 × 20 = 43. The third green token stands on cell 18 and
  // stays.
  expect(move(caught, 3, 0)).toMatchObject({ captured: [{ color: 1, token: 0, from: 2 }, { color: 1, token: 1, from: 2 }], again: true, gained: 43 });
  expect(caught).toMatchObject({ tokens: [[15, -1, -1, -1], [-1, -1, 5, -1], [], []], turn: 0, dice: null, captures: [2, 0, 0, 0] });

  // Green's step 0 is cell 13, a safe one, where red lands with a 1.
  const onStart = table([12, -1, -1, -1], [0, -1, -1, -1]);
  expect(move(onStart, 1, 0)).toMatchObject({ captured: [], again: false });

  // Same landing on cell 15 as above, but red and green now share side 0.
  const partners = { ...table([12, -1, -1, -1], [2, -1, -1, -1]), side: [0, 0, 1, 1] };
  expect(move(partners, 3, 0)).toMatchObject({ captured: [] });
  expect(ludoSidesLeft(partners)).toEqual([0]);
});

test('the third six in a row is burnt, and any other roll breaks the row', () => {
  const state = table([0, -1, -1, -1]);
  move(state, 6, 0);
  move(state, 6, 0);
  expect(ludoRoll(state, 6)).toEqual({ dice: 6, burnt: true, legal: [], passed: true });
  expect(state).toMatchObject({ turn: 1, sixes: 0, dice: null, tokens: [[12, -1, -1, -1], [-1, -1, -1, -1], [], []] });
  // The capture keeps red on turn, so the row of sixes is reset by the roll itself and not by a
  // change of turn.
  const broken = { ...table([12, -1, -1, -1], [2, -1, -1, -1]), sixes: 2 };
  move(broken, 3, 0);
  expect(broken).toMatchObject({ turn: 0, sixes: 0 });
});

test('home earns a roll, the last token ends a colour; wrong moves change nothing', () => {
  const state = table([53, 50, 56, 56]);
  expect(ludoPlay(state, 0)).toBeNull();
  // Token 2 is home and can't move. The 3 keeps waiting, and the next line plays it with token 0.
  expect(move(state, 3, 2)).toBeNull();
  expect(ludoPlay(state, 0)).toMatchObject({ home: true, finished: false, again: true });
  // Neither the six nor reaching home earns a roll once the colour is finished.
  expect(move(state, 6, 1)).toMatchObject({ home: true, finished: true, again: false });
  expect(state).toMatchObject({ done: [0], turn: 1 });
});

test('bots take what is worth most, and a careful one beats a careless one', () => {
  const hungry = { ...table([12, 20, -1, -1], [2, -1, -1, -1]), dice: 3 };
  expect(ludoBotPick(hungry, 3, 'normal', () => 0)).toBe(0);
  const chance = createChance(5);
  let wins = 0;
  for (let game = 0; game < 200; game += 1) {
    const state = newLudo('classic', [0, 2]);
    // The bots take turns at starting, so the first roll favours neither.
    state.turn = game % 2;
    while (!state.done.length) {
      const { legal, dice } = ludoRoll(state, rollDie(chance.below));
      // `turn` is a seat: 0 is red, the careful bot, and 1 is yellow. A roll without a legal move
      // has passed the turn already.
      if (legal.length) ludoPlay(state, ludoBotPick(state, dice, state.turn ? 'easy' : 'normal', chance.below)!);
    }
    if (state.done[0] === 0) wins += 1;
    expect(ludoProgress(state, state.done[0]!)).toBe(4 * (LUDO_HOME + 1));
  }
  expect(wins).toBeGreaterThan(125);
});
