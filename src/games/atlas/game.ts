/*
 * Enters Atlas in the catalogue with one id and two screens.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['atlas'], screens: ['atlas/index', 'atlas/[code]'] };
