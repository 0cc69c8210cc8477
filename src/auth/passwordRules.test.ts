/*
 * Pins down the points behind the strength score and the order in which a new password's faults
 * are reported.
 */
import { newPasswordError, passwordStrength } from './passwordRules';

// "aB1!" earns 3 without any length point, the 13-character one earns 5 and is capped at 4, and
// "é" counts as a symbol.
test.each([
  ['', 0],
  ['abcdefgh', 1],
  ['abcdefghijkl', 2],
  ['aB1!', 3],
  ['aB1!aB1!aB1!a', 4],
  ['é', 1],
])('"%s" has the strength %i', (password, score) => expect(passwordStrength(password)).toBe(score));

test('a new password: its length counts before its confirmation', () => {
  expect(newPasswordError('1234567', 'x')).toEqual({ field: 'pw', text: 'Use at least 8 characters.' });
  expect(newPasswordError('a'.repeat(73), 'x')).toEqual({ field: 'pw', text: 'Keep it under 72 characters.' });
  expect(newPasswordError('a'.repeat(72), 'x')).toEqual({ field: 'confirm', text: "Passwords don't match." });
  expect(newPasswordError('a'.repeat(72), 'a'.repeat(72))).toBeNull();
});
