import { TAU } from './arena';
import { emptySnap, type SnakeSnap } from './snap';

/** What is seen moves from `a` to `b`, from the time `t` on, within `dur` ms. Whatever comes early waits its turn. */
export interface Feed {
  a: SnakeSnap;
  b: SnakeSnap;
  t: number;
  dur: number;
  next: SnakeSnap[];
}

export const makeFeed = (): Feed => ({ a: emptySnap(), b: emptySnap(), t: 0, dur: 0, next: [] });

/** More than so many are no wait but a jam. */
const JAM = 3;
/** How much quicker a moment goes by while others wait. */
const HURRY = 0.8;

/** Goes on to the next snapshot once the last one has been reached: a restless line makes no restless snake. */
export function stepFeed(feed: Feed, now: number): void {
  'worklet';
  const { next } = feed;
  while (next.length > 0) {
    const end = feed.t + feed.dur;
    if (now < end && next.length < JAM) return;
    const snap = next.shift()!;
    feed.a = feed.b;
    feed.b = snap;
    feed.t = Math.max(snap.t, Math.min(end, now));
    feed.dur = snap.dur * (next.length > 0 ? HURRY : 1);
  }
}

/** Takes in what has just come, also while nobody looks: whoever looks again begins with the newest moments. */
export function pushSnap(feed: Feed, snap: SnakeSnap, now: number): void {
  'worklet';
  stepFeed(feed, now);
  feed.next.push(snap);
}

export function blendAt({ a, t, dur }: Feed, now: number): number {
  'worklet';
  return a.n === 0 ? 1 : Math.min(1, Math.max(0, (now - t) / Math.max(16, dur)));
}

const wasThere = ({ a }: Feed, i: number): boolean => {
  'worklet';
  return i < a.n && a.sal[i] === 1;
};

export function headX(feed: Feed, i: number, f: number): number {
  'worklet';
  const now = feed.b.sx[i]!;
  return wasThere(feed, i) ? feed.a.sx[i]! + (now - feed.a.sx[i]!) * f : now;
}

export function headY(feed: Feed, i: number, f: number): number {
  'worklet';
  const now = feed.b.sy[i]!;
  return wasThere(feed, i) ? feed.a.sy[i]! + (now - feed.a.sy[i]!) * f : now;
}

export function headA(feed: Feed, i: number, f: number): number {
  'worklet';
  const now = feed.b.sa[i]!;
  if (!wasThere(feed, i)) return now;
  const was = feed.a.sa[i]!;
  let turn = now - was;
  if (turn > Math.PI) turn -= TAU;
  if (turn < -Math.PI) turn += TAU;
  return was + turn * f;
}

/** Coordinate c, 0 for x and 1 for y, of a body's point. */
export function pt(feed: Feed, i: number, k: number, c: number, f: number): number {
  'worklet';
  const { a, b } = feed;
  const now = b.pts[(b.so[i]! + k) * 2 + c]!;
  if (!wasThere(feed, i) || k >= a.sl[i]!) return now;
  const was = a.pts[(a.so[i]! + k) * 2 + c]!;
  return was + (now - was) * f;
}

export function leaderOf(n: number, sal: Uint8Array, sm: Float64Array): number {
  'worklet';
  let best = -1;
  for (let i = 0; i < n; i++) if (sal[i] === 1 && (best < 0 || sm[i]! > sm[best]!)) best = i;
  return best;
}

/** Whom the camera follows: the own snake, else the heaviest, else nobody. */
export function followedBy({ n, me, sal, sm }: SnakeSnap): number {
  'worklet';
  if (me >= 0 && me < n && sal[me] === 1) return me;
  return leaderOf(n, sal, sm);
}
