/*
 * Lists the ids, screens and stored-key prefix that belong to the party games.
 */
import type { Game } from '../catalogue/Game';

export const game: Game = {
  ids: ['party-topten', 'party-imposter', 'party-npat', 'party-transify', 'party-bomb'],
  screens: ['party/index', 'party/[code]', 'party/solo'],
  stored: ['qz.top10.solo.'],
};
