/*
 * Feeds the guard a press-in at 0 and then different ends, with a clock set by hand, to pin down
 * the limits of time, travel and view shift.
 */
import type { GestureResponderEvent } from 'react-native';
import { pressTapGuard } from './tapGuard';

/** A finger at (absolute, 0) on a view that starts at `view`. */
const at = (absolute: number, view = 0) =>
  ({ nativeEvent: { pageX: absolute, pageY: 0, locationX: absolute - view, locationY: 0 } }) as GestureResponderEvent;

/**
 * Carries no `locationX`, which makes the guard work out the place in the view from the press-in.
 */
const click = (absolute: number) => ({ nativeEvent: { pageX: absolute, pageY: 0 } }) as GestureResponderEvent;

// The limits themselves still count: 350 ms and 8 points pass, 351 and 8.1 don't. In `at(0, -4)`
// the finger stays put while its place in the view goes from 0 to 4, a shift of just 4.
test.each([
  ['a tap', 350, at(8), true],
  ['a long press', 351, at(0), false],
  ['a drag', 50, at(8.1), false],
  ['a click of a browser', 50, click(2), true],
  ['a click elsewhere', 50, click(9), false],
  ['a list that crept', 50, at(0, -4), true],
  ['a list that scrolled', 50, at(0, -5), false],
])('%s', (_, ms, end, counts) => {
  let now = 0;
  const tap = jest.fn();
  const { onPressIn, guard } = pressTapGuard(() => now);
  onPressIn(at(0));
  now = ms;
  guard(tap)(end, 'post');
  expect(tap.mock.calls).toEqual(counts ? [['post']] : []);
  // A screen reader's press comes without a finger.
  guard(tap)(end, 'post');
  // The first call used up the press-in, so the second goes through whatever became of the first.
  expect(tap).toHaveBeenCalledTimes(counts ? 2 : 1);
});
