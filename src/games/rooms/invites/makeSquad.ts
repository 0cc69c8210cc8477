import { sameScreen } from '@/nav/sameScreen';
import { squadPlug } from '../squadPlug';

/** Those in a room become a squad, or join the one that it has; whoever is still here is led there. `replace` for a room that is over. */
export async function makeSquad(room: { game: string; code: string }, way?: { replace: boolean }): Promise<void> {
  const stillHere = sameScreen();
  const squads = squadPlug()!;
  await squads.startSquad(room);
  if (stillHere()) squads.openSquad(way);
}
