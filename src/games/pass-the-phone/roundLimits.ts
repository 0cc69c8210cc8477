import { clamp } from '@/core/clamp';
import { ROUNDS_MAX, ROUNDS_MIN } from './matchSettings';

/** A match has no more rounds than the deck has cards. */
export function roundLimits(rounds: number, cards: number): { floor: number; cap: number; shown: number } {
  const cap = Math.max(1, Math.min(ROUNDS_MAX, cards));
  const floor = Math.min(ROUNDS_MIN, cap);
  return { floor, cap, shown: clamp(rounds, floor, cap) };
}
