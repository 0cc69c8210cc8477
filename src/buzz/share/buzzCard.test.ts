/*
 * Checks a share card from its parts to the whole: link and QR payload, pulse and star figures,
 * then the built card with its pictures, quote and caption, and what of it fits each format. The
 * tests spread small changes over one shared page, pulse and review, so altering a fixture shifts
 * what several of them expect.
 */
import { settings } from '@/platform/settings';
import { buildBuzzCard } from './buzzCard';
import type { BuzzCardInput } from './cardInput';
import { cardLayout } from './cardLayout';
import { cardPulse, cardRating } from './cardPulse';
import { buzzShareLink, qrPayload, SHARE_ORIGIN } from './shareLink';

/**
 * The plain http image_url is there to be refused, which makes the background fall to cover_url
 * and the thumb to dp_url.
 */
const entity: BuzzCardInput['entity'] = {
  slug: 'room-214',
  name: 'Room 214',
  type: 'series',
  emoji: null,
  region: null,
  image_url: 'http://plain.test/a.webp',
  cover_url: 'https://pics.test/cover.webp',
  dp_url: 'https://pics.test/dp.webp',
};
/**
 * The share defaults to the count, which is why 3 votes read as 3% further down.
 */
const opinion = (reaction: string, count: number, pct = count) => ({ reaction, label: reaction, emoji: '😍', count, pct });
/**
 * Nobody voted nope, so it never becomes a bar, yet as the viewer's own choice it must still give
 * the line about their verdict.
 */
const pulse = (hot_pct: number | null, total: number) => ({ hot_pct, total, opinions: [opinion('love', 3), opinion('nope', 0)], mine: 'nope' });
const author = { username: 'zoya', avatar_url: 'https://pics.test/zoya.webp' };
/**
 * The double space is meant: quote and caption are expected to hold a single one.
 */
const review = { id: 'r1', rating: 4, text: 'So  good', spoiler: false, author };

test('a link names what is shared and by whom, unless that person stays unnamed', () => {
  const link = (item: object) => buzzShareLink({ slug: 'a b', ref: 'Zo_1', ...item }).slice(SHARE_ORIGIN.length);
  // With both ids given the review wins, the space in the slug is escaped and the ref goes to
  // lower case.
  expect(link({ reviewId: 'r', postId: 'p' })).toBe('/buzz/a%20b?review=r&ref=zo_1&src=buzz_share');
  expect(link({ postId: 'p', anonymous: true })).toBe('/buzz/a%20b?post=p&src=buzz_share');
  // A ref with hyphens is left out whole, not trimmed into shape.
  expect(link({ ref: 'x-y-z' })).toBe('/buzz/a%20b?src=buzz_share');
});

test('a QR code holds a link of ours, and drops the sharer before it grows too long', () => {
  // Slug and post id alone take 170 characters, which leaves no room for the ref within 200.
  const long = buzzShareLink({ slug: 'a'.repeat(150), ref: 'somebody_with_a_long_name', postId: 'p'.repeat(20) });
  expect(qrPayload(long)).not.toContain('ref=');
  expect(qrPayload(long).length).toBeLessThanOrEqual(200);
  expect(() => qrPayload('https://elsewhere.test/buzz/a')).toThrow('QR payload must be');
});

test.each([
  [pulse(80, 9), 'Early buzz', null, 'love 😍 · 3'],
  [pulse(24, 10), 'Mixed reviews', null, 'love 😍 3%'],
  [pulse(25, 10), '25% Mixed', 25, 'love 😍 3%'],
  [pulse(45, 10), '45% Warm', 45, 'love 😍 3%'],
  [pulse(69.5, 10), '70% Hot', 70, 'love 😍 3%'],
  [pulse(null, 50), 'Early buzz', null, 'love 😍 · 3'],
])('the crowd’s verdict %#', (input, headline, value, lead) => {
  // The rows stand on both sides of each limit: 9 votes are early and 10 are not, a heat of 24
  // gets no number and 25 does, 69.5 rounds up into Hot. Without a heat even 50 votes stay early.
  expect(cardPulse(input)).toMatchObject({ headline, value, lead, mine: 'My verdict: nope 😍' });
});

test('stars and their words', () => {
  // Label and stars round separately, one to tenths and the other to halves, so 4.25 reads 4.3 but
  // fills four and a half stars.
  expect(cardRating({ avg: 4.25, count: 1 })).toEqual({ avg: 4.3, label: '4.3', stars: [1, 1, 1, 1, 0.5], sub: 'from 1 rating' });
  expect(cardRating({ avg: 4, count: 0 }).sub).toBe('Be the first to rate');
});

test('only pictures of the web and of our own server are drawn, and a review names its writer', () => {
  const card = buildBuzzCard({ kind: 'review', entity, pulse: pulse(80, 40), rating: null, review }, 'meher');
  expect(card).toMatchObject({
    emoji: '📺',
    chip: 'Movies & TV',
    bg: 'https://pics.test/cover.webp',
    thumb: 'https://pics.test/dp.webp',
    quote: { text: 'So good', rating: 4, author: { name: '@zoya' } },
    caption: `"So good" ★★★★ by @zoya on Room 214 (80% Hot on Quipzy Pulse). Read it on Quipzy:\n${card.url}`,
  });
  const own = `${settings.apiUrl}/media/cover.webp`;
  expect(buildBuzzCard({ kind: 'entity', entity: { ...entity, cover_url: own }, pulse: null, rating: null }, null).bg).toBe(own);
  // With no picture of the page left, the writer's avatar becomes the thumb and is marked as
  // round.
  const bare = { ...entity, cover_url: null, dp_url: null };
  expect(buildBuzzCard({ kind: 'review', entity: bare, pulse: null, rating: null, review }, null)).toMatchObject({
    thumb: author.avatar_url,
    thumbRound: true,
  });
});

test('what was said without a name tells neither writer nor sharer, and a spoiler stays untold', () => {
  const hidden = { ...review, spoiler: true, anonymous: true };
  const card = buildBuzzCard({ kind: 'entity', entity, pulse: null, rating: null, topReview: hidden }, 'meher');
  expect(card.quote).toMatchObject({ text: 'Spoiler alert: tap to read on Quipzy', author: null });
  expect(card.url).not.toContain('ref=');
  // Searches the whole card, because a name could also slip out through the caption, the key or an
  // avatar address.
  expect(JSON.stringify(card)).not.toMatch(/zoya|meher|So good/);
});

test('a long name is cut beside an emoji, not through it', () => {
  const named = (name: string) => buildBuzzCard({ kind: 'entity', entity: { ...entity, name }, pulse: null, rating: null }, null).title;
  // Each emoji takes two UTF-16 units, so the name is 62 long against a limit of 60. Keeping 59
  // units and an ellipsis would halve the first emoji, so the cut falls at 58.
  expect(named(`${'x'.repeat(58)}🎉🎉`)).toBe(`${'x'.repeat(58)}…`);
});

test('a picture shows what it has room for', () => {
  const card = buildBuzzCard({ kind: 'entity', entity, pulse: pulse(80, 40), rating: null, topReview: review }, null);
  expect(cardLayout(card, 'card')).toEqual({ verdicts: 1, quote: true, quoteLines: 2 });
  // At 29 characters the title is one too long for a quote beside bars in a post; a story still
  // has room for it.
  expect(cardLayout({ ...card, title: 'x'.repeat(29) }, 'card').quote).toBe(false);
  expect(cardLayout({ ...card, title: 'x'.repeat(29) }, 'story')).toEqual({ verdicts: 1, quote: true, quoteLines: 5 });
});
