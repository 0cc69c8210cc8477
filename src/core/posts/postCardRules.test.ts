/*
 * Checks which badge, author line, tap target and list type the card rules give for a post. Raw
 * objects go through toPost first, so the rules get a full record even where a test names a single
 * field. The cases concentrate on precedence and on the results that are null.
 */
import { toPost, type Post } from '../records/post';
import { authorLine, cardTapTarget, postBadgeRow, postItemType } from './postCardRules';

const entity = { id: 'e', slug: 'chai/1', name: 'Chai Point', type: 'food' };
const image = { type: 'image', url: 'https://a.com/p.webp' };
const post = (raw: object): Post => toPost({ id: 'p1', username: 'asha', ...raw });

test('the badge row names the Buzz page once, and a review before a roast', () => {
  expect(postBadgeRow(post({}))).toBeNull();
  expect(postBadgeRow(post({ type: 'roast', status: 'pending_review' }))).toEqual({ buzz: null, tag: 'review' });
  const badge = { name: 'Chai Point', href: '/buzz/chai%2F1', a11y: 'Posted in Buzz: Chai Point, Food. Opens the Buzz page' };
  expect(postBadgeRow(post({ entities: [entity], type: 'roast' }))).toMatchObject({ buzz: badge, tag: 'roast' });
  // The text already names the page, so the badge is dropped; with no tag either, the row is null
  // and not an object of nulls.
  expect(postBadgeRow(post({ entities: [entity], content: 'at @chaipoint now' }))).toBeNull();
  expect(postBadgeRow(post({ entities: [{ ...entity, source: 'ai' }] }))).toBeNull();
});

test('the author line', () => {
  expect(authorLine({ ...post({ anonymous: true }), display_name: 'Asha K' })).toEqual({ name: 'asha', handle: 'Hot take' });
  expect(authorLine({ ...post({}), display_name: '  ' })).toEqual({ name: 'asha', handle: '@asha' });
  expect(authorLine({ ...post({}), display_name: ' Asha K ' }).name).toBe('Asha K');
});

test('where taps lead', () => {
  const tagged = post({ id: 'a/b', entities: [entity] });
  expect(cardTapTarget(tagged, 'media')).toBe('viewer');
  expect([cardTapTarget(tagged, 'buzz'), cardTapTarget(post({}), 'buzz')]).toEqual(['/buzz/chai%2F1', null]);
  expect([cardTapTarget(tagged, 'body'), cardTapTarget(tagged, 'body', true), cardTapTarget(post({ id: '' }), 'body')]).toEqual(['/post/a%2Fb', null, null]);
});

// The rows pin the order of the checks. A share and a poll with options both win over their image,
// a video wins over the image before it, and media win over a link. A poll without options falls
// through to text.
test.each([
  ['share', { share: { kind: 'channel', name: 'Goa', code: 'ABCDEFGH' }, media: [image] }],
  ['poll', { type: 'poll', poll_options: ['a', 'b'], media: [image] }],
  ['text', { type: 'poll' }],
  ['video', { media: [image, { type: 'video', url: 'https://a.com/v.mp4' }] }],
  ['image', { media: [image], content: 'a.com/x' }],
  ['link', { content: 'a.com/x' }],
])('a row of type %s', (type, raw) => expect(postItemType(post(raw))).toBe(type));
