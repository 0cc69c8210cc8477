/*
 * Plays late answers against newer ones by resolving the promises by hand, out of order. Opening
 * the hook asks first, so the first explicit load is answers[1].
 */
import { act, renderHook } from '@testing-library/react-native';
import { useAnswer } from './useAnswer';

test('an answer that a later one or a change has overtaken changes nothing', async () => {
  const answers: ((said: string) => void)[] = [];
  const { result } = await renderHook(() => useAnswer(() => new Promise<string>((resolve) => answers.push(resolve)), ''));
  await act(async () => void result.current.load());
  await act(async () => answers[1]!('newer'));
  await act(async () => answers[0]!('older'));
  expect(result.current.answer).toBe('newer');

  await act(async () => void result.current.load());
  // Changing the answer while answers[2] is still open starts a further request, answers[3], and
  // only that one counts.
  await act(async () => result.current.setAnswer('changed'));
  await act(async () => answers[2]!('as it was'));
  expect(result.current.answer).toBe('changed');
  await act(async () => answers[3]!('as it is'));
  expect(result.current.answer).toBe('as it is');
});
