/*
 * Ties the `ludo` id to its two screen paths.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['ludo'], screens: ['ludo/index', 'ludo/[code]'] };
