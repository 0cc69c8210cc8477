import { Image, type ImageRef } from 'expo-image';

export { Image };
export type { ImageContentFit, ImageProps, ImageRef, ImageSource } from 'expo-image';

/** Fills the memory and disk caches; false when one of the pictures failed. */
export const prefetchImages = (urls: string[]): Promise<boolean> => Image.prefetch(urls, 'memory-disk');

/** Loads a picture whole, ready to be drawn as a source without a wait. */
export const loadImage = (source: string | number): Promise<ImageRef> => Image.loadAsync(source);

/** False when the platform keeps its cache to itself. */
export const clearImageMemory = (): Promise<boolean> => Image.clearMemoryCache();
export const clearImageDisk = (): Promise<boolean> => Image.clearDiskCache();
