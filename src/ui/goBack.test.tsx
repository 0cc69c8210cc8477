/*
 * Checks on a fake clock, with a mocked router, how often the ways back reach it.
 */
import { router } from 'expo-router';
import { endScreen, goBack } from './goBack';

test('a double tap on the way back leaves one screen', () => {
  jest.useFakeTimers();
  jest.spyOn(router, 'canGoBack').mockReturnValue(true);
  const back = jest.spyOn(router, 'back').mockImplementation(() => {});
  // The pauses add up, so the calls come at 0, 200 and 500 ms.
  for (const pause of [0, 200, 300]) {
    jest.advanceTimersByTime(pause);
    goBack('/');
  }
  expect(back).toHaveBeenCalledTimes(2);
  endScreen('/'); // It was gone back to, and is over.
  expect(back).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
