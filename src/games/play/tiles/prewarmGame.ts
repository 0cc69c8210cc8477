import { prepareGame } from '@/nav/prepare';
import { warmForPath } from '@/ui/sound/soundRoutes';
import { ttg } from '@/ui/sound/soundTtg';

/** While the finger is still down: a game's code, or its sounds. */
export function prewarmGame(href: string): void {
  if (href.startsWith('/games/')) prepareGame();
  else if (href.startsWith('/minigames/')) {
    const sounds = warmForPath(href);
    if (sounds) ttg.prewarm(href, sounds);
  }
}
