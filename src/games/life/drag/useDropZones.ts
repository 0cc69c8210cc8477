/*
 * Keeps track of the views that things can be dropped on and tells which one lies under a point.
 * Each target registers through the ref from zone(id), measure reads where the mounted ones stand
 * in the window, and hit looks the point up in those figures. The order matters: hit knows only
 * what the last measure reported, and before any measure it finds nothing.
 */
import { type ComponentRef, type Ref, useState } from 'react';
import type { View } from 'react-native';
import { type Zone, zoneAt } from './dropZones';

type Measured = ComponentRef<typeof View>;

/** `zone(id)` goes to the target's `ref`; measure when a drag begins, since a page moves. */
function createZones(slop: number) {
  const views = new Map<string, Measured>();
  const zones = new Map<string, Zone>();
  const refs = new Map<string, Ref<Measured>>();
  return {
    zone(id: string): Ref<Measured> {
      // The same id gets the same function back on each render. With a new one React would detach
      // the old ref and attach the new one each time.
      const known = refs.get(id);
      if (known) return known;
      const ref = (view: Measured | null) => {
        if (view) views.set(id, view);
        else views.delete(id);
      };
      refs.set(id, ref);
      return ref;
    },
    measure() {
      // The figures arrive through a callback, so they need not be there yet when measure returns.
      for (const [id, view] of views) view.measureInWindow((x, y, w, h) => zones.set(id, { id, x, y, w, h }));
    },
    // Figures of a view that has since unmounted stay in zones, so they are left out here.
    hit: (x: number, y: number) => zoneAt([...zones.values()].filter(({ id }) => views.has(id)), x, y, slop),
  };
}

export function useDropZones(slop = 14) {
  // Created once per component: the registered views survive a render, and a later change of slop
  // has no effect.
  const [zones] = useState(() => createZones(slop));
  return zones;
}
