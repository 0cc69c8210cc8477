/*
 * Reads and writes the browser's clipboard. A refused write gives false, while a refused read
 * rejects and is left to the caller.
 */
import { blobBase64 } from './blobBase64';
import type { ClipboardPicture } from './clipboard';

export const copyText = async (text: string): Promise<boolean> => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
};

export const clipboardText = (): Promise<string> => navigator.clipboard.readText();

/**
 * Gives the first PNG among the items; pictures offered only in other formats count as none.
 */
async function pngOnClipboard(): Promise<Blob | null> {
  for (const item of await navigator.clipboard.read()) {
    if (item.types.includes('image/png')) return item.getType('image/png');
  }
  return null;
}

export const clipboardHasPicture = async (): Promise<boolean> => (await pngOnClipboard()) !== null;

export async function clipboardPicture(): Promise<ClipboardPicture | null> {
  const png = await pngOnClipboard();
  if (!png) return null;
  // The clipboard tells no size, so the picture is decoded to measure it.
  const { width, height } = await createImageBitmap(png);
  return { uri: `data:image/png;base64,${await blobBase64(png)}`, width, height };
}
