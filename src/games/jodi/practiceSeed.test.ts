/*
 * Checks that seeds in a row reach each practice board once.
 */
import boards from './content/boards.json';
import { jodiPractice } from './jodiRules';
import { nextPracticeSeed } from './practiceSeed';

// Compares the puzzle objects themselves, not their contents.
test('no practice board comes twice before all were there', () => {
  const dealt = boards.practice.map(() => jodiPractice(nextPracticeSeed()).puzzle);
  expect(new Set(dealt).size).toBe(boards.practice.length);
});
