/*
 * Registers cricket in the catalogue with its id and two screens.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['cricket'], screens: ['cricket/index', 'cricket/[code]'] };
