import type { Game } from '../catalogue/Game';

export const game: Game = {
  ids: ['shabd-daily'],
  screens: ['puzzles/index', 'puzzles/[game]'],
  stored: ['qz.daily.', 'qz.puzzle.'],
};
