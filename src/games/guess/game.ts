import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['guess'], screens: ['guess/index', 'guess/[code]'] };
