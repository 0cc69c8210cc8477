/*
 * Follows one hook through several keys, counting renders and calls of `initial` to show what each
 * step costs.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useKeyedState } from './useKeyedState';

test('a value belongs to its key, and a late update to the old one is dropped', async () => {
  const initial = jest.fn(() => 0);
  let renders = 0;
  const hook = await renderHook(
    ({ row }: { row: unknown }) => {
      renders += 1;
      return useKeyedState(row, initial);
    },
    { initialProps: { row: Number.NaN as unknown } },
  );
  const value = () => hook.result.current[0];
  const setOld = hook.result.current[1];

  await act(() => setOld(5));
  await act(() => setOld((old) => old + 1));
  expect(value()).toBe(6);
  expect(renders).toBe(3);
  // Setting 6 over 6 keeps the stored box, so no render follows.
  await act(() => setOld(6));
  expect(renders).toBe(3);

  await hook.rerender({ row: Number.NaN });
  expect(value()).toBe(6);
  await hook.rerender({ row: 'next' });
  expect(value()).toBe(0);
  expect(renders).toBe(5);
  await act(() => setOld(9));
  expect(value()).toBe(0);
  await hook.rerender({ row: Number.NaN });
  expect(value()).toBe(0);
  // One call each for NaN, "next" and the return to NaN, since just the latest key's value is
  // kept.
  expect(initial).toHaveBeenCalledTimes(3);
});
