/*
 * Holds the app's shared constants for type, spacing, colour and motion, with small functions that
 * work out touch areas, tiers and levels from them. The font families are resolved first, when the
 * module loads, and the text styles further down read them, so that order matters. The tables at
 * the end are keyed by scheme, and the caller picks the entry. The palette test holds many of
 * these colours to a least contrast, so a new shade can fail there.
 */
import { FONT_OS, familiesFor } from './theme/fontNames';

/** Constants that don't follow the colour scheme, then the few tables that do but are no palette colours. */

/** Text takes its family from here and never sets a weight beside it. */
export const F = familiesFor(
  {
    regular: 'Figtree_400Regular',
    medium: 'Figtree_500Medium',
    semi: 'Figtree_600SemiBold',
    bold: 'Figtree_700Bold',
    heavy: 'Figtree_800ExtraBold',
    black: 'Figtree_900Black',
    displayBold: 'BricolageGrotesque_700Bold',
    display: 'BricolageGrotesque_800ExtraBold',
    wmHi: 'Baloo2_800ExtraBold',
    wmTe: 'BalooTammudu2_800ExtraBold',
    wmTa: 'BalooThambi2_800ExtraBold',
    wmEn: 'BebasNeue_400Regular',
  },
  FONT_OS,
);

/** For places whose colours must not follow the scheme: boards, media screens, stickers. */
export const C = {
  white: '#FFFFFF',
  ink: '#0E1A1F',
  ink2: '#16252C',
  ink3: '#213641',
  night: '#0E1A1F',
  text: '#0E1A1F',
  muted: '#4C5659',
  border: '#E4DBD8',
  hare: '#8A979C',
  polar: '#F1E8E5',
  yellow: '#FFC21A',
  green: '#41A615',
  greenDark: '#246507',
  red: '#F3413F',
  redDark: '#A3171D',
  orange: '#ED7006',
  orangeDark: '#9B3E09',
  blue: '#2493F2',
  blueDark: '#10559C',
  pink: '#F54C9B',
  purple: '#9D71E0',
  purpleDark: '#692FB9',
};

/**
 * A radius beyond half of a control's height gives fully round ends, which is what pill relies on.
 */
export const radius = {
  xs: 8,
  sm: 12,
  md: 16,
  lg: 20,
  xl: 26,
  pill: 999,
};

export const space = {
  xs: 4,
  sm: 8,
  md: 16,
  lg: 24,
};

/**
 * The ledge comes on top of the height: a small button is 40 + 4 = 44 high, and slopFor(44) adds 2
 * on each side to reach 48.
 */
export const button = {
  sm: { height: 40, padX: 16, label: 14 },
  md: { height: 50, padX: 22, label: 17 },
  lg: { height: 58, padX: 26, label: 19 },
  ledge: 4,
  radius: 16,
};

export const minTouch = 48;

/** Widens the touch area of a control of this height (ledge included) to what a thumb hits. */
export function slopFor(height: number) {
  // Rounded up, so an odd gap ends one over the minimum and not one under. A control that is
  // already tall enough gets 0, never a negative slop that would shrink it. The sides get the same
  // amount, although only the height is known.
  const side = Math.max(0, Math.ceil((minTouch - height) / 2));
  return { top: side, bottom: side, left: side, right: side };
}

/**
 * Both overshoot, as their damping is below the critical 2 × √(stiffness × mass): snappy has 34 of
 * about 41 and barely swings, bouncy 16 of about 36 and swings visibly.
 */
export const spring = {
  snappy: { mass: 1, stiffness: 420, damping: 34 },
  bouncy: { mass: 1, stiffness: 320, damping: 16 },
};

/**
 * Line heights are fixed numbers that don't follow the font size, so change the two together.
 */
export const typo = {
  title3: { fontFamily: F.display, fontSize: 20, lineHeight: 26, letterSpacing: -0.4 },
  headline: { fontFamily: F.black, fontSize: 17, lineHeight: 22, letterSpacing: -0.2 },
  caption: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, letterSpacing: 0 },
  captionStrong: { fontFamily: F.heavy, fontSize: 13, lineHeight: 18, letterSpacing: 0 },
  overline: { fontFamily: F.black, fontSize: 11, lineHeight: 14, letterSpacing: 0.9 },
};

export const postType = {
  name: { fontFamily: F.heavy, fontSize: 15.5, lineHeight: 20, letterSpacing: -0.1 },
  meta: { fontFamily: F.semi, fontSize: 13, lineHeight: 17, letterSpacing: 0 },
  body: { fontFamily: F.medium, fontSize: 16, lineHeight: 23, letterSpacing: 0 },
};

export const feedTokens = {
  padX: 16,
  padY: 14,
  gap: 10,
  sep: 8,
  hit: 44,
  avatar: 42,
  mediaRadius: 20,
};

/**
 * One dark set for every scheme. The palette test wants fg, accent and link readable on bg,
 * surface and sheet, onAccent on accent, and ink on fg.
 */
export const mediaTokens = {
  bg: '#05080A',
  fg: '#FFFFFF',
  surface: '#182329',
  sheet: '#10191D',
  accent: '#F589A8',
  onAccent: '#0E1A1F',
  ink: '#0E1A1F',
  link: '#83B4F4',
};

/**
 * The tuple type asks for two colours at least, so the first is there without a check.
 */
export interface Tier {
  /** The accent first; all of them draw the ring. */
  colors: readonly [string, string, ...string[]];
  emoji: string;
  label: string;
}

/**
 * With satisfies each entry is checked as a Tier while the keys keep their literal names, from
 * which TierLabel is made. The first colour must also stand out at 3 to 1 from the match card in
 * each scheme.
 */
export const TIERS = {
  warming_up: { colors: ['#B16D14', '#FFC21A'], emoji: '🌤️', label: 'Warming up' },
  hot_match: { colors: ['#CC5B14', '#FFC21A', '#FD7A15'], emoji: '🌶️', label: 'Hot match' },
  very_hot: { colors: ['#EF2E29', '#FD7A15', '#FFC21A'], emoji: '🔥', label: 'Very hot' },
  on_fire: { colors: ['#EB247B', '#F65C50', '#FFC21A'], emoji: '🚀', label: 'On fire' },
  twin_flame: { colors: ['#9D5CE7', '#F75F93', '#FFC21A'], emoji: '💞', label: 'Twin flame' },
} satisfies Record<string, Tier>;

export type TierLabel = keyof typeof TIERS;
/**
 * Null, an empty label and unknown ones give the first tier. The own-key check keeps "constructor"
 * from returning something that is no tier.
 */
export const tierFor = (label: string | null | undefined): Tier =>
  label && Object.hasOwn(TIERS, label) ? TIERS[label as TierLabel] : TIERS.warming_up;

/**
 * Levels count from 1. toNext is the XP still missing, and progress the share of the present
 * level, from 0 up to but not reaching 1.
 */
export interface Level {
  level: number;
  toNext: number;
  progress: number;
}

/** Level n starts at 50 n (n − 1) XP: 0, 100, 300, 600, 1000 … */
export function levelFor(xp: number): Level {
  // A negative total counts as 0, which also keeps the root below from getting a negative number.
  const total = Math.max(0, xp);
  // Solves 50 n (n − 1) = total for n and rounds down. 300 XP gives (1 + √25) / 2 = 3 exactly,
  // while 299 gives a little under 3 and so level 2.
  const level = Math.floor((1 + Math.sqrt(1 + total / 12.5)) / 2);
  const start = 50 * level * (level - 1);
  // Level n is 100 n wide. At 150 XP: level 2, start 100, toNext 100 + 200 − 150 = 150, progress
  // 50 / 200 = 0.25.
  return { level, toNext: start + 100 * level - total, progress: (total - start) / (100 * level) };
}

/** The block that a roast's words stand on, with its tail towards the person who said them. */
export const quip = {
  light: { fill: '#FFC21A', text: '#081216' },
  dark: { fill: '#FFC21A', text: '#081216' },
  night: { fill: '#F2BC30', text: '#081216' },
  radius: 20,
  tail: { width: 20, height: 8, left: 15 },
};

/**
 * Two tables for three schemes, so night has to be mapped to dark before the lookup. The fill lets
 * a little of the page through, and the contrast of idle and active depends on both.
 */
export const tabBar = {
  light: {
    idle: '#4C5659',
    active: '#246507',
    fill: 'rgba(255,255,255,0.95)',
    rim: 'rgba(14,26,31,0.12)',
    sheen: 0.9,
    heroFill: '#FFD95A',
    heroRing: ['#8EDB52', '#0E9C93'],
    heroGlow: 'rgba(255,194,26,0.42)',
    heroRim: 'rgba(14,26,31,0.16)',
    underline: '#41A615',
    underlineGlow: 'rgba(64,164,20,0.28)',
  },
  dark: {
    idle: '#9DAAAE',
    active: '#8EE35A',
    fill: 'rgba(12,19,23,0.95)',
    rim: 'rgba(255,255,255,0.13)',
    sheen: 0.1,
    heroFill: '#FFC93C',
    heroRing: ['#A6F06E', '#16A89E'],
    heroGlow: 'rgba(255,194,26,0.30)',
    heroRim: 'rgba(14,26,31,0.22)',
    underline: '#8EE35A',
    underlineGlow: 'rgba(142,227,90,0.30)',
  },
} as const;

/**
 * White words stand on plumPink and blueGreen, so both ends of each pair need 4.5 to 1 against
 * white. matchBg is what the tier accents are measured on.
 */
export const home = {
  light: { matchBg: ['#FFFFFF', '#FFDEE5'], plumPink: ['#892A90', '#D42079'], blueGreen: ['#0E648A', '#137F54'] },
  dark: { matchBg: ['#1A2226', '#411D2F'], plumPink: ['#902D97', '#D5287A'], blueGreen: ['#11506F', '#186A47'] },
  night: { matchBg: ['#060D10', '#2F1422'], plumPink: ['#892A90', '#CC2675'], blueGreen: ['#0C435E', '#135B3D'] },
} as const;

/**
 * Each fade keeps the same red, green and blue from stop to stop and changes only the alpha, so no
 * grey or foreign tint shows halfway. The melt ends in the opaque form of its colour: 10,14,19 is
 * #0A0E13. In light dim is null, so a reader must be ready to draw no layer for it.
 */
export const profileCover = {
  light: {
    dim: null,
    top: ['rgba(14,26,31,0.34)', 'rgba(14,26,31,0)'],
    melt: ['rgba(255,255,255,0)', 'rgba(255,255,255,0.10)', '#FFFFFF'],
    base: ['#722178', '#BC226C', '#CC5814'],
  },
  dark: {
    dim: 'rgba(10,14,19,0.10)',
    top: ['rgba(10,14,19,0.50)', 'rgba(10,14,19,0)'],
    melt: ['rgba(10,14,19,0)', 'rgba(10,14,19,0.30)', '#0A0E13'],
    base: ['#401A57', '#7F1B55', '#993B14'],
  },
  night: {
    dim: 'rgba(0,0,0,0.20)',
    top: ['rgba(0,0,0,0.55)', 'rgba(0,0,0,0)'],
    melt: ['rgba(0,0,0,0)', 'rgba(0,0,0,0.35)', '#000000'],
    base: ['#311144', '#691446', '#82310F'],
  },
} as const;
