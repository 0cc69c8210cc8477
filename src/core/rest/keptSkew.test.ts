/*
 * Checks that a clock correction outlives a restart, which is played by loading the modules anew
 * over the same storage.
 */
import { storage } from '@/platform/storage';
import { DAY_MS } from '../time';

/** As after a start of the app: only what was stored is left. */
function started() {
  // The reset drops the skew held in memory. Handing the same storage object to the new modules
  // keeps what was written, and both requires then share one fresh serverClock.
  jest.resetModules();
  jest.doMock('@/platform/storage', () => ({ storage }));
  const { keepSkew } = require('./keptSkew') as typeof import('./keptSkew');
  keepSkew();
  return require('../serverClock') as typeof import('../serverClock');
}

test('a phone that is a day ahead begins with the right day after its next start, and hears when its clock is mended', () => {
  const now = Date.now();
  started().hearServerTime(new Date(now - DAY_MS).toISOString());

  const { hearServerTime, onSkew, serverNow } = started();
  expect(Math.abs(serverNow() - (now - DAY_MS))).toBeLessThan(5000);
  const heard = jest.fn();
  onSkew(heard);
  for (let answer = 0; answer < 2; answer++) hearServerTime(new Date().toISOString());
  expect(heard).toHaveBeenCalledTimes(1);
  expect(Math.abs(serverNow() - Date.now())).toBeLessThan(5000);
});
