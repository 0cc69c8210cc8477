import { type Answer, closestOf, indexAnswer, type IndexedAnswer, ttMatch, type TtMatchResult } from '../answers/ttMatch';
import { plainWords } from './plainWords';

interface Board {
  written: IndexedAnswer[];
  /** What each spelling of each answer says. */
  meant: string[][][];
}

const boards = new WeakMap<readonly Answer[], Board>();

function boardOf(answers: readonly Answer[]): Board {
  const known = boards.get(answers);
  if (known) return known;
  const board = { written: answers.map(indexAnswer), meant: answers.map(({ answer, aliases = [] }) => [answer, ...aliases].map(plainWords)) };
  boards.set(answers, board);
  return board;
}

/** How far a guess is from a spelling by what both say; with "no" alone in common, they say different things. */
function farness(guess: readonly string[], wanted: readonly string[]): number {
  const shared = new Set(guess.filter((word) => wanted.includes(word)));
  if (![...shared].some((word) => word !== 'no')) return Infinity;
  const extra = new Set(guess).size - shared.size;
  const missing = new Set(wanted).size - shared.size;
  if (missing === 0 && extra <= (shared.size === 1 ? 1 : 2)) return 1 + extra / 10;
  return extra === 0 && guess.some((word) => word.length > 3) ? 2 + missing / (missing + shared.size) : Infinity;
}

/** Which answer a guess means. What isn't found as it is written is tried again by its meaning, half Hindi or not. */
export function matchGuess(guess: string, answers: readonly Answer[], claimed: (slot: number) => boolean = () => false): TtMatchResult {
  const { written, meant } = boardOf(answers);
  const found = ttMatch(guess, written, claimed);
  if (found.kind !== 'miss' || /[0-9]/.test(guess)) return found;
  const said = plainWords(guess);
  const farOff = meant.map((spellings) => Math.min(...spellings.map((wanted) => farness(said, wanted))));
  return closestOf(farOff, claimed);
}
