/*
 * Ties two game ids to the two screens of one catalogue entry.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = { ids: ['snake-showdown', 'snake-showdown-live'], screens: ['snake-showdown/index', 'snake-showdown/[code]'] };
