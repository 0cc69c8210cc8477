/*
 * Checks which titles lose their site's name and which descriptions are worth showing, by running
 * cardCopy on small made-up previews.
 */
import { cardCopy } from './cardCopy';

/**
 * The domain is fixed, so a description that only repeats it can be tested as well.
 */
const page = (title: string | null, description: string | null, siteName: string | null = null) =>
  cardCopy({ title, description, siteName, domain: 'thetea.in' });

test.each([
  ['How to make chai - YouTube', null, 'How to make chai'],
  ['How to make chai · the tea', 'The Tea', 'How to make chai'],
  ['– YouTube', null, '– YouTube'],
  ['YouTube', null, 'YouTube'],
  ['Made for YouTube', null, 'Made for YouTube'],
  ['  ', null, null],
])('the title %p of %p reads %p', (title, site, shown) => expect(page(title, null, site).title).toBe(shown));

// Descriptions are compared without case and punctuation. "How to make chai ok" adds just 2
// letters to a headline of 13, which is below the limit of 4, so it is dropped; the longer
// sentence with the same start stays.
test.each([
  ['Ten ways to be late', true],
  ['“How to make CHAI!”', false],
  ['make chai', false],
  ['How to make chai ok', false],
  ['How to make chai, and why it helps', true],
  ['Enjoy the videos and music you love, upload', false],
  ['The Tea', false],
  ['thetea.in', false],
  ['...', false],
])('the description %p is shown: %p', (description, shown) =>
  expect(page('How to make chai', description, 'The Tea').description).toBe(shown ? description : null),
);
