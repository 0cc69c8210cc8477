/*
 * Holds the look of the Together games: which figure stands for which game, the order of the menu,
 * and the colours for each scheme. The palettes are built once when the module loads, and the hook
 * hands out the one for the current scheme.
 */
import type { COUPLES_FIGURES } from '@/games/play/art/couplesArt';
import { makeThemed } from '@/ui/theme';
import { PALETTES, type SchemeName } from '@/ui/theme/palettes';
import type { TgGame } from '../rules/togetherGames';

export type CouplesArtKind = keyof typeof COUPLES_FIGURES;

/**
 * The Record type demands an entry for each TgGame, so a new game does not compile without a
 * figure.
 */
export const TG_ART: Readonly<Record<TgGame, CouplesArtKind>> = {
  thisthat: 'choose',
  lovelang: 'daily',
  ratedate: 'date',
  never: 'likely',
  future: 'fantasy',
  finish: 'know',
  memory: 'cards',
  emoji: 'scratch',
  deeptalk: 'night',
  dares: 'truth',
};

/**
 * Unlike TG_ART, a plain list: the compiler does not notice a game that is left out here.
 */
export const TG_ORDER: readonly { title: string; games: readonly TgGame[] }[] = [
  { title: 'Get in sync', games: ['thisthat', 'lovelang', 'ratedate', 'never', 'future'] },
  { title: 'How well do you know me', games: ['finish', 'memory', 'emoji'] },
  { title: 'Talk and play', games: ['deeptalk', 'dares'] },
];

const palette = (scheme: SchemeName) => {
  const { bg, text, textMuted, surface, border } = PALETTES[scheme];
  // Picks one of three values by scheme: for 'night', card becomes '#F2D6E4'.
  const at = <T>(light: T, dark: T, night: T): T => ({ light, dark, night })[scheme];
  // Dark in all three schemes, because the card, the chosen option and the verdict pills it is
  // used on stay pale even at night.
  const ink = '#2A1424';
  return {
    dark: scheme !== 'light',
    bg,
    text,
    sub: textMuted,
    surface,
    border,
    card: at('#FFE8F1', '#FBDDEA', '#F2D6E4'),
    cardInk: ink,
    cardSub: '#5C3A50',
    opt: surface,
    optInk: text,
    optBorder: border,
    optOn: at('#F3D9FF', '#F3D9FF', '#E9C9F2'),
    optOnInk: ink,
    /** This phone's colour, and the other's. */
    me: at('#B0306E', '#FF9CCB', '#FF9CCB'),
    partner: at('#5B3FB8', '#C7B5FF', '#C7B5FF'),
    sync: '#FFD3E6',
    syncInk: ink,
    diff: at('#ECE7F2', '#E3DDEB', '#E3DDEB'),
    diffInk: ink,
    glowA: at('rgba(255,170,200,0.35)', 'rgba(255,140,190,0.14)', 'rgba(255,140,190,0.14)'),
    glowB: at('rgba(200,180,255,0.35)', 'rgba(170,150,255,0.12)', 'rgba(170,150,255,0.12)'),
  };
};

export const TG_PALETTES = { light: palette('light'), dark: palette('dark'), night: palette('night') };

export const useTogetherPalette = makeThemed((_, scheme) => TG_PALETTES[scheme]);
