/*
 * Pins down the word lists and the share text that come with them. The first test holds the
 * answers to their number and order, and tries the guess check on upper and lower case, wrong
 * lengths and an unlisted word. The second compares whole share texts, with repeated letters in
 * both guess and answer.
 */
import { gridShare, isValidWord, SHABD_ANSWERS, shabdAnswer, shabdPracticeAnswer } from './guessWords';

test('answers keep their order, and any five-letter word may be guessed', () => {
  expect(SHABD_ANSWERS).toHaveLength(239);
  expect(SHABD_ANSWERS.slice(0, 5)).toEqual(['CURRY', 'SPICE', 'MANGO', 'LASSI', 'BHAJI']);
  expect(['about', 'BHAJI', 'abbey', 'ABBE', 'ABBEYS', 'QXZJK'].map(isValidWord)).toEqual([true, true, true, false, false, false]);
  expect(shabdPracticeAnswer(2 ** 32 + 7)).toBe(shabdPracticeAnswer(7));
  expect(new Set(Array.from({ length: 60 }, (_, day) => shabdAnswer(day))).size).toBeGreaterThan(40);
});

// Of the five As in AAAAA two turn green on the As of CHAAT; the others stay white because no A is
// left to match.
test('what is shared shows the way, never the word', () => {
  expect(gridShare('Word Guess', 351, ['ALLOT', 'LLAMA'], 'LLAMA', true, 6, 2)).toBe('Quipzy Word Guess #351 2/6 💡2\n🟨🟩🟨⬜⬜\n🟩🟩🟩🟩🟩');
  expect(gridShare('Word Guess', 351, ['AAAAA'], 'CHAAT', false, 6)).toBe('Quipzy Word Guess #351 X/6\n⬜⬜🟩🟩⬜');
});
