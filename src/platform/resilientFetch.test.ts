/**
 * Checks when a request goes straight to the authentication service and when it goes through the
 * API's host. `start` loads the module afresh and replaces `fetch` with one that notes each
 * address: the service answers as the test chooses, any other host answers well. Fake timers let
 * the tests cross the waiting times at once.
 */
const SERVICE = 'https://project.auth.test';
const API = 'https://api.test';
const TOKEN = `${SERVICE}/auth/v1/token?grant_type=password`;
const PROXY = `${API}/auth/v1/token?grant_type=password`;

type Answer = (url: string, init?: RequestInit) => Promise<Response>;
const ok: Answer = async () => new Response('{}');
const silent: Answer = () => new Promise(() => {});
const broken: Answer = async () => {
  throw new TypeError('Network request failed');
};

/** Each test has a process of its own: the proxy is remembered in the module. */
function start(direct: Answer) {
  // The closing slash must not show up in the result: the tests expect proxy addresses with a
  // single slash after the host.
  process.env.EXPO_PUBLIC_AUTH_URL = `${SERVICE}/`;
  process.env.EXPO_PUBLIC_API_URL = `${API}/`;
  jest.resetModules();
  const { resilientFetch } = require('./resilientFetch') as typeof import('./resilientFetch');
  const asked: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const url = input instanceof Request ? input.url : String(input);
    asked.push(url);
    return url.startsWith(SERVICE) ? direct(url, init) : ok(url, init);
  });
  return { resilientFetch, asked };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// The first address has the right host but another path, the second the right path on another
// host; the proxy needs both to match.
test.each([`${SERVICE}/rest/v1/rows`, 'https://elsewhere.test/auth/v1/token'])('%s never takes the proxy', async (url) => {
  const { resilientFetch, asked } = start(broken);
  await resilientFetch(url).catch(() => {});
  expect(asked).toEqual([url]);
});

test('an answer of any status is returned as it came', async () => {
  const { resilientFetch, asked } = start(async () => new Response('', { status: 500 }));
  expect((await resilientFetch(TOKEN)).status).toBe(500);
  // Asked again to show that a 500 leaves no memory of the proxy: an answer, however bad, proves
  // that the service can be reached.
  await resilientFetch(TOKEN);
  expect(asked).toEqual([TOKEN, TOKEN]);
});

test('silence for 8 s moves this and the requests of the next 10 minutes to the proxy', async () => {
  const { resilientFetch, asked } = start(silent);
  const first = resilientFetch(TOKEN);
  // One millisecond short of the limit, the direct try is still the only one.
  await jest.advanceTimersByTimeAsync(7999);
  expect(asked).toEqual([TOKEN]);
  await jest.advanceTimersByTimeAsync(1);
  expect((await first).ok).toBe(true);
  await resilientFetch(TOKEN);
  expect(asked).toEqual([TOKEN, PROXY, PROXY]);
  // The memory began at the timeout, where the clock still stands, so this lands exactly on its
  // end, and the end no longer counts as within it.
  jest.setSystemTime(Date.now() + 600_000);
  // Not awaited, since the service stays silent; the address is noted before the call first
  // pauses.
  void resilientFetch(TOKEN);
  expect(asked.at(-1)).toBe(TOKEN);
});

test('a request record reaches the proxy with its method and body', async () => {
  const { resilientFetch } = start(broken);
  const body = JSON.stringify({ email: 'zoya@quipzy.test' });
  await resilientFetch(new Request(TOKEN, { method: 'POST', body }));
  // The last call is the one to the proxy. Its options were read from a copy of the request, which
  // is why the body is an ArrayBuffer and not the text.
  const sent = jest.mocked(fetch).mock.lastCall![1]!;
  expect([sent.method, Buffer.from(sent.body as ArrayBuffer).toString()]).toEqual(['POST', body]);
});

test('what the caller aborted fails as aborted, and the proxy stays out of it', async () => {
  // Hangs until the caller's signal aborts, then fails with that signal's reason, as a real
  // `fetch` does.
  const { resilientFetch, asked } = start(
    (_url, init) => new Promise((_, reject) => init?.signal?.addEventListener('abort', () => reject(init.signal?.reason))),
  );
  const caller = new AbortController();
  const request = resilientFetch(TOKEN, { signal: caller.signal });
  caller.abort(new Error('changed my mind'));
  await expect(request).rejects.toThrow('changed my mind');
  // A fresh signal that nobody aborts: going direct again shows that the abort wasn't taken for a
  // blocked network.
  void resilientFetch(TOKEN, { signal: new AbortController().signal });
  expect(asked).toEqual([TOKEN, TOKEN]);
});
