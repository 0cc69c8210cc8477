/*
 * Checks what is deleted from the phone's storage when a user leaves, and what stays. The tests of
 * the wipe, of the personal keys and of removed games each fill a memory store of their own and
 * compare the keys left in it. The address test works on the shared storage instead, and the last
 * one on the registered sign-out resets.
 */
import { memoryStorage } from '@/platform/memoryStorage';
import { storage } from '@/platform/storage';
import { setAsidePersonal, setPersonalKeys } from './personalKeys';
import { loadShippingAddress, saveShippingAddress } from './shippingAddress';
import { onSignOutReset, runSignOutResets } from './signOutResets';
import { purgeRemovedGameKeys, wipeUserStorage } from './userStorage';

function storeOf(items: Record<string, string>) {
  const store = memoryStorage();
  for (const [key, value] of Object.entries(items)) store.setItem(key, value);
  return store;
}
const keysOf = (store: Storage | ReturnType<typeof memoryStorage>) =>
  Array.from({ length: store.length }, (_, index) => store.key(index));

test('the wipe takes all that belongs to users and leaves what belongs to the phone', () => {
  // 'lc1:lost-by-the-index' goes because its prefix is enough. The key that begins with 'old.' has
  // the address prefix only further in, so it stays.
  const store = storeOf({
    'shop.shippingAddress.v2:a': '1',
    'shop.shippingAddress.v2:b': '1',
    'lc1:user:a': '1',
    'lc1:lost-by-the-index': '1',
    'ct1:dm:a': '1',
    'qz.push.reg.v1': '1',
    'old.shop.shippingAddress.v2:a': '1',
    'pref.themeMode': 'dark',
  });
  wipeUserStorage(store);
  expect(keysOf(store)).toEqual(['old.shop.shippingAddress.v2:a', 'pref.themeMode']);
});

test('on a full phone the next person still finds nothing of the last one', () => {
  setPersonalKeys(['qz.save.']);
  const store = storeOf({ 'qz.save.ludo': '1', 'qz.save.draw': '1' });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Every write throws here, so nothing can be set aside for later; the keys must be gone all the
  // same.
  setAsidePersonal('zoya', { ...store, setItem: () => { throw new Error('disk full'); } });
  expect(keysOf(store)).toEqual([]);
});

test('games that left the app leave no data behind', () => {
  // 'highway-hustle.hard' is a removed id followed by a dot and goes. 'highway-hustler' only
  // begins with the same letters and stays.
  const store = storeOf({
    'qz.hustle.a': '1',
    'qz.mini.bajrang-jump.b': '1',
    'qz.games.bests': '{"bajrang-jump":1,"highway-hustle.hard":2,"highway-hustler":3,"shabd":4}',
    'qz.save.index': '["mini:bajrang-jump","mini:shabd"]',
  });
  purgeRemovedGameKeys(store);
  expect(keysOf(store)).toEqual(['qz.games.bests', 'qz.save.index']);
  expect(store.getItem('qz.games.bests')).toBe('{"highway-hustler":3,"shabd":4}');
  expect(store.getItem('qz.save.index')).toBe('["mini:shabd"]');

  // The second run finds nothing to drop, so it must not write the two lists again.
  const write = jest.spyOn(store, 'setItem');
  purgeRemovedGameKeys(store);
  expect(write).not.toHaveBeenCalled();
});

test('each user has a shipping address of their own', () => {
  storage.setItem('shop.shippingAddress.v1', '{"name":"Somebody"}');
  expect(loadShippingAddress(null).name).toBe('');
  expect(storage.getItem('shop.shippingAddress.v1')).toBeNull();

  // Without line2 the saved record is incomplete, and loading has to fill the gap with ''.
  const { line2: _, ...address } = { ...loadShippingAddress('a'), name: 'Asha', city: 'Pune' };
  saveShippingAddress('a', address as ReturnType<typeof loadShippingAddress>);
  expect(loadShippingAddress('a')).toMatchObject({ name: 'Asha', line2: '' });
  expect(loadShippingAddress('b').name).toBe('');
});

test('every registered store is emptied once, also after one that fails', () => {
  const reset = jest.fn();
  onSignOutReset(() => {
    throw new Error('broken');
  });
  onSignOutReset(reset);
  // Registered twice, yet called once, since the resets are held in a Set.
  onSignOutReset(reset);
  runSignOutResets();
  expect(reset).toHaveBeenCalledTimes(1);
});
