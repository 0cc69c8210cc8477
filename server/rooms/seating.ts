import { entryOf } from './games';
import { hostOf, type Person, type Room, type Seat, withoutFillers } from './room';

/** Who sits down and who watches. `here` are those whose phones are on the line. */

type Places = Pick<Room, 'seats' | 'watchers'>;

/** As the host wants it, while the game can be played by so few. */
function sizeOf({ game, settings, roomSize }: Room): number {
  const [least, most] = entryOf(game, settings).rules.players;
  return roomSize && roomSize >= least ? roomSize : most;
}

const freeSeats = (room: Room): number => Math.max(0, sizeOf(room) - withoutFillers(room.seats).length);
export const isFree = (room: Room): boolean => freeSeats(room) > 0;

/** Bots only fill a lobby until people come: at a full table the last one stands up. */
export function makingWay(room: Room): Room {
  const bot = room.status === 'open' && !isFree(room) && room.seats.findLast(({ bot }) => bot);
  return bot ? { ...room, seats: room.seats.filter((seat) => seat !== bot) } : room;
}

/** Whether somebody who comes now finds a seat. */
export const hasPlace = (room: Room): boolean => isFree(makingWay(room));

export const asSeat = (person: Person): Seat => ({ ...person, bot: false, ready: false, awaySince: Date.now() });

/** Whoever gives up a seat and keeps the line open goes on watching. */
export const asWatcher = ({ id, name, avatar }: Seat, here: ReadonlySet<string>): Person[] => (here.has(id) ? [{ id, name, avatar }] : []);

/** Those who watched sit down, as far as there are seats; `but` doesn't. */
export function withWatchers(room: Room, here: ReadonlySet<string>, but?: string): Places {
  const coming = room.watchers.filter(({ id }) => here.has(id) && id !== but).slice(0, freeSeats(room));
  return {
    seats: [...room.seats, ...coming.map((person) => ({ ...asSeat(person), awaySince: null }))],
    watchers: room.watchers.filter((person) => !coming.includes(person)),
  };
}

/** After a match for which somebody waits, whoever came last makes way for them; after a draw, whoever has sat longest does. */
export function relieved(room: Room, here: ReadonlySet<string>): Room {
  if (isFree(room)) return room;
  const last = room.placed!.findLast(({ id, rank }) => rank > 1 && room.seats.some((seat) => seat.id === id));
  const out = room.seats.find(({ bot }) => bot) ?? room.seats.find(({ id }) => id === last?.id) ?? room.seats[0]!;
  const { seats, watchers } = withWatchers({ ...room, seats: room.seats.filter((seat) => seat !== out) }, here);
  if (seats.length < room.seats.length) return room;
  const next = { ...room, seats, watchers: [...watchers, ...asWatcher(out, here)] };
  return { ...next, hostId: hostOf(next) };
}

/** The table of the next match: everybody who has watched plays, as long as one of the last players stays. */
export function takingTurns(room: Room, here: ReadonlySet<string>): Room {
  const full = { ...room, ...withWatchers(room, here) };
  if (!room.placed || entryOf(room.game, room.settings).rules.audience) return full;
  const waiting = full.watchers.filter(({ id }) => here.has(id)).slice(0, room.seats.length - 1);
  return waiting.reduce((next) => relieved(next, here), full);
}
