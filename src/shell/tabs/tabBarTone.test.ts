/*
 * Pins the bar's sizes, the hero's underline gap, the tone blend and the space screens reserve.
 */
import { tabBarSpace } from '@/nav/tabBarSpace';
import { heroDiameter, heroLift, toneAt, underlineOpacity } from './tabBarTone';

// 0.138 × 320 is 44.16, raised to 46; 0.138 × 412 is 56.86, cut to 56.
test.each([
  [320, 46],
  [360, 50],
  [412, 56],
  [480, 56],
])('on a phone %d wide the hero is %d', (width, diameter) => expect(heroDiameter(width)).toBe(diameter));

test('the hero stands out, and the underline leaves it alone', () => {
  expect(heroLift(56)).toBe(20);
  expect([1.85, 1.8, 1.5, 1.4].map((pos) => underlineOpacity(pos, 2).toFixed(2))).toEqual(['0.00', '0.11', '0.78', '1.00']);
  expect(underlineOpacity(0, -1)).toBe(1);
});

// 2.25 lies a quarter of the way from weight 1 to weight 0.
test('the tone blends between tabs', () => {
  expect([1.5, 2.25, NaN, 9].map((pos) => toneAt(pos, [0, 0, 1, 0, 1]))).toEqual([0.5, 0.75, 0, 1]);
});

test('screens leave room for the bar and a squad dock', () => {
  expect([tabBarSpace(0), tabBarSpace(24), tabBarSpace(24, 60), tabBarSpace(24, 0, 0)]).toEqual([102, 116, 186, 88]);
});
