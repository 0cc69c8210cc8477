/*
 * Plays both ways of signing in with Google against mocks: the phone's account chooser and the
 * browser. Unless a test says otherwise, the phone offers nothing and the browser succeeds. The
 * cases show which outcomes of the chooser are final and which pass on to the browser, and how the
 * browser's return address becomes a result.
 */
import type { GoogleAccount } from '@/platform/googleSignIn';

/**
 * Jest lifts the `jest.mock` calls to the top and lets their factories use outside variables whose
 * names begin with "mock".
 */
const mockAuth = { signInWithIdToken: jest.fn(), setSession: jest.fn() };
const mockBrowserClient = { signInWithOAuth: jest.fn(), exchangeCodeForSession: jest.fn() };
const mockOpen = jest.fn();
const mockNative = jest.fn();
jest.mock('@/platform/authClient', () => ({ isConfigured: true, auth: mockAuth, newAuthClient: () => mockBrowserClient }));
jest.mock('@/platform/browser', () => ({ openSession: mockOpen }));
jest.mock('@/platform/googleSignIn', () => ({ loadGoogleSignIn: () => mockNative() }));

/**
 * Required here instead of imported: an import would run before the mocks above have their values,
 * and the factories would fail.
 */
const { signInWithGoogle } = require('./signInWithGoogle') as typeof import('./signInWithGoogle');

const user = { id: 'u', email: 'asha@gmail.test', user_metadata: { name: 'Asha' } };
const tokens = { access_token: 'a', refresh_token: 'r' };
const phone = (signIn: () => Promise<GoogleAccount | null>) => mockNative.mockResolvedValue({ signIn });
const account: GoogleAccount = { idToken: 't', email: 'asha@gmail.test', name: 'Asha Rao' };

beforeEach(() => {
  // The reset wipes return values as well as calls, so the working defaults have to be set anew
  // for each test.
  jest.resetAllMocks();
  mockNative.mockResolvedValue(null);
  mockBrowserClient.signInWithOAuth.mockResolvedValue({ data: { url: 'https://google.test' }, error: null });
  mockBrowserClient.exchangeCodeForSession.mockResolvedValue({ data: { session: tokens }, error: null });
  mockAuth.setSession.mockResolvedValue({ data: { user }, error: null });
  mockOpen.mockResolvedValue('quipzy://auth-callback?code=c');
});

test("the phone's own accounts come first", async () => {
  phone(async () => account);
  mockAuth.signInWithIdToken.mockResolvedValue({ data: { user }, error: null });
  // The name is the chooser's "Asha Rao", not the "Asha" of the user's metadata, which tells the
  // two routes apart.
  expect(await signInWithGoogle()).toEqual({ status: 'ok', user, profile: { email: 'asha@gmail.test', name: 'Asha Rao' } });
  expect(mockOpen).not.toHaveBeenCalled();
});

// These outcomes come from the person or from a chooser already on screen, so opening a browser on
// top would be wrong.
test.each([
  ['closed', async () => null, { status: 'cancelled' }],
  ['cancelled', () => Promise.reject({ code: 'SIGN_IN_CANCELLED' }), { status: 'cancelled' }],
  ['open already', () => Promise.reject({ code: 'IN_PROGRESS' }), { status: 'error', message: 'Google sign-in is already open.' }],
])('the chooser is %s: no browser opens', async (_what, signIn, result) => {
  phone(signIn);
  expect(await signInWithGoogle()).toEqual(result);
  expect(mockOpen).not.toHaveBeenCalled();
});

test.each([
  ['no Google services', () => Promise.reject({ code: 'PLAY_SERVICES_NOT_AVAILABLE' })],
  ['no ID token', async () => ({ ...account, idToken: null })],
  ['a refused ID token', async () => account],
])('the browser helps out with %s', async (_what, signIn) => {
  phone(signIn);
  // Just the third case gets as far as this refusal; the first two give up before a token is sent.
  mockAuth.signInWithIdToken.mockResolvedValue({ data: { user: null }, error: { message: 'Bad ID token' } });
  expect(await signInWithGoogle()).toEqual({ status: 'ok', user, profile: { email: 'asha@gmail.test', name: 'Asha' } });
  expect(mockAuth.setSession).toHaveBeenCalledWith(tokens);
});

// The "user cancelled" description outweighs its "server_error" code. The empty rest brings
// neither a code nor tokens.
test.each([
  [null, { status: 'cancelled' }],
  ['?error=access_denied', { status: 'error', message: 'Google sign-in was not allowed. Try again or use email.' }],
  ['?error=server_error&error_description=user+cancelled', { status: 'cancelled' }],
  ['', { status: 'error', message: 'Google sign-in failed. Try again or use email.' }],
  ['?code=c', { status: 'error', message: "Can't reach Google. Check your internet and try again." }],
])('the browser comes back with %s', async (rest, result) => {
  // The failing exchange matters for the row with a code alone; the others end before it.
  mockBrowserClient.exchangeCodeForSession.mockResolvedValue({ data: {}, error: new TypeError('Failed to fetch') });
  mockOpen.mockResolvedValue(rest === null ? null : `quipzy://auth-callback${rest}`);
  expect(await signInWithGoogle()).toEqual(result);
  expect(mockAuth.setSession).not.toHaveBeenCalled();
});
