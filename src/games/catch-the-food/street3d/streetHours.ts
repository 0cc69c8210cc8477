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
  const channel = (hex: string, k: number) => Number.parseInt(hex.slice(1 + 2 * k, 3 + 2 * k), 16);
  const mixed = [0, 1, 2].map((k) => Math.round(channel(from, k) + (channel(to, k) - channel(from, k)) * t));
  return `#${mixed.map((v) => v.toString(16).padStart(2, '0')).join('')}`;
}
