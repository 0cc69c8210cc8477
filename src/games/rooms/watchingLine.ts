import type { TabletopView } from './tabletopView';

/** Seats take turns: whoever watches plays next, as long as one of the last players can stay. */
export const watchingLine = ({ watchers, players }: Pick<TabletopView, 'watchers' | 'players'>): string =>
  `You are watching this one.${watchers < players.length ? ' The next one has a seat for you.' : ''}`;
