import type { RoomStatusInfo } from '@/games/rooms/roomRecords';
import type { Database } from '../database';
import { friendshipOf } from '../families/people/people';
import { isHere, knows } from './room';
import { loadRoom } from './roomStore';
import { squadFrom } from './squadStore';

/** Where a squad plays now that has left this room, for a friend who comes there too late. */
export function movedTo(db: Database, viewer: string, game: string, code: string): RoomStatusInfo['next'] {
  const left = loadRoom(db, code)?.room;
  if (left?.game !== game || knows(left, viewer) || left.removed.includes(viewer) || left.seats.some(isHere)) return undefined;
  const activity = squadFrom(db, code)?.activity;
  const next = activity && activity.code !== code && !activity.ended ? loadRoom(db, activity.code)?.room : undefined;
  if (!next || next.removed.includes(viewer)) return undefined;
  return next.seats.some((seat) => isHere(seat) && friendshipOf(db, viewer, seat.id) === 'friends') ? { game: activity!.game, code: next.code } : undefined;
}
