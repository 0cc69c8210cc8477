/*
 * Checks the order of play, warming and suspension on buses that live as long as their modules, so
 * state would leak from one test to the next without the cleanup below. One subscription counts
 * the notices for the whole file, and `noticesOf` counts those of a single step.
 */
import { embedBus } from '../embeds/embedBus';
import { videoBus } from './videoBus';

const state = () => [videoBus.active, videoBus.warmId];
let notices = 0;
videoBus.subscribe(() => {
  notices += 1;
});
const noticesOf = (act: () => void) => {
  notices = 0;
  act();
  return notices;
};

// Suspending empties both the active and the warm slot, and resuming takes the suspension back.
// Saved times stay.
afterEach(() => {
  videoBus.suspend();
  videoBus.resume();
});

test('the warm video becomes the active one in one step, and stopping it leaves the next one warm', () => {
  videoBus.warm('a');
  // One notice proves that 'a' leaves the warm slot and becomes active together; listeners see no
  // state in between.
  expect(noticesOf(() => videoBus.play('a'))).toBe(1);
  expect(state()).toEqual(['a', null]);
  expect(noticesOf(() => videoBus.play('a'))).toBe(0);
  videoBus.warm('b');
  expect(noticesOf(() => videoBus.warm('b'))).toBe(0);
  videoBus.stop('x');
  videoBus.stop('a');
  expect(state()).toEqual([null, 'b']);
  videoBus.play('c');
  // Warming the active video empties the warm slot, which still held 'b'.
  videoBus.warm('c');
  expect(state()).toEqual(['c', null]);
});

test('nothing plays or warms until the last viewer has closed', () => {
  videoBus.play('a');
  videoBus.warm('b');
  // The active slot is emptied before the warm one, with a notice for each.
  expect(noticesOf(() => videoBus.suspend())).toBe(2);
  videoBus.suspend();
  videoBus.resume();
  videoBus.play('a');
  videoBus.warm('b');
  expect(state()).toEqual([null, null]);
  const heard = jest.fn();
  const stop = videoBus.onSuspendChange(heard);
  videoBus.resume();
  // The count is already 0 here and stays there, yet listeners are still told, hence two calls.
  videoBus.resume();
  stop();
  expect(heard).toHaveBeenCalledTimes(2);
  expect([videoBus.suspended, ...state()]).toEqual([false, null, null]);
});

test('remembers where the latest fifty videos stopped', () => {
  videoBus.saveTime('0', 9);
  for (let i = 1; i < 50; i++) videoBus.saveTime(String(i), 9);
  // Saving again changes the value but not the place in the Map, so '0' is still the oldest when
  // 'new' arrives as the fifty-first.
  videoBus.saveTime('0', 12);
  expect(videoBus.timeOf('0')).toBe(12);
  videoBus.saveTime('new', 9);
  expect([videoBus.timeOf('0'), videoBus.timeOf('1')]).toEqual([0, 9]);
  // Only times above 0.5 are kept; 0.5 itself deletes the entry.
  videoBus.saveTime('1', 0.5);
  expect(videoBus.timeOf('1')).toBe(0);
});

test('web players take turns, and hold back inline videos while one plays', () => {
  embedBus.start('a');
  embedBus.start('b');
  embedBus.stop('a');
  expect([embedBus.current, videoBus.suspended]).toEqual(['b', true]);
  embedBus.stopAll();
  expect([embedBus.current, videoBus.suspended]).toEqual([null, false]);
});
