import type { PostMedia } from '@/core/records/post';

/** The part of a video that is played: how it is chosen with two handles, and how players keep to it. */

export const TRIM_MAX_MS = 90_000;
export const TRIM_FILE_MAX_MS = 180_000;
export const TRIM_MIN_MS = 1000;

export interface TrimWindow {
  startMs: number;
  endMs: number;
}

/** Seconds; an end of 0 plays the whole video. */
interface ClipWindow {
  start: number;
  end: number;
}

type Trimmed = Pick<PostMedia, 'durationMs' | 'trimStartMs' | 'trimEndMs'>;

export const clipWindow = ({ trimStartMs = 0, trimEndMs = 0 }: Trimmed): ClipWindow => ({
  start: trimStartMs / 1000,
  end: trimEndMs / 1000,
});

export const clipDurationMs = ({ durationMs, trimStartMs = 0, trimEndMs = 0 }: Trimmed): number | undefined =>
  trimEndMs > 0 ? trimEndMs - trimStartMs : durationMs;

/** What a player does at that time. Reports are a quarter of a second apart, so it turns a little early. */
export function windowStep(seconds: number, { end }: ClipWindow, loops: boolean): 'play' | 'loop' | 'stop' {
  if (seconds < end - 0.05) return 'play';
  return loops ? 'loop' : 'stop';
}

/** The window after one of its handles was dragged to a time. */
export function moveTrim(
  { startMs, endMs }: TrimWindow,
  handle: 'start' | 'end',
  toMs: number,
  durationMs: number,
  longestMs: number,
  shortestMs: number,
): TrimWindow {
  'worklet';
  if (handle === 'start') {
    const earliest = Math.max(0, endMs - longestMs);
    const latest = Math.max(0, endMs - shortestMs);
    return { startMs: Math.min(latest, Math.max(earliest, toMs)), endMs };
  }
  const low = Math.min(durationMs, startMs + shortestMs);
  const high = Math.min(durationMs, startMs + longestMs);
  return { startMs, endMs: Math.max(low, Math.min(high, toMs)) };
}
