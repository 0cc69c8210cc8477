/*
 * Drives createWishes with requests that the test answers or fails by hand, and records what is
 * shown and which ids failed. That makes the order of wish, answer and change of user exact.
 */
import { nextSessionEpoch } from './session/epoch';
import { createWishes } from './wishes';

function setUp() {
  const requests: { wanted: string; done: (answer?: string) => void; fail: () => void }[] = [];
  const shown: string[] = [];
  const failures: string[] = [];
  const wishes = createWishes<string>({
    // The promise stays open until a test calls `done` or `fail` on its entry. Calling `done`
    // without a value means the server holds what was sent.
    send: (_id, wanted) =>
      new Promise((resolve, reject) => requests.push({ wanted, done: resolve, fail: () => reject(new Error('no')) })),
    show: (_id, value) => shown.push(value),
    failed: (id) => failures.push(id),
  });
  return { wishes, requests, shown, failures };
}
/**
 * A timer fires after the waiting promise callbacks, so the next request has been sent by the time
 * this resolves.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

test('keeps one request open and then sends only the newest wish', async () => {
  const { wishes, requests, shown } = setUp();
  for (const wanted of ['love', 'laugh', 'wow']) wishes.wish('p', 'none', wanted);
  expect(requests.map((r) => r.wanted)).toEqual(['love']);
  requests[0]!.done();
  await settled();
  expect(requests.map((r) => r.wanted)).toEqual(['love', 'wow']);
  requests[1]!.done('wow!');
  await settled();
  expect(shown.at(-1)).toBe('wow!');
  expect(wishes.pending('p')).toBeUndefined();
});

test('returns to what was confirmed, not to the last wish, when the last request fails', async () => {
  const { wishes, requests, shown, failures } = setUp();
  wishes.wish('p', 'none', 'love');
  // The 'love' given as confirmed is ignored here, because a request is open; it becomes confirmed
  // when that request is answered.
  wishes.wish('p', 'love', 'wow');
  requests[0]!.done();
  await settled();
  requests[1]!.fail();
  await settled();
  expect(shown.at(-1)).toBe('love');
  expect(failures).toEqual(['p']);
});

test('whoever asked hears of the outcome of what was sent for them', async () => {
  const { wishes, requests } = setUp();
  // 'laugh' and 'wow' both wait for the second request, which sends only 'wow'. Its failure
  // therefore rejects both.
  const outcomes = Promise.allSettled(['love', 'laugh', 'wow'].map((wanted) => wishes.ask('p', 'none', wanted)));
  requests[0]!.done('love!');
  await settled();
  requests[1]!.fail();
  expect((await outcomes).map((outcome) => ('value' in outcome ? outcome.value : outcome.reason.message))).toEqual(['love!', 'no', 'no']);
});

test('an answer for the previous user changes nothing and holds up no wish of the next', async () => {
  const { wishes, requests, shown, failures } = setUp();
  wishes.wish('p', 'none', 'love');
  // The new epoch makes the open wish count as gone, so the next one starts its own request at
  // once instead of queueing behind it.
  nextSessionEpoch();
  wishes.wish('p', 'none', 'wow');
  expect(requests.map((r) => r.wanted)).toEqual(['love', 'wow']);
  requests[0]!.fail();
  await settled();
  expect([shown, failures]).toEqual([['love', 'wow'], []]);
  expect(wishes.pending('p')).toBe('wow');
});
