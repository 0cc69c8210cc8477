/*
 * Checks the cleaning of topic lists and the blurb lengths against the real table.
 */
import { cleanTopics, ROAST_TOPICS } from './roastTopics';

test('keeps known topics, each once, up to the limit', () => {
  expect(cleanTopics(['food', 'FOOD', 'food', 7, 'nope', 'ai'])).toEqual(['food', 'ai']);
  // All 28 slugs go in, so 8 is the default limit at work.
  expect(cleanTopics(ROAST_TOPICS.map(({ slug }) => slug))).toHaveLength(8);
  expect(cleanTopics('food')).toEqual([]);
});

test('blurbs fit their tiles', () => {
  const lengths = ROAST_TOPICS.map(({ blurb }) => blurb.length);
  expect([Math.min(...lengths) >= 20, Math.max(...lengths) <= 45]).toEqual([true, true]);
});
