/*
 * Checks when a looped animation runs and when it rests, using a small component that turns one
 * shared value. The component hands that value to the tests through a module variable, and they
 * judge movement by reading it before and after 100 ms of fake time. Flipping the focus context
 * covers the screen, and the preference store switches calm mode.
 */
import { act, render } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import { type ComponentProps, useEffect } from 'react';
import { type SharedValue, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { FocusScreen } from './activity';
import { usePrefs } from './prefs';
import { LOOP_BUDGET_MS, useLoop } from './useLoop';

const start = jest.fn();
let value: SharedValue<number>;

function Flame({ options, restart }: { options?: Parameters<typeof useLoop>[3]; restart?: number }) {
  const turn = useSharedValue(0);
  useEffect(() => {
    value = turn;
  });
  useLoop(
    () => {
      start();
      // Repeats without end, one second each way, so that rest can come from the hook alone.
      turn.set(withRepeat(withTiming(1, { duration: 1000 }), -1, true));
    },
    [turn],
    [restart],
    options,
  );
  return null;
}

/** A flame on a screen that can be covered and shown again. */
async function light(first: ComponentProps<typeof Flame> = {}) {
  let flame = first;
  const tree = (focused: boolean) => (
    <IsFocusedContext value={focused}>
      <FocusScreen>
        <Flame {...flame} />
      </FocusScreen>
    </IsFocusedContext>
  );
  const { rerender } = await render(tree(true));
  return {
    show: (focused: boolean) => rerender(tree(focused)),
    restart: (restart: number) => {
      flame = { ...flame, restart };
      return rerender(tree(true));
    },
  };
}

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * Call it away from a turning point: 50 ms before a turn the value is the same as 50 ms after it.
 */
const moves = async () => {
  const before = value.get();
  await wait(100);
  return value.get() !== before;
};

beforeEach(() => {
  jest.useFakeTimers();
  start.mockClear();
  usePrefs.setState({ reduceMotion: false });
});
afterEach(() => jest.useRealTimers());

test('it rests after its time, on a covered screen and in calm mode, and starts again on return', async () => {
  const { show } = await light();
  await wait(500);
  expect(await moves()).toBe(true);
  // By now 7600 ms have passed, more than the budget of 7000 and the 260 ms ease back to 0.
  await wait(LOOP_BUDGET_MS);
  expect([value.get(), await moves()]).toEqual([0, false]);

  await show(false);
  await show(true);
  expect(await moves()).toBe(true);
  await show(false);
  await wait(400);
  expect([value.get(), await moves()]).toEqual([0, false]);
  await show(true);

  await act(() => usePrefs.getState().setReduceMotion(true));
  await wait(400);
  // Three starts: the first showing and two returns. Calm mode adds none.
  expect([value.get(), start.mock.calls.length]).toEqual([0, 3]);
  await act(() => usePrefs.getState().setReduceMotion(false));
  expect(await moves()).toBe(true);
});

test('"forever" outlives its time, "freeze" stays where it was, a new key starts it again', async () => {
  const { show, restart } = await light({ options: { forever: true, settle: 'freeze' } });
  await wait(LOOP_BUDGET_MS + 550);
  expect(await moves()).toBe(true);
  await restart(1);
  expect(start).toHaveBeenCalledTimes(2);
  await wait(300);
  await show(false);
  const frozen = value.get();
  expect(frozen).toBeGreaterThan(0);
  expect(await moves()).toBe(false);
});
