/** What a struck key does to the line on the paper. Letters and spaces are typed; everything else stamps itself. */

export const TAK_HIT_POINTS = 10;
export const TAK_LINE_BONUS = 50;
/** Two strikes of one finger are further apart. */
export const TAK_MIN_GAP_MS = 15;
/** Of a page without a clock. */
export const TAK_ZEN_LINES = 6;

export interface TakLine {
  id: string;
  text: string;
}

export interface TakState {
  line: TakLine;
  pos: number;
  /** Where a wrong key was struck in this line. */
  blots: readonly number[];
  hits: number;
  misses: number;
  streak: number;
  bestStreak: number;
  lines: number;
  chars: number;
  score: number;
  lastT: number;
}

export type TakEvent = 'ignored' | 'miss' | 'hit' | 'space' | 'comboUp' | 'line';

const isTyped = (letter: string) => /^[A-Za-z ]$/.test(letter);

/** The next place from here that needs a key, or the end. */
function nextTyped(text: string, from: number): number {
  let pos = from;
  while (pos < text.length && !isTyped(text[pos]!)) pos++;
  return pos;
}

export function createTak(line: TakLine, score = 0): TakState {
  const pos = nextTyped(line.text, 0);
  return { line, pos, blots: [], hits: 0, misses: 0, streak: 0, bestStreak: 0, lines: 0, chars: pos, score, lastT: -Infinity };
}

export function takNextLine(s: TakState, line: TakLine): TakState {
  const pos = nextTyped(line.text, 0);
  return { ...s, line, pos, blots: [], chars: s.chars + pos };
}

export const takMult = (streak: number): number => (streak >= 50 ? 4 : streak >= 25 ? 3 : streak >= 10 ? 2 : 1);

export function takStrike(s: TakState, key: string, now: number): { s: TakState; ev: TakEvent } {
  const { text } = s.line;
  if (s.pos >= text.length || now - s.lastT < TAK_MIN_GAP_MS || key.length !== 1) return { s, ev: 'ignored' };
  const expected = text[s.pos]!;
  if (key.toLowerCase() !== expected.toLowerCase()) {
    const blots = s.blots.includes(s.pos) ? s.blots : [...s.blots, s.pos];
    return { s: { ...s, blots, misses: s.misses + 1, streak: 0, lastT: now }, ev: 'miss' };
  }
  const streak = s.streak + 1;
  const mult = takMult(streak);
  const pos = nextTyped(text, s.pos + 1);
  const done = pos >= text.length;
  const after: TakState = {
    ...s,
    pos,
    hits: s.hits + 1,
    streak,
    bestStreak: Math.max(s.bestStreak, streak),
    lines: s.lines + (done ? 1 : 0),
    chars: s.chars + pos - s.pos,
    score: s.score + mult * (TAK_HIT_POINTS + (done ? TAK_LINE_BONUS : 0)),
    lastT: now,
  };
  const ev = done ? 'line' : mult > takMult(s.streak) ? 'comboUp' : expected === ' ' ? 'space' : 'hit';
  return { s: after, ev };
}

/** Five letters are a word, as typists count. */
export const wordsPerMinute = (chars: number, ms: number): number => (ms < 1000 ? 0 : Math.round(chars / 5 / (ms / 60_000)));
/** Whole percent; 100 is without a single slip. */
export const accuracy = ({ hits, misses }: Pick<TakState, 'hits' | 'misses'>): number => (hits + misses === 0 ? 100 : Math.floor((100 * hits) / (hits + misses)));

const TIERS = [
  [80, 'Printing Press'],
  [60, 'Ribbon Burner'],
  [45, 'Front Page Legend'],
  [32, 'Tak Tak Express'],
  [22, 'Court Clerk'],
  [12, 'Letter Writer'],
  [0, 'Two-Finger Poet'],
] as const;
export const takTier = (wpm: number): string => (TIERS.find(([from]) => wpm >= from) ?? TIERS[TIERS.length - 1]!)[1];

export interface TakRibbon {
  id: string;
  name: string;
  ink: string;
  /** Typed in all rounds so far, to open it. */
  lines: number;
}

export const TAK_RIBBONS: readonly TakRibbon[] = [
  { id: 'kaala', name: 'Kaala', ink: '#2B2A2E', lines: 0 },
  { id: 'neel', name: 'Neel', ink: '#1F4E8C', lines: 10 },
  { id: 'laal', name: 'Laal', ink: '#A8281E', lines: 40 },
  { id: 'tulsi', name: 'Tulsi', ink: '#1F6B3A', lines: 100 },
  { id: 'jamun', name: 'Jamun', ink: '#6A2C7A', lines: 250 },
  { id: 'kesar', name: 'Kesar', ink: '#A85A00', lines: 500 },
];

export const takRibbonUnlocked = ({ lines }: TakRibbon, lifetimeLines: number): boolean => lifetimeLines >= lines;
export const takNextRibbon = (lifetimeLines: number): TakRibbon | undefined => TAK_RIBBONS.find((ribbon) => !takRibbonUnlocked(ribbon, lifetimeLines));
