/*
 * Pins down how interests are matched between two people, and when a bio overflows the default
 * fold of 3 lines.
 */
import { bioNeedsMore, sharedInterests } from './otherProfile';

test('shared interests are written as on the other profile, each once', () => {
  expect(sharedInterests(['#Cricket', 'memes'], ['cricket', 'Memes ', '#memes', ' '])).toEqual(['cricket', 'Memes ']);
  expect(sharedInterests([' '], [''])).toEqual([]);
  expect(sharedInterests(null, ['cricket'])).toEqual([]);
});

/**
 * At 40 characters a line, 41 count as two lines; with 9 more on a line of their own that makes
 * exactly three, which still fits.
 */
const line = (length: number) => 'x'.repeat(length);
test.each([
  ['four short lines', 'a\nb\nc\nd', true],
  ['three full lines', [line(40), line(40), line(40)].join('\n'), false],
  ['a long and a short line', [line(41), line(9)].join('\n'), false],
  ['a long line among three', [line(41), line(9), ''].join('\n'), true],
  ['nothing', null, false],
])('a bio of %s needs "more": %#', (_, bio, more) => expect(bioNeedsMore(bio)).toBe(more));
