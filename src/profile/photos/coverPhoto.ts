/*
 * Binds the shared photo draft to the user's cover. A picked photo is cropped and encoded at the
 * size that the cover rules allow, checked against the byte limit and then uploaded through the
 * draft; a removal goes through the draft's `change` instead. Both share one draft, so a removal
 * also overrules an upload under way.
 */
import { b64Bytes, qualityLadder, UPLOAD_MIME } from '@/compose/imageSpecs';
import { Api } from '@/core/rest/Api';
import { myCoverPath } from '@/core/rest/routes';
import type { CropRect } from '@/media/cropPresets';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';
import { COVER_MAX_BYTES, COVER_SMALL_H, COVER_SMALL_W, coverOutputSize } from './coverRules';
import { encodePhoto, UNUSABLE_PHOTO } from '@/media/crop/encodePhoto';
import { createPhotoDraft, type Reload } from './photoDraft';
import type { PickedPhoto } from '@/media/crop/photoFrame';
import { pickAvatarPhoto } from './pickAvatarPhoto';

export { coverOutputSize, coverRenderUrl } from './coverRules';

/** A cover ready to be sent; `data` and `small` are base64 texts, the size is in pixels. */
interface CoverPayload {
  data: string;
  small: string;
  width: number;
  height: number;
  previewUri: string;
}

const cover = createPhotoDraft<CoverPayload>({
  path: myCoverPath(),
  field: 'cover_url',
  smallWidth: COVER_SMALL_W,
  body: ({ data, small, width, height }) => ({ data, contentType: UPLOAD_MIME, small, width, height }),
  saved: { text: 'Cover updated' },
});

/** Every view of the user's own cover follows it. */
export const useCoverDraft = cover.useDraft;
export const startCoverUpload = cover.upload;
export const retryCoverUpload = cover.retry;
export const discardCoverDraft = cover.discard;

export const pickCoverPhoto = (): Promise<PickedPhoto | null> => pickAvatarPhoto('library');

export async function renderCover(photo: PickedPhoto, crop: CropRect): Promise<CoverPayload> {
  // The height follows from the width, not from the crop's own height: 1200 wide gives 1200x675,
  // 3000 wide gives 1600x900.
  const size = coverOutputSize(crop);
  const encoded = await encodePhoto(photo, crop, {
    size,
    qualities: qualityLadder(0.82, 4, 0.12),
    maxBytes: COVER_MAX_BYTES,
    small: { width: COVER_SMALL_W, height: COVER_SMALL_H, quality: 0.75 },
  });
  // Stops a picture that is still too large here, before an upload or a preview of it begins.
  if (b64Bytes(encoded.data) > COVER_MAX_BYTES) throw new Error(UNUSABLE_PHOTO);
  // The size goes along because `body` sends it with the bytes.
  return { ...encoded, ...size };
}

export const removeCoverPhoto = (onSaved: Reload): Promise<void> =>
  cover.change(
    {
      shown: { removed: true },
      send: async () => {
        await Api.removeCover();
        // Null is the cover's new address: `change` commits it as `cover_url`, which leaves the
        // user without a cover.
        return null;
      },
      done: () => {
        haptic.tap();
        toast.ok('Cover removed');
      },
      failed: 'Could not remove your cover',
    },
    onSaved,
  );
