import { act, renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent } from 'react-native';
import { useDockSpace } from './keyboard';

test('room for a docked bar follows its height, but not by a single point', async () => {
  const { result } = await renderHook(() => useDockSpace(78));
  const measure = (height: number) =>
    act(() => result.current.onLayout({ nativeEvent: { layout: { height } } } as LayoutChangeEvent));
  expect(result.current.space).toBe(78);
  const seen: number[] = [];
  for (const height of [0, 55.2, 57, 58]) {
    await measure(height);
    seen.push(result.current.space);
  }
  expect(seen).toEqual([78, 72, 72, 74]);
});
