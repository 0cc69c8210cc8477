/*
 * Pins down what counts as equal for the cache: the exact comparison, its treatment of missing and
 * ignored fields, and the cheaper fingerprint that goes before it.
 */
import { deepEqualJson, fingerprint, sameData } from './equality';

const post = { id: 'p', title: 'Chai', like_count: 3, tags: ['a'], author: { id: 'u' } };

test.each([
  ['an undefined field is a missing one', { a: 1, b: undefined }, { a: 1 }, true],
  ['field order does not matter', { a: 1, b: 2 }, { b: 2, a: 1 }, true],
  ['null is no empty object', { x: {} }, { x: null }, false],
  ['a field too many', { a: 1 }, { a: 1, b: 2 }, false],
  ['another field instead', { a: 1 }, { b: 1 }, false],
  ['an array is no object', [], {}, false],
  ['lists differ inside', [{ a: [1] }], [{ a: [2] }], false],
  ['dates by their texts', new Date(5), new Date(5), true],
])('deepEqualJson: %s', (_, a, b, equal) => {
  // Both directions are checked, because the comparison walks the fields of its first argument and
  // only counts those of the second.
  expect(deepEqualJson(a, b)).toBe(equal);
  expect(deepEqualJson(b, a)).toBe(equal);
});

test('ignored fields count only at the top', () => {
  const ignore = new Set(['feed_at']);
  expect(deepEqualJson({ id: 1, feed_at: 'x' }, { id: 1 }, ignore)).toBe(true);
  expect(deepEqualJson({ quoted: { feed_at: 'x' } }, { quoted: { feed_at: 'y' } }, ignore)).toBe(false);
});

test('sameData looks further than the fingerprint', () => {
  const renamed = { ...post, title: 'Coffee' };
  // A title is neither a mark nor a count, so the fingerprint misses the change and the full
  // comparison has to find it.
  expect(fingerprint([renamed])).toBe(fingerprint([post]));
  expect(fingerprint([{ ...post, like_count: 4 }])).not.toBe(fingerprint([post]));
  expect(sameData([post], [renamed])).toBe(false);
  expect(sameData([post], structuredClone([post]))).toBe(true);
  // Two primitives are not the same data here, even when they are equal: `sameData` answers true
  // only for objects and arrays.
  expect([sameData([], []), sameData({}, null), sameData(1, 1)]).toEqual([true, false, false]);
});
