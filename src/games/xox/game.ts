/*
 * Describes XOX to the catalogue: ids, screens and stored key prefix.
 */
import type { Game } from '../catalogue/Game';
import { XOX_GAME_IDS } from '../catalogue/gameIds';

export const game: Game = { ids: ['xox', ...Object.values(XOX_GAME_IDS)], screens: ['arcade/xox', 'xox/[code]'], stored: ['arcade.xox.'] };
