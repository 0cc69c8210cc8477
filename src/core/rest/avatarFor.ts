/** Older accounts carry addresses of this service. The app draws its own picture for them and never asks it. */
const AVATAR_SERVICE = 'https://api.dicebear.com/9.x/fun-emoji/png';

/** The picture's address, or the default one of the seed. */
export const avatarFor = (seed: string, url?: string | null): string =>
  url || `${AVATAR_SERVICE}?seed=${encodeURIComponent(seed)}`;
