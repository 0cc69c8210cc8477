/*
 * Runs the couple's room hook with the live room, the exit guard and the presence hook mocked. The
 * mocks copy the options they get into shared objects, so a test can fire `onClosed`, `onAsk` or
 * `onLeave` by hand and read whether the guard was on. The cases check that the end of a session
 * is held back while a question or another screen is in the way, and that leaving from the
 * scorecard asks nothing.
 */
import { act, renderHook } from '@testing-library/react-native';
import { router } from 'expo-router';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { createElement, type ReactNode } from 'react';
import { sheet } from '@/ui/layers/sheetQueue';
import { useCoupleRoom } from './useCoupleRoom';

/**
 * The `mock` prefix lets the hoisted `jest.mock` factories refer to these objects. Each render
 * writes its newest callbacks over the earlier ones.
 */
const mockRoom: { view: object | null; onClosed?: (frame: object) => boolean } = { view: null };
const mockExit: { active?: boolean; onAsk?: (asking: boolean) => void; onLeave?: () => void } = {};
jest.mock('@/games/rooms/useLiveRoom', () => ({
  useLiveRoom: (options: object) => ({ ...Object.assign(mockRoom, options), connected: true, offset: 0, send: () => true }),
}));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: (_kind: string, active: boolean, options: object) => Object.assign(mockExit, { active }, options) }));
jest.mock('@/games/saves/saveHooks', () => ({ useRoomPresence: () => {} }));

// `onAsk(false)` takes the question away, so the waiting news comes out. `onLeave` marks this
// phone as gone, so it never does.
test.each([
  ['stays', () => mockExit.onAsk!(false), 1],
  ['leaves too', () => mockExit.onLeave!(), 0],
])('a partner ends the evening while one is asked whether to leave: who %s hears of it as often', async (_name, answer, times) => {
  // A promise that never settles keeps the alert open, so the step to the hub behind it doesn't
  // run.
  const alert = jest.spyOn(sheet, 'alert').mockReset().mockImplementation(() => new Promise(() => {}));
  await renderHook(() => useCoupleRoom('ABC234', 'me', () => {}));
  await act(() => {
    mockExit.onAsk!(true);
    mockRoom.onClosed!({ type: 'closed', by: 'zoya' });
  });
  expect(alert).not.toHaveBeenCalled();
  await act(answer);
  expect(alert).toHaveBeenCalledTimes(times);
});

test('a partner ends the evening under a chat: one hears of it on the way back', async () => {
  const alert = jest.spyOn(sheet, 'alert').mockReset().mockImplementation(() => new Promise(() => {}));
  let shown = false;
  // `shown` is read at render time, so a change to it takes effect only with the next `rerender`.
  const wrapper = ({ children }: { children: ReactNode }) => createElement(IsFocusedContext, { value: shown }, children);
  const { rerender } = await renderHook(() => useCoupleRoom('ABC234', 'me', () => {}), { wrapper });
  await act(() => mockRoom.onClosed!({ type: 'closed', by: 'zoya' }));
  expect(alert).not.toHaveBeenCalled();
  shown = true;
  await rerender({});
  expect(alert).toHaveBeenCalledTimes(1);
});

test('the scorecard leads back to the couples’ games without a question', async () => {
  mockRoom.view = { phase: 'together', partners: ['me', 'zoya'] };
  const asked: unknown[] = [];
  // Notes the guard's state at the moment of navigation: one still active then would put its
  // question in the way.
  jest.spyOn(router, 'dismissTo').mockImplementation(() => void asked.push(mockExit.active));
  const { result } = await renderHook(() => useCoupleRoom('ABC234', 'me', () => {}));
  expect(mockExit.active).toBe(true);
  await act(() => result.current.leaveNow());
  expect(asked).toEqual([false]);
});
