/*
 * Checks how codes are drawn, which guesses are refused and how pegs are counted.
 */
import { LOCK_DEFAULT, LOCK_PRESETS, lockCode, lockCodeFor, lockVariantId, pegEmoji, validLockGuess, validLockGuessFor } from './logicLock';

test('codes: different digits, unless they may repeat', () => {
  const days = Array.from({ length: 200 }, (_, day) => day);
  expect(days.every((day) => /^\d{4}$/.test(lockCode(day)) && new Set(lockCode(day)).size === 4)).toBe(true);
  // `classic` isn't part of the salt, so an easy code stays the same. A default lock stops being
  // default with it, and its salt changes from "logic-lock" to "logic-lock.4".
  expect(lockCodeFor(9, { ...LOCK_PRESETS.easy, classic: true })).toBe(lockCodeFor(9, LOCK_PRESETS.easy));
  expect(lockCodeFor(9, { ...LOCK_DEFAULT, classic: true })).not.toBe(lockCode(9));
  expect(days.some((day) => new Set(lockCodeFor(day, { ...LOCK_DEFAULT, repeats: true })).size < 4)).toBe(true);
  expect([LOCK_DEFAULT, LOCK_PRESETS.hard, { ...LOCK_DEFAULT, repeats: true }].map(lockVariantId)).toEqual(['logic-lock', 'logic-lock.5', 'logic-lock.4r']);
});

test.each([
  ['12a4', 'Need 4 digits'],
  ['123', 'Need 4 digits'],
  ['1124', 'No repeated digits'],
  ['0123', null],
])('%s: %s', (guess, problem) => {
  expect(validLockGuessFor(guess, LOCK_DEFAULT)).toBe(problem);
  expect(validLockGuess(guess)).toBe(problem === null);
});

test('pegs', () => {
  // In 1123 against 4155 the second 1 is a hit and uses up the only 1, so the first gets a dot.
  expect([pegEmoji('1243', '1234'), pegEmoji('5678', '1234'), pegEmoji('1123', '4155')]).toEqual(['⚫⚫⚪⚪', '····', '⚫···']);
});
