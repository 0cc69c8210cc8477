import type { Place } from './host';

const KEPT = 300;
const heard = new WeakMap<Place, Set<string>>();

/** A phone says its last moves again when the line broke under them. Each counts once. */
export function isNews(place: Place, person: string, key: unknown): boolean {
  if (typeof key !== 'string' || key.length > 40) return true;
  const keys = heard.get(place) ?? new Set();
  heard.set(place, keys);
  const mark = `${person} ${key}`;
  if (keys.has(mark)) return false;
  if (keys.add(mark).size > KEPT) keys.delete([...keys][0]!);
  return true;
}
