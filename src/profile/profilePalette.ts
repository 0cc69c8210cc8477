/*
 * Gives profiles their colours for each scheme. `rmFor` picks a page palette and `pillFor` a
 * gradient with its ink; `useRM` and `usePill` wrap the two through `makeThemed` for use in
 * components.
 */
import { makeThemed, PALETTES, type SchemeName } from '@/ui/theme';

/** Profiles have colours of their own: a page, and cards one step away from it. */
export interface ProfilePalette {
  bg: string;
  surface: string;
  surface2: string;
  line: string;
  text: string;
  sub: string;
  faint: string;
  accent: string;
  accentInk: string;
}

export const RM: ProfilePalette = {
  bg: '#0A0E13',
  surface: '#121820',
  surface2: '#19212C',
  line: 'rgba(255,255,255,0.08)',
  text: '#F3F6F9',
  sub: '#8D99A8',
  faint: '#5C6876',
  accent: '#58CC02',
  accentInk: '#0A0E13',
};

const { light, night } = PALETTES;

/** Its cards take the colour of the app's pages, and its page that of the app's cards. */
const RM_LIGHT: ProfilePalette = {
  bg: light.surface,
  surface: light.bg,
  surface2: light.surface2,
  line: light.border,
  text: light.text,
  sub: light.textMuted,
  faint: light.textSubtle,
  accent: light.primary,
  accentInk: light.onPrimary,
};

/**
 * `accentInk` is the page's colour here, as in `RM`, whereas the light palette takes `onPrimary`.
 */
const RM_NIGHT: ProfilePalette = {
  bg: night.bg,
  surface: night.surface,
  surface2: night.surface2,
  line: 'rgba(255,255,255,0.07)',
  text: night.text,
  sub: night.textMuted,
  faint: night.textSubtle,
  accent: night.primary,
  accentInk: night.bg,
};

/**
 * `RM` serves dark and would also serve a scheme added later. The pill tables are stricter: they
 * don't compile until a new scheme has its entry.
 */
export const rmFor = (scheme: SchemeName): ProfilePalette =>
  scheme === 'light' ? RM_LIGHT : scheme === 'night' ? RM_NIGHT : RM;

type Stops = readonly [string, string, string];

export const PILL_GRAD: Readonly<Record<SchemeName, Stops>> = {
  light: ['#8AE83A', '#58CC02', '#4DB802'],
  dark: ['#8AE83A', '#58CC02', '#4DB802'],
  night: ['#86CC4A', '#6DBE2A', '#62B020'],
};
const PILL_INK: Readonly<Record<SchemeName, string>> = { light: '#0E1A1F', dark: '#0A0E13', night: '#000000' };

export const pillFor = (scheme: SchemeName) => ({ grad: PILL_GRAD[scheme], ink: PILL_INK[scheme] });

/**
 * Each `bg` is its `tint` at 14 % opacity (#4FB3FF is 79,179,255), so the two have to be changed
 * together.
 */
export const LINK_TINT = {
  blue: { tint: '#4FB3FF', bg: 'rgba(79,179,255,0.14)' },
  amber: { tint: '#FFB020', bg: 'rgba(255,176,32,0.14)' },
  coral: { tint: '#FF6B4A', bg: 'rgba(255,107,74,0.14)' },
  violet: { tint: '#B98CFF', bg: 'rgba(185,140,255,0.14)' },
} as const;

export const useRM = makeThemed((_, scheme) => rmFor(scheme));
export const usePill = makeThemed((_, scheme) => pillFor(scheme));
