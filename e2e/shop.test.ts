/*
 * Buys things and enters giveaways through the app's own screens, then checks the outcome against
 * the server. The first test puts one order through a failed request, a closed window, a cancelled
 * and a refused payment before it pays, then follows the purchase to a friend's screen. The others
 * cover the daily free entry, a purchase from a tile, and a giveaway whose bought entry needs a
 * right answer. All of them share one town, so stock and entries carry over from test to test.
 */
import { payPage } from './support/payPage';
import { newTown } from './support/town';

const town = newTown();

const MUG = '0a000000-0000-4000-8000-000000000005';
/**
 * Asks the server directly, so the count doesn't depend on what a screen happens to show.
 */
const stock = async () => (await town.server.ask('zoya', 'GET', `/v1/shop/products/${MUG}`)).product.stock as number;

test('a mug is paid for once, whatever happens on the way', async () => {
  const before = await stock();
  const page = await town.visit({ as: 'zoya', open: `/product/${MUG}` });
  // One click takes the quantity to 2, which the order line, the tickets and the stock below all
  // rely on.
  await page.getByLabel('Increase quantity').click();
  await page.getByLabel('BUY NOW').click();
  const address = { 'Full name': 'Zoya Khan', 'Mobile number': '98765 43210', 'House no., building, street': 'Room 214', 'PIN code': '411001', City: 'Pune', State: 'Maharashtra' };
  for (const [label, text] of Object.entries(address)) await page.getByLabel(label, { exact: true }).fill(text);
  const pay = page.getByLabel('PAY SECURELY');

  // The spell names only the POST that creates an order. It has to be in place before the press,
  // and the offline notice has to show before the sky is cleared, or the failure would go
  // untested.
  await town.weather({ path: '/v1/shop/orders', method: 'POST', lost: true });
  await pay.click();
  await page.getByText('You look offline').waitFor();
  await town.weather();

  // With null the pay window is closed without a choice, which the shop words differently from
  // going back on purpose.
  await payPage(page, () => pay.click(), null);
  await page.getByText('Checkout closed. No payment confirmed so far').waitFor();
  await payPage(page, () => pay.click(), 'Go back without paying');
  await page.getByText('Checkout closed. You were not charged').waitFor();
  await payPage(page, () => pay.click(), 'Let the bank refuse it');
  await page.getByText('Payment failed. Try again').waitFor();
  // Two quick presses must still come to one order; the stock check below would show a second one.
  await payPage(page, () => pay.dblclick(), 'Pay');
  await page.getByText('Order placed!').waitFor();
  await page.getByText('Two-minute chai mug × 2').waitFor();
  await page.getByText('+2 draw tickets added').waitFor();
  // Five rounds of pressing pay take the stock down once, by the quantity: from 10 it would be 8,
  // not 6 or less.
  expect(await stock()).toBe(before - 2);

  await page.getByLabel('Yes, show my purchases to friends').click();
  await page.getByText('Done. Friends can now see what you get.').waitFor();
  await page.getByLabel('Show your friends: share this product').click();
  await page.getByRole('checkbox', { name: '@kabir' }).click();
  await page.getByLabel('SEND TO 1').click();
  await page.getByText('Sent to 1 friend').waitFor();

  // Kabir gets a browser context of his own, and looks only after zoya has agreed to show her
  // purchases.
  const friend = await town.visit({ as: 'kabir', open: '/shop' });
  await friend.getByLabel(/^@zoya bought Two-minute chai mug just now/).waitFor();
  const { me } = await town.server.ask('zoya', 'GET', '/v1/me');
  // The chat's address takes the user's id, not the name, so the id is asked of the server first.
  await friend.goto(new URL(`/dm/${me.id}`, friend.url()).href);
  await friend.getByLabel('Buy Two-minute chai mug').click();
  await friend.getByText('Where should we ship?').waitFor();
});

test('a free entry a day, and a sticker pack bought from its tile', async () => {
  const page = await town.visit({ as: 'arjun', open: '/shop' });
  await page.getByLabel('ENTER FREE TODAY').click();
  await page.getByLabel('ENTERED TODAY ✓').waitFor();
  const buy = page.getByRole('button', { name: 'Buy Kucch bhi sticker pack' });
  await buy.scrollIntoViewIfNeeded();
  await payPage(page, () => buy.click(), 'Pay');
  await page.getByText('Paid! +1 draw tickets').waitFor();
});

test('a giveaway is entered free, a bought entry is confirmed by an answer, and anybody can check a draw', async () => {
  const page = await town.visit({ as: 'zoya', open: '/product/0a000000-0000-4000-8000-000000000001' });
  await page.getByLabel('No purchase needed: get a free entry').click();
  await page.getByRole('checkbox').click();
  // A double click on the free entry must still count once, hence the total of 1 below.
  await page.getByLabel('ENTER FREE').dblclick();
  await page.getByText('1 entry total for the Comfort set giveaway').waitFor();
  await page.getByText("You're in with your free entry").waitFor();

  const { giveaways } = await town.server.ask('zoya', 'GET', '/v1/giveaways/active');
  const idOf = (title: string) => giveaways.find((each: { prize: { title: string } }) => each.prize.title === title).id as string;
  // Orders and pays without the screens, since only the entry that comes from the purchase matters
  // here. It has to be paid before the giveaway is opened.
  const { orderId } = await town.server.ask('zoya', 'POST', '/v1/shop/orders', {
    productId: '0a000000-0000-4000-8000-000000000007',
    quantity: 2,
    shipping: { name: 'Zoya Khan', phone: '9876543210', line1: 'Room 214', city: 'Pune', state: 'Maharashtra', pincode: '411001' },
  });
  // The answer leads to an address of the app's own scheme, which fetch can't follow, so the
  // redirect is left alone.
  await fetch(`${town.server.url}/pay/${orderId}`, { method: 'POST', body: new URLSearchParams({ return: 'quipzy://checkout', end: 'paid' }), redirect: 'manual' });
  await page.goto(new URL(`/giveaway/${idOf('Golden attendance cap')}`, page.url()).href);
  // A wrong answer comes first, to see that it costs a try and leaves 2, and that a right one
  // still confirms the entries afterwards.
  await page.getByRole('radio', { name: '74%' }).click();
  await page.getByLabel('CONFIRM ANSWER').click();
  await page.getByText('Not quite. 2 tries left.').waitFor();
  await page.getByRole('radio', { name: '75%' }).click();
  await page.getByLabel('CONFIRM ANSWER').click();
  await page.getByText('Correct! Your entries are confirmed').waitFor();

  await page.goto(new URL(`/giveaway/${idOf('Very first flame plushie')}`, page.url()).href);
  await page.getByLabel('CHECK THE DRAW').click();
  await page.getByText('The same draw gives the same winner').waitFor();
});
