import { isRecord, type Raw } from './records/readers';

const isPlain = (value: unknown): value is Raw => isRecord(value) && Object.getPrototypeOf(value) === Object.prototype;

/** An item that moved in its list is found again by its id. */
const itemBefore = (before: readonly unknown[], item: unknown, i: number): unknown => {
  if (!isRecord(item) || item.id === undefined || (before[i] as Raw | undefined)?.id === item.id) return before[i];
  return before.find((old) => isRecord(old) && old.id === item.id);
};

/** The new data, with every part that says the same as before as the old object: what shows it doesn't redraw. */
export function keepSame<T>(before: unknown, now: T): T {
  if (Object.is(before, now)) return now;
  if (Array.isArray(now)) {
    const old: unknown[] = Array.isArray(before) ? before : [];
    const items = now.map((item, i) => keepSame(itemBefore(old, item, i), item));
    return (before === old && old.length === items.length && items.every((item, i) => item === old[i]) ? old : items) as T;
  }
  if (!isPlain(now) || !isPlain(before)) return now;
  const names = Object.keys(now);
  const kept = Object.fromEntries(names.map((name) => [name, keepSame(before[name], now[name])]));
  const same = names.length === Object.keys(before).length && names.every((name) => name in before && kept[name] === before[name]);
  return (same ? before : kept) as T;
}
