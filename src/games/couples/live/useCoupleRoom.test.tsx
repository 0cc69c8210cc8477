import { act, renderHook } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { createElement, type ReactNode } from 'react';
import { sheet } from '@/ui/layers/sheetQueue';
import { useCoupleRoom } from './useCoupleRoom';

const mockRoom: { onClosed?: (frame: object) => boolean } = {};
const mockExit: { onAsk?: (asking: boolean) => void; onLeave?: () => void } = {};
jest.mock('@/games/rooms/useLiveRoom', () => ({
  useLiveRoom: (options: object) => ({ ...Object.assign(mockRoom, options), view: null, connected: true, offset: 0, send: () => true }),
}));
jest.mock('@/games/rooms/exit/useGameExitGuard', () => ({ useGameExitGuard: (_kind: string, _active: boolean, options: object) => Object.assign(mockExit, options) }));
jest.mock('@/games/saves/saveHooks', () => ({ useRoomPresence: () => {} }));

test.each([
  ['stays', () => mockExit.onAsk!(false), 1],
  ['leaves too', () => mockExit.onLeave!(), 0],
])('a partner ends the evening while one is asked whether to leave: who %s hears of it as often', async (_name, answer, times) => {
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
  const wrapper = ({ children }: { children: ReactNode }) => createElement(IsFocusedContext, { value: shown }, children);
  const { rerender } = await renderHook(() => useCoupleRoom('ABC234', 'me', () => {}), { wrapper });
  await act(() => mockRoom.onClosed!({ type: 'closed', by: 'zoya' }));
  expect(alert).not.toHaveBeenCalled();
  shown = true;
  await rerender({});
  expect(alert).toHaveBeenCalledTimes(1);
});
