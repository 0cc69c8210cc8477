/*
 * Pins down how saves age, replace each other, survive a sign-out and get offered again, together
 * with the pausable clock. Time is faked and starts at NOW in each test, so limits can be checked
 * to the millisecond and moved on by hand. The decoding tests spoil a valid snapshot and read it
 * back, while the store tests write through the store and look at what it then offers.
 */
import { bringBackPersonal, setAsidePersonal, setPersonalKeys } from '@/core/session/personalKeys';
import { runSignOutResets } from '@/core/session/signOutResets';
import { storage } from '@/platform/storage';
import { clockPause, clockRemaining, clockResume, clockStart } from './pausableClock';
import { saves } from './savedKeys';
import {
  activeRoom, clearSnapshot, discardSnapshot, forgetRoom, latestSnapshot, onSavesChange, readSnapshot, rememberRoom, resumeOffer,
  writeSnapshot,
} from './saveStore'; // prettier-ignore
import { decodeSnapshot, makeSnapshot, MAX_SNAPSHOT_CHARS, ROOM_TTL_MS, SAVE_TTL_MS, savedAgo } from './snapshot';

const NOW = 1_800_000_000_000;
const meta = { route: '/brain/pattern', title: 'Pattern Pro' };
const heard = jest.fn();

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  storage.clear();
  heard.mockClear();
});
afterEach(() => jest.useRealTimers());

// Limits are inclusive: a save 60 000 ms ahead of the clock holds, and one more fails. With an
// until, age no longer counts: saved 12 h ago and ending at NOW + 1, it may last exactly 12 h and
// holds.
test.each([
  ['as old as it may be', { savedAt: NOW - SAVE_TTL_MS }, true],
  ['a moment older', { savedAt: NOW - SAVE_TTL_MS - 1 }, false],
  ['a room as old as that', { kind: 'room', savedAt: NOW - ROOM_TTL_MS - 1 }, false],
  ['from a clock that ran ahead', { savedAt: NOW + 60_000 }, true],
  ['from the future', { savedAt: NOW + 60_001 }, false],
  ['of a puzzle whose day goes on', { savedAt: NOW - 12 * 3_600_000, until: NOW + 1 }, true],
  ['of a puzzle whose day is over', { savedAt: NOW - 60_000, until: NOW }, false],
  ['of another version', { v: 2 }, false],
  ['of a place outside the app', { route: 'https://x' }, false],
  ['without a state', { state: undefined }, false],
  ['with an empty state', { state: null }, true],
])('a save %s: %j', (_, change, holds) => {
  // Going through JSON drops undefined fields, so the row without a state really lacks the key,
  // while null stays and is a valid state.
  const text = JSON.stringify({ ...makeSnapshot('k', meta, { n: 1 }, NOW), ...change });
  expect(decodeSnapshot(text, NOW) !== null).toBe(holds);
});

test('only texts survive as parameters', () => {
  const text = JSON.stringify({ ...makeSnapshot('k', meta, 1, NOW), params: { a: 'x', b: 2 } });
  expect(decodeSnapshot(text, NOW)?.params).toEqual({ a: 'x' });
});

test('the newest save is offered, and only a change of the order is news', () => {
  const release = onSavesChange(heard);
  writeSnapshot('a', meta, 1);
  writeSnapshot('a', meta, 2);
  // One millisecond makes b clearly newer, so the result does not hang on how equal times are
  // settled.
  jest.setSystemTime(NOW + 1);
  writeSnapshot('b', meta, 3);
  expect([heard.mock.calls.length, latestSnapshot()?.state]).toEqual([2, 3]);
  clearSnapshot('b');
  expect(latestSnapshot()?.state).toBe(2);
  // The state alone fills the limit, so with the other fields the text is too long. Neither this
  // nor an undefined state may replace the good save.
  writeSnapshot('a', meta, 'x'.repeat(MAX_SNAPSHOT_CHARS));
  writeSnapshot('a', meta, undefined);
  expect(readSnapshot('a')?.state).toBe(2);
  release();
});

test('what was thrown away is not written again by the closing screen', () => {
  writeSnapshot('a', meta, 1);
  discardSnapshot('a');
  writeSnapshot('a', meta, 1);
  expect(readSnapshot('a')).toBeNull();
  jest.setSystemTime(NOW + 3000);
  writeSnapshot('a', meta, 1);
  expect(readSnapshot('a')).not.toBeNull();
});

test('one room is remembered until it is left', () => {
  writeSnapshot('a', meta, 1);
  rememberRoom('deck', 'AB2CDE', 'Decks', '🃏');
  expect(resumeOffer()).toMatchObject({ kind: 'room', route: '/deck-room/AB2CDE' });
  // A code that is not the remembered one changes nothing; without a code, whichever room is
  // remembered goes.
  forgetRoom('ZZ2ZZZ');
  expect(activeRoom()?.code).toBe('AB2CDE');
  forgetRoom();
  expect(resumeOffer()?.key).toBe('a');
});

test('the next person on the phone is offered nothing, and whoever left finds it again', () => {
  setPersonalKeys(saves.stored!);
  writeSnapshot('a', meta, 1);
  rememberRoom('couples', 'AB2CDE', 'Us two');
  // The keys must be set aside before the resets run, or there would be nothing to bring back.
  setAsidePersonal('zoya');
  runSignOutResets();
  expect(resumeOffer()).toBeNull();
  bringBackPersonal('zoya');
  expect([activeRoom()?.code, latestSnapshot()?.key]).toEqual(['AB2CDE', 'a']);
});

test('a clock stands still while it is paused', () => {
  // 4 s of 10 are used before the pause, so 6 remain however long it lasts.
  const paused = clockPause(clockStart(10_000, NOW), NOW + 4000);
  expect(clockRemaining(paused, NOW + 99_000)).toBe(6000);
  expect(clockRemaining(clockResume(paused, NOW + 99_000), NOW + 100_000)).toBe(5000);
});

test.each([
  [59_999, 'just now'],
  [60_000, '1 min ago'],
  [119 * 60_000, '1 h ago'],
  [-5000, 'just now'],
])('%d ms ago reads %s', (age, words) => expect(savedAgo(NOW - age, NOW)).toBe(words));
