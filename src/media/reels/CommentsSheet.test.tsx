/*
 * Runs the comments sheet against a faked API and looks at what a reader sees: the replies, their
 * count, the field and the toasts. Each test opens the sheet on post "p", which starts with one
 * reply, then writes through the real field and button. Time is fake, so nothing appears until
 * `pass` moves it on.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearCache } from '@/core/cache/responseCache';
import { clearPosts, seedPost } from '@/core/posts/livePosts';
import { toComment } from '@/core/records/comment';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { onPhone } from '@/ui/onPhone';
import { useToasts } from '@/ui/layers/toastStore';
import { CommentsSheet } from './CommentsSheet';

/**
 * A spy without a set answer calls the real method, so a test that sends a reply must first give
 * `add` its answer.
 */
const comments = jest.spyOn(Api, 'comments');
const add = jest.spyOn(Api, 'addComment');
/**
 * The words double as the id, so replies within one test need different words.
 */
const reply = (content: string, status = 'published') => toComment({ id: content, username: 'kabir', content, status });
/**
 * The async form also lets promises settle between timers, and `act` applies the state updates
 * they cause.
 */
const pass = (ms = 300) => act(() => jest.advanceTimersByTimeAsync(ms));
const said = () => useToasts.getState().list.map(({ text }) => text);

async function write(words: string) {
  await fireEvent.changeText(screen.getByPlaceholderText('Post your reply'), words);
  await fireEvent.press(screen.getByLabelText('Send reply'));
  await pass();
}

// Posts, cached responses and toasts outlive a test, so they are emptied before the post is
// seeded. Its count of 1 matches the single reply the API returns.
beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  useToasts.setState({ list: [] });
  clearPosts();
  clearCache();
  seedPost(toPost({ id: 'p', comment_count: 1 }));
  comments.mockResolvedValue({ comments: [reply('Chai first')], next: null });
});
const open = async () => {
  await onPhone(<CommentsSheet postId="p" onClose={() => {}} />);
  await pass();
};
afterEach(() => jest.useRealTimers());

test('a reply shows at once and counts; one under review shows and does not count', async () => {
  await open();
  expect(screen.getByText('1 reply')).toBeTruthy();
  add.mockResolvedValueOnce(reply('Then the planet'));
  await write('  Then the planet ');
  // The text is sent without its outer spaces. Further arguments are left out of the comparison.
  expect(add.mock.calls[0]!.slice(0, 3)).toEqual(['p', 'Then the planet', null]);
  expect(screen.getByText('2 replies')).toBeTruthy();
  // A held reply appears for its writer, yet the count stays at 2 and a toast explains why.
  add.mockResolvedValueOnce(reply('Call me', 'held'));
  await write('Call me');
  expect(screen.getByText('Call me')).toBeTruthy();
  expect(screen.getByText('2 replies')).toBeTruthy();
  expect(said()).toEqual(['Your reply is being reviewed before others can see it.']);
});

test('a reply that fails stays in its field', async () => {
  await open();
  add.mockRejectedValueOnce(new Error('Slow down'));
  await write('Again');
  expect(screen.getByDisplayValue('Again')).toBeTruthy();
  expect(said()).toEqual(['Slow down']);
  // Spaces alone are never sent: the one call counted is the failed one.
  await write('   ');
  expect(add).toHaveBeenCalledTimes(1);
});

test('replies that could not be loaded can be asked for again; a post that was deleted meanwhile is gone', async () => {
  // Fails just once, so "Try again" gets the usual answer from `beforeEach`.
  comments.mockRejectedValueOnce(new ApiError(400, 'Not today'));
  await open();
  expect(screen.getByText('Not today')).toBeTruthy();
  await fireEvent.press(screen.getByText('Try again'));
  await pass();
  expect(screen.getByText('Chai first')).toBeTruthy();
  // A 404 on sending means the post itself is gone, so the replies already loaded and the field
  // must disappear too.
  add.mockRejectedValueOnce(new ApiError(404, 'Not here any more.'));
  await write('Too late');
  expect(screen.getByText('This post is gone')).toBeTruthy();
  expect(screen.queryByText('Chai first')).toBeNull();
  expect(screen.queryByLabelText('Reply')).toBeNull();
});
