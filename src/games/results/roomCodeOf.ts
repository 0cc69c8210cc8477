import type { ResultShare } from './resultRecord';

const ROOM_LINK = /^https?:\/\/[^/?#]+\/join\/([^/?#]+)\/([a-z\d]{4,8})(?:[/?#]|$)/i;

/** The code of the room that others can still join. */
export function roomCodeOf({ code }: Pick<ResultShare, 'code'>, link: string): string | null {
  const own = code?.trim().toUpperCase();
  if (own) return own;
  const [, game, linked] = ROOM_LINK.exec(link) ?? [];
  return linked && game !== 'challenge' ? linked.toUpperCase() : null;
}
