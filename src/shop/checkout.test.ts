/*
 * Checks the checkout against a mocked browser and scripted order states, on fake time, and then
 * the choice of product pictures. The cases fix the outcome as well as how often the server is
 * asked and how long that takes.
 */
import { Api } from '@/core/rest/Api';
import { productArt } from './tile/productArt';

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use outer variables whose
 * names begin with `mock`.
 */
const mockOpen = jest.fn();
jest.mock('@/platform/browser', () => ({ openSession: mockOpen }));
/**
 * Required here and not imported above, because an import would run before `mockOpen` has its
 * value.
 */
const { buyProduct, runCheckout } = require('./checkout') as typeof import('./checkout');

const PAID = 'quipzy://checkout?status=paid';
const WENT_BACK = 'quipzy://checkout?status=cancelled';
const lost = new Error('offline');

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Columns: title, link the browser returns, answers of the server, outcome, number of requests,
// milliseconds. A pause follows each undecided answer, the last one included: ten times pending
// makes 10 × 1200 = 12,000, while pending and then failed makes two requests and one pause.
test.each([
  ['paid at once', PAID, ['paid'], { kind: 'paid', tickets: 3 }, 1, 0],
  ['paid, not confirmed yet', PAID, ['pending'], { kind: 'pending' }, 10, 12_000],
  ['paid, but nobody answers', PAID, [lost], { kind: 'pending' }, 10, 12_000],
  ['paid, then refused by the bank', PAID, ['pending', 'failed'], { kind: 'failed' }, 2, 1200],
  ['closed after paying', null, [lost, 'paid'], { kind: 'paid', tickets: 3 }, 2, 1200],
  ['closed', null, ['pending'], { kind: 'closed' }, 2, 2400],
  ['left without paying', WENT_BACK, ['pending'], { kind: 'closed', unpaid: true }, 2, 2400],
  ['left without paying, but nobody answers', WENT_BACK, [lost], { kind: 'closed' }, 2, 2400],
])('%s', async (_, reached, answers, outcome, asked, took) => {
  mockOpen.mockResolvedValue(reached);
  let turn = 0;
  const status = jest.spyOn(Api, 'orderStatus').mockReset().mockImplementation(async () => {
    // The last answer repeats once the list is used up, so a single `pending` serves all ten
    // requests.
    const answer = answers[Math.min(turn++, answers.length - 1)]!;
    if (answer instanceof Error) throw answer;
    return { status: answer, tickets: 3 };
  });
  const start = Date.now();
  const checkout = runCheckout('order 1');
  // The timers have to run before the result is awaited, or the pauses on fake time would never
  // end.
  await jest.runAllTimersAsync();
  expect(await checkout).toEqual(outcome);
  expect([status.mock.calls.length, Date.now() - start]).toEqual([asked, took]);
  expect(mockOpen.mock.lastCall?.[0]).toMatch(/\/pay\/order%201\?return=quipzy%3A%2F%2Fcheckout$/);
});

// Three purchases in a row: the first is closed and remembered, the second can't learn the order's
// state and rejects, the third finds it paid. Over all three, one order is placed and one page
// opened.
test('an order that was paid after its page was closed is not paid for again', async () => {
  mockOpen.mockReset().mockResolvedValue(null);
  const status = jest.spyOn(Api, 'orderStatus').mockReset().mockRejectedValue(lost);
  const place = jest.fn(async () => ({ orderId: 'o1', qty: 2, size: null, color: null }));
  const first = buyProduct('mug', place);
  await jest.runAllTimersAsync();
  expect((await first).outcome).toEqual({ kind: 'closed' });
  await expect(buyProduct('mug', place)).rejects.toBe(lost);
  status.mockResolvedValue({ status: 'paid', tickets: 2 });
  expect(await buyProduct('mug', place)).toMatchObject({ earlier: true, order: { orderId: 'o1', qty: 2 }, outcome: { kind: 'paid', tickets: 2 } });
  expect([place.mock.calls.length, mockOpen.mock.calls.length]).toEqual([1, 1]);
});

// Name and category both count: the two accessories get different pictures, and so do the two
// names that begin with Roast.
test.each([
  ['Roast Sweatshirt', 'apparel', '🧥'],
  ['Cupcake tee', 'other', '👕'],
  ['Keychain', 'accessory', '☕'],
  ['Backpack', 'accessory', '🎒'],
  ['Roast pack', 'stickers', '🎁'],
])('%s (%s) is drawn as %s', (name, category, e) => expect(productArt(name, category).e).toBe(e));
