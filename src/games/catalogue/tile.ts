import type { CatalogueGame } from './CatalogueGame';
import { gameRoute } from './gameRoute';
import { gameTitle } from './gameTitle';
import { isPlayable } from './playable';

export const TILE_COLOR = {
  blue: '#1CB0F6',
  yellow: '#FFC800',
  purple: '#CE82FF',
  pink: '#FF6FB5',
  green: '#58CC02',
  orange: '#FF9600',
  red: '#FF4B4B',
} as const;

type Tone = keyof typeof TILE_COLOR;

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
    color: TILE_COLOR[tone],
    href: gameRoute(id),
    ...more,
    // Asked each time, since the shell says what is playable only as it starts.
    get soon() {
      return !isPlayable(id);
    },
  };
}
