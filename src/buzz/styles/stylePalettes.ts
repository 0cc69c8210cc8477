/*
 * Holds the daytime colours of each style and answers with one palette. onDark and onLight fill in
 * what the bands of a kind share, and cricket is built from a crest on each call, as its colours
 * depend on the team.
 */
import { DEFAULT_CREST, type TeamCrest } from './cricketTeams';
import type { BuzzStyle } from './entityStyles';

/** The colours of a style, each "#RRGGBB" or an rgba text. */
export interface StylePalette {
  /**
   * Opaque, since see-through colours of the palette are laid over it.
   */
  bg: string;
  ink: string;
  muted: string;
  accent: string;
  chip: string;
  chipInk: string;
}

const onDark = (bg: string, accent: string): StylePalette => ({
  bg,
  ink: '#FFFFFF',
  muted: 'rgba(255,255,255,0.62)',
  accent,
  chip: 'rgba(255,255,255,0.10)',
  chipInk: '#FFFFFF',
});

const onLight = (bg: string, ink: string, muted: string, accent: string, chip = '#FFFFFF'): StylePalette => ({ bg, ink, muted, accent, chip, chipInk: ink });

/**
 * Cricket is left out on purpose; the check in stylePalette lets the compiler index this table
 * with the styles that remain.
 */
const PALETTES: Record<Exclude<BuzzStyle, 'cricket'>, StylePalette> = {
  cinema: onDark('#0E0B14', '#F5C451'),
  music: onDark('#1B1033', '#FF6FB5'),
  fashion: onDark('#111111', '#E8FF3A'),
  restaurant: onLight('#FFF7E8', '#3A1F0B', '#8A6A4A', '#E8590C'),
  dish: onLight('#FFEFE2', '#4A1C05', '#9A5A32', '#E8430C'),
  brand: onLight('#F5F7FA', '#111827', '#6B7280', '#1899D6'),
  shopping: onLight('#FFF4F7', '#3B0A1F', '#8C4A63', '#E11D74'),
  skincare: onLight('#F6F1F4', '#3A2A33', '#8A7480', '#C9849E'),
  college: onLight('#F2F6FF', '#0F1E3D', '#5B6B8C', '#2F5BEA'),
  generic: onLight('#FFFFFF', '#1F1F1F', '#777777', '#FF9600', '#F4F4F4'),
};

/** A cricket page wears its team's kit. */
export function stylePalette(style: BuzzStyle, crest?: TeamCrest | null): StylePalette {
  if (style !== 'cricket') return PALETTES[style];
  // Both null and undefined lead to the default kit.
  const { fill, ink, trim } = crest ?? DEFAULT_CREST;
  return { bg: fill, ink, muted: 'rgba(255,255,255,0.72)', accent: trim, chip: 'rgba(0,0,0,0.22)', chipInk: ink };
}
