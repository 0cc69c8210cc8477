import { WEB_URL } from '@/core/rest/request';
import { hasScreen } from '@/nav/knownScreens';

/** Where the app shows a Buzz page. */
export const buzzPath = (slug: string): `/buzz/${string}` => `/buzz/${encodeURIComponent(slug)}`;

/** Whether there is such a screen; without one nothing offers Buzz pages. */
export const hasBuzzPages = (): boolean => hasScreen(buzzPath('any'));

/** The public address of a Buzz page. */
export const buzzShareUrl = (slug: string): string => `${WEB_URL}/buzz/${encodeURIComponent(slug)}`;
