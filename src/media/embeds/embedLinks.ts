/*
 * Turns the record of a linked video into what a player needs: its frame address, start second,
 * outside address and thumbnail. The helpers ask whether the kind is YouTube and treat the rest as
 * Vimeo, which has no start second or thumbnail here.
 */
import type { LinkVideo } from '@/core/posts/links';
import { vimeoEmbedUrl, youtubeThumb, youtubeWatchUrl } from '@/core/posts/videoLinks';
import { youtubeIframeSrc } from './youtubePage';

/** A video that plays in its own site's player. */
export type EmbedVideo = Extract<LinkVideo, { kind: 'youtube' | 'vimeo' }>;

export const EMBED_SITES = {
  youtube: { name: 'YouTube', icon: 'video-play', color: '#FF0033' },
  vimeo: { name: 'Vimeo', icon: 'video', color: '#1AB7EA' },
} as const;

/**
 * The slash right after the host matters: without it, a longer host name that merely begins with
 * youtube.com would match too.
 */
const PLAYER_PAGES = [
  /^https:\/\/(?:www\.)?youtube(?:-nocookie)?\.com\/embed\//,
  /^https:\/\/player\.vimeo\.com\/video\//,
];

export const isPlayerPage = (url: string): boolean => PLAYER_PAGES.some((page) => page.test(url));

export const isTall = (video: LinkVideo): boolean => video.kind === 'youtube' && video.shorts;

/** The second at which the link wants it to start. */
export const linkStart = (video: EmbedVideo): number => (video.kind === 'youtube' ? video.start : 0);

/** Where it can be watched outside the app. */
export const watchUrl = (video: EmbedVideo): string =>
  video.kind === 'youtube' ? youtubeWatchUrl(video) : `https://vimeo.com/${video.id}`;

/**
 * For YouTube an explicit 0 overrides the link's second, as only undefined falls back to it. For
 * Vimeo 0 and undefined both leave the fragment out, and 83.9 becomes #t=83s.
 */
export function embedSrc(video: EmbedVideo, start?: number): string {
  if (video.kind === 'youtube') return youtubeIframeSrc({ id: video.id, start: start ?? video.start });
  return vimeoEmbedUrl(video.id) + (start ? `#t=${Math.floor(start)}s` : '');
}

export const embedThumb = (video: EmbedVideo): string | null =>
  video.kind === 'youtube' ? youtubeThumb(video.id) : null;
