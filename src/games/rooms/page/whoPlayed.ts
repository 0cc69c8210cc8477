import type { Gathering } from './useGameRoom';

/** Without those who came too late for the match: they sit at the table, and hold no place. */
export const whoPlayed = <Player extends { id: string }>(here: readonly Player[], { placed }: Pick<Gathering, 'placed'>): readonly Player[] =>
  placed.length > 0 ? here.filter(({ id }) => placed.some((place) => place.id === id)) : here;
