import type { OwnProfile } from '@/core/records/profile';

/** A new picture of the signed-in user. A field that is there counts, even when it holds nothing. */
export interface OwnMediaPatch {
  avatar_url?: string | null;
  cover_url?: string | null;
}

/** The server names new accounts itself; whoever still has such a name, or no tastes, has not finished joining. */
export function computeNeedsOnboarding(me: OwnProfile | null): boolean {
  if (!me) return false;
  const tastes: unknown[] = Array.isArray(me.meme_vibe) ? me.meme_vibe : [];
  return String(me.username ?? '').startsWith('roaster_') || !tastes.some(Boolean);
}

/** Every upload of such an address gets a new one, so its picture never changes. */
const UNCHANGING = /\/media\/(cover|avatar)\/[\da-f-]{36}\/[\da-f]{24}(\/\d+)?$/i;

/** The address with a `v` of its own, so that no cache shows the picture that was there before. */
export function versionedMediaUrl(url: string, version: unknown): string {
  const [, address = '', fragment = ''] = /^([^#]*)(.*)$/s.exec(url) ?? [];
  if (UNCHANGING.test(address.replace(/\?.*/s, ''))) return url;
  const bare = address.replace(/([?&])v=[^&]*(&?)/, (_, lead, next) => (next ? lead : '')).replace(/[?&]$/, '');
  return `${bare}${bare.includes('?') ? '&' : '?'}v=${encodeURIComponent(String(version))}${fragment}`;
}

/** The value with the new pictures when it is the own profile, else the very same value. */
export function ownProfilePatch<T>(
  value: T,
  username: string | null | undefined,
  id: string | null | undefined,
  patch: OwnMediaPatch,
): T {
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return value;
  const profile = value as { id?: unknown; username?: unknown } & OwnMediaPatch;
  const name = typeof profile.username === 'string' ? profile.username.toLowerCase() : null;
  if (!(id && profile.id === id) && !(username && name === username.toLowerCase())) return value;

  const changed: OwnMediaPatch = {};
  for (const field of ['cover_url', 'avatar_url'] as const) {
    if (field in patch && (patch[field] ?? null) !== profile[field]) changed[field] = patch[field] ?? null;
  }
  return Object.keys(changed).length > 0 ? { ...value, ...changed } : value;
}

/** Where the response cache may hold the own profile. */
export const ownProfileKeys = (username: string | null | undefined): string[] =>
  username ? [`user:${username}`, `user:${username.toLowerCase()}`] : [];

interface PictureDraft {
  removed?: boolean;
  status?: string;
  preview?: string | null;
}

/** While a new picture uploads it already shows. */
export function displayedImage(remote: string | null, draft: PictureDraft): string | null {
  if (draft.removed) return null;
  return draft.status === 'error' ? remote : draft.preview || remote;
}

export const headerCoverUrl = (primary: unknown, fallback: unknown): string | null =>
  [primary, fallback].find((url): url is string => typeof url === 'string' && /^https?:\/\//i.test(url)) ?? null;

/** A picture on the phone rather than on the network. */
export const isLocalUri = (uri: string | null | undefined): boolean =>
  /^(file|content|ph|assets-library|data):/i.test(uri ?? '');
