/*
 * Registers the two squad screens, without claiming any game id.
 */
import type { Game } from '../catalogue/Game';

export const squadPages: Game = { ids: [], screens: ['squad/index', 'squad/[code]'] };
