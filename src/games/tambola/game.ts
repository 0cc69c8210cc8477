/*
 * Lists the id, screen routes and storage key of Tambola.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['tambola'], screens: ['tambola/index', 'tambola/[code]'], stored: ['qz.tambola.marks'] };
