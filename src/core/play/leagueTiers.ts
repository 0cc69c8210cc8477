/*
 * Gives each league tier its name, emoji and colours in one constant table.
 */
import type { LeagueTier } from '../records/profile';

interface TierLook {
  label: string;
  emoji: string;
  /**
   * Dark on silver and gold, white on the other three.
   */
  color: string;
  /** Of words on that colour. */
  ink: string;
}

/**
 * Keyed by `LeagueTier`, so a tier added to that type won't compile until it has a look here.
 */
export const TIER_META: Readonly<Record<LeagueTier, TierLook>> = {
  bronze: { label: 'Bronze', emoji: '🥉', color: '#CD7F32', ink: '#FFFFFF' },
  silver: { label: 'Silver', emoji: '🥈', color: '#AFC3CF', ink: '#0E1A1F' },
  gold: { label: 'Gold', emoji: '🥇', color: '#FFC800', ink: '#0E1A1F' },
  diamond: { label: 'Diamond', emoji: '💎', color: '#1CB0F6', ink: '#FFFFFF' },
  legend: { label: 'Legend', emoji: '👑', color: '#CE82FF', ink: '#FFFFFF' },
};
