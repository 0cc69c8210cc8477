/*
 * Lists the life games' ids with their shared screen route and storage prefix.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = {
  ids: ['biryani-builder', 'chai-rush', 'thali-match', 'swiggy-or-cook', 'reel-or-real', 'trend-timeline', 'slang-decoder', 'algorithm-says'],
  screens: ['life/[game]'],
  stored: ['qz.life.'],
};
