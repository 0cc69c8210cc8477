/*
 * Checks on a fake clock that stopped time is not counted.
 */
import { createStopwatch } from './stopwatch';

test('a stopwatch counts only while it runs', () => {
  jest.useFakeTimers();
  const watch = createStopwatch(500);
  const after = (running: boolean, ms: number) => {
    watch.setRunning(running);
    jest.advanceTimersByTime(ms);
    return watch.ms();
  };
  // 500 + 100 + 100 = 700; two stopped seconds add nothing; 50 more make 750.
  expect([after(true, 100), after(true, 100), after(false, 1000), after(false, 1000), after(true, 50)]).toEqual([600, 700, 700, 700, 750]);
  jest.useRealTimers();
});
