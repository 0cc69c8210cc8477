/*
 * Catalogue entry for tak-tak-type: no screens, two stored keys.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['tak-tak-type'], screens: [], stored: ['qz.mini.tak-tak-type.lines', 'qz.mini.tak-tak-type.ribbon'] };
