/*
 * Recognises video links and builds the addresses that show them. The readers split a link with
 * parseLink, compare its host or scheme and take out an id or a file kind, with null for whatever
 * doesn't fit. The builders insert an id as it is, so it has to come from a reader or pass the id
 * checks first.
 */
import { parseLink } from './parseLink';

export interface YoutubeRef {
  id: string;
  shorts: boolean;
  /** Seconds into the video. */
  start: number;
}

const YOUTUBE = 'www.youtube.com';
const YOUTUBE_EMBED = 'www.youtube-nocookie.com';
const YOUTUBE_THUMBS = 'i.ytimg.com';
const YOUTUBE_SHORT_LINKS = ['youtu.be', 'www.youtu.be'];
const YOUTUBE_HOSTS = [
  'youtube.com',
  YOUTUBE,
  'm.youtube.com',
  'music.youtube.com',
  'youtube-nocookie.com',
  YOUTUBE_EMBED,
];
const VIMEO_HOSTS = ['vimeo.com', 'www.vimeo.com'];
const VIMEO_PLAYER = 'player.vimeo.com';

const LATEST_START = 12 * 60 * 60;

/**
 * These characters need no escaping in an address, which lets the builders insert the id
 * unencoded.
 */
export const isYoutubeId = (value: unknown): value is string =>
  typeof value === 'string' && /^[\w-]{11}$/.test(value);
export const isVimeoId = (value: unknown): value is string => typeof value === 'string' && /^\d{5,12}$/.test(value);

/** Whole seconds at which a video may start; anything else starts it from the beginning. */
export const startWithin = (seconds: number): number => (seconds > 0 && seconds < LATEST_START ? Math.floor(seconds) : 0);

/**
 * A malformed escape such as a lone % makes decodeURIComponent throw; null lets callers treat the
 * parameter as absent.
 */
function decode(value: string): string | null {
  try {
    return decodeURIComponent(value);
  } catch {
    return null;
  }
}

function queryParam(query: string, name: string): string | null {
  for (const piece of query.replace(/^\?/, '').split('&')) {
    const [key = ''] = piece.split('=', 1);
    // The first match decides, even if it can't be decoded. Slicing past the key keeps further
    // equals signs in the value, and plus signs turn into spaces before decoding, or a real plus
    // written as %2B would be lost too.
    if (key === name) return decode(piece.slice(key.length + 1).replaceAll('+', ' '));
  }
  return null;
}

/** Reads "90", "90s" and "1h2m3s". */
export function parseStartTime(value: string | number | null | undefined): number {
  // Each part is optional, so empty text matches as well and comes to 0; "1m30s" gives 60 + 30 =
  // 90.
  const match = /^(?:(\d+)h)?(?:(\d+)m)?(?:(\d+)s?)?$/.exec(String(value ?? '').trim().toLowerCase());
  if (!match) return 0;
  const [hours, minutes, seconds] = match.slice(1).map((digits) => Number(digits ?? 0));
  return startWithin(hours! * 3600 + minutes! * 60 + seconds!);
}

export function youtubeRef(url: string): YoutubeRef | null {
  const link = parseLink(url);
  if (!link) return null;
  // With || an empty or undecodable t passes on to start, and then to the t of the fragment.
  const start = parseStartTime(
    queryParam(link.query, 't') || queryParam(link.query, 'start') || queryParam(link.hash.slice(1), 't'),
  );
  const ref = (id: string | null | undefined, shorts = false) => (isYoutubeId(id) ? { id, shorts, start } : null);
  // The path starts with a slash, so the piece before it is empty and skipped.
  const [, first = '', second] = link.path.split('/');
  if (YOUTUBE_SHORT_LINKS.includes(link.host)) return ref(first);
  if (!YOUTUBE_HOSTS.includes(link.host)) return null;
  if (first === 'watch') return ref(queryParam(link.query, 'v'));
  return ['shorts', 'embed', 'live', 'v'].includes(first) ? ref(second, first === 'shorts') : null;
}

export const youtubeThumb = (id: string): string => `https://${YOUTUBE_THUMBS}/vi/${id}/hqdefault.jpg`;

export function youtubeWatchUrl({ id, shorts, start }: YoutubeRef): string {
  // An address of this form carries no start time; a start of 9 is dropped.
  if (shorts) return `https://${YOUTUBE}/shorts/${id}`;
  return `https://${YOUTUBE}/watch?v=${id}${start > 0 ? `&t=${start}s` : ''}`;
}

export function youtubeEmbedUrl({ id, start }: YoutubeRef, origin?: string): string {
  const from = start > 0 ? `&start=${start}` : '';
  const asker = origin ? `&origin=${encodeURIComponent(origin)}` : '';
  return `https://${YOUTUBE_EMBED}/embed/${id}?playsinline=1&rel=0&modestbranding=1&autoplay=0${from}${asker}`;
}

export function vimeoId(url: string): string | null {
  const link = parseLink(url);
  if (!link) return null;
  if (link.host === VIMEO_PLAYER) return /^\/video\/(\d{5,12})(?:\/|$)/.exec(link.path)?.[1] ?? null;
  if (!VIMEO_HOSTS.includes(link.host)) return null;
  // The id must end at a slash or the end of the path, or a longer run of digits would be cut to
  // its first twelve.
  return /^\/(?:channels\/[^/]+\/)?(\d{5,12})(?:\/|$)/.exec(link.path)?.[1] ?? null;
}

export const vimeoEmbedUrl = (id: string): string =>
  `https://${VIMEO_PLAYER}/video/${id}?autoplay=0&playsinline=1&dnt=1`;

/** "hls" for a streaming playlist. */
export function directVideoKind(url: string): 'file' | 'hls' | null {
  const link = parseLink(url);
  // A link that can't be parsed has no scheme and ends here too.
  if (link?.scheme !== 'https') return null;
  const extension = /\.([a-z0-9]+)$/i.exec(link.path)?.[1]?.toLowerCase() ?? '';
  if (extension === 'm3u8') return 'hls';
  return ['mp4', 'm4v', 'webm', 'mov'].includes(extension) ? 'file' : null;
}
