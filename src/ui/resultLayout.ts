/*
 * Works out the sizes on a result screen from its width, the available height, the font scale and
 * the parts shown. Starting sizes sit in one mutable `fit` object; they shrink in a fixed order
 * while the total is too high, and leftover height then goes to the mascot and number, next to the
 * text, and last to padding. The zone heights are functions that read `fit` afresh, so each step
 * sees the effect of the one before. Two smaller helpers word a score against the best and pick
 * leaderboard rows.
 */
import { clamp } from '@/core/clamp';
import { effectiveScale } from './fitText';

/** How the parts of a game's result screen share its height, so that all of it shows without scrolling. */

/** Heights in points; `s` is the font scale. */
export const RESULT_DIMS = {
  pad: 8,
  gaps: 10,
  cardPad: 12,
  pill: (s: number) => 22 * s,
  valueLabel: (s: number) => 14 * s,
  best: (s: number) => 18 * s + 9,
  headline: (size: number, s: number) => size * 1.25 * s + 4,
  tagline: (s: number) => 16.9 * s + 2,
  strip: (statSize: number, lines: number, s: number) => 36 + statSize * 1.15 * s + 13 * lines * s,
  boardRow: (s: number) => 24 * s + 4,
  share: (s: number) => 30 + 14 * s,
  chips: (s: number) => 24 * s,
  tiles: (s: number) => 28 + 14 * s,
  play: 56,
  back: 36,
  mini: (s: number) => 22 + 16 * s,
};

export const RESULT_MIN = { hero: 104, middle: 22.75 };

interface ResultContent {
  /** How many stat tiles and leaderboard rows there are. */
  stats?: number;
  board?: number;
  tagline?: boolean;
  best?: boolean;
  /** The height of anything else in the middle. */
  extra?: number;
  share?: boolean;
  chips?: boolean;
  tiles?: boolean;
  mini?: boolean;
}

export interface ResultLayout {
  mascot: number;
  num: number;
  headline: number;
  stat: number;
  gap: number;
  cardPad: number;
  statCols: number;
  boardRows: number;
  padTop: number;
  padBottom: number;
  heroFill: number;
  tagline: boolean;
  compact: boolean;
  zones: { hero: number; middle: number; bottom: number; outer: number };
  total: number;
  avail: number;
}

export function resultLayout(width: number, avail: number, fontScale = 1, content: ResultContent = {}): ResultLayout {
  const { stats = 0, board = 0, best = true, extra = 0, share = false, chips = true, tiles = true, mini = false } = content;
  const D = RESULT_DIMS;
  const s = effectiveScale(fontScale);
  const w = Math.min(width, 600);
  const tileCount = Math.min(4, stats);

  const fit = {
    mascot: Math.round(clamp(0.3 * w, 96, 120)),
    num: Math.round(clamp(0.17 * w, 44, 72)),
    headline: 22,
    stat: 20,
    gap: D.gaps,
    cardPad: D.cardPad,
    boardRows: Math.min(6, board),
    tagline: content.tagline ?? false,
    compact: false,
  };

  const block = (shown: boolean, height: number) => (shown ? fit.gap + height : 0);
  const bottom = () =>
    block(chips, D.chips(s)) + block(tiles, D.tiles(s)) + block(mini, D.mini(s)) + D.play + fit.gap + D.back;
  const hero = () =>
    fit.cardPad + fit.mascot + 6 + D.pill(s) + 2 + 1.16 * fit.num + (fit.compact ? 0 : D.valueLabel(s));
  const middle = () =>
    fit.gap +
    D.headline(fit.headline, s) +
    (best ? D.best(s) : 0) +
    (fit.tagline ? D.tagline(s) : 0) +
    block(tileCount > 0, D.strip(fit.stat, fit.compact ? 1 : 2, s)) +
    block(fit.boardRows > 0, fit.boardRows * D.boardRow(s)) +
    block(extra > 0, extra) +
    block(share, D.share(s)) +
    fit.cardPad;
  const outer = () => 2 * D.pad + fit.gap;
  const total = () => outer() + bottom() + hero() + middle();
  const over = () => total() > avail;

  /** Takes steps off one size while the screen is too full. */
  const shrink = (size: 'mascot' | 'num' | 'headline' | 'stat' | 'boardRows', floor: number, step = 1) => {
    // The last step lands on the floor, not below it. A size already under the floor stays as it
    // is: a mascot of 74 is untouched by the later call with 96.
    while (over() && fit[size] > floor) fit[size] = Math.max(floor, fit[size] - step);
  };

  // Both shrink in the same pass, so neither is used up before the other starts. At a width of 390
  // they begin at 117 and 66; the mascot reaches 64 after seven passes, the number 40 after nine.
  while (over() && (fit.num > 40 || fit.mascot > 64)) {
    fit.num = Math.max(40, fit.num - 3);
    fit.mascot = Math.max(64, fit.mascot - 8);
  }
  shrink('stat', 16);
  shrink('headline', 15);
  while (over() && fit.gap > 4) {
    fit.gap -= 2;
    fit.cardPad = Math.max(8, fit.cardPad - 1);
  }
  shrink('boardRows', 2);
  if (over()) fit.tagline = false;
  // Drops the value label and one of the strip's two text lines: 27 points at scale 1 when there
  // are stat tiles.
  if (over()) fit.compact = true;
  shrink('mascot', 48, 4);

  const left = () => avail - total();
  if (left() > 0) {
    // Dropping a whole part can free more than was needed. With 390 × 700 in the tests, the fifth
    // board row gives back 28 points where 11.45 were missing; the mascot takes 60% of the 16.55
    // left over, going from 64 to 74, and the number then grows from 40 to 42.
    fit.mascot = Math.round(Math.min(Math.round(Math.min(200, 0.5 * w)), fit.mascot + 0.6 * left()));
    fit.num = Math.round(
      Math.max(fit.num, Math.min(Math.round(Math.min(104, 0.25 * w)), fit.num + (0.4 * left()) / 1.16)),
    );
    shrink('mascot', 96, 2);
    shrink('num', 44);
  }
  // Text grows only from what exceeds 24 points. With 135 left, `spare` is 111: the stat size
  // would go from 20 to 29 but stops at 28, and the headline goes from 22 to 28.
  const spare = left() - 24;
  if (spare > 0) {
    fit.stat = Math.min(28, fit.stat + Math.floor(spare / 12));
    fit.headline = Math.min(28, fit.headline + Math.floor(spare / 16));
    shrink('stat', 20);
    shrink('headline', 22);
  }

  // `left()` is negative when even the smallest sizes do not fit; padding and fill are then 0.
  const room = Math.max(0, left());
  const pad = Math.min(24, Math.floor(room / 2));
  // What the two pads do not take goes to the hero: 118.3 points become 24 + 24 + 70.3.
  const heroFill = Math.max(0, room - 2 * pad);
  return {
    ...fit,
    statCols: Math.max(1, tileCount),
    padTop: pad,
    padBottom: pad,
    heroFill,
    zones: {
      hero: Math.round(hero() + pad + heroFill),
      middle: Math.round(middle() + pad),
      bottom: Math.round(bottom()),
      outer: Math.round(outer()),
    },
    total: Math.round(total() + 2 * pad + heroFill),
    avail,
  };
}

export interface BestLine {
  newBest: boolean;
  first: boolean;
  tie: boolean;
  sub: string;
  progress: number;
}

/** What a score says about the player's best so far. */
export function bestLine(score: number, best: number, format: (value: number) => string = String): BestLine {
  const line = { newBest: false, first: false, tie: false, sub: '', progress: 0 };
  // Written as a negation so that a NaN best counts as no best, just like 0.
  if (!(best > 0)) return score > 0 ? { ...line, first: true, sub: 'First score. Now beat it!' } : line;
  if (score > best) return { ...line, newBest: true, sub: `Old best ${format(best)} smashed`, progress: 1 };
  if (score === best) return { ...line, tie: true, sub: `Tied your best ${format(best)}`, progress: 1 };
  const sub = `${format(best - score)} short of your best ${format(best)}`;
  return { ...line, sub, progress: Math.max(0, score / best) };
}

/** The first rows of a leaderboard; the last place goes to the player when they stand further down. */
export function visibleRanks<Row extends { me?: boolean }>(rows: readonly Row[], limit: number): Row[] {
  const shown = rows.slice(0, limit);
  const mine = rows.slice(limit).find(({ me }) => me);
  // `slice` made a copy, so this overwrites the last shown row without touching the caller's list.
  if (mine && !shown.some(({ me }) => me)) shown[limit - 1] = mine;
  return shown;
}
