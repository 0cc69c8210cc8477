/*
 * Ties the id `movie-auction` to its two screens.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['movie-auction'], screens: ['movie-auction/index', 'movie-auction/[code]'] };
