/*
 * Checks how many bursts may be alive at once, and how many pieces a window burst throws for a
 * given seed.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { useReactionBurst } from './ReactionBurst';
import { burstCount, useWindowBurst } from './WindowBurst';

/**
 * Reads the bursts from the element's props without rendering them, so no animation runs that
 * could end one. No node counts as no bursts.
 */
const alive = (node: ReactElement | null) => (node as ReactElement<{ children: ReactElement[] }> | null)?.props.children ?? [];

test('the oldest sticker makes way, and a burst without a kind is love', async () => {
  const { result } = await renderHook(() => useReactionBurst());
  for (let i = 0; i < 4; i++) await act(() => result.current.fire(i, 0));
  const bursts = alive(result.current.node).map(({ props }) => (props as { b: { x: number; r: string } }).b);
  expect(bursts).toMatchObject([{ x: 1, r: 'love' }, { x: 2 }, { x: 3 }]);
});

test('two bursts at most fill the window', async () => {
  const { result } = await renderHook(() => useWindowBurst());
  expect([result.current.active, result.current.node]).toEqual([false, null]);
  for (let i = 0; i < 3; i++) await act(() => result.current.fire(0, 0, { emoji: '🔥' }));
  expect([result.current.active, alive(result.current.node).length]).toEqual([true, 2]);
});

test.each([[0, 8], [6, 14], [7, 8], [8.9, 9], [-8.5, 10]])('the seed %p throws %p pieces', (seed, count) =>
  expect(burstCount(seed)).toBe(count),
);
