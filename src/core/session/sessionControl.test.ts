/*
 * Plays whole starts, sign-ins and sign-outs through the real session control and authentication
 * client, while a handler answers fetch and fake timers drive the clock. startApp loads fresh
 * modules over a filled storage, notes the state before anything runs, then starts the control. A
 * test moves time with pass, swaps app.server to change how the service behaves, and reads the
 * outcome from the store, the storage or the list of requests. The control of the latest start is
 * released after each test.
 */
import type { storage as Storage } from '@/platform/storage';

jest.mock('@/platform/image', () => ({
  clearImageMemory: jest.fn(async () => true),
  clearImageDisk: jest.fn(async () => true),
}));

type Handler = (path: string, init: RequestInit) => Promise<Response> | Response;

/**
 * Has to be the key under which the client looks for its session; otherwise the stored users below
 * would start signed out.
 */
const TOKEN_KEY = 'sb-localhost-auth-token';
const now = () => Math.floor(Date.now() / 1000);

/**
 * The access token carries the id, which lets asker tell from a request whose session it used. A
 * negative life makes a token that has already expired: -60 ended a minute ago.
 */
const sessionOf = (id: string, lifeS = 3600) => ({
  access_token: `token-${id}`,
  refresh_token: `refresh-${id}`,
  token_type: 'bearer',
  expires_in: lifeS,
  expires_at: now() + lifeS,
  user: { id, email: `${id}@x.in`, app_metadata: { provider: 'email' }, user_metadata: {}, identities: [] },
});
const profileOf = (id: string) => ({ id, username: id, meme_vibe: [1] });

/** Who asks, from the token of the request. */
const asker = (init: RequestInit) => new Headers(init.headers).get('Authorization')?.replace('Bearer token-', '') ?? '';

const unreachable: Handler = () => Promise.reject(new TypeError('Network request failed'));
/** Hangs until the system gives the connection up. */
const silent: Handler = () =>
  new Promise((_, reject) => setTimeout(() => reject(new TypeError('Network request failed')), 60_000));
const town: Handler = (path, init) => {
  if (path === '/v1/bootstrap') return Response.json({ me: profileOf(asker(init)) });
  if (path === '/v1/me') return Response.json({ me: profileOf(asker(init)) });
  if (path === '/auth/v1/token') return Response.json(sessionOf(JSON.parse(init.body as string).email.split('@')[0]));
  return Response.json({});
};

/** Starts the app anew on a phone with these things in storage. */
function startApp(stored: Record<string, unknown>, server: Handler) {
  // Epoch, shared bootstrap and personal keys live in module variables. Modules required after
  // this start from nothing, and a test that needs one of them must require it after startApp to
  // get the same copy as the app.
  jest.resetModules();
  const { storage } = require('@/platform/storage') as { storage: typeof Storage };
  // Storage is filled before the control is created, because creating it already reads the stored
  // session and profile.
  for (const [key, value] of Object.entries(stored)) storage.setItem(key, JSON.stringify(value));
  const requests: string[] = [];
  const app = { server };
  globalThis.fetch = ((url: string, init: RequestInit) => {
    const { pathname } = new URL(url);
    requests.push(pathname);
    return app.server(pathname, init);
  }) as typeof fetch;
  const { auth } = require('@/platform/authClient') as typeof import('@/platform/authClient');
  const { createSessionControl } = require('./sessionControl') as typeof import('./sessionControl');
  const control = createSessionControl();
  // Taken before start, so it shows what storage alone can give.
  const firstFrame = control.store.getState();
  stop = control.start();
  // Returns the same object that fetch reads its server from; setting app.server later therefore
  // changes the answers at once.
  return Object.assign(app, { auth, control, firstFrame, requests, storage, state: control.store.getState });
}

const keysOf = (storage: typeof Storage) => Array.from({ length: storage.length }, (_, i) => storage.key(i));
/**
 * The async variant also lets promise callbacks run between timers, which the chains of requests
 * here depend on.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
let stop = () => {};

beforeEach(() => {
  jest.useFakeTimers();
  for (const level of ['warn', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => {
  stop();
  jest.useRealTimers();
});

test('a returning user is in on the first frame, whatever the network does', async () => {
  // The token has expired, so the client cannot vouch for it without a refresh that fails here.
  // Two minutes outlast the 60 seconds of a silent connection, and a network failure must keep
  // both session and profile.
  const stored = { [TOKEN_KEY]: sessionOf('asha', -60), 'qz:me:v1': { uid: 'asha', me: profileOf('asha') } };
  for (const server of [silent, unreachable]) {
    const app = startApp(stored, server);
    expect(app.firstFrame).toMatchObject({ ready: true, me: { id: 'asha' }, meState: 'ready' });
    await pass(120_000);
    expect(app.state()).toMatchObject({ session: { user: { id: 'asha' } }, me: { id: 'asha' }, meState: 'ready' });
  }
});

test('what one person played waits for them, and the next one finds a clean table', async () => {
  const stored = { [TOKEN_KEY]: sessionOf('asha'), 'qz.life.chai': { stars: 3 } };
  const app = startApp(stored, town);
  // The value moves to `own:asha:qz.life.chai` at sign-out and returns to its plain name when asha
  // signs in, while ravi's "1" goes to a shelf of his own.
  (require('./personalKeys') as typeof import('./personalKeys')).setPersonalKeys(['qz.life.']);
  const signIn = async (name: string) => {
    await app.auth.signInWithPassword({ email: `${name}@x.in`, password: 'x' });
    await pass(1000);
  };
  await app.control.signOut();
  await signIn('ravi');
  expect(app.storage.getItem('qz.life.chai')).toBeNull();
  app.storage.setItem('qz.life.chai', '1');
  await app.control.signOut();
  await signIn('asha');
  expect(app.storage.getItem('qz.life.chai')).toBe('{"stars":3}');
});

test("another user's stored profile is never shown", async () => {
  const app = startApp({ [TOKEN_KEY]: sessionOf('asha'), 'qz:me:v1': { uid: 'ravi', me: profileOf('ravi') } }, town);
  expect(app.firstFrame).toMatchObject({ ready: true, me: null, meState: 'idle' });
  await pass(10);
  expect(app.state()).toMatchObject({ me: { id: 'asha' }, meState: 'ready' });
  // One request is enough: the bootstrap brings the profile, and the client's later report of the
  // same user loads nothing again.
  expect(app.requests.filter((path) => path.startsWith('/v1'))).toEqual(['/v1/bootstrap']);
});

test('a phone without a session is ready once the client has said so', async () => {
  const app = startApp({}, silent);
  expect(app.firstFrame.ready).toBe(false);
  // As long as BOOT_SESSION_MS, after which the start goes on with whatever is stored, here
  // nothing.
  await pass(1500);
  expect(app.state()).toMatchObject({ ready: true, session: null, meState: 'idle' });
});

test.each([
  ['a live token', 3600],
  ['an expired token', -60],
])('signing out offline with %s is prompt, and the next user sees nothing of the first', async (_name, lifeS) => {
  const stored = {
    [TOKEN_KEY]: sessionOf('asha', lifeS),
    'qz:me:v1': { uid: 'asha', me: profileOf('asha') },
    'lc1:dm:ravi': { v: 'secret' },
    'ct1:dm:ravi': { v: 'secret' },
    'qz.push.reg.v1': { uid: 'asha', token: 'phone', at: Date.now() },
    'pref.themeMode': 'dark',
  };
  const app = startApp(stored, silent);
  await pass(10);
  let out = false;
  // Not awaited, since the fake clock has to move for the waits inside signOut to end.
  void app.control.signOut().then(() => (out = true));
  // Covers both waits of a sign-out, 2500 ms for the goodbyes and 1000 ms for the client to wake,
  // with 100 ms to spare.
  await pass(3600);
  expect(out).toBe(true);
  expect(app.state()).toMatchObject({ session: null, me: null, meState: 'idle' });
  // The full list of keys is compared, so a profile, message or push registration of asha that
  // stayed behind would fail here; the theme belongs to the phone and stays.
  expect(keysOf(app.storage)).toEqual(['pref.themeMode', 'qz.push.left.v1']);

  app.server = town;
  void app.auth.signInWithPassword({ email: 'ravi@x.in', password: 'x' });
  // Requests that hung before the sign-out give up after 60 seconds, and their late failure must
  // not disturb ravi either.
  await pass(100_000);
  expect(app.state()).toMatchObject({ session: { user: { id: 'ravi' } }, me: { id: 'ravi' }, meState: 'ready' });
  expect(JSON.parse(app.storage.getItem('qz:me:v1')!).uid).toBe('ravi');
});

test('a profile that arrives after its user has gone is dropped', async () => {
  const waiting: (() => void)[] = [];
  // Holds back the profile answers for asha until the test releases them; ravi is served at once.
  const app = startApp({ [TOKEN_KEY]: sessionOf('asha') }, (path, init) =>
    asker(init) === 'asha' && path.startsWith('/v1')
      ? new Promise((resolve) => waiting.push(() => resolve(town(path, init))))
      : town(path, init),
  );
  await pass(10);
  void app.auth.signInWithPassword({ email: 'ravi@x.in', password: 'x' });
  await pass(10);
  expect(app.state().me?.id).toBe('ravi');
  // The sign-in of ravi moved the session epoch on, so loadMe finds that these answers are no
  // longer for the current user.
  for (const arrive of waiting) arrive();
  await pass(10);
  expect(app.state().me?.id).toBe('ravi');
});

test('a session that was ended elsewhere ends here with the next request', async () => {
  const app = startApp({ [TOKEN_KEY]: sessionOf('asha') }, town);
  await pass(10);
  // The request gets 401 and the refresh it leads to gets 400. The two seconds below leave room
  // for endSession, which may wait one second for the client.
  app.server = (path) => Response.json({ code: 'refresh_token_not_found' }, { status: path.startsWith('/v1') ? 401 : 400 });
  const { api } = require('@/core/rest/request') as typeof import('@/core/rest/request');
  api('/v1/feed').catch(() => {});
  await pass(2000);
  expect(app.state()).toMatchObject({ session: null, me: null });
});

describe('when the profile is refused', () => {
  // The profile is refused in each case, so the answer to the token refresh alone decides whether
  // the session survives.
  const refusing = (refresh: Handler): Handler => (path, init) => {
    if (path.startsWith('/v1')) return Response.json({}, { status: 401 });
    return path === '/auth/v1/token' ? refresh(path, init) : Response.json({});
  };

  test('a session that the service disowns ends', async () => {
    const disowned = () => Response.json({ code: 'refresh_token_not_found', message: 'gone' }, { status: 400 });
    const app = startApp({ [TOKEN_KEY]: sessionOf('asha') }, refusing(disowned));
    await pass(20_000);
    expect(app.state()).toMatchObject({ session: null, meState: 'idle' });
  });

  // Silence and 429 say nothing about the credentials. The user stays signed in and sees an error
  // in place of the profile.
  test.each([
    ['silent', silent],
    ['busy', () => Response.json({ message: 'slow down' }, { status: 429 })],
  ])('a service that is %s ends nothing', async (_name, refresh) => {
    const app = startApp({ [TOKEN_KEY]: sessionOf('asha') }, refusing(refresh));
    await pass(60_000);
    expect(app.state()).toMatchObject({ session: { user: { id: 'asha' } }, meState: 'error', meError: 'Sign in to continue.' });
  });
});

test('a new own picture shows at once and survives a restart', async () => {
  const app = startApp({ [TOKEN_KEY]: sessionOf('asha') }, town);
  // No profile is held yet, so this patch is dropped and not kept for later.
  app.control.commitOwnMedia({ avatar_url: 'early' });
  await pass(10);
  app.control.commitOwnMedia({ avatar_url: 'https://x.in/new.png' });
  expect(app.state().me?.avatar_url).toBe('https://x.in/new.png');
  // Read without letting time pass: the store and the stored copy change within the call, and the
  // stored copy is what the next start shows.
  expect(JSON.parse(app.storage.getItem('qz:me:v1')!).me.avatar_url).toBe('https://x.in/new.png');
});

test('after a new proof of who they are, requests carry the new session', async () => {
  const app = startApp({ [TOKEN_KEY]: sessionOf('asha') }, town);
  await pass(10);
  app.server = () => Response.json({ ...sessionOf('asha'), access_token: 'token-proved' });
  // The proof yields a new token for the same user. follow must hand it to the request layer even
  // though no user changed, or requests would go on carrying "asha".
  void app.auth.verifyOtp({ email: 'asha@x.in', token: '123456', type: 'email' });
  await pass(10);

  let carried = '';
  app.server = (_, init) => Response.json({ me: profileOf((carried = asker(init))) });
  void app.control.refreshMe();
  await pass(10);
  expect(carried).toBe('proved');
});

test('what a game has brought shows without a visit anywhere', async () => {
  const app = startApp({ [TOKEN_KEY]: sessionOf('asha') }, town);
  await pass(10);
  // The higher count comes from /v1/me alone, which is what a quiet load asks; the bootstrap would
  // bring no profile here.
  app.server = (path, init) => Response.json(path === '/v1/me' ? { me: { ...profileOf(asker(init)), xp: 70 } } : {});
  (require('../play/gameCounted') as typeof import('../play/gameCounted')).gameCounted();
  await pass(10);
  expect(app.state().me?.xp).toBe(70);
});
