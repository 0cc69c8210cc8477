import { clipLine } from '../clipLine';
import { objectOf } from '../records/readers';
import { BLOCKED_LINK_DOMAINS } from './blockedLinkDomains';
import { parseLink } from './parseLink';
import { directVideoKind, isVimeoId, isYoutubeId, startWithin, type YoutubeRef } from './videoLinks';

/** A link in a text. */
interface LinkMatch {
  url: string;
  /** As it was written. */
  text: string;
  start: number;
  end: number;
}

export interface PlainSegment {
  t: string;
}

export interface LinkSegment {
  t: string;
  url: string;
}

export type LinkVideo =
  | ({ kind: 'youtube' } & YoutubeRef)
  | { kind: 'vimeo'; id: string }
  | { kind: 'file'; url: string; hls: boolean };

/** What a link card shows of a page. */
export interface LinkPreview {
  url: string;
  domain: string;
  title: string | null;
  description: string | null;
  image: string | null;
  siteName: string | null;
  favicon: string | null;
  video: LinkVideo | null;
}

const MAX_LINKS = 20;
const MAX_LINK_LENGTH = 2048;

const DOMAIN_NAME = /^(?:[a-z0-9](?:[a-z0-9-]{0,61}[a-z0-9])?\.)+[a-z][a-z0-9-]{1,62}$/;
const DOTTED_QUAD = /^\d{1,3}(?:\.\d{1,3}){3}$/;

const TAIL_MARKS = '.,;:!?\'"*';
const OPENING: Readonly<Record<string, string>> = { ')': '(', ']': '[', '}': '{' };

const countOf = (text: string, sign: string) => text.split(sign).length - 1;

/** Drops the punctuation that ends a sentence and not its link; a bracket stays with its partner. */
export function trimLinkTail(text: string): string {
  const unmatched: Record<string, number> = {};
  let end = text.length;
  for (; end > 0; end--) {
    const last = text[end - 1]!;
    if (TAIL_MARKS.includes(last)) continue;
    const opening = OPENING[last];
    if (!opening) break;
    unmatched[last] ??= countOf(text, last) - countOf(text, opening);
    if (unmatched[last] <= 0) break;
    unmatched[last] -= 1;
  }
  return text.slice(0, end);
}

/** The one form in which a link is compared, shown and opened. */
export function normalizeLink(text: string): string | null {
  const written = trimLinkTail(text.trim());
  if (!written || written.length > MAX_LINK_LENGTH) return null;
  const link = parseLink(/^https?:\/\//i.test(written) ? written : `https://${written}`);
  if (!link || !(DOMAIN_NAME.test(link.host) || DOTTED_QUAD.test(link.host))) return null;
  return `${link.scheme}://${link.host}${link.port && `:${link.port}`}${link.path}${link.query}${link.hash}`;
}

const URL_SIGNS = String.raw`\w\-.~:/?#[\]@!$&'()*+,;=%`;
const SCHEME_OR_WWW = new RegExp(`(?:https?://|www\\.)[${URL_SIGNS}]+`, 'gi');
const HOST_SIGNS = /[a-z0-9.-]+/gi;
const URL_REST = new RegExp(`[${URL_SIGNS}]*`, 'y');
const KNOWN_ENDING = /\.(?:com|in|org|net|io|co|app|dev|me|tv|gg|ly|be|xyz|link|page|info|so|ai)$/i;
const GLUE = /[a-z0-9@._/-]/i;

interface Span {
  start: number;
  end: number;
}

function nextWithScheme(text: string, from: number): Span | null {
  SCHEME_OR_WWW.lastIndex = from;
  const match = SCHEME_OR_WWW.exec(text);
  return match && { start: match.index, end: SCHEME_OR_WWW.lastIndex };
}

/** A host that can do without a scheme, since a slash follows it. */
function nextBareHost(text: string, from: number): Span | null {
  if (!text.includes('/', from)) return null;
  HOST_SIGNS.lastIndex = from;
  for (let match = HOST_SIGNS.exec(text); match; match = HOST_SIGNS.exec(text)) {
    const slash = HOST_SIGNS.lastIndex;
    if (text[slash] !== '/') continue;
    const afterGap = match[0].lastIndexOf('..') + 1;
    const host = match[0].slice(afterGap).replace(/^[.-]+/, '');
    if (!KNOWN_ENDING.test(host)) continue;
    URL_REST.lastIndex = slash;
    URL_REST.exec(text);
    return { start: slash - host.length, end: URL_REST.lastIndex };
  }
  return null;
}

/** Gives the next stretch that looks like a link. Neither search ever looks at the same stretch twice. */
function linkScanner(text: string): (from: number) => Span | null {
  let schemed = nextWithScheme(text, 0);
  let bare = nextBareHost(text, 0);
  return (from) => {
    if (schemed && schemed.start < from) schemed = nextWithScheme(text, from);
    if (bare && bare.start < from) bare = nextBareHost(text, from);
    return schemed && bare ? (bare.start < schemed.start ? bare : schemed) : (schemed ?? bare);
  };
}

export function findLinks(text: string | null | undefined): LinkMatch[] {
  const links: LinkMatch[] = [];
  if (!text) return links;
  const next = linkScanner(text);
  for (let span = next(0); span && links.length < MAX_LINKS; ) {
    const { start } = span;
    let { end } = span;
    if (start === 0 || !GLUE.test(text[start - 1]!)) {
      const written = trimLinkTail(text.slice(start, end));
      const url = normalizeLink(written);
      if (url) {
        end = start + written.length;
        links.push({ url, text: written, start, end });
      }
    }
    span = next(end);
  }
  return links;
}

export const firstLink = (text: string | null | undefined): string | null => findLinks(text)[0]?.url ?? null;

/** The whole text, cut at its links. */
export function splitLinks(text: string): (PlainSegment | LinkSegment)[] {
  const segments: (PlainSegment | LinkSegment)[] = [];
  let at = 0;
  for (const { url, text: t, start, end } of findLinks(text)) {
    if (start > at) segments.push({ t: text.slice(at, start) });
    segments.push({ t, url });
    at = end;
  }
  if (at < text.length || segments.length === 0) segments.push({ t: text.slice(at) });
  return segments;
}

const withoutWww = (host: string) => host.replace(/^www\./, '');

/** The host to show, without its "www.". */
export const linkHost = (url: string): string => withoutWww(parseLink(url)?.host ?? '');

export const isInsecureLink = (url: string): boolean => /^http:\/\//i.test(url);

/** Whether the host is one of the domains or lies below one. */
export function hostMatches(host: string, domains: readonly string[]): boolean {
  const name = host.toLowerCase().replace(/\.$/, '');
  return domains.some((listed) => {
    const domain = listed.toLowerCase();
    return name === domain || name.endsWith(`.${domain}`);
  });
}

export const isBlockedHost = (host: string, extra: readonly string[] = []): boolean =>
  hostMatches(host, BLOCKED_LINK_DOMAINS) || hostMatches(host, extra);

/** The host of the first link that may not be posted. */
export function blockedLinkIn(text: string, extra?: readonly string[]): string | null {
  const hosts = findLinks(text).map(({ url }) => linkHost(url));
  return hosts.find((host) => isBlockedHost(host, extra) || isBlockedHost(`www.${host}`, extra)) ?? null;
}

// Control characters and marks that turn the direction of a text: with them a title can pass for another.
// oxlint-disable-next-line no-control-regex -- They are what has to go.
const NOT_SHOWN = /[\s\u0000-\u001f\u007f\u200e\u200f\u202a-\u202e\u2066-\u2069]+/g;

function cleanLine(value: unknown, max: number): string | null {
  return typeof value === 'string' ? clipLine(value.replace(NOT_SHOWN, ' '), max) || null : null;
}

const securePicture = (value: unknown): string | null =>
  typeof value === 'string' && /^https:\/\/[^\s"'<>]{4,1500}$/i.test(value) && parseLink(value) ? value : null;

function toVideo(raw: unknown): LinkVideo | null {
  const { kind, id, url, shorts, start } = objectOf(raw);
  if (kind === 'youtube' && isYoutubeId(id)) {
    return { kind, id, shorts: shorts === true, start: typeof start === 'number' ? startWithin(start) : 0 };
  }
  if (kind === 'vimeo' && isVimeoId(id)) return { kind, id };
  const file = kind === 'file' && typeof url === 'string' && directVideoKind(url);
  return file ? { kind, url, hls: file === 'hls' } : null;
}

/** Makes the server's preview of a page fit to show. */
export function shapeLinkPreview(raw: unknown): LinkPreview | null {
  const { url: sent, title, description, image, siteName, favicon, video } = objectOf(raw);
  const url = typeof sent === 'string' && normalizeLink(sent);
  if (!url) return null;
  return {
    url,
    domain: linkHost(url),
    title: cleanLine(title, 200),
    description: cleanLine(description, 300),
    image: securePicture(image),
    siteName: cleanLine(siteName, 60),
    favicon: securePicture(favicon),
    video: toVideo(video),
  };
}
