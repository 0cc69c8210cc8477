/*
 * Pins the order of the rules behind a suggestion: words in the slug or name beat the type, and
 * the quiz takes what is left.
 */
import { suggestedGameFor } from './suggestedGame';

// For `the-bot` only the name can match, since neither its slug nor its type has a rule.
test.each([
  ['restaurant', 'mandi-house', 'Mandi House', 'biryani-builder'],
  ['sport', 'team-spirit', 'Team Spirit', 'cricket'],
  ['brand', 'third-wave-coffee', null, 'chai-rush'],
  ['sport', 'ipl-2025', '', 'auction'],
  ['event', 'world-cup', 'Cricket World Cup', 'cricket'],
  ['brand', 'woodland', 'Woodland', 'cinema-daily'],
  ['topic', 'the-bot', 'A.I. or ChatGPT?', 'slang-decoder'],
  ['food', 'dosa', 'Dosa', 'thali-match'],
  ['college', 'scp', 'Sahyadri', 'funny-quiz'],
])('a %s called "%s" (%s) suggests %s', (type, slug, name, id) => {
  const game = suggestedGameFor({ type, slug, name });
  expect(game.id).toBe(id);
  expect(game.route).toMatch(/^\//);
});
