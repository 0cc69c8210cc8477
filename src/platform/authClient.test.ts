/*
 * Checks the session handling of authClient against the real storage module, with a faked network
 * and a faked app state. Sessions go in through sign-in or straight into storage and are read back
 * through readPersistedSession and the client. Storage, the replaced fetch and the one client are
 * shared by all tests, so order matters: a fetch set by one test stays until another replaces it.
 */
import type { AppPhase } from './appState';

let toForeground: (state: AppPhase) => void = () => {};
jest.mock('./appState', () => ({ onAppState: (listener: typeof toForeground) => void (toForeground = listener) }));

/**
 * Loaded with require because authClient registers its app state listener while it loads: an
 * import would run before `toForeground` exists.
 */
const { auth, forgetPersistedSession, readPersistedSession } = require('./authClient') as typeof import('./authClient');
const { storage } = require('./storage') as typeof import('./storage');

const session = { access_token: 'token', refresh_token: 'again', user: { id: 'u1' } };

test.each([
  ['as it is', JSON.stringify(session), session],
  ['wrapped', JSON.stringify({ currentSession: session }), session],
  ['without a user id', JSON.stringify({ ...session, user: {} }), null],
  ['without a token', JSON.stringify({ user: session.user }), null],
  ['broken', '{"access_token":', null],
  ['missing', null, null],
])('the stored session, %s', (_name, text, expected) => {
  storage.clear();
  // The key is built from the auth address, whose host must start with localhost for this to
  // match.
  if (text !== null) storage.setItem('sb-localhost-auth-token', text);
  expect(readPersistedSession()).toEqual(expected);
});

test('a phone without any room left signs in all the same, and out again', async () => {
  storage.clear();
  // The failed write makes authStorage keep the session in memory, where the next read finds it.
  const full = jest.spyOn(storage, 'setItem').mockImplementation(() => {
    throw new Error('disk full');
  });
  globalThis.fetch = async () => Response.json({ ...session, token_type: 'bearer', expires_in: 3600 });
  expect((await auth.signInWithPassword({ email: 'zoya@quipzy.test', password: 'x' })).error).toBeNull();
  expect(readPersistedSession()?.access_token).toBe('token');
  // Also drops the copy in memory, which storage.clear() does not reach.
  forgetPersistedSession();
  expect((await auth.getSession()).data.session).toBeNull();
  full.mockRestore();
});

test('a service that never answers keeps nobody waiting for ever', async () => {
  jest.useFakeTimers();
  globalThis.fetch = () => new Promise(() => {});
  const signIn = auth.signInWithPassword({ email: 'zoya@quipzy.test', password: 'x' });
  // Exactly the client's own time limit; the async form lets pending promises run between timers.
  await jest.advanceTimersByTimeAsync(20_000);
  expect((await signIn).error?.name).toBe('AuthRetryableFetchError');
  jest.useRealTimers();
});

test('on a phone whose clock is a day ahead a new session lasts as long as on any other', async () => {
  const seconds = () => Math.floor(Date.now() / 1000);
  // The service's clock is 86,400 seconds behind this one, so its end is now - 86,400 + 3,600 =
  // now - 82,800. Taken as it is, the session would already be over.
  globalThis.fetch = async () => Response.json({ ...session, token_type: 'bearer', expires_in: 3600, expires_at: seconds() - 82_800 });
  await auth.signInWithPassword({ email: 'zoya@quipzy.test', password: 'x' });
  expect(readPersistedSession()!.expires_at! - seconds()).toBeGreaterThan(3500);
});

test('the client reads the same session, and refreshes it only in the foreground', async () => {
  const fresh = { ...session, expires_at: Date.now() / 1000 + 3600 };
  storage.setItem('sb-localhost-auth-token', JSON.stringify(fresh));
  expect((await auth.getSession()).data.session?.access_token).toBe('token');

  const start = jest.spyOn(auth, 'startAutoRefresh');
  const stop = jest.spyOn(auth, 'stopAutoRefresh');
  // Only 'active' starts the refresh; the other two stop it, hence one start and two stops.
  for (const state of ['background', 'active', 'inactive'] as const) toForeground(state);
  expect([start.mock.calls.length, stop.mock.calls.length]).toEqual([1, 2]);
  await auth.stopAutoRefresh();
});
