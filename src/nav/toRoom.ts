import { type Href, router } from 'expo-router';
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { getSingularId } from 'expo-router/build/utils/getSingularId';
import { leaveTableBelow, mayLeaveTableBelow } from './leaveTableBelow';
import { pushOnce } from './pushOnce';

interface Level {
  routes: readonly { name: string; params?: object; state?: Level }[];
}

const isIn = (level: Level | undefined, path: string): boolean =>
  !!level?.routes.some(({ name, params, state }) => `/${getSingularId(name, { params })}`.replace(/\/index$/, '') === path || isIn(state, path));

/** Whether a page is on the screen or lies below what is. */
export const isOpen = (path: string): boolean => isIn(navigationRef.current?.getRootState() as Level | undefined, path);

/**
 * Leads to a live room: back to it where it lies below, say under a chat. Two screens of one room would share a seat, and
 * closing one of them gives it up. Another room that lies below is left, and its running game asks first: false when its
 * player stays.
 */
export async function toRoom(href: string, way: 'push' | 'replace' = 'push'): Promise<boolean> {
  const path = href.split('?', 1)[0]!;
  if (isOpen(path)) {
    router.dismissTo(href as Href);
    return true;
  }
  if (!(await mayLeaveTableBelow(path))) return false;
  leaveTableBelow(path);
  if (way === 'replace') router.replace(href as Href);
  else pushOnce(href as Href);
  return true;
}
