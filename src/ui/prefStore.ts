import { create } from 'zustand';
import { storage } from '@/platform/storage';

/** One preference of this phone: its key in the local storage, and how the stored text reads. */
export interface PrefField<T> {
  key: string;
  fallback: T;
  read: (text: string) => T;
  write: (value: T) => string;
}

export const flag = (key: string, fallback: boolean): PrefField<boolean> => ({
  key,
  fallback,
  read: (text) => text === '1',
  write: (on) => (on ? '1' : '0'),
});

export const choice = <T extends string>(key: string, fallback: T, isChoice: (text: string) => text is T): PrefField<T> => ({
  key,
  fallback,
  read: (text) => (isChoice(text) ? text : fallback),
  write: (value) => value,
});

type Setters<T> = { [K in keyof T & string as `set${Capitalize<K>}`]: (value: T[K]) => void };

function load<T>({ key, fallback, read }: PrefField<T>): T {
  try {
    const text = storage.getItem(key);
    return text === null ? fallback : read(text);
  } catch {
    return fallback;
  }
}

function save<T>({ key, write }: PrefField<T>, value: T): void {
  try {
    storage.setItem(key, write(value));
  } catch {
    // The choice still holds until the app closes.
  }
}

/** A store with one `setX` per field `x`. Preferences belong to the phone and outlive a sign-out. */
export function createPrefStore<T extends object>(fields: { [K in keyof T]: PrefField<T[K]> }) {
  return create<T & Setters<T>>()((set) => {
    const state: Record<string, unknown> = {};
    for (const name of Object.keys(fields)) {
      const field = fields[name as keyof T] as PrefField<unknown>;
      state[name] = load(field);
      state[`set${name[0]!.toUpperCase()}${name.slice(1)}`] = (value: unknown) => {
        save(field, value);
        set({ [name]: value } as Partial<T & Setters<T>>);
      };
    }
    return state as T & Setters<T>;
  });
}
