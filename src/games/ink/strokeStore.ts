/*
 * Keeps the segments of one drawing in a list that is replaced, not changed in place, and works
 * out the next list from a frame of the room. A frame's result goes through `set`, which compares
 * by identity: the same array back means silence, a new one means every subscriber is told.
 */
import { createListeners } from '@/core/createListeners';
import { isRecord } from '@/core/records/readers';
import type { Raw } from '@/core/records/readers';
import { parseDrawStroke, type Segment } from './segments';

export type Segments = readonly Segment[];

/** The drawing in its order of arrival. Only the canvas listens to it. */
export function createStrokeStore() {
  const changes = createListeners();
  let segs: Segments = [];
  return {
    get: () => segs,
    set(next: Segments | ((current: Segments) => Segments)) {
      const wanted = typeof next === 'function' ? next(segs) : next;
      if (wanted === segs) return;
      segs = wanted;
      changes.emit();
    },
    subscribe: (listener: () => void) => changes.subscribe(listener),
  };
}

export type StrokeStore = ReturnType<typeof createStrokeStore>;

const parsed = (value: unknown): Segment[] => (Array.isArray(value) ? value.flatMap((item) => parseDrawStroke(item) ?? []) : []);

/** The drawing after what the room said about it. */
export function applyCanvasFrame(segs: Segments, frame: Raw): Segments {
  switch (frame.type) {
    case 'DRAW_STROKE': {
      // A stroke that fails to parse gives back the same array, so the canvas isn't drawn again
      // for it.
      const s = isRecord(frame.s) ? parseDrawStroke(frame.s) : null;
      return s ? [...segs, s] : segs;
    }
    case 'DRAW_UNDO':
      return segs.filter(({ id }) => id !== frame.id);
    case 'DRAW_REDO':
      return Array.isArray(frame.segs) ? [...segs, ...parsed(frame.segs)] : segs;
    case 'DRAW_CLEAR':
      return [];
    case 'DRAW_SYNC':
      // A sync replaces everything; without a list it leaves an empty drawing.
      return parsed(frame.segs);
    default:
      return segs;
  }
}
