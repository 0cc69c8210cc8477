/*
 * Builds the boards on which sixteen words hide four groups, and judges what is done on them. A
 * puzzle comes from the bank or from pinned content, and both ways end in the same shape with the
 * groups sorted from easy to hard. From then on a group is known by its index in that list, which
 * is what solved, hinted and revealed hold. The functions keep no state of their own: they take a
 * puzzle and a state and return a value. A stored board has to pass dcSavedFits before it is used
 * as a DcState.
 */
import { isRecord } from '@/core/records/readers';
import { dpCycleAt, dpCycleOrder, dpNorm, dpRng, dpShuffle } from '../../puzzles/dailyChance';
import { dayNumberFromKey } from '../../puzzles/dayKeys';
import type { DailyResult } from '../frame/dailyResult';
import type { GameContents, PinnedGroup } from '../pins/gameContent';
import GROUPS from './content/groups.json';

export interface DcGroup extends PinnedGroup {
  id: string;
  /** Groups of one family never meet. */
  fam: string;
}

export interface DcPuzzle {
  date: string;
  number: number;
  /**
   * The order matters: saved states and guesses point into this list by index, so reordering it
   * would make them mean other groups.
   */
  groups: DcGroup[];
  tiles: string[];
}

export const DC_TIERS = [
  { emoji: '🟨', label: 'Easy', color: '#FFD84D' },
  { emoji: '🟩', label: 'Medium', color: '#7BD957' },
  { emoji: '🟦', label: 'Tricky', color: '#5CC8FF' },
  { emoji: '🟪', label: 'Hardest', color: '#C78BFF' },
] as const;

const WORDS = 4;

/**
 * The id comes from the position in the JSON, so inserting a group shifts the ids after it.
 */
export const DC_GROUPS: readonly DcGroup[] = GROUPS.map((group, i) => ({ ...group, id: `g${i}` }));

/**
 * Only the first four words of a group reach the board, the same four that dcPuzzle compares for
 * clashes.
 */
const tilesOf = (groups: readonly DcGroup[], date: string): string[] =>
  dpShuffle(dpRng('dc', date), groups.flatMap(({ words }) => words.slice(0, WORDS)));

/**
 * Picks one group per tier, easiest first, so an earlier tier's choice limits the later ones. A
 * candidate is passed over when its family or one of its words is already on the board. That keeps
 * a tile from fitting two groups by being in both.
 */
export function dcPuzzle(date: string, bank: readonly DcGroup[] = DC_GROUPS): DcPuzzle {
  const families = new Set<string>();
  const words = new Set<string>();
  const groups = DC_TIERS.flatMap((_, tier) => {
    const choice = bank.filter((group) => group.tier === tier);
    const order = dpCycleOrder(choice.length, `dc${tier}`);
    const start = choice.length ? dpCycleAt(choice.length, date) : 0;
    // Starts at the day's place and wraps round, so each group of the tier gets tried: with 5
    // groups and start 3 the places are 3, 4, 0, 1, 2.
    const inTurn = order.map((__, i) => choice[order[(start + i) % order.length]!]!);
    const group = inTurn.find((each) => !families.has(each.fam) && !each.words.slice(0, WORDS).some((word) => words.has(dpNorm(word))));
    // A tier without a fitting group is left out and nothing is thrown, so the board then has
    // fewer groups and tiles.
    if (!group) return [];
    families.add(group.fam);
    for (const word of group.words.slice(0, WORDS)) words.add(dpNorm(word));
    return [group];
  });
  return { date, number: dayNumberFromKey(date), groups, tiles: tilesOf(groups, date) };
}

/**
 * toSorted works on a copy, so the pinned content keeps its own order. The index after sorting
 * gives both id and family, which makes each family unique within the board.
 */
export function gcGroupsToPuzzle(date: string, content: GameContents['word-groups']): DcPuzzle {
  const groups = content.groups.toSorted((a, b) => a.tier - b.tier).map((group, i) => ({ ...group, id: `pin${i}`, fam: `pin${i}` }));
  return { date, number: dayNumberFromKey(date), groups, tiles: tilesOf(groups, date) };
}

/**
 * Lists problems as text and returns an empty array for a whole bank. It looks at each group by
 * itself; clashes between groups are dealt with in dcPuzzle.
 */
export function dcBankProblems(bank: readonly DcGroup[] = DC_GROUPS): string[] {
  return bank.flatMap(({ title, words }) => {
    // Compared in normalised form. For forms a, b, a, c the third is reported, because indexOf
    // finds the same form earlier, at 0.
    const forms = words.map(dpNorm);
    return [
      ...(words.length === WORDS ? [] : [`${title}: needs ${WORDS} words`]),
      ...forms.filter((form, i) => !form || forms.indexOf(form) < i).map(() => `${title}: duplicate/empty word`),
      ...words.filter((word) => word.length > 16).map((word) => `${title}: word too long ${word}`),
    ];
  });
}

export type DcCheck = { kind: 'invalid' | 'oneAway' | 'miss' } | { kind: 'group'; group: number };

/**
 * Counts how many picked words each unsolved group holds. Counts of 0, 4, 0, 0 give group 1,
 * counts of 3, 1, 0, 0 give oneAway, and 2, 2, 0, 0 is a miss.
 */
export function dcCheck({ groups }: DcPuzzle, picked: readonly string[], solved: readonly number[] = []): DcCheck {
  // Without the Set check, a word picked twice would be counted twice and could fake a full group.
  if (picked.length !== WORDS || new Set(picked).size !== WORDS) return { kind: 'invalid' };
  const found = groups.map(({ words }, i) => (solved.includes(i) ? 0 : picked.filter((word) => words.includes(word)).length));
  const group = found.indexOf(WORDS);
  if (group >= 0) return { kind: 'group', group };
  return { kind: Math.max(...found) === WORDS - 1 ? 'oneAway' : 'miss' };
}

/** The easiest group that is neither found nor hinted at. */
export function dcHint({ groups }: DcPuzzle, solved: readonly number[], hinted: readonly number[]): number | null {
  // The index is kept beside the tier because filtering and sorting lose the original position,
  // and the index is what callers need.
  const open = groups.flatMap(({ tier }, i) => (solved.includes(i) || hinted.includes(i) ? [] : [{ tier, i }]));
  return open.toSorted((a, b) => a.tier - b.tier)[0]?.i ?? null;
}

/**
 * One line for each guess, one square for each word, coloured by the tier of the group that the
 * word belongs to. A word found in no group gets the square of tier 0.
 */
export const dcShareRows = ({ groups }: DcPuzzle, guesses: readonly (readonly string[])[]): string =>
  guesses
    .map((guess) => guess.map((word) => DC_TIERS[groups.findLast(({ words }) => words.includes(word))?.tier ?? 0]!.emoji).join(''))
    .join('\n');

export interface DcState {
  order: readonly string[];
  selected: readonly string[];
  solved: readonly number[];
  /** Solved for the player. */
  revealed: readonly number[];
  guesses: readonly (readonly string[])[];
  mistakes: number;
  hinted: readonly number[];
}

export const dcFresh = ({ tiles }: DcPuzzle): DcState => ({
  order: tiles, selected: [], solved: [], revealed: [], guesses: [], mistakes: 0, hinted: [],
}); // prettier-ignore

/** Whether a board that was saved belongs to this puzzle. */
export function dcSavedFits({ tiles, groups }: DcPuzzle, saved: unknown): saved is DcState {
  // Checked before destructuring, since the value comes from storage and may have any shape.
  if (!isRecord(saved) || !Array.isArray(saved.order) || !Number.isSafeInteger(saved.mistakes)) return false;
  const { order, solved, hinted, revealed, selected, guesses } = saved;
  const isGroup = (value: unknown) => Number.isInteger(value) && (value as number) >= 0 && (value as number) < groups.length;
  // Words must match a tile exactly. Because the length is checked too, an order that passes is a
  // rearrangement of sixteen different tiles, with none missing or added.
  const isWord = (value: unknown) => tiles.some((tile) => tile === value);
  return (
    order.length === tiles.length &&
    tiles.every((tile) => (order as unknown[]).includes(tile)) &&
    [solved, hinted, revealed].every((list) => Array.isArray(list) && list.every(isGroup)) &&
    Array.isArray(selected) &&
    selected.every(isWord) &&
    Array.isArray(guesses) &&
    guesses.every((guess) => Array.isArray(guess) && guess.every(isWord))
  );
}

export const isDcOver = ({ groups }: DcPuzzle, { solved }: DcState): boolean => solved.length >= groups.length;

/**
 * Meant for a finished board: the headline prints the total on both sides without looking at
 * solved. Two mistakes, one hint and one revealed group score 1000 - 200 - 100 - 250 = 450, and
 * the score never drops below 100. With no guesses the share rows are empty, so a fixed row of
 * squares stands in.
 */
export function dcResult(puzzle: DcPuzzle, { guesses, mistakes, hinted, revealed }: DcState): DailyResult {
  const perfect = mistakes + hinted.length + revealed.length === 0;
  const total = puzzle.groups.length;
  return {
    headline: perfect ? 'Perfect board! 🧠' : `${total}/${total} groups found`,
    line: perfect ? 'No mistakes. Brilliant!' : mistakes <= 1 ? 'Great work, nearly perfect 🔥' : 'You got there in the end 💪',
    grid: dcShareRows(puzzle, guesses) || '🟨🟩🟦🟪',
    score: Math.max(100, 1000 - 100 * mistakes - 100 * hinted.length - 250 * revealed.length),
    perfect,
    shareTitle: `Word Groups #${puzzle.number}`,
    stats: [
      { label: 'Mistakes', value: mistakes },
      { label: 'Hints', value: hinted.length + revealed.length },
    ],
  };
}
