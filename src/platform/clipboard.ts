import * as Clipboard from 'expo-clipboard';

/** `uri` holds the picture itself, as a PNG data address. */
export type ClipboardPicture = { uri: string; width: number; height: number };

/** False when the text did not reach the clipboard. */
export const copyText = (text: string): Promise<boolean> => Clipboard.setStringAsync(text).catch(() => false);

export const clipboardText = (): Promise<string> => Clipboard.getStringAsync();

export const clipboardHasPicture = (): Promise<boolean> => Clipboard.hasImageAsync();

export async function clipboardPicture(): Promise<ClipboardPicture | null> {
  const picture = await Clipboard.getImageAsync({ format: 'png' });
  return picture?.data ? { uri: picture.data, ...picture.size } : null;
}
