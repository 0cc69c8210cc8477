import { useMeLite } from '@/core/session/SessionProvider';
import { challengeLink } from '../boards/challengeLink';
import type { ResultShare } from './resultRecord';

export const scoreNumber = (score: ResultShare['score']): number | null => (typeof score === 'number' ? score : null);

/** Where whoever sees a shared result ends up: in its room, or in the very game. */
export function useShareLink(result: ResultShare | null): string {
  const user = useMeLite()?.username ?? null;
  if (!result) return '';
  if (result.link) return result.link;
  const hidden = result.privacy === 'private';
  return challengeLink(result.gameId, hidden ? null : scoreNumber(result.score), hidden ? null : user);
}
