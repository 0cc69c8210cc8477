import { type Rand, shuffled } from '../minigames/miniChance';
import type { BankQuery } from './BankQuery';
import { freshMathQuestion, type Seen } from './freshQuestion';
import type { MathQuestion } from './mathQuestion';
import { takeQuestions } from './questionBank';

const SUMS: BankQuery = { category: 'math', types: ['mcq'] };
const FROM_BANK = 0.25;
/** Two numbers: more of them take longer than a quick game has. */
const PLAIN = /^\d{1,3} [+−×÷-] \d{1,3}$/;

const bare = (prompt: string) => prompt.replace(/[\s=?]+$/, '');

/** Now and then one of the bank, else a sum made on the spot. */
export function nextMathQuestion(rand: Rand, level: number, seen: Seen): MathQuestion {
  if (rand() < FROM_BANK) {
    const wanted = Math.max(1, Math.min(5, Math.ceil((level * 5) / 6)));
    const [question] = takeQuestions(SUMS, 1, {
      fallback: [],
      filter: ({ options, answer, difficulty, prompt }) =>
        options.length === 4 && options.includes(answer) && Math.abs(difficulty - wanted) <= 1 && PLAIN.test(bare(prompt)),
    });
    const prompt = question && bare(question.prompt);
    if (prompt && !seen[prompt]) {
      seen[prompt] = true;
      return { prompt, answer: question.answer, choices: shuffled(rand, question.options) };
    }
  }
  return freshMathQuestion(rand, level, seen);
}
