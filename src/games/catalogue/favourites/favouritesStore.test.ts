/*
 * Runs the favourites' store against an account that lives in this file, with a network that can
 * fail in two ways. The mocked calls change `account` and note themselves in `sent`, so a test can
 * compare three things: what the phone holds, what the account holds and what was sent. Most tests
 * are about lists that drifted apart, and about pins on either side that must not be lost.
 */
import { ApiError } from '@/core/rest/ApiError';
import { storage } from '@/platform/storage';
import { addFavourite } from './favouriteRules';

let account: string[] = [];
/**
 * Offline stands for a call that got no answer, with status 0; refused for a 404 from the server.
 * The store has to treat them differently: the first keeps a pin for later, the second drops it.
 */
let weather: 'fine' | 'offline' | 'refused' = 'fine';
const sent: string[] = [];

jest.mock('@/core/rest/calls', () => {
  const answer = async (what: string, change: () => void = () => {}) => {
    // Noted before the weather is looked at, so failed calls are in the list too.
    sent.push(what);
    // Waits one turn, so that calls can overlap and the weather can still change under way.
    await Promise.resolve();
    if (weather === 'offline') throw new ApiError(0, 'offline');
    if (weather === 'refused') throw new ApiError(404, 'no such game');
    change();
    return { keys: [...account], ready: true };
  };
  const keyOf = (path: string) => path.split('/').at(-1)!;
  return {
    get: () => answer('GET'),
    // With keys in the body the whole list is replaced; without them the one game in the path is
    // put in front.
    put: (path: string, { keys }: { keys?: string[] }) =>
      answer(keys ? `PUT ${keys.join()}` : `PUT /${keyOf(path)}`, () => (account = keys ?? [keyOf(path), ...account])),
    remove: (path: string) => answer(`DELETE /${keyOf(path)}`, () => (account = account.filter((key) => key !== keyOf(path)))),
  };
});

/**
 * Required after the mock, so that the store gets the calls above.
 */
const { nextSessionEpoch } = require('@/core/session/epoch') as typeof import('@/core/session/epoch');
const { openFavourites, parseFavCache, syncFavourites, toggleFavouriteGame, useFavStore } =
  require('./favouritesStore') as typeof import('./favouritesStore');

const signIn = async (id: string | null) => {
  nextSessionEpoch();
  openFavourites(id);
  await syncFavourites();
  // Forgets the calls of signing in, so that a test sees only its own.
  sent.length = 0;
};

beforeEach(async () => {
  storage.clear?.();
  account = ['ludo'];
  weather = 'fine';
  // Signing out first makes the store open the list afresh, from emptied storage.
  await signIn(null);
  await signIn('zoya');
});

test('what was pinned offline goes along with the next pin', async () => {
  weather = 'offline';
  await toggleFavouriteGame('atlas');
  weather = 'fine';
  await toggleFavouriteGame('tambola');
  // The second pin sends the whole list, as the phone knows that the account lacks the first.
  expect(sent).toEqual(['PUT /atlas', 'PUT tambola,atlas,ludo']);
  expect(account).toEqual(['tambola', 'atlas', 'ludo']);
  expect(useFavStore.getState()).toMatchObject({ keys: account, dirty: false });
});

test('a phone that never got the account’s list adds to it, also what was pinned offline', async () => {
  weather = 'offline';
  await signIn('dev');
  await toggleFavouriteGame('atlas');
  weather = 'fine';
  await signIn(null);
  // The phone holds only `atlas`, the account only `ludo`. Sending the phone's list as it stands
  // would wipe `ludo`, so the two are joined.
  await signIn('dev');
  expect(account).toEqual(['atlas', 'ludo']);
  expect(useFavStore.getState()).toMatchObject({ keys: account, dirty: false });
});

test('what another phone pinned stays when this one pins before it has heard of it', async () => {
  account = ['cricket', 'ludo'];
  const sync = syncFavourites();
  // The pin starts before the sync has brought `cricket`, which must survive nevertheless.
  await Promise.all([sync, toggleFavouriteGame('atlas')]);
  expect(account).toEqual(['atlas', 'cricket', 'ludo']);

  weather = 'offline';
  await signIn(null);
  await signIn('zoya');
  weather = 'fine';
  account = ['tambola', ...account];
  // Unpins `ludo` while the phone hasn't heard of `tambola`: the one game goes and the unknown one
  // stays.
  await toggleFavouriteGame('ludo');
  expect(account).toEqual(['tambola', 'atlas', 'cricket']);
});

test('pinned and unpinned in a breath: the last wish wins on both sides', async () => {
  // The second press must see the first one's pin before the account has answered, or it would pin
  // again.
  await Promise.all([toggleFavouriteGame('atlas'), toggleFavouriteGame('atlas')]);
  expect(account).toEqual(['ludo']);
  expect(useFavStore.getState()).toMatchObject({ keys: ['ludo'], dirty: false });
});

test('a refused game goes, another one pinned meanwhile stays', async () => {
  weather = 'refused';
  const first = toggleFavouriteGame('atlas');
  const second = toggleFavouriteGame('tambola');
  // By now the first call has met the refusal, and the second can still succeed.
  await Promise.resolve();
  await Promise.resolve();
  weather = 'fine';
  await Promise.all([first, second]);
  expect(useFavStore.getState()).toMatchObject({ keys: ['tambola', 'ludo'], dirty: false });
  expect(account).toEqual(['tambola', 'ludo']);
});

test('the next person on the phone gets their own list, though the first one’s is still on its way', async () => {
  void syncFavourites();
  account = ['cricket'];
  // The first person's sync is still open when the session changes; its answer must not land in
  // the new list.
  nextSessionEpoch();
  openFavourites('dev');
  await syncFavourites();
  await syncFavourites();
  expect(useFavStore.getState()).toMatchObject({ uid: 'dev', keys: ['cricket'], synced: true });
});

test('a broken copy is empty and clean, so that it never wipes the account', () => {
  // Were `dirty` kept here, the empty list would count as a wish and be sent to the account.
  expect(parseFavCache('{"keys":7,"dirty":true}')).toEqual({ keys: [], dirty: false });
  expect(parseFavCache('{')).toEqual({ keys: [], dirty: false });
  // Only a true `dirty` counts, not the word "yes". Capitals and spaces make a key invalid, and
  // repeated keys stay once.
  expect(parseFavCache('{"keys":["ludo","LUDO","ludo","a b"],"dirty":"yes"}')).toEqual({ keys: ['ludo'], dirty: false });
});

test('the 41st game pushes out the oldest', () => {
  const full = Array.from({ length: 40 }, (_, i) => `game-${i}`);
  // The new game goes to the front and `game-39`, the last of the forty, falls off the end.
  expect(addFavourite(full, 'ludo')).toEqual(['ludo', ...full.slice(0, 39)]);
});
