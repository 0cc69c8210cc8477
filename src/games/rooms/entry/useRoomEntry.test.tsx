import { act, renderHook } from '@testing-library/react-native';
import { navigationRef } from 'expo-router/build/global-state/navigationRef';
import { useRoomEntry } from './useRoomEntry';

const mockReplace = jest.fn();
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), router: { replace: (href: string) => mockReplace(href) } }));

test.each([
  ['waits in its lobby is taken there', 'lobby', [['/guess/ABCDEF']]],
  ['has gone elsewhere stays there', 'chat', []],
])('a room opens: whoever %s', async (_, screen, led) => {
  mockReplace.mockClear();
  const show = (key: string) => (navigationRef.current = { getCurrentRoute: () => ({ key }), getRootState() {} } as unknown as typeof navigationRef.current);
  show('lobby');
  const { result } = await renderHook(() => useRoomEntry('guess'));
  let opened!: (room: { code: string }) => void;
  await act(async () => void result.current.create(() => new Promise((resolve) => (opened = resolve))));
  show(screen);
  await act(async () => opened({ code: 'ABCDEF' }));
  expect(mockReplace.mock.calls).toEqual(led);
});
