import { sameScreen } from '@/nav/sameScreen';
import { toRoom } from '@/nav/toRoom';
import { haptic } from '@/ui/touch/haptic';

/** Taken before a room is asked for: leads into it from this screen. Whoever has gone elsewhere meanwhile stays there, and it answers false. */
export function roomEntrance(way: 'replace' | 'push' = 'replace'): (href: string) => boolean {
  const stillHere = sameScreen();
  return (href) => {
    if (!stillHere()) return false;
    haptic.success();
    toRoom(href, way);
    return true;
  };
}
