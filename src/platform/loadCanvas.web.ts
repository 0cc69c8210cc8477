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

/** Some browsers have no GPU to lend, and draw only pictures that are kept. */
export function canShowCanvas(): boolean {
  const probe = document.createElement('canvas');
  const context = (probe.getContext('webgl2') ?? probe.getContext('webgl')) as WebGLRenderingContext | null;
  context?.getExtension('WEBGL_lose_context')?.loseContext();
  return context !== null;
}
