/*
 * Finds the longest time that a bot, a generator or a game step holds up the screen. Each row of
 * WORK plays a game or makes puzzles and hands every piece that would block to `timed`, which runs
 * it and gives its result back so that the game can go on. longestPiece repeats the whole work
 * five times and matches the pieces by their order. So a row has to time the same pieces in the
 * same order on each run, which is why state is made anew inside it and chance comes from fixed
 * seeds.
 */
import { rng } from '@/core/chance';
import { makeHuntBoard } from '@/games/brain/hunt/huntRules';
import { queenAttempts } from '@/games/brain/queen/queenRules';
import { boxesBotMove } from '@/games/boxes/boxBot';
import { type BoxesState, newBoxes, playLine } from '@/games/boxes/boxRules';
import { dcPuzzle } from '@/games/daily/groups/wordGroups';
import { indexAnswer, ttMatch } from '@/games/answers/ttMatch';
import { makePathPuzzle } from '@/games/grids/pathPuzzle';
import { mathSession } from '@/games/questions/mathSession';
import { ssNew, ssStep } from '@/games/snake-showdown/showdownRules';
import { carelessThrow } from '@/games/squish-masti/squishPlayer';
import { step } from '@/games/squish-masti/squishStep';
import { makeWorld } from '@/games/squish-masti/squishWorld';
import { wordsForTiles } from '@/games/word-flight/rackWords';
import { xoxBotThinking } from '@/games/xox/xoxBot';
import { newXox, playLegal } from '@/games/xox/xoxRules';
import { XOX_VARIANTS, type XoxVariant } from '@/games/xox/xoxVariants';
import type { Figure } from './measure';

/** A cheap phone takes so many times as long as a desk's machine. */
const PHONE = 4;
/**
 * The promise for rows of WORK that name no limit of their own.
 */
const FROZEN_MS = 50;

type Timed = <Result>(piece: () => Result) => Result;
type Work = (timed: Timed) => void;
const seeds = Array.from({ length: 40 }, (_, i) => i + 1);

/**
 * The bot thinks in slices, and the screen is free between them, so each next() is a piece of its
 * own. The last one carries the move. Play stops at a winner or after 20 moves.
 */
const unbeatable = (variant: XoxVariant): Work => (timed) => {
  const rand = rng(7);
  let state = newXox(variant);
  while (state.winner === null && state.moves.length < 20) {
    const thinking = xoxBotThinking(state, 'unbeatable', rand);
    let said = timed(() => thinking.next());
    while (!said.done) said = timed(() => thinking.next());
    state = playLegal(state, said.value!);
  }
};

/**
 * Other spellings, a part of a name, an answer with words around it and one that fits nothing, so
 * that the matcher meets more than quick hits.
 */
const GUESSES = ['vada pav', 'wada pao', 'the gate way of india', 'shah rukh', 'biriyani from hyderabad with raita', 'zzzzzzzz'];
/**
 * Indexed once, ahead of the timing: only the matching counts.
 */
const ANSWERS = ['Vada pav', 'Pani puri', 'Hyderabadi biryani', 'Gateway of India', 'Shah Rukh Khan', 'Masala dosa', 'Marine Drive', 'Filter coffee', 'Chole bhature', 'Rasgulla'].map((answer) =>
  indexAnswer({ answer }),
);

/** Games at their hardest; each timed piece holds up the screen. Frames have less time than the rest. */
const WORK: [name: string, work: Work, mostMs?: number][] = [
  ...XOX_VARIANTS.map((variant): [string, Work] => [`the unbeatable bot of ${variant} XOX`, unbeatable(variant)]),
  [
    'the hard bot of Box Fight',
    (timed) => {
      // Only the bot's choice is timed, not the playing of its line. The loop ends when playLine
      // gives no further state; -1 stands for a bot that found no line.
      for (let state: BoxesState | undefined = newBoxes(7); state; ) {
        const held: BoxesState = state;
        state = playLine(held, timed(() => boxesBotMove(held, 'hard', rng(3))) ?? -1)?.state;
      }
    },
  ],
  [
    'a try at a hard Queen Me',
    (timed) => {
      // The work sits in the condition: each try is timed until the generator is done, so the body
      // stays empty.
      for (const tries = queenAttempts(5, 7); !timed(() => tries.next()).done; );
    },
  ],
  ['a path puzzle', (timed) => seeds.forEach((seed) => timed(() => makePathPuzzle(seed, 8, 'hard')))],
  ['a board of Word Hunt', (timed) => seeds.forEach((seed) => timed(() => makeHuntBoard(seed)))],
  ['Word Groups', (timed) => seeds.forEach((seed) => timed(() => dcPuzzle(`2027-01-${String(1 + (seed % 28)).padStart(2, '0')}`)))],
  ['a round of maths', (timed) => seeds.forEach((seed) => timed(() => mathSession(seed, 20, 5)))],
  ['the words of a rack', (timed) => ['rstaein', 'aeioust', 'dlngare'].forEach((letters) => timed(() => wordsForTiles(letters.split(''))))],
  ['a guess at ten answers', (timed) => GUESSES.forEach((guess) => timed(() => ttMatch(guess, ANSWERS))), 2],
  [
    'a frame of Squish Masti',
    (timed) => {
      const world = makeWorld(4, 'hard');
      const chance = rng(4);
      for (let frame = 0; frame < 3000; frame++) {
        // A throw at every 40th frame, 75 in all, keeps things moving through these 50 seconds of
        // play. It is left out of the timing.
        if (frame % 40 === 0) carelessThrow(world, chance());
        timed(() => step(world, 1 / 60));
      }
    },
    3,
  ],
  [
    'a step of Snake Showdown',
    (timed) => {
      const state = ssNew(9, Array.from({ length: 10 }, () => ({ name: 'Bot', bot: 'hard' })));
      for (let tick = 0; tick < 1500; tick++) timed(() => ssStep(state));
    },
    2,
  ],
];

/** Whatever else the machine does only adds to a piece: its quickest of five runs counts, and one piece in two hundred may be a hiccup. */
function longestPiece(work: Work): number {
  const quickest: number[] = [];
  for (let run = 0; run < 5; run++) {
    let piece = 0;
    work((now) => {
      const began = performance.now();
      const result = now();
      // The first run finds no entry and compares with Infinity; later runs can only lower it.
      quickest[piece] = Math.min(quickest[piece] ?? Infinity, performance.now() - began);
      piece += 1;
      return result;
    });
  }
  // With 40 pieces the index is 39, the slowest of all. With the 1,500 ticks of Snake Showdown it
  // is 1,492, which passes over the seven slowest.
  return quickest.sort((a, b) => a - b)[Math.floor(0.995 * quickest.length)]!;
}

/** Bots, generators and searches: none may freeze a cheap phone's screen. */
export const longestWork = (): Figure[] =>
  WORK.map(([name, work, promise = FROZEN_MS]) => ({ name: `a cheap phone held up by ${name}`, value: PHONE * longestPiece(work), unit: 'ms', promise }));
