/*
 * Keeps speech addresses in a map that is read from storage on first use and written back whole
 * after a change. Entries that are not texts are dropped on reading.
 */
import { isRecord } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';

const KEY = 'tts.cache.v1';
const MOST = 200;

let kept: Map<string, string> | null = null;

function all(): Map<string, string> {
  if (kept) return kept;
  const stored = readJson(KEY);
  kept = new Map(isRecord(stored) ? Object.entries(stored).filter((entry): entry is [string, string] => typeof entry[1] === 'string') : []);
  return kept;
}

const save = (): void => void writeJson(KEY, Object.fromEntries(all()));

/** Where the speech of a text lies, so that it is asked for once. */
export const speechCache = {
  get: (key: string): string | undefined => all().get(key),
  add(key: string, url: string): void {
    const entries = all();
    if (entries.get(key) === url) return;
    entries.set(key, url);
    // A map lists its keys in the order they were added, so the oldest go first: at 201 entries
    // one is deleted. Being read does not renew an entry.
    for (const oldest of entries.keys()) {
      if (entries.size <= MOST) break;
      entries.delete(oldest);
    }
    save();
  },
  forget(key: string): void {
    if (all().delete(key)) save();
  },
};
