import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { getSingularId } from 'expo-router/build/utils/getSingularId';
import { isTable } from './roomGames';
import { leaveRunningGames } from './runningGames';
import { topStack } from './topStack';

/** Whoever joins a squad sits at no table yet. */
const isSquad = (path: string): boolean => path.startsWith('/squad/');

/** A chat or the squad's page may lie over a room. Tells where, for whoever goes on to another room, at `path`. */
function tableBelow(path: string): { source: string; target: string } | null {
  if (isSquad(path)) return null;
  const level = topStack();
  // What a link opened first is the floor that all else stands on.
  const pages = level?.routes.slice(1, -1).map(({ key, name, params }) => ({ key, page: `/${getSingularId(name, { params })}` }));
  const table = pages?.findLast(({ page }) => isTable(page) && !isSquad(page));
  return !table || table.page === path ? null : { source: table.key, target: level!.key };
}

/** A game that still runs there asks, before another one opens. False when its player stays. */
export const mayLeaveTableBelow = async (path = ''): Promise<boolean> => tableBelow(path) === null || leaveRunningGames();

/** Nobody sits at two tables, and going back would lead to an empty one. */
export function leaveTableBelow(path: string): void {
  const below = tableBelow(path);
  if (below) navigationRef.current!.dispatch({ type: 'GO_BACK', ...below });
}
