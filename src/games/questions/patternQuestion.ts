/*
 * Makes a row of numbers or pictures whose next member is asked for, with choices around it.
 * patternQuestion settles the level and kind; numbers builds six terms by a rule and holds the
 * last back, while pictures repeats a short motif and asks for the one that follows. The level
 * indexes the tables directly, so both helpers need the limited value that patternQuestion passes
 * on.
 */
import { int, numberChoices, pick, type Rand, shuffled } from '../minigames/miniChance';

export interface PatternQuestion {
  kind: 'number' | 'shape' | 'emoji';
  sequence: string[];
  answer: string;
  choices: string[];
  prompt: string;
}

const PICTURES = {
  shape: ['🔺', '🟦', '🟡', '🔶', '⬛', '🟣'],
  emoji: ['🍕', '🥭', '🌶️', '🍩', '🏏', '🎬', '🪔', '🐘', '🚀', '🎧'],
} as const;
const PROMPT = 'What comes next?';

type Rule = 'add' | 'sub' | 'mul' | 'alt' | 'square' | 'fib' | 'grow';
const HARD: readonly Rule[] = ['mul', 'alt', 'square', 'fib', 'grow'];
/**
 * One list for each level. Levels 4 and 5 share theirs, so their number rows differ by chance
 * alone.
 */
const RULES: readonly (readonly Rule[])[] = [['add'], ['add', 'sub'], ['add', 'mul', 'alt'], HARD, HARD];

const INDEXES = [0, 1, 2, 3, 4, 5];

function walk(start: number, step: (i: number) => number): number[] {
  const terms = [start];
  // step(i) leads from term i - 1 to term i and is first called with 1.
  for (let i = 1; i < INDEXES.length; i++) terms.push(terms[i - 1]! + step(i));
  return terms;
}

/** Six terms; the last one is asked for. */
const TERMS: Record<Rule, (rand: Rand) => number[]> = {
  add: (rand) => {
    const start = int(rand, 1, 20);
    const step = int(rand, 2, 9);
    return walk(start, () => step);
  },
  sub: (rand) => {
    const step = int(rand, 2, 9);
    // Five steps come off a start of at least 6 * step + 5, so the terms stay above zero.
    return walk(6 * step + int(rand, 5, 40), () => -step);
  },
  mul: (rand) => {
    const start = int(rand, 1, 4);
    const ratio = pick(rand, [2, 3]);
    return INDEXES.map((i) => start * ratio ** i);
  },
  alt: (rand) => {
    const start = int(rand, 5, 12);
    const up = int(rand, 3, 6);
    const down = int(rand, 1, 2);
    // Odd steps go up and even ones down: 5 with 3 and 1 gives 5, 8, 7, 10, 9, 12.
    return walk(start, (i) => (i % 2 === 1 ? up : -down));
  },
  square: (rand) => {
    const start = int(rand, 1, 5);
    return INDEXES.map((i) => (start + i) ** 2);
  },
  fib: (rand) => {
    const first = int(rand, 1, 3);
    const terms = [first, int(rand, first, 5)];
    while (terms.length < INDEXES.length) terms.push(terms.at(-1)! + terms.at(-2)!);
    return terms;
  },
  // The step grows with its index, so a start of 1 gives 1, 2, 4, 7, 11, 16.
  grow: (rand) => walk(int(rand, 1, 6), (i) => i),
};

function numbers(rand: Rand, level: number): PatternQuestion {
  const terms = TERMS[pick(rand, RULES[level - 1]!)](rand);
  // pop takes the answer out of the terms, so what is left is the row to show.
  const next = terms.pop()!;
  const choices = numberChoices(rand, next, Math.max(4, Math.round(next * 0.15)));
  return { kind: 'number', sequence: terms.map(String), answer: String(next), choices, prompt: PROMPT };
}

function pictures(rand: Rand, level: number, kind: 'shape' | 'emoji'): PatternQuestion {
  const set: readonly string[] = PICTURES[kind];
  // Two pictures for levels 1 and 2, three for 3 and 4, four for 5, all different. The way back
  // leaves out both ends, so none doubles where rounds meet: A B C becomes A B C B, and A B C D
  // becomes A B C D C B.
  const motif = shuffled(rand, set).slice(0, level <= 2 ? 2 : level <= 4 ? 3 : 4);
  // From here on it runs forward and back.
  if (level >= 4) motif.push(...motif.slice(1, -1).toReversed());
  // Shows at least three pictures beyond a full round, so that the repeat can be seen: 5 for a
  // motif of two, 9 for one of six.
  const length = Math.max(5, motif.length + 3);
  const sequence = Array.from({ length }, (_, i) => motif[i % motif.length]!);
  // The picture after the row, counted on in the motif: at level 5 that is place 9 % 6 = 3, the
  // fourth one.
  const answer = motif[length % motif.length]!;
  // Without the answer the smaller set still has five pictures, enough for three wrong choices
  // that differ.
  const others = shuffled(
    rand,
    set.filter((picture) => picture !== answer),
  );
  return { kind, sequence, answer, choices: shuffled(rand, [answer, ...others.slice(0, 3)]), prompt: PROMPT };
}

/** A row of level 1 to 5 that goes on; the same draws give the same row. */
export function patternQuestion(rand: Rand, level: number): PatternQuestion {
  const at = Math.min(5, Math.max(1, Math.floor(level)));
  // 'number' stands twice, so about half the rows are numbers and a quarter each are shapes and
  // emoji.
  const kind = pick(rand, ['number', 'number', 'shape', 'emoji'] as const);
  return kind === 'number' ? numbers(rand, at) : pictures(rand, at, kind);
}
