import { type Feed, makeFeed, pushSnap } from '../blend';
import type { SnakeSnap } from '../snap';
import type { Prediction } from '../steering';

/** What the arena tells its 3D view. */
export interface Feed3D {
  feed: Feed;
  /** A shake that hasn't been seen yet, in points. */
  shake: number;
  calm: boolean;
  /** Where the own head looks by now. */
  pred: Prediction;
}

export const makeFeed3D = (): Feed3D => ({ feed: makeFeed(), shake: 0, calm: false, pred: { has: 0, a: 0, ta: 0, lat: 0 } });

export const pushSnap3D = ({ feed }: Feed3D, snap: SnakeSnap): void => pushSnap(feed, snap, Date.now());

export function addShake3D(told: Feed3D, amount: number): void {
  told.shake = Math.max(told.shake, amount);
}

export function tellWish({ pred }: Feed3D, angle: number): void {
  pred.ta = angle;
  pred.has = 1;
}

export function tellManner(told: Feed3D, calm: boolean, latency: number, steers: boolean): void {
  told.calm = calm;
  told.pred.lat = latency;
  if (!steers) told.pred.has = 0;
}
