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

/** Who opens a game: the one to move. After its last line it is whoever sent it before the last turn; others only look. */
export function linkSeat(game: BoxesState): 0 | 1 | null {
  const { turn, done, moves, lines } = game;
  const own = sent().find(([key]) => key === keyOf(game))?.[1];
  if (own === 0 || own === 1) return own;
  if (!done) return turn;
  const other = turn === 0 ? 1 : 0;
  const lastTurn = moves.findLastIndex((line) => lines[line] !== turn) + 1;
  const before = keyOf({ ...game, moves: moves.slice(0, lastTurn) });
  return sent().some(([key, seat]) => key === before && seat === other) ? other : null;
}
