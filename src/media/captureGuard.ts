import { useEffect } from 'react';
import { create } from 'zustand';
import { allowCapture, blockCapture, canBlockCapture } from '@/platform/screenCapture';

/** Who needs the screen kept from being captured. A key is held once, however often it is taken. */

export const BLOCKS_SCREENSHOTS = canBlockCapture;

const useHolds = create<{ keys: ReadonlySet<string> }>()(() => ({ keys: new Set() }));

function put(key: string, held: boolean): void {
  const { keys } = useHolds.getState();
  if (keys.has(key) === held) return;
  const now = new Set(keys);
  if (held) now.add(key);
  else now.delete(key);
  // What the system refuses changes nothing here.
  (held ? blockCapture : allowCapture)(key).catch(() => {});
  useHolds.setState({ keys: now });
}

/** Returns the release. */
export function protectScreen(key: string): () => void {
  put(key, true);
  let released = false;
  return () => {
    if (released) return;
    released = true;
    put(key, false);
  };
}

export function useProtectScreen(key: string, on: boolean): void {
  useEffect(() => (on ? protectScreen(key) : undefined), [key, on]);
}

export const isScreenProtected = (): boolean => useHolds.getState().keys.size > 0;
export const useScreenProtected = (): boolean => useHolds(({ keys }) => keys.size > 0);

/** For platforms that can only tell of a screenshot; where a hold blocks it, there is never one to tell of. */
export function useScreenshotNotice(_on: boolean, _notice: () => void, _againAfterMs = 10_000): void {}
