import { type Answer, closestOf, indexAnswer, type IndexedAnswer, numbersIn, ttMatch, type TtMatchResult } from '../answers/ttMatch';
import { plainWords } from './plainWords';

interface Board {
  written: IndexedAnswer[];
  /** What each spelling of each answer says. */
  meant: string[][][];
}

/** Only of the answer itself may a guess leave words out: "gayi" is in many a sentence. */
function asWritten(answer: Answer): IndexedAnswer {
  return { keys: indexAnswer(answer).keys.map((key, i) => (i === 0 ? key : { ...key, toks: [key.key] })) };
}

const boards = new WeakMap<readonly Answer[], Board>();

function boardOf(answers: readonly Answer[]): Board {
  const known = boards.get(answers);
  if (known) return known;
  const board = { written: answers.map(asWritten), meant: answers.map(({ answer, aliases = [] }) => [answer, ...aliases].map(plainWords)) };
  boards.set(answers, board);
  return board;
}

/**
 * How far a guess is from a spelling by what both say. With only "no" or a short word in common they say different things.
 * One word of several may stand for the answer itself, but not for one of its other spellings.
 */
function farness(guess: readonly string[], wanted: readonly string[], isAlias: boolean): number {
  const numbers = numbersIn(guess.join(' '));
  if (numbers && numbers !== numbersIn(wanted.join(' '))) return Infinity;
  const shared = new Set(guess.filter((word) => wanted.includes(word)));
  const extra = new Set(guess).size - shared.size;
  const missing = new Set(wanted).size - shared.size;
  if (![...shared].some((word) => word !== 'no' && (word.length > 2 || extra + missing === 0))) return Infinity;
  if (missing === 0 && extra <= (shared.size === 1 ? 1 : 2)) return 1 + extra / 10;
  return extra === 0 && (shared.size > 1 || !isAlias) ? 2 + missing / (missing + shared.size) : Infinity;
}

/** Which answer a guess means. What isn't found as it is written is tried again by its meaning, half Hindi or not. */
export function matchGuess(guess: string, answers: readonly Answer[], claimed: (slot: number) => boolean = () => false): TtMatchResult {
  const { written, meant } = boardOf(answers);
  const found = ttMatch(guess, written, claimed);
  if (found.kind !== 'miss') return found;
  const said = plainWords(guess);
  const farOff = meant.map((spellings) => Math.min(...spellings.map((wanted, i) => farness(said, wanted, i > 0))));
  return closestOf(farOff, claimed);
}
