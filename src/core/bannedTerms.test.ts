/*
 * Checks that terms are found across punctuation and letter case, but only as whole words, in
 * Latin and Devanagari script.
 */
import { findBannedTerms } from './bannedTerms';

test.each([
  ['Kill,\nyourself!', [], ['kill yourself']],
  ['Meet me in PUNE!', ['pune', '!!'], ['pune']],
  ['Punekar', ['pune'], []],
  ['चाय पे चर्चा', ['चाय'], ['चाय']],
])('%j with %j holds %j', (text, extra, found) => expect(findBannedTerms(text, extra)).toEqual(found));
