import { avatarFor } from '@/core/rest/Api';
import { settings } from '@/platform/settings';
import { type MascotAvatar, mascotAvatar } from './avatarSeeds';

/** How far the art lies inside its disc, as a share of it; below 0 it bleeds over the edge. */
export const AVATAR_INSET = -0.02;

/** The web site shows the same pictures. */
export const MASCOT_AVATAR_ORIGIN = settings.siteUrl;

/** The service whose pictures older accounts were given; the app draws its own in their place. */
const SERVICE = avatarFor('').split('/')[2];

export const isLegacyDefaultAvatarUrl = (url: unknown): boolean => typeof url === 'string' && url.includes(`${SERVICE}/`);

export function mascotForAvatarUrl(url: unknown): MascotAvatar | null {
  if (typeof url !== 'string' || !url.includes(`${SERVICE}/9.x/fun-emoji/`)) return null;
  const seed = /[?&]seed=([^&]+)/.exec(url)?.[1];
  if (!seed) return null;
  try {
    return mascotAvatar(decodeURIComponent(seed));
  } catch {
    return null;
  }
}

/** Which of the two picture sizes is sharp on a disc of `size` points. */
export const mascotSizeFor = (size: number, pixelRatio = 2): 128 | 512 =>
  size * (1 - 2 * AVATAR_INSET) * pixelRatio > 140 ? 512 : 128;

export const mascotImageUrl = (avatar: MascotAvatar, size: 128 | 512 = 512, origin = MASCOT_AVATAR_ORIGIN): string =>
  `${origin}/avatars/${size}/${avatar.file}.webp`;
