/*
 * Checks the verdicts on single samples and the listeners that hear them change.
 */
import { createNetTracker, getNetHealth, setNetHealth, subscribeNetHealth } from './netHealth';

/**
 * 3500 ms lies between the limits of 3000 and 6000, so one such answer is still 'ok' and only a
 * second within 20 s makes 'slow'.
 */
const slow = (now: number) => ({ ms: 3500, now, outcome: 'ok' as const });

test.each([
  ['two slow answers within 20 s', [slow(0), slow(10_000)], ['ok', 'slow']],
  ['two slow answers far apart', [slow(0), slow(25_000)], ['ok', 'ok']],
  ['one very slow answer, then a quick one', [{ ...slow(0), ms: 7000 }, { ...slow(1), ms: 200 }], ['slow', 'ok']],
  ['no answer at all', [{ ...slow(0), outcome: 'error' as const }, slow(1)], ['offline', 'ok']],
])('%s', (_name, samples, verdicts) => {
  // The tracker is made once per row, so its samples share one memory.
  expect(samples.map(createNetTracker())).toEqual(verdicts);
});

test('listeners hear changes only', () => {
  const heard: string[] = [];
  const release = subscribeNetHealth((health) => heard.push(health));
  setNetHealth('slow');
  setNetHealth('slow');
  release();
  setNetHealth('ok');
  expect(heard).toEqual(['slow']);
  expect(getNetHealth()).toBe('ok');
});
