/*
 * Declares the five games to the catalogue, under the ids their screens give MiniShell.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = {
  ids: ['chai-chase', 'quick-maths', 'pattern-pro', 'memory-masala', 'beat-drop'],
  screens: ['minigames/[game]'],
  stored: ['qz.roster.minis.', 'qz.games.bests', 'qz.games.achievements'],
};
