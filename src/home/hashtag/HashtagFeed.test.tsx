/*
 * Mounts the hashtag screen with a mocked route tag and spied requests, then reads the outcome
 * mostly from the counts in its header, since the post cards render nothing. Posts come from a
 * helper that numbers them, so page ends and overlaps can be worked out by hand. Answers queued
 * with the once-mocks are consumed in the order of the requests, so each must be queued before the
 * step that asks for it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useLocalSearchParams } from 'expo-router';
import { clearCache, patchCached } from '@/core/cache/responseCache';
import { type Post, toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { setGone } from '@/feed/controls/feedControls';
import { onPhone } from '@/ui/onPhone';
import { prefetchTag, tagKey } from '@/nav/prepare';
import { HashtagFeed } from './HashtagFeed';

jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useLocalSearchParams: jest.fn(), router: { push: jest.fn() } }));
jest.mock('@/feed/PostCard', () => ({ PostCard: () => null, PostSkeleton: () => null }));

/** Posts n to m, newest first; each was written at its number. */
const posts = (from: number, to: number): Post[] =>
  Array.from({ length: from - to + 1 }, (_, i) => toPost({ id: `p${from - i}`, created_at: String(from - i) }));
const feed = jest.spyOn(Api, 'feed');
const people = jest.spyOn(Api, 'tagProfiles');
const open = async (tag: string) => {
  jest.mocked(useLocalSearchParams).mockReturnValue({ tag });
  await onPhone(<HashtagFeed />);
  // Lets the requests begun on mounting settle, so that a test sees their outcome and not the
  // loading state.
  await act(async () => {});
};
const end = () => fireEvent(screen.getByTestId('list'), 'endReached');

// The cache outlives a test; without clearing it, the answer for "chai" from one test could stand
// in for a request in the next.
beforeEach(() => {
  clearCache();
  feed.mockReset();
  people.mockReset().mockResolvedValue({ profiles: [] });
});

test('a warmed hashtag opens without asking for its posts again', async () => {
  feed.mockResolvedValue({ posts: posts(1, 1) });
  prefetchTag('#Chai');
  await act(async () => {});
  people.mockResolvedValue({ profiles: [{ id: 'a', username: 'asha', avatar_url: null, verified: true, bio: 'Tea #chai' }] });
  await open('%23Chai');
  // One call in all, made by the warming: "#Chai" and the encoded "%23Chai" both come down to
  // "chai" and so share one cache entry.
  expect(feed.mock.calls).toEqual([[{ hashtag: 'chai' }]]);
  expect(screen.getByText('1 post · 1 person')).toBeTruthy();
  expect(screen.getByLabelText("Open @asha's profile")).toBeTruthy();
});

test('goes on page by page while pages are full, and a refresh leaves only the first', async () => {
  feed.mockResolvedValueOnce({ posts: posts(40, 21) });
  await open('chai');
  expect(screen.getByText('20+ posts')).toBeTruthy();
  feed.mockRejectedValueOnce(new Error('No network.'));
  await end();
  feed.mockResolvedValueOnce({ posts: posts(40, 21) }); // Nothing new, yet full.
  await end();
  // Of these 13 posts, 22 and 21 are known already, so 11 are added to the 20. The page is also
  // short of 20, which makes it the last and drops the plus sign.
  feed.mockResolvedValueOnce({ posts: posts(22, 10) });
  await end();
  expect(screen.getByText('31 posts')).toBeTruthy();
  await end();
  // The failed request leaves the cursor at 21, and so does the full page that repeats the first.
  // The last reach of the end asks for nothing.
  expect(feed.mock.calls.map(([{ before }]) => before)).toEqual([undefined, '21', '21', '21']);

  type Page = Awaited<ReturnType<typeof Api.feed>>;
  // Editing the first page in the cache keeps its last post, and with it the key under which the
  // later pages are held, so all 31 stay.
  await act(async () => patchCached([tagKey('chai')], (page: Page) => ({ ...page, posts: page.posts.map((post) => ({ ...post, content: 'Edited' })) })));
  expect(screen.getByText('31 posts')).toBeTruthy();

  const refresh = () => act(async () => screen.getByTestId('list').props.refreshControl.props.onRefresh());
  // A refresh that fails must not discard the later pages; only the successful one below goes back
  // to 20.
  feed.mockRejectedValueOnce(new Error('No network.'));
  await refresh();
  expect(screen.getByText('31 posts')).toBeTruthy();
  feed.mockResolvedValueOnce({ posts: posts(40, 21) });
  await refresh();
  expect(screen.getByText('20+ posts')).toBeTruthy();
});

test('says that posts could not be loaded, and tries again', async () => {
  feed.mockRejectedValueOnce(new Error('No network.')).mockResolvedValue({ posts: [] });
  // A lone percent sign can't be decoded, so the tag is used as it came.
  await open('100%');
  await fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByText('No posts with #100% yet')).toBeTruthy();
});

test('once its last post is deleted, a hashtag has none', async () => {
  feed.mockResolvedValue({ posts: posts(1, 1) });
  await open('chai');
  expect(screen.getByText('1 post')).toBeTruthy();
  // Hiding the post filters what is already loaded, so the count and the empty state change
  // without a new request.
  await act(async () => setGone('p1', true));
  expect(screen.getByText('0 posts')).toBeTruthy();
  expect(screen.getByText('No posts with #chai yet')).toBeTruthy();
});
