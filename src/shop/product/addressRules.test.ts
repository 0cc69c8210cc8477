/*
 * Pins down the address rules and the product texts by exact results, starting from one valid
 * address that single cases change.
 */
import { addressErrors, cleanAddress, typedAddress } from './addressRules';
import { productShareText, sizeGuideText } from './productTexts';

/**
 * The blank line2 is deliberate input: it must raise no error and vanish when cleaned.
 */
const ADDRESS = { name: 'Zoya Khan', phone: '98765 43210', line1: 'Room 214', line2: ' ', city: 'Pune', state: 'Maharashtra', pincode: '500081' };

// "+9198765" fails because the prefix is dropped only when ten digits follow it.
test.each([
  ['+91 98765 43210', true], ['098765-43210', true], ['9876543210', true],
  ['5876543210', false], ['98765432101', false], ['+9198765', false],
])('the mobile number %s fits: %s', (phone, fits) => expect(addressErrors({ ...ADDRESS, phone }).phone === undefined).toBe(fits));

test('an address is checked field by field, and kept without an empty landmark', () => {
  expect(addressErrors(ADDRESS)).toEqual({});
  // The keys come in form order and line2 is never among them; " x " fails because it is trimmed
  // to one character.
  expect(Object.keys(addressErrors({ name: ' x ', phone: '', line1: 'ab', line2: '', city: ' ', state: '', pincode: '011001' }))).toEqual(['name', 'phone', 'line1', 'pincode', 'city', 'state']);
  expect([typedAddress('pincode', '560 0381'), typedAddress('phone', '+91 (98)x-1'), typedAddress('city', 'Pune 1')]).toEqual(['560038', '+91 98-1', 'Pune 1']);
  const { line2: _, ...kept } = ADDRESS;
  expect(cleanAddress({ ...ADDRESS, city: 'Pune ' })).toEqual(kept);
});

test('a product in words', () => {
  // Row 28 comes before S because JavaScript lists integer-like keys first.
  expect(sizeGuideText({ unit: 'cm', columns: ['Chest', 'Length'], rows: { S: ['96', '68'], 28: ['70'] } })).toBe('Size  Chest  ·  Length  (cm)\n28    70\nS     96  ·  68');
  const tee = { name: 'Tee', price: 999, mrp: 1499, shareUrl: 'https://q.in/p/1' };
  expect(productShareText(tee)).toBe('Tee — ₹999 (MRP ₹1,499, 33% off) on Quipzy 🔥\nhttps://q.in/p/1');
  expect(productShareText({ ...tee, mrp: null })).toBe('Tee — ₹999 on Quipzy 🔥\nhttps://q.in/p/1');
});
