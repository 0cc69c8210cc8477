/*
 * Tests the moving parts of the kit by stepping a fake clock and reading the animated styles at
 * chosen moments. The helpers fetch one part of a transform and let time pass inside act, so that
 * React and the animations settle before the next check. The comfort setting lives in a store
 * shared by all tests, which is why it is put back after each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { getAnimatedStyle } from 'react-native-reanimated';
import type { TestInstance } from 'test-renderer';
import { haptic } from './touch/haptic';
import { Odometer } from './Odometer';
import { Pop } from './Pop';
import { Shimmer, SkeletonTone } from './Shimmer';
import { Ticker } from './Ticker';
import { TiltPress } from './touch/TiltPress';
import { useThemePref } from './theme';

beforeEach(() => jest.useFakeTimers());
afterEach(async () => {
  jest.useRealTimers();
  await act(() => useThemePref.getState().setComfort(false));
});
/** One part of the transform of the animated view right around an element. */
function moved(inside: TestInstance, part: string): number {
  // The transform is an array of objects with one key each, so the part has to be searched for.
  // The element must sit directly inside the animated view, and a part that isn't there makes the
  // helper throw rather than return a number.
  const { transform } = (getAnimatedStyle as unknown as (view: unknown) => { transform: Record<string, number>[] })(inside.parent);
  return transform.find((each) => part in each)![part]!;
}
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test.each([
  [-3, '0'],
  [Number.NaN, '0'],
  [Number.POSITIVE_INFINITY, '0'],
  [12.9, '12'],
])('an odometer at %d says %s', async (value, spoken) => {
  // Negative and non-finite values are spoken as 0, and a fraction is cut off rather than rounded:
  // 12.9 becomes 12.
  await render(<Odometer value={value} prefix="₹" />);
  expect(screen.getByLabelText(`₹${spoken}`)).toBeTruthy();
});

test('only the digits that changed roll, and a longer number starts in place', async () => {
  // Every digit column holds a 0 of its own, hidden from accessibility, so this finds one element
  // per column, from left to right. At size 100 a column stands 142 higher for each step: 1 is at
  // -142, 3 at -426.
  const offsets = () => screen.getAllByText('0', { includeHiddenElements: true }).map((zero) => moved(zero, 'translateY'));
  const view = await render(<Odometer value={123} size={100} />);
  expect(offsets()).toEqual([-142, -284, -426]);
  await view.rerender(<Odometer value={124} size={100} />);
  await pass(60);
  expect(offsets().slice(0, 2)).toEqual([-142, -284]);
  // After 60 ms the last column is still on its way, past the 3 at -426 and short of the 4 at
  // -568.
  expect(offsets()[2]).toBeLessThan(-426);
  expect(offsets()[2]).toBeGreaterThan(-568);
  await view.rerender(<Odometer value={1240} size={100} />);
  // The added digit changes the number of columns, and all stand at their goal without any time
  // passing. The last is -0 because toEqual tells it from 0.
  expect(offsets()).toEqual([-142, -284, -568, -0]);
});

// Each row holds the end of the title, the props, and the expected numbers of presses and haptic
// taps. Switching haptics off must not cost the press, while disabling stops both.
test.each([
  ['', {}, 1, 1],
  [' without haptics', { haptics: false }, 1, 0],
  [' that is disabled', { disabled: true }, 0, 0],
])('a press on a card%s', async (_, props, presses, taps) => {
  const tap = jest.spyOn(haptic, 'tap').mockImplementation(() => {});
  const onPress = jest.fn();
  await render(
    <GestureHandlerRootView>
      <TiltPress {...props} onPress={onPress}>
        <Text>Snake</Text>
      </TiltPress>
    </GestureHandlerRootView>,
  );
  await fireEvent.press(screen.getByText('Snake'));
  expect([onPress, tap].map((fn) => fn.mock.calls.length)).toEqual([presses, taps]);
  tap.mockRestore();
});

test.each([false, true])('a trigger pops once, but not on mount; comfort layout: %s', async (comfort) => {
  useThemePref.getState().setComfort(comfort);
  const app = (trigger: number) => (
    <Pop trigger={trigger}>
      <View testID="inside" />
    </Pop>
  );
  const scale = () => moved(screen.getByTestId('inside'), 'scale');
  const view = await render(app(1));
  await pass(50);
  expect(scale()).toBe(1);
  await view.rerender(app(2));
  await pass(100);
  // Covers both rows: above 1 in the normal layout, and not above 1 in the comfort layout.
  expect(scale() > 1).toBe(!comfort);
  await pass(300);
  expect(scale()).toBe(1);
});

test('a count changes at once, and rises only outside the comfort layout', async () => {
  // Looks the text up anew at each call, since it changes from 1.2k to 1.4k along the way; the k
  // is common to all of them.
  const offset = () => moved(screen.getByText(/k/), 'translateY');
  const view = await render(<Ticker value={1200} />);
  await view.rerender(<Ticker value={1300} />);
  expect(screen.getByText('1.3k')).toBeTruthy();
  await pass(50);
  expect(offset()).toBeGreaterThan(0);
  // Gives the first rise time to end, so that the offset of 0 checked below isn't mixed up with
  // what is left of it.
  await pass(300);
  await act(() => useThemePref.getState().setComfort(true));
  await view.rerender(<Ticker value={1400} />);
  expect(screen.getByText('1.4k')).toBeTruthy();
  expect(offset()).toBe(0);
});

test('a placeholder takes its own tone first, then that of its surroundings', async () => {
  await render(
    <SkeletonTone tone="dark">
      <Shimmer />
      <Shimmer tone="light" />
    </SkeletonTone>,
  );
  // Children may also be strings, which have no props; the type check rules them out. The colours
  // come in render order: first the block that inherits dark, then the one with its own light
  // tone.
  const fills = screen.container.children.map((block) => typeof block !== 'string' && StyleSheet.flatten(block.props.style).backgroundColor);
  expect(fills).toEqual(['rgba(255,255,255,0.06)', '#F0E5E1']);
});
