import { useMeLite } from '@/core/session/SessionProvider';
import { isRoomGame } from '@/nav/roomGames';
import { challengeLink } from '../boards/challengeLink';
import { gameRoute } from '../catalogue/gameRoute';
import { inviteUrl } from '../rooms/roomLinks';
import type { ResultShare } from './resultRecord';

export const scoreNumber = (score: ResultShare['score']): number | null => (typeof score === 'number' ? score : null);

/** A card that says "Join my room" must lead there. */
function roomLink({ gameId, code }: ResultShare): string | null {
  const [room = '', mode] = gameRoute(gameId).slice(1).split('?mode=');
  return code?.trim() && isRoomGame(room) ? inviteUrl(room, code.trim().toUpperCase(), false, mode) : null;
}

/** Where whoever sees a shared result ends up: in its room, or in the very game. */
export function useShareLink(result: ResultShare | null): string {
  const user = useMeLite()?.username ?? null;
  if (!result) return '';
  const hidden = result.privacy === 'private';
  return result.link || roomLink(result) || challengeLink(result.gameId, hidden ? null : scoreNumber(result.score), hidden ? null : user);
}
