/*
 * Describes the Funny Quiz to StoryBoard. Questions are dealt from the bank, with the campus ones
 * as the fallback, and mapped to scenes; endOfFive builds the ending, with a title that also looks
 * at the longest run.
 */
import { QUIZ_QUERY } from '../../questions/BankQuery';
import { bundledQuestions } from '../../questions/bundledQuestions';
import CAMPUS from './content/campus.json';
import { dealFromBank } from './dealFromBank';
import { endOfFive, ROUNDS, type StorySkin, titleFor } from './story';

/** The highest title is for a full run of five. */
export const quizPersonalityTitle = (right: number, total: number, best: number): string => {
  const titles = ['Maha Genius 🧠👑', 'Campus Legend 💅🔥', 'Certified Chatora 🌶️', 'Average Backbencher 🎒', 'Chai Tapri Philosopher ☕'] as const;
  // Spread into a fresh array, since `titles` is a readonly tuple.
  const title = titleFor(right, total, [...titles]);
  // With a best run of 4 the top title drops to the second; the other titles don't depend on the
  // run.
  return title === titles[0] && best < ROUNDS ? titles[1] : title;
};

/**
 * The question's own category moves to its tags, because `category` has to say 'quiz' here.
 */
export const QUIZ_BANK = CAMPUS.map(({ category, roast, ...question }) => ({ ...question, category: 'quiz', explanation: roast, tags: [category] }));

export const funnyQuiz: StorySkin = {
  game: 'funny-quiz',
  // The heading counts what was really dealt, not ROUNDS.
  deal: (seed, day) =>
    dealFromBank({ game: 'funny-quiz', query: QUIZ_QUERY, seed, day, count: ROUNDS, own: bundledQuestions(QUIZ_BANK) }).map(
      ({ id, emoji, prompt, options, answer, explanation }, i, all) => ({
        id,
        emoji: emoji ?? '🧠',
        head: `QUESTION ${i + 1} OF ${all.length}`,
        text: prompt,
        options,
        answer,
        reveal: explanation ?? 'Noted. Next one!',
      }),
    ),
  streak: (run) => `🔥 ${run}x STREAK`,
  tags: { wrong: '💀 ROAST REVEAL', right: '🎉 BANGER!' },
  next: 'Next question ▶',
  last: 'See final score 🏆',
  lettered: true,
  finish: endOfFive({
    // Passes `best` on as well, which the top title needs.
    title: ({ right, total, best }) => quizPersonalityTitle(right, total, best),
    share: { game: 'funny-quiz', good: '🤣', bad: '💀', done: 'campus questions survived', dare: 'Attendance is compulsory. Beat me:' },
  }),
};
