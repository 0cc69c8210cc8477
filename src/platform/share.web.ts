/*
 * Shares through the browser's own share sheet, with the clipboard as the way out for text alone.
 * A sheet the user closes arrives as an AbortError and counts as an outcome, not a failure. Files
 * have no such way out, so canShareFiles is to be asked first.
 */
import { copyText } from './clipboard';
import type { ShareOutcome } from './share';

export async function shareText(message: string, title?: string): Promise<ShareOutcome> {
  if (navigator.share) {
    try {
      await navigator.share({ text: message, title });
      return 'shared';
    } catch (error) {
      if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
    }
  }
  if (await copyText(message)) return 'copied';
  throw new Error('This browser can neither share nor copy.');
}

/**
 * Asks with an empty PNG, since the answer depends on the kind of file; false where the method is
 * absent.
 */
export const canShareFiles = async (): Promise<boolean> =>
  navigator.canShare?.({ files: [new File([], 'card.png', { type: 'image/png' })] }) ?? false;

export async function shareFile(uri: string, mimeType: string, title: string): Promise<void> {
  const picture = await (await fetch(uri)).blob();
  // 'image/png' gives quipzy-card.png.
  const name = `quipzy-card.${mimeType.split('/').at(-1)}`;
  try {
    await navigator.share({ title, files: [new File([picture], name, { type: mimeType })] });
  } catch (error) {
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
