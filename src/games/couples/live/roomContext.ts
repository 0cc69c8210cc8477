/*
 * Gathers what the room's views share and turns ids into names, with a neutral wording for anyone
 * who isn't among the partners.
 */
import type { Raw } from '@/core/records/readers';
import { TG_META } from '../rules/togetherGames';
import { gameName } from './liveGames';
import type { CouplesPartner, CouplesRoom } from './protocol';

/** What every view of the room gets. */
export interface CouplesRoomContext {
  v: CouplesRoom;
  myId: string;
  me: CouplesPartner | null;
  /**
   * Null while `partners` lists nobody but this phone's user; `pname` is then `UNNAMED`.
   */
  partner: CouplesPartner | null;
  pname: string;
  isHost: boolean;
  /** False when the line is down; the user has been told. */
  tx: (frame: Raw) => boolean;
}

export const UNNAMED = 'your partner';

export function contextOf(v: CouplesRoom, myId: string, tx: CouplesRoomContext['tx']): CouplesRoomContext {
  const partner = v.partners.find(({ id }) => id !== myId) ?? null;
  return { v, myId, me: v.partners.find(({ id }) => id === myId) ?? null, partner, pname: partner?.name ?? UNNAMED, isHost: v.hostId === myId, tx };
}

/**
 * An empty seat has a null id, which matches no partner, so it gets `other` as well.
 */
export const nameOf = ({ partners }: Pick<CouplesRoom, 'partners'>, id: string | null, other = UNNAMED): string => partners.find((one) => one.id === id)?.name ?? other;

/** In the order of their seats. */
export const seatNames = (v: CouplesRoom): [string, string] => [nameOf(v, v.seats[0]), nameOf(v, v.seats[1])];

/**
 * `tgGame` has to be asked first: `toCouplesRoom` sets `game` to `daily` for any id outside the
 * live games, so `gameName` alone could name the wrong one.
 */
export const titleOf = ({ tgGame, game, deck }: CouplesRoom): string => (tgGame ? TG_META[tgGame].name : gameName(game, deck?.title));
