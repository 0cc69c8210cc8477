/*
 * Describes the auction for the catalogue: one id, two screens.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['auction'], screens: ['auction/index', 'auction/[code]'] };
