/*
 * Drives the whole post screen through presses, typing and passing time, with the API calls
 * replaced by mocks. Each test decides what the server says first and what it says later, then
 * reads the replies, labels, toasts and count from the screen. Cache, live posts and feed controls
 * are shared between tests and are emptied before each one. Time is faked, so the screen's
 * repeated looks at the server happen only when a test moves the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearCache, seed } from '@/core/cache/responseCache';
import { clearPosts } from '@/core/posts/livePosts';
import { type Comment, toComment } from '@/core/records/comment';
import { toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { sheet } from '@/ui/layers/sheetQueue';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone } from '@/ui/onPhone';
import { resetFeedControls, setGone } from '../controls/feedControls';
import { PostDetail } from './PostDetail';

// Only the route parameters are replaced, so the screen opens post 'p' while the rest of the
// router stays real.
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: () => ({ id: 'p' }) }));

/**
 * The text is built from the id, which lets `replies` recognise a reply by its words. `about` is
 * spread last and can override any default.
 */
const reply = (id: string, about: object = {}) => toComment({ id, post_id: 'p', content: `Says ${id}`, username: id, created_at: '2026-01-01', ...about });
const comments = jest.spyOn(Api, 'comments');
const add = jest.spyOn(Api, 'addComment');
const related = jest.spyOn(Api, 'mediaFeed');
/**
 * Ten milliseconds let mocked answers arrive and be drawn, yet stay far below the seconds that
 * pass before a test expects another look at the server.
 */
const settled = () => act(() => jest.advanceTimersByTimeAsync(10));
const toast = () => useToasts.getState().list.at(-1)?.text;
/**
 * Gives the reply texts in the order they are drawn, so comparing the list checks both presence
 * and order.
 */
const replies = () => screen.queryAllByText(/^Says /).map(({ props }) => props.children.join(''));

/**
 * Only the first page is queued. Later requests for replies fall through to whatever the mock does
 * by default.
 */
async function open(first: Comment[], next: string | null = null) {
  comments.mockResolvedValueOnce({ comments: first, next });
  await onPhone(<PostDetail />);
  await settled();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // clearAllMocks forgets calls but not implementations, so mockReset is needed to drop answers
  // left over from an earlier test. After the first page, replies then fail to load unless a test
  // says otherwise.
  comments.mockReset().mockRejectedValue(new Error('Offline.'));
  clearCache();
  clearPosts();
  resetFeedControls();
  // Set anew each time because some tests leave this call rejecting. The count of 4 is what the
  // reply totals below start from.
  jest.spyOn(Api, 'postDetail').mockResolvedValue(toPost({ id: 'p', username: 'meher', content: 'The post', comment_count: 4 }));
  related.mockResolvedValue({ posts: [toPost({ id: 'p' }), toPost({ id: 'q', content: 'Another post', status: 'published', media: [{ type: 'image', url: 'https://x.in/a.jpg' }] })], next: null });
});

test('related posts wait for the last page of replies, and no reply comes twice', async () => {
  await open([reply('a'), reply('b')], 'n');
  // The cursor 'n' says that another page of replies exists, so related posts must not be asked
  // for yet.
  expect(related).not.toHaveBeenCalled();
  // Reply b comes on both pages and has to be drawn once.
  comments.mockResolvedValueOnce({ comments: [reply('b'), reply('c')], next: null });
  await fireEvent(screen.getByTestId('post-rows'), 'endReached');
  await settled();
  expect(replies()).toEqual(['Says a', 'Says b', 'Says c']);
  expect(screen.getByText('Another post')).toBeTruthy();
});

test('an answer goes under its reply; a failed one can be sent again, and one under review does not count', async () => {
  await open([reply('a')]);
  const field = () => screen.getByLabelText('Reply text');
  await fireEvent.press(screen.getAllByText('Reply')[0]!);
  expect(screen.getByText(/Replying to/)).toBeTruthy();
  await fireEvent.changeText(field(), ' Says me ');
  add.mockRejectedValueOnce(new Error('Offline.'));
  await fireEvent.press(screen.getByLabelText('Post reply'));
  // After a failure the draft is kept exactly as typed, spaces included; the request that succeeds
  // further down carries the trimmed text.
  expect([toast(), field().props.value]).toEqual(['Offline.', ' Says me ']);

  add.mockResolvedValueOnce(reply('me', { parent_id: 'a', status: 'held' }));
  await fireEvent.press(screen.getByLabelText('Post reply'));
  await settled();
  expect(add).toHaveBeenLastCalledWith('p', 'Says me', 'a', [], []);
  expect(replies()).toEqual(['Says a', 'Says me']);
  expect([toast(), field().props.value]).toEqual(['Your reply is being reviewed before others can see it.', '']);
  // The new reply is held for review, so its writer sees it while the count stays at 4.
  expect(screen.getByText('4 replies')).toBeTruthy();
});

test.each([
  ['the post', true],
  ['the answered reply', false],
])('%s was deleted while somebody wrote', async (_, whole) => {
  // Sending fails with the same 404 in both cases. What tells them apart is the post itself: if it
  // is missing too, the whole screen gives way, otherwise only the answered reply and the
  // "Replying to" line go.
  await open([reply('a')]);
  await fireEvent.press(screen.getAllByText('Reply')[0]!);
  await fireEvent.changeText(screen.getByLabelText('Reply text'), 'Too late');
  const missing = new ApiError(404, 'Not here any more.');
  add.mockRejectedValueOnce(missing);
  comments.mockResolvedValue({ comments: [], next: null });
  if (whole) jest.spyOn(Api, 'postDetail').mockRejectedValue(missing);
  await fireEvent.press(screen.getByLabelText('Post reply'));
  await settled();
  expect(screen.queryByText('This post is gone') !== null).toBe(whole);
  expect(screen.queryByText(/Replying to|Says a/)).toBeNull();
});

test('a post that is deleted while somebody reads it is gone; one that never opened has only failed to', async () => {
  await open([reply('a')]);
  jest.spyOn(Api, 'postDetail').mockRejectedValue(new ApiError(404, 'Not here any more.'));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(screen.getByText('This post is gone')).toBeTruthy();
  // Unmounting and emptying the stores makes the second half a first visit. The post request still
  // rejects, but with nothing shown before, the screen says that it could not open the post.
  await screen.unmount();

  clearCache();
  clearPosts();
  resetFeedControls();
  await open([]);
  expect(screen.getByText("Couldn't open this post")).toBeTruthy();
});

test('a deleted reply takes those under it along, and out of the count', async () => {
  // Of the three nested replies, d is held and was not counted. Deleting a takes away a, b and c,
  // so the total goes from 4 to 1.
  const nested = [{ id: 'b' }, { id: 'c' }, { id: 'd', status: 'held' }].map((raw) => ({ parent_id: 'a', status: 'published', ...raw }));
  await open([reply('a', { mine: true, replies: nested })]);
  // The options sheet is answered at once with its first action, and the confirmation with yes.
  jest.spyOn(sheet, 'actions').mockImplementation(({ options }) => options[0]!.onPress());
  jest.spyOn(sheet, 'confirm').mockResolvedValue(true);
  jest.spyOn(Api, 'deleteComment').mockResolvedValue();
  // The second "Reply" belongs to a nested reply, so the answer being written loses its target
  // when the parent is deleted.
  await fireEvent.press(screen.getAllByText('Reply')[1]!);
  expect(screen.getByText(/Replying to/)).toBeTruthy();
  await fireEvent.press(screen.getAllByLabelText('Reply options')[0]!);
  await settled();
  expect(screen.queryByText(/Replying to/)).toBeNull();
  expect(replies()).toEqual([]);
  expect(screen.getByText('1 reply')).toBeTruthy();
});

test('a like that fails is taken back', async () => {
  await open([reply('a', { like_count: 2 })]);
  jest.spyOn(Api, 'likeComment').mockRejectedValue(new Error('Offline.'));
  await fireEvent.press(screen.getByLabelText('Like, 2'));
  await settled();
  // The count alone would not show that the pressed state was taken back as well.
  expect(screen.getByLabelText('Like, 2').props.accessibilityState).toMatchObject({ selected: false });
  expect(toast()).toBe('Like failed');
});

// test.each spreads each row into arguments, hence the extra brackets: the first row passes an
// empty list, the second a list with one reply. Both fall short of the post's count of 4, which is
// what calls for the second fetch.
test.each([[[]], [[reply('a')]]])('replies that the post counts and an older list lacks are fetched', async (known) => {
  comments.mockResolvedValueOnce({ comments: known, next: null });
  comments.mockResolvedValueOnce({ comments: [reply('b'), reply('a', { replies: [reply('c', { parent_id: 'a' })] })], next: null });
  await onPhone(<PostDetail />);
  await settled();
  // The server sent b before a, yet a is expected first, with c directly under its parent.
  expect(replies()).toEqual(['Says a', 'Says c', 'Says b']);
});

test.each([
  ['reply', [], [reply('a')]],
  ['take back', [reply('a'), reply('b')], [reply('b')]],
])('what friends %s shows to whoever has the post open', async (_, before, after) => {
  const post = (comment_count: number) => toPost({ id: 'p', username: 'meher', content: 'The post', comment_count });
  // The first answer carries the old count and later ones the new: 0 then 1 when a friend replies,
  // 2 then 1 when one is taken back.
  jest.spyOn(Api, 'postDetail').mockResolvedValueOnce(post(before.length)).mockResolvedValue(post(after.length));
  comments.mockResolvedValueOnce({ comments: before, next: null }).mockResolvedValue({ comments: after, next: null });
  await onPhone(<PostDetail />);
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const words = (list: Comment[]) => list.map(({ content }) => content);
  await wait(100);
  expect(replies()).toEqual(words(before));
  await wait(10_000);
  expect(replies()).toEqual(words(after));
});

test('a post that its list fetched ahead opens with the reply that came since', async () => {
  seed('post:p', toPost({ id: 'p', content: 'The post', comment_count: 0 }));
  seed('comments:p', { comments: [], next: null });
  // Makes the seeded entries twenty seconds old before the screen mounts, as if the list had
  // fetched them a while ago.
  jest.advanceTimersByTime(20_000);
  jest.spyOn(Api, 'postDetail').mockResolvedValue(toPost({ id: 'p', content: 'The post', comment_count: 1 }));
  comments.mockResolvedValue({ comments: [reply('a')], next: null });
  await onPhone(<PostDetail />);
  await settled();
  expect(replies()).toEqual(['Says a']);
});

test('a friend’s like and a reply that they have put better show while one reads', async () => {
  // The count is 2 before and after, so the changed replies cannot be noticed from the total
  // alone.
  jest.spyOn(Api, 'postDetail').mockResolvedValue(toPost({ id: 'p', content: 'The post', comment_count: 2 }));
  await open([reply('a'), reply('typo')]);
  comments.mockResolvedValue({ comments: [reply('a', { like_count: 1 }), reply('better')], next: null });
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(replies()).toEqual(['Says a', 'Says better']);
  expect(screen.getByLabelText('Like, 1')).toBeOnTheScreen();
});

test('a like outlasts a look at the replies that began before it', async () => {
  jest.spyOn(Api, 'postDetail').mockResolvedValue(toPost({ id: 'p', content: 'The post', comment_count: 1 }));
  jest.spyOn(Api, 'likeComment').mockResolvedValue({ like_count: 1 });
  await open([reply('a')]);
  // Holds the answer open, so that the like can be pressed and confirmed while this look at the
  // replies is still under way.
  const look = Promise.withResolvers<Awaited<ReturnType<typeof Api.comments>>>();
  comments.mockReturnValueOnce(look.promise);
  await act(() => jest.advanceTimersByTimeAsync(5000));
  await fireEvent.press(screen.getByLabelText('Like, 0'));
  await settled();
  // This list was asked for before the like and still has a count of 0. Taking it as it is would
  // turn "Like, 1" back into "Like, 0".
  look.resolve({ comments: [reply('a')], next: null });
  await settled();
  expect(screen.getByLabelText('Like, 1')).toBeOnTheScreen();
});

test('whoever deletes a post that a link opened is left with no field to answer it', async () => {
  await open([reply('a')]);
  // The post is marked gone in the feed controls store while the mocked server still returns it,
  // so the screen has to follow the store too.
  await act(() => setGone('p', true));
  expect(screen.getByText('This post is gone')).toBeTruthy();
  expect(screen.queryByLabelText('Reply text')).toBeNull();
});
