/*
 * Describes Desi Riddles to StoryBoard. Riddles are dealt from the question bank, with the app's
 * own as the fallback, and then mapped to scenes. The ending is worked out here, since a round has
 * four riddles and hints cost points.
 */
import { quoted } from '@/core/quoted';
import { RIDDLE_QUERY } from '../../questions/BankQuery';
import { bundledQuestions } from '../../questions/bundledQuestions';
import RIDDLES from './content/riddles.json';
import { dealFromBank } from './dealFromBank';
import { type StorySkin, storyShare } from './story';

export const DESI_RIDDLES_ROUNDS = 4;

/**
 * Renames the fields to those of a bank question, so the app's own riddles and the bank's go
 * through the same mapping.
 */
export const RIDDLE_BANK = RIDDLES.map(({ paheli, punchline, hint, ...riddle }) => ({
  ...riddle,
  category: 'riddle',
  language: 'hinglish',
  prompt: paheli,
  explanation: punchline,
  hints: [hint],
}));

/**
 * Three right, one hint and 50 seconds give 600 − 30 + 140 = 710. The time bonus is gone at 120
 * seconds and needs one right answer; the score doesn't fall below 10.
 */
export const desiRiddleScore = (right: number, hints: number, seconds: number): number =>
  Math.max(10, 200 * right - 30 * hints + (right > 0 ? Math.max(0, 240 - 2 * seconds) : 0));

export const desiRiddles: StorySkin = {
  game: 'desi-riddles',
  deal: (seed, day) =>
    dealFromBank({ game: 'desi-riddles', query: RIDDLE_QUERY, seed, day, count: DESI_RIDDLES_ROUNDS, own: bundledQuestions(RIDDLE_BANK) }).map(
      ({ id, emoji, prompt, options, answer, explanation, hints }, i, all) => ({
        id,
        emoji: emoji ?? '💡',
        head: `PAHELI ${i + 1} OF ${all.length}`,
        text: quoted(prompt),
        options,
        answer,
        reveal: explanation ?? 'Dimaag ki batti jal gayi!',
        hint: hints[0] ?? 'Socho, socho…',
      }),
    ),
  tags: { wrong: '😅 ACTUAL ANSWER', right: '🎉 CORRECT!' },
  next: 'Next paheli ▶',
  last: 'See results 🧠',
  lettered: false,
  finish(end) {
    const { right, total, seconds, hints } = end;
    const score = desiRiddleScore(right, hints, seconds);
    // The bucket counts down from the best: 4 right is 0, none right is 4. A hint rules out
    // `perfect` but not a win.
    return {
      won: right >= 2,
      score,
      bucket: Math.min(4, 4 - right),
      perfect: right === total && hints === 0,
      headline: `${right}/${total} Riddles Cracked! ${right >= 3 ? '🧠🔥' : '🍳'}`,
      share: storyShare({ game: 'desi-riddles', good: '🧠', bad: '🍳', done: 'riddles cracked!', under: 'Pure desi IQ 🔥', dare: "Try to solve today's paheli:" }, end, score),
    };
  },
};
