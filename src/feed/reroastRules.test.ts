/*
 * Checks the rules behind reroasts and quotes without a store or a request: how the count moves,
 * what the sheet offers to whom, and how a quoted post shrinks to one line and a picture. The
 * cases vary a plain post and compare what comes back.
 */
import { type Post, toPost } from '@/core/records/post';
import type { Raw } from '@/core/records/readers';
import { asQuoted, quotedSnippet } from './quotedRules';
import { reconcileReroast, reroastChoices, withReroast } from './reroastRules';

const post = toPost({ id: 'p', user_id: 'meher', username: 'meher', reroast_count: 2 });

test('a reroast counts once and never below zero', () => {
  const passedOn = withReroast(post, true);
  expect(passedOn).toMatchObject({ reroasted: true, reroast_count: 3 });
  // `toBe` asks for the very same object, so that a change without effect does not pass for a new
  // post.
  expect(withReroast(passedOn, true)).toBe(passedOn);
  expect(withReroast({ ...post, reroasted: true, reroast_count: 0 }, false).reroast_count).toBe(0);
  expect(reconcileReroast(post, { reroasted: false, reroast_count: 2 })).toBe(post);
});

// Each row changes the post by meher and names the viewer. In the fourth neither id is known, and
// that must not count as the viewer's own post.
test.each<[string, Partial<Post>, string | undefined, string[]]>([
  ["someone else's", {}, 'zoya', ['reroast', 'quote']],
  ['a reroasted one', { reroasted: true }, 'zoya', ['undo', 'quote']],
  ["one's own", {}, 'meher', ['quote']],
  ['a hidden author’s, before the own profile is there', { user_id: '' }, '', ['reroast', 'quote']],
  ['a take without a name', { anonymous: true }, 'zoya', ['quote']],
  ['one under review', { status: 'pending_review' }, 'zoya', []],
])('%s', (_, change, me, choices) => expect(reroastChoices({ ...post, ...change }, me)).toEqual(choices));

test('one line stands for a quoted post', () => {
  const photo = { type: 'image', url: 'https://x.in/1.jpg' };
  const snippet = (raw: Raw) => quotedSnippet(asQuoted(toPost(raw)));
  expect(snippet({ content: ' Hi ', media: [photo] })).toBe('Hi');
  // Blank words do not count as words, so the line falls back to the pictures and their number.
  expect(snippet({ content: '  ', media: [photo, photo, photo] })).toBe('📷 3 photos');
  expect(snippet({ media: [photo] })).toBe('📷 Photo');
  expect(snippet({ type: 'video', media: [{ ...photo, type: 'video' }] })).toBe('🎬 Video');
  expect(snippet({ type: 'poll' })).toBe('📊 Poll');
  expect(snippet({ content: '   ' })).toBe('');
  expect(quotedSnippet({ id: 'p', unavailable: true })).toBe('This post is unavailable');
});

test('a quote shows the first picture, never a whole video', () => {
  const quoted = (media: object) => asQuoted(toPost({ content: 'x'.repeat(300), media: [media] }));
  expect(quoted({ type: 'image', url: 'https://x.in/1.jpg' })).toMatchObject({ thumb: 'https://x.in/1.jpg', content: 'x'.repeat(280) });
  // Without a still picture the thumb is null; the address of the video must not end up in an
  // image.
  expect(quoted({ type: 'video', url: 'https://x.in/1.mp4' })).toMatchObject({ thumb: null });
});
