import { textSeed } from '@/core/chance';

export const COLOR_MASCOTS = ['green', 'blue', 'purple'] as const;
export type RankMascot = 'rank-1' | 'rank-2' | 'rank-3' | (typeof COLOR_MASCOTS)[number];

export const MASCOT_RING: Record<RankMascot, string> = {
  'rank-1': '#FFC800',
  'rank-2': '#AFC3CF',
  'rank-3': '#CD7F32',
  green: '#58CC02',
  blue: '#1CB0F6',
  purple: '#CE82FF',
};

export { textSeed as seedHash };

interface Player {
  rank: number;
  hasPhoto: boolean;
  seed?: string;
}

/** Who stands for a player: their own photo, the mascot of their rank, or the one that their seed picks. */
export function pickMascot({ rank, hasPhoto, seed }: Player): RankMascot | 'photo' {
  if (hasPhoto) return 'photo';
  if (rank === 1 || rank === 2 || rank === 3) return `rank-${rank}`;
  return COLOR_MASCOTS[textSeed(seed || 'x') % COLOR_MASCOTS.length]!;
}
