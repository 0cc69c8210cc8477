/*
 * Checks the order of related posts and replies, and who may download a post. Posts are built
 * through `toPost`, replies are bare objects, and an order is compared as a string of one-letter
 * ids.
 */
import { toPost } from '@/core/records/post';
import { canDownload, postKind, rankRelated, relatedScore, sortReplies } from './postOrder';

/**
 * `fields` is spread last, so a test can override any default, even with undefined. The id doubles
 * as the author, which makes posts strangers to each other unless a test says otherwise.
 */
const post = (id: string, fields: object = {}) =>
  toPost({ id, user_id: id, created_at: '2025-01-01', media: [{ type: 'image', url: 'https://quipzy.test/1' }], ...fields });
const video = { media: [{ type: 'video', url: 'https://quipzy.test/2' }] };
const ids = (list: readonly { id: string }[]) => list.map(({ id }) => id).join('');

test('related posts: the same author first, then the community, then tags, then the newest', () => {
  const base = post('o', { user_id: 'zoya', community_id: 'c', tags: ['chai', 'gym', 'rain'] });
  const others = [
    post('n', { created_at: '2025-03-01' }),
    post('t', { tags: ['chai', 'gym', 'rain'] }),
    post('a', { user_id: 'zoya', ...video }),
    post('c', { community_id: 'c', tags: ['gym'] }),
    post('x', { user_id: 'zoya', media: [] }),
  ];
  // Three tags are shared, but tags count for 2 at most.
  expect(relatedScore(others[1]!, base)).toBe(2);
  // Both "a" (author, 3) and "c" (community 2 + one tag) score 3 and are equally old, so the
  // stable sort keeps their given order. "x" has no media and drops out, as does the base itself.
  expect(ids(rankRelated(base, [base, ...others]))).toBe('actn');
  expect(ids(rankRelated(base, others, 'video'))).toBe('a');
  // Without a base every score is 0: the newest leads and the rest keep their order.
  expect(ids(rankRelated(null, others))).toBe('ntac');
  expect([postKind(others[2]!.media), postKind(base.media), postKind([])]).toEqual(['video', 'image', null]);
});

// A missing author id on both sides must not count as a match, or anonymous posts would be linked
// to each other.
test('two posts of hidden authors are not by the same one', () => {
  const [one, other] = ['m', 'n'].map((id) => post(id, { user_id: undefined, anonymous: true }));
  expect(relatedScore(one!, other)).toBe(0);
});

test('replies: own first, then the liveliest, or simply the newest', () => {
  const reply = (id: string, created_at: string, fields: object = {}) => ({ id, created_at, ...fields });
  const replies = [
    reply('q', '2025-01-04'),
    reply('l', '2025-01-01', { like_count: 3 }),
    reply('a', '2025-01-02', { like_count: 1, replies: [1, 2] }),
    reply('m', '2025-01-03', { mine: true }),
    reply('?', 'never'),
  ];
  // After the own reply, "a" has 1 + 2 × 2 = 5 and beats "l" with 3. The unreadable date counts as
  // time 0 and comes last.
  expect(ids(sortReplies(replies, 'relevant'))).toBe('malq?');
  expect(ids(sortReplies(replies, 'newest'))).toBe('qmal?');
  // The list passed in keeps its order, since the sort works on a copy.
  expect(ids(replies)).toBe('qlam?');
});

test('only an own post under the own name can be downloaded', () => {
  expect([canDownload({ mine: true }), canDownload({ mine: true, anonymous: true }), canDownload({})]).toEqual([true, false, false]);
});
