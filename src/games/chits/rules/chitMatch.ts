/*
 * Holds what the chit rooms share: the settings, the state a match opens with, the step to another
 * phase and the common part of the view. The helpers change nothing in place but return fields
 * that a room spreads over its own state. Timed steps go through phase, which counts turn up and
 * sets a new deadline; the rooms set the final phase themselves, with due null.
 */
import { oneOf } from '../../rooms/fields';
import type { Match, Player, Table } from '../../rooms/LiveGame';
import { noPoints, placed, type Points } from '../../rooms/matchScores';
import { CHIT_GAMES, THEMES, type ThemeId } from '../chitGames';
import type { ChitMode } from '../chitModes';
import type { ChitPhase } from '../chitState';

/** What all chit games keep. */
export interface ChitMatch extends Match {
  phase: ChitPhase;
  round: number;
  /** When the phase began. */
  phaseAt: number;
  score: Points;
}

export interface ChitSettings {
  rounds: number;
  theme: ThemeId;
}

export interface ChitPair {
  left: string;
  right: string;
}

export interface ChitBank {
  themes: Readonly<Record<ThemeId, readonly string[]>>;
  pairs: readonly ChitPair[];
  houseChits: Readonly<Record<string, readonly string[]>>;
}

export type ChitTable = Table<ChitSettings, ChitBank>;

export const chitSettings = (mode: ChitMode) => ({
  rounds: oneOf<number>(...CHIT_GAMES[mode].rounds),
  theme: oneOf<ThemeId>(...THEMES.map(({ id }) => id)),
});

/**
 * round starts at 0 because writing or dealing the first round counts it up; the pairs room sets 1
 * itself.
 */
export const opening = ({ players, now }: ChitTable) => ({ turn: 0, due: null, round: 0, phaseAt: now, score: noPoints(players) });

/** The next phase, with its clock. */
export const phase = <Phase extends ChitPhase>(state: ChitMatch, to: Phase, ms: number, { now }: { now: number }) => ({
  phase: to,
  turn: state.turn + 1,
  phaseAt: now,
  due: now + ms,
});

export const chitView = ({ phase: now, round, due, phaseAt, score }: ChitMatch, { players }: { players: readonly Player[] }) => ({
  round,
  endsAt: due ?? 0,
  phaseAt,
  seats: players.map(({ id }) => id),
  players: placed(score, players, now === 'final'),
});

export const chitLobby = (mode: ChitMode) => (settings: ChitSettings) => ({ mode, rounds: settings.rounds });
