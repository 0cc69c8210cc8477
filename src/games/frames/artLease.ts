/** Pictures stay this long after the last screen has left. */
export const ART_IDLE_MS = 20_000;

export interface ArtLease {
  acquire: () => void;
  release: () => void;
  holds: () => number;
}

/** Calls `dispose` once nobody has held the pictures for a while. */
export function makeArtLease(dispose: () => void, idleMs = ART_IDLE_MS): ArtLease {
  let held = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    acquire() {
      held++;
      clearTimeout(timer);
    },
    release() {
      held = Math.max(0, held - 1);
      clearTimeout(timer);
      if (held > 0) return;
      timer = setTimeout(() => {
        try {
          dispose();
        } catch {
          // What can't be freed now goes with the app.
        }
      }, idleMs);
    },
    holds: () => held,
  };
}

interface Disposable {
  dispose: () => void;
}

const DEEPEST = 8;

/** Everything inside that can be disposed of. */
export function collectImages(value: unknown, list: Disposable[] = [], depth = 0): Disposable[] {
  if (!value || typeof value !== 'object' || depth > DEEPEST) return list;
  if (typeof (value as Partial<Disposable>).dispose === 'function') list.push(value as Disposable);
  else for (const inner of Object.values(value)) collectImages(inner, list, depth + 1);
  return list;
}

export function disposeImages(list: readonly (Disposable | null | undefined)[]): void {
  for (const image of list) {
    try {
      image?.dispose();
    } catch {
      // The others still go.
    }
  }
}

const KEPT = 2;

/** Painted things by their size. What was asked for last stays, and what came before it: a screen may still show that. */
export function makeArtShelf<Art>() {
  const shelf = new Map<string, Art>();
  return {
    get(key: string, paint: () => Art): Art {
      const art = shelf.get(key) ?? paint();
      shelf.delete(key);
      shelf.set(key, art);
      if (shelf.size > KEPT) {
        const [oldest, gone] = shelf.entries().next().value!;
        shelf.delete(oldest);
        disposeImages(collectImages(gone));
      }
      return art;
    },
    free(): void {
      const images = collectImages([...shelf.values()]);
      shelf.clear();
      disposeImages(images);
    },
  };
}
