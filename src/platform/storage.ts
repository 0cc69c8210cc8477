import { Storage } from 'expo-sqlite/kv-store';
import { memoryStorage } from './memoryStorage';
import { withReadCache } from './readCache';
import type { LocalStorage } from './storage.types';

const sqlite: LocalStorage = {
  get length() {
    return Storage.getLengthSync();
  },
  key: (index) => Storage.getKeyByIndexSync(index),
  keys: () => Storage.getAllKeysSync(),
  getItem: (key) => Storage.getItemSync(key),
  setItem: (key, value) => Storage.setItemSync(key, value),
  removeItem: (key) => void Storage.removeItemSync(key),
  clear: () => void Storage.clearSync(),
};

/** A phone whose database can't be opened still runs; what it learns then lasts until it closes. */
function open(): LocalStorage {
  try {
    Storage.getLengthSync();
    return sqlite;
  } catch (error) {
    console.warn(`[storage] kept in memory only: ${String(error)}`);
    return memoryStorage();
  }
}

export const storage = withReadCache(open());
