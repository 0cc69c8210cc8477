import type { MiniDifficulty } from '../minigames/miniGames';

/** The snacks by their size, how they sound when they land, and what making one is worth. */

export interface Tier {
  name: string;
  /** In jar widths. */
  r: number;
  color: string;
  rim: string;
}

export const TIERS: readonly Tier[] = [
  { name: 'Elaichi', r: 0.046, color: '#A6D84E', rim: '#4F8A1C' },
  { name: 'Chai', r: 0.059, color: '#E8814B', rim: '#A3441A' },
  { name: 'Gol Gappa', r: 0.075, color: '#FFDD96', rim: '#C98A34' },
  { name: 'Samosa', r: 0.091, color: '#F2A63C', rim: '#B0610E' },
  { name: 'Jalebi', r: 0.11, color: '#FF7A1A', rim: '#BF3F00' },
  { name: 'Laddoo', r: 0.131, color: '#FFC81F', rim: '#CC7E00' },
  { name: 'Gulab Jamun', r: 0.154, color: '#B4532C', rim: '#6B240C' },
  { name: 'Rasgulla', r: 0.179, color: '#FFFBF0', rim: '#CDB68C' },
  { name: 'Aam', r: 0.207, color: '#FFB72B', rim: '#D9690F' },
  { name: 'Nariyal', r: 0.238, color: '#A97445', rim: '#5F3515' },
  { name: 'Tarbooz Raja', r: 0.273, color: '#5CC24A', rim: '#14692B' },
];
export const TIER_N = 11;
export const TOP_TIER = 10;

export const RADII: readonly number[] = TIERS.map(({ r }) => r);
export const TIER_POINTS: readonly number[] = [1, 3, 6, 11, 18, 29, 46, 74, 118, 190, 300];
export const LAND_CLASS: readonly number[] = [0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2];
/** How often each of the small ones comes. The more kinds there are at a time, the harder it is to find two alike. */
export const SPAWN_W: Record<MiniDifficulty, readonly number[]> = { easy: [7, 9, 9, 8, 0], normal: [6, 8, 8, 8, 7], hard: [6, 8, 8, 8, 7] };

export const SP_NONE = 0;
export const SP_BOMB = 1;
export const SP_WILD = 2;
/** Bombs and wilds are this big; a wild that meets nobody becomes one of these. */
export const SPECIAL_TIER = 3;
