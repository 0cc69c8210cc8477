/*
 * Checks the level arithmetic, touch areas, tier lookup and font names, mostly at the edges where
 * a rule changes.
 */
import { familiesFor, fontFamilyFor } from './theme/fontNames';
import { TIERS, levelFor, minTouch, slopFor, tierFor } from './tokens';

test('levels begin where the one before ends', () => {
  expect([0, 99, 100, 299, 300, 1000].map((xp) => levelFor(xp).level)).toEqual([1, 1, 2, 2, 3, 5]);
  // Level 2 runs from 100 to 300, so 150 XP is 50 of 200 in, with 150 to go.
  expect(levelFor(150)).toEqual({ level: 2, toNext: 150, progress: 0.25 });
  expect(levelFor(0)).toEqual({ level: 1, toNext: 100, progress: 0 });
});

test('a small control is widened to a thumb, a large one stays', () => {
  // 33 lacks 15, which makes 7.5 a side and rounds up to 8: 49 in all.
  expect(33 + slopFor(33).top + slopFor(33).bottom).toBeGreaterThanOrEqual(minTouch);
  expect(slopFor(60).top).toBe(0);
});

test('an unknown tier looks like the first one', () => {
  expect(tierFor('on_fire')).toBe(TIERS.on_fire);
  // "constructor" would find an inherited function if the lookup didn't ask for own keys.
  for (const label of ['nope', 'constructor', null]) expect(tierFor(label)).toBe(TIERS.warming_up);
});

test('iOS knows fonts by their PostScript names', () => {
  expect(fontFamilyFor('Figtree_900Black', 'android')).toBe('Figtree_900Black');
  expect(familiesFor({ black: 'Figtree_900Black', own: 'Unlisted' }, 'ios')).toEqual({ black: 'Figtree-Black', own: 'Unlisted' });
});
