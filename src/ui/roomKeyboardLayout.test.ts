/*
 * Checks where the input stands above a keyboard of different heights, and how the canvas side is
 * limited.
 */
import { roomKeyboardLayout } from './roomKeyboardLayout';

const room = { restInset: 24, gap: 6, areaWidth: 0, areaHeight: 0 };

// A keyboard of 20 is lower than the resting inset of 24, so only the gap of 6 remains as padding.
test.each([
  [0, { open: false, inputBottom: 30, padBottom: 0 }],
  [-5, { open: false, inputBottom: 30, padBottom: 0 }],
  [20, { open: true, inputBottom: 26, padBottom: 6 }],
  [300, { open: true, inputBottom: 306, padBottom: 282 }],
])('a keyboard of %i', (keyboardHeight, layout) => {
  expect(roomKeyboardLayout({ ...room, keyboardHeight })).toMatchObject(layout);
});

// The shorter side counts, rounded down, then held between 72 and 520.
test.each([
  [0, 0, 72],
  [50, 50, 72],
  [300.7, 400, 300],
  [1000, 800, 520],
])('the canvas on %f × %f', (areaWidth, areaHeight, canvasSize) => {
  expect(roomKeyboardLayout({ ...room, keyboardHeight: 0, areaWidth, areaHeight })).toMatchObject({ canvasSize, scale: canvasSize / 1000 });
});
