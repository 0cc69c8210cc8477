/*
 * Runs votes through the mounted card and the live post store, and checks the tally shown at once,
 * the tally after a failed request and the switch to results when time runs out. The first two
 * tests render through a small wrapper that reads the store, so whatever the card writes there
 * comes back to the screen. The last one mounts the plain view with a fixed tally and moves a fake
 * clock.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { clearPosts, getPost, seedPost, useLivePost } from '@/core/posts/livePosts';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone } from '@/ui/onPhone';
import { PollCard } from './PollCard';
import { PollView } from './PollView';

const options = ['Chai', 'Coffee'];
const HOUR = 3_600_000;
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();
/**
 * `poll` is spread last, so a test can set its own `ends_at` over the default of 5.2 hours, which
 * reads as "5h left".
 */
const pollPost = (poll: object) => toPost({ id: 'p', type: 'poll', poll_options: options, poll: { ends_at: inHours(5.2), ...poll } });
const vote = jest.spyOn(Api, 'votePoll');
/**
 * Matches both forms of a bar's label, "Vote Chai" before the results and "Chai, 67 percent, …"
 * after.
 */
const bars = () => screen.getAllByLabelText(/^(Vote|.*percent)/).map(({ props }) => props.accessibilityLabel);

function LivePoll() {
  const post = useLivePost('p');
  return post ? <PollCard postId="p" options={options} poll={post.poll} canVote /> : null;
}

beforeEach(() => {
  jest.clearAllMocks();
  clearPosts();
  seedPost(pollPost({ counts: [1, 1] }));
});

test('results stay hidden until the vote, which shows at once and is sent once', async () => {
  // The request never settles, so the tally on screen can only be the one written before an
  // answer.
  vote.mockReturnValue(new Promise(() => {}));
  await onPhone(<LivePoll />);
  expect(screen.getByText('2 votes · 5h left · Tap to vote')).toBeTruthy();
  await fireEvent.press(screen.getByLabelText('Vote Chai'));
  await fireEvent.press(screen.getByLabelText(/^Coffee/));
  // One vote each plus the new one makes 2 of 3 and 1 of 3, hence 67 and 33 percent.
  expect(bars()).toEqual(['Chai, 67 percent, 2 votes, your vote', 'Coffee, 33 percent, 1 vote']);
  expect(vote.mock.calls).toEqual([['p', 0, 2]]);
});

test('a vote that failed is taken back, unless the server counted it', async () => {
  vote.mockRejectedValue(new Error('No network.'));
  // The request fails, yet the post loaded afterwards holds the vote, so that tally must win.
  jest.spyOn(Api, 'postDetail').mockResolvedValue(pollPost({ counts: [1, 2], mine: 1 }));
  await onPhone(<LivePoll />);
  await fireEvent.press(screen.getByLabelText('Vote Coffee'));
  await act(async () => {});
  await waitFor(() => expect(useToasts.getState().list.at(-1)?.text).toBe('No network.'));
  expect(getPost('p')!.poll).toMatchObject({ counts: [1, 2], mine: 1 });
});

test('a poll that ends on screen shows its results by itself', async () => {
  jest.useFakeTimers();
  const { poll } = pollPost({ counts: [3, 3], ends_at: new Date(Date.now() + 90_000).toISOString() });
  await onPhone(<PollView options={options} poll={poll} canVote={false} hint="Join to vote" onVote={() => {}} />);
  expect(screen.getByText('6 votes · 2m left · Join to vote')).toBeTruthy();
  // The poll ends after 90 seconds, so two minutes take the clock past its end while `poll` stays
  // the same.
  await act(() => jest.advanceTimersByTime(120_000));
  expect(screen.getByText('6 votes · Final results · Join to vote')).toBeTruthy();
  expect(bars()).toEqual(['Chai, 50 percent, 3 votes', 'Coffee, 50 percent, 3 votes']);
  jest.useRealTimers();
});
