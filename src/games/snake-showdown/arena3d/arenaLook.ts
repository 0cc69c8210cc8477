/*
 * Holds the budgets of each drawing tier, the lens, and the palettes converted once to linear
 * colour. The fill functions index SKIN, LIGHT, BAND and SPOT by the same skin number, so these
 * lists must keep one order.
 */
import type { CameraRecord } from '../../stage3d/GlHost';
import { hexToLinear, mixTo } from '../../stage3d/kit/colour';
import type { DrawnTier } from '../../stage3d/scene3d.types';
import { SS_FOOD_COLORS, SS_SKINS } from '../arena';
import { SKIN_DARK, SKIN_SPOT } from '../snakeLook';
import { FOV } from './tilt';

export interface ArenaTierSpec {
  tier: DrawnTier;
  maxDpr: number;
  antialias: boolean;
  /** So many copies at most. */
  body: number;
  shade: number;
  food: number;
  sparks: number;
  /** Corners of a piece of body. */
  seg: number;
}

/**
 * A shade of 0 does two things: the mid tier gets no shadows, and stepArena steps its particles as
 * if calm were on.
 */
export const ARENA_TIERS: Record<DrawnTier, ArenaTierSpec> = {
  high: { tier: 'high', maxDpr: 1.5, antialias: true, body: 1100, shade: 520, food: 520, sparks: 160, seg: 8 },
  mid: { tier: 'mid', maxDpr: 1, antialias: false, body: 640, shade: 0, food: 320, sparks: 80, seg: 6 },
};

/**
 * The position holds only until the first step, which places the camera anew.
 */
export const ARENA_CAMERA: CameraRecord = { fov: FOV, near: 20, far: 9000, position: [0, 1200, 700] };

const linear = (list: readonly string[]) => list.map(hexToLinear);
export const SKIN = linear(SS_SKINS);
export const LIGHT = SKIN.map((colour) => mixTo(colour, 1, 0.4));
export const BAND = linear(SKIN_DARK);
export const SPOT = linear(SKIN_SPOT);
export const FOOD = linear(SS_FOOD_COLORS);
export const GOLD = hexToLinear('#FFD84D');
export const WHITE = hexToLinear('#FFFFFF');
export const SHADE = hexToLinear('#111A3C');
