import type { Place } from './host';

const KEPT = 300;
/** So many of each person are stored with the room: a restart must not double a move. */
const STORED = 8;
const heard = new WeakMap<Place, Set<string>>();

/** A phone says its last moves again when the line broke under them. Each counts once. */
export function isNews(place: Place, person: string, key: unknown): boolean {
  if (typeof key !== 'string' || key.length > 40) return true;
  const { said = {} } = place.room;
  const keys = heard.get(place) ?? new Set(Object.entries(said).flatMap(([who, all]) => all.map((old) => `${who} ${old}`)));
  heard.set(place, keys);
  const mark = `${person} ${key}`;
  if (keys.has(mark)) return false;
  if (keys.add(mark).size > KEPT) keys.delete([...keys][0]!);
  place.room = { ...place.room, said: { ...said, [person]: [...(said[person] ?? []), key].slice(-STORED) } };
  return true;
}
