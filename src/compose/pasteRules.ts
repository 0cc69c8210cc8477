import { parseUrl } from '@/core/parseUrl';

/** What may be pasted, and when the clipboard may be read at all. */

export interface UserTrigger {
  kind: 'tap' | 'menu' | 'keyboard';
  /** When the user asked, in milliseconds. */
  at: number;
}

const TRIGGER_TTL_MS = 3000;
const PASTE_MAX_BYTES = 20_971_520;

const CLOCK_SLACK_MS = 1000;
const MAX_LINK = 2048;
const KINDS: readonly string[] = ['tap', 'menu', 'keyboard'] satisfies UserTrigger['kind'][];

const PRIVATE_HOST = /^(localhost|127\.|10\.|192\.168\.|172\.(1[6-9]|2\d|3[01])\.|0\.|\[)/i;
const PICTURE_PATH = /\.(jpe?g|png|webp|gif|avif|hei[cf]|bmp)$/i;
const PICTURE_QUERY = /[?&](format|fm)=(jpg|jpeg|png|webp|gif)/i;
const PICTURE_HOSTS = [
  'googleusercontent.com',
  'ggpht.com',
  'pbs.twimg.com',
  'imgur.com',
  'images.unsplash.com',
  'fbcdn.net',
  'cdninstagram.com',
  'redd.it',
  'giphy.com',
  'pinimg.com',
];

export const userTrigger = (kind: UserTrigger['kind'], at = Date.now()): UserTrigger => ({ kind, at });

/** The clipboard is the user's own: it is read right after they asked for it, and at no other time. */
export function assertUserTrigger(trigger: UserTrigger | null | undefined, now = Date.now()): void {
  const fresh = trigger && KINDS.includes(trigger.kind) && now - trigger.at <= TRIGGER_TTL_MS && trigger.at - now <= CLOCK_SLACK_MS;
  if (!fresh) throw new Error('The clipboard is only read when you tap Paste.');
}

/** The address of a picture, when the text is that and nothing else. */
export function imageUrlFrom(text: string): string | null {
  const link = text.trim();
  if (!link || link.length > MAX_LINK || /\s/.test(link)) return null;
  const url = parseUrl(link);
  if (url?.protocol !== 'https:' || PRIVATE_HOST.test(url.hostname)) return null;
  const host = url.hostname.toLowerCase();
  const isPicture =
    PICTURE_PATH.test(url.pathname) ||
    PICTURE_QUERY.test(url.search) ||
    PICTURE_HOSTS.some((known) => host === known || host.endsWith(`.${known}`));
  return isPicture ? url.href : null;
}

/** Why a file can't be pasted, or null. What the system doesn't tell is no reason. */
export function checkPastedFile({ size, mime }: { size?: number; mime?: string }): string | null {
  const type = mime?.toLowerCase();
  if (type && (!type.startsWith('image/') || type.includes('svg'))) return 'Only photos can be pasted here.';
  return size && size > PASTE_MAX_BYTES ? 'That image is too big (over 20 MB).' : null;
}
