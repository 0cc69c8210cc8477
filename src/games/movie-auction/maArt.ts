/*
 * Gives the auction its colours and the letters that can stand for a title, all computed from the
 * text alone.
 */
import type { MaVerdict } from './maScore';

export const VERDICT_COLOR: Record<MaVerdict, string> = {
  DISASTER: '#8A8F98',
  FLOP: '#FF4B4B',
  AVERAGE: '#FF9600',
  HIT: '#58CC02',
  SUPER_HIT: '#1CB0F6',
  BLOCKBUSTER: '#CE82FF',
  ALL_TIME_BLOCKBUSTER: '#FFC23D',
};

const PAIRS = [
  ['#FF9600', '#C96A00'],
  ['#CE82FF', '#9A4FD0'],
  ['#58CC02', '#3B8F02'],
  ['#FFC800', '#CF9400'],
  ['#1CB0F6', '#0F7DB5'],
  ['#FF6B5E', '#C4392E'],
] as const;

/** A title's colour and its shade, the same on every phone. */
export function gradFor(text: string): readonly [string, string] {
  // `>>> 0` keeps the hash from going negative, which would break the index. "A" gives 65, and 65
  // % 6 picks the last pair.
  let hash = 0;
  for (let i = 0; i < text.length; i += 1) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) >>> 0;
  return PAIRS[hash % PAIRS.length]!;
}

export function initialsOf(text: string): string {
  // `Array.from` keeps a character outside the basic plane whole.
  const words = text.split(/\s+/).filter(Boolean).slice(0, 2);
  return words.map((word) => Array.from(word)[0]!.toUpperCase()).join('') || '🎬';
}
