import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['draw'], screens: ['draw/index', 'draw/[code]'] };
