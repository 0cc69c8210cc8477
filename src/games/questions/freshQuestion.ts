import type { Rand } from '../minigames/miniChance';
import { type MathQuestion, mathQuestion } from './mathQuestion';
import { type PatternQuestion, patternQuestion } from './patternQuestion';

/** What a game has asked already. */
export type Seen = Record<string, true>;

const DRAWS = 60;

/** Where a level has little left to ask, an old question is better than none. */
function fresh<Question>(draw: () => Question, keyOf: (question: Question) => string, seen: Seen): Question {
  let question = draw();
  for (let i = 1; i < DRAWS && seen[keyOf(question)]; i++) question = draw();
  seen[keyOf(question)] = true;
  return question;
}

export const freshMathQuestion = (rand: Rand, level: number, seen: Seen): MathQuestion =>
  fresh(
    () => mathQuestion(rand, level),
    ({ prompt }) => prompt,
    seen,
  );

export const freshPatternQuestion = (rand: Rand, level: number, seen: Seen): PatternQuestion =>
  fresh(
    () => patternQuestion(rand, level),
    ({ sequence }) => sequence.join(' '),
    seen,
  );
