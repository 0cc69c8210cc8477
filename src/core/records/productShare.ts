/*
 * Reads what is shared of a product: the id and note inside a chat message, and the card that
 * shows the product. Both readers return null unless the id has the form of a UUID, and they
 * lower-case it, so one product compares equal however its id was written. A product that isn't
 * marked active loses its details and becomes the blank card of unavailableCard.
 */
import { cutAt } from '../cutAt';
import { discountPct } from './productPrice';
import { isObject, num, strOrNull, text } from './readers';

export const PRODUCT_SHARE_LIMITS = { maxFriends: 10, maxChannels: 5, perHour: 30, noteMax: 200, maxCards: 24 } as const;

/**
 * Tests the shape alone, 8-4-4-4-12 hex digits in either case; the version digit isn't looked at.
 * The anchors refuse an id with text around it.
 */
const UUID = /^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/i;

export const isProductId = (value: unknown): value is string => typeof value === 'string' && UUID.test(value);

/** The product that a chat message carries. */
export interface ProductShareMeta {
  id: string;
  note: string | null;
}

export type ProductState = 'available' | 'low' | 'sold_out' | 'unavailable';

/**
 * Must name each member of ProductState: the compiler doesn't notice a missing one, and
 * parseProductCard would then read that state as 'available'.
 */
const STATES: readonly ProductState[] = ['available', 'low', 'sold_out', 'unavailable'];

/** The small card that stands for a product in chats and posts. */
export interface SharedProductCard {
  id: string;
  active: boolean;
  name: string;
  image: string | null;
  price: number;
  mrp: number | null;
  discountPct: number | null;
  state: ProductState;
  /** Items left while the stock is low. */
  left: number | null;
  drop: { title: string | null } | null;
  hasOptions: boolean;
}

/** The note that goes with something shared, without the marks that would break a bubble apart. */
export function cleanShareNote(note: unknown): string {
  if (typeof note !== 'string') return '';
  // Control characters become spaces first, so that the later collapse takes them up: 'a', a null
  // character, a tab and 'b' end as 'a b'. The cut comes last and thus counts only what is kept.
  const clean = note
    // oxlint-disable-next-line no-control-regex -- They are what has to go; line feeds stay.
    .replace(/[\u0000-\u0009\u000b-\u001f\u007f]/g, ' ')
    .replace(/\n{3,}/g, '\n\n')
    .replace(/[ \t]+/g, ' ')
    .trim();
  return cutAt(clean, PRODUCT_SHARE_LIMITS.noteMax);
}

export function readProductShareMeta(meta: unknown): ProductShareMeta | null {
  const product = isObject(meta) ? meta.product : null;
  if (!isObject(product) || !isProductId(product.id)) return null;
  // A note of nothing but blanks trims to an empty text and ends as null.
  const note = cutAt(text(product.note).trim(), PRODUCT_SHARE_LIMITS.noteMax);
  return { id: product.id.toLowerCase(), note: note || null };
}

/**
 * The price is 0 and the name empty here, so look at `active` or `state` before showing either.
 */
export const unavailableCard = (id: string): SharedProductCard => ({
  id: id.toLowerCase(),
  active: false,
  name: '',
  image: null,
  price: 0,
  mrp: null,
  discountPct: null,
  state: 'unavailable',
  left: null,
  drop: null,
  hasOptions: false,
});

export function parseProductCard(raw: unknown): SharedProductCard | null {
  if (!isObject(raw) || !isProductId(raw.id)) return null;
  // Needs exactly true: a missing flag makes the product unavailable, too.
  if (raw.active !== true) return unavailableCard(raw.id);
  const price = num(raw.price);
  const fullPrice = num(raw.mrp);
  // An MRP counts only above the price. With price 499 and mrp 999 it stays, and the discount is
  // 50; with mrp 499 it becomes null, and so does the discount.
  const mrp = fullPrice > price ? fullPrice : null;
  return {
    id: raw.id.toLowerCase(),
    active: true,
    name: text(raw.name, 'Product'),
    image: strOrNull(raw.image),
    price,
    mrp,
    discountPct: discountPct(price, mrp),
    state: STATES.find((state) => state === raw.state) ?? 'available',
    left: typeof raw.left === 'number' ? raw.left : null,
    drop: isObject(raw.drop) ? { title: strOrNull(raw.drop.title) } : null,
    hasOptions: raw.hasOptions === true,
  };
}
