import { act, renderHook } from '@testing-library/react-native';
import { useRoomEntry } from './useRoomEntry';

const mockReplace = jest.fn();
jest.mock('expo-router', () => ({ router: { replace: (href: string) => mockReplace(href) } }));

test('a room that opens after one has left the lobby pulls nobody back', async () => {
  for (const leaves of [false, true]) {
    mockReplace.mockClear();
    const { result, unmount } = await renderHook(() => useRoomEntry('guess'));
    let opened!: (room: { code: string }) => void;
    await act(async () => void result.current.create(() => new Promise((resolve) => (opened = resolve))));
    if (leaves) await unmount();
    await act(async () => opened({ code: 'ABCDEF' }));
    expect(mockReplace.mock.calls).toEqual(leaves ? [] : [['/guess/ABCDEF']]);
  }
});
