import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['slang-decoder', 'trend-timeline', 'reel-or-real'], screens: ['life/[game]'], stored: ['qz.life.'] };
