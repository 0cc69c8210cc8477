/*
 * Checks which kind an error gets from its code, message, status or name, what text remains when
 * nothing fits, and which errors count as revealing an account.
 */
import { explainAuth, hidesAccountExistence } from './authErrors';

// The order of the rows in the table decides the mixed cases. The first error also has status 429,
// but its code fits the credentials row, which comes before the rate row. The "same" message
// contains "password should" too, so its row must stay ahead of the weak one.
test.each([
  [{ status: 429, code: 'invalid_credentials' }, 'credentials'],
  [{ message: 'Email NOT confirmed' }, 'unconfirmed'],
  [{ message: 'User already registered' }, 'exists'],
  [{ message: 'New password should be different from the old password.' }, 'same'],
  [{ message: 'Password should be at least 8 characters.' }, 'weak'],
  [{ message: 'Token has expired or is invalid' }, 'expired'],
  [{ status: 429 }, 'rate'],
  [{ message: 'For security purposes, you can only request this after 9 seconds.' }, 'rate'],
  [{ name: 'AuthRetryableFetchError', message: '{}', status: 0 }, 'network'],
  [new TypeError('Failed to fetch'), 'network'],
])('%j is explained as %s', (error, kind) => expect(explainAuth(error).kind).toBe(kind));

test('anything else speaks for itself', () => {
  expect(explainAuth({ message: 'No samosas left' })).toEqual({ kind: 'other', text: 'No samosas left' });
  // A message that isn't a string counts as no message, so the number 5 is not shown.
  for (const error of [null, {}, 'text', { message: 5 }]) {
    expect(explainAuth(error)).toEqual({ kind: 'other', text: 'Something went wrong. Try again.' });
  }
});

test('errors that would tell who has an account', () => {
  expect(hidesAccountExistence({ code: 'user_not_found' })).toBe(true);
  expect(hidesAccountExistence({ message: 'SIGNUPS NOT ALLOWED for otp' })).toBe(true);
  expect(hidesAccountExistence({ code: 'over_email_send_rate_limit' })).toBe(false);
});
