/*
 * Covers tidying codes and addresses and counting down to the next send.
 */
import { cleanCode, codeReady, cooldownLeft, EMAIL_RE, normEmail } from './emailRules';

test('codes keep their digits only', () => {
  expect(cleanCode(' 12-34 56')).toBe('123456');
  expect(cleanCode('123456789')).toBe('12345678');
  // Ten digits are ready too, as they are first cut to eight.
  expect(['12345', '123456', '1234567890'].map(codeReady)).toEqual([false, true, true]);
});

test('a minute passes between two sends', () => {
  // After 59,010 ms there is 0.99 s left, which rounds up to 1; after 90 s the result stops at 0
  // instead of -30.
  expect([0, 59_010, 60_000, 90_000].map((passed) => cooldownLeft(1000, 1000 + passed))).toEqual([60, 1, 0, 0]);
  expect(cooldownLeft(null, 5000)).toBe(0);
});

test('addresses are sent trimmed and in lower case', () => {
  expect(normEmail(' Riya@Example.COM ')).toBe('riya@example.com');
  expect(['riya@example.com', 'riya@example', 'ri ya@example.com', '@example.com'].map((text) => EMAIL_RE.test(text))).toEqual(
    [true, false, false, false],
  );
});
