/*
 * Pins down how text reads once the link shown on a card is taken out, including spaces,
 * punctuation and line breaks around the gap.
 */
import { textWithoutCardLink } from './textWithoutCardLink';

const URL = 'https://thetea.in/a';

// An address without its scheme must match `URL` too, while a link to another page stays.
test.each([
  ['https://thetea.in/a', ''],
  ['Look https://thetea.in/a now', 'Look now'],
  ['Look https://thetea.in/a, now', 'Look, now'],
  ['(see thetea.in/a)', '(see)'],
  ['Above\nhttps://thetea.in/a\n\n\nbelow', 'Above\n\nbelow'],
  ['Above\r\nhttps://thetea.in/a', 'Above'],
  ['thetea.in/a and https://thetea.in/a 🔥', 'and 🔥'],
  ['https://thetea.in/a !!', ''],
  ['Another https://thetea.in/b', 'Another https://thetea.in/b'],
])('%j beside the card of its link reads %j', (text, shown) => expect(textWithoutCardLink(text, URL)).toBe(shown));

test('without a card the text stays, with one kind of line break', () =>
  expect(textWithoutCardLink('a\r\nb https://thetea.in/a', null)).toBe('a\nb https://thetea.in/a'));
