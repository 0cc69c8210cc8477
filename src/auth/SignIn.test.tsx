/*
 * Runs the real SignIn screen against a fake router, a fake auth client and a fake Google sign-in.
 * Each test calls show to pick a side and fill both fields, presses buttons by their accessible
 * names, and then looks at the alerts, the auth calls or the router pushes. The fakes are shared
 * by the tests, so beforeEach wipes their calls and gives the auth methods a plain success again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { googleSignup } from '@/core/session/googleSignup';
import { SignIn } from './SignIn';

const mockRouter = { push: jest.fn(), replace: jest.fn(), back: jest.fn(), setParams: jest.fn(), canGoBack: () => true };
const mockParams: Record<string, string> = {};
// Jest lifts these mocks above the imports, and their factories may use outer variables whose
// names start with mock. The router objects are read when a hook runs, by which time they exist.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useRouter: () => mockRouter, useLocalSearchParams: () => mockParams }));
jest.mock('./signInWithGoogle', () => ({ signInWithGoogle: jest.fn() }));
jest.mock('@/platform/authClient', () => ({
  isConfigured: true,
  auth: { signInWithPassword: jest.fn(), signUp: jest.fn(), signInWithOtp: jest.fn(), resend: jest.fn() },
}));
const { auth } = jest.requireMock('@/platform/authClient');
const { signInWithGoogle } = jest.requireMock('./signInWithGoogle');

/**
 * The inner function reads the flag when it is called, not when the hook runs, so a test can
 * decide whether the user still counts as being on the form.
 */
const mockStays = { here: true };
jest.mock('@/nav/sameScreen', () => ({ sameScreen: () => () => mockStays.here }));

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
async function show(mode: string, email = '', password = '') {
  // Set before rendering, because the screen reads its side from this shared object.
  mockParams.mode = mode;
  await render(<SignIn />);
  await fireEvent.changeText(screen.getByLabelText('Email address'), email);
  await fireEvent.changeText(screen.getByLabelText('Password'), password);
}
beforeEach(() => {
  jest.clearAllMocks();
  // clearAllMocks forgets calls but keeps implementations, so an answer set by an earlier test
  // would otherwise carry over.
  for (const call of Object.values(auth) as jest.Mock[]) call.mockResolvedValue({ data: {}, error: null });
});

const LOOKS_OFF = 'That email looks off. Try riya@example.com.';
// getByRole throws when it finds several alerts, so each row must produce exactly one message. In
// the first row the short password 'x' draws no complaint.
test.each([
  ['signin', 'riya@example', 'x', LOOKS_OFF],
  ['signup', 'riya@example.com', '', 'Use at least 8 characters.'],
  ['signin', 'riya@example.com', '', 'Enter your password.'],
])('%s with "%s" and "%s" asks for more', async (mode, email, password, text) => {
  await show(mode, email, password);
  await press(mode === 'signup' ? 'Create account' : 'Sign in');
  expect(screen.getByRole('alert')).toHaveTextContent(text);
  expect(auth.signUp).not.toHaveBeenCalled();
  expect(auth.signInWithPassword).not.toHaveBeenCalled();
});

test('signing in sends the tidied address once, however often it is tapped', async () => {
  // The promise stays open until finish is called, so the second and third presses happen while
  // the first sign-in is still running.
  let finish = (_answer: object) => {};
  auth.signInWithPassword.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  await show('signin', ' Riya@Example.com ', 'abc');
  await press('Sign in');
  await press('Sign in');
  await press('Email me a sign-in link');
  expect(auth.signInWithPassword.mock.calls).toEqual([[{ email: 'riya@example.com', password: 'abc' }]]);
  expect(auth.signInWithOtp).not.toHaveBeenCalled();
  // act lets the state changes that follow the answer settle before the text is looked up.
  await act(async () => finish({ error: { code: 'invalid_credentials' } }));
  screen.getByText('Wrong email or password. Try again or reset it.');
});

test('an unconfirmed address can have its confirmation again', async () => {
  auth.signInWithPassword.mockResolvedValue({ error: { code: 'email_not_confirmed' } });
  await show('signin', 'riya@example.com', 'abc');
  await press('Sign in');
  await press('Send the confirmation again');
  expect(auth.resend).toHaveBeenCalledTimes(1);
  expect(mockRouter.push).toHaveBeenCalledWith({
    pathname: '/(auth)/check-email',
    params: { email: 'riya@example.com', purpose: 'confirm' },
  });
});

test('a new account goes on to its e-mail, unless it has a session already', async () => {
  await show('signup', 'riya@example.com', 'long enough');
  await press('Create account');
  expect(mockRouter.push.mock.calls[0][0].params.purpose).toBe('confirm');
  // The fake router leaves the form on screen, so the same entries can be sent again. With a
  // session in the answer the push count stays at 1, the one from the first press.
  auth.signUp.mockResolvedValue({ data: { session: {} }, error: null });
  await press('Create account');
  expect(mockRouter.push).toHaveBeenCalledTimes(1);
});

test('whoever has left the form meanwhile stays where they are', async () => {
  mockStays.here = false;
  await show('signup', 'riya@example.com', 'long enough');
  await press('Create account');
  // Put back before the expectations, so that a failing one cannot leave the flag false for later
  // tests.
  mockStays.here = true;
  expect(auth.signUp).toHaveBeenCalledTimes(1);
  expect(mockRouter.push).not.toHaveBeenCalled();
});

test('Google: a newcomer is remembered for onboarding, a cancel shows nothing', async () => {
  await show('signin');
  signInWithGoogle.mockResolvedValue({ status: 'cancelled' });
  await press('Continue with Google');
  expect(screen.queryByRole('alert')).toBeNull();
  // googleSignup is the real store, so peek shows what the form itself put there: nothing after a
  // cancel.
  expect(googleSignup.peek()).toBeNull();

  const profile = { email: 'asha@gmail.test', name: 'Asha' };
  signInWithGoogle.mockResolvedValue({ status: 'ok', user: { app_metadata: { providers: ['google'] } }, profile });
  await press('Continue with Google');
  expect(googleSignup.peek()).toEqual({ profile, notice: 'no-account' });
});
