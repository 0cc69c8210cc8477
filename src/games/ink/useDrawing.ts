import { useCallback, useEffect, useRef, useState } from 'react';
import { num, type Raw } from '@/core/records/readers';
import { haptic } from '@/ui/touch/haptic';
import { applyCanvasFrame, createStrokeStore, type Segments } from './strokeStore';
import { drawStrokeIds, type Segment } from './segments';

const UNDONE = 20;

interface Drawing {
  /** The number of the drawing, 0 while there is none. */
  canvas: number;
  draws: boolean;
  send: (frame: Raw) => boolean;
}

const keyOf = ({ id, p }: Segment) => `${id}/${p.join()}`;

/** The drawing on this phone: what the room says about it, and what the drawer does to it. */
export function useDrawing({ canvas, draws, send }: Drawing) {
  const [store] = useState(createStrokeStore);
  const current = useRef(0);
  /** Newest last. */
  const [undone, setUndone] = useState<readonly Segments[]>([]);

  const begin = useCallback(
    (next: number) => {
      if (next === current.current) return;
      current.current = next;
      store.set([]);
      setUndone([]);
    },
    [store],
  );
  useEffect(() => begin(canvas), [begin, canvas]);

  /** The whole drawing comes whenever the line opens. What the drawer drew without a line goes out then. */
  function sync(frame: Raw): void {
    begin(num(frame.canvas));
    const before = store.get();
    const room = applyCanvasFrame(before, frame);
    const known = new Set(room.map(keyOf));
    const missing = draws ? before.filter((segment) => !known.has(keyOf(segment))) : [];
    store.set([...room, ...missing]);
    // What was taken back without a line stands again, and the room knows nothing to bring back.
    setUndone([]);
    for (const s of missing) send({ type: 'stroke', s });
  }

  return {
    store,
    begin,
    canRedo: undone.length > 0,
    onFrame(frame: Raw) {
      if (frame.type === 'DRAW_SYNC') sync(frame);
      else if (num(frame.canvas) === current.current) store.set((segs) => applyCanvasFrame(segs, frame));
    },
    add(segment: Segment) {
      store.set((segs) => [...segs, segment]);
      setUndone((strokes) => (strokes.length ? [] : strokes));
      send({ type: 'stroke', s: segment });
    },
    undo() {
      const segs = store.get();
      const last = drawStrokeIds(segs).at(-1);
      if (last === undefined) return;
      haptic.tap();
      setUndone((strokes) => [...strokes, segs.filter(({ id }) => id === last)].slice(-UNDONE));
      store.set(segs.filter(({ id }) => id !== last));
      send({ type: 'undo' });
    },
    redo() {
      const stroke = undone.at(-1);
      if (!stroke) return;
      haptic.tap();
      setUndone(undone.slice(0, -1));
      store.set((segs) => [...segs, ...stroke]);
      send({ type: 'redo' });
    },
    clear() {
      if (!store.get().length) return;
      haptic.tap();
      store.set([]);
      setUndone([]);
      send({ type: 'clear' });
    },
  };
}
