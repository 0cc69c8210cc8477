/*
 * Cleans a product's specifications and delivery terms, in a strict and a lenient way that share
 * the same field readers. `validateProductDetails` stops at the first fault and returns its
 * message; `readProductDetails` leaves faulty delivery fields out and carries on. Both walk the
 * `DELIVERY` table, and both finish in `detailsOf`, which omits empty parts. The readers' three
 * results carry the difference: undefined is skipped by both, while null is an error to one and a
 * gap to the other.
 */
import { isRecord, objectOf } from './readers';

interface ProductSpec {
  label: string;
  value: string;
}

/** Every field is optional, and zero is a value: a charge of 0 is free delivery, no charge is none known. */
interface ProductDelivery {
  instructions?: string;
  dispatchMinDays?: number;
  dispatchMaxDays?: number;
  shippingCharge?: number;
  freeAbove?: number;
  returns?: string;
  returnDays?: number;
  cod?: boolean;
}

export interface ProductDetails {
  specs?: ProductSpec[];
  delivery?: ProductDelivery;
}

export type Checked<T> = { ok: true; value: T } | { ok: false; error: string };

const MAX_SPECS = 20;

/** Gives the cleaned value, nothing when the field is empty, or null when it can't stand. */
type FieldReader<T> = (value: unknown) => T | undefined | null;

/**
 * Zero and false are not empty, so they reach the readers as values.
 */
const isEmpty = (value: unknown) =>
  value === undefined || value === null || (typeof value === 'string' && !value.trim());

/**
 * The length is measured after trimming, so spaces around the text don't count towards the limit.
 */
const text =
  (longest: number): FieldReader<string> =>
  (value) => {
    if (isEmpty(value)) return undefined;
    return typeof value === 'string' && value.trim().length <= longest ? value.trim() : null;
  };

const amount =
  (largest: number, fits: (amount: number) => boolean): FieldReader<number> =>
  (value) => {
    if (isEmpty(value)) return undefined;
    // Only numbers and strings are converted, since `Number(true)` is 1 and `Number([])` is 0. NaN
    // fails the range test below, because comparisons with it are false.
    const read = typeof value === 'number' || typeof value === 'string' ? Number(value) : NaN;
    return read >= 0 && read <= largest && fits(read) ? read : null;
  };

const days = (largest: number) => amount(largest, Number.isInteger);
/**
 * Allows at most two decimals. 49.999 × 100 is 0.1 away from a whole number and fails; the
 * tolerance lets 19.99 through, whose product is a hair under 1999 in floating point.
 */
const rupees = (largest: number) => amount(largest, (read) => Math.abs(read * 100 - Math.round(read * 100)) < 1e-6);
/**
 * An empty string is a fault here, not an empty field as in the other readers.
 */
const yesNo: FieldReader<boolean> = (value) => (typeof value === 'boolean' ? value : value == null ? undefined : null);

const readLabel = text(40);
const readValue = text(200);

const DISPATCH_DAYS = 'Dispatch days must be whole numbers 0-60';

/**
 * The order matters: faults are reported in it, and `dispatchMinDays` must come before
 * `dispatchMaxDays` for their comparison in `checkDelivery` to work.
 */
const DELIVERY: { name: keyof ProductDelivery; read: FieldReader<string | number | boolean>; error: string }[] = [
  { name: 'instructions', read: text(1000), error: 'Delivery instructions: up to 1000 characters' },
  { name: 'dispatchMinDays', read: days(60), error: DISPATCH_DAYS },
  { name: 'dispatchMaxDays', read: days(60), error: DISPATCH_DAYS },
  { name: 'shippingCharge', read: rupees(5_000), error: 'Shipping charge must be ₹0-₹5,000' },
  { name: 'freeAbove', read: rupees(500_000), error: 'Free-delivery threshold must be ₹0-₹5,00,000' },
  { name: 'returns', read: text(1500), error: 'Return policy: up to 1500 characters' },
  { name: 'returnDays', read: days(90), error: 'Return window must be 0-90 days' },
  { name: 'cod', read: yesNo, error: 'cod must be true/false' },
];

/**
 * Equal days are fine, and a missing end makes no conflict.
 */
const endsBeforeStart = ({ dispatchMinDays, dispatchMaxDays }: ProductDelivery) =>
  dispatchMinDays !== undefined && dispatchMaxDays !== undefined && dispatchMaxDays < dispatchMinDays;

const refuse = (error: string): { ok: false; error: string } => ({ ok: false, error });

function checkSpecs(rows: unknown): Checked<ProductSpec[]> {
  // Blank rows count towards this limit, as they are skipped only later.
  if (!Array.isArray(rows) || rows.length > MAX_SPECS) return refuse(`Up to ${MAX_SPECS} specification rows`);
  const specs: ProductSpec[] = [];
  const seen = new Set<string>();
  for (const row of rows) {
    const sent = objectOf(row);
    const [label, value] = [readLabel(sent.label), readValue(sent.value)];
    // Skips a row only when both cells are empty. A cell that is too long reads as null and is
    // refused below.
    if (label === undefined && value === undefined) continue;
    if (!label) return refuse('Each specification needs a name up to 40 characters');
    if (!value) return refuse(`"${label}" needs a value up to 200 characters`);
    if (seen.has(label.toLowerCase())) return refuse(`Duplicate specification "${label}"`);
    seen.add(label.toLowerCase());
    specs.push({ label, value });
  }
  return { ok: true, value: specs };
}

function checkDelivery(sent: unknown): Checked<ProductDelivery> {
  if (!isRecord(sent)) return refuse('delivery must be an object');
  const delivery: ProductDelivery = {};
  for (const { name, read, error } of DELIVERY) {
    const value = read(sent[name]);
    // Null must be told from undefined here, or an empty field would be refused as a fault.
    if (value === null) return refuse(error);
    if (value !== undefined) Object.assign(delivery, { [name]: value });
    // Compared as soon as the maximum is read, so a bad range is reported before faults in later
    // fields.
    if (name === 'dispatchMaxDays' && endsBeforeStart(delivery)) {
      return refuse('Dispatch "to" days must be at least the "from" days');
    }
  }
  return { ok: true, value: delivery };
}

/**
 * Spreading a length of 0 adds nothing, so an empty part leaves no key behind.
 */
const detailsOf = (specs: ProductSpec[], delivery: ProductDelivery): ProductDetails => ({
  ...(specs.length && { specs }),
  ...(Object.keys(delivery).length && { delivery }),
});

/** Checks details that somebody typed; the first fault is worded for the form. */
export function validateProductDetails(input: unknown): Checked<ProductDetails> {
  if (input === undefined || input === null) return { ok: true, value: {} };
  if (!isRecord(input)) return refuse('details must be an object');
  // Missing or null specs count as an empty list, which passes. They are checked before delivery,
  // so their fault is the one shown when both have one.
  const specs = checkSpecs(input.specs ?? []);
  if (!specs.ok) return specs;
  const delivery = checkDelivery(input.delivery ?? {});
  if (!delivery.ok) return delivery;
  return { ok: true, value: detailsOf(specs.value, delivery.value) };
}

/** Reads the server's details and keeps what is sound. */
export function readProductDetails(raw: unknown): ProductDetails {
  if (!isRecord(raw)) return {};
  // Rows past the twentieth are cut so that a long list isn't refused for its length. A faulty row
  // among the rest still makes `checkSpecs` refuse, and then no specs are kept.
  const specs = Array.isArray(raw.specs) ? checkSpecs(raw.specs.slice(0, MAX_SPECS)) : null;
  const sent = objectOf(raw.delivery);
  const delivery: ProductDelivery = {};
  for (const { name, read } of DELIVERY) {
    // Folds null into undefined, so a faulty field is left out just like an empty one.
    const value = read(sent[name]) ?? undefined;
    if (value !== undefined) Object.assign(delivery, { [name]: value });
  }
  // Keeps the minimum and drops the maximum: 3 to 2 days becomes 3 with no upper end.
  if (endsBeforeStart(delivery)) delete delivery.dispatchMaxDays;
  return detailsOf(specs?.ok ? specs.value : [], delivery);
}
