/** Boards keep their own look in every scheme. */
export const BOARD_FX = {
  glow: '#F97316',
  glowSoft: '#FFEDD5',
  star: '#FBBF24',
  go: '#22C55E',
  goInk: '#052E16',
  border: '#000000',
  card: '#101828',
  cardGlow: '#22C55E',
  bubble: '#FEF9C3',
  bubbleInk: '#14101C',
  burst: ['#EF4444', '#F97316', '#FBBF24', '#3B82F6', '#10B981'],
  fire: ['#EF4444', '#F97316', '#FBBF24'],
  eye: '#14101C',
  eyeShine: '#FFFFFF',
} as const;

/**
 * `TurnRing` takes its four `timer` colours from here: the track underneath, and the arc that goes
 * from `timerGo` through `timerWarn` to `timerEnd`.
 */
export const CLAY = {
  scene: '#0F172A',
  card: '#FFFEF8',
  ink: '#000000',
  shadow: '#000000',
  cell: '#FFFFFF',
  cellLine: '#1F2937',
  shine: '#FFFFFF',
  award: '#22C55E',
  awardInk: '#052E16',
  timerGo: '#22C55E',
  timerWarn: '#FACC15',
  timerEnd: '#EF4444',
  timerTrack: '#1E293B',
} as const;

export const DICE_TINT = { ludo: '#EF4444', snakes: '#FACC15' } as const;

/**
 * Each entry of `snakes` is a pair, a stronger colour followed by a pale one of the same hue, so
 * the order within a pair matters to whoever reads it.
 */
export const SNAKES_BOARD = {
  purple: '#C4B5FD',
  beige: '#FFFBEB',
  edge: '#000000',
  frame: '#FFFEF8',
  numOnPurple: '#2E1065',
  numOnBeige: '#4C1D95',
  goal: '#A78BFA',
  ladderGlow: '#FBBF24',
  ladderRung: '#F59E0B',
  ladderLabel: '#14101C',
  labelPill: '#FFFFFF',
  tongue: '#EF4444',
  mouth: '#3B0A24',
  crown: '#EAB308',
  bitePill: '#EF4444',
  biteInk: '#FFFFFF',
  tear: '#60A5FA',
  snakes: [
    ['#60A5FA', '#BFDBFE'],
    ['#F472B6', '#FBCFE8'],
    ['#34D399', '#A7F3D0'],
    ['#A78BFA', '#DDD6FE'],
    ['#FB923C', '#FED7AA'],
  ],
  log: '#111827',
  logInk: '#F9FAFB',
} as const;

export const MASCOT_GLYPH = {
  body: '#FF8A3D',
  dark: '#D9601A',
  cheek: '#FF5F7A',
  cup: '#FFFFFF',
  chai: '#B45309',
  steam: '#94A3B8',
  book: '#3B82F6',
  bookPage: '#FFFFFF',
  phones: '#1F2937',
  phonesPad: '#EF4444',
  crown: '#FACC15',
  gem: '#EF4444',
  shield: '#22C55E',
} as const;

/**
 * Wider than the milestones below, which use three of these kinds.
 */
export type GlyphKind = 'chai' | 'book' | 'phones' | 'crown' | 'shield' | 'plain';

/**
 * Other numbers have no entry and read as undefined, although the type promises a glyph for any
 * number, so a lookup needs a fallback.
 */
export const SNAKES_MILESTONES: Readonly<Record<number, GlyphKind>> = { 25: 'chai', 50: 'book', 75: 'phones' };

/**
 * The `LINE` and `LOG` texts are separate constants. The two for ladders are equal now, while the
 * snake's log text goes without the emoji, so changing one leaves the other as it was.
 */
export const CAPTURE_LINE = 'Arey yaar! 😂';
export const LADDER_LINE = 'Salary credited 💰';
export const SNAKE_LINE = 'Oh no, EMI! 😭';
export const LADDER_LOG = 'Salary credited 💰';
export const SNAKE_LOG = 'Oh no, EMI!';
export const WIN_THEME = { headline: 'Biryani Party! 🍗', emojis: ['🍗', '🎉', '👑', '🍚'] } as const;

/** The body of everybody on a board, in 100 by 100. */
export const EGG = 'M50 14C74 14 88 34 88 58C88 84 74 100 50 100C26 100 12 84 12 58C12 34 26 14 50 14Z';
