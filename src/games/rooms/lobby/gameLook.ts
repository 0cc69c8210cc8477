import type { TextStyle, ViewStyle } from 'react-native';
import { hexRgb } from '@/core/hexRgb';
import { C, F, radius } from '@/ui/tokens';

/** Rooms are dark in every scheme: one page, one lamp. */
export const G = {
  bgTop: C.ink2,
  /** Also the ink on whatever has a seat's colour. */
  bgBottom: '#0A1215',
  surface: C.ink2,
  raised: C.ink3,
  stroke: 'rgba(255,255,255,0.10)',
  accent: C.green,
  accentDark: C.greenDark,
  onAccent: C.white,
  cyan: C.blue,
  pink: C.pink,
  gold: C.yellow,
  purple: C.purple,
  text: '#FFFFFF',
  muted: 'rgba(255,255,255,0.66)',
  faint: 'rgba(255,255,255,0.38)',
  success: C.green,
  warning: C.orange,
  danger: C.red,
} as const;

export const GT = {
  displayXl: { fontFamily: F.display, fontSize: 56, color: G.text },
  displayL: { fontFamily: F.display, fontSize: 36, color: G.text },
  title: { fontFamily: F.display, fontSize: 22, color: G.text },
  body: { fontFamily: F.semi, fontSize: 15, color: G.text },
  label: { fontFamily: F.heavy, fontSize: 12, letterSpacing: 0.8, color: G.muted },
  code: { fontFamily: F.black, fontSize: 32, letterSpacing: 6, color: G.text },
} satisfies Record<string, TextStyle>;

export const GR = { chip: radius.sm, button: radius.md, card: radius.lg, sheet: radius.xl } as const;

/** The four seats of a board. */
export const SEAT = ['#FF9600', '#58CC02', '#1CB0F6', '#CE82FF'] as const;
export const SEAT_DARK = ['#C46F00', '#3E9200', '#0E86C0', '#9A55D0'] as const;
export const SEAT_NAME = ['Orange', 'Green', 'Blue', 'Purple'] as const;
export const LUDO_SEAT = ['#EF4444', '#10B981', '#EAB308', '#3B82F6'] as const;
export const LUDO_SEAT_DARK = ['#B91C1C', '#047857', '#A16207', '#1D4ED8'] as const;
export const LUDO_SEAT_NAME = ['Red', 'Green', 'Yellow', 'Blue'] as const;
export const SNAKES_SEAT = [LUDO_SEAT[3], LUDO_SEAT[1], LUDO_SEAT[0], LUDO_SEAT[2]] as const;
export const SNAKES_SEAT_DARK = [LUDO_SEAT_DARK[3], LUDO_SEAT_DARK[1], LUDO_SEAT_DARK[0], LUDO_SEAT_DARK[2]] as const;

export const SEAT_PATTERN = ['dot', 'stripe', 'ring', 'star'] as const;
export type SeatPattern = (typeof SEAT_PATTERN)[number];
export const SEAT_GLYPH: Record<SeatPattern, string> = { dot: '●', stripe: '▮', ring: '◯', star: '★' };

const hex = (value: number) => Math.round(value).toString(16).padStart(2, '0');

/** #RRGGBB with so much of it left, 0 to 1. */
export const alpha = (colour: string, amount: number): string => colour.slice(0, 7) + hex(255 * Math.min(1, Math.max(0, amount)));

/** Towards white up to 1, towards black down to −1. */
export function shade(colour: string, amount: number): string {
  return `#${hexRgb(colour).map((c) => hex(amount >= 0 ? c + (255 - c) * amount : c * (1 + amount))).join('')}`;
}

export const gameLift: ViewStyle = {
  shadowColor: '#000000',
  shadowOffset: { width: 0, height: 6 },
  shadowOpacity: 0.35,
  shadowRadius: 18,
  elevation: 8,
};

export const gameGlow = (colour: string): ViewStyle => ({
  shadowColor: colour,
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 0.35,
  shadowRadius: 16,
  elevation: 10,
});
