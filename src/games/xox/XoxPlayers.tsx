/*
 * Maps each player to a plate with name, face, score, spoken label and a small mark in their
 * colour. The badge is keyed by its mark, so it is mounted and drawn afresh when a player changes
 * from X to O.
 */
import type { DuelFace } from '../arcade/duel/duelFaces';
import { DuelPlates } from '../arcade/duel/DuelPlates';
import { Mark, XOX_COLORS } from './Mark';
import type { Side } from './xoxRules';

interface XoxPlayer {
  name: string;
  face: DuelFace;
  mark: Side;
  wins: number;
  /** It is their turn. */
  moves: boolean;
}

/** Who plays which mark, and how often each has won. */
export const XoxPlayers = ({ players }: { players: readonly XoxPlayer[] }) => (
  <DuelPlates
    players={players.map(({ name, face, mark, wins, moves }) => ({
      name,
      face,
      moves,
      color: XOX_COLORS[mark],
      score: wins,
      spoken: `${name}, ${mark === 0 ? 'X' : 'O'}, ${wins} won`,
      badge: <Mark key={mark} mark={mark} size={18} color={XOX_COLORS[mark]} />,
    }))}
  />
);
