/*
 * Pins down the rules for sharing a product: which links count, how a card reads, who may receive
 * it and which ids a batch requests. The rules are called directly with plain values, without
 * rendering or network. Only the link module needs preparation, since it depends on the site's
 * address and is loaded after that is set.
 */
import { cardA11y, cardBadges, shapeProductCard } from './productCardRules';
import { idsToFetch } from './productCards';
import { parseProductShareBody, sentToast, shareBudget, systemShareText } from './productSendRules';
import { inr } from '../inr';

// Imports run before this assignment, so `productLinks` is required afterwards, from an emptied
// module registry, to see this address.
process.env.EXPO_PUBLIC_SITE_URL = 'https://quipzy.test';
jest.resetModules();
const { productIdFromLink, productIdOfMessage, productShareLine } = require('./productLinks') as typeof import('./productLinks');

/**
 * Upper-case letters on purpose: the expected `id` shows that results come back in lower case.
 */
const ID = '0A000000-0000-4000-8000-000000000001';
const id = ID.toLowerCase();

// The first two rows pass: a query, a trailing slash and the www host do no harm. Then come plain
// http, an explicit port, a foreign host that merely begins like ours and a longer path. The last
// id fits the path pattern with its 36 characters but is no valid product id.
test.each([
  [`https://quipzy.test/p/${ID}/?ref=abc`, id],
  [`https://www.quipzy.test/p/${ID}`, id],
  [`http://quipzy.test/p/${ID}`, null],
  [`https://quipzy.test:443/p/${ID}`, null],
  [`https://quipzy.test.evil.in/p/${ID}`, null],
  [`https://quipzy.test/p/${ID}/x`, null],
  [`https://quipzy.test/p/${'a'.repeat(36)}`, null],
])('%s', (url, product) => expect(productIdFromLink(url)).toBe(product));

test('the product of a message', () => {
  const text = { content: `See https://quipzy.test/p/${ID}`, media_meta: null, media_type: null };
  // The only 1 in the id is its last digit, so this is a second valid product, distinct from the
  // one in the text.
  const shared = { product: { id: ID.replace('1', '2'), note: null } } as never;
  expect(productIdOfMessage(text)).toBe(id);
  expect(productIdOfMessage({ ...text, media_type: 'image' })).toBeNull();
  expect(productIdOfMessage({ ...text, media_type: 'image', media_meta: shared })).toBe(id.replace('1', '2'));
  expect(productShareLine(' Roast \n Tee ')).toBe('🛍️ Shared a product: Roast Tee');
});

test('a card of a row, in badges and in words', () => {
  // The price is text, as a row may carry it, and exactly half of the MRP, hence 50% off.
  const row = { id: ID, is_active: true, name: 'Roast Tee', price: '499', mrp: 998, stock: 3, drop_live: true };
  const card = shapeProductCard(row);
  expect(cardBadges(card).map(({ text }) => text)).toEqual(['🎁 Drop', 'SALE', 'Only 3 left']);
  expect(cardA11y(card, inr)).toBe('Shared product: Roast Tee, ₹499, MRP ₹998, 50% off. Part of a drop. Only 3 left.');
  // One piece left is still plain "available" when the row sets its own low-stock threshold to 0.
  const states = [{ stock: 6 }, { stock: 1, low_stock_threshold: 0 }, { stock: 0 }, { is_active: null }];
  expect(states.map((change) => shapeProductCard({ ...row, ...change }).state)).toEqual(['available', 'available', 'sold_out', 'unavailable']);
  expect([1499, 1499.5, 100_000, '250', 'x'].map(inr)).toEqual(['₹1,499', '₹1,499.50', '₹1,00,000', '₹250', '₹—']);
});

test('whom a product may be sent to', () => {
  // Adding 10 keeps the ending at two digits, so each id has the full length.
  const friend = (n: number) => `0b000000-0000-4000-8000-0000000000${10 + n}`;
  const friends = Array.from({ length: 11 }, (_, n) => friend(n));
  const body = { to: friends, note: 'hi\tthere\n\n\n\nbye' };
  // The sender is one of the eleven, in upper case; without them ten remain, which is just
  // allowed. With another sender all eleven count and the next check refuses.
  expect(parseProductShareBody(body, friend(3).toUpperCase())).toMatchObject({ ok: true, value: { to: { length: 10 }, note: 'hi there\n\nbye' } });
  expect(parseProductShareBody(body, ID)).toEqual({ ok: false, error: 'Send to up to 10 friends at a time.' });
  expect(parseProductShareBody(null, ID)).toEqual({ ok: false, error: 'Pick at least one friend or channel.' });
  expect([shareBudget(31), shareBudget('abc')]).toEqual([0, 30]);
  const skipped = { notFriends: 0, notMember: 0, limited: 0 };
  expect(sentToast({ sent: { friends: 1, channels: 2 }, skipped: { ...skipped, limited: 1 } })).toBe('Sent to 1 friend and 2 groups. Some were held back: you hit the hourly limit.');
  expect(sentToast({ sent: { friends: 0, channels: 0 }, skipped: { ...skipped, notFriends: 3 } })).toBe('Nothing sent. Some could not receive it.');
  expect(systemShareText('Roast Tee', 499.6, 'https://a.in', 999)).toBe('Roast Tee · ₹500 (49% off) on Quipzy 🔥\nhttps://a.in');
  // In floating point 0.29 * 100 falls just short of 29, so plain rounding down would show 28.
  expect(systemShareText('Mug', 71, 'https://a.in', 100)).toContain('(29% off)');
});

test('a batch asks for what is missing or old, and for nothing twice', () => {
  const entry = (at: number) => ({ card: shapeProductCard({ id }), at });
  const cards = new Map([['old', entry(0)], ['new', entry(50_000)]]);
  // At 70,000 the first card is 70 seconds old and past its minute, the second only 20.
  expect(idsToFetch(['old', 'new', 'busy', 'a', 'a'], cards, new Set(['busy']), 70_000)).toEqual(['old', 'a']);
  expect(idsToFetch(Array.from({ length: 30 }, (_, i) => `p${i}`), cards, new Set(), 0)).toHaveLength(24);
});
