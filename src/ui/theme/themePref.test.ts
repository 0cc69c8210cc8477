/*
 * Covers how the theme preference is read, stored and resolved, and the sizes of the comfort
 * layout. Reading happens when the store is made, so those tests load a fresh copy of the module
 * over a fake storage; the tests of writing use the ordinary store and the storage module imported
 * here.
 */
import { storage } from '@/platform/storage';
import { comfortize } from './comfortize';
import { resolveScheme, useThemePref } from './themePref';

/**
 * A module loaded in isolation runs its top level again and so makes a new store, apart from the
 * one imported above.
 */
const freshThemePref = (): typeof useThemePref => {
  let fresh = useThemePref;
  jest.isolateModules(() => (fresh = require('./themePref').useThemePref));
  return fresh;
};

/** The isolated store reads through its own copy of the storage module. */
const stored = (items: Record<string, string>) => {
  // The mock must be in place before the fresh copy is required. doMock isn't hoisted, so it can
  // use the items of this call.
  jest.doMock('@/platform/storage', () => ({ storage: { getItem: (key: string) => items[key] ?? null, setItem: () => {} } }));
  return freshThemePref().getState();
};
afterEach(() => jest.dontMock('@/platform/storage'));

test('what is stored reads back; anything else gives the default', () => {
  expect(stored({})).toMatchObject({ mode: 'dark', nightForSystem: false, comfort: false });
  expect(stored({ 'pref.themeMode': 'night', 'pref.comfortLayout': '1' })).toMatchObject({ mode: 'night', comfort: true });
  // "constructor" is a string that every plain object inherits, so it passes only if the check
  // forgets to ask for own keys. "true" isn't the stored form of a set flag; "1" is.
  expect(stored({ 'pref.themeMode': 'constructor', 'pref.comfortLayout': 'true' })).toMatchObject({ mode: 'dark', comfort: false });
});

test('a choice is stored, and holds even when the storage fails', () => {
  useThemePref.getState().setMode('system');
  expect(storage.getItem('pref.themeMode')).toBe('system');
  const full = jest.spyOn(storage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  useThemePref.getState().setNightForSystem(true);
  // Restored before the expectations, so that a failing one doesn't leave the storage broken for
  // later tests.
  full.mockRestore();
  expect(useThemePref.getState()).toMatchObject({ mode: 'system', nightForSystem: true });
  // Nothing was written, though the store in memory has the new value.
  expect(storage.getItem('pref.themeNightForSystem')).toBeNull();
});

test.each([
  ['system', 'dark', true, 'night'],
  ['system', 'dark', false, 'dark'],
  ['system', 'light', true, 'light'],
  ['system', null, true, 'light'],
  ['night', 'light', false, 'night'],
  ['dark', 'dark', true, 'dark'],
] as const)('mode %s on a %s phone, night for system %s: %s', (mode, phone, night, scheme) => {
  expect(resolveScheme(mode, phone, night)).toBe(scheme);
});

test('the comfort layout enlarges text and rows, and nothing else', () => {
  const sheet = {
    title: { fontSize: 15, lineHeight: 20, minHeight: 44, padding: 8, transform: [{ scale: 2 }] },
    odd: { fontSize: 'large', minHeight: '50%' },
    list: [{ fontSize: 15 }],
  };
  // 15 × 1.08 = 16.2 gives 16, 20 × 1.08 = 21.6 gives 21.5, and 44 × 1.1 = 48.4 gives 48.
  expect(comfortize(sheet)).toEqual({
    title: { ...sheet.title, fontSize: 16, lineHeight: 21.5, minHeight: 48 },
    odd: sheet.odd,
    list: sheet.list,
  });
});
