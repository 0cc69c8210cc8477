import { listed } from '@/core/listed';
import { allTied } from '@/games/results/allTied';
import type { RoomStatusInfo } from '@/games/rooms/roomRecords';
import type { Database } from '../database';
import { entryOf, expiryOf, isLive, titleOf } from './games';
import { isHere, isPlaying, knows, type Room } from './room';
import { loadRoom } from './roomStore';
import { squadDoor } from './squadStore';

const GONE: RoomStatusInfo = { status: 'expired', winner: null, member: false, watchable: false, mode: null, title: null };

/** All who share the first place, also those who have left the result. Where everybody does, nobody has won. */
function winnerOf({ placed, seats, known }: Room): string | null {
  if (!placed || allTied(placed)) return null;
  const people = [...seats, ...known];
  const names = placed.filter(({ rank }) => rank === 1).flatMap(({ id }) => people.find((person) => person.id === id)?.name ?? []);
  return listed(names) || null;
}

/** Nobody came too late for it. Two partners are on from the first minute, and play once they have met. */
const wasPlayed = ({ games, startsAt, seats }: Room, forTwo = false) => (forTwo ? seats.length === 2 : games > 0 || startsAt > 0);

/** A room from outside, as its invites and its door show it. */
export function roomGlance(db: Database, viewer: string, game: string, code: string): RoomStatusInfo {
  const squad = game === 'squad' ? squadDoor(db, code) : null;
  const stored = squad ? { room: squad, touched: 0 } : isLive(game) ? loadRoom(db, code) : undefined;
  if (!stored || stored.room.game !== game || stored.room.removed.includes(viewer)) return GONE;
  const { room, touched } = stored;
  const isOver = room.status === 'ended' || room.status === 'expired';
  const { mode, title } = titleOf(game, room.settings);
  // Two partners are in their match from the first minute; until the second has come, their door is open.
  const rules = squad ? null : entryOf(game, room.settings).rules;
  const waits = !isOver && !!rules?.forTwo && room.seats.length < 2;
  const isFresh = !!squad || Date.now() - touched < expiryOf(room);
  const hasClosed = room.status === 'expired' || (!isOver && !isFresh);
  const member = !hasClosed && knows(room, viewer);
  // While players still look at the result, a newcomer can wait with them for the next match.
  const gathers = room.status === 'ended' && isFresh && !member && room.seats.some(isHere);
  const closed = wasPlayed(room, rules?.forTwo) ? 'ended' : 'expired';
  const status = hasClosed ? closed : waits || gathers ? 'open' : room.status;
  return {
    status,
    winner: status === 'ended' ? winnerOf(room) : null,
    member,
    watchable: isPlaying(room) && !room.solo && !rules?.forTwo && room.seats.some(isHere),
    mode,
    title,
  };
}
