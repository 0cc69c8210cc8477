import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['queen-me', 'word-hunt'], screens: [], stored: [] };
