import type { RoomEvent } from '../rooms/frames';
import type { Player } from '../rooms/LiveGame';

/** Bots play for those who have gone, or only sit there. */
export interface StandIns {
  /** Those for whom a bot plays. */
  quit: string[];
  /** Turns in a row that somebody let pass. */
  missed: Record<string, number>;
}

const MISSES = 2;
const AWAY_SECS = 6;

export const isPlayedFor = ({ quit }: StandIns, id: string, players: readonly Player[]): boolean =>
  quit.includes(id) || (players.find((player) => player.id === id)?.bot ?? true);

/** How long a turn of theirs is: nobody waits long for whoever is away. */
export const turnMs = (secs: number, id: string, players: readonly Player[]): number =>
  1000 * (players.find((player) => player.id === id)?.away ? Math.min(AWAY_SECS, secs) : secs);

/** Somebody acts in person: the bot leaves their seat, and what they missed is forgotten. */
export const present = <State extends StandIns>(state: State, who: string): State => ({
  ...state,
  quit: state.quit.filter((id) => id !== who),
  missed: { ...state.missed, [who]: 0 },
});

export function replaced<State extends StandIns>(state: State, who: string, event: (event: RoomEvent) => void): State {
  event({ type: 'BOT_TOOK_OVER', id: who });
  return { ...state, quit: [...state.quit, who] };
}

/** A turn has run out. After the second one in a row a bot takes the seat. */
export function passedOver<State extends StandIns>(state: State, who: string, event: (event: RoomEvent) => void): State {
  const missed = (state.missed[who] ?? 0) + 1;
  const next = { ...state, missed: { ...state.missed, [who]: missed } };
  return missed >= MISSES ? replaced(next, who, event) : next;
}

/** A bot that came in first for somebody who has left takes no win from those who stayed. */
export function amongThoseHere<Score extends { id: string }>(scores: Score[], players: readonly Player[]): Score[] {
  const here = scores.filter(({ id }) => players.some((player) => player.id === id));
  return here.length > 1 ? here : scores;
}
