/*
 * Gives the catalogue the game's id and the prefix of its stored keys.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['catch-the-food'], screens: [], stored: ['qz.ctf.'] };
