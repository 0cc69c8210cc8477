/*
 * Reckons, in card units, what fits on a result card. `planBlocks` starts from all the blocks that
 * the content can fill and drops the optional ones until the rest fit; `heroFit` gives the score
 * whatever its neighbours leave. Both work on plain numbers and draw nothing.
 */
import { clamp } from '@/core/clamp';
import type { ResultCardContent } from './resultRecord';

export type CardFormat = 'card' | 'story';

type Block = 'hero' | 'headline' | 'podium' | 'stats' | 'roast';

/** In card units: a card is 360 of them wide. */
const BLOCK_SIZES = {
  card: {
    H: 450, pad: 16, header: 24, footer: 92, outer: 9, gap: 10,
    hero: { hero: 150, podium: 110 }, headline: 56, podium: 92, stats: 44, roast: 30,
  },
  story: {
    H: 640, pad: 22, header: 28, footer: 106, outer: 40, gap: 12,
    hero: { hero: 190, podium: 130 }, headline: 66, podium: 100, stats: 48, roast: 34,
  },
} as const; // prettier-ignore

/** What of a result finds room on a compact card: the joke goes first, then the numbers. */
export function planBlocks(format: CardFormat, content: ResultCardContent): Block[] {
  const sizes = BLOCK_SIZES[format];
  const { layout, bigStat, stats, roast } = content;
  // 284 units on a card, 382 on a story.
  const space = sizes.H - 2 * sizes.pad - sizes.header - sizes.footer - 2 * sizes.outer;
  const blocks: Block[] = ['hero'];
  if (layout === 'hero' && bigStat) blocks.push('headline');
  if (layout === 'podium') blocks.push('podium');
  if (stats.length > 0) blocks.push('stats');
  if (roast) blocks.push('roast');

  // The hero is lower beside a podium: 110 instead of 150 on a card.
  const height = (block: Block) => (block === 'hero' ? sizes.hero[layout] : sizes[block]);
  const total = (shown: Block[]) => shown.reduce((sum, block) => sum + height(block), sizes.gap * (shown.length - 1));
  // The order of the pair is the order of sacrifice. A card with hero, headline, stats and roast
  // needs 280 + 30 = 310 of 284 units; without the roast it needs 270, so the stats stay.
  return (['roast', 'stats'] as const).reduce((shown, block) => (total(shown) > space ? shown.filter((b) => b !== block) : shown), blocks);
}

export interface HeroFit {
  avS: number;
  /**
   * Row and margins together; like the label and the badge, 0 when absent.
   */
  byH: number;
  labelH: number;
  badgeH: number;
  big: number;
  total: number;
}

/** How large the score may be beside the mascot. */
export function heroFit(height: number, story: boolean, hasByline: boolean, hasBig: boolean, hasBadge: boolean): HeroFit {
  const avS = story ? 26 : 22;
  const byH = hasByline ? avS + 4 + 8 : 0;
  const labelH = hasBig ? (story ? 15 : 13) : 0;
  const badgeH = hasBadge ? (story ? 22 : 19) + 6 : 0;
  // 1.06 is the figure's line height, which `ScoreHero` sets as well; the 4 is slack. The limits
  // are 24 and 66, or 84 on a story.
  const big = clamp((height - byH - labelH - badgeH - 4) / 1.06, 24, story ? 84 : 66);
  return { avS, byH, labelH, badgeH, big, total: byH + (hasBig ? big * 1.06 : 0) + labelH + badgeH };
}
