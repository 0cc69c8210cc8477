/*
 * Derives the Play tab's colours from the app's theme palettes, once for each of the three schemes
 * when the module loads, so that components can look them up without building them again.
 */
import { PALETTES, type SchemeName } from '@/ui/theme';
import { C } from '@/ui/tokens';

function paletteFor(scheme: SchemeName) {
  const { bg, text, surface, border, textMuted, orangeSoft, orange, onOrangeSoft, blueSoft, orangeDark, red } = PALETTES[scheme];
  // Night counts as dark, so it shares the translucent fills and the yellow accent; just its base
  // colours come from its own palette.
  const dark = scheme !== 'light';
  return {
    dark,
    bg,
    text,
    surface,
    border,
    sub: textMuted,
    tileInk: C.ink,
    badgeBg: C.ink,
    badgeInk: C.white,
    chipBg: surface,
    chipBorder: border,
    chipInk: text,
    chipOnBg: orangeSoft,
    chipOnBorder: orange,
    chipOnInk: dark ? onOrangeSoft : text,
    dailyBg: dark ? 'rgba(255,150,0,0.16)' : orangeSoft,
    dailyBorder: dark ? 'rgba(255,200,0,0.32)' : 'rgba(255,150,0,0.35)',
    freezeBg: dark ? 'rgba(28,176,246,0.22)' : blueSoft,
    freezeBorder: 'rgba(28,176,246,0.4)',
    accent: dark ? C.yellow : orangeDark,
    aiGradient: [C.purple, C.pink, C.orange] as const,
    aiBtnBg: 'rgba(255,255,255,0.92)',
    aiInk: C.ink,
    live: red,
  };
}

/** The Play tab's own colours, made once for each scheme. */
export const PLAY_PALETTES = { light: paletteFor('light'), dark: paletteFor('dark'), night: paletteFor('night') };
