/*
 * Gets a finished card picture out of the app, to another app or to the phone's gallery. The three
 * share functions differ only in title and words and run the same steps: check that sharing works,
 * copy the words, make a cached copy, open the share dialog. Saving takes the shot's own uri and
 * asks for photo permission first.
 */
import { copyText } from '@/platform/clipboard';
import { placeInCache } from '@/platform/files';
import { askGallery, galleryPermission, saveToPhoneGallery } from '@/platform/gallery';
import { allowed } from '@/platform/permission';
import { canShareFiles, shareFile } from '@/platform/share';
import type { CardShot } from './cardShot';

const FOLDER = 'share';
const KEPT_MS = 3_600_000;

/**
 * A mime other than webp gets the png ending.
 */
const fileName = ({ mime }: CardShot): string => `quipzy-card-${Date.now()}.${mime === 'image/webp' ? 'webp' : 'png'}`;

/** A copy that other apps may read at their leisure; the shot itself where none can be made. */
export async function handoffShot(shot: CardShot): Promise<CardShot> {
  try {
    return { ...shot, uri: await placeInCache(shot.uri, FOLDER, fileName(shot), KEPT_MS) };
  } catch {
    return shot;
  }
}

async function share(shot: CardShot, title: string, words?: string): Promise<void> {
  if (!(await canShareFiles())) throw new Error('Sharing is not available on this device.');
  // The clipboard is touched only after the check above, so a device that can't share keeps what
  // was copied there before.
  if (words) await copyText(words);
  const { uri, mime } = await handoffShot(shot);
  await shareFile(uri, mime, title);
}

/** The words wait on the clipboard, to be pasted beside the picture. */
export const shareToWhatsApp = (shot: CardShot, text: string): Promise<void> => share(shot, 'Send on WhatsApp', text);
export const shareToInstagram = (shot: CardShot): Promise<void> => share(shot, 'Share to your Instagram Story');
export const shareMore = (shot: CardShot): Promise<void> => share(shot, 'Share your result');

export async function saveToGallery(shot: CardShot): Promise<void> {
  if (!(await allowed(() => galleryPermission('photo'), () => askGallery('photo')))) {
    throw new Error('Allow photo access in Settings to save your card.');
  }
  await saveToPhoneGallery(shot.uri, fileName(shot));
}
