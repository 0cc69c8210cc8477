import { isRecord } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';
import { encodeMoves } from './boxLink';
import type { BoxesState } from './boxRules';

const SENT = 'arcade.boxes.sent';
const KEPT = 20;

const keyOf = ({ n, moves }: BoxesState) => `${n}:${encodeMoves(moves)}`;

function sent(): [string, unknown][] {
  const stored = readJson(SENT);
  return isRecord(stored) ? Object.entries(stored) : [];
}

/** Whoever sends a link and opens it again stays who they were. */
export function rememberSeat(game: BoxesState, seat: 0 | 1): void {
  const others = sent().filter(([key]) => key !== keyOf(game));
  writeJson(SENT, Object.fromEntries([...others, [keyOf(game), seat]].slice(-KEPT)));
}

/** Who opens a game: the one to move, or after its last line the one who didn't draw it. */
export function linkSeat(game: BoxesState): 0 | 1 {
  const own = sent().find(([key]) => key === keyOf(game))?.[1];
  if (own === 0 || own === 1) return own;
  const { turn, done } = game;
  if (!done) return turn;
  return turn === 0 ? 1 : 0;
}
