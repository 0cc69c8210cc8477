type Skia = typeof import('@shopify/react-native-skia');

let skia: Skia | null | undefined;

/** The drawing library, when the app has it at hand. */
export function getSkia(): Skia | null {
  if (skia === undefined) {
    try {
      skia = require('@shopify/react-native-skia') as Skia;
    } catch {
      skia = null;
    }
  }
  return skia;
}

export const hasSkia = (): boolean => getSkia() !== null;

/** Gets the GPU canvas ready; whoever draws without a component awaits this before importing Skia. */
export const loadCanvas = async (): Promise<void> => {};

/** Whether it can draw on the screen; pictures that are kept need no GPU. */
export const canShowCanvas = (): boolean => true;
