/*
 * Pairs each tile multiplier, 1 to 3, with its colours, edge and ink, and lists the moods a flight
 * can show, null being none.
 */
import type { RackTile } from './flightRules';

export type Mood = 'cheer' | 'panic' | 'sulk' | null;

interface TileLook {
  /**
   * The type demands at least two colours, enough for a gradient.
   */
  colors: readonly [string, string, ...string[]];
  edge: string;
  ink: string;
}

/** Orange, purple, rainbow. */
export const TILE_LOOKS: Record<RackTile['mult'], TileLook> = {
  1: { colors: ['#FFC06A', '#FF8A2B'], edge: '#C45B0C', ink: '#3A1A04' },
  2: { colors: ['#C79BFF', '#8B46F0'], edge: '#5A21B8', ink: '#FFFFFF' },
  3: { colors: ['#FF7AA8', '#FFD54A', '#6BE58B', '#5AC8FF'], edge: '#1F6FB5', ink: '#14213A' },
};
