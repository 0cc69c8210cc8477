/*
 * Drives the full-screen viewer as a user would, by gestures and labelled buttons, with the
 * router, the session and the feed request replaced. The clock is fake, so a test acts, lets time
 * pass with pass(), then looks at the screen. The post store and the chrome claim outlive a single
 * test, so both are emptied before the next. Route params are set anew in each test, because
 * clearing mocks forgets their calls but not what they return.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { clearPosts, seedPost } from '@/core/posts/livePosts';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { ActivePage } from '@/ui/activity';
import { onPhone } from '@/ui/onPhone';
import { useToasts } from '@/ui/layers/toastStore';
import { videoBus } from '../video/videoBus';
import { Reels } from './Reels';
import { resetChromeClaim } from './chromeClaim';

// The real module is spread first so that the two replaced exports win. canGoBack answers true, so
// that leaving can go by way of router.back, which the tests count.
jest.mock('expo-router', () => ({
  ...jest.requireActual('expo-router'),
  router: { push: jest.fn(), back: jest.fn(), canGoBack: () => true },
  useLocalSearchParams: jest.fn(),
}));
jest.mock('@/core/session/SessionProvider', () => ({ useMeLite: () => ({ id: 'u1' }) }));

/**
 * The owner is u2, someone other than the mocked user u1, unless more, spread last, says
 * otherwise. photos('a', 3) has pictures ending in a0, a1 and a2.
 */
const photos = (id: string, count: number, more = {}) =>
  toPost({
    id,
    username: id,
    user_id: 'u2',
    media: Array.from({ length: count }, (_, i) => ({ type: 'image', url: `https://quipzy.test/${id}${i}` })),
    ...more,
  });
const feed = jest.spyOn(Api, 'mediaFeed');
/**
 * The async form also lets promises settle between timers, and act applies the state they set.
 */
const pass = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * The step without a state is a move while the drag is active. END repeats the same numbers, so
 * the release carries the full distance too.
 */
const drag = (id: string, by: { translationX?: number; translationY?: number; velocityY?: number }) =>
  act(() =>
    fireGestureHandler(getByGestureTestId(id), [
      { state: State.BEGAN },
      { state: State.ACTIVE, translationX: 0, translationY: 0 },
      by,
      { state: State.END, ...by },
    ]),
  );

async function open(params: Record<string, string>) {
  jest.mocked(useLocalSearchParams).mockReturnValue(params);
  await onPhone(<Reels />);
  await pass();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  clearPosts();
  resetChromeClaim();
  // Post a is in the store and again in the feed's answer. One swipe must still lead from a to b,
  // so the repeat may not get a page of its own.
  seedPost(photos('a', 3));
  feed.mockResolvedValue({ posts: [photos('a', 3), photos('b', 2)], next: null });
});
afterEach(() => jest.useRealTimers());

test('opens the post at the photo that was tapped, and the next one at its first', async () => {
  // Index 2 counts from zero, hence 3/3. Post b is not the start post, so it ignores i and opens
  // at 1/2.
  await open({ start: 'a', i: '2', kind: 'image' });
  expect(feed).toHaveBeenCalledWith({ type: 'image', cursor: null, seed: 'a' });
  expect(screen.getByText('3/3')).toBeTruthy();
  expect(videoBus.suspended).toBe(true);
  await drag('reels-pager', { translationY: -300 });
  await pass();
  expect(screen.getByText('1/2')).toBeTruthy();
});

test('a pull closes it only from the first post, and only when it is meant', async () => {
  await open({ start: 'a' });
  // With no velocity given, 100 points are too few to close and 120 are enough. The pull of 300 in
  // between starts on the second post, so it only turns back to the first.
  await drag('reels-pager', { translationY: 100 });
  await pass();
  await drag('reels-pager', { translationY: -300 });
  await drag('reels-pager', { translationY: 300 });
  await pass();
  expect(router.back).not.toHaveBeenCalled();
  await drag('reels-pager', { translationY: 120 });
  await pass();
  expect(router.back).toHaveBeenCalledTimes(1);
});

test('a page opened from the viewer may play its videos, until one is back', async () => {
  jest.mocked(useLocalSearchParams).mockReturnValue({ start: 'a' });
  let cover: (covered: boolean) => void = () => {};
  function Stack() {
    const [covered, setCovered] = useState(false);
    // Hands the setter out of the component, so the test can lay a page over the viewer and take
    // it away again.
    cover = setCovered;
    return (
      <ActivePage active={!covered}>
        <Reels />
      </ActivePage>
    );
  }
  await onPhone(<Stack />);
  expect(videoBus.suspended).toBe(true);
  await act(() => cover(true));
  expect(videoBus.suspended).toBe(false);
  await act(() => cover(false));
  expect(videoBus.suspended).toBe(true);
});

test('an impatient thumb on Close leaves one screen, not two', async () => {
  await open({ start: 'a' });
  await fireEvent.press(screen.getByLabelText('Close'));
  // The second press comes 100 ms after the first, while the viewer is still there to be pressed.
  await pass(100);
  await fireEvent.press(screen.getByLabelText('Close'));
  await pass();
  expect(router.back).toHaveBeenCalledTimes(1);
});

test('after the last post it says so and stays', async () => {
  await open({ start: 'a' });
  await drag('reels-pager', { translationY: -300 });
  await pass();
  // The feed answered with next: null, so a swipe past b, the last post, gets the final words and
  // not the promise of more.
  await drag('reels-pager', { translationY: -700 });
  await pass(10);
  expect(screen.getByText("That's all for now")).toBeTruthy();
  await pass(2500);
  expect(screen.queryByText("That's all for now")).toBeNull();
  expect(screen.getByLabelText('@b')).toBeTruthy();
});

test.each([
  ['own', 'u1', ['Go to post', 'Download', 'Copy link']],
  ["someone else's", 'u2', ['Not interested', 'Go to post', 'Copy link', 'Report post']],
])('the menu of %s photos', async (_, user_id, rows) => {
  seedPost(photos('a', 1, { user_id }));
  await open({ start: 'a' });
  await fireEvent.press(screen.getByLabelText('More options'));
  // The filter keeps the order of this list, so the test proves which rows are there, not how they
  // are sorted on the screen.
  const all = ['Not interested', 'Quality', 'Auto-advance', 'Go to post', 'Download', 'Copy link', 'Report post'];
  expect(all.filter((label) => screen.queryByText(label))).toEqual(rows);
});

test('a report that fails is told beside the buttons, and the menu goes', async () => {
  jest.spyOn(Api, 'report').mockRejectedValue(new Error('no'));
  await open({ start: 'a' });
  await fireEvent.press(screen.getByLabelText('More options'));
  await fireEvent.press(screen.getByText('Report post'));
  // No time needs to pass; this only lets the rejected report reach the screen.
  await pass(0);
  expect(screen.getByText('Could not report. Try again.')).toBeTruthy();
  expect(screen.queryByText('Copy link')).toBeNull();
});

test('a crash closes it with one word', async () => {
  // React logs errors that a boundary catches, which would fill the test output.
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(useLocalSearchParams).mockImplementation(() => {
    throw new Error('broken');
  });
  // Two viewers fail at once, yet only one step back may follow.
  await onPhone(
    <>
      <Reels />
      <Reels />
    </>,
  );
  expect(router.back).toHaveBeenCalledTimes(1);
  expect(JSON.stringify(useToasts.getState())).toContain("Couldn't open that post. Try again.");
});
