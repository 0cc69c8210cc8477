import type { Segment } from './segments';
import type { Segments } from './strokeStore';

/** Segments joined into strokes, kept so that the next ones can be added to them. */
export interface StrokeGroups {
  segs: Segments;
  groups: readonly Segment[];
  /** Where a stroke stands in `groups`, by its id. */
  at: ReadonlyMap<number, number>;
}

/** A segment begins where the one before it ended. */
function joined(points: readonly number[], more: readonly number[]): number[] {
  const repeats = points.length > 1 && points.at(-2) === more[0] && points.at(-1) === more[1];
  return points.concat(repeats ? more.slice(2) : more);
}

/** Strokes that got nothing new stay the same objects. */
export function groupStrokesFrom(previous: StrokeGroups | null | undefined, segs: Segments): StrokeGroups {
  const known = previous?.segs ?? [];
  const n = known.length;
  const grew = previous && segs.length >= n && (n === 0 || (segs[0] === known[0] && segs[n - 1] === known[n - 1]));
  if (grew && segs.length === n) return { ...previous, segs };
  const groups = grew ? [...previous.groups] : [];
  const at = new Map(grew ? previous.at : []);
  for (const { id, c, w, p } of grew ? segs.slice(n) : segs) {
    const index = at.get(id);
    if (index === undefined) {
      at.set(id, groups.length);
      groups.push({ id, c, w, p: [...p] });
    } else groups[index] = { ...groups[index]!, p: joined(groups[index]!.p, p) };
  }
  return { segs, groups, at };
}

export const groupStrokes = (segs: Segments): readonly Segment[] => groupStrokesFrom(null, segs).groups;
