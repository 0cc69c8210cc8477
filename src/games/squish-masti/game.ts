/*
 * Catalogue entry for the id `squish-masti`, with an empty screen list.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['squish-masti'], screens: [] };
