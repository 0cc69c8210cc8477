import { isObject, type Raw } from '@/core/records/readers';
import type { SnakesLastMove, SnakesSettings } from './snakesRoom';

/** What everybody at the table sees of a match. */
export interface SnakesView {
  settings: SnakesSettings;
  seats: string[];
  pos: number[];
  /** Whose turn it is. */
  seat: number;
  /** That they have rolled in a row. */
  sixes: number;
  quit: string[];
  last: SnakesLastMove | null;
  /** Somebody has to roll before; null while nobody has to. */
  deadline: number | null;
}

/** Null in the lobby. */
export const toSnakesView = (raw: Raw): SnakesView | null =>
  Array.isArray(raw.seats) && Array.isArray(raw.pos) && isObject(raw.settings) ? (raw as unknown as SnakesView) : null;
