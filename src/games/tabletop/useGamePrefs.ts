/*
 * Keeps the board game preferences in a zustand store that is filled from stored JSON as the
 * module loads and written back after each change made through `set`.
 */
import { create } from 'zustand';
import { objectOf } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';
import type { BoardThemeId } from './boardThemes';

export type TokenSkin = 'classic' | 'mascot';

export interface GamePrefs {
  theme: BoardThemeId;
  skin: TokenSkin;
  /** Dice show their face without tumbling. */
  shortDice: boolean;
  fast: boolean;
  autoRoll: boolean;
  music: boolean;
}

const KEY = 'pref.tabletop';

/**
 * Each field is checked by itself, so a bad value costs only that field: the text "true" for
 * `fast` is not `true` and reads as false.
 */
function load(): GamePrefs {
  const { theme, skin, shortDice, fast, autoRoll, music } = objectOf(readJson(KEY));
  return {
    theme: theme === 'neon' ? theme : 'classic',
    skin: skin === 'mascot' ? skin : 'classic',
    shortDice: shortDice === true,
    fast: fast === true,
    autoRoll: autoRoll === true,
    music: music === true,
  };
}

/** How this phone likes its board games. */
export const useGamePrefs = create<GamePrefs & { set: (patch: Partial<GamePrefs>) => void }>()((change, get) => ({
  ...load(),
  set(patch) {
    change(patch);
    // Read after the merge, so that a patch of one field still stores all six.
    const { theme, skin, shortDice, fast, autoRoll, music } = get();
    writeJson(KEY, { theme, skin, shortDice, fast, autoRoll, music });
  },
}));
