import { HOP_MS, type PaceMarks, ROLL_MS } from '../tabletop/pacing';
import type { LudoLastMove } from './ludoRoom';

/** The beats of the latest roll or move. */
export function ludoPaceMarks({ kind, at, rollAt, path, landAt, until, again, passed }: LudoLastMove): PaceMarks {
  return { rollAt, moveAt: kind === 'roll' ? rollAt + ROLL_MS : at, walkEnd: at + path.length * HOP_MS, landAt, until, again, noMove: passed };
}
