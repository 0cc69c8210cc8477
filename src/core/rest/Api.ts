import { apiAccount } from './apiAccount';
import { apiChats } from './apiChats';
import { apiPeople } from './apiPeople';
import { apiPlay } from './apiPlay';
import { apiPosts } from './apiPosts';
import { apiShop } from './apiShop';
import { WEB_URL } from './request';

/**
 * The requests that many areas share; an area's own stand in its room. Every method rejects with an `ApiError`
 * whose message can be shown, and can be handed around as a plain function.
 */
export const Api = { ...apiPosts, ...apiPeople, ...apiAccount, ...apiChats, ...apiPlay, ...apiShop };

/** Older accounts carry addresses of this service. The app draws its own picture for them and never asks it. */
const AVATAR_SERVICE = 'https://api.dicebear.com/9.x/fun-emoji/png';

export const postShareUrl = (postId: string): string => `${WEB_URL}/post/${encodeURIComponent(postId)}`;

/** The picture's address, or the default one of the seed. */
export const avatarFor = (seed: string, url?: string | null): string =>
  url || `${AVATAR_SERVICE}?seed=${encodeURIComponent(seed)}`;
