import { expireFresh, invalidate } from '../cache/responseCache';

/** The server has counted a game: quests, streak, league and the boards have news. */
export function gameCounted(): void {
  expireFresh('engage:');
  expireFresh('league');
  invalidate('gb:');
}
