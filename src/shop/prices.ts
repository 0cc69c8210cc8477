/*
 * Turns raw prices and MRPs, which may be numbers, strings or absent, into the figures and
 * sentences a shop shows, totals an order, and checks the amounts a seller enters. Savings and the
 * price block lean on discountPct: where it gives null, no MRP is shown and the saving is 0. A
 * variant's own price or MRP wins over the product's as long as it is a positive number.
 */
import type { Checked, ProductDetails } from '@/core/records/productDetails';
import { discountPct } from '@/core/records/productPrice';
import type { ProductVariant } from '@/core/records/shopProduct';
import { inr, shortInr } from './inr';
import { shippingFee } from './product/deliveryRules';

/** Money is rupees; whatever is added up or compared is first rounded to whole paise. */
type Amount = number | string | null | undefined;

const MAX_PRICE = 500_000;
/** Of one thing, in one order. */
export const MAX_QUANTITY = 10;
const toPaise = (rupees: number) => Math.round(rupees * 100) / 100;
const isGiven = (amount: Amount): amount is number | string => amount !== undefined && amount !== null && amount !== '';

/**
 * Zero, negatives, unreadable strings and infinities become null, so a ?? after it falls through
 * to the next candidate: '499' gives 499, '0' gives null.
 */
function positive(amount: Amount): number | null {
  const read = isGiven(amount) ? Number(amount) : NaN;
  return Number.isFinite(read) && read > 0 ? read : null;
}

/**
 * A difference such as 499 - 399.9 can carry a binary tail; rounding brings it back to 99.1.
 */
export const mrpSavings = (price: Amount, mrp: Amount): number => (discountPct(price, mrp) === null ? 0 : toPaise(Number(mrp) - Number(price)));

/** A size or colour may have an MRP of its own. */
export const effectiveMrp = (productMrp: Amount, variantMrp: Amount): number | null => positive(variantMrp) ?? positive(productMrp);
export const selectedMrp = (productMrp: Amount, variant: Pick<ProductVariant, 'mrp'> | null | undefined): number | null =>
  effectiveMrp(productMrp, variant?.mrp);

/**
 * Unlike priceBlock, this keeps the MRP in its result even when discountPct gives null.
 */
export function priceView(price: Amount, mrp: Amount): { price: number; mrp: number | null; discountPct: number | null } {
  const full = positive(mrp);
  return { price: Number(price), mrp: full, discountPct: full === null ? null : discountPct(price, full) };
}

export interface PriceBlock {
  price: string;
  mrp: string | null;
  off: string | null;
  pct: number | null;
  /** Rupees. */
  savings: number;
  a11y: string;
}

export function priceBlock(price: number | string, mrp: Amount): PriceBlock {
  const [pays, pct] = [inr(price), discountPct(price, mrp)];
  if (pct === null) return { price: pays, mrp: null, off: null, pct, savings: 0, a11y: pays };
  // The assertion on mrp relies on discountPct having given null for a missing MRP.
  const [full, off] = [inr(mrp!), `${pct}% off`];
  return { price: pays, mrp: full, off, pct, savings: mrpSavings(price, mrp), a11y: `${pays}, MRP ${full}, ${off}` };
}

export function savingsLine(price: Amount, mrp: Amount, quantity = 1): string | null {
  const saved = mrpSavings(price, mrp);
  // Multiplying can bring a tail back, so the product is rounded again: 0.1 × 3 becomes 0.3.
  return saved > 0 ? `You save ${inr(toPaise(saved * quantity))}` : null;
}

/**
 * A variant's own price replaces the base, and its delta is then ignored. Without one, base 500
 * and delta -50 give 450.
 */
export const unitPrice = (base: number, variant: Pick<ProductVariant, 'price' | 'priceDelta'> | null | undefined): number =>
  positive(variant?.price) ?? base + (variant?.priceDelta ?? 0);

export function orderTotal(unit: number, quantity: number, delivery: ProductDetails['delivery'], physical = true) {
  const subtotal = toPaise(unit * quantity);
  // The fee is worked out from the rounded subtotal of the whole quantity, not from the unit
  // price.
  const fee = shippingFee(delivery, subtotal, physical);
  return { subtotal, fee, total: toPaise(subtotal + fee) };
}

/**
 * The tolerance lets 19.99 through, whose hundredfold is 1998.9999999999998, yet stops 19.995,
 * which is half a paisa off. NaN fails the comparisons too.
 */
export const isValidRupees = (amount: number): boolean =>
  amount >= 1 && amount <= MAX_PRICE && Math.abs(amount * 100 - Math.round(amount * 100)) < 1e-6;

/** An MRP that a seller enters: left as it was without a value, cleared when emptied. */
export function parseMrp(entered: unknown, label = 'MRP'): Checked<number | null | undefined> {
  if (entered === undefined) return { ok: true, value: undefined };
  if (entered === null || entered === '') return { ok: true, value: null };
  // The type check comes first because Number(true) is 1 and would pass as a price.
  const mrp = typeof entered === 'number' || typeof entered === 'string' ? Number(entered) : NaN;
  return isValidRupees(mrp) ? { ok: true, value: mrp } : { ok: false, error: `${label} must be ₹1-₹5,00,000 (whole paise)` };
}

/** The law wants no price above the MRP. */
export function mrpError(price: number, mrp: Amount, variants: readonly { label: string; price: number; mrp: Amount }[] = []): string | null {
  if (isGiven(mrp) && Number(mrp) < price) return `MRP (${shortInr(Number(mrp))}) must be at least the selling price (${shortInr(price)})`;
  for (const variant of variants) {
    // A variant without its own MRP is held to the product's: with MRP 500, one priced 550 is
    // refused. The first that fails is the one reported.
    const full = effectiveMrp(mrp, variant.mrp);
    if (full !== null && full < variant.price) {
      return `${variant.label}: MRP (${shortInr(full)}) must be at least its price (${shortInr(variant.price)})`;
    }
  }
  return null;
}
