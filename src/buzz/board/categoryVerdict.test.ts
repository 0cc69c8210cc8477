/*
 * Checks the wording and tone of a category verdict for given kinds of page and scores, and that
 * there is none without a usable score.
 */
import { getCategoryVerdict } from './categoryVerdict';

// The expected words are badge, tone, second metric and highlight, in that order. 'gravity-app'
// and 'custard-apple' contain 'app' yet must be judged as a film and as food. Scores of 130 and -5
// lie outside a percentage and still have to give a verdict. Cricket has wording of its own, which
// kabaddi does not share although both are sports.
test.each([
  ['movie', 'gravity-app', 66, ['🎬 Mass Hit', 'warm', 'Wait for OTT', 'Split opinions on pacing and climax']],
  ['product', 'some-app', 72, ['📲 Worth Storage', 'hot', 'Leaning positive', 'Essential utility with low ad annoyance']],
  ['product', 'some-app', 30, ['⚠️ Storage Vampire', 'warning', 'Buggy / Heat', 'Push notifications and battery drain reported']],
  ['food', 'custard-apple', 80, ['🍛 Must Eat', 'hot', 'Hearty Portion', 'Generous spice, aroma, and authentic flavours']],
  ['song', 'side-b', 40, ['⏭️ Skip Track', 'cool', 'One Listen', 'Lyrics hit but beat is lukewarm']],
  ['song', 'side-b', 130, ['🎧 Pure Bop', 'hot', 'Mostly cheering', 'Bassline carries, hook stuck in head']],
  ['sport', 'gully-cricket', 69.5, ['🏏 Clutch Squad', 'hot', 'Masterclass', 'Death overs bowling sealed the thriller']],
  ['sport', 'kabaddi', -5, ['💸 Overpriced', 'warning', 'Mostly roasting', 'Great on paper, average in daily wear & tear']],
] as const)('a %s called %s at %d', (type, slug, positive_pct, words) => {
  const { badge, tone, secondaryMetric, highlight } = getCategoryVerdict({ type, slug, positive_pct })!;
  expect([badge, tone, secondaryMetric.value, highlight]).toEqual(words);
});

// NaN has to be treated like null, since it is a number to the type checker and fails every
// comparison.
test('without a score there is no verdict', () => {
  expect([null, Number.NaN].map((positive_pct) => getCategoryVerdict({ type: 'food', slug: 'chai', positive_pct }))).toEqual([null, null]);
});
