/*
 * Builds one palette for each of the light, dark and night schemes when the module loads, and a
 * hook hands out the one that suits the current theme. Light takes its blocks from the general
 * palette and fixed ink for lines, while dark and night take blocks, dots and ledge from tables of
 * their own. Text colours on blocks are worked out by contrast, so they follow a changed block
 * colour without further edits.
 */
import { contrast } from '@/ui/theme/contrast';
import { AUTH_DARK_BLOCKS, AUTH_DARK_DOTS, AUTH_DARK_LEDGE, type BlockName, PALETTES, type SchemeName } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme';
import { C } from '@/ui/tokens';

export { AUTH_DARK_BLOCKS };
export type { BlockName };

type Blocks = Readonly<Record<BlockName, string>>;

const eachBlock = (colour: (name: BlockName) => string): Blocks => ({
  green: colour('green'),
  orange: colour('orange'),
  yellow: colour('yellow'),
  purple: colour('purple'),
  pink: colour('pink'),
});

const ON_SOFT = {
  green: 'onGreenSoft',
  orange: 'onOrangeSoft',
  yellow: 'onYellowSoft',
  purple: 'onPurpleSoft',
  pink: 'onPinkSoft',
} as const;

/** The signed-out screens have a look of their own in each colour scheme. */
function buildPalette(scheme: SchemeName) {
  const p = PALETTES[scheme];
  // Night counts as dark here, so both share each branch below that isn't light.
  const dark = scheme !== 'light';
  const block = eachBlock((name) => (dark ? AUTH_DARK_BLOCKS[scheme][name] : p[name]));
  const ink = dark ? p.textInverse : C.ink;
  // Takes whichever of ink and white contrasts more with the block; a tie goes to ink.
  const onBlock = eachBlock((name) => (contrast(ink, block[name]) >= contrast(C.white, block[name]) ? ink : C.white));
  return {
    dark,
    bg: p.bg,
    text: p.text,
    sub: p.textMuted,
    faint: p.placeholder,
    field: p.inputBg,
    line: dark ? p.textSubtle : C.ink,
    lineFocus: p.green,
    accent: block.green,
    onAccent: onBlock.green,
    danger: p.onDangerSoft,
    ok: p.onGreenSoft,
    warn: dark ? p.onYellowSoft : p.onOrangeSoft,
    surface: p.surface,
    outline: dark ? p.textSubtle : C.ink,
    ledge: dark ? 'rgba(0,0,0,0.85)' : C.ink,
    block,
    onBlock,
    accentLedge: dark ? AUTH_DARK_LEDGE[scheme] : C.ink,
    halftone: dark ? AUTH_DARK_DOTS[scheme] : block,
    tile: eachBlock((name) => p[`${name}Soft`]),
    onTile: eachBlock((name) => p[ON_SOFT[name]]),
    hairline: p.border,
    shadow: p.shadow,
    shadowScale: dark ? 0 : 1,
  };
}

type AuthPalette = Readonly<ReturnType<typeof buildPalette>>;

export const AUTH_PALETTES: Readonly<Record<SchemeName, AuthPalette>> = {
  light: buildPalette('light'),
  dark: buildPalette('dark'),
  night: buildPalette('night'),
};

/** The palette of the colour scheme; `dark` asks for a dark one whatever the scheme. */
export function useAuthTheme(dark = false): AuthPalette {
  const { scheme } = useTheme();
  // Only light is swapped when a dark palette is asked for: night stays night.
  return AUTH_PALETTES[dark && scheme === 'light' ? 'dark' : scheme];
}
