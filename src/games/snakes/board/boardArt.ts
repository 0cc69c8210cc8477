/*
 * Lists the bundled pictures of the game: whole boards by board and theme, and snake heads by
 * colour order.
 */
import type { BoardThemeId } from '../../tabletop/boardThemes';
import type { SnakesBoardId } from '../snakesRules';

/**
 * Each path is written out because the bundler resolves `require` only from a literal. The two
 * Records make a new board or theme without its picture a type error.
 */
export const BOARD_ART: Record<SnakesBoardId, Record<BoardThemeId, number>> = {
  classic: {
    classic: require('../../../../assets/games/snakes/classic-classic.webp'),
    neon: require('../../../../assets/games/snakes/classic-neon.webp'),
  },
  party: {
    classic: require('../../../../assets/games/snakes/party-classic.webp'),
    neon: require('../../../../assets/games/snakes/party-neon.webp'),
  },
};

/** Heads that bite, in the order in which snakes take their colours. */
export const BITES: readonly number[] = [
  require('../../../../assets/games/snakes/bite-0.webp'),
  require('../../../../assets/games/snakes/bite-1.webp'),
  require('../../../../assets/games/snakes/bite-2.webp'),
  require('../../../../assets/games/snakes/bite-3.webp'),
  require('../../../../assets/games/snakes/bite-4.webp'),
];
