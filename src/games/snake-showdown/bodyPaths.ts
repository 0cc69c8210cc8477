/*
 * Turns the newest snapshot into Skia paths for the bodies and sprite lists for the food. Each
 * snake keeps its current pair of paths and a pair for the moment before, and both must have the
 * same number of points to be blended. syncSnap does this once per snapshot and hands each slot to
 * `follow`, which owns the paths there and disposes of those no longer needed.
 */
import type { SkPath } from '@shopify/react-native-skia';
import type { ArenaAssets, BodyPaths } from './arenaAssets';
import { SPR, SPR_CORE } from './arenaArt';
import type { Feed } from './blend';
import type { SnakeSnap } from './snap';

/** The last points run thin. */
const THIN = 10;
/** A longer body is drawn through every second point, or fewer. */
const MOST = 85;

const drop = (path: SkPath | null): null => {
  'worklet';
  path?.dispose();
  return null;
};

function bodyOf({ sync }: ArenaAssets, { pts, so, sl }: SnakeSnap, i: number): SkPath {
  'worklet';
  const { builder } = sync;
  const from = so[i]! * 2;
  // The body ends one point inside the tail, so that no gap opens between them. With 100 points it
  // runs from 0 to 91 and the tail from 90 to 99.
  const count = sl[i]! - THIN + 2;
  // For 92 points the step is 2. Equal lengths give equal steps, which keeps the old and the new
  // path alike in build.
  const step = Math.ceil(count / MOST);
  builder.reset();
  builder.moveTo(pts[from]!, pts[from + 1]!);
  for (let k = step; k < count - 1; k += step) builder.lineTo(pts[from + 2 * k]!, pts[from + 2 * k + 1]!);
  builder.lineTo(pts[from + 2 * (count - 1)]!, pts[from + 2 * (count - 1) + 1]!);
  return builder.build();
}

/** Down one side of the tail and up the other. */
function tailOf({ sync }: ArenaAssets, { pts, so, sl, sr }: SnakeSnap, i: number): SkPath {
  'worklet';
  const { builder } = sync;
  const first = so[i]! + sl[i]! - THIN;
  builder.reset();
  for (let j = 0; j < 2 * THIN; j++) {
    const k = j < THIN ? j : 2 * THIN - 1 - j;
    const side = j < THIN ? 1 : -1;
    const at = 2 * (first + k);
    const before = 2 * (first + Math.max(0, k - 1));
    const after = 2 * (first + Math.min(THIN - 1, k + 1));
    const angle = Math.atan2(pts[after + 1]! - pts[before + 1]!, pts[after]! - pts[before]!) + (side * Math.PI) / 2;
    // Full width at the first two points, where the body overlaps, then narrowing to 0.18 at the
    // last.
    const wide = sr[i]! * (1 - (0.82 * Math.max(0, k - 1)) / (THIN - 2));
    const x = pts[at]! + wide * Math.cos(angle);
    const y = pts[at + 1]! + wide * Math.sin(angle);
    if (j === 0) builder.moveTo(x, y);
    else builder.lineTo(x, y);
  }
  builder.close();
  return builder.build();
}

function follow(assets: ArenaAssets, { a, b }: Feed, i: number, paths: BodyPaths, isNext: boolean): void {
  'worklet';
  drop(paths.oldBody);
  drop(paths.oldTail);
  const points = i < b.n && b.sl[i]! > THIN - 2 ? b.sl[i]! : 0;
  const knows = points > 0 && i < a.n && a.sal[i] === 1 && a.sl[i]! >= THIN - 1;
  if (knows && a.sl[i] === points) {
    // If the last synced snapshot is now `a`, its paths become the old pair without being rebuilt.
    // After a skipped snapshot they show another moment, so they are dropped and built from `a`.
    const reuse = isNext && paths.points === points;
    if (!reuse) {
      drop(paths.body);
      drop(paths.tail);
    }
    paths.oldBody = reuse ? paths.body : bodyOf(assets, a, i);
    paths.oldTail = reuse ? paths.tail : tailOf(assets, a, i);
  } else {
    drop(paths.body);
    drop(paths.tail);
    paths.oldBody = null;
    paths.oldTail = null;
  }
  paths.body = points > 0 ? bodyOf(assets, b, i) : null;
  paths.tail = points > 0 ? tailOf(assets, b, i) : null;
  paths.points = points;
}

/** Turns a new snapshot into paths and sprites, once; between two snapshots they are only blended. */
export function syncSnap(assets: ArenaAssets, feed: Feed): void {
  'worklet';
  const { sync } = assets;
  const { a, b } = feed;
  if (sync.of === b) return;
  // `sync.of` must still name the previous snapshot here; it is updated only after the loop.
  for (let i = 0; i < sync.bodies.length; i++) follow(assets, feed, i, sync.bodies[i]!, sync.of === a);
  sync.of = b;

  const { food } = b;
  for (const list of sync.places) list.length = 0;
  // Four numbers a sweet: x, y, radius and colour.
  for (let at = 0; at + 3 < food.length; at += 4) {
    const k = food[at + 3]! % sync.places.length;
    const places = sync.places[k]!;
    const place = sync.spare[k]![places.length];
    if (!place) continue;
    const size = food[at + 2]! / SPR_CORE;
    // The transform places the sprite's corner, hence the shift by half its size: radius 8 gives
    // scale 0.5 and a shift of 16.
    place.set(size, 0, food[at]! - (size * SPR) / 2, food[at + 1]! - (size * SPR) / 2);
    places.push(place);
  }
  // Each transform needs a source cell of its own, so both lists must be equally long.
  for (let k = 0; k < sync.places.length; k++) {
    const sources = sync.sources[k]!;
    while (sources.length > sync.places[k]!.length) sources.pop();
    while (sources.length < sync.places[k]!.length) sources.push(sync.cells[k]!);
  }
}
