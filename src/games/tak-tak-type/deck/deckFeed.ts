/*
 * Carries strikes from the round to the deck through one object changed in place. deckStrike and
 * deckState write it; the deck drains the ring with popDeckEv and turns the stored times into
 * depth, flash and glow with the functions at the end. Those work on time differences, so writer
 * and reader need the same clock.
 */
import { TAK_ROWS } from '../takKeys';
import type { TakEvent } from '../takRules';

/** What the round tells of its strikes. Plain numbers in place: the deck reads them in every frame. Times are milliseconds, 0 for never. */

const KEY_ORDER = `${TAK_ROWS.join('')} `;
export const KEYS = KEY_ORDER.length;
/**
 * An empty key needs its own case, since indexOf('') is 0 and would mean Q.
 */
const keyIndex = (key: string): number => (key ? KEY_ORDER.indexOf(key.toUpperCase()) : -1);

export const DK_HIT = 1;
export const DK_MISS = 2;
export const DK_LINE = 3;
const EV_CAP = 16;

export interface DeckFeed {
  press: number[];
  miss: number[];
  expected: number;
  mult: number;
  multAt: number;
  /** A ring of three numbers each: what, which key, when. */
  ev: number[];
  evHead: number;
  evTail: number;
  calm: boolean;
}

const zeros = (length: number) => Array.from({ length }, () => 0);
export const makeDeckFeed = (): DeckFeed => ({ press: zeros(KEYS), miss: zeros(KEYS), expected: -1, mult: 1, multAt: 0, ev: zeros(3 * EV_CAP), evHead: 0, evTail: 0, calm: false });

function push(feed: DeckFeed, what: number, key: number, now: number): void {
  const at = 3 * (feed.evHead++ % EV_CAP);
  feed.ev[at] = what;
  feed.ev[at + 1] = key;
  feed.ev[at + 2] = now;
  // Head and tail keep counting up and are wrapped on access. After 18 unread events head is 18
  // and tail moves to 2, so the oldest two are lost.
  feed.evTail = Math.max(feed.evTail, feed.evHead - EV_CAP);
}

export function deckStrike(feed: DeckFeed, key: string, event: TakEvent, now: number): void {
  const i = keyIndex(key);
  if (i < 0 || event === 'ignored') return;
  feed.press[i] = now;
  if (event === 'miss') {
    feed.miss[i] = now;
    push(feed, DK_MISS, i, now);
    return;
  }
  push(feed, DK_HIT, i, now);
  if (event === 'line') push(feed, DK_LINE, i, now);
}

export function deckState(feed: DeckFeed, expected: string, mult: number, now: number): void {
  feed.expected = keyIndex(expected);
  // Compared before mult is overwritten; a falling multiplier starts no flare.
  if (mult > feed.mult) feed.multAt = now;
  feed.mult = mult;
}

export function setDeckCalm(feed: DeckFeed, calm: boolean): void {
  feed.calm = calm;
}

export function popDeckEv(feed: DeckFeed, out: number[]): boolean {
  if (feed.evTail >= feed.evHead) return false;
  const at = 3 * (feed.evTail++ % EV_CAP);
  for (let k = 0; k < 3; k++) out[k] = feed.ev[at + k]!;
  return true;
}

/** Down at once, then a bounce. */
export function pressDepth(t: number, calm: boolean): number {
  if (calm || t < 0 || t > 600) return 0;
  if (t <= 40) return t / 40;
  // Crosses zero near 100 ms and goes negative, so the key rises above its rest before it settles.
  return Math.exp((40 - t) / 70) * Math.cos((t - 40) / 38);
}

export const missFlash = (t: number): number => (t >= 0 && t < 220 ? 1 - t / 220 : 0);

export function comboGlow({ mult, multAt }: DeckFeed, now: number): number {
  const rise = multAt > 0 ? Math.max(0, 1 - (now - multAt) / 400) : 0;
  return Math.min(1, Math.min(1, Math.max(0, (mult - 1) / 3)) + 0.5 * rise);
}
