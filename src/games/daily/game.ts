/*
 * Describes the daily games to the catalogue: ids, screens and the prefixes of their stored keys.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = {
  ids: ['shabd-daily', 'word-groups', 'price-guess', 'dot-path', 'emoji-decode', 'cinema-daily', 'todays-gk', 'maths-daily', 'word-of-the-day'],
  screens: ['puzzles/index', 'puzzles/[game]'],
  stored: ['qz.daily.', 'qz.puzzle.'],
};
