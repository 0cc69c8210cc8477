import { rng } from '@/core/chance';
import type { CardFormat } from '../cardBlocks';
import type { ResultCardContent } from '../resultRecord';

export const INK = '#14171F';
export const MUTED = 'rgba(20,23,31,0.62)';
export const GOLD = '#FFC800';
export const WHITE = '#FFFFFF';

/** In card units: every card is 360 of them wide. */
export const CARD_LAYOUT = {
  card: { H: 450, padX: 18, top: 16, bottom: 16, header: 24, gap: 9, hook: 50, game: 20, stats: 40, podium: 80, taunt: 16, cta: 92 },
  story: { H: 640, padX: 22, top: 60, bottom: 80, header: 28, gap: 12, hook: 66, game: 24, stats: 46, podium: 90, taunt: 20, cta: 106 },
} as const satisfies Record<CardFormat, Record<string, number>>;

/** What of the content the card shows, and the height that is left for the score. */
export function cardBlocks(format: CardFormat, { tone, layout, stats }: ResultCardContent) {
  const sizes = CARD_LAYOUT[format];
  const open = tone !== 'private' && layout !== 'podium';
  const shown = { podium: layout === 'podium', stats: open && stats.length > 0, taunt: open };
  const optional = (['podium', 'stats', 'taunt'] as const).filter((block) => shown[block]);
  const taken = sizes.header + sizes.hook + sizes.game + sizes.cta + optional.reduce((sum, block) => sum + sizes[block], 0);
  return { ...shown, hero: sizes.H - sizes.top - sizes.bottom - taken - sizes.gap * (4 + optional.length) };
}

/** In ems, near enough for a line of type. */
function glyphWidth(glyph: string): number {
  if (/\p{Extended_Pictographic}/u.test(glyph)) return 1.25;
  if (/[MW@%]/.test(glyph)) return 0.88;
  if (/[mw]/.test(glyph)) return 0.82;
  if (/[\s.,:;!'’|iljI]/.test(glyph)) return 0.29;
  if (/[frt()-]/.test(glyph)) return 0.4;
  return /[A-Z\d#]/.test(glyph) ? 0.66 : 0.56;
}

/** How large a text may be to fit its lines. Browsers can't shrink one, and a card looks the same everywhere. */
export function fittedSize(text: string, size: number, width: number, lines = 1, least = 0.5): number {
  const ems = 1.06 * Array.from(text, glyphWidth).reduce((sum, each) => sum + each, 0);
  // Words don't break where a line is full.
  const room = lines > 1 ? width * lines * 0.86 : width;
  return Math.max(least * size, Math.min(size, room / ems));
}

function sparkleSeed(text: string): number {
  let hash = 0x6a09e667;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 0x9e3779b1);
  return hash >>> 0;
}

export interface CardSparkle {
  x: number;
  y: number;
  size: number;
  opacity: number;
  gold: boolean;
}

/** Along the top and down the right edge, each game its own. */
export function cardSparkles(seed: string): CardSparkle[] {
  const next = rng(sparkleSeed(seed));
  return Array.from({ length: 7 }, (_, i) => {
    const odd = i % 2 === 1;
    return {
      x: odd ? 0.86 + 0.1 * next() : 0.04 + 0.5 * next(),
      y: odd ? 0.3 + 0.3 * next() : 0.02 + 0.04 * next(),
      size: 0.7 + 0.7 * next(),
      opacity: 0.35 + 0.35 * next(),
      gold: i % 3 === 0,
    };
  });
}
