/*
 * Takes frames and points through the drawing's whole path without a screen: parsing, the store,
 * the joining into strokes and the look of the result.
 */
import { parseDrawStroke, type Segment } from './segments';
import { groupStrokes, groupStrokesFrom } from './strokeGroups';
import { inkOf, svgPath, widthOf } from './strokeLook';
import { applyCanvasFrame, createStrokeStore } from './strokeStore';

const seg = (id: number, p: number[], c = 0): Segment => ({ id, c, w: 1, p });

test('the store tells a change by identity, and a broken frame changes nothing', () => {
  const store = createStrokeStore();
  const heard = jest.fn();
  store.subscribe(heard);
  const say = (frame: Record<string, unknown>) => store.set((segs) => applyCanvasFrame(segs, frame));
  say({ type: 'DRAW_STROKE', s: seg(1, [0, 0, 5, 5]) });
  say({ type: 'DRAW_STROKE' });
  say({ type: 'DRAW_STROKE', s: { id: 1, p: [0, 'x'] } });
  say({ type: 'DRAW_REDO' });
  // The stroke without `s`, the one with a bad point and the redo without a list each gave back
  // the same array.
  expect(heard).toHaveBeenCalledTimes(1);
  say({ type: 'DRAW_REDO', segs: [seg(2, [1, 1]), seg(2, [2, 2])] });
  say({ type: 'DRAW_UNDO', id: 1 });
  expect(store.get()).toEqual([seg(2, [1, 1]), seg(2, [2, 2])]);
  say({ type: 'DRAW_SYNC' });
  expect(store.get()).toEqual([]);
});

test('segments join into strokes, the new ones alone when the drawing only grew', () => {
  const first = [seg(1, [0, 0, 10, 10], 3), seg(2, [50, 50])];
  const before = groupStrokesFrom(null, first);
  const more = [...first, seg(1, [10, 10, 20, 20], 5), seg(1, [90, 90])];
  const after = groupStrokesFrom(before, more);
  expect(after.groups).toEqual([seg(1, [0, 0, 10, 10, 20, 20, 90, 90], 3), seg(2, [50, 50])]);
  // Stroke 2 got nothing new, so its object is kept; stroke 1 was copied before it grew, which
  // leaves `before` intact.
  expect(after.groups[1]).toBe(before.groups[1]);
  expect(before.groups[0]!.p).toEqual([0, 0, 10, 10]);
  expect(groupStrokes(more)).toEqual(after.groups);
  // One segment is fewer than the four known, so the grouping starts afresh.
  expect(groupStrokesFrom(after, more.slice(1, 2)).groups).toEqual([seg(2, [50, 50])]);
});

test('paths, inks and widths', () => {
  // The last path bends at 100,0 and 100,100 and ends each curve halfway to the next point: (100 +
  // 100) / 2 and (0 + 100) / 2 give 100,50, which is 12.0 6.0 at this scale.
  expect([[1], [100, 254], [0, 0, 100, 100], [0, 0, 100, 0, 100, 100, 0, 100]].map((points) => svgPath(points, 0.12))).toEqual([
    '',
    'M12.0 30.5L12.1 30.5',
    'M0.0 0.0L12.0 12.0',
    'M0.0 0.0Q12.0 0.0 12.0 6.0Q12.0 12.0 6.0 12.0L0.0 12.0',
  ]);
  expect([inkOf(1), inkOf(12), inkOf(-1), widthOf(0, 360), widthOf(7, 1000)]).toEqual(['#FF4B4B', '#FFFDF7', '#14101C', 2.88, 18]);
});

test('a stroke from another phone is taken whole or not at all', () => {
  // Id, colour and width are each one too high and fall back to 0, 0 and 1, while the points, both
  // within 0 to 1000, are kept.
  expect(parseDrawStroke({ id: 1e9, c: 11, w: 4, p: [0, 1000] })).toEqual({ id: 0, c: 0, w: 1, p: [0, 1000] });
  for (const p of [[1, 2, 3], Array(162).fill(1), [1000.5, 1], [-1, 1], [], 'ink']) expect(parseDrawStroke({ p })).toBeNull();
});
