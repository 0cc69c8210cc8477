import { C } from '@/ui/tokens';
import type { CatalogueGame } from './CatalogueGame';
import { gameRoute } from './gameRoute';
import { gameTitle } from './gameTitle';
import { isPlayable } from './playable';

export type Tone = 'blue' | 'yellow' | 'purple' | 'pink' | 'green' | 'orange' | 'red';

/** A tile for a game of that id, named by the one table of titles and opened by the one table of routes. */
export function tile(
  id: string,
  emoji: string,
  tone: Tone,
  players: string,
  time: string,
  desc: string,
  more: Partial<CatalogueGame> = {},
): CatalogueGame {
  return {
    id,
    emoji,
    name: gameTitle(id),
    desc,
    players,
    time,
    color: C[tone],
    href: gameRoute(id),
    ...more,
    // Asked each time, since the shell says what is playable only as it starts.
    get soon() {
      return !isPlayable(id);
    },
  };
}
