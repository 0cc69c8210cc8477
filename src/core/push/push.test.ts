/*
 * Drives registration, the goodbye at sign-out and the invitation against a fake phone and a fake
 * fetch, and judges them by the requests sent, the stored entries and the published state. The
 * push module keeps its state from one test to the next, so the setup ends the previous session
 * before it signs u1 in. Timers are faked and fire only when a test advances them.
 */
import { setNetHealth } from '@/core/rest/netHealth';
import { nextSessionEpoch } from '@/core/session/epoch';
import { runSignOutResets } from '@/core/session/signOutResets';
import type { Push, PushPermission } from '@/platform/pushToken';
import { settings } from '@/platform/settings';
import { storage } from '@/platform/storage';

settings.pushEnabled = true;

const phone = {
  permission: jest.fn(async (): Promise<PushPermission> => ({ status: 'granted', canAskAgain: true })),
  deviceToken: jest.fn(async () => 'phone-token'),
};
jest.mock('@/platform/pushToken', () => ({ loadPush: async () => phone as unknown as Push }));
/**
 * Required here because an import would be hoisted and run before the phone above exists.
 */
const { closePrime, pushMoment, registerPush, unregisterPush, usePushPrime, usePushReg } =
  require('./push') as typeof import('./push');

const sent: { path: string; body: Record<string, unknown> }[] = [];
let answer: () => Promise<Response> | Response;
/**
 * Lets work that nobody awaits run on until it ends or gets stuck.
 */
const settled = () => jest.advanceTimersByTimeAsync(5);

function signIn(): void {
  // The expiry counts in seconds, hence the division; it lies an hour ahead.
  const session = { access_token: 't', refresh_token: 'r', expires_at: Date.now() / 1000 + 3600, user: { id: 'u1' } };
  storage.setItem('sb-localhost-auth-token', JSON.stringify(session));
}

beforeEach(() => {
  jest.useFakeTimers();
  storage.clear();
  // The new epoch comes first: a run left over from the previous test no longer counts as current,
  // so registerPush starts a new one instead of returning the old outcome.
  nextSessionEpoch();
  runSignOutResets();
  sent.length = 0;
  answer = () => Response.json({});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  signIn();
  globalThis.fetch = (async (url: string, init: RequestInit) => {
    sent.push({ path: new URL(url).pathname, body: JSON.parse(init.body as string) });
    return answer();
  }) as typeof fetch;
});

test('calls of one moment register once, and again only when something changed or by force', async () => {
  // The forced call joins the run under way and gets its outcome; its force is not carried over,
  // so one request goes out.
  await expect(Promise.all([registerPush('u1'), registerPush('u1', true)])).resolves.toEqual([true, true]);
  await registerPush('u1');
  expect(sent).toEqual([{ path: '/v1/push/register', body: expect.objectContaining({ token: 'phone-token' }) }]);
  await registerPush('u1', true);
  expect(sent).toHaveLength(2);
  expect(usePushReg.getState().status).toEqual({ state: 'ok' });
});

test('a failure says why, and the next run registers anew', async () => {
  await registerPush('u1');
  answer = () => Response.json({}, { status: 403 });
  await expect(registerPush('u1', true)).resolves.toBe(false);
  expect(usePushReg.getState().status).toEqual({ state: 'failed', reason: 'auth' });
  answer = () => Response.json({});
  await expect(registerPush('u1')).resolves.toBe(true);
  // The refusal removed the stored record, so even the unforced call sends: the first, the refused
  // and the renewed one make three.
  expect(sent).toHaveLength(3);

  phone.deviceToken.mockRejectedValueOnce(new Error('no service'));
  await registerPush('u1', true);
  expect(usePushReg.getState().status).toEqual({ state: 'failed', reason: 'token_failed' });
  await registerPush(null);
  expect(usePushReg.getState().status).toEqual({ state: 'failed', reason: 'signed_out' });
});

test('a registration under way at sign-out neither registers nor speaks for the next user', async () => {
  let give: (token: string) => void = () => {};
  // Holds the first run where it waits for its token, so that the sign-out falls in the middle of
  // it.
  phone.deviceToken.mockReturnValueOnce(new Promise((resolve) => (give = resolve)));
  const old = registerPush('u1');
  await settled();
  nextSessionEpoch();
  runSignOutResets();
  const next = registerPush('u2');
  await expect(next).resolves.toBe(true);
  give('phone-token');
  // The token comes too late: the old run sees that its session has ended, stops before sending
  // and leaves the record and status of u2 alone.
  await expect(old).resolves.toBe(false);
  expect(sent).toHaveLength(1);
  expect(JSON.parse(storage.getItem('qz.push.reg.v1')!)).toMatchObject({ uid: 'u2' });
  expect(usePushReg.getState().status).toEqual({ state: 'ok' });
});

test('signing out waits for a registration under way and takes it back', async () => {
  const registering = registerPush('u1');
  await unregisterPush();
  await registering;
  // The token to take back is read from the record that the registration writes, so the goodbye
  // can only follow it.
  expect(sent.map(({ path }) => path)).toEqual(['/v1/push/register', '/v1/push/unregister']);
  expect(storage.getItem('qz.push.reg.v1')).toBeNull();
});

test('a phone left without a line is forgotten once it is back, or by whoever signs in next', async () => {
  const leaveOffline = async () => {
    await registerPush('u1', true);
    answer = () => Promise.reject(new Error('offline'));
    await unregisterPush();
    // The goodbye took its access token before this, so it can still be repeated in the name of
    // the one who left.
    storage.removeItem('sb-localhost-auth-token');
    nextSessionEpoch();
    runSignOutResets();
    sent.length = 0;
    answer = () => Response.json({});
  };
  await leaveOffline();
  setNetHealth('offline');
  // The change back to ok sets off the waiting goodbye.
  setNetHealth('ok');
  await settled();
  expect(sent).toEqual([{ path: '/v1/push/unregister', body: { token: 'phone-token' } }]);
  expect(storage.getItem('qz.push.left.v1')).toBeNull();

  signIn();
  await leaveOffline();
  signIn();
  // Denied permission ends this registration, yet the leftover token is dealt with before
  // permission is checked, so the goodbye goes out all the same.
  phone.permission.mockResolvedValueOnce({ status: 'denied', canAskAgain: false });
  await registerPush('u2');
  setNetHealth('offline');
  setNetHealth('ok');
  await settled();
  // Still one request: the new registration had released the old retry, so the return of the line
  // sends no second goodbye.
  expect(sent).toEqual([{ path: '/v1/push/unregister', body: { token: 'phone-token' } }]);
});

test('without a line nobody waits for the goodbye', async () => {
  await registerPush('u1');
  setNetHealth('offline');
  // This request never ends, so the test would hang if unregisterPush waited for it.
  answer = () => new Promise(() => {});
  await unregisterPush();
  setNetHealth('ok');
  expect(storage.getItem('qz.push.left.v1')).toBe('"phone-token"');
});

test('a goodbye still under way breaks off before the next one registers, or it would silence them', async () => {
  await registerPush('u1');
  const fetched = globalThis.fetch;
  // Fails only when its signal aborts, as a real fetch stuck on a bad line would.
  const stuck = jest.fn((_url: unknown, init?: RequestInit) => new Promise<Response>((_, fail) => init!.signal!.addEventListener('abort', fail)));
  globalThis.fetch = stuck;
  void unregisterPush();
  await settled();
  globalThis.fetch = fetched;
  const { signal } = stuck.mock.calls[0]![1]!;
  // Still open at this point, so the abort seen below comes from the next registration and not
  // from a time limit.
  expect(signal!.aborted).toBe(false);
  await expect(registerPush('u2')).resolves.toBe(true);
  expect(signal!.aborted).toBe(true);
});

test('a good moment opens the invitation once', async () => {
  phone.permission.mockResolvedValue({ status: 'undetermined', canAskAgain: true });
  pushMoment('first_game');
  // Both moments start while nothing is open; the second check, after the permission is known,
  // lets only the first one through.
  pushMoment('first_match');
  await settled();
  expect(usePushPrime.getState()).toEqual({ open: 'soft', moment: 'first_game' });
  closePrime();
  // Closing clears the open invitation but not the stored record of it, and that record keeps this
  // moment from opening another.
  pushMoment('first_match');
  await settled();
  expect(usePushPrime.getState().open).toBeNull();
});
