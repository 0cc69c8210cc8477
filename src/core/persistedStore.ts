import { create } from 'zustand';
import { storage } from '@/platform/storage';
import { capital } from './capital';

/** One field of a store that outlives the app: its key in the local storage, and how the stored text reads. */
export interface StoredField<T> {
  key: string;
  fallback: T;
  /** May throw on a text that it can't read: the fallback then holds. */
  read: (text: string) => T;
  write: (value: T) => string;
}

export const flag = (key: string, fallback: boolean): StoredField<boolean> => ({
  key,
  fallback,
  read: (text) => text === '1',
  write: (on) => (on ? '1' : '0'),
});

export const choice = <T extends string>(
  key: string,
  fallback: T,
  isChoice: (text: string) => text is T,
): StoredField<T> => ({
  key,
  fallback,
  read: (text) => (isChoice(text) ? text : fallback),
  write: (value) => value,
});

/** Any JSON data. `check` gives the value that the stored one stands for, whatever an older version left there. */
export const json = <T>(key: string, fallback: T, check: (stored: unknown) => T): StoredField<T> => ({
  key,
  fallback,
  read: (text) => check(JSON.parse(text)),
  write: (value) => JSON.stringify(value),
});

type Setters<T> = { [K in keyof T & string as `set${Capitalize<K>}`]: (value: T[K]) => void };

function load<T>({ key, fallback, read }: StoredField<T>): T {
  try {
    const text = storage.getItem(key);
    return text === null ? fallback : read(text);
  } catch {
    return fallback;
  }
}

function save<T>({ key, write }: StoredField<T>, value: T): void {
  try {
    storage.setItem(key, write(value));
  } catch {
    // The value still holds until the app closes.
  }
}

/** A store with one `setX` for each field `x`. It belongs to the phone: signing out leaves it as it is. */
export function persistedStore<T extends object>(fields: { [K in keyof T]: StoredField<T[K]> }) {
  return create<T & Setters<T>>()((set) => {
    const state: Record<string, unknown> = {};
    for (const [name, field] of Object.entries<StoredField<any>>(fields)) {
      state[name] = load(field);
      state[`set${capital(name)}`] = (value: unknown) => {
        save(field, value);
        set({ [name]: value } as Partial<T & Setters<T>>);
      };
    }
    return state as T & Setters<T>;
  });
}
