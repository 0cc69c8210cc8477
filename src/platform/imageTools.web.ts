/*
 * Crops, resizes and encodes pictures with a canvas. Each request fetches and decodes the address,
 * draws the wanted part into a canvas of the final size, and hands that canvas over to be encoded
 * as often as needed until it is released.
 */
import { blobBase64 } from './blobBase64';
import type { PictureChange, PictureFormat, RenderedPicture } from './imageTools';

/**
 * Rounds to whole pixels and keeps at least one: a side of 0.2 would round to 0, and an empty
 * canvas can't be encoded.
 */
function canvasOf(width: number, height: number) {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.round(width));
  canvas.height = Math.max(1, Math.round(height));
  return canvas;
}

function renderedCanvas(canvas: HTMLCanvasElement): RenderedPicture {
  const { width, height } = canvas;
  const encode = (format: PictureFormat, quality: number) =>
    new Promise<Blob>((resolve, reject) => {
      // A browser that can't write a format falls back to PNG without an error, so the type of the
      // blob is compared with the one asked for. A null blob is rejected too.
      const type = `image/${format}`;
      const made = (blob: Blob | null) =>
        blob?.type === type ? resolve(blob) : reject(new Error(`This browser can't make ${format}.`));
      canvas.toBlob(made, type, quality);
    });
  // The address holds the blob in memory until it is revoked, which is up to the caller.
  const save = (blob: Blob) => ({ uri: URL.createObjectURL(blob), width, height });
  return {
    width,
    height,
    save: async (format, quality) => save(await encode(format, quality)),
    async saveWithBase64(format, quality) {
      const base64 = await blobBase64(await encode(format, quality));
      return { uri: `data:image/${format};base64,${base64}`, width, height, base64 };
    },
    // A canvas without size gives up its pixels; nothing can be saved after this.
    release: () => void (canvas.width = canvas.height = 0),
  };
}

async function openPicture(uri: string): Promise<ImageBitmap> {
  const file = await (await fetch(uri)).blob();
  return createImageBitmap(file).catch(() => {
    throw new Error('Could not open that photo');
  });
}

async function draw(uri: string, { crop, resize }: PictureChange): Promise<HTMLCanvasElement> {
  const image = await openPicture(uri);
  const { originX, originY, width, height } = crop ?? { originX: 0, originY: 0, width: image.width, height: image.height };
  // Width decides when it is given. A picture of 4000 by 3000 with a resize width of 1000 has
  // scale 0.25, so its height becomes 750. With both sides given each is taken as it is, and the
  // shape may change.
  const scale = resize?.width ? resize.width / width : resize?.height ? resize.height / height : 1;
  const canvas = canvasOf(resize?.width ?? width * scale, resize?.height ?? height * scale);
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(image, originX, originY, width, height, 0, 0, canvas.width, canvas.height);
  image.close();
  return canvas;
}

export const renderPicture = async (uri: string, change: PictureChange = {}): Promise<RenderedPicture> =>
  renderedCanvas(await draw(uri, change));

export async function thumbHash(uri: string): Promise<string> {
  const { rgbaToThumbHash } = await import('thumbhash');
  const whole = await openPicture(uri);
  // The longer side comes down to 100, the most that rgbaToThumbHash accepts: 4000 by 3000 has
  // scale 0.025 and becomes 100 by 75. Smaller pictures aren't enlarged.
  const scale = Math.min(1, 100 / Math.max(whole.width, whole.height));
  const canvas = await draw(uri, { resize: { width: whole.width * scale, height: whole.height * scale } });
  const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
  return btoa(String.fromCharCode(...rgbaToThumbHash(canvas.width, canvas.height, data)));
}
