/*
 * Binds the shared photo draft to the user's avatar. A cropped photo is encoded into a square
 * picture and a small copy, whose payload then goes to the draft's upload; choosing a mascot or
 * removing the photo goes through the draft's `change`, which sends no image. Both ways share one
 * draft, so the newest change silences an older one of either kind.
 */
import { IMAGE_SPECS, qualityLadder, UPLOAD_MIME } from '@/compose/imageSpecs';
import { Api, avatarFor } from '@/core/rest/Api';
import { myAvatarPath } from '@/core/rest/routes';
import type { CropRect } from '@/media/cropPresets';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toastStore';
import { AVATAR_THUMB, avatarOutputEdge } from './avatarRules';
import { encodePhoto } from '@/media/crop/encodePhoto';
import { createPhotoDraft, type Reload } from './photoDraft';
import type { PickedPhoto } from '@/media/crop/photoFrame';

/** An avatar ready to be sent; `data` and `thumb` are base64 texts. */
interface AvatarPayload {
  data: string;
  thumb: string;
  previewUri: string;
}

const MAX_BYTES = 1_400_000;

const avatar = createPhotoDraft<AvatarPayload>({
  path: myAvatarPath(),
  field: 'avatar_url',
  smallWidth: AVATAR_THUMB,
  // `previewUri` stays out of the request: it serves as the draft's preview while the upload runs.
  body: ({ data, thumb }) => ({ data, contentType: UPLOAD_MIME, thumb }),
  saved: { text: 'New DP who dis', emoji: '📸' },
});

/** Every view of the user's own avatar follows it. */
export const useAvatarDraft = avatar.useDraft;
export const startAvatarUpload = avatar.upload;
export const retryAvatarUpload = avatar.retry;
export const discardAvatarDraft = avatar.discard;

export async function renderAvatar(photo: PickedPhoto, crop: CropRect): Promise<AvatarPayload> {
  // One edge serves for both sides, so the crop has to be square or the picture would be
  // distorted.
  const edge = avatarOutputEdge(crop.width);
  const { data, small, previewUri } = await encodePhoto(photo, crop, {
    size: { width: edge, height: edge },
    qualities: qualityLadder(IMAGE_SPECS.avatar.quality, 3, 0.2),
    maxBytes: MAX_BYTES,
    small: { width: AVATAR_THUMB, height: AVATAR_THUMB, quality: IMAGE_SPECS.avatarThumb.quality },
  });
  return { data, thumb: small, previewUri };
}

/** Takes one of the app's mascots as the avatar. */
export function chooseFunAvatar(seed: string, onSaved: Reload): Promise<void> {
  const url = avatarFor(seed);
  haptic.tick();
  return avatar.change(
    {
      shown: { preview: url },
      send: async () => {
        // The address is known beforehand, so the answer isn't read; `change` commits the same
        // address that is already shown.
        await Api.updateMe({ avatarUrl: url });
        return url;
      },
      done: () => toast.ok('Avatar updated', '✨'),
      failed: 'Could not change your avatar',
    },
    onSaved,
  );
}

export const removeAvatarPhoto = (username: string, onSaved: Reload): Promise<void> =>
  avatar.change(
    {
      shown: { preview: avatarFor(username) },
      // The address that the server answers with is committed; `avatarFor(username)` only fills
      // the gap until then.
      send: async () => (await Api.removeAvatar()).url,
      done: () => {
        haptic.tap();
        toast.ok('Photo removed');
      },
      failed: 'Could not remove your photo',
    },
    onSaved,
  );
