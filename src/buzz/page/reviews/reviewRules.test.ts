/*
 * Feeds small tables of good and bad input to the review rules and compares what comes back, with
 * nothing rendered or mocked. The cases follow a review from parsing, through the average and the
 * tag counts, to the cursor that pages through a list.
 */
import type { BuzzStyle } from '../../styles/entityStyles';
import { summariseRatings } from '../../ratingSummary';
import { parseReviewInput, ratingVerdictWord, reviewCursor, topReviewTags } from './reviewRules';

const LIMIT = 'Keep it under 280 characters';

// The popcorn row fits although its string has 560 UTF-16 units, because the limit counts code
// points. Text of nothing but white space collapses to '', which drops the spoiler flag too.
test.each([
  [{ rating: '5' }, 'cinema', { rating: 5, text: '', tags: [], spoiler: false }],
  [{ rating: 2.5 }, 'cinema', 'Pick 1 to 5'],
  [{ rating: '' }, 'cinema', 'Pick 1 to 5'],
  [null, 'cinema', 'Pick 1 to 5'],
  [{ rating: 1, text: '🍿'.repeat(280) }, 'cinema', { text: '🍿'.repeat(280) }],
  [{ rating: 1, text: 'a'.repeat(281) }, 'cinema', LIMIT],
  [{ rating: 1, text: ' \n\u00a0', spoiler: true }, 'cinema', { text: '', spoiler: false }],
  [{ rating: 1, text: 'He\n dies', spoiler: true }, 'cinema', { text: 'He dies', spoiler: true }],
  [{ rating: 1, text: 'He dies', spoiler: true }, 'music', { spoiler: false }],
  [{ rating: 1, tags: ['plot', 'plot', 7, 'wifi', 'acting', 'music', 'visuals', 'climax'] }, 'cinema', { tags: ['plot', 'acting', 'music', 'visuals'] }],
])('%# a review is checked and cleaned', (input, style, expected) => {
  const checked = parseReviewInput(input, style as BuzzStyle);
  // A string stands for the error; an object names just the fields that its row is about.
  if (typeof expected === 'string') expect(checked).toEqual({ ok: false, error: expected });
  else expect(checked).toMatchObject({ ok: true, value: expected });
});

test('stars come to an average and a word', () => {
  // One 1 and two 5s count: 11 / 3 gives 3.7. Stars outside 1 to 5 and counts of 0 or less add
  // nothing.
  const rows = [[1, 1], [5, 2], ['5', '0'], [0, 9], [6, 9], [3, -4]].map(([rating, n]) => ({ rating, n }));
  expect(summariseRatings(rows)).toEqual({ count: 3, avg: 3.7, dist: [1, 0, 0, 0, 2] });
  expect(summariseRatings([])).toEqual({ count: 0, avg: null, dist: [0, 0, 0, 0, 0] });
  expect([3.7, 0.5, 4.49].map((avg) => ratingVerdictWord('cinema', avg)?.word)).toEqual(['Paisa vasool', 'Walked out', 'Paisa vasool']);
  expect([null, 0, '4'].map((avg) => ratingVerdictWord('college', avg))).toEqual([null, null, null]);
});

test('the tags that most reviews name, of equals the first', () => {
  // 'plot' and 'music' tie at 2 and 'plot' was met first; 'wifi' is not a cinema tag, so it is
  // dropped.
  const reviews = [{ tags: ['plot', 'music'] }, { tags: ['music', 'wifi'] }, {}, { tags: ['acting', 'plot'] }];
  expect(topReviewTags('cinema', reviews).map(({ id, count }) => [id, count])).toEqual([['plot', 2], ['music', 2], ['acting', 1]]);
  expect(topReviewTags('cinema', reviews, 2)).toHaveLength(2);
});

test('where a list goes on', () => {
  // An empty cursor means the start, hence offset 0 and not null; 501 is one past the limit.
  expect(['500', '501', '-1', '2.5', 'x', ''].map((cursor) => reviewCursor('top', cursor)?.offset)).toEqual([500, undefined, undefined, undefined, undefined, 0]);
  expect([reviewCursor('new', '2026-03-05T07:00:00+05:30'), reviewCursor('new', 'soon')]).toEqual([{ before: '2026-03-05T01:30:00.000Z', offset: 0 }, null]);
});
