/*
 * Keeps a tally of wins, losses and draws as JSON under a key of the progress store; counting a
 * game reads the tally, adds one and writes it back.
 */
import { num, objectOf } from '@/core/records/readers';
import { store } from '../minigames/progress';

/** Games against the bot: won, lost, drawn. */
export interface WldRecord {
  w: number;
  l: number;
  d: number;
}

export function readWld(key: string): WldRecord {
  let kept: unknown = null;
  try {
    // An unset key is read as the text "null", so it parses to null without an exception.
    kept = JSON.parse(store.get(key) ?? 'null');
  } catch {
    // A broken record begins anew.
  }
  const { w, l, d } = objectOf(kept);
  return { w: num(w), l: num(l), d: num(d) };
}

export function countWld(key: string, what: keyof WldRecord): WldRecord {
  const record = readWld(key);
  record[what] += 1;
  store.set(key, JSON.stringify(record));
  return record;
}
