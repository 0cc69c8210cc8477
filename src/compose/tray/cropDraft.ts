/*
 * Gives a photo draft another shape and resets its upload state. The cut starts from the uncropped
 * picture kept in `src`, so one crop never builds on another. A failed render or save rejects,
 * which the caller has to handle.
 */
import { cropForPreset } from '@/media/cropPresets';
import { renderPicture } from '@/platform/imageTools';
import type { MediaDraft } from '../uploads/mediaDraft';

const ORIGINAL = 'original';
const QUALITY = 0.95;

/** The photo in another shape, ready to be uploaded anew; the very same draft when nothing changes. */
export async function cropDraft(draft: MediaDraft, preset: string): Promise<MediaDraft> {
  if (draft.type === 'video' || (draft.crop ?? ORIGINAL) === preset) return draft;
  const { uri, width, height } = draft.src ?? draft;
  const src = { uri, width, height };
  const fresh: MediaDraft = { ...draft, progress: 0, state: 'queued', error: undefined, result: undefined, src, crop: preset };
  const crop = cropForPreset(width, height, preset);
  // Without a cut, uri and size must return to the source, as the draft may still carry those of
  // an earlier crop.
  if (!crop) return { ...fresh, ...src };

  const picture = await renderPicture(uri, { crop });
  try {
    const file = await picture.save('jpeg', QUALITY);
    return { ...fresh, uri: file.uri, width: file.width, height: file.height };
  } finally {
    // Runs when saving fails too.
    picture.release();
  }
}
