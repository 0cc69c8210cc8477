/*
 * Turns a room's records into the short lines that players read: its title, the share message, the
 * score, the past games and the label for a rematch. The functions are pure and keep nothing
 * between calls. Where one takes `me`, the reader's id, the same room gives different words to
 * different readers. A null result means that there is no line to show.
 */
import { unitFor } from '@/core/play/pointsText';
import type { LiveBase } from '../arcade/live/liveBase';
import { roomShareMessage } from '../rooms/roomLinks';
import type { XoxRoom } from './xoxRoomRecord';
import { isXoxVariant, XOX_META, XOX_ROOM_TITLES, type XoxVariant } from './xoxVariants';

/**
 * Accepts anything, since a value that is no known variant falls back to the classic title.
 */
export const xoxRoomTitle = (v: unknown): string => XOX_ROOM_TITLES[isXoxVariant(v) ? v : 'classic'];

export const xoxShareMessage = (v: unknown, code: string, link: string, emoji = '❌'): string =>
  roomShareMessage({ title: xoxRoomTitle(v), emoji, code, link });

/** Shared cards ask whether one can beat it. */
export const winCount = (wins: number): string => `${wins} ${unitFor(wins, 'wins')}`;

/** How two players stand against each other; oneself comes first. */
export function xoxScoreline({ seats, players, draws }: Pick<XoxRoom, 'players' | 'draws'> & { seats: readonly [string | null, string | null] }, me: string): string | null {
  const [x, o] = seats;
  if (!x || !o) return null;
  // Only a reader who sits as O gets the order turned; a spectator sees X first. With seats `['a',
  // 'b']` and `me` as `'b'`, the wins of b come in front.
  const [first, second] = (o === me ? [o, x] : [x, o]).map((id) => players.find((player) => player.id === id));
  if (!first || !second) return null;
  const drawn = draws ? ` · ${draws} draw${draws === 1 ? '' : 's'}` : '';
  return `${first.id === me ? 'You' : first.name} ${first.wins} – ${second.wins} ${second.name}${drawn}`;
}

/** The latest games of the room, newest first. */
export function xoxGameNotes(
  { log, players }: Pick<XoxRoom, 'log'> & { players: readonly { id: string; name: string }[] },
  me: string,
  count = 5,
  boardName = (v: XoxVariant) => XOX_META[v].title,
): string[] {
  const nameOf = (id: string) => (id === me ? 'You' : (players.find((player) => player.id === id)?.name ?? 'Someone who left'));
  // The number is the place in the log, so it has to be given before the list is turned. With
  // seven games and a `count` of 5, the notes run from G7 down to G3.
  const notes = log.map(({ v, winner }, i) => `G${i + 1} · ${boardName(v)} · ${winner ? `${nameOf(winner)} won` : 'Draw'}`);
  return notes.reverse().slice(0, count);
}

export function xoxSwitchNote(switched: XoxRoom['switched'], players: XoxRoom['players'], me: string): string | null {
  if (!switched || switched.by === me) return null;
  const who = players.find(({ id }) => id === switched.by)?.name ?? 'The host';
  return `${who} switched to ${xoxRoomTitle(switched.v)}`;
}

/** What the result says of the game that has just ended. */
export function xoxHeadline({ end, seats, seated, former }: Pick<XoxRoom, 'end' | 'seats'> & Pick<LiveBase, 'seated' | 'former'>, me: string): string {
  // Whoever is seated now but had no seat in the ended game is still to come.
  const coming = seated.filter(({ id }) => !seats.includes(id));
  const [next] = coming;
  if (coming.some(({ id }) => id === me)) return 'You’re next';
  // Covers a draw and a missing `end` alike, so the lines below can rely on a winner.
  if (!end?.winner) return 'Nobody blinked';
  if (!seats.includes(me)) return next ? `${next.name} is next` : 'Who is next?';
  if (end.reason === 'forfeit') {
    // Whoever has left reads nothing here any more; the clock ends a game, too.
    if (end.winner !== me) return 'You took too long';
    return former.some(({ id }) => seats.includes(id)) ? 'The other one left' : 'They took too long';
  }
  if (end.winner === me) return 'Big brain energy';
  return next ? 'Winner stays on' : 'Run it back';
}

interface Rematch {
  iVoted: boolean;
  switchedByOther: boolean;
  otherVoted: boolean;
  title: string;
}

/**
 * The first match decides: one's own vote hides whatever the other has done, and a switch by the
 * other goes before their plain vote.
 */
export function xoxRematchLabel({ iVoted, switchedByOther, otherVoted, title }: Rematch): string {
  if (iVoted) return 'Waiting for them…';
  if (switchedByOther) return `Ready · play ${title}`;
  return otherVoted ? 'They want a rematch! Go' : `Rematch · ${title} (swap X/O)`;
}
