/*
 * Checks how an answered message is shortened to one line, and that the text built for a reply can
 * be parsed back into its quote and body.
 */
import { parseReplyQuote } from '../messages/replyQuote';
import { replySnippet, withReply } from './replyText';

// The limit of 60 counts UTF-16 units and includes the ellipsis: 59 letters fit, but only 29 of
// these emoji, as each takes two. A quote line with nothing after it is kept as ordinary text.
test.each([
  ['one  line\nof a few ', 'one line of a few'],
  ['↪ @asha: "hi"\nhello\nyou', 'hello you'],
  ['↪ @asha: "hi"', '↪ @asha: "hi"'],
  ['x'.repeat(70), `${'x'.repeat(59)}…`],
  ['😂'.repeat(35), `${'😂'.repeat(29)}…`],
  ['', ''],
])('%j is quoted as %j', (text, snippet) => expect(replySnippet(text)).toBe(snippet));

test('a reply reads back as what it answers and what it says', () => {
  expect(withReply('plain', null)).toBe('plain');
  // Double quotes survive on both sides. The line break in the quoted message becomes a space,
  // while the one in the reply itself stays.
  expect(parseReplyQuote(withReply('no "you"\nare', { username: 'asha', content: 'you "are"\nlate' }))).toEqual({
    quote: { username: 'asha', text: 'you "are" late' },
    body: 'no "you"\nare',
  });
  expect(parseReplyQuote(withReply('', { content: '' })).quote).toEqual({ username: 'roaster', text: '' });
});
