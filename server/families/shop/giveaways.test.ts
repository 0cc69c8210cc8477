/*
 * Tests the giveaway routes on a started town, from buying and paying to the published proof. The
 * giveaways are fetched once and found by mode or status, so the tests rely on the town having one
 * of each kind. They share that town, and orders made in one test stay for the next.
 */
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
let giveaways: { id: string; status: string; productIds: string[]; entryMode: string }[];
beforeAll(async () => {
  town = await startTown();
  ({ giveaways } = await town.ask('zoya', 'GET', '/v1/giveaways/active'));
});
afterAll(() => town.close());

const SHIPPING = { name: 'Zoya Khan', phone: '9876543210', line1: 'Room 214', city: 'Pune', state: 'Maharashtra', pincode: '411001' };

async function buy(who: string, productId: string, quantity: number) {
  const { orderId } = await town.ask(who, 'POST', '/v1/shop/orders', { productId, quantity, shipping: SHIPPING });
  // `manual` keeps `fetch` from following the redirect to a `quipzy:` address, which it cannot
  // load.
  await fetch(`${town.url}/pay/${orderId}`, { method: 'POST', body: new URLSearchParams({ return: 'quipzy://checkout', end: 'paid' }), redirect: 'manual' });
  return town.ask(who, 'GET', `/v1/giveaways/order/${orderId}`);
}

test('an order tells what it added, which ends at the cap', async () => {
  const socks = giveaways.find(({ entryMode }) => entryMode === 'purchase_only')!.productIds[1]!;
  const added = [];
  // One after the other, since each result depends on the orders before it: 8, 16, then 24 cut to
  // 20, which leaves 4.
  for (const quantity of [8, 8, 8]) added.push((await buy('zoya', socks, quantity)).entries);
  expect(added).toEqual([8, 8, 4]);
});

test('a proof tells everybody their own place in it, and nobody else’s', async () => {
  const { id } = giveaways.find(({ status }) => status === 'drawn')!;
  const [tara, sana, zoya] = await Promise.all(['tara', 'sana', 'zoya'].map((who) => town.ask(who, 'GET', `/v1/giveaways/${id}/proof`)));
  const places = tara.list.map(({ k }: { k: string }) => k);
  expect([places.includes(tara.myKey), places.includes(sana.myKey), zoya.myKey]).toEqual([true, true, '']);
  expect(tara.myKey).not.toBe(sana.myKey);
  expect(tara.keys).toBeUndefined();
});
