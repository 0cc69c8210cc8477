import { act, renderHook } from '@testing-library/react-native';
import { useRoomSettings } from './useRoomSettings';

test('two quick taps both count, and in the end the room has the last word', async () => {
  jest.useFakeTimers();
  const send = jest.fn();
  const { result } = await renderHook(() => useRoomSettings({ packs: ['office'], rounds: 8 }, send));
  const add = (pack: string) => result.current.change(({ packs }) => ({ packs: [...packs, pack] }));
  await act(() => {
    add('india');
    add('college');
  });
  expect(send).toHaveBeenLastCalledWith({ type: 'settings', packs: ['office', 'india', 'college'], rounds: 8 });
  expect(result.current.settings.packs).toEqual(['office', 'india', 'college']);
  await act(() => jest.advanceTimersByTime(5000));
  expect(result.current.settings.packs).toEqual(['office']);
});
