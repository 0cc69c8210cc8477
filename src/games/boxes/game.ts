import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['boxes', 'box-fight'], screens: ['arcade/boxes'], stored: ['arcade.boxes.', 'qz.roster.boxes.'] };
