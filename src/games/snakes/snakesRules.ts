/*
 * Works out what one roll does, without clock or chance. `snakesStep` settles the sixes first,
 * then the walk, then at most one ride, and returns the whole outcome for the room and for the
 * tray's hints. Boards, rule sets and caption packs are plain data beside it, which the functions
 * take as arguments or look up by key.
 */
import { type Finish, linearPath, sixRule } from '../tabletop/pacing';
import rides from './content/rides.json';

export const SNAKES_END = 100;
export const SNAKES_COLS = 10;

type Pair = readonly [from: number, to: number];

export interface SnakesBoard {
  id: string;
  name: string;
  /** Head and tail. */
  snakes: readonly Pair[];
  /** Foot and top. */
  ladders: readonly Pair[];
}

export type SnakesBoardId = 'classic' | 'party';

/**
 * A cell starts at most one ride per board, and no ride ends where another starts. The order of
 * the pairs counts too: `snakesTile` uses it to choose captions.
 */
export const SNAKES_BOARDS: Readonly<Record<SnakesBoardId, SnakesBoard>> = {
  classic: {
    id: 'classic',
    name: 'Classic',
    snakes: [[17, 7], [54, 34], [62, 19], [64, 60], [87, 36], [93, 73], [95, 75], [98, 79]],
    ladders: [[4, 14], [9, 31], [20, 38], [28, 84], [40, 59], [51, 67], [63, 81], [71, 91]],
  },
  party: {
    id: 'party',
    name: 'Party (shorter)',
    snakes: [[32, 10], [48, 26], [74, 53], [89, 68], [97, 78]],
    ladders: [[3, 22], [8, 30], [15, 44], [27, 56], [36, 57], [50, 72], [61, 83], [80, 99]],
  },
}; // prettier-ignore

export interface SnakesRules {
  id: string;
  name: string;
  blurb: string;
  /** What a roll past the last cell does. */
  overshoot: Finish;
  sixAgain: boolean;
  /** So many sixes in a row burn the roll; 0 never does. */
  maxSixes: number;
}

export type SnakesRulesId = 'classic' | 'bounce' | 'quick';

export const SNAKES_RULES: Readonly<Record<SnakesRulesId, SnakesRules>> = {
  classic: { id: 'classic', name: 'Classic', blurb: 'Exact roll to land on 100. Six rolls again.', overshoot: 'exact', sixAgain: true, maxSixes: 3 },
  bounce: { id: 'bounce', name: 'Bounce back', blurb: 'Overshoot 100 and bounce back. No extra turns.', overshoot: 'bounce', sixAgain: false, maxSixes: 0 },
  quick: { id: 'quick', name: 'Quick', blurb: 'Any roll past 100 wins. Six rolls again.', overshoot: 'free', sixAgain: true, maxSixes: 3 },
};

/** What a ride means in real life. */
export interface SnakesTile {
  e: string;
  t: string;
}

export interface SnakesTilePack {
  id: string;
  name: string;
  lang: string;
  ladders: readonly SnakesTile[];
  snakes: readonly SnakesTile[];
}

export type SnakesPackId = keyof typeof rides;

export const SNAKES_TILE_PACKS: Readonly<Record<SnakesPackId, SnakesTilePack>> = rides;

export interface SnakesJump {
  kind: 'ladder' | 'snake';
  from: number;
  to: number;
}

export interface SnakesStepResult {
  dice: number;
  from: number;
  /** Sixes in a row, with this one. */
  sixes: number;
  /** Every cell entered, in order. */
  path: number[];
  jump: SnakesJump | null;
  final: number;
  won: boolean;
  again: boolean;
  /** Too many sixes. */
  burnt: boolean;
  /** Nothing moved. */
  void: boolean;
}

/**
 * `Object.hasOwn` leaves out inherited names such as `toString`, which `in` would let through.
 */
const isKeyOf =
  <Key extends string>(table: Readonly<Record<Key, unknown>>) =>
  (value: unknown): value is Key =>
    typeof value === 'string' && Object.hasOwn(table, value);

export const isSnakesBoard = isKeyOf(SNAKES_BOARDS);
export const isSnakesRules = isKeyOf(SNAKES_RULES);
export const isSnakesTilePack = isKeyOf(SNAKES_TILE_PACKS);

/** Rows count from the bottom; every other one runs from right to left. */
export function snakesCellXY(n: number): { row: number; col: number } {
  // Clamped, so a token off the board at 0 shares the square of cell 1, and anything above 100
  // that of cell 100.
  const v = Math.min(SNAKES_END, Math.max(1, n)) - 1;
  const row = Math.floor(v / SNAKES_COLS);
  const along = v % SNAKES_COLS;
  // Cell 11 is at 0 along row 1, which runs backwards, so its column is 9, right above cell 10.
  return { row, col: row % 2 === 0 ? along : SNAKES_COLS - 1 - along };
}

export function jumpAt({ ladders, snakes }: SnakesBoard, cell: number): SnakesJump | null {
  const ladder = ladders.find(([foot]) => foot === cell);
  if (ladder) return { kind: 'ladder', from: cell, to: ladder[1] };
  const snake = snakes.find(([head]) => head === cell);
  return snake ? { kind: 'snake', from: cell, to: snake[1] } : null;
}

/** What a roll does to somebody who stands on `from`, after so many sixes in a row. */
export function snakesStep(board: SnakesBoard, rules: SnakesRules, from: number, dice: number, sixes: number): SnakesStepResult {
  // This has to come before the walk: a burnt six moves nothing, even from 94, where it would
  // reach 100.
  const { streak, burnt, again } = sixRule(dice, sixes, rules.sixAgain, rules.maxSixes);
  const still: SnakesStepResult = { dice, from, sixes: streak, path: [], jump: null, final: from, won: false, again, burnt, void: true };
  if (burnt) return still;
  const { ok, path, final: end } = linearPath(from, dice, SNAKES_END, rules.overshoot);
  // A roll too far ends here but keeps `again`: a six on 96 stays put by classic rules and rolls
  // once more.
  if (!ok) return still;
  const jump = jumpAt(board, end);
  const final = jump?.to ?? end;
  const won = final === SNAKES_END;
  // A win takes away the extra roll, so a six from 95 by quick rules ends with `again` false.
  return { ...still, path, jump, final, won, again: again && !won, void: false };
}

/** The caption of a ride. Another `salt` gives another one. */
export function snakesTile(pack: string, { kind, from }: SnakesJump, board: SnakesBoard, salt = 0): SnakesTile {
  const { ladders, snakes } = isSnakesTilePack(pack) ? SNAKES_TILE_PACKS[pack] : SNAKES_TILE_PACKS.quipzy;
  const [tiles, pairs] = kind === 'ladder' ? [ladders, board.ladders] : [snakes, board.snakes];
  // A start that isn't on the board counts as the first pair instead of giving −1.
  const index = Math.max(0, pairs.findIndex(([start]) => start === from));
  // Foot 9 on the classic board has index 1; salt 3 moves that to 4, and the remainder keeps it
  // inside the pack.
  return tiles[(index + Math.abs(salt)) % tiles.length]!;
}
