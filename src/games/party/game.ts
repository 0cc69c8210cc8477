import type { Game } from '../catalogue/Game';

export const game: Game = { ids: [], screens: ['party/index', 'party/[code]', 'party/solo'] };
