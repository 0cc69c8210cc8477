import type { PostMedia } from '@/core/records/post';
import { TRIM_MAX_MS } from '@/media/video/clipRules';
import { posterTime } from '@/media/video/posterRules';

/** A photo or a video that is picked while something is written, until it is sent. */
export interface MediaDraft {
  /** Its identity, whatever else changes. */
  key: string;
  type: 'image' | 'video';
  /** The local file as it is uploaded. */
  uri: string;
  width?: number;
  height?: number;
  fileSize?: number;
  durationMs?: number;
  /** 0 to 1. */
  progress: number;
  state: 'queued' | 'uploading' | 'done' | 'error';
  error?: string;
  result?: PostMedia;
  /** The photo before it was cropped. */
  src?: { uri: string; width?: number; height?: number };
  /** A crop preset; missing stands for "original". */
  crop?: string;
  /** The part of the video that stays: both or neither. */
  trimStartMs?: number;
  trimEndMs?: number;
  /** The second of the chosen cover. */
  coverAt?: number;
}

export const MAX_PHOTOS = 10;
export const VIDEO_MAX = 12_582_912;
const VIDEO_MAX_MS = TRIM_MAX_MS;
/** Clips are seldom cut to the millisecond. */
export const LENGTH_GRACE_MS = 1500;

export const VIDEO_TOO_BIG = 'That video is over 12 MB. Try a shorter clip.';

export const isTooLong = (durationMs: number | undefined): boolean => (durationMs ?? 0) > VIDEO_MAX_MS + LENGTH_GRACE_MS;

export const needsTrim = ({ durationMs, trimEndMs }: MediaDraft): boolean => trimEndMs === undefined && isTooLong(durationMs);

/** The second of the video that shows while it doesn't play. */
export function coverTimeOf({ coverAt, trimStartMs = 0, trimEndMs, durationMs = 0 }: MediaDraft): number {
  if (coverAt !== undefined) return coverAt;
  return trimStartMs / 1000 + posterTime(trimEndMs === undefined ? durationMs : trimEndMs - trimStartMs);
}
