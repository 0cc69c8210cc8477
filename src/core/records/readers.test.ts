/*
 * Fixes how the readers treat odd input: what counts as missing, what gets converted and what is
 * skipped.
 */
import { list, nameOrNull, num, numArray, str, strArray, strOrNull } from './readers';

// 9 is the fallback. Only an exactly empty text takes it, so blanks convert to 0. The object with
// a numeric valueOf and toString makes Number throw, which num has to catch.
test.each([
  [null, 9],
  [undefined, 9],
  ['', 9],
  ['  ', 0],
  ['0x1F', 31],
  ['1e3', 1000],
  ['12px', 9],
  ['Infinity', 9],
  [{}, 9],
  [{ valueOf: 1, toString: 1 }, 9],
  [true, 1],
  [[7], 7],
  [[], 0],
])('num reads %j as %s', (value, read) => expect(num(value, 9)).toBe(read));

test('texts keep what was sent, and only texts count as texts', () => {
  expect([str(12), str(0.1), str(null, 'x'), str(''), str(false)]).toEqual(['12', '0.1', 'x', '', 'false']);
  expect([strOrNull(''), strOrNull(5), strOrNull(' ')]).toEqual([null, null, ' ']);
});

test('a name that nobody can see is none', () => {
  // Fillers and zero-width spaces alone are no name, but the joiner inside the emoji must survive.
  expect(['\u3164\u3164', ' \u200b', '\u202eRaj ', 'राज', '👩🏽‍🚀', null].map(nameOrNull)).toEqual([null, null, 'Raj', 'राज', '👩🏽‍🚀', null]);
});

test('lists skip what is no object', () => {
  expect(list([{ id: 1 }, null, 'x', 4, { id: 2 }], ({ id }) => id)).toEqual([1, 2]);
  expect(list({ id: 1 }, ({ id }) => id)).toEqual([]);
});

// A bare NULL is skipped, a quoted one is a text. A literal without its closing brace gives
// nothing, and nested braces aren't understood, just split at the commas.
test.each([
  [[1, null, 'x', true], ['1', 'x', 'true']],
  [String.raw`{a,"b c",NULL,"NULL",,"q\"x"}`, ['a', 'b c', 'NULL', 'q"x']],
  ['{ "a b"}', ['"a b"']],
  ['{"open', []],
  ['{"open}', ['open']],
  ['{{1,2},{3}}', ['{1', '2}', '{3}']],
  ['{"a"b,c}', ['a', 'b', 'c']],
  ['{}', []],
  ['[1, null, "x"]', ['1', 'x']],
  ['[oops', []],
  ['  solo ', ['solo']],
  ['', []],
  [5, []],
])('strArray reads %j', (value, texts) => expect(strArray(value)).toEqual(texts));

test('numArray keeps the numbers', () => {
  // An empty text converts to 0 and stays; true becomes the text 'true' and drops out.
  expect(numArray(['', '3', 'x', true])).toEqual([0, 3]);
  expect(numArray('{1, 2.5,abc}')).toEqual([1, 2.5]);
});
