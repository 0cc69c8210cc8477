import { useState } from 'react';
import { readJson, writeJson } from '@/core/storedJson';

/** The rules show themselves on the first visit. */
export function usePuzzleHowTo(game: string) {
  const key = `qz.puzzle.${game}.seenHowTo`;
  const [open, setOpen] = useState(() => readJson(key) !== true);
  return {
    open,
    show: () => setOpen(true),
    close() {
      writeJson(key, true);
      setOpen(false);
    },
  };
}
