import { PixelRatio } from 'react-native';
import { deleteFile, fileSize } from '@/platform/files';
import { renderPicture } from '@/platform/imageTools';
import { captureView, type CaptureTarget } from '@/platform/viewCapture';

export type CardFormat = 'card' | 'story';

/** In pixels: 4:5 for a post, 9:16 for a story. */
export const SIZE: Readonly<Record<CardFormat, { w: number; h: number }>> = {
  card: { w: 1080, h: 1350 },
  story: { w: 1080, h: 1920 },
};

/** A card as a picture file. */
export interface CardShot {
  uri: string;
  w: number;
  h: number;
  mime: 'image/png' | 'image/webp';
}

/** A capture as small as this one shows nothing. */
export const MIN_SHOT_BYTES = 20_000;

/** Draws the view at the exact size of its format. */
export async function captureCard(view: CaptureTarget, format: CardFormat, webp = false): Promise<CardShot> {
  const { w, h } = SIZE[format];
  const { uri } = await captureView(view, w, h);
  if (!webp) return { uri, w, h, mime: 'image/png' };
  const picture = await renderPicture(uri);
  try {
    return { uri: (await picture.save('webp', 1)).uri, w, h, mime: 'image/webp' };
  } finally {
    picture.release();
    await deleteFile(uri);
  }
}

/** How wide a card is laid out: as wide as there is room, but never so small that the capture is blown up. */
export function captureWidth(format: CardFormat, maxWidth: number, maxHeight: number, pixelRatio = PixelRatio.get()): number {
  const { w, h } = SIZE[format];
  return Math.max(1, Math.floor(Math.min(w / pixelRatio, maxWidth, (maxHeight * w) / h)));
}

export const shotBytes = async ({ uri }: CardShot): Promise<number> => (await fileSize(uri).catch(() => null)) ?? 0;
export const shotLooksValid = async (shot: CardShot): Promise<boolean> => (await shotBytes(shot)) > MIN_SHOT_BYTES;

export async function discardShots(shots: readonly (CardShot | null)[]): Promise<void> {
  await Promise.allSettled(shots.map(async (shot) => shot && deleteFile(shot.uri)));
}
