import { clamp } from '@/core/clamp';

/** What the game tells of two people tapping to each other's heartbeat; times are milliseconds since the epoch, 0 for never. */
export interface HeartFeed {
  /** The latest beat of each. */
  a: number;
  b: number;
  /** How well they agree so far, 0 to 1. */
  sync: number;
  /** The final agreement of a finished round, or -1. */
  result: number;
  /** Nobody taps: both hearts beat by themselves. */
  idle: boolean;
  /** 1 to 4: the colours of the room. */
  level: number;
  calm: boolean;
}

export const makeHeartFeed = (): HeartFeed => ({ a: 0, b: 0, sync: 0, result: -1, idle: true, level: 1, calm: false });

/** The agreement from which the hearts glow. */
export const SYNC_GLOW = 0.65;

const throb = (t: number, fade: number) => (t < 0 ? 0 : t < 0.03 ? t / 0.03 : Math.exp((0.03 - t) / fade));

/** Lub-dub: how far a heart swells `t` seconds after its beat. */
export const beat = (t: number): number => (t < 0 || t > 0.7 ? 0 : clamp(throb(t, 0.09) + 0.55 * throb(t - 0.16, 0.08)));

export function idleBeat(clock: number, bpm: number, offset: number): number {
  const period = 60 / bpm;
  return beat((((clock + offset) % period) + period) % period);
}

/** Out of step the hearts stand apart and half turned away; in step they touch. */
export const gapFor = (sync: number): number => 2.25 - 1.5 * clamp(sync) ** 1.2;
export const turnFor = (sync: number): number => 0.42 * (1 - clamp(sync));

/** How strongly hearts glow that agree so well. */
export const glowFor = (sync: number): number => (sync < SYNC_GLOW ? 0 : Math.min(1, (sync - 0.5) / 0.35));

export function setHeartCalm(feed: HeartFeed, calm: boolean): void {
  feed.calm = calm;
}

/** The last round is forgotten; until the next one begins, both hearts go on by themselves. */
export function clearBeats(feed: HeartFeed): void {
  Object.assign(feed, { a: 0, b: 0, sync: 0, result: -1 });
}

export function startBeats(feed: HeartFeed): void {
  feed.idle = false;
}

export function feelBeat(feed: HeartFeed, who: 0 | 1, now: number, sync = feed.sync): void {
  if (who === 0) feed.a = now;
  else feed.b = now;
  feed.sync = sync;
}

export function endBeats(feed: HeartFeed, result: number): void {
  feed.idle = true;
  feed.result = result;
}
