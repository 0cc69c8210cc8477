import type { CanvasSpec } from '@/games/stage3d/GlHost';
import type { DrawnTier } from '@/games/stage3d/scene3d.types';

export interface StreetSpec extends CanvasSpec {
  /** Blocks of scenery ahead, 32 m each. */
  blocks: number;
  particles: number;
  streaks: number;
  /** Sun, clouds and kites. */
  sky: boolean;
  fog: readonly [from: number, over: number, most: number];
}

export const SPECS: Record<DrawnTier, StreetSpec> = {
  high: { tier: 'high', maxDpr: 1.5, antialias: true, blocks: 4, particles: 140, streaks: 14, sky: true, fog: [17, 100, 0.94] },
  mid: { tier: 'mid', maxDpr: 1, antialias: false, blocks: 2, particles: 60, streaks: 0, sky: false, fog: [14, 58, 0.97] },
};

/** Copies a frame of each thing that comes and goes; what is over is not drawn. */
export const THING_CAP = { obstacle: 10, cone: 24, food: 24, power: 3, ring: 8, shade: 90 } as const;
