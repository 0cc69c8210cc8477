import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['slang-decoder'], screens: ['life/[game]'], stored: ['qz.life.'] };
