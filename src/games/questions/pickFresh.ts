import type { Rand } from '../minigames/miniChance';

/** What was never served comes first, in any order; then what was served longest ago. */
export function pickFresh<Item>(items: readonly Item[], idOf: (item: Item) => string, history: readonly string[], count: number, rand: Rand, cap = 400) {
  const places = new Map(history.map((id, place) => [id, place]));
  const ranked = items.map((item) => ({ item, id: idOf(item), place: places.get(idOf(item)) ?? -1, chance: rand() }));
  const chosen = ranked.toSorted((a, b) => a.place - b.place || a.chance - b.chance).slice(0, Math.max(0, count));
  const ids = chosen.map(({ id }) => id);
  const taken = new Set(ids);
  return { picked: chosen.map(({ item }) => item), history: [...history.filter((id) => !taken.has(id)), ...ids].slice(-cap) };
}

/** The ids served least often; where they run out, those served lately come again, but for the last few. */
export function pickNoRepeat(
  pool: readonly { id: string; timesServed: number }[],
  recent: readonly string[],
  recentCount: number,
  count: number,
  rand: Rand,
  keepBack = 20,
): string[] {
  const ranked = pool.map((item) => ({ ...item, chance: rand() })).toSorted((a, b) => a.timesServed - b.timesServed || a.chance - b.chance);
  const taken = new Set(ranked.slice(0, count).map(({ id }) => id));
  const allowed = Math.max(0, recentCount - Math.min(keepBack, Math.floor(recentCount / 2)));
  for (const id of recent.slice(0, allowed)) {
    if (taken.size >= count) break;
    taken.add(id);
  }
  return [...taken];
}
