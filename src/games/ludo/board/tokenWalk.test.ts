import { tokenPlan } from './tokenWalk';

/** Red walks two cells and catches green's first token. */
const move = { key: 1, color: 0, token: 0, from: 3, path: [4, 5], captured: [{ color: 1, token: 0, from: 44 }], at: 1000 };
const plan = (color: number, progress: number, now: number) =>
  tokenPlan({ color, token: 0, progress, shift: 0, size: 300, rot: 0, move, offset: 0, fast: false, now });

test.each([
  ['before the walk', 900, 'walk', 'caught'],
  ['on the way', 1200, 'walk', 'caught'],
  ['at the bang', 1500, 'stand', 'caught'],
  // A board that changes its size then doesn't catch it again.
  ['back in the yard', 2300, 'stand', 'stand'],
])('%s', (_, now, walker, victim) => {
  expect([plan(0, 5, now).kind, plan(1, -1, now).kind]).toEqual([walker, victim]);
});

test('whoever is caught waits for it where they stood', () => {
  const { route } = plan(1, -1, 900);
  expect(route[0]).toEqual(plan(0, 5, 900).route.at(-1));
});
