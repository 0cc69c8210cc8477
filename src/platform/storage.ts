import { Storage } from 'expo-sqlite/kv-store';
import { withReadCache } from './readCache';
import type { LocalStorage } from './storage.types';

const sqlite: LocalStorage = {
  get length() {
    return Storage.getLengthSync();
  },
  key: (index) => Storage.getKeyByIndexSync(index),
  getItem: (key) => Storage.getItemSync(key),
  setItem: (key, value) => Storage.setItemSync(key, value),
  removeItem: (key) => void Storage.removeItemSync(key),
  clear: () => void Storage.clearSync(),
};

export const storage = withReadCache(sqlite);
