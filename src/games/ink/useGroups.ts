/*
 * Remembers the last grouping for as long as the component is mounted, so a drawing that only grew
 * costs the new segments and not the whole list.
 */
import { useState } from 'react';
import type { Segment } from './segments';
import { groupStrokesFrom, type StrokeGroups } from './strokeGroups';
import type { Segments } from './strokeStore';

function createFold() {
  let last: StrokeGroups | null = null;
  return (segs: Segments): readonly Segment[] => (last = groupStrokesFrom(last, segs)).groups;
}

/** Folds in what is new since the last drawing. */
export function useGroups(segs: Segments): readonly Segment[] {
  const [fold] = useState(createFold);
  return fold(segs);
}
