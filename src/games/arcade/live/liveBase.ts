import { list, num, type Raw, texts } from '@/core/records/readers';
import type { LobbyPlayer } from '../../rooms/lobby/lobbyRules';
import { toLobbyPlayers } from '../../rooms/lobby/toLobbyPlayers';

/** What the screen of every live board needs besides the game's own record. */
export interface LiveBase {
  hostId: string;
  phase: 'lobby' | 'play' | 'over';
  serverNow: number;
  /** Matches played here. */
  games: number;
  startsAt: number;
  /** Names the turn that a move is for. */
  turnSeq: number;
  rematch: string[];
  seated: LobbyPlayer[];
  watching: LobbyPlayer[];
  /** Those who have left. */
  former: LobbyPlayer[];
}

export function toLiveBase({ players, former, startsAt, turnSeq, rematch }: Raw): Pick<LiveBase, 'startsAt' | 'turnSeq' | 'rematch' | 'seated' | 'watching' | 'former'> {
  const people = toLobbyPlayers(players);
  const watchers = new Set(list(players, ({ id, watching }) => (watching === true ? id : null)));
  return {
    startsAt: num(startsAt),
    turnSeq: num(turnSeq),
    rematch: texts(rematch),
    seated: people.filter(({ id }) => !watchers.has(id)),
    watching: people.filter(({ id }) => watchers.has(id)),
    former: toLobbyPlayers(former),
  };
}

interface People {
  players: readonly { id: string; name: string }[];
  former: readonly { id: string; name: string }[];
}

/** What a live board calls whoever plays or has played. */
export const nameIn = ({ players, former }: People, id: string | null, me: string): string =>
  id === me ? 'You' : ([...players, ...former].find((player) => player.id === id)?.name ?? 'Left');

/** Whether everybody waits for a phone that has gone silent. */
export const isSilent = ({ seated }: Pick<LiveBase, 'seated'>, id: string | null): boolean => seated.some((player) => player.id === id && player.online === false);
