import { isObject, type Raw } from '@/core/records/readers';
import type { LudoLastMove } from './ludoRoom';
import type { LudoState } from './ludoRules';

/** What everybody at the table sees of a match. */
export interface LudoView {
  table: LudoState;
  /** By colour. */
  owners: (string | null)[];
  quit: string[];
  last: LudoLastMove | null;
  moved: LudoLastMove | null;
  legal: number[];
  /** Somebody has to act before; null while nobody has to. */
  deadline: number | null;
  /** The end of a quick game. */
  gameEndsAt: number | null;
  /** Its clock has ended it, not a token. */
  timeUpAt: number | null;
}

/** Null in the lobby. */
export const toLudoView = (raw: Raw): LudoView | null =>
  isObject(raw.table) && Array.isArray(raw.owners) ? (raw as unknown as LudoView) : null;
