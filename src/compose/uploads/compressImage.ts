/*
 * Turns a picture into base64 that stays within a byte limit by walking through pairs of edge and
 * quality until one result is small enough. Steps that share an edge reuse one rendering, so only
 * the encoding repeats.
 */
import { type RenderedPicture, renderPicture } from '@/platform/imageTools';
import { b64Bytes, encodeSteps, fitLongEdge, IMAGE_MAX_BYTES, IMAGE_SPECS, type ImageSpec, UPLOAD_MIME, UPLOAD_SAVE_FORMAT } from '../imageSpecs';

interface EncodedImage {
  base64: string;
  width: number;
  height: number;
  uri: string;
  mime: string;
}

/** Encodes a picture again until it fits. The size that is passed in only decides about scaling. */
export async function compressImage(
  uri: string,
  width?: number,
  height?: number,
  spec: ImageSpec = IMAGE_SPECS.photo,
  maxBytes = IMAGE_MAX_BYTES,
): Promise<EncodedImage> {
  let picture: RenderedPicture | undefined;
  let renderedEdge = 0;
  try {
    for (const { edge, quality } of encodeSteps(spec)) {
      if (!picture || renderedEdge !== edge) {
        picture?.release();
        // Cleared before the next rendering: if that one throws, the finally block would otherwise
        // release the old picture twice.
        picture = undefined;
        picture = await renderPicture(uri, { resize: fitLongEdge(width, height, edge) ?? undefined });
        renderedEdge = edge;
      }
      const saved = await picture.saveWithBase64(UPLOAD_SAVE_FORMAT, quality);
      if (saved.base64 && b64Bytes(saved.base64) <= maxBytes) return { ...saved, mime: UPLOAD_MIME };
    }
  } finally {
    picture?.release();
  }
  // Reached when no step gave base64 within maxBytes.
  throw new Error('That photo is too big even after compressing.');
}
