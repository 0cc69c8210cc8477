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
  ['#FF9600', '#FF4B4B'],
  ['#CE82FF', '#1CB0F6'],
  ['#58CC02', '#00B8A9'],
  ['#FFC800', '#FF6FB5'],
  ['#1CB0F6', '#7C5CFF'],
  ['#FF4B4B', '#8B1E3F'],
] as const;

/** The same two colours for a title on every phone. */
export function gradFor(text: string): readonly [string, string] {
  let hash = 0;
  for (let i = 0; i < text.length; i += 1) hash = (Math.imul(hash, 31) + text.charCodeAt(i)) >>> 0;
  return PAIRS[hash % PAIRS.length]!;
}

export function initialsOf(text: string): string {
  const words = text.split(/\s+/).filter(Boolean).slice(0, 2);
  return words.map((word) => Array.from(word)[0]!.toUpperCase()).join('') || '🎬';
}
