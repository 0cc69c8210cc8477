/*
 * Checks the estimates for text sizes and tile columns against worked numbers.
 */
import { effectiveScale, fitSize, labelWidth, statTileLayout } from './fitText';

test('text grows with the phone, up to a point', () => {
  expect([0.85, 1.1, 1.5].map((scale) => effectiveScale(scale))).toEqual([1, 1.1, 1.2]);
  expect(labelWidth('Coins', 14)).toBeCloseTo(40.6);
});

// Twelve letters at size 20 are taken as 139.2 points, so one line shrinks to 14.4. Two lines hold
// "Cutting chai" in full size, but can't help a single word.
test.each([
  ['Chai', 1, 20],
  ['Cutting chai', 1, 14.4],
  ['Cutting chai', 2, 20],
  ['Chandragupta', 2, 14.4],
  ['Thiruvananthapuram', 2, 14],
])('"%s" on %i lines of 100 points', (text, lines, size) => expect(fitSize(text, 20, 100, { lines })).toBeCloseTo(size, 1));

test.each([
  [328, { cols: 2, basis: 160, labelLines: 1 }],
  [150, { cols: 1, basis: 150, labelLines: 1 }],
  [200, { cols: 2, basis: 96, labelLines: 2 }],
])('three stat tiles on %i points', (width, layout) => {
  expect(statTileLayout(width, 3)).toEqual(layout);
});
