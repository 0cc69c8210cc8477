/*
 * Pins how prices, discounts, order totals and sellers' MRP entries come out, including numbers
 * given as strings and missing values.
 */
import { mrpError, mrpSavings, orderTotal, parseMrp, priceBlock, priceView, savingsLine, selectedMrp, unitPrice } from './prices';

test('a price against its MRP', () => {
  expect(priceBlock(499, 999)).toEqual({ price: '₹499', mrp: '₹999', off: '50% off', pct: 50, savings: 500, a11y: '₹499, MRP ₹999, 50% off' });
  expect(priceBlock('990', 999)).toEqual({ price: '₹990', mrp: null, off: null, pct: null, savings: 0, a11y: '₹990' });
  // Savings count per item: 3 times 999 - 499 is 1,500. A saving of 9 on 999 is too slight for a
  // line.
  expect([savingsLine(499, 999, 3), savingsLine(990, 999), mrpSavings(99.99, 199)]).toEqual(['You save ₹1,500', null, 99.01]);
  expect([priceView('499', ''), priceView(499, '998')]).toEqual([{ price: 499, mrp: null, discountPct: null }, { price: 499, mrp: 998, discountPct: 50 }]);
  expect([selectedMrp(999, { mrp: 1099 }), selectedMrp(999, null), selectedMrp(0, null)]).toEqual([1099, 999, null]);
});

test('what an order costs', () => {
  // A price of 0 counts as none, so the delta applies: 499 + 50. A real price wins over the delta.
  expect([0, 599].map((price) => unitPrice(499, { price, priceDelta: 50 }))).toEqual([549, 599]);
  expect(orderTotal(333.33, 3, { shippingCharge: 49, freeAbove: 999 })).toEqual({ subtotal: 999.99, fee: 0, total: 999.99 });
  // In floating point 0.1 * 3 is slightly over 0.3, so this fails if the subtotal isn't rounded.
  expect(orderTotal(0.1, 3, { shippingCharge: 0.2 })).toEqual({ subtotal: 0.3, fee: 0.2, total: 0.5 });
});

test('an MRP that a seller enters', () => {
  // Undefined and '' differ: the first stays undefined, the second becomes null.
  expect([undefined, '', '999', 99.999, 500_001, [5]].map((entered) => parseMrp(entered))).toEqual([
    { ok: true, value: undefined },
    { ok: true, value: null },
    { ok: true, value: 999 },
    ...Array.from({ length: 3 }, () => ({ ok: false, error: 'MRP must be ₹1-₹5,00,000 (whole paise)' })),
  ]);
  expect(mrpError(999, 499)).toBe('MRP (₹499) must be at least the selling price (₹999)');
  // An option without its own MRP is measured against the shared one.
  expect(mrpError(499, 999, [{ label: 'XL', price: 1499, mrp: null }])).toBe('XL: MRP (₹999) must be at least its price (₹1,499)');
  expect(mrpError(499, null, [{ label: 'XL', price: 1499, mrp: null }])).toBeNull();
});
