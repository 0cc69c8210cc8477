/** A browser gets the drawing engine as a file of 8 MB, once. */
export async function loadCanvas(): Promise<void> {
  const { LoadSkiaWeb } = await import('@shopify/react-native-skia/lib/module/web');
  const engine: string = require('canvaskit-wasm/bin/full/canvaskit.wasm');
  await LoadSkiaWeb({ locateFile: () => engine });
}
