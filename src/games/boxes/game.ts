/*
 * Ties together the ids, screens and storage prefixes of Box Fight.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['boxes', 'box-fight'], screens: ['arcade/boxes', 'boxes/[code]'], stored: ['arcade.boxes.', 'qz.roster.boxes.'] };
