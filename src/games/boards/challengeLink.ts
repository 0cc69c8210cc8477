import { WEB_URL } from '@/core/rest/request';
import { buildChallengeLink } from '../catalogue/challenge';

/** Dares whoever opens it to play that game, and to beat the score if there is one. */
export const challengeLink = (gameId: string, score: number | null, user: string | null): string =>
  buildChallengeLink(WEB_URL, gameId, score, user);
