import { parseUrl } from '@/core/parseUrl';
import { settings } from '@/platform/settings';
import { ROOM_GAMES, roomPathOf } from './roomGames';

/** One table for app paths, web paths and shared links. */

type PathRow = readonly [app: string, web: string];

export const PATHS: readonly PathRow[] = [
  ['couples/', 'c/'],
  ['arcade/', 'g/'],
  ['event/', 'e/'],
  ['u/', 'u/'],
  ['play-deck/', 'deck/'],
  ['challenge/', 'join/challenge/'],
  ['post/', 'post/'],
  ['product/', 'p/'],
  ['buzz/', 'buzz/'],
  ['channel-invite/', 'join/channel/'],
  ...ROOM_GAMES.map((game): PathRow => [`${roomPathOf(game)}/`, `join/${game}/`]),
];
const BY_WEB_PATH = PATHS.toSorted((a, b) => b[1].length - a[1].length);

const APP_SCHEME = 'quipzy://';
const REF = /^[A-Za-z0-9_-]{1,32}$/;
const OWN_LINK = /^https?:\/\/([^/?#:]+)(?::\d+)?([^#]*)/i;
const PLAIN_PATH = /^\/[\w.~!$&'()*+,;=:@/%-]*$/;

const siteHost = parseUrl(settings.siteUrl)?.hostname;
/** The hosts whose links open inside the app. */
export const OWN_HOSTS = [siteHost, `www.${siteHost}`, parseUrl(settings.apiUrl)?.hostname, ...settings.otherHosts];

/** The public address of a `quipzy://` link; other links come back as they are. */
export function webLinkFor(link: string, base: string): string {
  if (!link.startsWith(APP_SCHEME)) return link;
  const rest = link.slice(APP_SCHEME.length);
  const row = PATHS.find(([app]) => rest.startsWith(app));
  return row ? `${base}/${row[1]}${rest.slice(row[0].length)}` : link;
}

export const webLink = (link: string): string => webLinkFor(link, settings.siteUrl);

export function appPathFromWeb(path: string): string | null {
  const bare = path.replace(/^\/+/, '');
  const row = BY_WEB_PATH.find(([, web]) => bare.startsWith(web));
  return row ? `/${row[0]}${bare.slice(row[1].length)}` : null;
}

/** Where a web link leads inside the app, or null when it isn't one of our own. */
export function ownAppPath(url: string | null | undefined, hosts: string[] = []): string | null {
  const match = OWN_LINK.exec((url ?? '').trim());
  if (!match) return null;
  const host = match[1]!.toLowerCase();
  if (!OWN_HOSTS.includes(host) && !hosts.some((own) => own.toLowerCase() === host)) return null;
  const rest = match[2] || '/';
  const path = rest.split('?', 1)[0]!;
  if (!PLAIN_PATH.test(path) || path.split('/').some((piece) => piece === '.' || piece === '..')) return null;
  return appPathFromWeb(rest);
}

export const shareMessage = (text: string, link: string): string => `${text.trim()}\n${link}`;

/** The app path of anything the phone hands over: a link that started the app or a later one. */
export function mapSystemPath(path: string): string {
  if (!/^https?:\/\//i.test(path)) return path.startsWith('/') ? (appPathFromWeb(path) ?? path) : path;
  const url = parseUrl(path);
  if (!url) return '/';
  const ref = url.searchParams.get('ref') ?? '';
  return appPathFromWeb(url.pathname + url.search) ?? (REF.test(ref) ? `/ref/${ref}` : '/');
}
