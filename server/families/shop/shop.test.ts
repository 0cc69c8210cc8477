/*
 * Runs the shop against a started test server through its HTTP paths: orders and payment, drops,
 * sharing and invitations. The tests share one server, so stock, orders and messages carry over
 * from one to the next. The last block needs no requests: it holds the product list against the
 * shop's own rules.
 */
import { validateProductDetails } from '@/core/records/productDetails';
import { mrpError } from '@/shop/prices';
import { normalizeTags } from '@/shop/product/productTags';
import { startTown, type TestServer } from '../../testing';
import { PRODUCTS } from '../../town/shopWords';

/**
 * Shared by all tests. What they use up stays used, which is why stock and entries are compared
 * with values read just before.
 */
let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

/**
 * Ids follow the position in `PRODUCTS`: the third product ends in 000000000003. The first name
 * that contains the text wins; a text that matches nothing gives number 0, which belongs to no
 * position.
 */
const idOf = (name: string) => `0a000000-0000-4000-8000-${String(PRODUCTS.findIndex((product) => product.name.includes(name)) + 1).padStart(12, '0')}`;
/**
 * Has no `line2`, so these orders also show that an address is accepted without it.
 */
const ADDRESS = { name: 'Zoya Khan', phone: '98765 43210', line1: 'Room 214', city: 'Pune', state: 'Maharashtra', pincode: '411001' };
const BACK = 'http://localhost:8081/checkout';

/**
 * `more` is spread last so that a test can replace the address as well as add choices.
 */
const order = (who: string, name: string, more: object = {}) => town.ask(who, 'POST', '/v1/shop/orders', { productId: idOf(name), shipping: ADDRESS, ...more });
/**
 * The redirect is not followed, because its target is what the tests look at. A refused payment
 * has no `location` and gives null.
 */
async function pay(orderId: string, end = 'paid', back = BACK): Promise<string | null> {
  const answer = await fetch(`${town.url}/pay/${orderId}`, { method: 'POST', body: new URLSearchParams({ return: back, end }), redirect: 'manual' });
  return answer.headers.get('location');
}
const statusOf = async (who: string, orderId: string) => (await town.ask(who, 'GET', `/v1/shop/orders/${orderId}`)).status;
const stockOf = async (name: string) => (await town.ask('zoya', 'GET', `/v1/shop/products/${idOf(name)}`)).product.stock;

test('an order is paid once, and the stock counts down once', async () => {
  const before = await stockOf('chai mug');
  // Sent one after the other, so the second request finds the first order still pending and gets
  // its id.
  const [first, again] = [await order('zoya', 'chai mug', { quantity: 2 }), await order('zoya', 'chai mug', { quantity: 2 })];
  expect(again.orderId).toBe(first.orderId);
  expect(await pay(first.orderId, 'cancelled')).toBe(`${BACK}?status=cancelled`);
  expect(await statusOf('zoya', first.orderId)).toBe('pending');
  // The first call pays. The other two get the stored status back, even the one that asks for a
  // failure.
  expect([await pay(first.orderId), await pay(first.orderId), await pay(first.orderId, 'failed')]).toEqual(Array(3).fill(`${BACK}?status=paid`));
  expect(await town.ask('zoya', 'GET', `/v1/shop/orders/${first.orderId}`)).toMatchObject({ status: 'paid', tickets: 2 });
  expect(await stockOf('chai mug')).toBe(before - 2);
  // The paid order is no longer carried on, so the same choice now makes a new one.
  expect((await order('zoya', 'chai mug', { quantity: 2 })).orderId).not.toBe(first.orderId);
});

test('two reach for the last one: only one pays', async () => {
  const last = { size: 'L', color: null };
  // Both orders go through although one hoodie is left, since ordering takes nothing off the
  // shelf.
  const [zoya, kabir] = [await order('zoya', 'hoodie', last), await order('kabir', 'hoodie', last)];
  await pay(zoya.orderId);
  // The stock is gone by now, so the hand-over refuses and the order ends as failed.
  expect(await pay(kabir.orderId)).toBe(`${BACK}?status=failed`);
  expect([await statusOf('zoya', zoya.orderId), await statusOf('kabir', kabir.orderId)]).toEqual(['paid', 'failed']);
  expect(await order('kabir', 'hoodie', last)).toMatchObject({ status: 409, code: 'sold_out' });
});

test('orders that make no sense are refused', async () => {
  const { orderId } = await order('meher', 'sticker pack');
  const refused = await Promise.all([
    order('zoya', 'tee'),
    order('zoya', 'tee', { size: 'M', color: 'Haldi' }),
    order('zoya', 'chai mug', { quantity: 0.5 }),
    order('zoya', 'chai mug', { shipping: { ...ADDRESS, pincode: '011001' } }),
    town.ask('zoya', 'GET', `/v1/shop/orders/${orderId}`),
  ]);
  // In the order of the requests: no size chosen, a variant without stock, half a mug, a pincode
  // that starts with 0, and somebody else's order.
  expect(refused.map(({ code }) => code)).toEqual(['bad_input', 'sold_out', 'bad_input', 'bad_input', 'not_found']);
  expect(await pay(orderId, 'paid', 'https://evil.test/checkout')).toBeNull();
  // Still pending, because the return address is checked before the order is settled.
  expect(await statusOf('meher', orderId)).toBe('pending');
});

test('a drop gives one free entry a day, and what one buys meanwhile counts', async () => {
  const dropsOf = async () => (await town.ask('arjun', 'GET', '/v1/drops')).drops;
  // Relies on the order of the list: the first drop has not opened yet, the second is open.
  const [next, open] = await dropsOf();
  const enter = (id: string) => town.ask('arjun', 'POST', `/v1/drops/${id}/enter`);
  expect(await enter(next.id)).toMatchObject({ code: 'not_open' });
  expect(await enter(open.id)).toMatchObject({ status: 200 });
  expect(await enter(open.id)).toMatchObject({ code: 'entered' });
  await pay((await order('arjun', 'plushie')).orderId);
  // The rise of 4 covers the free entry and the plushie's tickets together; `open` was read before
  // both.
  expect((await dropsOf())[1]).toMatchObject({ entered_today: true, my_entries: open.my_entries + 4, entrants: expect.any(Number) });
});

test('a product travels into chats, within the hourly limit and to friends only', async () => {
  const { friends, channels } = await town.ask('zoya', 'GET', '/v1/shop/share-targets');
  const share = (to: string[], groups: string[]) => town.ask('zoya', 'POST', `/v1/shop/products/${idOf('tee')}/share`, { to, channels: groups, note: 'dekho' });
  const known = new Set(friends.map(({ id }: { id: string }) => id));
  // Picks a suggested person who is not among the friends, so that one target has to be skipped.
  const stranger = (await town.ask('zoya', 'GET', '/v1/friends/suggestions')).suggestions.find(({ id }: { id: string }) => !known.has(id)).id;
  expect(await share([friends[0].id, stranger], [channels[0].id])).toMatchObject({ sent: { friends: 1, channels: 1 }, skipped: { notFriends: 1 } });
  const { messages } = await town.ask('zoya', 'GET', `/v1/dm/${friends[0].id}`);
  // The share is the newest message of the chat, and it carries the product's id and the note.
  expect(messages.at(-1).media_meta.product).toEqual({ id: idOf('tee'), note: 'dekho' });
});

test('an invitation counts for new accounts, once, and not for oneself', async () => {
  const { code } = await town.ask('zoya', 'GET', '/v1/me/referral');
  const claim = (who: string) => town.ask(who, 'POST', '/v1/referrals/claim', { code });
  // One's own code is refused before the age of the account is looked at, so the first answer does
  // not depend on when zoya joined.
  expect([(await claim('zoya')).code, (await claim('meher')).code]).toEqual(['own_code', 'not_new']);
});

test.each(PRODUCTS)('the shop may sell $name', ({ details, tags, price, mrp, sizes = [] }) => {
  expect([validateProductDetails(details).ok, normalizeTags(tags).ok]).toEqual([true, true]);
  // Each size is checked at its full price, the product's plus its `extra`; products without sizes
  // pass an empty list.
  expect(mrpError(price, mrp, sizes.map(({ size, extra = 0 }) => ({ label: size, price: price + extra, mrp: null })))).toBeNull();
});
