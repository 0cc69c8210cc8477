/*
 * Pure arithmetic for the bar: hero size, underline opacity and tone. The functions marked as
 * worklets can be called inside animated styles.
 */
import type { SchemeName } from '@/ui/theme';

/** Sizes and tones of the tab bar and its raised hero. */

export const PLAY_ICON = { size: 56, minSize: 46, lift: 20 };

export const heroDiameter = (width: number): number =>
  Math.round(Math.max(PLAY_ICON.minSize, Math.min(PLAY_ICON.size, 0.138 * width)));
export const heroLift = (diameter: number): number => Math.round(0.36 * diameter);

/** The underline fades out over the hero, which marks itself with its glow. */
export function underlineOpacity(pos: number, heroSlot: number): number {
  'worklet';
  // No hero slot was found, so there is nothing to fade over.
  if (heroSlot < 0) return 1;
  const distance = Math.abs(pos - heroSlot);
  if (distance >= 0.6) return 1;
  // Rises evenly between 0.15 and 0.6 slots away: at 0.375 it is 0.5.
  return distance <= 0.15 ? 0 : (distance - 0.15) / 0.45;
}

type Tone = 'light' | 'dark';
export const TAB_TONE: Readonly<Record<string, Tone>> = { play: 'dark', profile: 'dark' };
export const toneOf = (name: string): Tone => TAB_TONE[name] ?? 'light';
export const toneWeights = (names: readonly string[]): number[] => names.map((name) => (toneOf(name) === 'dark' ? 1 : 0));

export function toneAt(pos: number, weights: readonly number[]): number {
  'worklet';
  if (weights.length === 0) return 0;
  // A position that is not finite counts as the first tab.
  const p = Number.isFinite(pos) ? Math.min(weights.length - 1, Math.max(0, pos)) : 0;
  const i = Math.floor(p);
  const f = p - i;
  // On the last tab `i + 1` would run past the end; the clamp keeps the lookup valid.
  return weights[i]! * (1 - f) + weights[Math.min(weights.length - 1, i + 1)]! * f;
}

export const barTone = (scheme: SchemeName): Tone => (scheme === 'light' ? 'light' : 'dark');
