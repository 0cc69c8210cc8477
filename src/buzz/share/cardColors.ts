/*
 * Holds the fixed colours of the share card and of the sheet that offers it, as plain constants
 * with no theme lookup. The accents are typed by BuzzStyle, so a new style won't compile until it
 * has a colour here.
 */
import type { BuzzStyle } from '../styles/entityStyles';

/** A shared card leaves the app as a picture: it looks the same in every theme. */
export const CARD_BASE = '#0E0B14';
export const CARD_INK = '#FFFFFF';
export const CARD_MUTED = 'rgba(255,255,255,0.72)';
export const CARD_LINE = 'rgba(255,255,255,0.16)';
export const CARD_GLASS = 'rgba(255,255,255,0.10)';
export const CARD_STAR_EMPTY = 'rgba(255,255,255,0.42)';
/**
 * CARD_BASE at three strengths, from 55% to 94%; 14, 11, 20 is its hex value in decimals, so
 * change them together.
 */
export const CARD_VEIL = ['rgba(14,11,20,0.55)', 'rgba(14,11,20,0.72)', 'rgba(14,11,20,0.94)'] as const;
/**
 * Scanners rely on contrast between these two, so keep them far apart.
 */
export const QR_DARK = '#0E0B14';
export const QR_LIGHT = '#FFFFFF';
export const BRAND_ORANGE = '#FF9600';

export const CARD_ACCENT: Readonly<Record<BuzzStyle, string>> = {
  cinema: '#F5C451',
  cricket: '#7EE08A',
  music: '#FF6FB5',
  restaurant: '#FF8A3D',
  dish: '#FF7A45',
  brand: '#4FC3F7',
  shopping: '#FF5CA8',
  skincare: '#E7A6C0',
  fashion: '#E8FF3A',
  college: '#8AA8FF',
  generic: '#FFB020',
};

/** The share sheet around it. */
export const SHEET = {
  surface: '#08110F',
  line: 'rgba(255,255,255,0.10)',
  ink: '#F3F7F4',
  dim: 'rgba(243,247,244,0.62)',
  scrim: 'rgba(0,0,0,0.6)',
  glass: 'rgba(255,255,255,0.08)',
  busy: 'rgba(0,0,0,0.45)',
  shadow: '#000000',
  wa: '#25D366',
  ig: '#E1306C',
  save: '#7C4DFF',
  link: '#1CB0F6',
  more: 'rgba(255,255,255,0.14)',
  white: '#FFFFFF',
} as const;
