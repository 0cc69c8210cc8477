import { boxCount } from './boxGrid';
import { type BoxesRoom, boardOf } from './boxesRoomRecord';

/** Best first. Whoever went out before the end stands below those who stayed, however many boxes they had. */
export function boxPlaces(room: Pick<BoxesRoom, 'size' | 'seats' | 'moves' | 'leaves'>): { id: string; rank: number; score: string }[] {
  const { n, score, out } = boardOf(room);
  const isOut = (seat: number) => out.includes(seat);
  const worth = (seat: number) => score[seat]! - (isOut(seat) ? n + 1 : 0);
  const order = room.seats.map((_, seat) => seat).sort((a, b) => worth(b) - worth(a));
  return order.map((seat) => ({
    id: room.seats[seat]!,
    rank: order.findIndex((other) => worth(other) === worth(seat)) + 1,
    score: isOut(seat) ? 'Out' : boxCount(score[seat]!),
  }));
}
