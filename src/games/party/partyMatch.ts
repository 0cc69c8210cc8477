import { oneOf } from '../rooms/fields';
import type { Match, Player, Table } from '../rooms/LiveGame';
import { noPoints, placed, type Points } from '../rooms/matchScores';
import { modeMeta, type PartyModeId, type PartyPhase } from './partyModes';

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

export const opening = (players: readonly Player[]) => ({ turn: 0, due: null, round: 0, score: noPoints(players), gained: null });

/** What every phone sees of a party game; in the end the best come first. */
export const partyView = ({ phase, round, due, score }: PartyMatch, { players, settings }: { players: readonly Player[]; settings: PartySettings }) => ({
  round,
  totalRounds: settings.rounds,
  endsAt: due ?? 0,
  players: placed(score, players, phase === 'final'),
});

/** What has been played, once nothing of it is a secret. */
export const playedCards = ({ phase }: PartyMatch, cards: readonly { prompt: string; answer: string }[]) => (phase === 'final' ? { cards } : {});

export const partyLobby = (mode: PartyModeId) => (settings: PartySettings) => ({ mode, totalRounds: settings.rounds });
