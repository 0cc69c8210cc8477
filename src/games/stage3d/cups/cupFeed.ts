import { shuffle } from '@/core/chance';

export const CUPS = 6;

/** What the board tells of its cups; times are milliseconds since the epoch, 0 for never. */
export interface CupFeed {
  /** 1 to 4. */
  level: number;
  /** 1 for each cup that is done. */
  used: Uint8Array;
  /** The cup that is lifted, or -1. */
  open: number;
  openAt: number;
  closedCup: number;
  closedAt: number;
  dealAt: number;
  /** The place from which each cup is shuffled to its own. */
  from: Int8Array;
  calm: boolean;
}

export const makeCupFeed = (level = 1): CupFeed => ({
  level,
  used: new Uint8Array(CUPS),
  open: -1,
  openAt: 0,
  closedCup: -1,
  closedAt: 0,
  dealAt: 0,
  from: Int8Array.from({ length: CUPS }, (_, i) => i),
  calm: false,
});

/** A new deal: the same for the same seed, and no cup stays where it was. */
export function dealFeed(feed: CupFeed, seed: number, now: number): void {
  let order = shuffle(CUPS, seed);
  for (let tries = 1; tries < 20 && order.some((from, i) => from === i); tries++) order = shuffle(CUPS, seed + tries * 7919);
  feed.from.set(order);
  feed.used.fill(0);
  feed.open = feed.closedCup = -1;
  feed.dealAt = now;
}

export function openFeed(feed: CupFeed, i: number, now: number): void {
  feed.open = i;
  feed.openAt = now;
}

export function closeFeed(feed: CupFeed, now: number): void {
  if (feed.open >= 0) {
    feed.used[feed.open] = 1;
    feed.closedCup = feed.open;
    feed.closedAt = now;
  }
  feed.open = -1;
}

export function markUsed(feed: CupFeed, used: readonly number[]): void {
  for (let i = 0; i < CUPS; i++) feed.used[i] = Number(used.includes(i));
}

export function dressFeed(feed: CupFeed, level: number, calm: boolean): void {
  feed.level = level;
  feed.calm = calm;
}
