/*
 * Ties the launch game ids to their screen and stored keys.
 */
import type { Game } from '../catalogue/Game';
import { LAUNCH_GAME_IDS } from '../catalogue/launchGameIds';

export const game: Game = { ids: LAUNCH_GAME_IDS, screens: ['games/[id]'], stored: ['qz.party.setup.v1', 'qz.party.seen.'] };
