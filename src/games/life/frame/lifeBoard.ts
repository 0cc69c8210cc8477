import type { IconName } from '@/art/iconNames';
import { isRecord } from '@/core/records/readers';

/** How a round of a food game ended. */
export interface LifeResult {
  score: number;
  /** 1 to 5. */
  stars: number;
  emoji: string;
  perfect: boolean;
  headline: string;
  sub: string;
  share: string;
  stats: { label: string; value: string | number; icon?: IconName }[];
}

/** What the frame hands to the board of a food game. */
export interface LifeBoardProps {
  seed: number;
  /** Null in practice. */
  day: number | null;
  calm: boolean;
  /** Clocks stand still, and nothing can be touched. */
  paused: boolean;
  accent: string;
  /** What `save` kept of this same round; any JSON. */
  saved: unknown;
  save: (state: unknown) => void;
  onDone: (result: LifeResult) => void;
}

export const isLifeResult = (value: unknown): value is LifeResult =>
  isRecord(value) &&
  [value.headline, value.sub, value.share, value.emoji].every((text) => typeof text === 'string') &&
  Number.isFinite(value.score) &&
  Number.isFinite(value.stars) &&
  Array.isArray(value.stats);
