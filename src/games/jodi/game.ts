/*
 * Names the ids, screen and storage prefix of this game.
 */
import type { Game } from '../catalogue/Game';
import { JODI_GAME_ID } from '../catalogue/gameIds';

export const game: Game = { ids: ['jodi', JODI_GAME_ID], screens: ['arcade/jodi'], stored: ['arcade.jodi.'] };
