/*
 * Checks how the returned address is read, which failures are shown or kept quiet, and where a
 * Google sign-in leads.
 */
import { decideGoogleRoute, explainGoogleError, parseAuthRedirect } from './googleRules';

test('what the browser brings back', () => {
  const none = { code: null, accessToken: null, refreshToken: null, error: null, errorDescription: null };
  // Letter case in the redirect doesn't matter, the first of two codes wins, %2B becomes a plus,
  // and the empty access_token reads as null.
  expect(parseAuthRedirect('QUIPZY://AUTH-CALLBACK?code=a%2Bb&code=c#access_token=')).toEqual({ ...none, code: 'a+b' });
  // Values in the fragment count as well, error_code fills in for a missing error, and a plus
  // stands for a space.
  expect(parseAuthRedirect('quipzy://auth-callback#error_code=x&error_description=no+way')).toEqual({
    ...none,
    error: 'x',
    errorDescription: 'no way',
  });
  // The extra "s" makes it another address, so its code is ignored.
  expect(parseAuthRedirect('quipzy://auth-callbacks?code=a')).toEqual(none);
  expect(parseAuthRedirect('quipzy://auth-callback')).toEqual(none);
});

// A null means that nothing is shown: cancelling is recognised by code or by message, in any
// letter case.
test.each([
  [{ code: 'SIGN_IN_CANCELLED' }, null],
  [{ message: 'The user CANCELLED it' }, null],
  [{ code: 'IN_PROGRESS' }, 'Google sign-in is already open.'],
  [{ code: 'PLAY_SERVICES_NOT_AVAILABLE' }, 'Google Play services is missing or out of date on this phone.'],
  [{ message: 'Network timeout' }, "Can't reach Google. Check your internet and try again."],
  [{ message: 'access_denied ' }, 'Google sign-in was not allowed. Try again or use email.'],
  [undefined, 'Google sign-in failed. Try again or use email.'],
])('%j', (error, text) => expect(explainGoogleError(error)).toBe(text));

test('who has no password yet is a newcomer', () => {
  // Onboarding stays out of it, so these four cases depend on the mode and the password alone.
  const route = (mode: 'signin' | 'signup', needsPassword: boolean) =>
    decideGoogleRoute({ mode, needsPassword, needsOnboarding: false });
  expect(route('signin', true)).toEqual({ to: 'signup-onboarding', notice: 'no-account' });
  expect(route('signup', true)).toEqual({ to: 'signup-onboarding', notice: null });
  expect(route('signup', false)).toEqual({ to: 'home', notice: 'already-registered' });
  expect(route('signin', false)).toEqual({ to: 'home', notice: null });
});
