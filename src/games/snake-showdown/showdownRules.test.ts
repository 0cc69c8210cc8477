/*
 * Checks the rules on small staged matches: arena places snakes by hand and clears the orbs,
 * ssStep moves them on by one tick, and fate sums up who lived and who killed whom. Several tests
 * set the tick directly to reach the late zone or the end of time without playing up to it. The
 * last test plays full matches between bots to show that a seed settles everything.
 */
import { type ShowdownSnake, type ShowdownState, SS_ARENA_R, SS_SPACING, ssSegments } from './arena';
import { ssInput, ssLeave, ssNew, ssRankOf, ssStandings, ssStep } from './showdownRules';

/** A match without orbs in which each snake lies where the test wants it. */
function arena(...places: [x: number, y: number, a: number, mass: number][]): ShowdownState {
  // ssNew fills in all other fields; place and mass are then overwritten, so the seed matters only
  // for later random draws.
  const state = ssNew(5, places.map((_, i) => ({ name: `${i}` })));
  for (const [i, [x, y, a, mass]] of places.entries()) lay(state.snakes[i]!, x, y, a, mass);
  state.food = [];
  return state;
}

/**
 * Lays the body straight out behind the head, as flat x, y pairs with the head itself first. ta
 * equals a, so the snake goes straight on until a test steers it.
 */
function lay(snake: ShowdownSnake, x: number, y: number, a: number, mass: number): void {
  const body = Array.from({ length: ssSegments(mass) }, (_, j) => [x - j * SS_SPACING * Math.cos(a), y - j * SS_SPACING * Math.sin(a)]).flat();
  Object.assign(snake, { x, y, a, ta: a, mass, body });
}

const fate = ({ snakes }: ShowdownState) => snakes.map(({ alive, cause, killer, kills }) => (alive ? `lives, ${kills}` : `${cause} ${killer}, ${kills}`));

test('snakes start evenly on a circle, facing its middle, each in a skin of its own', () => {
  const { snakes, food, foodAdded } = ssNew(99, [{ name: 'A', skin: 3 }, { name: 'B', skin: 3, bot: 'hard' }]);
  const [a, b] = snakes as [ShowdownSnake, ShowdownSnake];
  expect([a.x + b.x, a.y + b.y].map(Math.round)).toEqual([0, 0].map(Math.round));
  // Headings may stray from the middle by up to 0.6 either way; 0.61 leaves room for rounding.
  for (const { x, y, a: heading } of snakes) expect(Math.cos(heading - Math.atan2(-y, -x))).toBeGreaterThan(Math.cos(0.61));
  // Both ask for skin 3: the first gets it, and the second falls back to its own index, 1. The
  // food is 160 + 22 × 2 = 204 while the zone is still whole.
  expect([a.skin, b.skin, a.bot, b.bot, food.length, foodAdded.length]).toEqual([3, 1, 0, 3, 204, 0]);
});

test.each<[string, Parameters<typeof arena>, string[]]>([
  ['the heavier head lives, though the other neck is near', [[-12, 0, 0, 200], [12, 0, Math.PI, 60], [0, 700, 0, 20]], ['lives, 1', 'snake 0, 0', 'lives, 0']],
  ['equal heads both burst', [[-12, 0, 0, 60], [12, 0, Math.PI, 60], [0, 700, 0, 20]], ['snake 1, 1', 'snake 0, 1', 'lives, 0']],
  ['a body stops even the heaviest', [[0, -20, Math.PI / 2, 900], [100, 0, 0, 60], [0, 700, 0, 20]], ['snake 1, 0', 'lives, 1', 'lives, 0']],
  ['the wall', [[SS_ARENA_R - 4, 0, 0, 60], [0, 0, 0, 60], [0, 700, 0, 20]], ['wall -1, 0', 'lives, 0', 'lives, 0']],
])('%s', (_, places, expected) => {
  const state = arena(...places);
  // One step is enough: at 7.5 a tick, heads at −12 and 12 come to −4.5 and 4.5, only 9 apart.
  ssStep(state);
  expect(fate(state)).toEqual(expected);
}); // prettier-ignore

test('a boost costs length and leaves an orb every quarter of a second, and ends at 16', () => {
  const state = arena([0, 0, 0, 20], [0, 600, 0, 20]);
  let dropped = 0;
  let way = 0;
  for (let i = 0; i < 10; i++) {
    // Without this the snake could eat orbs that an earlier step left or spawned, and its mass
    // would no longer follow from the boost alone.
    state.food = [];
    ssInput(state, 0, 0, true);
    const { x } = state.snakes[0]!;
    ssStep(state);
    way = state.snakes[0]!.x - x;
    const tail = state.snakes[0]!.body.at(-2)!;
    // Fresh random orbs land in foodAdded as well; only those near the tail and on the snake's
    // line count as dropped.
    dropped += state.foodAdded.filter((orb) => Math.abs(orb.x - tail) < 20 && Math.abs(orb.y) < 1).length;
  }
  // Ten ticks burn 3.5 of the 20, which leaves it above 16, so even the last one still covers 13.
  expect([dropped, way]).toEqual([2, 13]);
  lay(state.snakes[0]!, 0, 0, 0, 16);
  state.food = [];
  // The boost wish is still set here; at exactly 16 it simply has no effect.
  ssStep(state);
  expect(state.snakes[0]!.x).toBe(7.5);
});

test('outside the zone a snake shrinks until it is gone, and what it leaves can be eaten', () => {
  const state = arena([0, 0, 0, 20], [0, 900, Math.PI, 6], [0, -900, 0, 300]);
  state.tick = 2990;
  // Two steps take the light snake from 6 to 5.3 and then 4.6, and only the second falls to the
  // floor. The one of 300 loses as much and lives.
  ssStep(state);
  ssStep(state);
  expect(state.snakes[1]).toMatchObject({ alive: false, cause: 'zone', diedTick: 2992 });
  expect(state.events).toEqual([{ k: 'out', victim: 1, cause: 'zone' }]);
  expect(state.foodAdded.length).toBeGreaterThanOrEqual(4);
});

test('the last one left wins; when time is up the heaviest does; whoever leaves is out', () => {
  const late = arena([0, 0, 0, 50], [0, 200, 0, 70], [0, -200, 0, 70]);
  late.tick = 2999;
  ssStep(late);
  // Snakes 1 and 2 both weigh 70, and the lower index wins the tie.
  expect([late.over, late.winner, ssStandings(late)]).toEqual([true, 1, [1, 2, 0]]);
  ssStep(late);
  // A step after the end leaves the tick alone but still clears the events.
  expect([late.tick, late.events]).toEqual([3000, []]);

  const left = arena([0, 0, 0, 50], [0, 200, 0, 70]);
  ssStep(left);
  ssLeave(left, 1);
  // Snake 7 doesn't exist, which gives rank 0.
  expect([left.winner, ssRankOf(left, 0), ssRankOf(left, 1), ssRankOf(left, 7)]).toEqual([0, 1, 2, 0]);
  expect(left.events).toEqual([{ k: 'out', victim: 1, cause: 'left' }, { k: 'end', winner: 0 }]); // prettier-ignore

  const both = arena([-12, 0, 0, 60], [12, 0, Math.PI, 60]);
  // Both burst in the same tick, so nobody is left and the one recorded last, 1, wins.
  ssStep(both);
  expect([both.winner, ssRankOf(both, 1)]).toEqual([1, 1]);
});

test('bots play the same match from the same seed, to its end, and keep off the wall', () => {
  const play = (seed: number) => {
    const state = ssNew(seed, Array.from({ length: 8 }, (_, i) => ({ name: '', bot: (['easy', 'normal', 'hard'] as const)[i % 3]! })));
    // This ends at the latest when the time is up, since each step adds a tick.
    while (!state.over) ssStep(state);
    return state;
  };
  const [first, again] = [play(11), play(11)];
  expect(again.snakes).toEqual(first.snakes);
  expect(first.snakes.filter(({ cause }) => cause === 'wall')).toEqual([]);
  expect(first.snakes.reduce((sum, { kills }) => sum + kills, 0)).toBeGreaterThanOrEqual(5);
});
