/*
 * Checks that the hardware back button moves the form one step back while its screen has focus and
 * does nothing once focus is gone.
 */
import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { createElement, type ReactNode } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { usePlanForm } from './usePlanForm';

test('the back button is the form’s own only while the form is on show', async () => {
  // The wrapper reads this variable at each render, so a new value takes effect only after
  // rerender.
  let focused = true;
  const wrapper = ({ children }: { children: ReactNode }) => createElement(IsFocusedContext, { value: focused }, children);
  const { result, rerender } = await renderHook(() => usePlanForm({ scrollUp: () => {}, onDoneBack: () => {} }), { wrapper });
  const back = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await act(() => result.current.goTo(2));
  await back();
  expect(result.current.step).toBe(1);

  focused = false;
  await rerender(undefined);
  await back();
  expect(result.current.step).toBe(1);
});
