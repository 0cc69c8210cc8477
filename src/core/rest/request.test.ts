/*
 * Runs api against a replaced fetch. A test plays the server by assigning answer, and sent records
 * what went out, refreshes and reports included. Before each test the record is emptied, the
 * network counts as good and a user with the token 'first' is signed in; the modules themselves
 * live on from test to test.
 */
import { nextSessionEpoch } from '@/core/session/epoch';
import { serverNow } from '@/core/serverClock';
import { storage } from '@/platform/storage';
import { getNetHealth, setNetHealth } from './netHealth';
import { api } from './request';

const OFFLINE = 'You look offline. Check your connection and try again.';

interface Sent {
  path: string;
  method: string;
  token: string;
  key: string | null;
}

const sent: Sent[] = [];
/**
 * Looked up anew at each fetch, so a test can change the server's mind between a request and its
 * repeat.
 */
let answer: (sent: Sent, signal: AbortSignal) => Promise<Response> | Response;

const session = (token: string, lifeS = 3600) => ({
  access_token: token,
  refresh_token: `refresh-${token}`,
  token_type: 'bearer',
  expires_in: lifeS,
  expires_at: Math.floor(Date.now() / 1000) + lifeS,
  user: { id: 'u1' },
});

/**
 * The new epoch marks whatever is still under way as the former user's. The key of a create is
 * filed under the epoch too, so no test meets one left over from another.
 */
function signIn(token: string): void {
  nextSessionEpoch();
  storage.setItem('sb-localhost-auth-token', JSON.stringify(session(token)));
}

const json = (body: unknown, status = 200) => Response.json(body, { status });
const calls = (path: string) => sent.filter((request) => request.path === path);

beforeEach(() => {
  sent.length = 0;
  answer = () => json({ fine: true });
  setNetHealth('ok');
  signIn('first');
  globalThis.fetch = (async (input: string, init: RequestInit) => {
    const { pathname, search } = new URL(input);
    const headers = new Headers(init.headers);
    const request = {
      path: pathname + search,
      method: init.method ?? 'GET',
      token: headers.get('Authorization')?.replace('Bearer ', '') ?? '',
      key: headers.get('x-idempotency-key'),
    };
    sent.push(request);
    return answer(request, init.signal!);
  }) as typeof fetch;
});

afterEach(() => void jest.useRealTimers());

test('ten requests refused together cause one refresh and one repeat each', async () => {
  answer = ({ path, token }) => {
    if (path.startsWith('/auth/v1/token')) return json(session('second'));
    return token === 'first' ? json({}, 401) : json({ path });
  };
  const paths = Array.from({ length: 10 }, (_, i) => `/v1/posts/p${i}`);
  const bodies = await Promise.all(paths.map((path) => api(path)));
  expect(bodies).toEqual(paths.map((path) => ({ path })));
  expect(sent.filter(({ path }) => path.startsWith('/auth'))).toHaveLength(1);
  // Ten refused tries, one refresh and ten repeats make 21.
  expect(sent).toHaveLength(21);
});

test('a refresh that brings nothing new ends in the refusal', async () => {
  answer = ({ path }) => (path.startsWith('/auth') ? json({ error: 'no' }, 400) : json({}, 401));
  await expect(api('/v1/me')).rejects.toMatchObject({ status: 401, message: 'Sign in to continue.' });
  // Without a fresh token there is nothing to repeat with, so the first 401 stands.
  expect(calls('/v1/me')).toHaveLength(1);
});

// The page comes with status 200, but its text starts with < and doesn't parse, so it counts as a
// lost connection.
test('the page of a Wi-Fi that wants a sign-in first is no answer', async () => {
  answer = () => new Response('<!doctype html><title>Welcome to Station Wi-Fi</title>');
  await expect(api('/v1/posts/p1', { method: 'DELETE' })).rejects.toMatchObject({ status: 0, message: OFFLINE });
  expect(getNetHealth()).toBe('offline');
  // An empty body doesn't parse either, yet it starts with no bracket, so it passes as a success
  // and becomes {}.
  answer = () => new Response(null, { status: 204 });
  expect(await api('/v1/posts/p1', { method: 'DELETE' })).toEqual({});
});

// The key is filed under epoch, path and body, so the repeat finds it only because it sends
// exactly the same text.
test('an answer that breaks off halfway may have been a success: its repeat carries the same key', async () => {
  const write = () => api('/v1/posts', { method: 'POST', body: '{"content":"Ha"}' });
  answer = () => new Response('{"post":{"id":"p1","con');
  await expect(write()).rejects.toMatchObject({ status: 0 });
  answer = () => json({ post: { id: 'p1' } });
  await write();
  const [first, second] = calls('/v1/posts');
  expect(second!.key).toBe(first!.key);
});

test('answers tell the time to a phone whose own clock is a day off', async () => {
  const tomorrow = Date.now() + 86_400_000;
  answer = () => Response.json({}, { headers: { date: new Date(tomorrow).toUTCString() } });
  await api('/v1/me');
  expect(Math.abs(serverNow() - tomorrow)).toBeLessThan(5000);
  answer = () => Response.json({}, { headers: { date: new Date().toUTCString() } });
  await api('/v1/me');
  // The header holds whole seconds and may lag by up to 999 ms, so 50 ms can be relied on only if
  // so small a gap isn't taken for skew.
  expect(Math.abs(serverNow() - Date.now())).toBeLessThan(50);
});

test('a create repeated after a time-out carries the same key, the next one a new key', async () => {
  const create = () => api('/v1/party/rooms', { method: 'POST', body: '{"deck":1}' });
  jest.useFakeTimers();
  answer = () => new Promise(() => {});
  // The expectation is attached before time moves on, so the rejection finds a handler when it
  // comes.
  const lost = expect(create()).rejects.toMatchObject({ status: 0, message: OFFLINE });
  // Just past the 20 s that a write may take. A time-out is judged 'slow', where a broken
  // connection would be 'offline'.
  await jest.advanceTimersByTimeAsync(20_300);
  await lost;
  expect(getNetHealth()).toBe('slow');

  answer = () => json({ code: 'ABC234' });
  await create();
  await create();
  const [first, second, third] = calls('/v1/party/rooms').map(({ key }) => key);
  expect(first).toMatch(/^\w{20}$/);
  expect(second).toBe(first);
  // The second create succeeded, which settles its key; the same body sent once more is meant as
  // another room.
  expect(third).not.toBe(first);
});

test('a create that is lost on its second try, after a refusal, keeps its key', async () => {
  const reply = () => api('/v1/posts/p/comments', { method: 'POST', body: '{"content":"Ha"}' });
  signIn('stale');
  answer = ({ path, token }) => {
    if (path.startsWith('/auth')) return json(session('second'));
    if (token === 'stale') return json({}, 401);
    throw new TypeError('connection reset');
  };
  // The caller sees the refusal of the first try, though the second was lost. That loss still
  // settles the key as unanswered, so it is kept.
  await expect(reply()).rejects.toMatchObject({ status: 401 });
  answer = () => json({});
  await reply();
  // The refused try, the lost one and the caller's own repeat.
  expect(calls('/v1/posts/p/comments')).toHaveLength(3);
  expect(new Set(calls('/v1/posts/p/comments').map(({ key }) => key)).size).toBe(1);
});

test('readers of one path share a request, and its time limit covers the body', async () => {
  jest.useFakeTimers();
  // The headers arrive but the body never ends, so a limit on the headers alone would wait for
  // good.
  answer = () => new Response(new ReadableStream());
  const both = Promise.all([api('/v1/feed'), api('/v1/feed')]);
  // Still 100 ms short of the 12 s for a read: both readers wait on one request. The next second
  // passes the limit, and a single repeat serves them both.
  await jest.advanceTimersByTimeAsync(11_900);
  expect(calls('/v1/feed')).toHaveLength(1);
  answer = () => json({ posts: [] });
  await jest.advanceTimersByTimeAsync(1000);
  await expect(both).resolves.toEqual([{ posts: [] }, { posts: [] }]);
  expect(calls('/v1/feed')).toHaveLength(2);
});

test('an aborted request says nothing about the network', async () => {
  const caller = new AbortController();
  answer = (_request, signal) =>
    new Promise((_resolve, reject) => signal.addEventListener('abort', () => reject(new Error('aborted'))));
  // A read with its own signal isn't shared, so its abort can't take the answer from another
  // reader.
  const read = api('/v1/feed', { signal: caller.signal });
  setTimeout(() => caller.abort(), 5);
  await expect(read).rejects.toMatchObject({ status: 0 });
  expect(getNetHealth()).toBe('ok');
});

// Only text passes as code or movedTo, so the 7 becomes null. An answer without an error text gets
// the general sentence for its status, and a body of null is read like an empty one.
test.each([
  [403, { error: 'Not yours.', code: 'not_eligible', movedTo: 7 }, 'Not yours.', 'not_eligible', null],
  [410, { movedTo: '/x/y' }, 'Something went wrong. Try again.', null, '/x/y'],
  [404, null, 'Not found. Check the code and try again.', null, null],
])('status %i with %j', async (status, body, message, code, movedTo) => {
  answer = () => json(body, status);
  await expect(api('/v1/x')).rejects.toMatchObject({ status, message, code, movedTo });
});

// Ids are folded and the query is cut, so both paths count as POST /v1/posts/:id/react with status
// 500, which is reported once a minute.
test('a struggling server is reported once for all posts', async () => {
  answer = ({ path }) => (path === '/telemetry/crash' ? json({}) : json({ error: 'full' }, 500));
  for (const id of ['0a1b2c3d-11', '0a1b2c3d-22']) {
    await expect(api(`/v1/posts/${id}/react?x=1`, { method: 'POST' })).rejects.toMatchObject({ status: 500 });
  }
  expect(calls('/telemetry/crash')).toHaveLength(1);
});

test('what is under way when the user changes neither reaches nor acts for the next one', async () => {
  answer = ({ path }) => {
    // The user changes while the answer is on its way, so even a success must end as a 401 instead
    // of showing one user's messages to another.
    signIn('next');
    return json({ secret: path });
  };
  await expect(api('/v1/dms')).rejects.toMatchObject({ status: 401 });

  answer = ({ path, token }) => {
    if (path.startsWith('/auth')) return json(session('next2'));
    // Here the change comes together with the refusal. A repeat would post under the next user's
    // name, so only the one request with the token 'next' may be seen.
    if (token === 'next') signIn('another');
    return json({}, 401);
  };
  await expect(api('/v1/posts', { method: 'POST', body: '{}' })).rejects.toMatchObject({ status: 401 });
  expect(calls('/v1/posts').map(({ token }) => token)).toEqual(['next']);

  storage.clear();
  nextSessionEpoch();
  await expect(api('/v1/me')).rejects.toMatchObject({ status: 401 });
  // Without a session the call fails before anything is sent.
  expect(calls('/v1/me')).toHaveLength(0);
});
