import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['chai-rush', 'reel-or-real', 'trend-timeline', 'slang-decoder', 'algorithm-says'], screens: ['life/[game]'], stored: ['qz.life.'] };
