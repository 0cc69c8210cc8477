/** How pictures are encoded before they travel. */

export interface ImageSpec {
  /** In pixels. */
  maxEdge: number;
  /** Where the encoder's quality starts, 0 to 1. */
  quality: number;
}

export const IMAGE_SPECS = {
  avatar: { maxEdge: 1080, quality: 0.8 },
  avatarThumb: { maxEdge: 128, quality: 0.75 },
  photo: { maxEdge: 1600, quality: 0.78 },
  card: { maxEdge: 1920, quality: 0.85 },
} satisfies Record<string, ImageSpec>;

/** Every picture is sent in this format, whatever the phone. */
export const UPLOAD_FORMAT = 'webp';
export const UPLOAD_MIME = 'image/webp';

/** Falling qualities to try until the picture is small enough; never empty. */
export function qualityLadder(start: number, steps = 3, step = 0.15, floor = 0.4): number[] {
  const ladder = Array.from({ length: steps }, (_, i) => Math.round(100 * (start - i * step)) / 100);
  const offered = ladder.filter((quality) => quality >= floor - 1e-9);
  return offered.length > 0 ? offered : [floor];
}

/** The size of what a base64 text holds, at most two bytes too many. */
export const b64Bytes = (text: string): number => Math.floor((text.length * 3) / 4);
