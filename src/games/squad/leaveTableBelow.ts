import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { getSingularId } from 'expo-router/build/utils/getSingularId';
import { isTable } from '@/nav/roomGames';

interface Level {
  key: string;
  routes: readonly { key: string; name: string; params?: object; state?: Level }[];
}

/**
 * The squad's page may lie over the room in which the squad was made. Whoever goes on from there to another room, at
 * `path`, leaves that one: going back would lead to its empty lobby. Tells whether there was one.
 */
export function leaveTableBelow(path: string): boolean {
  let level = navigationRef.current?.getRootState() as Level | undefined;
  while (level?.routes.at(-1)?.state) level = level.routes.at(-1)!.state;
  const [below, top] = level?.routes.slice(-2) ?? [];
  // What a link opened first is the floor that all else stands on.
  if (!below || below === level?.routes[0] || !top?.name.startsWith('squad')) return false;
  const room = `/${getSingularId(below.name, { params: below.params })}`;
  if (room === path || !isTable(room)) return false;
  navigationRef.current!.dispatch({ type: 'GO_BACK', source: below.key, target: level!.key });
  return true;
}
