/*
 * Lists the chit games' ids with their two screens.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = {
  ids: ['chits-kqtp', 'chits-sitarama', 'chits-four', 'chits-jodi', 'chits-mayhem'],
  screens: ['chits/index', 'chits/[code]'],
};
