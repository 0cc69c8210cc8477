import { oneOf } from '../rooms/fields';
import type { Match, Player, Table } from '../rooms/LiveGame';
import { modeMeta, type PartyModeId, type PartyPhase } from './partyModes';

type Points = Record<string, number>;

/** What all games of a party room keep. */
export interface PartyMatch extends Match {
  phase: PartyPhase;
  round: number;
  score: Points;
  /** What the round just played was worth. */
  gained: Points | null;
}

export interface PartySettings {
  rounds: number;
  secs: number;
}

export type PartyTable<Bank, Settings extends PartySettings = PartySettings> = Table<Settings, Bank>;

export function partySettings(mode: PartyModeId) {
  const { rounds, secs } = modeMeta(mode);
  return { rounds: oneOf<number>(...rounds), secs: { ...oneOf<number>(...secs), first: secs[1] } };
}

export const opening = (players: readonly Player[]) => ({
  turn: 0,
  due: null,
  round: 0,
  score: Object.fromEntries(players.map(({ id }) => [id, 0])),
  gained: null,
});

export const scores = ({ score }: PartyMatch) =>
  Object.entries(score).map(([id, points]) => ({ id, score: points })).sort((a, b) => b.score - a.score); // prettier-ignore

export const plus = (points: Points, id: string, more: number): Points => ({ ...points, [id]: (points[id] ?? 0) + more });

export const sum = (a: Points, b: Points): Points => Object.entries(b).reduce((all, [id, more]) => plus(all, id, more), a);

/** Whoever comes in the middle starts from nothing. */
export const seated = <State extends PartyMatch>(state: State, who: string): State => ({ ...state, score: { [who]: 0, ...state.score } });

/** Nobody waits for those who are away. */
export const allIn = (players: readonly Player[], done: readonly string[]): boolean => players.every(({ id, away }) => away || done.includes(id));

/** What every phone sees of a party game; in the end the best come first. */
export function partyView(state: PartyMatch, { players, settings }: { players: readonly Player[]; settings: PartySettings }) {
  const order = scores(state);
  const ranked = players.map(({ id }) => {
    const score = state.score[id] ?? 0;
    return { id, score, rank: 1 + order.filter((other) => other.score > score && players.some((player) => player.id === other.id)).length };
  });
  return {
    round: state.round,
    totalRounds: settings.rounds,
    endsAt: state.due ?? 0,
    players: state.phase === 'final' ? ranked.sort((a, b) => a.rank - b.rank) : ranked,
  };
}

export const partyLobby = (mode: PartyModeId) => (settings: PartySettings) => ({ mode, totalRounds: settings.rounds });
