import { act, render } from '@testing-library/react-native';
import { ActivePage } from '@/ui/activity';
import { setSfxImpl } from '@/ui/sound/sfx';
import { Countdown } from './Countdown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [true, ['countdown', 'countdown', 'whoosh']],
  [false, []],
])('a match starts on time; whether it is on show (%s) it is heard as %j', async (active, sounds) => {
  const heard: string[] = [];
  setSfxImpl({ play: (name) => void heard.push(name) });
  const go = jest.fn();
  await render(
    <ActivePage active={active}>
      <Countdown to={Date.now() + 2000} onGo={go} />
    </ActivePage>,
  );
  await act(() => jest.advanceTimersByTime(2500));
  expect([go.mock.calls.length, heard]).toEqual([1, sounds]);
});
