/** What a video shows before it plays, and where its cover comes from. */

const FALLBACK_HUES = [18, 330, 268, 190] as const;

export type Poster = { kind: 'image'; uri: string } | { kind: 'fallback'; hue: number };

/** Without a thumbnail, a colour that the same video always gets. */
export function posterFor({ url, thumb }: { url?: string | null; thumb?: string | null }): Poster {
  if (thumb && /^https?:\/\//.test(thumb)) return { kind: 'image', uri: thumb };
  let hash = 0;
  for (let i = 0; i < (url?.length ?? 0); i++) hash = (Math.imul(hash, 31) + url!.charCodeAt(i)) >>> 0;
  return { kind: 'fallback', hue: FALLBACK_HUES[hash % FALLBACK_HUES.length]! };
}

/** The second of a poster frame. */
export const posterTime = (durationMs: number): number =>
  durationMs > 0 && durationMs < 1000 ? durationMs / 2000 : 0.5;

/** The seconds of the frames that can be chosen as a cover. */
export function coverTimes(durationMs: number | null | undefined, count = 5): number[] {
  const duration = (durationMs || 0) / 1000;
  if (!(duration > 0)) return [0.5];
  if (duration < 1) return [duration / 2];
  const first = Math.min(0.5, duration * 0.05);
  const last = Math.max(first, duration - first);
  return Array.from(
    { length: count },
    (_, i) => Math.round((first + ((last - first) * i) / Math.max(1, count - 1)) * 100) / 100,
  );
}

type ThumbSource = 'picked' | 'frame' | 'mascot';

export const pickThumbSource = (has: Partial<Record<ThumbSource, boolean>>): ThumbSource | undefined =>
  (['picked', 'frame', 'mascot'] as const).find((source) => has[source]);
