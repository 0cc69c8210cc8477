import { act, renderHook } from '@testing-library/react-native';
import { sheet, useSheetQueue } from '@/ui/layers/sheetQueue';
import { useStartWithAll } from './useStartWithAll';

const seat = (id: string, ready: boolean, bot = false) => ({ id, name: id, ready, bot });
const host = seat('zoya', false);

test.each([
  ['everybody is ready', [host, seat('kabir', true), seat('bot', false, true)], undefined, true],
  ['one is not, and the host goes on', [host, seat('kabir', false), seat('meera', true)], true, true],
  ['one is not, and the host waits', [host, seat('kabir', false), seat('meera', true)], false, false],
])('the start while %s', async (_, seats, answer, starts) => {
  const confirm = jest.spyOn(sheet, 'confirm').mockResolvedValue(answer ?? false);
  const send = jest.fn(() => true);
  const { result } = await renderHook(() => useStartWithAll({ room: { hostId: 'zoya', seats }, send }));
  await result.current();
  const asked = answer === undefined ? [] : [[{ title: '1 not ready yet', message: 'Start anyway?', confirmLabel: 'Start' }]];
  expect([confirm.mock.calls, send.mock.calls]).toEqual([asked, starts ? [[{ type: 'start' }]] : []]);
  confirm.mockRestore();
});

test('the question goes once the last one is ready', async () => {
  const send = jest.fn(() => true);
  const room = (ready: boolean) => ({ room: { hostId: 'zoya', seats: [host, seat('kabir', ready)] }, send });
  const { result, rerender } = await renderHook(useStartWithAll, { initialProps: room(false) });
  const started = result.current();
  expect(useSheetQueue.getState().requests).toHaveLength(1);
  await act(() => rerender(room(true)));
  await started;
  expect([useSheetQueue.getState().requests, send.mock.calls]).toEqual([[], []]);
});
