/*
 * Covers who may reroast a post, how two feed lists merge into one, and what a quote keeps of the
 * stored row. The inputs are plain objects with just the fields that the rules read.
 */
import { feedKey, feedTime, mergeReroastFeed, reroastBlock, shapeQuoted } from './reroastFeed';

test.each([
  [{ status: 'published', user_id: 'u2' }, null],
  [{ status: 'published', user_id: 'u1' }, 'own'],
  [{ status: 'pending_review', user_id: 'u1' }, 'unpublished'],
  [{ status: 'published', user_id: 'u2', deleted: true }, 'unpublished'],
])('reroasting %j is blocked by %s', (post, block) => expect(reroastBlock(post, 'u1')).toBe(block));

// Two empty ids are equal as strings, but they must not make the post the user's own.
test('hidden authors are nobody in particular', () => expect(reroastBlock({ status: 'published', user_id: '' }, '')).toBeNull());

test('of a post and its reroasts the newest stays', () => {
  const item = (id: string, day: number, by?: string) => ({ id, created_at: '2026-01-01', feed_at: `2026-01-0${day}`, reroast_by: by ? { username: by } : null });
  // Post a occurs three times and its entry of day 5 wins, which puts it ahead of c and b.
  const merged = mergeReroastFeed([item('a', 2), item('b', 3)], [item('a', 5, 'ravi'), item('c', 4), item('a', 1, 'asha')], 9);
  expect(merged.map(feedKey)).toEqual(['rr:ravi:a', 'c', 'b']);
  expect(mergeReroastFeed(merged, [], 2)).toHaveLength(2);
  expect(feedTime({ created_at: '2026-01-01' })).toBe('2026-01-01');
});

test('a quote is a short copy of the stored post', () => {
  expect(shapeQuoted('p', null)).toEqual({ id: 'p', unavailable: true });
  // The video has no thumb of its own, so the quote has none, and the empty second item still
  // counts as media.
  const row = { username: 'asha', content: 'x'.repeat(300), created_at: new Date(0), media: [{ type: 'video', url: 'https://a.com/v.mp4' }, {}] };
  expect(shapeQuoted('p', row)).toEqual({
    id: 'p', unavailable: false, username: 'asha', avatar_url: null, verified: false,
    content: 'x'.repeat(280), type: 'text', created_at: '1970-01-01T00:00:00.000Z', thumb: null, media_count: 2,
  }); // prettier-ignore
  expect(shapeQuoted('p', { media: [{ type: 'image', url: 'https://a.com/p' }] })).toMatchObject({ username: 'roaster', thumb: 'https://a.com/p' });
});
