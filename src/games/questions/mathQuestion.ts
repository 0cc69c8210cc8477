/*
 * Makes one sum with four operators at most, along with its answer and choices. The level picks a
 * row of operators and the largest number for plus and minus; the operands are then drawn so that
 * the result is whole and not negative. Draws come from rand in a fixed order, the choices last,
 * so moving one changes what a given rand yields.
 */
import { int, numberChoices, pick, type Rand } from '../minigames/miniChance';

export interface MathQuestion {
  /** Without "= ?". */
  prompt: string;
  answer: string;
  choices: string[];
}

const OPERATORS = [['+'], ['+', '-'], ['+', '-', '×'], ['+', '-', '×'], ['+', '-', '×', '÷'], ['+', '-', '×', '÷']] as const;
const LARGEST = [10, 20, 50, 99, 150, 250] as const;

/** A sum of level 1 to 6; the same draws give the same sum. */
export function mathQuestion(rand: Rand, level: number): MathQuestion {
  // Levels outside the tables move to the nearest end: 0 becomes 1 and 9 becomes 6.
  const at = Math.min(6, Math.max(1, Math.floor(level)));
  const operator = pick<string>(rand, OPERATORS[at - 1]!);
  const largest = LARGEST[at - 1]!;
  let a: number;
  let b: number;
  let result: number;
  if (operator === '+') {
    a = int(rand, 1, largest);
    b = int(rand, 1, largest);
    result = a + b;
  } else if (operator === '-') {
    a = int(rand, 2, largest);
    // b goes no higher than a, so the result is at least 0.
    b = int(rand, 1, a);
    result = a - b;
  } else if (operator === '×') {
    a = int(rand, 2, at <= 3 ? 9 : at === 6 ? 19 : 12);
    b = int(rand, 2, at <= 4 ? 9 : 12);
    result = a * b;
  } else {
    b = int(rand, 2, 12);
    // The result is drawn before the dividend, so the division comes out whole: 7 and 8 make "56 ÷
    // 7".
    result = int(rand, 2, at === 5 ? 12 : 20);
    a = b * result;
  }
  // The last argument is a fifth of the result but at least 5: 5 for a result of 20, 18 for 90.
  return { prompt: `${a} ${operator} ${b}`, answer: String(result), choices: numberChoices(rand, result, Math.max(5, Math.round(result * 0.2))) };
}
