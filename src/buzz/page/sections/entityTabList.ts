/** The tabs of every Buzz page, in order. */
export const ENTITY_TABS = [
  { id: 'overview', label: 'For You' },
  { id: 'polls', label: 'Polls' },
  { id: 'memes', label: 'Memes' },
  { id: 'live', label: 'Live' },
  { id: 'fans', label: 'Fans' },
  { id: 'roasts', label: 'Roasts' },
] as const;

/**
 * Derived from the list, so a new tab widens the union and `TABS` must then name its component.
 */
export type EntityTabId = (typeof ENTITY_TABS)[number]['id'];

/**
 * Counts from 0: "overview" gives 0, "roasts" gives 5.
 */
export const tabIndex = (id: EntityTabId): number => ENTITY_TABS.findIndex((tab) => tab.id === id);
