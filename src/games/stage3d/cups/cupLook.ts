/*
 * Holds the settings of the cup scene: the cost of each drawing tier, the camera, the part of the
 * height that the tiles fill, and the colours by level. The tier shapes the geometry and the
 * glows; the theme can change later without a new scene.
 */
import type { CameraRecord, CanvasSpec } from '../GlHost';
import type { DrawnTier } from '../scene3d.types';

export interface CupSpec extends CanvasSpec {
  /** Sides of a cup. */
  segments: number;
  /**
   * At least 2, because bulbAt divides by the count less one.
   */
  bulbs: number;
  /** Light round bulbs and flame. */
  glows: boolean;
}

export const CUP_SPECS: Record<DrawnTier, CupSpec> = {
  high: { tier: 'high', maxDpr: 2, antialias: true, segments: 28, bulbs: 14, glows: true },
  mid: { tier: 'mid', maxDpr: 1.25, antialias: false, segments: 18, bulbs: 8, glows: false },
};

export const CUP_CAMERA: CameraRecord = { fov: 34, near: 0.1, far: 40, position: [0, 3.3, 6.5] };

/** The tiles' part of the stage's height. */
export const GRID_TOP = 0.1;
export const GRID_BOTTOM = 0.97;

export interface CupTheme {
  bg: string;
  wood: string;
  accent: string;
  bulb: string;
  emblem: 'star' | 'heart' | 'chilli';
  candle: boolean;
}

/** One for each level; it gets later. */
const CUP_THEMES: readonly [CupTheme, CupTheme, CupTheme, CupTheme] = [
  { bg: '#F7E3C4', wood: '#C48C5C', accent: '#FFB23E', bulb: '#FFD27A', emblem: 'star', candle: false },
  { bg: '#F6CFD6', wood: '#B88060', accent: '#FF5C8A', bulb: '#FFB3C8', emblem: 'heart', candle: false },
  { bg: '#3A1E16', wood: '#96603C', accent: '#FF8A2A', bulb: '#FFB55C', emblem: 'chilli', candle: true },
  { bg: '#1E1030', wood: '#76504A', accent: '#C86BFF', bulb: '#FF8FC8', emblem: 'chilli', candle: true },
];

/**
 * Rounds, then clamps to 1 to 4: 2.5 gives the third theme, 0 the first and 9 the last. NaN passes
 * through the clamp, finds no entry and falls back to the first.
 */
export const themeFor = (level: number): CupTheme =>
  CUP_THEMES[Math.min(4, Math.max(1, Math.round(level))) - 1] ?? CUP_THEMES[0];
