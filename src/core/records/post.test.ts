/*
 * Feeds partial, malformed and oversized input to the converters for posts, polls, quotes and
 * comments, and checks what survives. `picture` and `upTo` build valid images and runs of indexes,
 * which together make lists longer than the limits. Cases about a few fields match loosely, while
 * those about dropped fields compare whole values. No state is shared, so the tests can run in any
 * order.
 */
import { toComment } from './comment';
import { sameUser, toPoll, toPost, toPosts, toQuoted } from './post';

const picture = (n: number) => ({ type: 'image', url: `https://pics/${n}` });
const upTo = (count: number) => Array.from({ length: count }, (_, n) => n);

test('an empty answer still makes a whole post', () => {
  const post = toPost({});
  expect(post).toMatchObject({ id: '', status: 'published', type: 'text', username: 'roaster', poll: null, media: [] });
  // Nine zeros also pin the number of reaction kinds, so adding a kind means changing this 9.
  expect(Object.values(post.reactions)).toEqual(upTo(9).map(() => 0));
  // The fallback date is the moment of the call, so it is compared within five seconds instead of
  // exactly.
  expect(Date.now() - Date.parse(post.created_at)).toBeLessThan(5000);
  expect(post).not.toHaveProperty('display_name');
  expect(post).not.toHaveProperty('feed_at');
});

test('a broken post costs a list only itself', () => {
  // A missing id costs an item its place just as a wrong type does, while bad `media` and `tags`
  // leave post `b` in.
  expect(toPosts([{ id: 'a' }, null, 'post', { content: 'Whose?' }, { id: 'b', media: 4, tags: {} }]).map(({ id }) => id)).toEqual(['a', 'b']);
});

test('media keep ten sound items and only sound fields', () => {
  // The first two items are rejected and the next four accepted, so six of the twelve plain
  // pictures fill the list to ten.
  const media = [
    { type: 'image', url: 'ftp://x' },
    { type: 'pdf', url: 'https://x' },
    { ...picture(0), width: 0, height: 5, th: 'x'.repeat(65), trimStartMs: 0, trimEndMs: 9 },
    { type: 'video', url: 'https://v', trimStartMs: 5, trimEndMs: 5 },
    { type: 'video', url: 'https://v', trimStartMs: 5, trimEndMs: 6 },
    { ...picture(1), th: 'no hash!' },
    ...upTo(12).map(picture),
  ];
  const read = toPost({ media }).media;
  expect(read).toHaveLength(10);
  // The first picture loses its zero width, its 65-character hash and its trim times, which belong
  // to videos. The first video's equal start and end leave no clip, so both go.
  expect(read.slice(0, 4)).toEqual([
    { ...picture(0), height: 5 },
    { type: 'video', url: 'https://v' },
    { type: 'video', url: 'https://v', trimStartMs: 5, trimEndMs: 6 },
    picture(1),
  ]);
});

test('who wrote it: names show only for authors who show themselves', () => {
  const named = { user_id: 'u', display_name: ' Asha ' };
  expect(toPost(named).display_name).toBe('Asha');
  expect(toPost({ ...named, anonymous: true })).toMatchObject({ anonymous: true });
  // Each change alone is enough to withhold the name.
  for (const change of [{ anonymous: true }, { user_id: 4 }, { display_name: '  ' }]) {
    expect(toPost({ ...named, ...change })).not.toHaveProperty('display_name');
  }
  expect(toPost({ ...named, anonymous: 'true' })).not.toHaveProperty('anonymous');
  // Two empty ids must not match, or all hidden authors would pass for one person.
  expect([sameUser('u', 'u'), sameUser('u', 'v'), sameUser('', '')]).toEqual([true, false, false]);
});

test('polls count for as many options as the post has', () => {
  expect(toPost({ poll: { counts: [1] } }).poll).toBeNull();
  // The third count is cut, '2' is read as a number, and the total becomes 1 + 2 instead of the 99
  // sent. Index 2 lies past the last option, so `mine` is null.
  expect(toPost({ poll_options: ['a', 'b'], poll: { counts: [1, '2', 9], total: 99, mine: 2 } }).poll).toEqual({
    counts: [1, 2],
    total: 3,
    mine: null,
    ends_at: '',
    closed: false,
  });
  expect(toPoll({ mine: 1.5 }, 3).mine).toBe(1.5);
  expect(toPoll(null, 2)).toEqual({ counts: [0, 0], total: 0, mine: null, ends_at: '', closed: false });
});

test('a quote counts as unavailable until the server says otherwise', () => {
  expect(toQuoted({ id: 'q' })).toEqual({ id: 'q', unavailable: true });
  expect(toQuoted({ id: 'q', unavailable: false })).toMatchObject({ username: 'roaster', media_count: 0 });
  expect(toQuoted({ id: 7 })).toBeNull();
});

test('previews, tags and kinds drop what they do not know', () => {
  const entity = { id: 'e', slug: 's', name: 'n' };
  const post = toPost({
    reactions: [5],
    mine: ['like', 'boo', 'like'],
    reactors_preview: [{ username: 'a' }, null, {}, { username: 'b' }, { username: 'c' }, { username: 'd' }],
    entities: [{ ...entity, type: 'galaxy', thumb: 'HTTPS://x' }, { ...entity, slug: '' }],
    share: { kind: 'channel', code: 'ABCD2345', name: 'Adda' },
    reroast_by: { username: 4 },
  });
  expect(post.reactions.love).toBe(0);
  // Unknown kinds go, but repeats stay.
  expect(post.mine).toEqual(['like', 'like']);
  // Unusable people are removed before the cut to three, so only `d` is lost to the limit.
  expect(post.reactors_preview.map(({ username }) => username)).toEqual(['a', 'b', 'c']);
  expect(post.entities).toEqual([{ ...entity, type: 'other', emoji: null, source: 'pick', thumb: null }]);
  expect(post.share?.name).toBe('Adda');
  expect(post.reroast_by).toBeNull();
});

test('a comment shows one GIF, or up to four of its first ten pictures', () => {
  const gif = { type: 'gif', url: 'https://media2.giphy.com/a.gif', width: 3 };
  const video = { type: 'video', url: 'https://v' };
  const media = (sent: unknown[]) => toComment({ media: sent }).media;
  // The GIF displaces the pictures on both sides and loses its width.
  expect(media([picture(1), gif, picture(2)])).toEqual([{ type: 'gif', url: gif.url }]);
  // The host has to match in full: a longer one that merely begins the same way leaves the picture
  // to be shown.
  expect(media([{ ...gif, url: 'https://media2.giphy.com.evil.in/a.gif' }, picture(1)])).toEqual([picture(1)]);
  expect(media(upTo(6).map(picture))).toHaveLength(4);
  // The videos use up all ten places that are looked at, so the picture in eleventh place never
  // counts.
  expect(media([...upTo(10).map(() => video), picture(1)])).toEqual([]);
});

test('replies are comments themselves', () => {
  const entities = upTo(10).map((n) => ({ id: `e${n}`, slug: 's', name: 'n', source: 'x' }));
  // Status is case-sensitive, so 'HELD' falls back while the reply's 'held' is kept.
  const comment = toComment({ status: 'HELD', replies: [{ id: 'r', status: 'held', replies: [{ id: 'rr' }] }, 5], entities });
  expect(comment.status).toBe('published');
  expect(comment.replies).toHaveLength(1);
  expect(comment.replies[0]).toMatchObject({ status: 'held', replies: [{ id: 'rr' }] });
  expect(comment.entities).toHaveLength(5);
  expect(comment.entities[0]).not.toHaveProperty('source');
});
