/*
 * Checks four pure helpers of the result screen: which tiles fill the action row, how the mascot
 * poses, when a teasing line may return and who stands on the podium. The tests pass plain values
 * in and compare plain values out, so nothing is rendered.
 */
import { heroPose } from './heroPose';
import { onPodium } from './heroRanks';
import { resultActionRow } from './resultActionRow';
import { teaseLine } from './teaseLine';

const tiles = (...labels: string[]) => labels.map((label) => ({ icon: 'game' as const, label, a11y: label, on: () => {} }));

test('a game’s own tiles push ours out, but for two', () => {
  const ours = tiles('Share', 'Send', 'Leaderboard', 'Challenge');
  const row = (extra: string[], built = ours) => resultActionRow(built, tiles(...extra)).map(({ label }) => label);
  expect(row([])).toEqual(['Share', 'Send', 'Leaderboard', 'Challenge']);
  // The row holds four tiles. Extras take places from the end, but "Share" and "Send" stay, so of
  // three extras the third falls off.
  expect(row(['a'])).toEqual(['Share', 'Send', 'Leaderboard', 'a']);
  expect(row(['a', 'b', 'c'])).toEqual(['Share', 'Send', 'a', 'b']);
  expect(row(['a', 'b', 'c', 'd', 'e'], [])).toEqual(['a', 'b', 'c', 'd']);
});

test('the mascot takes it as the player should', () => {
  const cases: Parameters<typeof heroPose>[] = [
    ['lose', true], ['lose', false], ['draw', false, 0.1], [undefined, false, 0.39], [undefined, false, 0.4], [undefined, false],
  ]; // prettier-ignore
  expect(cases.map((args) => heroPose(...args))).toEqual(['champ', 'cheeky', 'hasya', 'cheeky', 'hasya', 'hasya']);
});

test('no line returns before all have been heard', () => {
  const next = (seed: number) => {
    const { line, heard } = teaseLine('solo', seed);
    heard();
    return line;
  };
  const told = Array.from({ length: 15 }, (_, i) => next(i));
  expect(new Set(told).size).toBe(15);
  // With 15 lines heard, seed 99 can only bring back an old one.
  expect(told).toContain(next(99));
});

test('whoever shares the last box stands on it on their own phone', () => {
  const podium = (me: string, ...places: number[]) =>
    onPodium(places.map((rank, i) => ({ id: 'abcde'[i]!, rank, name: '', score: '', me: 'abcde'[i] === me }))).map(({ id }) => id).join('');
  // Player d shares rank 2 with c and takes the third box from c; at rank 4 d gets none.
  expect([podium('d', 1, 2, 2, 2), podium('d', 1, 2, 3, 4), podium('b', 1, 2, 2, 2), podium('b', 1, 2)]).toEqual(['abd', 'abc', 'abc', 'ab']);
});
