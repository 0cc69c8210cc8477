import type { Post, PostMedia } from '@/core/records/post';
import { deleteFile, downloadFile } from '@/platform/files';
import { askGallery, galleryPermission, saveToPhoneGallery } from '@/platform/gallery';
import { allowed } from '@/platform/permission';

type SavedPost = Pick<Post, 'id'> & { media: readonly Pick<PostMedia, 'type' | 'url'>[] };

const FOLDER = 'save';
const running = new Map<string, Promise<string>>();

/** Only letters and digits: the address comes from outside and names a file here. */
const extensionOf = (url: string): string =>
  /\.([a-z0-9]{1,4})[a-z0-9]*$/i.exec(url.split(/[?#]/, 1)[0]!.split('/').at(-1)!)?.[1] ?? 'jpg';

/** Puts a post's video, or all its photos, into the phone's gallery; gives the words that say so. */
export function saveToGallery(post: SavedPost): Promise<string> {
  // A second press while it runs gets the same answer, not a second copy.
  const saving = running.get(post.id) ?? save(post).finally(() => running.delete(post.id));
  running.set(post.id, saving);
  return saving;
}

async function save({ id, media }: SavedPost): Promise<string> {
  if (media.length === 0) return 'Nothing to save';
  const video = media.find(({ type }) => type === 'video');
  const kind = video ? 'video' : 'photo';
  if (!(await allowed(() => galleryPermission(kind), () => askGallery(kind)))) throw new Error('Allow photo access in Settings to save');

  const items = video ? [video] : media;
  const stem = `qz_${id.replace(/[^\w-]/g, '')}`;
  for (const [n, { url }] of items.entries()) {
    const name = `${stem}_${n}.${video ? 'mp4' : extensionOf(url)}`;
    const file = await downloadFile(url, FOLDER, name);
    try {
      await saveToPhoneGallery(file, name);
    } finally {
      await deleteFile(file).catch(() => {});
    }
  }
  if (video) return 'Video saved to gallery';
  return items.length > 1 ? `${items.length} photos saved` : 'Photo saved to gallery';
}
