import { b64Bytes, UPLOAD_SAVE_FORMAT } from '@/compose/imageSpecs';
import type { CropRect } from '@/media/cropPresets';
import { renderPicture } from '@/platform/imageTools';
import type { PickedPhoto, Size } from './photoFrame';

interface Encoding {
  size: Size;
  /** Tried in this order until the picture has at most `maxBytes`; the last one counts in any case. */
  qualities: readonly number[];
  maxBytes: number;
  small: Size & { quality: number };
}

interface EncodedPhoto {
  /** Base64 texts. */
  data: string;
  small: string;
  previewUri: string;
}

/** The encoder takes whole pixels, all inside the photo. */
const wholePixels = ({ originX, originY, width, height }: CropRect): CropRect => ({
  originX: Math.floor(originX),
  originY: Math.floor(originY),
  width: Math.floor(width),
  height: Math.floor(height),
});

export const UNUSABLE_PHOTO = 'Could not prepare that photo. Try another one.';

async function encode(photo: PickedPhoto, crop: CropRect, { size, qualities, maxBytes, small }: Encoding) {
  const picture = await renderPicture(photo.uri, { crop: wholePixels(crop), resize: size });
  try {
    let saved = { uri: '', base64: '' };
    for (const quality of qualities) {
      saved = await picture.saveWithBase64(UPLOAD_SAVE_FORMAT, quality);
      if (saved.base64 && b64Bytes(saved.base64) <= maxBytes) break;
    }
    const copy = await renderPicture(saved.uri, { resize: { width: small.width, height: small.height } });
    try {
      return { data: saved.base64, small: (await copy.saveWithBase64(UPLOAD_SAVE_FORMAT, small.quality)).base64, previewUri: saved.uri };
    } finally {
      copy.release();
    }
  } finally {
    picture.release();
  }
}

/** Cuts the part out of the photo and encodes it, with a small copy. */
export async function encodePhoto(photo: PickedPhoto, crop: CropRect, encoding: Encoding): Promise<EncodedPhoto> {
  const encoded = await encode(photo, crop, encoding).catch(() => null);
  if (!encoded?.data || !encoded.small) throw new Error(UNUSABLE_PHOTO);
  return encoded;
}
