/*
 * Offers to choose, change or remove the user's cover. A picked photo goes through the cropper and
 * `renderCover` to the upload, a removal directly to the draft, and both call `onSaved` once the
 * server has accepted.
 */
import type { ReactElement } from 'react';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { CoverCropper } from './CoverCropper';
import { pickCoverPhoto, removeCoverPhoto, renderCover, startCoverUpload } from './coverPhoto';
import type { Reload } from './photoDraft';
import { usePhotoCrop } from '@/media/crop/usePhotoCrop';

/** Changes the own cover. The caller mounts `element`; the upload goes on without it. */
export function useCoverEditor(hasCover: boolean, onSaved: Reload): { open: () => void; element: ReactElement } {
  const { pick, cropper } = usePhotoCrop(renderCover, (payload) => startCoverUpload(payload, onSaved));
  const open = () => {
    // The sheet is shown through the shared queue, so `element` holds just the cropper.
    haptic.tap();
    sheet.actions({
      title: 'Cover photo',
      message: 'Best at 1600x900 (16:9). Your cover is public.',
      options: [
        { label: hasCover ? 'Change cover' : 'Choose from gallery', icon: 'image', onPress: () => pick(pickCoverPhoto) },
        ...(hasCover
          ? [{ label: 'Remove cover', icon: 'trash' as const, destructive: true, onPress: () => removeCoverPhoto(onSaved) }]
          : []),
      ],
    });
  };
  return { open, element: <CoverCropper {...cropper} /> };
}
