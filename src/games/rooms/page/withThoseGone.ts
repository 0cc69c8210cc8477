import { faceIn } from './faceIn';
import type { Gathering } from './useGameRoom';

interface Place {
  id: string;
  name: string;
  rank: number;
  score: number;
  tag?: string;
}

/** Whoever comes back to a result reads all places as they were won, also when others have gone home since. */
export function withThoseGone(here: readonly Place[], room: Pick<Gathering, 'placed' | 'seats' | 'former'>): readonly Place[] {
  const find = (who: string) => here.find(({ id }) => id === who);
  if (room.placed.every(({ id }) => find(id))) return here;
  return room.placed.flatMap(({ id, rank, score }) => {
    const player = find(id) ?? { id, name: faceIn(room, id)?.name, score };
    return player.name ? [{ ...player, name: player.name, rank }] : [];
  });
}
