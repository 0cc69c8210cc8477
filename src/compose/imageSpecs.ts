import type { PictureFormat, Size } from '@/platform/imageTools';

/** How large and how finely pictures are encoded before they travel. */

export interface ImageSpec {
  /** The longer side, in pixels. */
  maxEdge: number;
  /** 0 to 1. */
  quality: number;
}

interface EncodeStep {
  edge: number;
  quality: number;
}

export const IMAGE_SPECS = {
  avatar: { maxEdge: 1080, quality: 0.8 },
  avatarThumb: { maxEdge: 128, quality: 0.75 },
  photo: { maxEdge: 1600, quality: 0.78 },
  card: { maxEdge: 1920, quality: 0.85 },
} as const satisfies Record<string, ImageSpec>;

export const THUMB_SPEC = { width: 480, quality: 0.72 };

/** Tried in this order for event covers. */
export const COVER_LADDER: readonly { width: number; quality: number }[] = [
  { width: 1280, quality: 0.78 },
  { width: 1080, quality: 0.68 },
  { width: 880, quality: 0.58 },
  { width: 720, quality: 0.48 },
];

export const IMAGE_MAX_BYTES = 1_572_864;

type UploadFormat = Extract<PictureFormat, 'webp' | 'jpeg'>;

export const uploadFormatFor = (platform: string): UploadFormat =>
  platform === 'android' || platform === 'ios' ? 'webp' : 'jpeg';
const mimeOf = (format: string): string => (format === 'webp' ? 'image/webp' : 'image/jpeg');

const UPLOAD_FORMAT = uploadFormatFor('android');
export const UPLOAD_SAVE_FORMAT: PictureFormat = UPLOAD_FORMAT;
export const UPLOAD_MIME = mimeOf(UPLOAD_FORMAT);

const SHRINK = 0.8;
const ROUNDING = 1e-9;

/** Falling qualities to try, never none. */
export function qualityLadder(start: number, steps = 3, step = 0.15, floor = 0.4): number[] {
  const ladder: number[] = [];
  for (let i = 0; i < steps; i++) {
    const quality = Math.round(100 * (start - i * step)) / 100;
    if (quality < floor - ROUNDING) break;
    ladder.push(quality);
  }
  return ladder.length ? ladder : [floor];
}

/** First less quality, then less size, at a quality that a smaller picture can afford. */
export function encodeSteps({ maxEdge, quality }: ImageSpec, minEdge = 720, smallQuality = 0.6): EncodeStep[] {
  const steps = qualityLadder(quality).map((each): EncodeStep => ({ edge: maxEdge, quality: each }));
  for (let edge = Math.round(maxEdge * SHRINK); edge >= minEdge; edge = Math.round(edge * SHRINK)) {
    steps.push({ edge, quality: smallQuality });
  }
  return steps;
}

/** Null when the picture fits already; one of unknown size is always scaled. */
export function fitLongEdge(width: number | undefined, height: number | undefined, edge: number): Size | null {
  const [w, h] = [width || 0, height || 0];
  const longest = Math.max(w, h);
  if (longest > 0 && longest <= edge) return null;
  return w >= h ? { width: edge } : { height: edge };
}

/** What base64 text stands for, give or take its fill. */
export const b64Bytes = (text: string): number => Math.floor((text.length * 3) / 4);

/** Whether a small copy is worth its own upload. */
export const needsThumb = (width: number | undefined): boolean => (width || 0) > THUMB_SPEC.width * 1.25;
