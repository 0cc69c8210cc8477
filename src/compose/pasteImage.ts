/*
 * Gets a picture out of a paste, either from the clipboard, from a copied link or from the
 * keyboard, and gives it back with its measured size and where it came from. readPaste decides the
 * order and reaches the clipboard only through a ClipboardSource, so the same steps run with
 * another source in its place. Files that were downloaded or handed over have to pass
 * checkPastedFile before they are measured.
 */
import { clipboardHasPicture, clipboardPicture, clipboardText } from '@/platform/clipboard';
import { deleteFile, downloadFile, fileSize } from '@/platform/files';
import { assertUserTrigger, checkPastedFile, imageUrlFrom, type UserTrigger } from './pasteRules';
import { measurePicture } from './uploads/measurePicture';

interface LocalPicture {
  uri: string;
  width: number;
  height: number;
}

export interface PastedImage extends LocalPicture {
  source: 'clipboard' | 'url' | 'keyboard';
}

export interface ClipboardSource {
  hasImage: () => Promise<boolean>;
  getImage: () => Promise<LocalPicture | null>;
  getString: () => Promise<string>;
  download: (url: string) => Promise<LocalPicture>;
}

/** The picture on the clipboard, or the one that a copied link leads to; null when there is neither. */
export async function readPaste(
  trigger: UserTrigger | null | undefined,
  source: ClipboardSource,
  now = Date.now(),
): Promise<PastedImage | null> {
  // Has to come before the first call to the source, so that a refused trigger reads nothing.
  assertUserTrigger(trigger, now);
  // A failing check counts as no picture, but a failing getImage rejects the whole paste. When it
  // gives null, the copied text gets its turn.
  const copied = (await source.hasImage().catch(() => false)) ? await source.getImage() : null;
  if (copied) return { ...copied, source: 'clipboard' };
  const url = imageUrlFrom(await source.getString().catch(() => ''));
  return url ? { ...(await source.download(url)), source: 'url' } : null;
}

async function download(url: string): Promise<LocalPicture> {
  const uri = await downloadFile(url, 'paste', `p${Date.now()}`);
  // Removes the download before it throws. A failed removal is swallowed, so the caller still gets
  // the actual reason.
  const refuse = async (reason: string): Promise<never> => {
    await deleteFile(uri).catch(() => {});
    throw new Error(reason);
  };
  const refusal = checkPastedFile({ size: (await fileSize(uri)) ?? undefined });
  if (refusal) return refuse(refusal);
  // Measuring doubles as the test for a picture: a link may lead to anything, and what can't be
  // measured is refused and deleted.
  const size = await measurePicture(uri).catch(() => null);
  return size ? { uri, ...size } : refuse('That link is not an image.');
}

const clipboard: ClipboardSource = {
  hasImage: clipboardHasPicture,
  getImage: clipboardPicture,
  getString: clipboardText,
  download,
};

export const pasteImage = (trigger: UserTrigger): Promise<PastedImage | null> => readPaste(trigger, clipboard);

/** A picture that the keyboard handed to a text field. */
export async function keyboardImage({ uri, fileSize: size, type }: { uri: string; fileSize?: number; type?: string }): Promise<PastedImage> {
  const refusal = checkPastedFile({ size, mime: type });
  if (refusal) throw new Error(refusal);
  // A failed measurement rejects with its own error here, and the file stays where it is.
  return { uri, ...(await measurePicture(uri)), source: 'keyboard' };
}

/**
 * Only a hint for the caller: it needs no trigger, and a failure reads as no.
 */
export const clipboardMayHaveImage = (): Promise<boolean> => clipboardHasPicture().catch(() => false);
