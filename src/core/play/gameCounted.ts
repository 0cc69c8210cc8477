import { expireFresh, fetchCached, hasCache, invalidate } from '../cache/responseCache';
import { Engage } from './engage';

const STREAK = 'engage:streak';

/** The server has counted a game: quests, streak, league and the boards have news. */
export function gameCounted(): void {
  expireFresh('engage:');
  expireFresh('league');
  invalidate('gb:');
  // It is right before the player leaves the result.
  if (hasCache(STREAK)) fetchCached(STREAK, Engage.streak).catch(() => {});
}
