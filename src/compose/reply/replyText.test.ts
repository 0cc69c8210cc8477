/*
 * Checks where an emoji lands and where the caret goes, and that recent emoji are not repeated.
 */
import { insertAt, pushRecent } from './replyText';

// 🔥 has length 2: the caret goes from 1 to 3, and 4 + 2 is over a maximum of 5.
test.each([
  ['at the caret', 'ab', 1, 10, 'a🔥b', 3],
  ['at the end, when the caret is nowhere', 'ab', 9, 10, 'ab🔥', 4],
  ['not into a full text', 'abcd', 1, 5, 'abcd', 1],
])('an emoji goes %s', (_case, text, at, max, changed, caret) => {
  expect(insertAt(text, '🔥', at, max)).toEqual({ text: changed, caret });
});

test('the emoji used last comes first, once', () => expect(pushRecent(['😂', '🔥', '💀'], '🔥', 2)).toEqual(['🔥', '😂']));
