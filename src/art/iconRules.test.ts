/*
 * Pins down the lookups that turn names, emoji, labels and categories into icons, without
 * rendering anything. The recurring input `constructor` is a key that plain objects inherit, so a
 * lookup that forgets to check for own keys would return a function instead of the fallback.
 */
import { buzzIconFor, categoryIcon, splitLeadIcon } from './buzzNames';
import { ICON_GROUPS, iconForEmoji, iconGlyphKey } from './iconNames';
import { isLight } from './isLight';
import { QZ_ICON_NAMES, qzIconFor } from './qzEmoji';

// The limit for greys lies between A5 (165) and A6 (166). Alpha does not count, as the fully
// transparent `#A6A6A600` is light, and a colour word counts as not light.
test.each([
  ['#FFFFFF', true],
  ['#fff', true],
  ['rgba(255, 255,255,0.8)', true],
  ['#A5A5A5', false],
  ['#a6a6a6', true],
  ['#A6A6A600', true],
  ['#000', false],
  ['white', false],
  ['', false],
])('white marks are lost on %s: %s', (colour, light) => {
  expect(isLight(colour)).toBe(light);
});

test('a name outside the set draws the flame, be it a word that every object knows', () => {
  expect(['heart', 'fire', 'nonsense', '', undefined, 'constructor'].map(iconGlyphKey)).toEqual(['heart', 'flame', 'flame', 'flame', 'flame', 'flame']);
});

test('the gallery shows each drawing in one group', () => {
  // Compares what the names resolve to, so two names for one drawing fail here too, as do two
  // unknown names that both end as the flame.
  const keys = ICON_GROUPS.flatMap(({ names }) => names.map(iconGlyphKey));
  expect(new Set(keys).size).toBe(keys.length);
});

test('emoji find their icon with and without variation selectors', () => {
  expect(['❤\uFE0F', '❤', '🏠', 'shopping', '👍', '', null].map(iconForEmoji)).toEqual(['heart', 'heart', 'home', 'shopping', undefined, undefined, undefined]);
  expect(['❤\uFE0F', '❤', '🏅', '📦', '🛡\uFE0F', '🗨\uFE0F', '🗨', '👍', '', 'constructor'].map(qzIconFor)).toEqual(['heart', 'heart', 'medal-gold', 'chest', 'shield', 'chat', null, null, null, null]);
  expect(['⚠\uFE0F', ' 🔥 ', '#\uFE0F\u20E3', '👍', '', undefined, 'constructor'].map(buzzIconFor)).toEqual(['alert', 'flame', 'cat-hash', null, null, null, null]);
  expect(QZ_ICON_NAMES).toHaveLength(41);
});

// An unknown emoji is still cut off the label, but gives no icon. A label with nothing after the
// emoji, or with a line break, stays whole.
test.each([
  ['✨ Starter picks', 'sparkle', 'Starter picks'],
  ['💬 More roasts', 'chat', 'More roasts'],
  ['🦄 Rare', null, 'Rare'],
  ['Starter picks', null, 'Starter picks'],
  ['✨', null, '✨'],
  ['✨ two\nlines', null, '✨ two\nlines'],
])('the label %j', (label, icon, text) => {
  expect(splitLeadIcon(label)).toEqual({ icon, text });
});

test('every Buzz category has an icon', () => {
  expect([undefined, 'cricket', 'fashion', 'nonsense', 'constructor'].map((id) => categoryIcon(id))).toEqual(['cat-all', 'cat-sports', 'cat-tag', 'cat-all', 'cat-all']);
});
