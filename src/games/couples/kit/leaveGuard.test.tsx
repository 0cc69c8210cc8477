/*
 * Calls `endNow` again after 200 ms, when the first leave (60 ms) has run but repeats are still
 * ignored (800 ms).
 */
import { router } from 'expo-router';
import { endNow } from './leaveGuard';

test('a safe word that is pressed twice leaves one screen', () => {
  jest.useFakeTimers();
  jest.spyOn(router, 'canGoBack').mockReturnValue(true);
  const back = jest.spyOn(router, 'back').mockReturnValue();
  endNow();
  jest.advanceTimersByTime(200);
  endNow();
  jest.advanceTimersByTime(1000);
  expect(back).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
