import { sameScreen } from '@/nav/sameScreen';
import { toRoom } from '@/nav/toRoom';
import { haptic } from '@/ui/touch/haptic';

/** Taken before a room is asked for: leads into it from this screen. Whoever has gone elsewhere meanwhile, or stays in their game, isn't led there, and it answers false. */
export function roomEntrance(way: 'replace' | 'push' = 'replace'): (href: string) => Promise<boolean> {
  const stillHere = sameScreen();
  return async (href) => {
    if (!stillHere()) return false;
    haptic.success();
    return toRoom(href, way);
  };
}
