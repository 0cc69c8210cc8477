import { WEB_URL } from '@/core/rest/request';

/** Where the app shows a Buzz page. */
export const buzzPath = (slug: string): `/buzz/${string}` => `/buzz/${encodeURIComponent(slug)}`;

/** The public address of a Buzz page. */
export const buzzShareUrl = (slug: string): string => `${WEB_URL}/buzz/${encodeURIComponent(slug)}`;
