import type { ReactNode } from 'react';
import { shallow } from 'zustand/shallow';
import { createListeners } from '@/core/createListeners';

export interface OverlayEntry {
  id: string;
  node: ReactNode;
  /** Draws a black backdrop behind the content. */
  opaque: boolean;
  /** Whatever lies below it is out of reach. */
  modal: boolean;
  /** Otherwise it waits, out of sight. */
  inFront: boolean;
}

export interface OverlayLayer {
  upsert: (entry: OverlayEntry) => void;
  remove: (id: string) => void;
  subscribe: (listener: () => void) => () => void;
  snapshot: () => readonly OverlayEntry[];
}

/** What lies over an area, the topmost last. An entry keeps its place for as long as it is there. */
export function createLayer(): OverlayLayer {
  let entries: readonly OverlayEntry[] = [];
  const changes = createListeners();
  const replace = (next: readonly OverlayEntry[]) => {
    entries = next;
    changes.emit();
  };

  return {
    upsert(entry) {
      const old = entries.find(({ id }) => id === entry.id);
      if (!old) replace([...entries, entry]);
      else if (!shallow(old, entry)) replace(entries.map((each) => (each === old ? entry : each)));
    },
    remove(id) {
      if (entries.some((entry) => entry.id === id)) replace(entries.filter((entry) => entry.id !== id));
    },
    subscribe: changes.subscribe,
    snapshot: () => entries,
  };
}
