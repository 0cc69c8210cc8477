/*
 * Checks whom the scorecard of a guessing game addresses, depending on whose phone shows it.
 */
import type { TogetherScore } from '../rules/together';
import { scoreLines } from './scoreLines';

test.each([
  ['on one phone', undefined, 'Kabir knows you best this round'],
  ['on the phone of the one who was guessed', 0, 'Kabir knows you best this round'],
  ['on the winner’s own', 1, 'You know Meher best this round'],
] as const)('who knows whom best, %s', (_, seat, said) => {
  // With bestRun 1 and nothing skipped, the run and skip lines drop out and sub holds just the
  // line under test.
  const score: TogetherScore = { game: 'finish', heat: 1, mode: 'guess', played: 10, skipped: 0, hits: 5, pct: 50, points: [2, 3], winner: 1, bestRun: 1, highlights: [], lang: null, title: '', line: '' };
  expect(scoreLines(score, ['Meher', 'Kabir'], seat).sub).toEqual([said]);
});
