/*
 * Checks the way of an error from reportError through the stored queue to the server, and which
 * errors are not filed at all. Each test sets respond to play the network, then looks at received
 * for what arrived and at waiting() for what is still stored. Storage is emptied before each test.
 */
import { ConnectionError } from 'livekit-client';
import { ApiError } from '@/core/rest/ApiError';
import { storage } from '@/platform/storage';
import { flushPendingCrashes, reportError, setCrashContext } from './crash';
import type { CrashReport } from './nativeReports';

const received: CrashReport[] = [];
let respond: () => Promise<Response>;

const online = async () => new Response();
const offline = () => Promise.reject(new Error('no network'));
const waiting = () => JSON.parse(storage.getItem('crash.pending') ?? '[]') as CrashReport[];
const settled = () => jest.advanceTimersByTimeAsync(5);

beforeEach(() => {
  jest.useFakeTimers();
  storage.clear();
  received.length = 0;
  globalThis.fetch = (async (_url: string, init: RequestInit) => {
    // Awaited before the push, so a request that fails never counts as received.
    const response = await respond();
    received.push(JSON.parse(init.body as string));
    return response;
  }) as typeof fetch;
});

test('errors made offline wait, at most ten of them, and arrive in order', async () => {
  respond = offline;
  for (let i = 1; i <= 12; i++) reportError(`error ${i}`);
  await settled();
  expect(waiting()).toHaveLength(10);

  respond = online;
  await flushPendingCrashes();
  // Of twelve errors the queue keeps the last ten, so the first to arrive is 'error 3' and the
  // last 'error 12'.
  expect(received.map(({ message }) => message)).toEqual(Array.from({ length: 10 }, (_, i) => `error ${i + 3}`));
  expect(waiting()).toEqual([]);
});

test('a report says who, where and what, and leaves the queue once it has arrived', async () => {
  respond = online;
  setCrashContext({ screen: '/play', userId: 'u1' });
  reportError('plain text');
  reportError(new Error('x'.repeat(600)), { source: 'global', fatal: true });
  // Both are in storage before any request has been answered.
  expect(waiting()).toHaveLength(2);
  await settled();
  expect(received).toMatchObject([
    { message: 'plain text', source: 'js', fatal: false, screen: '/play', userId: 'u1' },
    { message: 'x'.repeat(500), source: 'global', fatal: true },
  ]);
  expect(waiting()).toEqual([]);
  // Only the fatal error leaves its time here; the plain one does not.
  expect(JSON.parse(storage.getItem('crash.jsFatalAt')!)).toHaveLength(1);
});

test('who is offline, signed out or gone has met no fault', () => {
  respond = offline;
  // 0 and 401 are no faults, so only the 404 is queued.
  for (const status of [0, 401, 404]) reportError(new ApiError(status, `${status}`));
  // Leaving and an unreachable server are trouble with the line; a refusal is a fault.
  for (const failure of [ConnectionError.cancelled('left'), ConnectionError.serverUnreachable('offline'), ConnectionError.notAllowed('refused', 403)]) {
    reportError(failure);
  }
  expect(waiting().map(({ message }) => message)).toEqual(['404', 'refused']);
});

test('code that went with an older build is no fault; an answer that is no JSON is one', () => {
  respond = offline;
  const texts = ["Unexpected token '<'", "expected expression, got '<'", "JSON Parse error: Unrecognized token '<'", "Unexpected token '}'"];
  for (const text of texts) reportError(new SyntaxError(text), { source: 'global' });
  // The first two end in '<' within quotes and do not mention JSON, so they are skipped. The third
  // mentions JSON and the fourth ends in another sign, so both are filed.
  expect(waiting().map(({ message }) => message)).toEqual(texts.slice(2));
});

test.each([
  [413, 0],
  [503, 1],
])('an answer of %i leaves %i waiting', async (status, left) => {
  // 413 would come back for the same report again and again, so it leaves the queue; after 503 it
  // waits for another try.
  respond = async () => new Response(null, { status });
  reportError('once');
  await settled();
  expect(waiting()).toHaveLength(left);
});
