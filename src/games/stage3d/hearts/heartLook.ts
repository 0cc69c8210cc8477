import type { CameraRecord, CanvasSpec } from '../GlHost';
import type { DrawnTier } from '../scene3d.types';

export interface HeartSpec extends CanvasSpec {
  /** A white shine on the hearts. */
  gloss: boolean;
  /** Steps of each curve of the outline, and of its rounded edge. */
  curve: number;
  bevel: number;
  sparkles: number;
  glows: boolean;
}

export const HEART_SPECS: Record<DrawnTier, HeartSpec> = {
  high: { tier: 'high', maxDpr: 2, antialias: true, gloss: true, curve: 28, bevel: 6, sparkles: 24, glows: true },
  mid: { tier: 'mid', maxDpr: 1.25, antialias: false, gloss: false, curve: 14, bevel: 3, sparkles: 0, glows: false },
};

export const HEART_CAMERA: CameraRecord = { fov: 32, near: 0.1, far: 30, position: [0, 0.15, 5.2] };

export const HEART_COLOURS = ['#C8102E', '#FF5D8F'] as const;

/** The room behind the hearts, and its light, for levels 1 to 4. */
const ROOMS = [
  { bg: '#2A0F1F', rim: '#FF7FB0' },
  { bg: '#30101F', rim: '#FF8FB8' },
  { bg: '#2B120C', rim: '#FFB070' },
  { bg: '#1C0B26', rim: '#C88BFF' },
] as const;

export const roomFor = (level: number) => ROOMS[Math.min(3, Math.max(0, level - 1)) as 0 | 1 | 2 | 3] ?? ROOMS[0];
