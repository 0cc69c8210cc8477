/*
 * Checks `cutAt` with limits that fall inside an emoji or flag and right after one.
 */
import { cutAt } from './cutAt';

test('a text that is cut never ends in half an emoji or half a flag', () =>
  expect([['ab😂', 3], ['ab😂', 4], ['🇮🇳🇮🇳!', 6], ['🇮🇳🇮🇳!', 8]].map(([text, max]) => cutAt(text as string, max as number))).toEqual(['ab', 'ab😂', '🇮🇳', '🇮🇳🇮🇳']));
