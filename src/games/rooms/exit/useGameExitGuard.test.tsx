import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { createElement, type ReactNode } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { sheet } from '@/ui/layers/sheetQueue';
import { useGameExitGuard } from './useGameExitGuard';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useNavigationContainerRef: () => ({}), usePreventRemove: () => {} }));

test('the back key asks about a game only while that game is in front', async () => {
  const choose = jest.spyOn(sheet, 'choose').mockResolvedValue('continue');
  let shown = false;
  const wrapper = ({ children }: { children: ReactNode }) => createElement(IsFocusedContext, { value: shown }, children);
  const { rerender } = await renderHook(() => useGameExitGuard('fresh', true), { wrapper });
  const pressBack = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  await pressBack();
  expect(choose).not.toHaveBeenCalled();
  shown = true;
  await rerender({});
  await pressBack();
  expect(choose).toHaveBeenCalledTimes(1);
});
