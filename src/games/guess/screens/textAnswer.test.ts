import { isAnswer, typedAnswer } from './textAnswer';

test.each([
  ['1,20,000', true],
  ['42.5', true],
  [' 7 ', true],
  [',5', false],
  ['5.', false],
  ['', false],
])('the estimate %j counts: %s', (text, counts) => expect(isAnswer(text, true)).toBe(counts));

test('a number takes no letters, words stop at forty characters', () => {
  expect(typedAnswer('about 1,200 km', true)).toBe('1,200');
  expect(typedAnswer('🔥'.repeat(50), false)).toBe('🔥'.repeat(40));
  expect([isAnswer('  ', false), isAnswer('chai', false)]).toEqual([false, true]);
});
