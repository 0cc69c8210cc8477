import { isLegacyDefaultAvatarUrl } from '@/art/avatars/avatarRules';
import { IMAGE_SPECS } from '@/compose/imageSpecs';
import type { Size } from '@/media/crop/photoFrame';

/** In pixels: the smallest part of a photo that is sharp enough, and the small copy. */
const AVATAR_MIN = 400;
export const AVATAR_THUMB = IMAGE_SPECS.avatarThumb.maxEdge;

export const MAX_ZOOM = 4;

/** Leaves twice the pixels that an avatar needs, to zoom into, and enough for a cover. */
const WORKING_EDGE = 2 * IMAGE_SPECS.avatar.maxEdge;

/** What a photo is scaled to before it is cut: its shorter side counts. */
export function workingSize(width: number, height: number): Size {
  const scale = Math.min(1, WORKING_EDGE / Math.min(width, height));
  return scale < 1 ? { width: Math.round(width * scale), height: Math.round(height * scale) } : { width, height };
}

/** Never enlarges. */
export const avatarOutputEdge = (cropWidth: number): number => Math.min(IMAGE_SPECS.avatar.maxEdge, Math.round(cropWidth));

/** Whether it is a photo of the user's rather than one of the app's mascots. */
export const isUploadedAvatar = (url: string | null | undefined): boolean => Boolean(url) && !isLegacyDefaultAvatarUrl(url);

/** What is wrong with a cut-out, if anything; two pixels are lost to rounding. */
export function avatarCropProblem(photo: Size, cropWidth: number): string | null {
  if (cropWidth >= AVATAR_MIN - 2) return null;
  return Math.min(photo.width, photo.height) < AVATAR_MIN
    ? `This photo is too small. Pick one at least ${AVATAR_MIN}x${AVATAR_MIN}.`
    : 'Zoomed in too far. Zoom out a little so it stays sharp.';
}

/** Which mascot an address stands for, null for a photo. */
export function avatarSeed(url: string | null): string | null {
  const seed = isUploadedAvatar(url) ? undefined : /[?&]seed=([^&]+)/.exec(url ?? '')?.[1];
  try {
    return seed ? decodeURIComponent(seed) : null;
  } catch {
    return null;
  }
}
