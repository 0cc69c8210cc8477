import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['snake-showdown'], screens: ['snake-showdown/index'] };
