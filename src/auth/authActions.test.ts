/*
 * Tests the e-mail, link and recovery actions together with the real auth client, replacing just
 * the network. startApp loads fresh modules over a fake fetch, and the test's service function
 * decides the answer to each request. Tests swap app.service midway to play the next reply, then
 * check the returned result, the persisted user and the recovery session. The main rule under test
 * is that a reset stays apart from the signed-in session until a new password is saved.
 */
import type * as Client from '@/platform/authClient';
import type * as Links from './completeAuthLink';
import type * as Emails from './emailActions';
import type * as Recovery from './recovery';

jest.mock('@/platform/incomingLinks', () => ({ outsideAddress: (link: string) => link }));

type Answer = [status: number, body: object];
type Service = (path: string, body: any) => Answer;

/**
 * The code doubles as the message, since the actions are expected to judge by code.
 */
const refusal = (code: string, status = 400): Answer => [status, { code, message: code }];

/**
 * Builds a session the client accepts as current: the token's exp and expires_at agree and lie an
 * hour ahead, so no refresh is due during a test. The id also gives the address, which later
 * checks rely on.
 */
const sessionOf = (id: string): Answer => {
  const exp = Math.floor(Date.now() / 1000) + 3600;
  const part = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
  const user = { id, email: `${id}@x.in`, app_metadata: {}, user_metadata: {}, identities: [] };
  const access_token = `${part({ alg: 'HS256', typ: 'JWT' })}.${part({ sub: id, exp })}.c2ln`;
  return [200, { access_token, refresh_token: `refresh-${id}`, token_type: 'bearer', expires_in: 3600, expires_at: exp, user }];
};
/**
 * The bare user, without the session around it, as requests for or changes to the user are
 * answered.
 */
const userOf = (id: string): Answer => [200, (sessionOf(id)[1] as { user: object }).user];

/** The app started anew, with a service that answers like this. */
function startApp(service: Service) {
  // The modules keep state, so each app needs its own copies. That is why they are required below
  // and imported at the top as types only.
  jest.resetModules();
  const requests: string[] = [];
  const app = { service };
  // Put in place before the modules are required, so a client that keeps hold of fetch while
  // loading gets this one.
  globalThis.fetch = (async (url: string, init: RequestInit) => {
    // Leaves the short name that services compare: a path of /auth/v1/verify becomes /verify.
    const path = new URL(url).pathname.replace('/auth/v1', '');
    requests.push(path);
    const [status, body] = app.service(path, init.body ? JSON.parse(init.body as string) : undefined);
    // With this header the Supabase client takes the error code from the body's code field.
    return Response.json(body, { status, headers: { 'x-supabase-api-version': '2024-01-01' } });
  }) as typeof fetch;
  // Adds to the same object instead of copying it. The fetch above reads app.service at each
  // request, so a test that assigns a new service changes the next answer.
  return Object.assign(app, {
    requests,
    client: require('@/platform/authClient') as typeof Client,
    ...(require('./emailActions') as typeof Emails),
    ...(require('./completeAuthLink') as typeof Links),
    ...(require('./recovery') as typeof Recovery),
  });
}

const userIdOf = (app: { client: typeof Client }) => app.client.readPersistedSession()?.user.id;

test('sending an e-mail never tells whether the address has an account', async () => {
  // This refusal is hidden behind a plain ok, because passing it on would reveal something about
  // the address. A rate limit says nothing about accounts and may be reported.
  const app = startApp(() => refusal('otp_disabled', 422));
  expect(await app.sendMagicLink('a@x.in')).toEqual({ ok: true });
  app.service = () => refusal('over_email_send_rate_limit', 429);
  expect(await app.resendFor('reset', 'a@x.in')).toMatchObject({ ok: false, kind: 'rate' });
});

test('a reset code signs nobody in until the new password is saved', async () => {
  const app = startApp((path) => (path === '/verify' ? sessionOf('asha') : refusal('same_password', 422)));
  // No code has been verified yet, so there is no recovery session and saving counts as expired.
  expect(await app.saveNewPassword('long enough')).toMatchObject({ ok: false, kind: 'expired' });

  expect(await app.verifyEmailCode('asha@x.in', '123456', 'reset')).toEqual({ ok: true, route: { to: 'set-password' } });
  // The verified code yields a recovery session, while the persisted session is still empty.
  expect([userIdOf(app), app.hasRecoverySession(), app.recoveryEmail()]).toEqual([undefined, true, 'asha@x.in']);
  expect(await app.saveNewPassword('the old one')).toMatchObject({ ok: false, kind: 'same' });
  // Refusing the old password keeps the recovery, so another one can be tried. The
  // session_not_found refusal below does not drop it either, as the last save succeeds without a
  // new code.
  expect(app.hasRecoverySession()).toBe(true);
  app.service = () => refusal('session_not_found', 403);
  expect(await app.saveNewPassword('long enough')).toMatchObject({ ok: false, kind: 'expired' });

  const saved: object[] = [];
  app.service = (_path, body) => {
    // Requests without a body are skipped, which leaves the password change as the one entry
    // expected.
    if (body) saved.push(body);
    return userOf('asha');
  };
  expect(await app.saveNewPassword('long enough')).toEqual({ ok: true });
  expect(saved).toEqual([expect.objectContaining({ password: 'long enough', data: { qz_password_set: true } })]);
  expect([userIdOf(app), app.hasRecoverySession()]).toEqual(['asha', false]);
});

test('a password that was saved is not saved again when only the sign-in failed', async () => {
  const app = startApp(() => sessionOf('asha'));
  await app.verifyEmailCode('asha@x.in', '123456', 'reset');
  let saves = 0;
  // The request with a body saves the password and succeeds; the one without, which follows for
  // the sign-in, fails.
  app.service = (_path, body) => {
    if (!body) return refusal('unexpected_failure', 500);
    saves += 1;
    return userOf('asha');
  };
  expect(await app.saveNewPassword('long enough')).toMatchObject({ ok: false });
  // Now another save would be refused as the same password, yet the retry must end in ok and sign
  // the user in.
  app.service = (_path, body) => (body ? refusal('same_password', 422) : userOf('asha'));
  expect(await app.saveNewPassword('long enough')).toEqual({ ok: true });
  expect([saves, userIdOf(app)]).toEqual([1, 'asha']);
});

const link = (type: string) => `quipzy://auth-callback?token_hash=h&type=${type}`;

test('links: a good one signs in, a used one says so, others never reach the service', async () => {
  const app = startApp(() => refusal('otp_expired', 403));
  expect(await app.completeAuthLink(null)).toEqual({ to: 'invalid' });
  expect(await app.completeAuthLink('quipzy://auth-callback?code=c')).toEqual({ to: 'ignore' });
  // Neither a missing link nor one with a code instead of a token_hash caused a request.
  expect(app.requests).toEqual([]);
  const used = 'link has expired or was already used.';
  expect(await app.completeAuthLink(link('magiclink'))).toEqual({ to: 'expired', type: 'magiclink', message: `That sign-in ${used}` });
  expect(await app.completeAuthLink(link('recovery'))).toEqual({ to: 'expired', type: 'recovery', message: `That reset ${used}` });

  app.service = () => sessionOf('asha');
  expect(await app.completeAuthLink(link('recovery'))).toEqual({ to: 'set-password' });
  // The recovery link filled the recovery state alone; it takes the magic link below to persist a
  // user.
  expect([userIdOf(app), app.recoveryEmail()]).toEqual([undefined, 'asha@x.in']);
  expect(await app.completeAuthLink(link('magiclink'))).toEqual({ to: 'home' });
  expect(userIdOf(app)).toBe('asha');
});

test("somebody else's link takes over only when the user agrees", async () => {
  const app = startApp(() => sessionOf('asha'));
  await app.completeAuthLink(link('magiclink'));
  // The link belongs to veer while asha is signed in. /user answers with the bare user, other
  // paths with a full session.
  app.service = (path) => (path === '/user' ? userOf('veer') : sessionOf('veer'));

  const ask = jest.fn(async () => false);
  expect(await app.completeAuthLink(link('magiclink'), ask)).toEqual({ to: 'ignore' });
  expect(await app.completeAuthLink(link('recovery'), ask)).toEqual({ to: 'ignore' });
  // Both kinds of link ask, naming the newcomer's address. After a no, asha stays signed in and no
  // recovery is left behind.
  expect(ask.mock.calls).toEqual([['veer@x.in'], ['veer@x.in']]);
  expect([userIdOf(app), app.hasRecoverySession()]).toEqual(['asha', false]);

  expect(await app.completeAuthLink(link('magiclink'), async () => true)).toEqual({ to: 'home' });
  expect(userIdOf(app)).toBe('veer');
});
