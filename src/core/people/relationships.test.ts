/*
 * Runs the relationship store against a fake fetch whose requests wait in open until answer()
 * settles the oldest. That lets the tests look at the state while a request is under way, and
 * check batching, the order of changes, the return after a failure and sign-out. Store, session
 * epoch and clock are set anew before each test.
 */
import { storage } from '@/platform/storage';
import { peekCache, seed } from '../cache/responseCache';
import { nextSessionEpoch } from '../session/epoch';
import {
  addFriend,
  cancelRequest,
  ensureRelationships,
  fromFriendship,
  noteRelationship,
  relAction,
  relLabel,
  removeFriend,
  resetRelationships,
  seedFriendList,
  seedOne,
  useRelStore,
} from './relationships';

/**
 * A well-formed UUID that ends in the number, as texts like 'asha' are left out of requests.
 */
const id = (n: number) => `0000000a-0000-4000-8000-${String(n).padStart(12, '0')}`;
const [ASHA, RAVI] = [id(1), id(2)] as const;
const stateOf = (userId: string) => useRelStore.getState().map[userId];

/** Requests wait until the test answers them, oldest first. */
let open: { request: string; answer: (response: Response) => void }[];
const asked = () => open.map(({ request }) => request);
const settle = () => jest.advanceTimersByTimeAsync(0);
async function answer(body: object, status = 200) {
  // The request may still be on its way to fetch, so this lets it arrive; the second settle lets
  // its answer take effect.
  await settle();
  open.shift()!.answer(Response.json(body, { status }));
  await settle();
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-01-01') });
  nextSessionEpoch();
  resetRelationships();
  open = [];
  // expires_at is in seconds and an hour ahead of the fake clock, which must therefore be set
  // first.
  const session = { access_token: 't', refresh_token: 'r', expires_at: Date.now() / 1000 + 3600, user: { id: 'me' } };
  storage.setItem('sb-localhost-auth-token', JSON.stringify(session));
  globalThis.fetch = ((url: string, init: RequestInit) =>
    new Promise((resolve) => {
      open.push({ request: `${init.method ?? 'GET'} ${url.replace(/^https?:\/\/[^/]+/, '')}`, answer: resolve });
    })) as typeof fetch;
});
afterEach(() => void jest.useRealTimers());

test('people asked for at one moment go out a hundred at a time, one request after another', async () => {
  const people = Array.from({ length: 250 }, (_, n) => id(n));
  ensureRelationships(['asha', '', ...people.slice(0, 100)]);
  // The same people in capitals add no second entry.
  ensureRelationships(people.map((person) => person.toUpperCase()));
  await jest.advanceTimersByTimeAsync(40);
  expect(asked()).toEqual([`GET /v1/relationships?ids=${people.slice(0, 100).join(',')}`]);
  await answer({ states: { [ASHA]: 'friends', [RAVI]: 'enemies' } });
  // A state nobody knows and a person the answer leaves out both end as hidden.
  expect([stateOf(ASHA), stateOf(RAVI), stateOf(id(3))]).toEqual(['friends', 'hidden', 'hidden']);
  // A refused batch leaves its hundred people unknown and doesn't hold up the third.
  await answer({}, 403);
  await answer({ states: { [id(200)]: 'none' } });
  expect([stateOf(id(100)), stateOf(id(200)), open.length]).toEqual([undefined, 'none', 0]);

  ensureRelationships(people);
  await jest.advanceTimersByTimeAsync(40);
  // Just the hundred that failed are asked for again; the other 150 have a state.
  expect(asked()).toEqual([`GET /v1/relationships?ids=${people.slice(100, 200).join(',')}`]);
});

test('a request shows at once and returns to what was on failure', async () => {
  seed('friends', []);
  const adding = addFriend(ASHA.toUpperCase(), 'none');
  // Longer than the 8 s for which a finished change resists, so here it is the open request that
  // keeps the list from winning.
  jest.advanceTimersByTime(9000);
  seedFriendList([{ id: ASHA, status: 'pending' }]);
  expect(stateOf(ASHA)).toBe('outgoing');
  await answer({ status: 'accepted' });
  await expect(adding).resolves.toBe('friends');
  // The cached friend list is dropped, as it no longer fits.
  expect([stateOf(ASHA), peekCache('friends')]).toEqual(['friends', undefined]);

  for (const [action, before] of [[() => removeFriend(ASHA, 'friends'), 'friends'], [() => cancelRequest(RAVI), 'outgoing']] as const) {
    // The expectation is attached before the answer, so the rejection finds a handler when it
    // comes.
    const failing = expect(action()).rejects.toThrow('Nope');
    await answer({ error: 'Nope' }, 409);
    await failing;
    expect([stateOf(ASHA), stateOf(RAVI)]).toContain(before);
  }
});

test('taps on two buttons of one person reach the server in their order, and the last one decides', async () => {
  const adding = addFriend(ASHA, 'none');
  const cancelling = cancelRequest(ASHA);
  await settle();
  expect(asked()).toEqual([`POST /v1/friends/${ASHA}`]);
  await answer({ status: 'pending' });
  await expect(adding).resolves.toBe('outgoing');
  // The first caller hears what its own request came to, while the store already shows the later
  // tap.
  expect([stateOf(ASHA), asked()]).toEqual(['none', [`DELETE /v1/friends/${ASHA}/request`]]);
  const failing = expect(cancelling).rejects.toThrow();
  await answer({}, 409);
  await failing;
  // The failed cancel returns to outgoing, the state the server had confirmed, not to the none
  // from before both taps.
  expect(stateOf(ASHA)).toBe('outgoing');
});

test('a change made here resists older answers for 8 s', () => {
  noteRelationship(ASHA, 'none');
  jest.advanceTimersByTime(7999);
  // Only Asha was changed here, so the list still decides about Ravi. The capitals don't get past
  // the guard.
  seedFriendList([{ id: ASHA.toUpperCase(), status: 'accepted' }, { id: RAVI, status: 'pending', outgoing: true }]);
  expect([stateOf(ASHA), stateOf(RAVI)]).toEqual(['none', 'outgoing']);
  jest.advanceTimersByTime(1);
  seedOne(ASHA, 'friends');
  expect(stateOf(ASHA)).toBe('friends');
});

test('what is under way at sign-out changes nothing for the next user', async () => {
  // 101 people make two batches, so one is still waiting at sign-out, as is the cancel behind the
  // add.
  ensureRelationships(Array.from({ length: 101 }, (_, n) => id(n)));
  await jest.advanceTimersByTimeAsync(40);
  const ended = Promise.allSettled([addFriend(ASHA, 'none'), cancelRequest(ASHA)]);
  await settle();
  nextSessionEpoch();
  resetRelationships();
  await answer({ states: { [ASHA]: 'friends' } });
  await answer({ status: 'accepted' });
  await ended;
  // Late answers write nothing, and neither the second batch nor the cancel is sent.
  expect([useRelStore.getState().map, open]).toEqual([{}, []]);
});

test('words', () => {
  expect([relLabel('incoming'), relLabel('none'), relLabel('hidden', 'Say hi')]).toEqual(['👋 Add back', 'Add friend', 'Say hi']);
  expect((['friends', 'outgoing', 'incoming', 'none'] as const).map(relAction)).toEqual(['unfriend', 'cancel', 'accept', 'add']);
  // Blocked shows as hidden, while no friendship at all is none.
  expect((['pending_in', 'blocked', null] as const).map(fromFriendship)).toEqual(['incoming', 'hidden', 'none']);
});
