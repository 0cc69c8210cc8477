/*
 * Pins down how a failed request is worded, which paths count as creating something, how long a
 * key is kept for repeats, and when a failed join is run again. No test waits in real time: the
 * keys are handed their clock readings, and the joins get a sleep that only records its delay.
 */
import { ApiError } from './ApiError';
import { createNonces, friendlyApiError, isOnceOnlyPath, isRoomCreatePath, joinWithRetry, randomNonce } from './requestRules';

// Length only counts from status 500 up, so 300 letters pass at 400 while 161, one over the limit,
// are replaced at 502. Blank text is trimmed to nothing and gives way to the status's own message.
test.each([
  [403, { error: 'Only friends can see this.' }, 'Only friends can see this.'],
  [400, { error: 'x'.repeat(300) }, 'x'.repeat(300)],
  [503, { error: 'We are moving house until noon.' }, 'We are moving house until noon.'],
  [500, { error: 'Error: no stack for you' }, 'Quipzy hiccuped. Try again in a few seconds.'],
  [500, { error: 'TypeError: d1 is gone' }, 'Quipzy hiccuped. Try again in a few seconds.'],
  [502, { error: 'x'.repeat(161) }, 'Quipzy hiccuped. Try again in a few seconds.'],
  [404, { error: '  ' }, 'Not found. Check the code and try again.'],
  [418, null, 'Something went wrong. Try again.'],
  [0, 'no object', 'You look offline. Check your connection and try again.'],
])('status %i with %j reads "%s"', (status, body, text) => {
  expect(friendlyApiError(status, body)).toBe(text);
});

test.each([
  ['/v1/party/rooms', true],
  ['/v1/games/deck-rooms/rooms?fresh=1', true],
  ['/v1/squads/', true],
  ['/v1/party/rooms/ABC234', false],
  ['/v1/Party/rooms', false],
  ['/v1/squads/ABC234/join', false],
])('%s opens a room: %s', (path, creates) => {
  expect(isRoomCreatePath(path)).toBe(creates);
});

test('what is written, sent or ordered goes out under a key; what only sets a state does not', () => {
  expect(['posts', 'posts/p/comments', 'posts/p/send', 'buzz/e/chai/tea', 'shop/orders', 'giveaways/g/skill', 'drops/d/enter', 'dm/u', 'channels', 'channels/c/messages', 'match/threads/t/messages'].every((path) => isOnceOnlyPath(`/v1/${path}`))).toBe(true);
  expect(['posts/p/react', 'posts/p', 'comments/c/like', 'dm/u/read', 'channels/c/join'].some((path) => isOnceOnlyPath(`/v1/${path}`))).toBe(false);
});

test('a key lives until a definite answer, and at most four minutes', () => {
  let made = 0;
  const nonces = createNonces(() => `n${++made}`);
  expect(nonces.take('a', 0)).toBe('n1');
  nonces.settle('a', 503);
  // The 503 left the key in place, and its age still counts from the first take at 0. At 240,000
  // it is no longer under the limit.
  expect(nonces.take('a', 239_999)).toBe('n1');
  expect(nonces.take('a', 240_000)).toBe('n2');
  nonces.settle('a', 200);
  expect(nonces.take('a', 240_001)).toBe('n3');
  // Going past 32 entries only sweeps out expired ones: `a`, by then 259,999 ms old, goes, while
  // the forty fresh keys all stay.
  for (let i = 0; i < 40; i++) nonces.take(`k${i}`, 500_000);
  expect(nonces.size()).toBe(40);
  expect(randomNonce()).toMatch(/^[A-Za-z0-9]{20}$/);
});

describe('joining a room', () => {
  const failing = (...statuses: number[]) => {
    const run = jest.fn(async () => 'in');
    // Once the queued failures are used up, the run answers 'in'.
    for (const status of statuses) run.mockRejectedValueOnce(new ApiError(status, 'no'));
    return run;
  };
  const waits: number[] = [];
  const sleep = async (ms: number) => void waits.push(ms);
  beforeEach(() => void waits.splice(0));

  test('is tried again while the server stumbles', async () => {
    await expect(joinWithRetry(failing(503, 0, 429), { sleep })).resolves.toBe('in');
    expect(waits).toEqual([1200, 2500, 5000]);
  });

  test('ends at a definite refusal, after the last chance, and when nobody waits any more', async () => {
    await expect(joinWithRetry(failing(404), { sleep })).rejects.toMatchObject({ status: 404 });
    // The fourth failure finds no delay left, so its own 502 comes out.
    await expect(joinWithRetry(failing(500, 500, 500, 502), { sleep })).rejects.toMatchObject({ status: 502 });
    waits.splice(0);
    // Turns false once the first wait is recorded, so the check after the sleep ends it.
    const alive = () => waits.length === 0;
    await expect(joinWithRetry(failing(503), { sleep, alive })).rejects.toMatchObject({ status: 503 });
  });
});
