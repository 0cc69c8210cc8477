/*
 * Checks the store that holds one current copy per post: which offered copies replace it, which
 * are turned away, and which posts are dropped when it is full. Clearing before each test empties
 * posts and overlays but not the record of copies already offered, so the tests build their own
 * post objects.
 */
import { toPost, type Post } from '../records/post';
import { clearPosts, getPost, POST_MAX, seedPost, setPendingOverlay, updatePost } from './livePosts';
import { withMyReaction } from './reactionRules';

const post = (id: string, raw: object = {}): Post => toPost({ id, created_at: '2026-01-01', ...raw });

beforeEach(clearPosts);

test('a copy offered before never undoes what has changed since; a fresh one does', () => {
  const loaded = post('a');
  seedPost(loaded);
  updatePost('a', (stored) => withMyReaction(stored, 'love'));
  const liked = getPost('a');
  seedPost(loaded);
  expect(getPost('a')).toBe(liked);
  seedPost(post('a'));
  expect(getPost('a')?.mine).toEqual([]);
  clearPosts();
  // With nothing stored, a copy offered before is accepted again.
  seedPost(loaded);
  expect(getPost('a')).toBe(loaded);
});

test('what another list had loaded before a change, or kept from an earlier day, undoes nothing', () => {
  // Spreading makes a new object without a place in the copy order, so it ranks as 0, below any
  // numbered copy.
  const kept: Post = { ...post('a', { comment_count: 1 }) };
  const neighbour = post('a');
  seedPost(post('a', { comment_count: 2 }));
  updatePost('a', (stored) => withMyReaction(stored, 'love'));
  for (const older of [neighbour, kept]) seedPost(older);
  expect(getPost('a')).toMatchObject({ mine: ['love'], comment_count: 2 });
});

test('the old object stays while a copy says the same, whichever feed it came from', () => {
  const first = post('a', { content: 'x' });
  seedPost(first);
  // The two extra fields are left out of the comparison, so the stored object keeps its identity.
  seedPost(post('a', { content: 'x', reroast_by: { username: 'ravi' }, feed_at: '2026-02-02' }));
  expect(getPost('a')).toBe(first);
  seedPost(post('a', { content: 'y' }));
  expect(getPost('a')?.content).toBe('y');
});

test('a wish whose request is open shows on every copy that comes in', () => {
  seedPost(post('a'));
  setPendingOverlay('a', (stored) => withMyReaction(stored, 'wow'));
  seedPost(post('a', { comment_count: 3 }));
  expect(getPost('a')).toMatchObject({ mine: ['wow'], comment_count: 3, reactions: { wow: 1 } });
  setPendingOverlay('a', null);
  seedPost(post('a', { comment_count: 4 }));
  expect(getPost('a')?.mine).toEqual([]);
});

test('tagged pages survive an answer without them, until the text changes', () => {
  const entities = [{ id: 'e', slug: 'dune', name: 'Dune', type: 'movie' }];
  seedPost(post('a', { content: 'x', entities }));
  seedPost(post('a', { content: 'x', comment_count: 1 }));
  expect(getPost('a')).toMatchObject({ comment_count: 1, entities });
  seedPost(post('a', { content: 'y' }));
  expect(getPost('a')?.entities).toEqual([]);
});

test('the oldest posts go, but never one with a request open', () => {
  for (let n = 0; n < POST_MAX; n++) seedPost(post(`p${n}`));
  setPendingOverlay('p0', (stored) => stored);
  seedPost(post('p1', { content: 'fresh' }));
  updatePost('p2', (stored) => ({ ...stored, content: 'changed, which is no use' }));
  // This is post 401, so one must go. p0 is held by its overlay, and p1 moved to the end when it
  // was loaded afresh. An update leaves p2 in its place, which makes it the first that can be
  // dropped.
  seedPost(post('new'));
  expect(['p0', 'p1', 'p2', 'p3', 'new'].filter((id) => getPost(id))).toEqual(['p0', 'p1', 'p3', 'new']);
});
