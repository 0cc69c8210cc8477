import { toast, useToasts } from '@/ui/layers/toastStore';
import { createCompanyWatch } from './companyWatch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const me = { id: 'me', online: true };
const [here, away] = [{ id: 'bir', online: true }, { id: 'bir', online: false }];

test.each([
  ['reloads', [[me, here], [me, away], 1000, [me, here], 9000], 0],
  ['is away for good, and then gone', [[me, here], [me, away], 9000, [me, away], 9000, 'final', [me]], 2],
  ['leaves', [[me, here], 'final', [me]], 1],
  ['leaves, and a third one watched', [[me, here], 'final', [me, { id: 'meher', online: true, watching: true }]], 0],
  ['leaves the result', [[me, here], 'final', [me, here], [me]], 0],
  ['was only watched', [[here], [away], 9000, 'final', []], 0],
])('when the other one %s', (_name, steps, told) => {
  const tell = jest.fn();
  const watch = createCompanyWatch('/live/guess/ABCDEF', tell, jest.fn());
  let phase = 'question';
  for (const step of steps) {
    if (typeof step === 'number') jest.advanceTimersByTime(step);
    else if (typeof step === 'string') phase = step;
    else watch.look({ phase, players: step }, 'me');
  }
  expect(tell).toHaveBeenCalledTimes(told);
});

test('two who are left of three read why their match ends', () => {
  const tell = jest.fn();
  const watch = createCompanyWatch('/live/party/ABCDEF', tell, jest.fn());
  const look = (phase: string, ...players: object[]) => watch.look({ phase, players, minPlayers: 3 }, 'me');
  look('clue', me, here, { id: 'meher', online: true });
  look('final', me, here);
  look('final', me, here);
  expect(tell.mock.calls).toEqual([['Too few are left to play, so the game ends here.', '👋']]);
});

test('a couple hears of a silent phone from its own screen alone', () => {
  const tell = jest.fn();
  const watch = createCompanyWatch('/live/couples/ABCDEF', tell, jest.fn());
  for (const other of [here, away]) watch.look({ game: 'thisthat', phase: 'together', players: [me, other] }, 'me');
  jest.advanceTimersByTime(9000);
  expect(tell).not.toHaveBeenCalled();
});

test('nothing that was said of a room follows into the next one', () => {
  const watch = createCompanyWatch('/live/party/ABCDEF', toast.info, toast.drop);
  for (const [phase, players] of [['clue', [me, here]], ['final', [me]]] as const) watch.look({ phase, players }, 'me');
  toast.info('Zoya is here');
  watch.stop();
  expect(useToasts.getState().list.map(({ text }) => text)).toEqual(['Zoya is here']);
});
