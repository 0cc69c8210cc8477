/*
 * Makes a catalogue tile from a deck game; its time is rounded up to whole minutes, so 3 rounds of
 * 50 seconds show "3 min".
 */
import type { CatalogueGame } from './CatalogueGame';
import { gameRoute } from './gameRoute';
import type { LaunchGame } from './launchGames';
import { isPlayable } from './playable';

/** The tile of a deck game for one phone. */
export const deckTile = ({ id, icon, name, desc, color, level, spec }: LaunchGame): CatalogueGame => ({
  id,
  emoji: icon,
  name,
  desc,
  players: `${spec.minPlayers}+`,
  time: `${Math.ceil((spec.rounds * spec.roundSeconds) / 60)} min`,
  color,
  href: gameRoute(id),
  level,
  // A getter, so that games declared playable after the tile was made count too.
  get soon() {
    return !isPlayable(id);
  },
});
