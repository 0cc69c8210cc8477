import type { NetHealth } from '@/core/rest/netHealth';

/** Best first; the last one is a call without pictures. */
const LADDER = ['720p', '360p', 'audio'] as const;
export type CallQuality = (typeof LADDER)[number];
export type VideoQuality = Exclude<CallQuality, 'audio'>;

export interface QualityPolicy {
  quality: CallQuality;
  /** The best that is allowed. */
  ceiling: CallQuality;
  goodStreak: number;
  badStreak: number;
}

/** How the link does. What couldn't be measured is null, and isn't judged. */
export interface LinkSample {
  health: NetHealth;
  outKbps: number | null;
  rttMs: number | null;
  lossPct: number | null;
}

const LIMITS: Readonly<Record<VideoQuality, { lossPct: number; outKbps: number; rttMs: number }>> = {
  '720p': { lossPct: 5, outKbps: 900, rttMs: 500 },
  '360p': { lossPct: 10, outKbps: 250, rttMs: 900 },
};
const BAD_TO_STEP_DOWN = 2;
const GOOD_TO_STEP_UP = 10;

/** Whether a link can't carry this quality. */
export function tooWeak(quality: CallQuality, { health, outKbps, rttMs, lossPct }: LinkSample): boolean {
  if (quality === 'audio') return false;
  const limits = LIMITS[quality];
  return (
    health === 'offline' ||
    (lossPct !== null && lossPct >= limits.lossPct) ||
    (outKbps !== null && outKbps < limits.outKbps) ||
    (rttMs !== null && rttMs > limits.rttMs) ||
    (quality === '720p' && health === 'slow')
  );
}

const settled = { goodStreak: 0, badStreak: 0 };

/** Two weak samples in a row cost a step, ten that would carry more win one back. */
export function stepPolicy(policy: QualityPolicy, sample: LinkSample): QualityPolicy {
  const { quality, ceiling, goodStreak, badStreak } = policy;
  const at = LADDER.indexOf(quality);
  if (tooWeak(quality, sample)) {
    const worse = LADDER[at + 1];
    const bad = badStreak + 1;
    return bad >= BAD_TO_STEP_DOWN && worse ? { ...policy, quality: worse, ...settled } : { ...policy, goodStreak: 0, badStreak: bad };
  }
  const better = LADDER[at - 1];
  if (!better || at - 1 < LADDER.indexOf(ceiling) || tooWeak(better, sample)) return { ...policy, ...settled };
  const good = goodStreak + 1;
  return good >= GOOD_TO_STEP_UP ? { ...policy, quality: better, ...settled } : { ...policy, goodStreak: good, badStreak: 0 };
}

export const setCeiling = (policy: QualityPolicy, ceiling: CallQuality): QualityPolicy => ({
  ...policy,
  ...settled,
  ceiling,
  quality: LADDER.indexOf(policy.quality) < LADDER.indexOf(ceiling) ? ceiling : policy.quality,
});
