import { Image as ExpoImage, type ImageProps, type ImageRef } from 'expo-image';
import { cloneElement, type ReactElement } from 'react';

/** A picture without words of its own is decoration, or the control around it has them. */
export class Image extends ExpoImage {
  static defaultProps: Partial<ImageProps> = { accessibilityLabel: '' };

  /** Without a fade: on a busy machine pictures that had come were left at its unseen beginning. */
  render() {
    return cloneElement(super.render() as ReactElement<Pick<ImageProps, 'transition'>>, { transition: null });
  }
}

export type { ImageContentFit, ImageProps, ImageRef, ImageSource } from 'expo-image';

// A mouse would carry the picture off, and the gesture that began on it would end.
document.addEventListener('dragstart', (event) => {
  if (event.target instanceof HTMLImageElement) event.preventDefault();
});

function prefetch(url: string): Promise<boolean> {
  return new Promise((resolve) => {
    const image = new window.Image();
    image.onload = () => resolve(true);
    image.onerror = () => resolve(false);
    image.src = url;
  });
}

export const prefetchImages = async (urls: string[]): Promise<boolean> =>
  (await Promise.all(urls.map(prefetch))).every(Boolean);

export const loadImage = (source: string | number): Promise<ImageRef> => Image.loadAsync(source);

/** A browser clears its caches only itself. */
export const clearImageMemory = async (): Promise<boolean> => false;
export const clearImageDisk = async (): Promise<boolean> => false;
