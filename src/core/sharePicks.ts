import { searchForm } from './searchForm';

/** Choosing whom to send something: the same on every send sheet. */

interface CappedPick {
  list: string[];
  /** The list was full already. */
  capped: boolean;
}

export function toggleCapped(list: readonly string[], id: string, cap: number): CappedPick {
  if (list.includes(id)) return { list: list.filter((each) => each !== id), capped: false };
  return list.length < cap ? { list: [...list, id], capped: false } : { list: [...list], capped: true };
}

export function filterByName<Item>(items: readonly Item[], query: string, nameOf: (item: Item) => string): Item[] {
  const wanted = searchForm(query.trim().replace(/^[@#]/, ''));
  return items.filter((item) => searchForm(nameOf(item)).includes(wanted));
}
