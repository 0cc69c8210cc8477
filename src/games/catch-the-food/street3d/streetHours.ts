import { hexRgb } from '@/core/hexRgb';

/** The colours of the street at an hour of the day. */
export const DAY = {
  sun: '#C4E8FA',
  top: '#2E97EE',
  mid: '#8FD6FF',
  haze: '#FFE6B8',
  far: '#C3BEE0',
  near: '#93A0D2',
  gate: '#B3ABD8',
  road: '#565D78',
  line: '#FFF3DC',
  walk: '#E9B184',
  joint: '#D79A6C',
  yard: '#DDA172',
} as const;

export type Hour = Readonly<Record<keyof typeof DAY, string>>;

/** Between two colours as they are painted. */
export function blend(from: string, to: string, t: number): string {
  const goal = hexRgb(to);
  const mixed = hexRgb(from).map((v, k) => Math.round(v + (goal[k]! - v) * t));
  return `#${mixed.map((v) => v.toString(16).padStart(2, '0')).join('')}`;
}
