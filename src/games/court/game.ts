/*
 * Describes the court game by its id and two screens.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['roast-court'], screens: ['court/index', 'court/[code]'] };
