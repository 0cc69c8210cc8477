import { act, renderHook } from '@testing-library/react-native';
import { useAnswer } from './useAnswer';

test('an answer that a later one has overtaken changes nothing', async () => {
  const answers: ((said: string) => void)[] = [];
  const { result } = await renderHook(() => useAnswer(() => new Promise<string>((resolve) => answers.push(resolve)), ''));
  await act(async () => void result.current.load());
  await act(async () => answers[1]!('newer'));
  await act(async () => answers[0]!('older'));
  expect(result.current.answer).toBe('newer');
});
