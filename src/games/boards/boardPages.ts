import type { Game } from '../catalogue/Game';

/** No game of its own: the boards of all of them. */
export const boardPages: Game = {
  ids: [],
  screens: ['league', 'leaderboard/index', 'leaderboard/[game]', 'challenge/[game]'],
  stored: ['gb.seen.'],
};
