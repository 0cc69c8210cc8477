import { Image } from 'expo-image';
import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';

export type Crop = { originX: number; originY: number; width: number; height: number };
/** With one side missing the other follows the picture's shape. */
export type Size = { width?: number; height?: number };
export type PictureChange = { crop?: Crop; resize?: Size };
export type PictureFormat = 'jpeg' | 'webp' | 'png';

export type SavedPicture = { uri: string; width: number; height: number };

/** A picture in memory, decoded and cut to size once, to be saved at as many qualities as it takes. */
export type RenderedPicture = {
  width: number;
  height: number;
  /** `quality` runs from 0 to 1. */
  save(format: PictureFormat, quality: number): Promise<SavedPicture>;
  saveWithBase64(format: PictureFormat, quality: number): Promise<SavedPicture & { base64: string }>;
  release(): void;
};

const rendered = (image: ImageRef): RenderedPicture => ({
  width: image.width,
  height: image.height,
  save: (format, quality) => image.saveAsync({ format: format as SaveFormat, compress: quality }),
  async saveWithBase64(format, quality) {
    const saved = await image.saveAsync({ format: format as SaveFormat, compress: quality, base64: true });
    return { ...saved, base64: saved.base64 ?? '' };
  },
  release: () => image.release(),
});

/** Crops first, then resizes; rejects when the source is no picture. */
export async function renderPicture(uri: string, { crop, resize }: PictureChange = {}): Promise<RenderedPicture> {
  const context = ImageManipulator.manipulate(uri);
  try {
    if (crop) context.crop(crop);
    if (resize) context.resize(resize);
    return rendered(await context.renderAsync());
  } finally {
    context.release();
  }
}

/** The compact placeholder of a picture, as base64 text. */
export const thumbHash = (uri: string): Promise<string> => Image.generateThumbhashAsync(uri);
