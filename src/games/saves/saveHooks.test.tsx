/*
 * Runs the save hooks with fake timers against the real store and room state, to check when they
 * write, pause and report. Storage is emptied before each test, while module state such as the
 * current room lives on, so a test has to unmount what it opened.
 */
import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { createElement, type ReactNode } from 'react';
import { nextSessionEpoch } from '@/core/session/epoch';
import { storage } from '@/platform/storage';
import { useAboveAll } from '@/ui/layers/overlay';
import { onRoomOnScreen } from './roomOnScreen';
import { useAutoSave, useResumePause, useRoomPresence } from './saveHooks';
import { activeRoom, readSnapshot } from './saveStore';

const meta = { route: '/brain/pattern', title: 'Pattern Pro' };
/**
 * Wrapped in an async `act`, so that state updates set off by the timers are finished before the
 * next check.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const saved = () => readSnapshot('a')?.state;

beforeEach(() => {
  jest.useFakeTimers();
  storage.clear();
});
afterEach(() => jest.useRealTimers());

test('a game is saved now and then, at once when it ends or its screen closes, and never for somebody else', async () => {
  const game = await renderHook(({ state }: { state: unknown }) => useAutoSave('a', meta, state), { initialProps: { state: 0 as unknown } });
  const seen = new Set();
  // Twenty changes, 100 ms apart, against a delay of 800 ms. The timer is not restarted by later
  // changes, so it fires at 800 and 1600 ms, and the values seen are undefined, 8 and 16.
  for (let n = 1; n <= 20; n += 1) {
    await game.rerender({ state: n });
    await pass(100);
    seen.add(saved());
  }
  expect(seen.size).toBeLessThanOrEqual(3);
  // Null skips the delay and removes the snapshot at once.
  await game.rerender({ state: null });
  expect(readSnapshot('a')).toBeNull();
  await game.rerender({ state: 'last' });
  // Closes before the delay is over, so the value can only come from the flush on unmount.
  await game.unmount();
  expect(saved()).toBe('last');

  storage.clear();
  const left = await renderHook(() => useAutoSave('a', meta, 'mine'));
  // A new session begins while the screen is still open; its closing flush must then write
  // nothing.
  nextSessionEpoch();
  await left.unmount();
  expect(readSnapshot('a')).toBeNull();
});

test('a game pauses when another screen comes before it, and waits there for its player', async () => {
  let focused = true;
  const wrapper = ({ children }: { children: ReactNode }) => createElement(IsFocusedContext, { value: focused }, children);
  const { result, rerender } = await renderHook(({ plays }: { plays: boolean }) => useResumePause(plays)[0], { wrapper, initialProps: { plays: false } });
  const show = async (now: boolean, plays: boolean) => {
    // The wrapper reads `focused` when it renders, so it has to be set before the rerender.
    focused = now;
    await rerender({ plays });
    return result.current;
  };
  // Being covered counts only while playing, and coming back to the front does not end the pause.
  expect([await show(false, false), await show(true, true), await show(false, true), await show(true, true)]).toEqual([false, false, true, true]);
});

test('a game pauses while somebody calls, and still waits once they have hung up', async () => {
  const game = await renderHook(() => useResumePause(true)[0]);
  expect(game.result.current).toBe(false);
  const ring = await renderHook(useAboveAll);
  expect(game.result.current).toBe(true);
  // Hanging up uncovers the screen, but only the screen itself may lift the pause.
  await ring.unmount();
  expect(game.result.current).toBe(true);
});

test('the phone remembers a room while it is on screen, and tells how it was left', async () => {
  const heard: unknown[] = [];
  // Notes the code on entering and the reason on leaving, so one list shows the order of both.
  const release = onRoomOnScreen((room, reason) => heard.push(room?.code ?? reason));
  const visit = (code: string, active = true, title = 'Ludo') => ({ code, active, title });
  const room = await renderHook(({ code, active, title }: ReturnType<typeof visit>) => useRoomPresence('ludo', code, title, active, '🎲'), { initialProps: visit('AB2CDE') });
  expect(activeRoom()?.code).toBe('AB2CDE');
  // Another code on the same screen counts as having left the first room.
  await room.rerender(visit('ZZ2ZZZ'));
  // The same code, still mounted but no longer active, means that the room has ended.
  await room.rerender(visit('ZZ2ZZZ', false));
  expect(activeRoom()).toBeNull();
  await room.rerender(visit('ZZ2ZZZ'));
  // Unmounting while active is reported as left, not as ended.
  await room.unmount();
  expect(heard).toEqual(['AB2CDE', 'left', 'ZZ2ZZZ', 'ended', 'ZZ2ZZZ', 'left']);
  release();
});
