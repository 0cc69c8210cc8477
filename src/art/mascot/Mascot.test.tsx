/*
 * Checks the mascots' motion by reading animated styles while fake timers run. A pose is taken
 * before and after some time, and a difference between the two counts as movement. Screen focus
 * comes from a context value and calm mode from the preferences store, so a test can switch either
 * of them half-way. The last test leaves motion aside and looks at the labels of the neighbouring
 * artwork.
 */
import { act, render, screen } from '@testing-library/react-native';
import { IsFocusedContext } from 'expo-router/build/react-navigation/core/useIsFocused';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { usePrefs } from '@/ui/prefs';
import { LOOP_BUDGET_MS } from '@/ui/useLoop';
import { BrandLogo } from '../BrandLogo';
import { LiveMascot } from './LiveMascot';
import { MarkPulse } from '../MarkPulse';
import { Mascot } from './Mascot';
import { VerifiedBadge } from '../VerifiedBadge';

type Pose = { opacity: number; transform: Record<string, number | string>[] };
const poseOf = getAnimatedStyle as unknown as (view: unknown) => Pose;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * The test id sits on the child, while the pose is on the animated view around it, hence the
 * parent.
 */
const styleOf = (id: string) => poseOf(screen.getByTestId(id, { includeHiddenElements: true }).parent);

/**
 * The key lets a mascot keep its state when the list around it changes.
 */
const live = (id: string) => (
  <LiveMascot key={id} size={120} mood="wave">
    <View testID={id} />
  </LiveMascot>
);

/** Whether the pose changes while half a second passes. */
async function moves(id: string): Promise<boolean> {
  const before = JSON.stringify(styleOf(id));
  await wait(500);
  return JSON.stringify(styleOf(id)) !== before;
}

const onScreen = (focused: boolean, children: ReactNode) => <IsFocusedContext value={focused}>{children}</IsFocusedContext>;

beforeEach(() => {
  jest.useFakeTimers();
  // The store outlives a test, and the calm mode test leaves it switched on.
  usePrefs.setState({ reduceMotion: false });
});

test('a mascot lives for a while after its screen comes up, and again when one returns', async () => {
  const { rerender } = await render(onScreen(true, live('a')));
  expect(await moves('a')).toBe(true);
  // With the 500 ms already spent in moves, this covers the budget and the 500 ms in which the
  // pose settles.
  await wait(LOOP_BUDGET_MS);
  expect(await moves('a')).toBe(false);
  expect(styleOf('a').transform).toEqual([{ translateY: 0 }, { rotate: '0deg' }, { scaleX: 1 }, { scaleY: 1 }]);

  await rerender(onScreen(false, live('a')));
  await wait(600);
  expect(await moves('a')).toBe(false);
  await rerender(onScreen(true, live('a')));
  expect(await moves('a')).toBe(true);
});

test('in a crowd only the first few move, and a late one gets its turn when it is mounted again', async () => {
  const crowd = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h'];
  const { rerender } = await render(onScreen(true, crowd.map(live)));
  const moving: string[] = [];
  const before = crowd.map((id) => JSON.stringify(styleOf(id)));
  await wait(700);
  crowd.forEach((id, i) => JSON.stringify(styleOf(id)) !== before[i] && moving.push(id));
  expect(moving.length).toBeGreaterThan(0);
  // Slots go in mounting order, so the movers must be an unbroken run from the start. Their number
  // is left open here.
  expect(moving).toEqual(crowd.slice(0, moving.length));
  expect(moving.length).toBeLessThan(crowd.length);

  // The key keeps the same 'h' mounted. Slots are free by now, but its claim is not tried again
  // until it has been unmounted.
  await rerender(onScreen(true, [live('h')]));
  expect(await moves('h')).toBe(false);
  await rerender(onScreen(true, null));
  await rerender(onScreen(true, live('h')));
  expect(await moves('h')).toBe(true);
});

test('calm mode: the mascot is there at once and stands still, also when it comes on half-way', async () => {
  await render(onScreen(true, <Mascot rasa="my-posts" style={{ zIndex: 1 }} />));
  const box = () => poseOf(screen.root?.children[0]);
  // The entrance takes 260 ms, so after 100 ms the picture is still partly see-through.
  await wait(100);
  expect(box().opacity).toBeLessThan(1);
  await act(() => usePrefs.setState({ reduceMotion: true }));
  await wait(1000);
  expect(box()).toMatchObject({ opacity: 1, transform: [{ translateX: 0 }, { translateY: 0 }, { scale: 1 }, { rotate: '0deg' }] });
});

test('screen readers hear what loads, whose app it is and what a badge stands for', async () => {
  await render(
    <>
      <MarkPulse />
      <MarkPulse label="" />
      <BrandLogo />
      <VerifiedBadge tone="gold" />
      <VerifiedBadge tone={'plaid' as 'gold'} />
    </>,
  );
  // An empty label is kept as it is; only a missing one falls back to 'Loading'.
  expect(screen.getAllByRole('progressbar').map((bar) => bar.props.accessibilityLabel)).toEqual(['Loading', '']);
  expect(screen.getByRole('header', { name: 'Quipzy' })).toBeTruthy();
  // This lookup fails on two matches, so the badge with the unknown tone must not be called
  // 'Official' too.
  expect(screen.getByLabelText('Official')).toBeTruthy();
});
