import { sheet } from '@/ui/layers/sheetQueue';
import { startWithAll } from './startWithAll';

const seat = (id: string, ready: boolean, bot = false) => ({ id, name: id, ready, bot });
const host = seat('zoya', false);

test.each([
  ['everybody is ready', [host, seat('kabir', true), seat('bot', false, true)], undefined, true],
  ['one is not, and the host goes on', [host, seat('kabir', false), seat('meera', true)], true, true],
  ['one is not, and the host waits', [host, seat('kabir', false), seat('meera', true)], false, false],
])('the start while %s', async (_, seats, answer, starts) => {
  const confirm = jest.spyOn(sheet, 'confirm').mockReset().mockResolvedValue(answer ?? false);
  const send = jest.fn(() => true);
  await startWithAll({ room: { hostId: 'zoya', seats }, send });
  const asked = answer === undefined ? [] : [[{ title: '1 not ready yet', message: 'Start anyway?', confirmLabel: 'Start' }]];
  expect([confirm.mock.calls, send.mock.calls]).toEqual([asked, starts ? [[{ type: 'start' }]] : []]);
});
