/*
 * Ties together the steps of changing a page's cover or picture: a sheet of choices, the photo
 * picker, the cropper, the encoding and the upload. `open` starts this path for one slot, and the
 * upload then lives in the draft store, outside this hook. A removal goes straight to the server
 * instead. The page has to draw `element`, or there is no cropper to show.
 */
import { type ReactElement, useState } from 'react';
import { failureText } from '@/core/failureText';
import { usePhotoCrop } from '@/media/crop/usePhotoCrop';
import { pickAvatarPhoto } from '@/profile/photos/pickAvatarPhoto';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { BuzzApi } from '../BuzzApi';
import type { BuzzEntityPage } from '../buzzEntityPage';
import { buzzImageSpec } from '../buzzImages';
import { BuzzImageCropper } from './BuzzImageCropper';
import { type BuzzSlot, renderBuzzImage } from './buzzPicture';
import { discardBuzzImageDraft, retryBuzzImageUpload, startBuzzImageUpload } from './pictureDrafts';

/**
 * What a page gets to work with; each call names the slot it means.
 */
export interface BuzzImageEditor {
  open: (slot: BuzzSlot) => void;
  /** Sends again what failed. */
  retry: (slot: BuzzSlot) => void;
  modes: BuzzEntityPage['me']['images'];
  /** The cropper, for the page to draw. */
  element: ReactElement;
}

/** Changes a page's cover and picture, where the viewer may. */
export function useBuzzImageEditor({ entity, me: { images: modes } }: BuzzEntityPage, reload: () => Promise<void>): BuzzImageEditor {
  const { slug, type, cover_url, dp_url } = entity;
  // The slot that was opened last. The cropper's shape, the encoding and the upload all read it,
  // so `open` sets it before a photo can be picked.
  const [slot, setSlot] = useState<BuzzSlot>('cover');
  const { pick, cropper } = usePhotoCrop(
    (photo, crop) => renderBuzzImage(photo, crop, type, slot),
    (payload) => startBuzzImageUpload(slug, slot, payload, reload),
  );

  const removePicture = async (wanted: BuzzSlot): Promise<void> => {
    try {
      // The server goes first: if it refuses, the draft and its preview stay as they were. Once it
      // agrees, discarding the draft also aborts an upload still running for that slot, which
      // could otherwise bring a picture back.
      await BuzzApi.removeImage(slug, wanted);
      discardBuzzImageDraft(slug, wanted);
      haptic.tap();
      toast.ok('Removed');
      void reload();
    } catch (error) {
      toast.err(failureText(error, 'Could not remove it'));
    }
  };

  const open = (wanted: BuzzSlot): void => {
    // A viewer without the right gets no sheet and no haptic.
    if (modes[wanted] === 'denied') return;
    haptic.tap();
    setSlot(wanted);
    const spec = buzzImageSpec(type);
    const label = (wanted === 'cover' ? spec.coverLabel : spec.dpLabel).toLowerCase();
    // Looks at the stored picture, not at a draft, so a first cover that is still uploading reads
    // "Add" and offers no removal.
    const has = Boolean(wanted === 'cover' ? cover_url : dp_url);
    sheet.actions({
      title: `${has ? 'Change' : 'Add'} ${label}`,
      message: `${spec[wanted].label} crop. Goes live right away. No photos of real people.`,
      options: [
        { label: 'Choose from gallery', icon: 'image', onPress: () => pick(() => pickAvatarPhoto('library')) },
        { label: 'Take photo', icon: 'camera', onPress: () => pick(() => pickAvatarPhoto('camera')) },
        ...(has ? [{ label: `Remove ${label}`, icon: 'trash' as const, destructive: true, onPress: () => void removePicture(wanted) }] : []),
      ],
    });
  };

  return {
    open,
    // Sends the payload kept in the draft, so the photo is neither picked nor cropped again.
    retry: (wanted) => retryBuzzImageUpload(slug, wanted, reload),
    modes,
    element: <BuzzImageCropper type={type} slot={slot} {...cropper} />,
  };
}
