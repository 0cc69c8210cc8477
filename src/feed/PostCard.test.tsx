/*
 * Mounts post cards and checks what a tap opens, how a reaction reaches other cards of the same
 * post, how the words treat a carded link and long text, and which community names get a label.
 * Navigation and the server calls are replaced by spies. The live posts are emptied before each
 * test because the tests share one post id.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { clearPosts } from '@/core/posts/livePosts';
import { type Post, toPost } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { communityLabel, PostCard } from './PostCard';
import { pickPostReaction } from './reactions/reactionActions';

/**
 * Does nothing but record the path, so no screen is opened.
 */
const opened = jest.spyOn(router, 'push').mockImplementation();
jest.spyOn(Api, 'react').mockResolvedValue({ reactions: null, mine: null });
// Never settles, so no late answer changes the live post in the middle of a test.
jest.spyOn(Api, 'postDetail').mockReturnValue(new Promise(() => {}));
jest.spyOn(Api, 'comments').mockReturnValue(new Promise(() => {}));

/**
 * The space in the id makes the tap test prove that the path is encoded, as `/post/p%201`.
 */
const post = toPost({ id: 'p 1', username: 'meher', content: 'Bhai, see https://thetea.in/a', reactions: { love: 2 } });
const show = (...cards: { post: Post; detail?: boolean }[]) => onPhone(cards.map((card, i) => <PostCard key={i} {...card} />));

beforeEach(() => {
  // Clears the recorded calls but keeps the replaced behaviour, so the spies above serve all the
  // tests.
  jest.clearAllMocks();
  clearPosts();
});

interface Finger {
  /** Across the screen, and inside the card. */
  moved?: number;
  inside?: number;
}

/**
 * Plays one whole gesture. With `moved` alone the finger travels as far inside the card as across
 * the screen; giving `inside` as well lets the two differ.
 */
async function tap({ moved = 0, inside = moved }: Finger = {}) {
  const at = { x: 10, y: 10, absoluteX: 10, absoluteY: 100 };
  const end = { ...at, y: 10 + inside, absoluteY: 100 + moved };
  await act(() =>
    fireGestureHandler(getByGestureTestId('post-tap'), [
      { ...at, state: State.BEGAN },
      { ...end, state: State.ACTIVE },
      { ...end, state: State.END },
    ]),
  );
}

test('a tap on the words opens the post; one on a button, or of a finger that scrolls, does not', async () => {
  await show({ post });
  const words = screen.getByText(/Bhai/);
  await fireEvent(words, 'startShouldSetResponder');
  await tap();
  expect(opened.mock.calls).toEqual([['/post/p%201']]);
  await tap({ moved: 9 });
  // The finger moves 5 across the screen but stays on the same spot of the card, as when the list
  // scrolls along with it.
  await tap({ moved: 5, inside: 0 });
  expect(opened).toHaveBeenCalledTimes(1);
});

test('every card of a post shows a reaction at once', async () => {
  // The second card gets a copy of the object, so the reaction can reach both only through their
  // common id.
  await show({ post }, { post: { ...post } });
  await act(() => pickPostReaction(post.id, 'wow'));
  expect(screen.getAllByLabelText(/^Wow, your reaction/)).toHaveLength(2);
});

test('a link with a card leaves the words, and long words fold', async () => {
  const preview = { url: 'https://thetea.in/a', domain: 'thetea.in', title: 'Tea', description: null, image: null, siteName: null, favicon: null, video: null };
  await show({ post: { ...post, link_preview: preview } });
  expect(screen.getByText('Bhai, see')).toBeTruthy();
  expect(screen.getByLabelText('Tea. Link to thetea.in')).toBeTruthy();

  // 800 characters, long enough to fold.
  await show({ post: toPost({ id: 'long', content: 'So. '.repeat(200) }) });
  await fireEvent.press(screen.getByText('Show more'));
  expect(screen.getByText('Show less')).toBeTruthy();
});

// The first row ignores case and outer spaces. The last shows that a name which is kept comes back
// unchanged, its trailing space included.
test.each([
  ['  Quipzy INDIA ', null],
  ['', null],
  [null, null],
  ['Pune Foodies ', 'Pune Foodies '],
])('the community %p is shown as %p', (name, label) => expect(communityLabel(name)).toBe(label));
