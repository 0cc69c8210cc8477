import { qualityLadder } from '@/compose/imageSpecs';
import type { CropRect } from '@/media/cropPresets';
import { encodePhoto } from '@/media/crop/encodePhoto';
import type { PickedPhoto } from '@/media/crop/photoFrame';
import { buzzSlotSizes } from '../buzzImages';

export type BuzzSlot = 'dp' | 'cover';

/** A page's picture, ready to be sent; `data` and `thumb` are base64 texts. */
export interface BuzzImagePayload {
  data: string;
  thumb: string;
  previewUri: string;
  /** In the pixels of the picked photo, whose size is `srcW` × `srcH`. */
  crop: { x: number; y: number; w: number; h: number; srcW: number; srcH: number };
}

const MAX_BYTES = 1_400_000;
const SHORTEST_SIDE = 200;
const TOO_SMALL = 'That photo is too small for this. Pick a sharper one.';

/** Cuts and encodes a photo for a page's slot; it is never enlarged. */
export async function renderBuzzImage(photo: PickedPhoto, crop: CropRect, type: string, slot: BuzzSlot): Promise<BuzzImagePayload> {
  const { main, thumb } = buzzSlotSizes(type, slot);
  const scale = Math.min(1, crop.width / main.width);
  const size = { width: Math.round(main.width * scale), height: Math.round(main.height * scale) };
  if (Math.min(size.width, size.height) < SHORTEST_SIDE) throw new Error(TOO_SMALL);
  const { data, small, previewUri } = await encodePhoto(photo, crop, {
    size,
    qualities: qualityLadder(0.8, 4, 0.12),
    maxBytes: MAX_BYTES,
    small: { ...thumb, quality: 0.72 },
  });
  const { originX: x, originY: y, width: w, height: h } = crop;
  return { data, thumb: small, previewUri, crop: { x, y, w, h, srcW: photo.width, srcH: photo.height } };
}
