/*
 * Pins the tier and the estimated height for given windows, so a changed size, text or constant in
 * the layout tables shows up here as a different number. Each case alters one base window of 360 ×
 * 800.
 */
import { authLayout, welcomeChipRows, welcomeLayout } from './layoutTiers';

const window = { width: 360, height: 800, fontScale: 1, insetTop: 0, insetBottom: 0, mode: 'signin', keyboard: false } as const;

// Heights of 806 and 839 equal their estimates, so they prove that an exact fit counts. Font
// scales 1.3 and 0.8 are clamped to 1.2 and 1.
test.each([
  [{}, 'compact', 701],
  [{ height: 806 }, 'medium', 806],
  [{ height: 839 }, 'full', 839],
  [{ mode: 'signup' }, 'compact', 703],
  [{ height: 640 }, 'small', 629],
  [{ height: 640, fontScale: 1.3 }, 'tight', 558],
  [{ height: 640, fontScale: 0.8 }, 'small', 629],
  [{ width: 390, height: 700, keyboard: true }, 'full', 648],
  [{ height: 860, insetTop: 40, insetBottom: 20 }, 'compact', 701],
] as const)('a form in %j is %s, %i high', (change, tier, content) => {
  expect(authLayout({ ...window, ...change })).toMatchObject({ tier, content, overflow: false });
});

test('where nothing fits, the last tier overflows', () => {
  expect(authLayout({ ...window, width: 320, height: 480 })).toMatchObject({ tier: 'tight', content: 534, overflow: true });
});

test.each([
  [360, 800, 'full', 794, 256],
  [360, 740, 'compact', 620, 176],
  [360, 640, 'compact', 620, 176],
  [320, 480, 'tight', 409, 0],
])('the welcome screen in %i × %i', (width, height, tier, content, heroH) => {
  expect(welcomeLayout({ width, height })).toMatchObject({ tier, content, heroH, overflow: false });
});

test('chips wrap', () => expect([372, 320, 150].map((width) => welcomeChipRows(width, 1))).toEqual([1, 2, 3]));
