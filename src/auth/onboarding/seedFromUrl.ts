import { AVATAR_SEEDS } from '@/art/avatars/avatarSeeds';

/** The seed in the address of a default avatar, when it is one that can be chosen. */
export function seedFromUrl(url: string | null | undefined): string | null {
  const value = /[?&]seed=([^&]*)/.exec(url ?? '')?.[1];
  if (value === undefined) return null;
  try {
    const seed = decodeURIComponent(value);
    return AVATAR_SEEDS.includes(seed) ? seed : null;
  } catch {
    return null;
  }
}
