/*
 * Pins down the humour scoring with small, hand-countable inputs. Swipes become a vector, two
 * vectors become a match, and separate tests cover the day's standout, the cooling of a thread and
 * the streak. Ages and times are passed in as plain numbers or dates, so no case hangs on the
 * clock.
 */
import { HOUR_MS } from '@/core/time';
import { coolState, humourMatch, humourTrust, humourVector, pickStandout, roastStreak } from './humourRules';

/**
 * Gives equal swipes, fresh and of style "dry" unless told otherwise.
 */
const swipes = (value: number, count: number, ageDays = 0, styles = ['dry']) => Array.from({ length: count }, () => ({ value, ageDays, styles }));

// Each value is the decayed weight over the decayed count plus 2. One love gives 1 / 3 = 0.333; at
// 45 days it counts half, so 0.5 / 2.5 = 0.2. A negative age counts as 0.
test.each([
  ['one love', swipes(2, 1), 0.333],
  ['two', swipes(2, 2), 0.5],
  ['a like', swipes(1, 1), 0.2],
  ['a pass', swipes(-1, 1), -0.2],
  ['an old love', swipes(2, 1, 45), 0.2],
  ['one from tomorrow', swipes(2, 1, -5), 0.333],
])('%s', (_, list, value) => expect(humourVector(list).vec).toMatchObject({ dry: value, pj: 0 }));

// The single pj like scores 0.6 / 3 = 0.2, just enough to be shared, and the unknown style is
// dropped.
test('two people match by what both love, once each has swiped enough', () => {
  const likes = humourVector([...swipes(2, 5), ...swipes(1, 1, 0, ['pj', 'nonsense'])]);
  expect(humourMatch(likes, likes)).toEqual({ pct: 100, shared: ['dry', 'pj'], signal: 1 });
  expect([humourMatch(likes, humourVector(swipes(2, 4))).pct, humourMatch(likes, humourVector(swipes(-1, 9))).pct]).toEqual([0, 0]);
  expect([humourTrust(1, 0), humourTrust(3, 1), humourTrust(0, 4)]).toEqual([1, 1.25, 0.5]);
});

// On equal humour the score decides, then the earlier place in the list. 49 % is too low, and
// three picks are too many.
test('the standout laughs most alike and has not been picked too often', () => {
  const person = (humourPct: number, score: number, standoutCount = 0) => ({ humourPct, score, standoutCount });
  const [first, second] = [person(80, 5), person(80, 9)];
  expect([pickStandout([first, second]), pickStandout([second, { ...second }]) === second, pickStandout([person(49, 9), person(99, 9, 3)])]).toEqual([second, true, null]);
});

test('a thread cools by the hour, a streak goes over the end of a month', () => {
  expect([0, 23.9, 24, 47.9, 48].map((hours) => coolState(0, hours * HOUR_MS))).toEqual(['warm', 'warm', 'cooling', 'cooling', 'cooled']);
  const days = ['2026-03-01', '2026-02-28', '2026-02-27', '2026-02-27'];
  expect(['2026-03-01', '2026-03-02', '2026-03-03'].map((today) => roastStreak(days, today))).toEqual([3, 3, 0]);
  expect(roastStreak(['soon'], 'soon')).toBe(1);
});
