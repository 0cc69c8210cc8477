/*
 * Writes rooms of Guess Anything into the database: two finished games with their results, and,
 * when residents are switched on, invites to zoya and a room where friends wait for her. `play`
 * builds on `keepRoom`, while `call` writes an invite together with the chat message that carries
 * it. Both take how long ago something was, measured from one shared `now`, so that rooms, results
 * and invites fit together.
 */
import { guessSettings } from '@/games/guess/guessRoom';
import { firstOf } from '@/games/rooms/fields';
import { DAY_MS, HOUR_MS } from '@/core/time';
import { type Database, sql } from '../database';
import { chatOf } from '../families/chat/directMessages';
import { RESIDENTS } from '../rooms/invites';
import { newRoom, type Room, type Seat } from '../rooms/room';
import type { Random } from './random';

interface Player {
  id: string;
  username: string;
}

/** How long the first invite waits for somebody who starts the town and looks around. */
const PATIENCE_MS = 30 * DAY_MS;

/** Guess Anything was played lately, and where people live with the town, a friend sits in a room and waits. */
export function fillRooms(db: Database, random: Random, named: (username: string) => Player): void {
  const now = Date.now();
  const [zoya, kabir, meher, joel] = ['zoya', 'kabir', 'meher', 'joel'].map(named) as [Player, Player, Player, Player];

  // The first player is the host. A negative `ago` puts the room's time into the future.
  function keepRoom(code: string, packId: string, players: Player[], ago: number, room: Partial<Room>): void {
    const seats = players.map(({ id, username }): Seat => ({ id, name: username, avatar: null, bot: false, resident: true, ready: true, awaySince: null }));
    // `room` is spread last, so what the caller gives wins over the new room and the fields before
    // it; `{}` leaves the room as new.
    const whole: Room = {
      ...newRoom({ code, game: 'guess', hostId: players[0]!.id, settings: { ...firstOf(guessSettings), packId }, solo: false }),
      seats,
      known: seats.map(({ id, name, avatar }) => ({ id, name, avatar })),
      seq: 1,
      ...room,
    };
    db.run(sql`insert into rooms values (${code}, 'guess', ${whole.status}, ${JSON.stringify(whole)}, ${now - ago})`);
  }

  function play(code: string, packId: string, ago: number, ...players: Player[]): void {
    // The order of the players is the result: with three of them the scores are 900, 760 and 620.
    const placed = players.map(({ id }, i) => ({ id, rank: i + 1, score: 900 - i * 140, bot: false }));
    keepRoom(code, packId, players, ago, { status: 'ended', games: 1, placed });
    const match = random.id();
    db.run(sql`insert into room_matches (id, room, number, game, booked, settings, at)
      values (${match}, ${code}, 1, 'guess', 'guess', ${JSON.stringify({ packId })}, ${new Date(now - ago).toISOString()})`);
    for (const { id, rank, score } of placed) db.run(sql`insert into room_match_people values (${match}, ${id}, ${rank}, ${score})`);
  }

  function call(code: string, packId: string, from: Player, ago: number, lasts: number): void {
    // `lasts` counts from the sending, not from now. Sent 21 hours ago for one hour, an invite ran
    // out 20 hours ago.
    const [id, at, expires] = [random.id(), new Date(now - ago).toISOString(), new Date(now - ago + lasts).toISOString()];
    db.run(sql`insert into room_invites values (${id}, 'guess', ${code}, ${from.id}, ${zoya.id}, 'pending', ${at}, ${expires})`);
    // The same id, code and expiry as in the invite's own row, so that the message in the chat
    // points to it.
    const invite = { id, game: 'guess', code, title: 'Guess Anything', emoji: '🤔', expiresAt: expires };
    db.run(sql`insert into messages (id, chat, sender, content, media_meta, created_at, delivered_at)
      values (${random.id()}, ${chatOf(from.id, zoya.id)}, ${from.id}, ${`🤔 Guess Anything? Room ${code}`}, ${JSON.stringify({ invite })}, ${at}, ${at})`);
  }

  play('CHAKNA', 'india', 20 * HOUR_MS, kabir, zoya, meher);
  play('JHAKAS', 'office', 3 * DAY_MS, zoya, joel);
  // Without residents the town has its past games, but no invites and nobody who waits.
  if (!RESIDENTS.on) return;
  // Sent an hour before the time of the finished CHAKNA game, and run out just then.
  call('CHAKNA', 'india', kabir, 21 * HOUR_MS, HOUR_MS);
  call('BAKWAS', 'office', joel, 4 * DAY_MS, HOUR_MS);
  // Its time lies 30 days ahead, about as long as the invite below stays open, so by that time the
  // room isn't older than its invite.
  keepRoom('MASALA', 'college', [meher, joel], -PATIENCE_MS, {});
  call('MASALA', 'college', meher, HOUR_MS, PATIENCE_MS);
}
