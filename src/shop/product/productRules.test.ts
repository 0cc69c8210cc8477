/*
 * Checks the shop's product rules with literal inputs and exact results: text blocks, delivery,
 * tags, related products, friends' purchases, stock, sizes and pictures. Each test calls the
 * functions directly, without rendering or network. Small builders such as bought, variant and
 * picture fill in the fields that a case does not care about. Many cases sit right at a limit, so
 * a change from "at least" to "more than" shows up here.
 */
import { agoLabel, friendDetailLine, friendLine, shapeFriendActivity, type PurchaseRow } from '../friendPurchases';
import { galleryForColor, sizeChips, stockStatus } from './choices';
import { dispatchText, returnsText, shippingFee, shippingText } from './deliveryRules';
import { markdownLiteToText, parseInline, parseMarkdownLite } from './markdownLite';
import { normalizeTags, rankRelated } from './productTags';

test('bold runs', () => {
  expect(parseInline('a **b** c')).toEqual([{ text: 'a ' }, { text: 'b', bold: true }, { text: ' c' }]);
  // Stars without a partner, and a pair with nothing between, must come back as typed and in a
  // single span.
  expect([parseInline('**'), parseInline('x****y')]).toEqual([[{ text: '**' }], [{ text: 'x****y' }]]);
});

test('a description in blocks', () => {
  // The input mixes both kinds of line ending. The line with four hashes is no heading, so it
  // shares a paragraph with the line below it, joined by a line break.
  expect(parseMarkdownLite('## Size guide ##\n#### Note\r\n**Soft** cotton')).toEqual([
    { type: 'h', level: 2, spans: [{ text: 'Size guide' }] },
    { type: 'p', spans: [{ text: '#### Note\n' }, { text: 'Soft', bold: true }, { text: ' cotton' }] },
  ]);
  // Both ways of numbering go into one list in spite of the blank line; the bullet then starts a
  // second list.
  expect(parseMarkdownLite('1) one\n\n2. two\n- three').map((block) => 'items' in block && [block.type, block.items.length])).toEqual([['ol', 2], ['ul', 1]]);
  // 81 paragraphs go in and the default limit leaves 80.
  expect(parseMarkdownLite('x\n\n'.repeat(81))).toHaveLength(80);
  expect(markdownLiteToText('# Care\n3. **Cold** wash')).toBe('Care\n• Cold wash');
});

test('what delivery costs, and when', () => {
  const delivery = { shippingCharge: 49, freeAbove: 999 };
  expect([998.99, 999].map((subtotal) => shippingFee(delivery, subtotal))).toEqual([49, 0]);
  // Without a free limit even 5000 pays the 49, and a product that is not physical pays nothing at
  // any subtotal.
  expect([shippingFee({ ...delivery, freeAbove: 0 }, 5000), shippingFee(delivery, 1, false)]).toEqual([49, 0]);
  expect([{ shippingCharge: 49.5, freeAbove: 1499 }, { shippingCharge: 0 }].map(shippingText)).toEqual(['₹49.5 delivery · free above ₹1,499', 'Free delivery']);
  expect([0, 30, undefined].map((returnDays) => returnsText({ returnDays }))).toEqual(['No returns on this item', '30-day returns', null]);
  const dispatch = (dispatchMinDays?: number, dispatchMaxDays?: number) => dispatchText({ dispatchMinDays, dispatchMaxDays });
  // The third case gives a minimum of 1 and no maximum, which must read the same as 0 to 1.
  expect([dispatch(0, 0), dispatch(0, 1), dispatch(1), dispatch(2, 2), dispatch(2, 5), dispatch()]).toEqual([
    'Dispatches today', 'Dispatches within 24 hours', 'Dispatches within 24 hours', 'Dispatches in 2 days', 'Dispatches in 2–5 days', null,
  ]);
});

// The rows cover cleaning and refusals. In the first, both spellings become "street wear" and the
// lone hash is skipped as empty. The second needs combining marks to be allowed, as its vowel
// signs are not letters. The last has eleven different tags, one too many.
test.each([
  [['#Street  Wear', 'street wear', ' # '], ['street wear']],
  [['चाय lovers'], ['चाय lovers']],
  [['x'], 'Tag "x" must be 2-24 characters'],
  [['-off'], `Tag "-off" can only use letters, numbers, spaces, &, ' and -`],
  [Array.from({ length: 11 }, (_, i) => `tag ${i}`), 'Up to 10 tags'],
])('the tags %j', (tags, result) => {
  const checked = normalizeTags(tags);
  expect(checked.ok ? checked.value : checked.error).toEqual(result);
});

test('related products', () => {
  const tee = { id: 'tee', tags: ['Chai'], category: 'apparel', createdAt: '2026-01-01', inStock: true };
  // The product itself and the one out of stock must drop out. The mug wins through its shared
  // tag, matched without regard to case, although its category differs; the other two share none
  // and are ordered by date.
  const others = [tee, { ...tee, id: 'old', tags: [] }, { ...tee, id: 'new', tags: [], createdAt: '2026-02-01' }, { ...tee, id: 'mug', category: 'other', tags: ['chai'] }, { ...tee, id: 'gone', inStock: false }];
  expect(rankRelated(tee, others).map(({ id, sharedTags }) => [id, sharedTags])).toEqual([['mug', 1], ['new', 0], ['old', 0]]);
  // A fractional limit is rounded down, so 1.9 lets one product through.
  expect(rankRelated(tee, others, 1.9)).toHaveLength(1);
});

test('what friends bought lately', () => {
  // A fixed present makes the ages below independent of the day on which the test runs.
  const now = Date.parse('2026-03-31T00:00:00Z');
  const bought = (userId: string, productId: string, daysAgo: number, more: Partial<PurchaseRow> = {}): PurchaseRow => ({
    userId, productId, username: userId, avatarUrl: null, status: 'paid', shares: true, at: new Date(now - daysAgo * 86_400_000).toISOString(), ...more,
  });
  const rows = [bought('asha', 'tee', 5), bought('asha', 'tee', 2), bought('ravi', 'tee', 1), bought('asha', 'mug', 3)];
  // Each of these rows has one reason to be left out: too old at 31 days, dated in the future, not
  // shared, blocked or not yet paid. If one slipped through, x would raise the count for the tee.
  const hidden = [bought('x', 'tee', 31), bought('x', 'tee', -1), bought('x', 'tee', 1, { shares: false }), bought('x', 'tee', 1, { blocked: true }), bought('x', 'tee', 1, { status: 'pending' })];
  const { byProduct, recent } = shapeFriendActivity([...rows, ...hidden], now, { perProduct: 1 });
  // Asha's two purchases of the tee count as one friend, so the count is 2. The limit of 1
  // shortens the list of friends but not the count.
  expect(byProduct.tee).toMatchObject({ count: 2, friends: [{ username: 'ravi' }] });
  // Asha appears once, with the tee of two days ago rather than the mug of three days ago.
  expect(recent.map(({ userId, productId }) => `${userId} ${productId}`)).toEqual(['ravi tee', 'asha tee']);

  // Ages are rounded down: 3599 seconds are still 59 minutes, and 604,800 seconds are exactly a
  // week.
  expect([59, 3599, 604_800].map((s) => agoLabel(new Date(now - s * 1000).toISOString(), now))).toEqual(['just now', '59m ago', '1w ago']);
  const roaster = [{ username: 'roaster', at: new Date(now - 7_200_000).toISOString() }];
  // The number is the total including the friend who is named, so 3 leaves "2 friends" and 2
  // leaves the singular.
  expect([friendLine(roaster, 3), friendLine(roaster, 2), friendLine([])]).toEqual(['@roaster + 2 friends bought this', '@roaster + 1 friend bought this', null]);
  expect(friendDetailLine(roaster, 1, now)).toBe('@roaster bought this 2h ago');
});

test('stock', () => {
  // 5 is the last count that is still low; 6 is not.
  expect([5, 6, -3, 'abc', 2.9].map((stock) => stockStatus(stock))).toMatchObject([{ label: 'Only 5 left' }, { status: 'in' }, { status: 'out' }, { status: 'out' }, { status: 'low', left: 2 }]);
  // A negative or fractional threshold gives way to the default of 5, so a stock of 5 stays low.
  expect([-1, 2.5].map((threshold) => stockStatus(5, threshold).status)).toEqual(['low', 'low']);
});

test('sizes to choose from', () => {
  const variant = (size: string, color: string, stock: number, label: string | null = null) => ({ size, color, stock, label });
  const variants = [variant('S', 'Red', 2), variant('S', 'Blue', 1), variant('M', 'Red', -2)];
  // With byColor false the chosen red is ignored and S adds up both colours. M has a negative
  // stock and L has no variant, and both end up disabled at 0.
  expect(sizeChips(['S', 'M', 'L'], variants, 'Red', false, 0)).toEqual([
    { size: 'S', disabled: false, label: 'Only 3 left', left: 3 },
    { size: 'M', disabled: true, label: null, left: 0 },
    { size: 'L', disabled: true, label: null, left: 0 },
  ]);
  // Blue leaves a single variant, whose own null label wins over "Only 1 left".
  expect(sizeChips(['S'], variants, 'Blue', true, 0)).toEqual([{ size: 'S', disabled: false, label: null, left: 1 }]);
  expect(sizeChips(['S'], [], null, true, 0)[0]).toMatchObject({ disabled: true, label: null });
});

test('the pictures of a colour', () => {
  const picture = (url: string, color: string | null = null) => ({ url, thumb: url, alt: null, color });
  // Red's image is in the gallery under no colour, Blue has no image, and Teal's image is missing
  // from the gallery, so it has to be added.
  const colors = [{ name: 'Red', hex: '', image: 'r' }, { name: 'Blue', hex: '' }, { name: 'Teal', hex: '', image: 't' }];
  const shown = (gallery: ReturnType<typeof picture>[], color: string | null) => galleryForColor(gallery, colors, color).map(({ url }) => url).join('');
  const gallery = [picture('n'), picture('r'), picture('b', 'Blue')];
  expect([null, 'Red', 'Teal', 'Gold'].map((color) => shown(gallery, color))).toEqual(['n', 'rn', 'tn', 'n']);
  // No picture is neutral and none is Gold, so everything is shown, including the images added for
  // Red and Teal.
  expect(shown([picture('b', 'Blue')], 'Gold')).toBe('brt');
});
