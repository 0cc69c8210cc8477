/*
 * Runs quoted over texts with curly, straight, leading and no quotation marks; an apostrophe must
 * stay as it is, and an already quoted text must not gain a second pair.
 */
import { quoted } from './quoted';

test.each([
  ['Told everyone “no, you take it” with “a smile”', '“Told everyone ‘no, you take it’ with ‘a smile’”'],
  ['Said "hmm" on Asha’s birthday', '“Said ‘hmm’ on Asha’s birthday”'],
  ['“Team lunch??” A whole year, no lunch.', '“‘Team lunch??’ A whole year, no lunch.”'],
  ['“a”', '“a”'],
  ['a', '“a”'],
])('no two pairs of the same quotation marks meet: %s', (text, expected) => expect(quoted(text)).toBe(expected));
