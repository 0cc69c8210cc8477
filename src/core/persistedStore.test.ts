/*
 * Writes through one store and reads through a second over the same storage keys, covering both
 * what is kept and what can't be read.
 */
import { storage } from '@/platform/storage';
import { choice, flag, json, persistedStore } from './persistedStore';

type Speed = 'slow' | 'fast';

/**
 * Each call loads every field from storage again, so a second `open()` plays the part of a
 * restart.
 */
const open = () =>
  persistedStore<{ sound: boolean; speed: Speed; recent: string[] }>({
    sound: flag('t.sound', true),
    speed: choice<Speed>('t.speed', 'slow', (text): text is Speed => text === 'slow' || text === 'fast'),
    recent: json<string[]>('t.recent', [], (stored) => (Array.isArray(stored) ? stored : [])),
  });

test('what was set is there after a restart', () => {
  const first = open().getState();
  expect(first).toMatchObject({ sound: true, speed: 'slow', recent: [] });
  first.setSound(false);
  first.setSpeed('fast');
  first.setRecent(['xox']);
  expect(open().getState()).toMatchObject({ sound: false, speed: 'fast', recent: ['xox'] });
});

// `warp` fails the check inside `choice`, whereas `[oops` makes `JSON.parse` throw and `load`
// catches it.
test('texts that nobody can read count as unset', () => {
  storage.setItem('t.speed', 'warp');
  storage.setItem('t.recent', '[oops');
  expect(open().getState()).toMatchObject({ speed: 'slow', recent: [] });
});
