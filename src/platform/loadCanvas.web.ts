type Skia = typeof import('@shopify/react-native-skia');

let skia: Skia | null = null;

/** Nothing until a screen has called for the canvas: an effect alone is not worth its download. */
export const getSkia = (): Skia | null => skia;

export const hasSkia = (): boolean => skia !== null;

/** A browser gets the drawing engine as a file of 8 MB, once. */
export async function loadCanvas(): Promise<void> {
  const { LoadSkiaWeb } = await import('@shopify/react-native-skia/lib/module/web');
  const engine: string = require('canvaskit-wasm/bin/full/canvaskit.wasm');
  await LoadSkiaWeb({ locateFile: () => engine });
  skia = await import('@shopify/react-native-skia');
}
