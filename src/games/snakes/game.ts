/*
 * Tells the catalogue the game's id and its two screens.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['snakes'], screens: ['snakes/index', 'snakes/[code]'] };
