/*
 * Fetches one photo from the camera or the library and turns it into a JPEG copy of a workable
 * size for the cropper. The camera's permission is settled first, and a refusal or a cancelled
 * choice ends in null, while errors reach the caller.
 */
import { openAppSettings } from '@/platform/browser';
import { renderPicture } from '@/platform/imageTools';
import { allowed } from '@/platform/permission';
import { askPhotoCamera, photoCameraPermission, pickPhotos, takePhoto } from '@/platform/photos';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheetQueue';
import { workingSize } from './avatarRules';
import type { PickedPhoto } from '@/media/crop/photoFrame';

export type PhotoSource = 'camera' | 'library';

const COPY_QUALITY = 0.92;

async function ensurePermission(source: PhotoSource): Promise<boolean> {
  if (source === 'library') return true;
  if (await allowed(photoCameraPermission, askPhotoCamera)) return true;
  haptic.warn();
  const toSettings = await sheet.confirm({
    title: 'Camera is off for Quipzy',
    message: 'To snap a new DP, allow camera access in Settings. We only use the one photo you choose.',
    confirmLabel: 'Open Settings',
    cancelLabel: 'Not now',
  });
  if (toSettings) await openAppSettings();
  // The attempt ends even when the user goes to Settings; they have to start again afterwards.
  return false;
}

/** Null when the user cancels, or doesn't let the app use the camera. */
export async function pickAvatarPhoto(source: PhotoSource): Promise<PickedPhoto | null> {
  if (!(await ensurePermission(source))) return null;
  const asset = source === 'camera' ? await takePhoto('front') : (await pickPhotos())[0];
  if (!asset) return null;
  const { width, height } = asset;
  const working = workingSize(width, height);
  // Without both dimensions there is nothing to scale by, so the photo keeps its size.
  const measured = width > 0 && height > 0;
  const resize = measured && (working.width !== width || working.height !== height) ? working : undefined;
  const picture = await renderPicture(asset.uri, { resize });
  try {
    // The `await` matters: without it `finally` would release the picture while it is still being
    // saved.
    return await picture.save('jpeg', COPY_QUALITY);
  } finally {
    picture.release();
  }
}
