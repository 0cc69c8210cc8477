/*
 * Opens the photo picker and turns the choice into queued drafts, or throws a message meant for
 * the user. Photos and a video exclude each other.
 */
import { TRIM_FILE_MAX_MS } from '@/media/video/clipRules';
import { type Picked, pickPhotos } from '@/platform/photos';
import { libraryAccess } from './libraryAccess';
import { LENGTH_GRACE_MS, MAX_PHOTOS, type MediaDraft, VIDEO_MAX, VIDEO_TOO_BIG } from './mediaDraft';

let picks = 0;

function toDraft({ type, uri, width, height, fileSize, durationMs }: Picked): MediaDraft {
  picks += 1;
  // The counter keeps keys apart when several items are made in the same millisecond.
  return { key: `m${Date.now()}_${picks}`, type, uri, width, height, fileSize, durationMs, progress: 0, state: 'queued' };
}

/** Photos, or one video, from the user's library; none when they change their mind. */
export async function pickPostMedia(max: number, allowVideo: boolean): Promise<MediaDraft[]> {
  if (!(await libraryAccess()).granted) throw new Error('Allow photo access in Settings to add media.');
  // The picker is asked for at least one item, but with a max of 0 the slice below still returns
  // no photos.
  const picked = await pickPhotos({ limit: Math.max(1, max), videos: allowVideo, longestVideoMs: TRIM_FILE_MAX_MS });
  const video = picked.find(({ type }) => type === 'video');
  if (!video) return picked.slice(0, max).map(toDraft);

  if (!allowVideo || picked.length > 1) throw new Error(`A post can have up to ${MAX_PHOTOS} photos or 1 video.`);
  // An unknown length or size counts as 0 and passes here; uploadVideo measures the file again.
  if ((video.durationMs ?? 0) > TRIM_FILE_MAX_MS + LENGTH_GRACE_MS) {
    throw new Error('Videos can be up to 90 seconds. Pick a clip under 3 minutes and trim it.');
  }
  if ((video.fileSize ?? 0) > VIDEO_MAX) throw new Error(VIDEO_TOO_BIG);
  return [toDraft(video)];
}
