import { Platform } from 'react-native';

/** A green desk at night, a cream machine, paper under the lamp. */
export const TAK_PAL = {
  desk: '#1F2A25',
  machine: '#2F9E8F',
  ink: '#0E1A1F',
  key: '#E8E5DB',
  keyRim: '#9B9788',
  paper: '#FBF4E2',
  lamplit: '#F1DDB0',
  brass: '#C9B78E',
  cream: '#FFF8E9',
  muted: '#B9C4BC',
} as const;

export const TYPED = Platform.select({ ios: 'Courier', default: 'monospace' });

export interface Jitter {
  r: number;
  y: number;
  o: number;
}

/** How each letter of a worn typewriter stands: always the same for the same line. */
export function jitterOf(id: string, length: number): Jitter[] {
  let h0 = 2166136261;
  for (let k = 0; k < id.length; k++) h0 = Math.imul(h0 ^ id.charCodeAt(k), 16777619) >>> 0;
  return Array.from({ length }, (_, i) => {
    const h = Math.imul(h0 ^ Math.imul(i + 1, 2654435761), 16777619) >>> 0;
    return { r: ((h & 255) / 255 - 0.5) * 7, y: (((h >>> 8) & 255) / 255 - 0.5) * 2.4, o: 0.78 + (((h >>> 16) & 255) / 255) * 0.22 };
  });
}
