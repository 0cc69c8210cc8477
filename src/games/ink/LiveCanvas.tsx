import { type ComponentProps, memo, useSyncExternalStore } from 'react';
import { DrawCanvas } from './DrawCanvas';
import type { StrokeStore } from './strokeStore';

type LiveCanvasProps = Omit<ComponentProps<typeof DrawCanvas>, 'segs'> & { store: StrokeStore };

/** A stroke redraws this and nothing around it. */
export const LiveCanvas = memo(function LiveCanvas({ store, ...canvas }: LiveCanvasProps) {
  const segs = useSyncExternalStore(store.subscribe, store.get, store.get);
  return <DrawCanvas {...canvas} segs={segs} />;
});
