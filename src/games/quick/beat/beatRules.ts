import type { MiniDifficulty } from '../../minigames/miniGames';

/** A place on the track is a fraction from its left end. */

export type BeatJudgement = 'perfect' | 'good' | 'miss';

const ZONES: Record<MiniDifficulty, number> = { easy: 0.3, normal: 0.23, hard: 0.16 };
const SWEEPS: Record<MiniDifficulty, number> = { easy: 1900, normal: 1500, hard: 1100 };

/** The width of the green zone. */
export const beatZone = (difficulty: MiniDifficulty): number => ZONES[difficulty] ?? ZONES.normal;

/** Milliseconds from one end to the other, after so many hits. */
export const beatDuration = (difficulty: MiniDifficulty, level: number): number =>
  Math.max(550, (SWEEPS[difficulty] ?? SWEEPS.normal) - 22 * Math.max(0, level));

const onTrack = (place: number) => place >= 0 && place <= 1;

export function judgeBeat(position: number, centre: number, zone: number): BeatJudgement {
  if (!onTrack(position) || !onTrack(centre) || !Number.isFinite(zone) || zone <= 0) return 'miss';
  const off = Math.abs(position - centre);
  if (off <= 0.18 * zone) return 'perfect';
  return off <= zone / 2 ? 'good' : 'miss';
}
