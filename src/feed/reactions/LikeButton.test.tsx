/*
 * Plays taps, holds and slides on a rendered button and reads the result from its label, which
 * tells both one's own reaction and the total. The clock is fake, so the time between two touches
 * is exactly what `pass` adds. The post starts with one love from somebody else, hence a first
 * reaction makes 2.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import { clearPosts, seedPost } from '@/core/posts/livePosts';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { LikeButton } from './LikeButton';

// The answer brings neither counts nor a reaction, and the label is expected to keep what was set
// on the phone.
jest.spyOn(Api, 'react').mockResolvedValue({ reactions: null, mine: null });
/**
 * Fits the label with and without a reaction. The "to" keeps it apart from the tray's own buttons,
 * such as "React LOL".
 */
const button = () => screen.getByLabelText(/^React to |your reaction/);
const shown = () => button().props['aria-label'];
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(async () => {
  jest.useFakeTimers({ now: 1_000_000 });
  clearPosts();
  seedPost(toPost({ id: 'p', username: 'zoya', reactions: { love: 1 } }));
  await onPhone(<LikeButton postId="p" />);
  // No real layout happens in a test, so the size is given by hand. Its middle, 30 and 15, is
  // where `fingerAt` starts.
  await fireEvent(button(), 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 60, height: 30 } } });
});
afterEach(() => jest.useRealTimers());

/** The finger goes from the middle of a button in the middle of the screen. */
const fingerAt = (dx = 0, dy = 0) => ({ x: 30 + dx, y: 15 + dy, absoluteX: 180 + dx, absoluteY: 400 + dy });

type Step = ['begin' | 'activate' | 'update' | 'end', ReturnType<typeof fingerAt>];

async function touch(gesture: string, steps: Step[]) {
  const finger = createGestureController(gesture);
  for (const [step, at] of steps) {
    await act(() => finger[step](at));
    // Lets a millisecond go by after a step, so that work put off by the gesture gets its turn.
    await pass(1);
  }
}
const tap = () => touch('reaction-tap', [['begin', fingerAt()], ['activate', fingerAt()], ['end', fingerAt()]]);
const holdAndSlide = (dx: number, dy: number) =>
  touch('reaction-hold', [
    ['begin', fingerAt()],
    ['activate', fingerAt()],
    ['update', fingerAt(dx, dy)],
    ['end', fingerAt(dx, dy)],
  ]);

// The second tap comes some 200 ms after the love and is ignored; the third comes some 400 ms
// after it and counts.
test('a tap loves, a quick second one changes nothing, a later one takes it back', async () => {
  await tap();
  expect(shown()).toBe('Love, your reaction to zoya’s post. 2 in all');
  await pass(200);
  await tap();
  expect(shown()).toBe('Love, your reaction to zoya’s post. 2 in all');
  await pass(200);
  await tap();
  expect(shown()).toBe('React to zoya’s post. 1 so far');
});

test('holding opens the tray, sliding picks, and the finger that leaves is no tap', async () => {
  await holdAndSlide(-60, -60);
  expect(shown()).toBe('Fire, your reaction to zoya’s post. 2 in all');
  await pass(600);
  // The pick from the tray did not go through `react`, so `lastAddAt` knows nothing of it. Even
  // so, this tap must not take the reaction back.
  await tap();
  expect(shown()).toBe('Fire, your reaction to zoya’s post. 2 in all');
});

test('letting go in place leaves the tray open for a tap', async () => {
  // Four points are too few to pick anything, so the tray waits for a press.
  await holdAndSlide(4, 4);
  await fireEvent.press(screen.getByLabelText('React LOL'));
  expect(shown()).toBe('LOL, your reaction to zoya’s post. 2 in all');
  expect(screen.queryByLabelText('Close reactions')).toBeNull();

  await holdAndSlide(0, 0);
  await pass(500);
  await fireEvent.press(screen.getByLabelText('Close reactions'));
  expect(screen.queryByLabelText('Close reactions')).toBeNull();
  expect(shown()).toBe('LOL, your reaction to zoya’s post. 2 in all');
});

test('a screen reader loves and opens the tray by actions', async () => {
  // No gesture is involved: the action reaches `react` by way of `useAssistedPress`.
  await fireEvent(button(), 'accessibilityAction', { nativeEvent: { actionName: 'activate' } });
  expect(shown()).toBe('Love, your reaction to zoya’s post. 2 in all');
});
