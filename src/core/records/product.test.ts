/*
 * Checks the shop's converters: list products, friends' purchases, product pages, shared cards,
 * drops and product details. Most cases pack several faults into one input and match only the
 * fields concerned, so a failure can come from any of them. The last two tests put similar details
 * through the strict check for typed input and the lenient reader for server data, which differ in
 * what a fault costs.
 */
import { toFriendActivity, toProduct } from './product';
import { readProductDetails, validateProductDetails } from './productDetails';
import { parseProductDrop } from './productDrop';
import { discountPct } from './productPrice';
import { cleanShareNote, parseProductCard, readProductShareMeta } from './productShare';
import { toShopProduct } from './shopProduct';

/**
 * Mixed case on purpose: the sharing tests expect ids back in lower case.
 */
const ID = 'ABCDEF01-2345-6789-abcd-ef0123456789';

test('a product in a list', () => {
  // The blank URL goes before the cut to four, so `e` is the one lost to the limit. Only `b` has
  // its own thumb; the others reuse their URL.
  const gallery = [{ url: 'a' }, { url: '' }, { url: 'b', thumb: 't' }, { url: 'c' }, { url: 'd' }, { url: 'e' }];
  const product = toProduct({ price: 199, mrp: '499', discountPct: '0', gallery });
  expect(product).toMatchObject({ price: '199', mrp: 499, discountPct: null, category: 'stickers', ticket_count: 1 });
  expect(product.gallery.map(({ thumb }) => thumb)).toEqual(['a', 't', 'c', 'd']);
  expect(product).not.toHaveProperty('images');
});

test('friends who bought it', () => {
  const [asha, ravi] = [{ userId: 'a', username: 'asha' }, { userId: 'r', username: 'ravi' }];
  // Product `p` lists two friends against a count of 1, so the count rises to 2. The only friend
  // of `q` has no user id, so the product goes despite its count of 5.
  const activity = toFriendActivity({
    byProduct: { p: { friends: [asha, ravi], count: 1 }, q: { friends: [{ username: 'x' }], count: 5 } },
    recent: [{ ...asha, productId: 'p' }, asha],
  });
  expect(Object.keys(activity.byProduct)).toEqual(['p']);
  expect(activity.byProduct.p?.count).toBe(2);
  expect(activity.recent).toHaveLength(1);
});

test('a product page falls back from gallery to pictures, and from words to stock', () => {
  const variant = (raw: object) => toShopProduct({ variants: [raw] }, '').variants[0];
  // A threshold of 0 is kept as a real value; the default of 5 is for a missing one.
  const page = toShopProduct({ product: { images: ['a', '', 'b'], price: '49.5', lowStockThreshold: 0 } }, 'https://site/p/1');
  expect(page.gallery).toEqual(['a', 'b'].map((url) => ({ url, thumb: url, alt: null, color: null })));
  expect(page).toMatchObject({ name: 'Product', price: 49.5, mrp: null, lowStockThreshold: 0, physical: true, details: {} });
  expect(page.shareUrl).toBe('https://site/p/1');
  expect(toShopProduct({}, '').lowStockThreshold).toBe(5);
  // Without a word for availability, stock 0 means 'out'. In the next case the word sent wins over
  // the same stock.
  expect(variant({ stock: 0, mrp: '0' })).toMatchObject({ availability: 'out', mrp: null, price: null });
  expect(variant({ stock: 0, availability: 'low' })?.availability).toBe('low');
});

// Percentages are rounded down: 99.99 against 199 saves 49.75, shown as 49. At 990 against 999 the
// saving is about 0.9, which rounds to nothing and gives null.
test.each([
  [499, 999, 50],
  [99.99, 199, 49],
  [989, 999, 1],
  [990, 999, null],
  [0, 999, null],
  [999, 999, null],
  [499, null, null],
])('%s against %s saves %s percent', (price, mrp, pct) => expect(discountPct(price, mrp)).toBe(pct));

test('a product shared in a chat', () => {
  expect(readProductShareMeta({ product: { id: ID, note: ' dekho ' } })).toEqual({ id: ID.toLowerCase(), note: 'dekho' });
  expect(readProductShareMeta({ product: { id: 'p1' } })).toBeNull();
  // The string 'true' doesn't make a card active, and an inactive card withholds the name that was
  // sent.
  expect(parseProductCard({ id: ID, active: 'true', name: 'Tee' })).toMatchObject({ active: false, state: 'unavailable', name: '' });
  // An `mrp` equal to the price is no saving, so it goes along with the percentage. An unknown
  // state falls back to 'available'.
  expect(parseProductCard({ id: ID, active: true, price: 499, mrp: 499, state: 'gone' })).toMatchObject({
    id: ID.toLowerCase(),
    name: 'Product',
    mrp: null,
    discountPct: null,
    state: 'available',
  });
  // The tab becomes a space, and four line breaks shrink to two.
  expect(cleanShareNote('hi\tthere\n\n\n\nbye')).toBe('hi there\n\nbye');
});

test('a drop needs a giveaway and a status', () => {
  const drop = { giveawayId: 'g', status: 'live' };
  expect([parseProductDrop({ ...drop, giveawayId: '' }), parseProductDrop({ ...drop, status: 'open' })]).toEqual([null, null]);
  // Each bad value gets its own fallback: -2 entries become 1, an unreadable prize value 0 and a
  // goal of 0 null. A winner that isn't an object still counts as one being verified.
  expect(parseProductDrop({ ...drop, entriesPerItem: -2, prize: { retailValue: 'abc' }, progress: { goal: 0 }, winner: 1 })).toMatchObject({
    entryMode: 'purchase_only',
    entriesPerItem: 1,
    maxEntriesPerUser: 10,
    prize: { title: 'Lucky prize', retailValue: 0 },
    progress: { goal: null },
    skill: null,
    winner: { stage: 'verifying' },
  });
});

test('details that somebody types are refused at their first fault', () => {
  // Gives null for accepted input, so a fault that slips through fails the comparison.
  const error = (input: unknown) => {
    const checked = validateProductDetails(input);
    return checked.ok ? null : checked.error;
  };
  const row = { label: 'Fit', value: 'Loose' };
  expect(error([])).toBe('details must be an object');
  // Labels are compared without regard to case, and the message quotes the later row.
  expect(error({ specs: [row, { label: 'FIT', value: 'x' }] })).toBe('Duplicate specification "FIT"');
  expect(error({ specs: [{ label: 'Fit' }] })).toBe('"Fit" needs a value up to 200 characters');
  // Two faults are present; the dispatch range is reported because it is checked before the
  // charge.
  expect(error({ delivery: { dispatchMinDays: 3, dispatchMaxDays: 2, shippingCharge: -1 } })).toMatch(/^Dispatch "to"/);
  expect(error({ delivery: { shippingCharge: 49.999 } })).toBe('Shipping charge must be ₹0-₹5,000');
  // The blank row and blank text vanish, while the charge '0' survives as the number 0.
  expect(validateProductDetails({ specs: [{}, row], delivery: { shippingCharge: '0', returns: ' ' } })).toEqual({
    ok: true,
    value: { specs: [row], delivery: { shippingCharge: 0 } },
  });
});

test('details from the server lose only what is wrong', () => {
  // The shorter maximum goes and the minimum stays. 'yes' is no boolean, but 0 return days is a
  // valid answer.
  const raw = { specs: [{ label: 'Fit' }], delivery: { dispatchMinDays: 3, dispatchMaxDays: 2, cod: 'yes', returnDays: 0 } };
  expect(readProductDetails(raw)).toEqual({ delivery: { dispatchMinDays: 3, returnDays: 0 } });
  expect(readProductDetails([])).toEqual({});
});
