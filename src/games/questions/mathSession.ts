/*
 * Builds multiple-choice maths questions for a quiz from a seed. mathSession draws from one
 * generator until it has enough different prompts; mathBankQuestion picks a kind of sum, lets its
 * maker draw the numbers, and then draws the wrong options. The makers choose numbers backwards
 * from the result, so that divisions and percentages come out whole. A change to the number or
 * order of draws in one question shifts the questions after it.
 */
import { rng } from '@/core/chance';
import { int, pick, type Rand, shuffled } from '../minigames/miniChance';
import type { BankQuestion } from './BankQuestion';
import { qbHash } from './qbHash';

/** Sums for a quiz. Everybody's phone draws the same ones, so the order of the draws is part of them. */

interface Sum {
  prompt: string;
  explanation: string;
  answer: number;
}

const CAPS = [20, 100, 500, 2000, 9999] as const;
/**
 * Euclid's method: gcd(15, 100) goes through (100, 15), (15, 10), (10, 5) and (5, 0) to 5.
 */
const gcd = (a: number, b: number): number => (b === 0 ? a : gcd(b, a % b));

function arithmetic(rand: Rand, d: number): Sum {
  // The minus is the typographic "−", not a hyphen, and the comparisons below must use the same
  // character.
  const sign = pick(rand, d === 1 ? ['+', '−'] : d === 2 ? ['+', '−', '×'] : ['+', '−', '×', '÷']);
  const cap = CAPS[d - 1]!;
  let [a, b, answer] = [0, 0, 0];
  if (sign === '+') {
    a = int(rand, 2, cap);
    b = int(rand, 2, cap);
    answer = a + b;
  } else if (sign === '−') {
    a = int(rand, 5, cap);
    b = int(rand, 1, a);
    answer = a - b;
  } else if (sign === '×') {
    // The list serves difficulties 3 to 5; the lower ones take 10.
    a = int(rand, 2, d <= 2 ? 10 : [25, 99, 199][d - 3]!);
    b = int(rand, 2, d <= 3 ? 9 : 19);
    answer = a * b;
  } else {
    b = int(rand, 2, d <= 3 ? 12 : 25);
    answer = int(rand, 2, d <= 3 ? 20 : 99);
    // The dividend is made from divisor and answer, so there is never a remainder.
    a = b * answer;
  }
  return { prompt: `${a} ${sign} ${b} = ?`, explanation: `${a} ${sign} ${b} = ${answer}`, answer };
}

function percent(rand: Rand, d: number): Sum {
  const p = pick(rand, d <= 2 ? [10, 50, 25] : d === 3 ? [10, 20, 25, 50, 75] : [5, 12, 15, 30, 40, 60, 35, 45]);
  // The smallest base of which p percent is whole. For 15 it is 100 / 5 = 20, and 15% of 20 is 3;
  // its multiples work as well.
  const step = 100 / gcd(p, 100);
  const base = step * int(rand, 1, Math.max(2, Math.floor((d <= 2 ? 400 : d === 3 ? 1000 : 5000) / step)));
  const part = (base * p) / 100;
  // Below difficulty 5 the check ends before rand() is called, so those levels use one draw less.
  // At 5 about half the questions go on to an increase or decrease.
  if (d < 5 || rand() >= 0.5) return { prompt: `${p}% of ${base} = ?`, explanation: `${base} × ${p} ÷ 100 = ${part}`, answer: part };
  const more = rand() < 0.5;
  const answer = more ? base + part : base - part;
  return {
    prompt: `₹${base} ${more ? 'increased' : 'decreased'} by ${p}% = ?`,
    explanation: `${p}% of ${base} = ${part}; ${base} ${more ? '+' : '−'} ${part} = ${answer}`,
    answer,
  };
}

function bodmas(rand: Rand, d: number): Sum {
  const a = int(rand, 2, d <= 3 ? 20 : 60);
  const b = int(rand, 2, d <= 3 ? 9 : 15);
  const c = int(rand, 2, d <= 3 ? 9 : 12);
  // Difficulties 1 and 2 use form 0 without a draw, 3 draws from 0 to 1, 4 from 0 to 2, and 5 from
  // 1 to 3.
  const form = d <= 2 ? 0 : int(rand, d === 5 ? 1 : 0, d - 2);
  const bc = b * c;
  if (form === 0) {
    return { prompt: `${a} + ${b} × ${c} = ?`, explanation: `Multiply first: ${b} × ${c} = ${bc}, then ${a} + ${bc} = ${a + bc}`, answer: a + bc };
  }
  if (form === 1) {
    const s = a + b;
    // e stays below the bracket and c is at least 2, so the answer is larger than the bracket
    // itself.
    const e = int(rand, 1, s - 1);
    const answer = s * c - e;
    return { prompt: `(${a} + ${b}) × ${c} − ${e} = ?`, explanation: `Brackets: ${a} + ${b} = ${s}; × ${c} = ${s * c}; − ${e} = ${answer}`, answer };
  }
  const r = int(rand, 2, 12);
  if (form === 2) {
    // The dividend is a multiple of b, so the division is whole. The answer can fall below zero:
    // with a and c at 2 and r at 12 it is 4 − 12 = −8, which options allows for.
    const [dividend, left] = [r * b, a * c];
    const explanation = `${a} × ${c} = ${left}; ${dividend} ÷ ${b} = ${r}; ${left} − ${r} = ${left - r}`;
    return { prompt: `${a} × ${c} − ${dividend} ÷ ${b} = ?`, explanation, answer: left - r };
  }
  const answer = r * r + bc - a;
  return { prompt: `${r}² + ${b} × ${c} − ${a} = ?`, explanation: `${r}² = ${r * r}; ${b} × ${c} = ${bc}; ${r * r} + ${bc} − ${a} = ${answer}`, answer };
}

/**
 * Six places: sequence shows the first five and asks for the sixth.
 */
const PLACES = [0, 1, 2, 3, 4, 5];
type Row = readonly [terms: number[], explanation: string];

function powers(rand: Rand, largest: number, power: 2 | 3, name: string): Row {
  const n = int(rand, 1, largest);
  const sign = power === 2 ? '²' : '³';
  return [PLACES.map((i) => (n + i) ** power), `${name}: ${n}${sign}, ${n + 1}${sign}, …`];
}

const ROWS = {
  add(rand: Rand, d: number): Row {
    const start = int(rand, 1, 30);
    const step = int(rand, 2, d === 1 ? 5 : 15);
    return [PLACES.map((i) => start + step * i), `Add ${step} each time`];
  },
  sub(rand: Rand): Row {
    const step = int(rand, 2, 12);
    // Five steps are taken off in all, so the last term is still at least step + 5.
    const start = 6 * step + int(rand, 5, 60);
    return [PLACES.map((i) => start - step * i), `Subtract ${step} each time`];
  },
  mul(rand: Rand, d: number): Row {
    const start = int(rand, 1, 5);
    const ratio = pick(rand, d <= 2 ? [2] : [2, 3]);
    return [PLACES.map((i) => start * ratio ** i), `Multiply by ${ratio} each time`];
  },
  square: (rand: Rand, d: number): Row => powers(rand, d <= 3 ? 6 : 15, 2, 'Squares'),
  cube: (rand: Rand): Row => powers(rand, 6, 3, 'Cubes'),
  fib(rand: Rand): Row {
    const a = int(rand, 1, 6);
    // The second term is no smaller than the first, so the row doesn't fall at its start: 3, 5, 8,
    // 13, 21, 34.
    const terms = [a, int(rand, a, 9)];
    while (terms.length < PLACES.length) terms.push(terms.at(-1)! + terms.at(-2)!);
    return [terms, 'Each number is the sum of the two before it'];
  },
  alt(rand: Rand): Row {
    const start = int(rand, 5, 30);
    const up = int(rand, 4, 12);
    const down = int(rand, 1, 3);
    // Place i has had half its steps up, rounded up, and the rest down. Start 10 with +4 and −1
    // gives 10, 14, 13, 17, 16, 20.
    return [PLACES.map((i) => start + up * Math.ceil(i / 2) - down * Math.floor(i / 2)), `Alternately +${up} and −${down}`];
  },
  grow(rand: Rand): Row {
    const start = int(rand, 1, 10);
    // i * (i + 1) / 2 is the sum of the steps so far; start 1 gives 1, 2, 4, 7, 11, 16.
    return [PLACES.map((i) => start + (i * (i + 1)) / 2), 'Add 1, then 2, then 3, …'];
  },
};
/**
 * One row for each difficulty, the last one serving both 4 and 5. A rule named more often in a row
 * would be drawn more often.
 */
const PATTERNS: readonly (readonly (keyof typeof ROWS)[])[] = [
  ['add'],
  ['add', 'sub', 'mul'],
  ['add', 'mul', 'square', 'grow'],
  ['mul', 'square', 'fib', 'grow', 'alt', 'cube'],
];

function sequence(rand: Rand, d: number): Sum {
  const [terms, explanation] = ROWS[pick(rand, PATTERNS[Math.min(d, 4) - 1]!)](rand, d);
  return { prompt: `${terms.slice(0, 5).join(', ')}, ? — what comes next?`, explanation, answer: terms[5]! };
}

function options(rand: Rand, answer: number): string[] {
  // Wrong options lie within 12 percent of the answer, but at least 3 either way: 44 to 56 around
  // 50.
  const spread = Math.max(3, Math.round(Math.abs(answer) * 0.12));
  const values = new Set([answer]);
  for (let i = 0; i < 200 && values.size < 4; i += 1) {
    const offset = int(rand, 1, spread);
    const value = answer + (rand() < 0.5 ? -offset : offset);
    // A negative option beside a positive answer would be easy to rule out, so it is left out
    // unless the answer is negative too.
    if (value >= 0 || answer < 0) values.add(value);
  }
  // Fills up if the draws above ran out. These values lie beyond the spread, so none of them can
  // be in the set already.
  for (let j = 1; values.size < 4; j += 1) values.add(answer + spread + j);
  return shuffled(rand, Array.from(values, String));
}

const KINDS: Readonly<Record<string, (rand: Rand, d: number) => Sum>> = { arithmetic, percent, bodmas, sequence };

export function mathBankQuestion(rand: Rand, difficulty: number, kind?: string): BankQuestion {
  // NaN and 0 become 1, and the rest is rounded and held between 1 and 5, which the tables above
  // rely on.
  const d = Math.min(5, Math.max(1, Math.round(difficulty) || 1));
  // Listing arithmetic twice makes it two in three at difficulty 1. A given kind skips this draw,
  // so the numbers after it differ from those of a picked kind.
  const asked = kind ?? pick(rand, d === 1 ? ['arithmetic', 'arithmetic', 'sequence'] : ['arithmetic', 'percent', 'bodmas', 'sequence']);
  // A kind that isn't known falls back to a sequence.
  const { prompt, explanation, answer } = (KINDS[asked] ?? sequence)(rand, d);
  const known = { category: 'math', language: 'english', prompt, answer: String(answer) };
  return {
    ...known,
    id: `zir-${qbHash(known).slice(1)}`,
    difficulty: d,
    type: 'mcq',
    options: options(rand, answer),
    explanation,
    tags: [asked, 'generated'],
    hints: [],
    emoji: null,
    title: null,
    year: null,
    lyric: null,
    posterId: null,
  };
}

/** Different sums of one seed; fewer than asked for where a level has no more. */
export function mathSession(seed: number, count: number, difficulty: number, seen: readonly string[] = []): BankQuestion[] {
  const rand = rng(seed);
  const known = new Set(seen);
  const questions: BankQuestion[] = [];
  // The limit of 40 draws for each question asked ends the loop on small levels: for 10 questions
  // it stops after 400.
  for (let i = 0; i < 40 * count && questions.length < count; i += 1) {
    const question = mathBankQuestion(rand, difficulty);
    // Known sums are skipped after they are drawn, so seen changes which candidates are kept but
    // not the order they come in. Its entries must be whole prompts, with the "= ?".
    if (known.has(question.prompt)) continue;
    known.add(question.prompt);
    questions.push(question);
  }
  return questions;
}
