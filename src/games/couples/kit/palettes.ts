/*
 * Holds the colours of the couples' corner in separate sets. The hub's palettes are partly derived
 * from the app's own `PALETTES` and follow them when they change; the drawing colours and the
 * tones of the game screens are written out here and do not. The records keyed by `SchemeName`
 * must have an entry for each scheme, or the types fail.
 */
import { PALETTES, type SchemeName } from '@/ui/theme/palettes';

/**
 * Night counts as dark and shares its accent, but has a duller hero and takes its plate from the
 * app's palette, where the other two have white.
 */
const scheme = (name: SchemeName) => {
  const { bg, text, textMuted, surface, border, logoPlate } = PALETTES[name];
  return {
    dark: name !== 'light',
    bg,
    text,
    sub: textMuted,
    surface,
    border,
    heroBg: name === 'night' ? '#F4D3E2' : '#FFE4F1',
    /** The hero stays pink in every scheme, and its words dark. */
    heroInk: '#0E1A1F',
    heroSub: '#4A3542',
    accent: name === 'light' ? '#A3306A' : '#FF9CCB',
    barBg: '#0E1A1F',
    barInk: '#FFFFFF',
    softBg: surface,
    softBorder: border,
    plate: name === 'night' ? logoPlate : '#FFFFFF',
  };
};

/** The hub and the start of a game. */
export const COUPLES_PALETTES = { light: scheme('light'), dark: scheme('dark'), night: scheme('night') };

/**
 * One set for all schemes, so whatever is drawn with it must bring its own ground, as `Tile` puts
 * its deep tones on `cream`.
 */
export const COUPLES_ART = {
  rose: '#F06BA8',
  roseDeep: '#C9407F',
  plum: '#8F6BEA',
  plumDeep: '#5E44C2',
  cream: '#FFF3DE',
  blush: '#FFD6E7',
  skinA: '#E7B58F',
  skinB: '#B98668',
  hairA: '#3D283B',
  hairB: '#302332',
  moon: '#F7C46C',
  sage: '#5DBB8F',
  sky: '#8EC9F5',
  ink: '#0E1A1F',
  shadow: 'rgba(14,26,31,0.12)',
};

export interface CouplesScheme {
  dark: boolean;
  bg: string;
  bg2: string;
  /**
   * Opaque in the light scheme, see-through in the other two, where what lies behind changes how
   * it looks. `CT_CARD_SOLID` has an opaque colour for each scheme.
   */
  glass: string;
  glass2: string;
  line: string;
  lineHi: string;
  text: string;
  sub: string;
  faint: string;
  /**
   * Deep in the light scheme and pale in the other two, while `ink` goes the other way, from white
   * to nearly black. Change one and the other must still be readable on it.
   */
  rose: string;
  /** The glows behind everything; in the light scheme they are lighter than their colour. */
  roseDeep: string;
  plum: string;
  plumDeep: string;
  /** On a rose fill. */
  ink: string;
  ok: string;
  aura: number;
  r: number;
  rSm: number;
}

/** Every screen of a couple's game. */
export const CT_SCHEMES: Readonly<Record<SchemeName, CouplesScheme>> = {
  light: {
    dark: false, bg: '#FFF6F9', bg2: '#FCEEF4', glass: '#FFFFFF', glass2: '#FFF0F6', line: 'rgba(42,20,36,0.10)', lineHi: 'rgba(42,20,36,0.16)',
    text: '#2A1424', sub: '#62465A', faint: '#7A6072', rose: '#AE2F6C', roseDeep: '#FFB3CF', plum: '#5B3FB8', plumDeep: '#CDBDFF',
    ink: '#FFFFFF', ok: '#1E7550', aura: 0.6, r: 22, rSm: 16,
  },
  dark: {
    dark: true, bg: '#0B0C11', bg2: '#12121A', glass: 'rgba(28,27,38,0.72)', glass2: 'rgba(40,38,52,0.78)', line: 'rgba(255,255,255,0.08)', lineHi: 'rgba(255,255,255,0.14)',
    text: '#F5F3F8', sub: '#ABA5B8', faint: '#8A8496', rose: '#F49AC1', roseDeep: '#D9628F', plum: '#B8A4FF', plumDeep: '#7B61D9',
    ink: '#16080F', ok: '#9FE3C4', aura: 0.55, r: 22, rSm: 16,
  },
  night: {
    dark: true, bg: '#000000', bg2: '#0B0C0D', glass: 'rgba(22,20,26,0.88)', glass2: 'rgba(32,29,38,0.9)', line: 'rgba(255,240,230,0.08)', lineHi: 'rgba(255,240,230,0.14)',
    text: '#F3EEE8', sub: '#B2A9B4', faint: '#8F8792', rose: '#EE9CBF', roseDeep: '#A84A70', plum: '#B6A6F2', plumDeep: '#5B4AA8',
    ink: '#16080F', ok: '#9CD9BC', aura: 0.4, r: 22, rSm: 16,
  },
}; // prettier-ignore

export const CT_CARD_SOLID: Readonly<Record<SchemeName, string>> = { light: '#FFFFFF', dark: '#1A1A23', night: '#141217' };
