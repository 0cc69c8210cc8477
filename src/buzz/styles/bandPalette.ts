/*
 * Picks the colours of a page's band for the scheme on screen and derives what is drawn on it.
 * bandPalette chooses the source: the team's kit for cricket, the daytime palette in light, the
 * tables here or the theme's colours otherwise. Its result may hold rgba texts, so bandInks
 * flattens them over the band and then pushes the text colours until they can be read.
 */
import type { Palette, SchemeName } from '@/ui/theme';
import { ensureContrast, mixHex, onColor, pickInk } from './buzzColors';
import type { TeamCrest } from './cricketTeams';
import type { BuzzStyle } from './entityStyles';
import { type StylePalette, stylePalette } from './stylePalettes';

/** A style's colours in the scheme on screen. */
export interface BandPalette extends StylePalette {
  /**
   * Follows from the scheme and the style, and isn't measured from bg.
   */
  dark: boolean;
  /** Drawn around the band, where the page behind it is dark too. */
  line: string | null;
}

/**
 * Cricket keeps its kit in every scheme and generic takes the theme's colours, so neither has a
 * row below. Any other new style fails to compile until both tables have one.
 */
type Dressed = Exclude<BuzzStyle, 'cricket' | 'generic'>;

const set = (bg: string, ink: string, muted: string, accent: string, chip: string): StylePalette => ({ bg, ink, muted, accent, chip, chipInk: ink });

const DARK: Record<Dressed, StylePalette> = {
  cinema: set('#1A1524', '#F3EEF8', 'rgba(243,238,248,0.68)', '#F5C451', 'rgba(255,255,255,0.10)'),
  music: set('#241640', '#F6F1FF', 'rgba(246,241,255,0.68)', '#FF85C0', 'rgba(255,255,255,0.10)'),
  restaurant: set('#2A1E12', '#F8E7D2', '#C9A784', '#FF8A3D', 'rgba(255,255,255,0.08)'),
  dish: set('#2E1A10', '#FBE3D2', '#D2A07E', '#FF7A45', 'rgba(255,255,255,0.08)'),
  brand: set('#1A2329', '#E9EEF0', '#97A5AB', '#3DBCF7', '#243037'),
  shopping: set('#2E1520', '#FCE4EE', '#D597B0', '#FF5C9D', 'rgba(255,255,255,0.08)'),
  skincare: set('#271D23', '#F5E6EE', '#BFA2B2', '#E3A3BC', 'rgba(255,255,255,0.08)'),
  fashion: set('#1A1A1A', '#F2F2F2', 'rgba(242,242,242,0.64)', '#E8FF3A', 'rgba(255,255,255,0.10)'),
  college: set('#162036', '#E6ECFF', '#9AA9CC', '#7C9BFF', 'rgba(255,255,255,0.08)'),
};

const NIGHT: Record<Dressed, StylePalette> = {
  cinema: set('#120E18', '#ECE6DE', 'rgba(236,230,222,0.64)', '#E3B654', 'rgba(255,255,255,0.07)'),
  music: set('#170F26', '#ECE6DE', 'rgba(236,230,222,0.64)', '#E482AF', 'rgba(255,255,255,0.07)'),
  restaurant: set('#1C140C', '#ECDCC8', '#B0916F', '#E98443', 'rgba(255,255,255,0.06)'),
  dish: set('#1E120B', '#EED9C8', '#B98C6C', '#E8703F', 'rgba(255,255,255,0.06)'),
  brand: set('#111315', '#ECE6DE', '#968F86', '#5AAFD8', '#1B1D20'),
  shopping: set('#1F0F16', '#EFD8E1', '#B98A9C', '#E0659A', 'rgba(255,255,255,0.06)'),
  skincare: set('#1A1418', '#ECDDE4', '#A99099', '#CF9AAE', 'rgba(255,255,255,0.06)'),
  fashion: set('#0F0F0F', '#ECE6DE', 'rgba(236,230,222,0.62)', '#D4E83A', 'rgba(255,255,255,0.07)'),
  college: set('#0E1424', '#E0E4F2', '#8D98B5', '#7A92E8', 'rgba(255,255,255,0.06)'),
};

/**
 * These styles have a dark band even in the light scheme; the other schemes count every band as
 * dark.
 */
const DARK_BY_DAY: readonly BuzzStyle[] = ['cinema', 'music', 'fashion', 'cricket'];

export function bandPalette(style: BuzzStyle, scheme: SchemeName, colors: Palette, crest: TeamCrest | null = null): BandPalette {
  const light = scheme === 'light';
  const line = light ? null : colors.border;
  const dark = !light || DARK_BY_DAY.includes(style);
  // A null crest is fine here, as stylePalette then falls back to the default kit.
  if (style === 'cricket' || light) return { ...stylePalette(style, crest), dark, line };
  // Light has returned above, so whatever isn't "dark" is the night scheme.
  if (style !== 'generic') return { ...(scheme === 'dark' ? DARK : NIGHT)[style], dark, line };
  const { surface, text, textMuted, orange, surface2 } = colors;
  return { bg: surface, ink: text, muted: textMuted, accent: orange, chip: surface2, chipInk: text, dark, line };
}

/** Colours for what lies on a band, each "#RRGGBB" and readable there. */
export function bandInks(palette: StylePalette) {
  // Mixing a colour with itself changes only its form, to an opaque "#RRGGBB". The contrast sums
  // below need that.
  const bg = mixHex(palette.bg, palette.bg, 0);
  // Lays a see-through colour over the band: rgba(255,255,255,0.62) on #0E0B14 becomes #A3A2A6.
  const on = (colour: string) => mixHex(colour, colour, 0, bg);
  const [ink, btnBg] = [on(palette.ink), on(palette.accent)];
  // Mixed from the band and its ink instead of taken from palette.chip: #FFFFFF with ink #1F1F1F
  // gives #E0E0E0. chipInk is then tested against this colour, not against the band.
  const chipBg = mixHex(bg, ink, 0.14);
  return {
    bg,
    chipBg,
    chipInk: ensureContrast(ink, chipBg),
    label: ensureContrast(on(palette.muted), bg),
    accentText: ensureContrast(btnBg, bg),
    /** An empty meter. */
    track: mixHex(bg, ink, 0.2),
    btnBg,
    btnInk: onColor(btnBg),
  };
}

/** The button of another team. */
export const rivalPill = ({ fill, ink }: TeamCrest): { border: string; ink: string } => ({
  border: mixHex(fill, '#000000', 0.22),
  ink: pickInk(fill, [ink]),
});
