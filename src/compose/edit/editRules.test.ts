/*
 * Checks the rules for editing a published post as plain functions: who may edit and until when,
 * what counts as a change or an error, and what the edited copy looks like in a feed. Times are
 * passed in as numbers, so no test of the time limit depends on the clock.
 */
import { toPost } from '@/core/records/post';
import { applyEdit, canEditPost, EDIT_WINDOW_MS, editDirty, editError, editMaxFor, replaceInPage, versionLabel } from './editRules';

const at = Date.parse('2026-01-01');
const photos = ['a', 'b', 'c'].map((name) => ({ type: 'image', url: `https://x.in/${name}.webp` }));
/**
 * Fields in about come last and replace the defaults, so each case names only what differs from a
 * post that can be edited.
 */
const post = (about: object = {}) =>
  toPost({ id: 'p', user_id: 'me', type: 'text', status: 'published', content: 'Chai', created_at: new Date(at).toISOString(), ...about });

// The limit itself is still inside the window. 'kal' parses to NaN, and a comparison with NaN is
// false, so an unreadable time closes the post to edits.
test.each([
  ['on the seventh day', {}, EDIT_WINDOW_MS, true],
  ['a moment later', {}, EDIT_WINDOW_MS + 1, false],
  ['under review', { status: 'pending_review' }, 0, true],
  ["somebody else's", { user_id: 'you' }, 0, false],
  ['a poll', { type: 'poll' }, 0, false],
  ['an invitation', { share: { kind: 'channel', code: 'ABCDEFGH', name: 'Room' } }, 0, false],
  ['without a readable time', { created_at: 'kal' }, 0, false],
])('editing %s', (_case, about, later, editable) => {
  expect(canEditPost(post(about), 'me', at + later)).toBe(editable);
});

test('spaces at the ends change nothing, a dropped photo does', () => {
  expect(editDirty(post(), ' Chai\n')).toBe(false);
  // One url kept out of three pictures: the counts differ, which is enough for a change though the
  // words are the same.
  expect(editDirty(post({ media: photos }), 'Chai', [photos[0]!.url])).toBe(true);
});

// "Chai" has 4 characters, so the limit is 500 and 501 is refused; a post of 1200 raises its own
// limit to 1200.
test.each([
  ['the last photo goes', { media: photos }, 'Words', [], 'Keep at least one photo (or delete the post)'],
  ['nothing is left', {}, '  ', undefined, 'Write something first'],
  ['a short post grows too long', {}, 'x'.repeat(501), undefined, 'Posts can be up to 500 characters'],
  ['a long post keeps its length', { content: 'x'.repeat(1200) }, 'y'.repeat(1200), undefined, null],
  ['no words beside a photo', { media: photos }, '', [photos[1]!.url], null],
])('%s', (_case, about, text, keep, error) => {
  expect(editError(post(about), text, keep)).toBe(error);
});

test('a post of any length comes down to 2000', () => expect(editMaxFor('x'.repeat(3000))).toBe(2000));

test('the link card stays while the first link does', () => {
  const linked = post({ content: 'See https://x.in/a', link_preview: { url: 'https://x.in/a', title: 'A' } });
  // The words around the link differ but the first link is the same, so the card stays.
  expect(applyEdit(linked, 'Look: https://x.in/a').link_preview).toEqual(linked.link_preview);
  expect(applyEdit(linked, 'See https://x.in/b').link_preview).toBeNull();
});

test('a feed row keeps how the post came into that feed; a page without the post stays the same object', () => {
  const row = post({ reroast_by: { username: 'meher' }, feed_at: '2026-01-02' });
  const page = { posts: [post({ id: 'q' }), row], next: null };
  expect(replaceInPage(page, post({ content: 'Coffee' })).posts[1]).toMatchObject({
    content: 'Coffee',
    reroast_by: { username: 'meher' },
    feed_at: '2026-01-02',
  });
  // toBe asks for the same object, not an equal one: a page that doesn't hold the post must not be
  // copied.
  expect(replaceInPage(page, post({ id: 'z' }))).toBe(page);
});

test('names of versions', () => {
  expect([0, 1, 2].map((i) => versionLabel(i, 3))).toEqual(['Current version', 'Earlier version', 'Original']);
  // Row 2 of 3 is the last, but four older versions were dropped, so it can't be called the
  // original.
  expect(versionLabel(2, 3, 4)).toBe('Earlier version');
});
