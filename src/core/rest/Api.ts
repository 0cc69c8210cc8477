import { apiAccount } from './apiAccount';
import { apiChats } from './apiChats';
import { apiPeople } from './apiPeople';
import { apiPlay } from './apiPlay';
import { apiPosts } from './apiPosts';
import { apiShop } from './apiShop';
import { WEB_URL } from './request';

export { avatarFor } from './avatarFor';

/**
 * The requests that many areas share; an area's own stand in its room. Every method rejects with an `ApiError`
 * whose message can be shown, and can be handed around as a plain function.
 */
export const Api = { ...apiPosts, ...apiPeople, ...apiAccount, ...apiChats, ...apiPlay, ...apiShop };

export const postShareUrl = (postId: string): string => `${WEB_URL}/post/${encodeURIComponent(postId)}`;
