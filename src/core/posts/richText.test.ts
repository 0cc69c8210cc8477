/*
 * Tests how mentions, hashtags and links are found in a text, and how the text is cut into
 * segments around them. The expected tokens are written as sign plus normalised value.
 */
import { cleanHashtag, extractHashtags, extractMentions, findRichTokens, splitRichText } from './richText';

// In the second row #2024 has no letter, the dot cut off "#a." may lead in #b, and #d directly
// follows a letter.
test.each([
  ['hi @Raj_K., #goa2024!', ['@raj_k', '#goa2024']],
  ['#2024 #a.#b #c#d ##e', ['#a', '#b', '#c']],
  ['@ab @räj @abc.. name@place /@asha', ['@abc']],
  [`@${'a'.repeat(21)} #${'a'.repeat(41)} #${'a'.repeat(40)}`, [`#${'a'.repeat(40)}`]],
  ['#हिन्दी_चाय पियो', ['#हिन्दी_चाय']],
  ['❤️@asha 1️⃣#goa❤️', ['@asha', '#goa']],
  ['https://@asha@a.com/#tag #tag', ['#tag']],
])('tokens in "%s"', (text, expected) => {
  const tokens = findRichTokens(text);
  expect(tokens.map(({ kind, value }) => kind + value)).toEqual(expected);
  // The offsets must fit the whole text, also for tokens after a link.
  for (const token of tokens) expect(text.slice(token.start, token.end)).toBe(token.text);
});

test('the segments cover the text; without tags only links are cut out', () => {
  const text = 'Hi @Asha a.com/x #Goa';
  const link = { t: 'a.com/x', url: 'https://a.com/x' };
  expect(splitRichText(text)).toEqual([{ t: 'Hi ' }, { t: '@Asha', kind: '@', v: 'asha' }, { t: ' ' }, link, { t: ' ' }, { t: '#Goa', kind: '#', v: 'goa' }]);
  expect(splitRichText(text, false)).toEqual([{ t: 'Hi @Asha ' }, link, { t: ' #Goa' }]);
  expect(splitRichText('')).toEqual([]);
});

test('values come once, in order, up to the limit', () => {
  expect(extractMentions('@Ravi @asha @ravi #x @zoya', 2)).toEqual(['ravi', 'asha']);
  expect(extractHashtags('#x #y')).toEqual(['x', 'y']);
  // The same letter written as one code point and as two; NFC makes them equal, so one tag is
  // left.
  expect(extractHashtags('#\u09ac\u09be\u09dc\u09bf #\u09ac\u09be\u09a1\u09bc\u09bf')).toHaveLength(1);
  expect([' ##Goa ', 'a.b', '#', null, 12].map(cleanHashtag)).toEqual(['goa', null, null, null, null]);
});
