import { type QualityTier, rank, stepDown } from './quality';

/** What one game's 3D view may still be, until the app starts anew. */
export interface SessionMemory {
  floor: () => QualityTier;
  noteFailure: () => void;
  noteSlow: (tier: QualityTier) => void;
}

/** Where one scene broke the GPU's patience, the next would too. */
let glFailed = false;

export const glFailedThisRun = (): boolean => glFailed;

export function resetGlMemory(): void {
  glFailed = false;
}

export function makeSessionMemory(): SessionMemory {
  let floor: QualityTier = 'high';
  return {
    floor: () => (glFailed ? 'off' : floor),
    noteFailure() {
      glFailed = true;
      floor = 'off';
    },
    noteSlow(tier) {
      const next = stepDown(tier);
      if (rank(next) < rank(floor)) floor = next;
    },
  };
}
