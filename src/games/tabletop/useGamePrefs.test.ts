/*
 * Checks that stored preferences are read field by field, with a fallback for whatever is
 * malformed, and that one change writes the whole record back.
 */
import type { LocalStorage } from '@/platform/storage.types';

const KEY = 'pref.tabletop';

/** The store as a start of the app finds it over that text. */
function startOver(text: string) {
  let storage!: LocalStorage;
  let prefs!: typeof import('./useGamePrefs').useGamePrefs;
  jest.isolateModules(() => {
    storage = require('@/platform/storage').storage;
    // The store is filled once, as its module is evaluated, so the text has to be in storage
    // before that module is required in the fresh registry.
    storage.setItem(KEY, text);
    prefs = require('./useGamePrefs').useGamePrefs;
  });
  return { storage, prefs };
}

test.each([
  ['{"theme":"wood","skin":"mascot","fast":"true"}', { theme: 'classic', skin: 'mascot', fast: false, shortDice: false }],
  ['{"theme":"neon","fast":true}', { theme: 'neon', fast: true }],
  ['not json', { theme: 'classic', skin: 'classic', music: false }],
])('%s is read with care', (text, read) => expect(startOver(text).prefs.getState()).toMatchObject(read));

test('a change stores them all', () => {
  const { storage, prefs } = startOver('not json');
  prefs.getState().set({ music: true });
  expect(storage.getItem(KEY)).toBe('{"theme":"classic","skin":"classic","shortDice":false,"fast":false,"autoRoll":false,"music":true}');
});
