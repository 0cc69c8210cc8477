import { createListeners } from '../createListeners';
import { expireFresh, fetchCached, hasCache, invalidate } from '../cache/responseCache';
import { Engage } from './engage';

const STREAK = 'engage:streak';
const counts = createListeners();
/** Returns the release. */
export const onGameCounted = counts.subscribe;

/** The server has counted a game: quests, streak, level, league and the boards have news. */
export function gameCounted(): void {
  expireFresh('engage:');
  expireFresh('league');
  invalidate('gb:');
  counts.emit();
  // It is right before the player leaves the result.
  if (hasCache(STREAK)) fetchCached(STREAK, Engage.streak).catch(() => {});
}
