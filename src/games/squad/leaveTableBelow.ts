import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { getSingularId } from 'expo-router/build/utils/getSingularId';
import { leaveRunningGames } from '@/games/rooms/exit/runningGames';
import { isTable } from '@/nav/roomGames';
import { topStack } from '@/nav/topStack';

/** The squad's page may lie over the room in which the squad was made. Tells where, for whoever goes on to another room, at `path`. */
function tableBelow(path: string): { source: string; target: string } | null {
  const level = topStack();
  const [below, top] = level?.routes.slice(-2) ?? [];
  // What a link opened first is the floor that all else stands on.
  if (!below || below === level?.routes[0] || !top?.name.startsWith('squad')) return null;
  const room = `/${getSingularId(below.name, { params: below.params })}`;
  return room === path || !isTable(room) ? null : { source: below.key, target: level!.key };
}

/** A game that still runs there asks, before another one opens. False when its player stays. */
export const mayLeaveTableBelow = async (path = ''): Promise<boolean> => tableBelow(path) === null || leaveRunningGames();

/** Going back would lead to an empty lobby. Tells whether there was one. */
export function leaveTableBelow(path: string): boolean {
  const below = tableBelow(path);
  if (below) navigationRef.current!.dispatch({ type: 'GO_BACK', ...below });
  return below !== null;
}
