/*
 * Keeps the whole rule set of ludo: the board's geometry, the modes, rolling, moving, and the
 * choice a bot makes. A turn runs through `ludoRoll`, which either leaves the dice waiting or
 * passes the turn, and then `ludoPlay`, which spends them. Both change the `LudoState` they are
 * given, so a caller that needs the old one copies it first. Tokens are stored as steps counted
 * from their own colour's start, and are turned into shared ring cells only to compare colours.
 */
import { type Below, nextActive, sixRule, TURN_SECS_CLASSIC, TURN_SECS_QUICK } from '../tabletop/pacing';
import type { Point } from '../tabletop/boardPaths';

/** Red, green, yellow, blue. */
export const LUDO_COLORS = [0, 1, 2, 3] as const;
export const LUDO_COLOR_NAMES = ['Red', 'Green', 'Yellow', 'Blue'] as const;
/** A token counts its steps: −1 in its yard, 0 to 50 on the ring, 51 to 55 in its column, 56 at home. */
export const LUDO_TRACK = 52;
/**
 * One short of a full lap: a token turns into its column here and never stands on the cell just
 * before its own start.
 */
export const LUDO_LAST_TRACK = 50;
/**
 * `ludoLook` exports colours under this same name, so mind which one is imported.
 */
export const LUDO_HOME = 56;
export const LUDO_YARD = -1;
export const LUDO_TOKENS = 4;
/**
 * Ring cells, not steps of a token: the four starts, and the cell eight further on from each.
 */
export const LUDO_SAFE: readonly number[] = [0, 8, 13, 21, 26, 34, 39, 47];

export type LudoModeId = 'classic' | 'quick';

export interface LudoModeRules {
  id: LudoModeId;
  name: string;
  blurb: string;
  /** Tokens that begin on the start cell. */
  startOut: number;
  sixAgain: boolean;
  /** The roll that makes so many sixes is burnt; 0 for never. */
  maxSixes: number;
  captureAgain: boolean;
  homeAgain: boolean;
  /** 0 for none. */
  timeLimitMs: number;
  /**
   * With null nothing is gained, and the room ranks colours by `ludoProgress` instead.
   */
  points: { step: number; capture: number; home: number } | null;
  turnSecs: number;
}

const AGAIN = { sixAgain: true, maxSixes: 3, captureAgain: true, homeAgain: true } as const;

export const LUDO_MODES: Record<LudoModeId, LudoModeRules> = {
  classic: {
    id: 'classic',
    name: 'Classic',
    blurb: '6 to leave home. Capture sends them back. First to bring all 4 home.',
    startOut: 0,
    ...AGAIN,
    timeLimitMs: 0,
    points: null,
    turnSecs: TURN_SECS_CLASSIC,
  },
  quick: {
    id: 'quick',
    name: 'Quick',
    blurb: 'One token starts out. 10-minute clock. Most points wins.',
    startOut: 1,
    ...AGAIN,
    timeLimitMs: 600_000,
    points: { step: 1, capture: 20, home: 50 },
    turnSecs: TURN_SECS_QUICK,
  },
};

/**
 * `hasOwn` keeps inherited names such as `toString` from passing as a mode.
 */
export const isLudoMode = (value: unknown): value is LudoModeId => typeof value === 'string' && Object.hasOwn(LUDO_MODES, value);
/**
 * Anything unknown is played as classic.
 */
export const ludoMode = (id: unknown): LudoModeRules => LUDO_MODES[isLudoMode(id) ? id : 'classic'];

export interface LudoState {
  mode: LudoModeId;
  /** Those that are seated. */
  colors: number[];
  /** By colour; the same number makes partners. */
  side: number[];
  /**
   * By colour, then by token. A colour that isn't seated has an empty list.
   */
  tokens: number[][];
  /** An index into `colors`. */
  turn: number;
  /** The roll that waits for a move. */
  dice: number | null;
  /**
   * Sixes in a row in the turn at hand. They count on through bonus rolls and return to 0 when the
   * turn passes.
   */
  sixes: number;
  /** In the order in which they brought all tokens home. */
  done: number[];
  /**
   * By colour number, as are `captures`; both have four entries however many are seated.
   */
  points: number[];
  captures: number[];
}

export interface LudoRollResult {
  dice: number;
  /**
   * A burnt roll always comes with an empty `legal` and `passed` true.
   */
  burnt: boolean;
  legal: number[];
  passed: boolean;
}

export interface LudoCapture {
  color: number;
  token: number;
  /**
   * The step it stood on before it was caught; the state holds only −1 by then.
   */
  from: number;
}

export interface LudoMoveResult {
  color: number;
  token: number;
  dice: number;
  from: number;
  /**
   * Each step it walks over, without `from`; the last is where it lands. Leaving the yard is just
   * `[0]`, although the dice show 6.
   */
  path: number[];
  captured: LudoCapture[];
  home: boolean;
  finished: boolean;
  again: boolean;
  gained: number;
}

const run = (x: number, y: number, dx: number, dy: number, length: number) =>
  Array.from({ length }, (_, i): readonly [number, number] => [x + dx * i, y + dy * i]);

/** The ring, clockwise from red's start, as columns and rows of a board of 15 by 15. */
export const LUDO_RING: readonly (readonly [number, number])[] = [
  ...run(1, 6, 1, 0, 5),
  ...run(6, 5, 0, -1, 6),
  ...run(7, 0, 1, 0, 2),
  ...run(8, 1, 0, 1, 5),
  ...run(9, 6, 1, 0, 6),
  ...run(14, 7, 0, 1, 2),
  ...run(13, 8, -1, 0, 5),
  ...run(8, 9, 0, 1, 6),
  ...run(7, 14, -1, 0, 2),
  ...run(6, 13, 0, -1, 5),
  ...run(5, 8, -1, 0, 6),
  ...run(0, 7, 0, -1, 2),
];

/**
 * Steps 51 to 55 of each colour, from the rim inwards.
 */
const COLUMN = [run(1, 7, 1, 0, 5), run(7, 1, 0, 1, 5), run(13, 7, -1, 0, 5), run(7, 13, 0, -1, 5)] as const;
const YARD = [[1.5, 1.5], [10.5, 1.5], [10.5, 10.5], [1.5, 10.5]] as const; // prettier-ignore
const AT_HOME = [[7.05, 7.5], [7.5, 7.05], [7.95, 7.5], [7.5, 7.95]] as const; // prettier-ignore

export const ludoColumn = (color: number): readonly (readonly [number, number])[] => COLUMN[color]!;
/**
 * Starts lie 13 cells apart, so green's step 2 is cell 15, and blue's step 20 is (39 + 20) % 52 =
 * 7. The result has a meaning only for steps 0 to 50.
 */
export const ludoAbs = (color: number, progress: number): number => (color * 13 + progress) % LUDO_TRACK;
export const ludoIsSafe = (cell: number): boolean => LUDO_SAFE.includes(cell);
/**
 * Multiples of 13 are the start cells, which are safe without being stars.
 */
export const ludoIsStar = (cell: number): boolean => ludoIsSafe(cell) && cell % 13 !== 0;
const onRing = (progress: number) => progress >= 0 && progress <= LUDO_LAST_TRACK;
/**
 * The ring is checked first because later steps wrap round: red's 52 would become cell 0 and count
 * as safe.
 */
export const ludoOnSafe = (color: number, progress: number): boolean => onRing(progress) && ludoIsSafe(ludoAbs(color, progress));

/** The middle of a token, in cells. */
export function ludoTokenXY(color: number, progress: number, token: number): Point {
  // All of a colour's tokens share one point at home, whatever their index.
  if (progress >= LUDO_HOME) {
    const [x, y] = AT_HOME[color]!;
    return { x, y };
  }
  if (progress < 0) {
    const [x, y] = YARD[color]!;
    // Tokens stand two by two: 0 and 1 above, 2 and 3 below.
    return { x: x + (token % 2) * 2 + 0.5, y: y + Math.floor(token / 2) * 2 + 0.5 };
  }
  // Step 51 is index 0 of the column.
  const [x, y] = onRing(progress) ? LUDO_RING[ludoAbs(color, progress)]! : COLUMN[color]![progress - LUDO_LAST_TRACK - 1]!;
  return { x: x + 0.5, y: y + 0.5 };
}

/** The quarter turns that bring a colour's yard to the lower left. */
export const ludoRotationFor = (color: number): number => (((3 - color) % 4) + 4) % 4;

/**
 * Each turn is a clockwise quarter about the board's middle: (2, 2) goes to (13, 2), then (13,
 * 13), then (2, 13). It takes points on the 15-wide board, not cell indexes.
 */
export function ludoRotate(x: number, y: number, turns: number): Point {
  let at = { x, y };
  for (let i = 0; i < turns; i += 1) at = { x: 15 - at.y, y: at.x };
  return at;
}

/**
 * By default each colour is a side of its own, so all are rivals. Seats are sorted into a new
 * array, and the caller's list stays as it was.
 */
export function newLudo(mode: string, colors: readonly number[], sides: readonly number[] = LUDO_COLORS): LudoState {
  const { id, startOut } = ludoMode(mode);
  const yard = () => Array.from({ length: LUDO_TOKENS }, (_, token) => (token < startOut ? 0 : LUDO_YARD));
  return {
    mode: id,
    colors: colors.toSorted((a, b) => a - b),
    side: [...sides],
    tokens: LUDO_COLORS.map((color) => (colors.includes(color) ? yard() : [])),
    turn: 0,
    dice: null,
    sixes: 0,
    done: [],
    points: [0, 0, 0, 0],
    captures: [0, 0, 0, 0],
  };
}

/**
 * `turn` counts seats, not colours: with `colors` [0, 2], turn 1 is yellow.
 */
export const ludoTurnColor = ({ colors, turn }: LudoState): number => colors[turn]!;

/**
 * Only a six leaves the yard, and home needs the exact roll: from 52 a 4 moves, a 5 doesn't.
 */
const mayMove = (progress: number, dice: number) => (progress < 0 ? dice === 6 : progress < LUDO_HOME && progress + dice <= LUDO_HOME);

export const ludoLegal = ({ tokens }: LudoState, color: number, dice: number): number[] =>
  (tokens[color] ?? []).flatMap((progress, token) => (mayMove(progress, dice) ? [token] : []));

const colorDone = ({ tokens }: LudoState, color: number) => {
  const own = tokens[color] ?? [];
  // `every` is true for an empty list, so without the length check an unseated colour would count
  // as done.
  return own.length > 0 && own.every((progress) => progress >= LUDO_HOME);
};

function advance(state: LudoState): void {
  // Skips colours that are done, so a move has to be written into `tokens` before this runs.
  const next = nextActive(state.colors.length, state.turn, (i) => !colorDone(state, state.colors[i]!));
  state.dice = null;
  state.sixes = 0;
  // A negative index means that nobody is left to play, and the turn stays where it is.
  if (next >= 0) state.turn = next;
}

/** Changes the state: either the roll waits for a move, or the turn has passed. */
export function ludoRoll(state: LudoState, dice: number): LudoRollResult {
  // Call this only while `dice` is null, since a new roll replaces the one that waits.
  const { sixAgain, maxSixes } = ludoMode(state.mode);
  const { streak, burnt } = sixRule(dice, state.sixes, sixAgain, maxSixes);
  // A burnt roll has no legal tokens and so takes the same way out as a roll that fits nothing.
  const legal = burnt ? [] : ludoLegal(state, ludoTurnColor(state), dice);
  if (!legal.length) {
    advance(state);
    return { dice, burnt, legal, passed: true };
  }
  state.sixes = streak;
  state.dice = dice;
  return { dice, burnt, legal, passed: false };
}

/**
 * Partners share a side number, so they neither catch nor threaten each other.
 */
const isRival = ({ side }: LudoState, color: number, other: number) => other !== color && side[other] !== side[color];

/** Rival tokens on a cell of the ring. */
function rivalsOn(state: LudoState, color: number, cell: number): LudoCapture[] {
  // The ring test matters here: green's step 51, in its column, would work out as cell 12 and be
  // caught by a token on the ring. Every rival token on the cell is returned, not just the first.
  return state.colors
    .filter((other) => isRival(state, color, other))
    .flatMap((other) =>
      state.tokens[other]!.flatMap((from, token) => (onRing(from) && ludoAbs(other, from) === cell ? [{ color: other, token, from }] : [])),
    );
}

/** Whom a token would send home with that roll. */
export function ludoVictims(state: LudoState, color: number, token: number, dice: number): LudoCapture[] {
  const from = state.tokens[color]![token]!;
  // Leaving the yard lands on the colour's start, which is a safe cell, so it never catches
  // anybody.
  const to = from < 0 ? 0 : from + dice;
  return onRing(to) && !ludoOnSafe(color, to) ? rivalsOn(state, color, ludoAbs(color, to)) : [];
}

/** Changes the state; null, and no change, for a token that may not move. */
export function ludoPlay(state: LudoState, token: number): LudoMoveResult | null {
  const { dice } = state;
  const color = ludoTurnColor(state);
  // All refusals happen here, before anything is written.
  if (dice === null || !ludoLegal(state, color, dice).includes(token)) return null;
  const mode = ludoMode(state.mode);
  const from = state.tokens[color]![token]!;
  const path = from < 0 ? [0] : Array.from({ length: dice }, (_, i) => from + 1 + i);
  const to = path.at(-1)!;
  // Must run before the token is moved, because it adds the dice to where the token stands now.
  const captured = ludoVictims(state, color, token, dice);
  state.tokens[color]![token] = to;
  for (const victim of captured) state.tokens[victim.color]![victim.token] = LUDO_YARD;
  const home = to === LUDO_HOME;
  // Reads the new position, so it has to follow the write above.
  const finished = home && colorDone(state, color);
  // A colour enters `done` once, as it has no legal move afterwards.
  if (finished) state.done.push(color);

  const { points } = mode;
  // A walk of 3 that catches two tokens in quick gives 3 + 40 = 43. Leaving the yard counts as one
  // step.
  const gained = points ? path.length * points.step + captured.length * points.capture + (home ? points.home : 0) : 0;
  state.points[color]! += gained;
  state.captures[color]! += captured.length;

  // Finishing overrides every bonus, since that colour has nothing left to move.
  const again = !finished && ((mode.sixAgain && dice === 6) || (mode.captureAgain && captured.length > 0) || (mode.homeAgain && home));
  // `sixes` is kept here, so that a bonus roll can still be the third six in a row; `advance`
  // clears it.
  if (again) state.dice = null;
  else advance(state);
  return { color, token, dice, from, path, captured, home, finished, again, gained };
}

/**
 * The set lists a side once even when two partners are still playing.
 */
export const ludoSidesLeft = (state: LudoState): number[] => [
  ...new Set(state.colors.filter((color) => !colorDone(state, color)).map((color) => state.side[color]!)),
];

/**
 * Also true for a side that no seated colour belongs to.
 */
export const ludoSideDone = (state: LudoState, side: number): boolean =>
  state.colors.every((color) => state.side[color] !== side || colorDone(state, color));

/** How far a colour has come, up to 228. */
export const ludoProgress = ({ tokens }: LudoState, color: number): number =>
  (tokens[color] ?? []).reduce((sum, progress) => sum + (progress < 0 ? 0 : progress + 1), 0);

/** Whether a rival could land there with one roll. */
function threatened(state: LudoState, color: number, cell: number): boolean {
  // Rivals in the yard need no check below: they can enter only on a start cell, which is safe.
  if (ludoIsSafe(cell)) return false;
  return state.colors.some(
    (other) =>
      isRival(state, color, other) &&
      state.tokens[other]!.some((progress) => {
        if (!onRing(progress)) return false;
        // The way forward from the rival, across the end of the ring: from cell 50 to cell 2 it is
        // (2 − 50 + 52) % 52 = 4.
        const far = (cell - ludoAbs(other, progress) + LUDO_TRACK) % LUDO_TRACK;
        // A rival that would turn into its column first is no threat. Distance 0 is a token
        // already on the cell, which the move would catch.
        return far >= 1 && far <= 6 && progress + far <= LUDO_LAST_TRACK;
      }),
  );
}

/**
 * Higher is better. With a 3, red's token on 12 that catches green's step 2 scores 1000 + 8 + 88 =
 * 1096; one on 20 that merely gets away from that token scores 250 + 72 = 322.
 */
export function ludoMoveScore(state: LudoState, color: number, token: number, dice: number): number {
  const from = state.tokens[color]![token]!;
  // A flat value, above a plain step onto a safe cell but below a capture.
  if (from < 0) return 600;
  const to = from + dice;
  // Reaching home also gets the 300 for leaving the ring further down, 1100 in all.
  let score = to === LUDO_HOME ? 800 : 0;
  if (onRing(to)) {
    const cell = ludoAbs(color, to);
    if (ludoIsSafe(cell)) score += 400;
    else for (const victim of rivalsOn(state, color, cell)) score += 1000 + 4 * victim.from;
    if (threatened(state, color, cell)) score -= 350;
  } else score += 300;
  if (onRing(from) && threatened(state, color, ludoAbs(color, from))) score += 250;
  // Between equal moves the token that is further behind goes first, by 2 for each step still to
  // go.
  return score + (LUDO_HOME - from) * 2;
}

/** The token that a bot moves. */
export function ludoBotPick(state: LudoState, dice: number, level: string, below: Below): number | null {
  const color = ludoTurnColor(state);
  const legal = ludoLegal(state, color, dice);
  if (!legal.length) return null;
  // The floor and the remainder keep the index inside the list even if `below` gives a fraction or
  // its upper limit.
  if (level === 'easy') return legal[Math.floor(below(legal.length)) % legal.length]!;
  const scores = legal.map((token) => ludoMoveScore(state, color, token, dice));
  // `indexOf` finds the first best score, so ties go to the lowest token and the choice is the
  // same each time.
  return legal[scores.indexOf(Math.max(...scores))]!;
}

/**
 * `en` has to stay, as it is the fallback for other languages.
 */
export const LUDO_ROAST_PACKS: Readonly<Record<string, readonly string[]>> = {
  en: [
    'Back to the yard!',
    'Parking ticket!',
    'Shortcut to home!',
    'Mind the gap!',
    'Return to sender!',
    'Was that yours?',
    'Taxi for one!',
    'Wrong turn, boss!',
    'See you next six!',
    'Nap time!',
  ],
  hinglish: ['Chal ghar ja!', 'Tata, bye bye!', 'Auto bula doon?', 'Phir se shuru!', 'Kat gaya, boss!'],
};

export function ludoRoastLine(n: number, language = 'en'): string {
  const lines = Object.hasOwn(LUDO_ROAST_PACKS, language) ? LUDO_ROAST_PACKS[language]! : LUDO_ROAST_PACKS.en!;
  // `n` may exceed the list and wraps: 12 picks index 2 of the ten English lines.
  return lines[n % lines.length]!;
}
