import { isObject, isRecord } from './readers';

export const DAILY_ROAST_CAP = 5;

/** The roasts that the signed-in user may still send today. */
export interface RoastQuota {
  cap: number;
  used: number;
  left: number;
  /** Roasts received that wait for a reply. */
  unanswered: number;
  /** The server asks to answer those first. */
  nudge: boolean;
}

/** A number however it was sent; nothing at all counts as 0. */
export function count(value: unknown, fallback: number): number {
  const read = isObject(value) ? NaN : Number(value);
  return Number.isFinite(read) ? read : fallback;
}

export function parseQuota(raw: unknown): RoastQuota | null {
  if (!isRecord(raw)) return null;
  return {
    cap: count(raw.cap, DAILY_ROAST_CAP),
    used: count(raw.used, 0),
    left: Math.max(0, count(raw.left, DAILY_ROAST_CAP)),
    unanswered: count(raw.unanswered, 0),
    nudge: raw.nudge === true,
  };
}
