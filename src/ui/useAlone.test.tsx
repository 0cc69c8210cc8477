/*
 * Drives the hook with work that ends only on demand, under a focus context that the test can
 * switch off.
 */
import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';
import { useAlone } from './useAlone';

test('a button works once a tap, and no more while its screen makes way for the next one', async () => {
  // The wrapper reads this as it renders, so a change needs the `rerender` below.
  let onShow = true;
  const wrapper = ({ children }: { children: ReactNode }) => <IsFocusedContext value={onShow}>{children}</IsFocusedContext>;
  const { result, rerender } = await renderHook(() => useAlone<'send'>(), { wrapper });
  let done = () => {};
  // Hands out its `resolve`, so the work stays under way until `done` is called.
  const send = jest.fn(() => new Promise<void>((resolve) => (done = resolve)));
  // `void` drops the promise; waiting for it would hang, as the work hasn't ended.
  const tap = () => act(async () => void result.current.alone(send, 'send'));
  await tap();
  await tap();
  expect([send.mock.calls.length, result.current.busy]).toEqual([1, 'send']);
  await act(async () => done());
  onShow = false;
  await rerender(undefined);
  await tap();
  // `busy` is free again, so it is the lost focus that turned the last tap away.
  expect([send.mock.calls.length, result.current.busy]).toEqual([1, false]);
});
