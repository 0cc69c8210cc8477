/*
 * Turns a product's database row into the card that chats show, and derives from such a card its
 * badges, its spoken label and what buying should do. The shape is settled once, in
 * shapeProductCard; the other functions read the finished state and don't work out stock or
 * discounts again.
 */
import { cutAt } from '@/core/cutAt';
import { discountPct } from '@/core/records/productPrice';
import { type ProductState, type SharedProductCard, unavailableCard } from '@/core/records/productShare';
import { num, type Raw, str, strOrNull } from '@/core/records/readers';

/**
 * Used when the row names no threshold of its own.
 */
const LOW_STOCK = 5;
const NAME_MAX = 120;

/**
 * 3.7 counts as 3 and -2 as 0, so the comparison with 0 below finds everything that can't be sold.
 */
const wholeStock = (value: unknown) => Math.max(0, Math.floor(num(value)));

/** The card of a product as the shop's database holds it. */
export function shapeProductCard(row: Raw): SharedProductCard {
  const id = str(row.id).toLowerCase();
  // An inactive product gives away nothing but its id; its name, price and stock stay behind.
  if (!row.is_active) return unavailableCard(id);
  const price = num(row.price);
  const fullPrice = num(row.mrp);
  // Kept only if it is above the price: 599 beside 499 stays, 499 beside 499 becomes null.
  const mrp = fullPrice > price ? fullPrice : null;
  const stock = wholeStock(row.stock);
  const threshold = row.low_stock_threshold == null ? LOW_STOCK : wholeStock(row.low_stock_threshold);
  // Zero is tested first, or it would count as low. With the threshold at 5, a stock of 5 is 'low'
  // with 5 left, and 6 is 'available' with no number shown. A threshold of 0 switches 'low' off.
  const state: ProductState = stock === 0 ? 'sold_out' : stock <= threshold ? 'low' : 'available';
  return {
    id,
    active: true,
    name: cutAt(str(row.name, 'Product'), NAME_MAX),
    image: strOrNull(row.image),
    price,
    mrp,
    discountPct: discountPct(price, mrp),
    state,
    left: state === 'low' ? stock : null,
    drop: row.drop_live === true ? { title: strOrNull(row.drop_title) } : null,
    hasOptions: row.has_options === true,
  };
}

interface CardBadge {
  kind: 'drop' | 'sale' | 'low';
  text: string;
}

/**
 * The order here is the order on the card: drop, sale, low. A sold-out card gets none, even during
 * a drop.
 */
export function cardBadges({ active, state, drop, discountPct: off, left }: SharedProductCard): CardBadge[] {
  if (!active || state === 'sold_out' || state === 'unavailable') return [];
  const badges: (CardBadge | false | null)[] = [
    drop && { kind: 'drop', text: '🎁 Drop' },
    off !== null && { kind: 'sale', text: 'SALE' },
    state === 'low' && left !== null && { kind: 'low', text: `Only ${left} left` },
  ];
  return badges.filter((badge) => !!badge);
}

/**
 * Reads for instance 'Shared product: Mug, ₹499, MRP ₹599, 16% off. Only 3 left.' when money
 * writes rupees and the card holds those values. The parts bring their own leading full stop, so
 * an absent one leaves no gap.
 */
export function cardA11y({ active, state, name, price, mrp, discountPct: off, drop, left }: SharedProductCard, money: (amount: number) => string): string {
  if (!active || state === 'unavailable') return 'Shared product. No longer available.';
  const cost = mrp !== null && off !== null ? `${money(price)}, MRP ${money(mrp)}, ${off}% off` : money(price);
  const stock = state === 'sold_out' ? '. Sold out' : state === 'low' && left !== null ? `. Only ${left} left` : '';
  return `Shared product: ${name}, ${cost}${drop ? '. Part of a drop' : ''}${stock}.`;
}

/** What the buy button does: nothing, ask for a size or colour first, or go to the checkout. */
export function buyIntent({ soldOut, needSize, needColor }: { soldOut: boolean; needSize: boolean; needColor: boolean }): 'none' | 'pick' | 'checkout' {
  // Sold out comes first, so nobody is asked for a size that can't be bought.
  if (soldOut) return 'none';
  return needSize || needColor ? 'pick' : 'checkout';
}
