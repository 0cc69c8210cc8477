/** Sizes of the signed-out screens, chosen from the window alone, so that the first frame is the final one. */

/** The largest text of these screens; the estimates count on it. */
export const AUTH_MAX_FONT_SCALE = 1.2;

/**
 * The roomiest form tier, which also gives the tier type its fields. The cast on `tier` widens it
 * to the union, so that later steps may put another name there.
 */
const AUTH_FULL = {
  tier: 'full' as TierName,
  padTop: 12,
  padBottom: 16,
  navGap: 16,
  showHero: true,
  heroH: 136,
  mascotW: 112,
  mascotH: 112,
  heroTitle: 26,
  title: 28,
  titleLine: 34,
  titleTop: 14,
  showSub: true,
  formTop: 16,
  formPad: 16,
  formGap: 14,
  fieldH: 54,
  buttonH: 56,
  googleH: 54,
  showRules: true,
  showFine: true,
};

const WELCOME_FULL = {
  tier: 'full' as TierName,
  padTop: 12,
  padBottom: 16,
  headerGap: 16,
  showHero: true,
  heroH: 300,
  title: 34,
  titleLine: 38,
  titleTop: 20,
  showSub: true,
  showChips: true,
  chipsTop: 14,
  buttonH: 56,
  googleH: 54,
  buttonGap: 12,
  legalTop: 12,
};

type TierName = 'full' | 'medium' | 'compact' | 'small' | 'tight';
type AuthTier = typeof AUTH_FULL;
type WelcomeTier = typeof WELCOME_FULL;
export type AuthMode = 'signin' | 'signup';
/**
 * `content` is the estimated height, `available` the room for it; `overflow` is true when even the
 * last tier is too high.
 */
type Fitted<Tier> = Tier & { content: number; available: number; overflow: boolean };

/** Each tier says only what it changes of the one before. */
function ladder<Tier extends object>(first: Tier, ...steps: Partial<Tier>[]): readonly Tier[] {
  // Each step is laid over the finished tier before it, so a value carries on until a later step
  // changes it. The tight form tier, for instance, has its `fieldH` of 48 from small and its
  // `buttonH` of 52 from medium.
  const tiers = [first];
  for (const step of steps) tiers.push({ ...tiers.at(-1)!, ...step });
  return tiers;
}

/**
 * The order matters: the first tier that fits wins, so they must run from roomiest to tightest.
 * Changing a value here also changes the later tiers that don't set it themselves.
 */
const AUTH_TIERS = ladder(
  AUTH_FULL,
  {
    tier: 'medium', padTop: 8, padBottom: 12, navGap: 12, heroH: 120, mascotW: 100, mascotH: 108, heroTitle: 24,
    title: 26, titleLine: 31, titleTop: 12, formTop: 14, fieldH: 52, buttonH: 52, googleH: 52,
  },
  {
    tier: 'compact', padTop: 6, padBottom: 10, navGap: 8, heroH: 96, mascotW: 80, mascotH: 88, heroTitle: 20, title: 23,
    titleLine: 28, titleTop: 10, showSub: false, formTop: 10, formPad: 14, formGap: 12, fieldH: 50, googleH: 50,
    showRules: false,
  },
  {
    tier: 'small', padTop: 4, padBottom: 8, navGap: 6, heroH: 84, mascotW: 56, mascotH: 60, heroTitle: 18, title: 22,
    titleLine: 27, titleTop: 8, formTop: 8, formPad: 12, formGap: 10, fieldH: 48, googleH: 48, showFine: false,
  },
  { tier: 'tight', showHero: false, heroH: 0, mascotW: 0, mascotH: 0, heroTitle: 20, titleTop: 4 },
);

/**
 * Compact turns the subtitle off and small inherits that; tight turns it on again, in the room
 * that the hero leaves.
 */
const WELCOME_TIERS = ladder(
  WELCOME_FULL,
  {
    tier: 'medium', padTop: 8, padBottom: 12, headerGap: 12, heroH: 232, title: 32, titleLine: 36, titleTop: 16,
    chipsTop: 12, buttonH: 54, googleH: 52, legalTop: 10,
  },
  {
    tier: 'compact', padTop: 6, padBottom: 10, headerGap: 10, heroH: 176, title: 30, titleLine: 34, titleTop: 14,
    showSub: false, buttonH: 52, googleH: 50, buttonGap: 10,
  },
  {
    tier: 'small', padTop: 4, padBottom: 8, headerGap: 8, heroH: 124, title: 28, titleLine: 32, titleTop: 12,
    showChips: false, chipsTop: 0, googleH: 48, legalTop: 8,
  },
  { tier: 'tight', showHero: false, heroH: 0, titleTop: 8, showSub: true },
);

/**
 * The estimates count the characters of these texts, so a longer wording can add lines and push a
 * window into a tighter tier.
 */
export const WELCOME_COPY = {
  title: ['Roast. Play.', 'Make real dost.'],
  sub: 'Friendly roast battles, quick games with your squad and the campus Buzz.',
  chips: ['Roast battles', 'Squad games', 'Buzz'],
  legal: 'By continuing you agree to our Terms & Privacy.',
} as const;

/**
 * Fixed amounts that the estimates add whatever the tier and the font scale. A chip's base is a
 * width; the chip gap serves both between chips and between rows.
 */
const NAV_ROW = 47;
const FOOTER_ROW = 56;
const SPACER = 12;
const BIG_LEDGE = 5;
const LEDGE = 4;
const WELCOME_HEADER = 36;
const WELCOME_SPACER = 16;
const CHIP_BASE = 39;
const CHIP_GAP = 8;

const { ceil, max, min, round } = Math;

/**
 * A window 360 wide leaves 320; from 480 on it stays at 440.
 */
const contentWidth = (width: number) => min(width, 480) - 40;
const clampScale = (fontScale = 1) => min(max(fontScale, 1), AUTH_MAX_FONT_SCALE);

/** Lines that a text of this many characters takes. */
const linesOf = (text: string, characterWidth: number, width: number) =>
  max(1, ceil((text.length * characterWidth) / width));

/**
 * Adds up the screen from top to bottom. In the compact tier at width 360, scale 1 and sign-in:
 * hero 117, title 38, card 380, and 166 for paddings, gaps and fixed rows, 701 in all.
 */
export function estimateAuthHeight(t: AuthTier, mode: AuthMode, width: number, s: number): number {
  const heroText = 24 + ceil(14 * s) + 8 + 2 * ceil(t.heroTitle * 1.1 * s);
  // The tallest of the set height, the text and the mascot decides. In compact that is the mascot,
  // 88 + 24 = 112, not the 96 of `heroH`.
  const hero = t.showHero ? max(t.heroH, heroText, t.mascotH + 24) + BIG_LEDGE : 0;
  // At width 360 the full title needs 11.2 × 28 = 313.6 of 320 and stays on one line; at scale 1.2
  // it needs about 376 and takes two.
  const titleLines = contentWidth(width) < 11.2 * t.title * s ? 2 : 1;
  const title = t.titleTop + titleLines * ceil(t.titleLine * s);
  const sub = t.showSub ? 6 + 2 * ceil(22 * s) : 0;

  // Enlarged text can outgrow the tier's box: at scale 1.2 it needs 27 + 24 = 51, more than the 50
  // of compact.
  const field = ceil(18 * s) + 6 + max(t.fieldH, ceil(22 * s) + 24);
  const google = max(t.googleH, ceil(22 * s) + 20) + LEDGE;
  const divider = ceil(16 * s);
  const rules = t.showRules ? 3 * (8 + max(18, ceil(18 * s))) : 0;
  // Without the rules, sign-up is only 2 higher than sign-in at scale 1 (26 against 24); with them
  // it is 80 higher.
  const modeBlock = mode === 'signin' ? 24 : ceil(18 * s) + 8 + rules;
  const button = max(t.buttonH, ceil(22 * s) + 24) + BIG_LEDGE;
  const card = BIG_LEDGE + 2 * t.formPad + google + divider + 2 * field + button + 4 * t.formGap + modeBlock;
  const fine = t.showFine ? ceil(17 * s) : 0;

  return t.padTop + t.padBottom + NAV_ROW + t.navGap + hero + title + sub + t.formTop + card + FOOTER_ROW + SPACER + fine;
}

/**
 * Places the chips from left to right as a wrapping row would. At scale 1 they are 138, 122 and 70
 * wide: 346 with gaps, so one row in 372 but two in 320.
 */
export function welcomeChipRows(width: number, scale: number): number {
  let rows = 1;
  let x = 0;
  for (const label of WELCOME_COPY.chips) {
    const chip = CHIP_BASE + ceil(label.length * 0.58 * 13 * scale);
    const needed = x > 0 ? x + CHIP_GAP + chip : chip;
    // The first chip of a row never wraps, even when it is wider than the row; otherwise an empty
    // row would be counted.
    const wraps = x > 0 && needed > width;
    if (wraps) rows += 1;
    x = wraps ? chip : needed;
  }
  return rows;
}

/**
 * Limits the hero to four fifths of the content width: at width 360 the full tier gets 256 instead
 * of 300.
 */
export const welcomeHeroH = (tier: WelcomeTier, width: number): number =>
  tier.showHero ? min(tier.heroH, round(contentWidth(width) * 0.8)) : 0;

export function estimateWelcomeHeight(t: WelcomeTier, width: number, s: number): number {
  const room = contentWidth(width);
  const hero = t.showHero ? welcomeHeroH(t, width) + BIG_LEDGE : 0;
  // Each title string starts on a line of its own, so there are at least two lines.
  const titleLines = WELCOME_COPY.title.reduce((sum, line) => sum + linesOf(line, 0.6 * t.title * s, room), 0);
  const title = t.titleTop + titleLines * ceil(t.titleLine * s);
  const sub = t.showSub ? 6 + linesOf(WELCOME_COPY.sub, 0.5 * 15 * s, room) * ceil(21 * s) : 0;
  const rows = welcomeChipRows(room, s);
  const chips = t.showChips ? t.chipsTop + rows * max(28, ceil(18 * s) + 10) + (rows - 1) * CHIP_GAP : 0;

  const button = max(t.buttonH, ceil(22 * s) + 20);
  const google = max(t.googleH, ceil(22 * s) + 20) + LEDGE;
  // Two plain buttons and the Google one; the first has the big ledge, the other two the small
  // one.
  const buttons = button + BIG_LEDGE + google + button + LEDGE + 2 * t.buttonGap;
  const legal = t.legalTop + linesOf(WELCOME_COPY.legal, 0.55 * 11 * s, room) * ceil(16 * s);

  return t.padTop + t.padBottom + WELCOME_HEADER + hero + title + sub + chips + WELCOME_SPACER + buttons + legal;
}

/** The roomiest tier that fits, else the last one. */
function fit<Tier>(tiers: readonly Tier[], available: number, estimate: (tier: Tier) => number): Fitted<Tier> {
  // `tiers` must not be empty. With 800 available and form heights of 839, 806 and 701, the third
  // tier is chosen.
  const heights = tiers.map(estimate);
  const fitting = heights.findIndex((height) => height <= available);
  const chosen = fitting < 0 ? tiers.length - 1 : fitting;
  return { ...tiers[chosen]!, content: heights[chosen]!, available, overflow: fitting < 0 };
}

interface WindowFacts {
  height: number;
  width: number;
  fontScale?: number;
  insetTop?: number;
  insetBottom?: number;
}

const availableIn = ({ height, insetTop = 0, insetBottom = 0 }: WindowFacts) => height - insetTop - insetBottom;

export function authLayout(input: WindowFacts & { mode: AuthMode; keyboard: boolean }): Fitted<AuthTier> {
  const { width, fontScale, mode, keyboard } = input;
  // The parts are switched off before the fitting, so the room they free can win a roomier tier:
  // 390 × 700 gets full, at 648. `heroH` keeps its number, so `showHero` is what tells whether
  // there is a hero.
  const tiers = keyboard
    ? AUTH_TIERS.map((tier) => ({ ...tier, showHero: false, showSub: false, showRules: false }))
    : AUTH_TIERS;
  return fit(tiers, availableIn(input), (tier) => estimateAuthHeight(tier, mode, width, clampScale(fontScale)));
}

export function welcomeLayout(input: WindowFacts): Fitted<WelcomeTier> {
  const { width, fontScale } = input;
  const fitted = fit(WELCOME_TIERS, availableIn(input), (tier) => estimateWelcomeHeight(tier, width, clampScale(fontScale)));
  // Replaces the tier's own hero height with the width-limited one that the estimate counted, so
  // that both agree.
  return { ...fitted, heroH: welcomeHeroH(fitted, width) };
}
