/*
 * Renders the sheet against a mocked `Api.reactors` and checks it through labels, as a screen
 * reader would meet it. One test walks through paging with a failure in between, the other through
 * closing.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { PostReactor } from '@/core/rest/apiPosts';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { ReactorsSheet } from './ReactorsSheet';

const reactors = jest.spyOn(Api, 'reactors');
/**
 * The name doubles as the user id, so equal names stand for the same person across pages.
 */
const who = (username: string, about: Partial<PostReactor> = {}): PostReactor => ({
  user_id: username,
  type: 'love',
  username,
  avatar_url: null,
  verified: false,
  me: false,
  friend: false,
  ...about,
});
const names = () => screen.queryAllByLabelText(/Open profile$/).map(({ props }) => props.accessibilityLabel);
const list = () => screen.getByTestId('reactors');

test('loads page by page without repeats, and offers a failed page again', async () => {
  // Three answers in order: a first page with a cursor, a failure, then a page that repeats asha.
  // With `counts` null, the tabs keep showing the fallback counts.
  reactors.mockResolvedValueOnce({ users: [who('asha', { me: true, verified: true })], counts: null, next: 'n' });
  reactors.mockRejectedValueOnce(new Error('offline'));
  reactors.mockResolvedValueOnce({ users: [who('asha'), who('ravi', { friend: true, type: 'like' })], counts: null, next: null });
  await onPhone(<ReactorsSheet postId="p" fallbackCounts={{ all: 2, love: 1, like: 1 }} onClose={() => {}} />);
  // Lets the mocked first page settle before anything is read.
  await act(async () => {});
  expect(screen.getAllByRole('tab').map(({ props }) => props.accessibilityLabel)).toEqual(['All, 2', 'Love, 1', 'Fire, 1']);

  await fireEvent(list(), 'endReached');
  await fireEvent.press(screen.getByText('Retry'));
  expect(names()).toEqual(['@asha, verified, you, reacted Love. Open profile', '@ravi, friend, reacted Fire. Open profile']);
  // The retry must ask with the same cursor as the failed request, hence "n" twice.
  expect(reactors.mock.calls.map(([, { before } = {}]) => before)).toEqual([undefined, 'n', 'n']);
});

test('closes once, whatever is pressed', async () => {
  // Fake timers let the test run through the closing time in one step.
  jest.useFakeTimers();
  reactors.mockRejectedValue(new Error('offline'));
  const closed = jest.fn();
  await onPhone(<ReactorsSheet postId="p" fallbackCounts={{}} onClose={closed} />);
  await act(async () => {});
  expect(screen.getByText('Could not load reactions.')).toBeTruthy();
  const behind = screen.getByLabelText('Close reactions');
  await fireEvent.press(behind);
  // The second press comes while the sheet may still be on its way out, and must not report again.
  await fireEvent.press(behind);
  await act(() => jest.advanceTimersByTime(400));
  expect(closed).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
