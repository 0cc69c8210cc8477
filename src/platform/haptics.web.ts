import type { Haptics, Touch } from './haptics';

/** Milliseconds on, off, on. */
const patterns: Record<Touch, number[]> = {
  selection: [6],
  soft: [8],
  light: [10],
  medium: [18],
  rigid: [22],
  heavy: [32],
  success: [14, 60, 22],
  warning: [24, 80, 24],
  error: [30, 60, 30, 60, 30],
};

const engine = typeof navigator !== 'undefined' && 'vibrate' in navigator ? navigator : undefined;

export const haptics: Haptics = {
  available: engine !== undefined,
  play(touch) {
    // Before the first tap a browser refuses, and complains in the console.
    if (engine?.userActivation?.hasBeenActive) engine.vibrate(patterns[touch]);
  },
};
