import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { createElement, Fragment, type ReactNode } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { forgetRoom, rememberRoom } from '@/games/saves/saveStore';
import { leaveRunningGames } from '@/nav/runningGames';
import { OverlayModal } from '@/ui/layers/overlay';
import { sheet, useSheetQueue } from '@/ui/layers/sheetQueue';
import { roomBegins } from './roomEnded';
import { useGameExitGuard } from './useGameExitGuard';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useNavigationContainerRef: () => mockContainer, usePreventRemove: (...asked: unknown[]) => mockPrevent(...asked) }));
const mockPrevent = jest.fn();
const mockContainer = { dispatch: jest.fn() };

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

test('a chat that was open when the game began closes first', async () => {
  const choose = jest.spyOn(sheet, 'choose').mockResolvedValue('continue');
  choose.mockClear();
  const close = jest.fn();
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Fragment, null, createElement(OverlayModal, { onRequestClose: close }), children);
  const { rerender } = await renderHook(({ playing }: { playing: boolean }) => useGameExitGuard('room', playing), { wrapper, initialProps: { playing: false } });
  await rerender({ playing: true });
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(close).toHaveBeenCalledTimes(1);
  expect(choose).not.toHaveBeenCalled();
});

test('a puzzle of the day is no longer kept for later once its day has ended', async () => {
  const choose = jest.spyOn(sheet, 'choose').mockResolvedValue('continue');
  choose.mockClear();
  const { result, rerender } = await renderHook(({ savedUntil }: { savedUntil: number }) => useGameExitGuard('saved', true, { savedUntil }), {
    initialProps: { savedUntil: Date.now() + 60_000 },
  });
  await act(async () => result.current());
  await rerender({ savedUntil: Date.now() - 1 });
  await act(async () => result.current());
  expect(choose.mock.calls.map(([{ message }]) => message)).toEqual(['Save it for later, or start fresh next time.', 'This round won’t be kept.']);
});

test('a room that lies below asks to be left from a chat, and no longer once its player sits in another room', async () => {
  let shown = true;
  const wrapper = ({ children }: { children: ReactNode }) => createElement(IsFocusedContext, { value: shown }, children);
  const { rerender } = await renderHook(() => useGameExitGuard('room', true), { wrapper });
  const asks = () => mockPrevent.mock.lastCall?.[0];
  await act(async () => roomBegins('/live/bingo/ABCDEF'));
  shown = false;
  await rerender({});
  expect(asks()).toBe(true);
  await act(async () => roomBegins('/live/chits/GHJKLM'));
  expect(asks()).toBe(false);
  shown = true;
  await rerender({});
  expect(asks()).toBe(true);
});

test('whoever goes on to another game from a page over the running one is asked first', async () => {
  const choose = jest.spyOn(sheet, 'choose').mockResolvedValueOnce('continue').mockResolvedValueOnce('leave');
  choose.mockClear();
  rememberRoom('ludo', 'ABCDEF', 'Ludo');
  const wrapper = ({ children }: { children: ReactNode }) => createElement(IsFocusedContext, { value: false }, children);
  await renderHook(() => useGameExitGuard('room', true), { wrapper });
  const goOn = async () => {
    const answer = leaveRunningGames();
    await act(async () => {});
    return answer;
  };
  expect([await goOn(), await goOn(), await goOn()]).toEqual([false, true, true]);
  expect(choose.mock.calls.map(([{ title }]) => title)).toEqual(['Leave Ludo?', 'Leave Ludo?']);
  forgetRoom();
});

test('a game that ends while its player is asked about leaving takes the question back and lets them go on', async () => {
  jest.restoreAllMocks();
  const { rerender } = await renderHook(({ playing }: { playing: boolean }) => useGameExitGuard('room', playing), { initialProps: { playing: true } });
  const goesOn = leaveRunningGames();
  expect(useSheetQueue.getState().requests).toHaveLength(1);
  await rerender({ playing: false });
  expect(useSheetQueue.getState().requests).toEqual([]);
  expect(await goesOn).toBe(true);
});

test('whoever had joined another game as this one ended gets there, and whoever was on the way back sees the result', async () => {
  for (const type of ['GO_BACK', 'REPLACE']) {
    const { rerender } = await renderHook(({ playing }: { playing: boolean }) => useGameExitGuard('room', playing), { initialProps: { playing: true } });
    await act(async () => mockPrevent.mock.lastCall[1]({ data: { action: { type } } }));
    await rerender({ playing: false });
    expect(useSheetQueue.getState().requests).toEqual([]);
  }
  expect(mockContainer.dispatch.mock.calls).toEqual([[{ type: 'REPLACE' }]]);
});

test('whoever follows their friends to the next game doesn’t read that those continue here', async () => {
  const choose = jest.spyOn(sheet, 'choose').mockResolvedValue('continue');
  await renderHook(() => useGameExitGuard('room', true));
  for (const type of ['REPLACE', 'GO_BACK']) await act(async () => mockPrevent.mock.lastCall[1]({ data: { action: { type } } }));
  await act(async () => void leaveRunningGames());
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  const [onward, back] = ['You’ll leave this game for the next one.', 'Your friends will continue without you.'];
  expect(choose.mock.calls.map(([{ message }]) => message)).toEqual([onward, back, onward, back]);
});
