/*
 * Drives pushOnce with a hand-set performance clock and fake timers, counting the pushes that
 * reach the mocked router.
 */
import { pushOnce } from './pushOnce';

const mockPush = jest.fn();
jest.mock('expo-router', () => ({ router: { push: (href: string) => mockPush(href) } }));

test('a second tap opens no second screen, however late a busy phone hears it', () => {
  jest.useFakeTimers({ doNotFake: ['performance'] });
  const clock = jest.spyOn(performance, 'now');
  const tapAt = (ms: number) => {
    clock.mockReturnValue(ms);
    pushOnce('/post/1');
    return mockPush.mock.calls.length;
  };
  // The screen takes two seconds to draw; meanwhile no timer runs.
  expect([tapAt(1000), tapAt(3000)]).toEqual([1, 1]);
  // The 50 ms timer runs while the clock still reads 3000, so 3200 is 200 ms later and refused,
  // 4000 is 1000 ms later and opens.
  jest.runAllTimers();
  expect([tapAt(3200), tapAt(4000)]).toEqual([1, 2]);
  jest.restoreAllMocks();
  jest.useRealTimers();
});
