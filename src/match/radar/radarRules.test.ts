/*
 * Pins the layout and wording rules of the radar, so that a changed hash or weight shows up here.
 */
import { toMatchSuggestion } from '@/core/records/matchSuggestion';
import { hash01, layoutBlips, sharedTopics, vibeLine } from './radarRules';

test('each match keeps its place on the radar, the better the closer', () => {
  expect([hash01('abc'), hash01('')]).toEqual([0.0331, 0.6261]);
  const items = Array.from({ length: 12 }, (_, i) => toMatchSuggestion({ id: `m${i}`, score: i === 0 ? 99 : 1 }));
  const blips = layoutBlips(items, 344);
  const distances = blips.map(({ x, y }) => Math.hypot(x - 172, y - 172) / 172);
  expect([blips.length, distances[0]!.toFixed(2), distances[1]!.toFixed(2)]).toEqual([10, '0.52', '0.88']);
});

test('what two people share is counted, and said in words that stay', () => {
  const match = toMatchSuggestion({ id: 'm', proof: [{ tags: ['cricket', 'office'] }, { tags: ['cricket'] }] });
  // Cricket is counted twice, office once plus 2 for being the user's own, so office leads by 3 to
  // 2. Food isn't in the proof and stays out.
  expect(sharedTopics(match, ['office', 'food'])).toEqual(['office', 'cricket']);
  expect(vibeLine(match, ['not_there'])).toContain('not there');
  expect(vibeLine(match, [])).toBe(vibeLine(match, []));
});
