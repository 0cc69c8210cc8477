/*
 * Holds the chosen colour, size and quantity of a product and derives the rest from them on each
 * render. Stock follows from the choice, the highest quantity from the stock, and the price and
 * cost from the matching variant and the quantity.
 */
import { useState } from 'react';
import type { ShopProduct } from '@/core/records/shopProduct';
import { MAX_QUANTITY, orderTotal, selectedMrp, unitPrice } from '../prices';

/**
 * A single option is chosen from the start, so the user is not asked for it.
 */
const only = (options: readonly string[]) => (options.length === 1 ? options[0]! : null);

/** What of a product is chosen, and what follows from it. */
export function useChoice(p: ShopProduct) {
  const [color, setColor] = useState(() => only(p.colors.map(({ name }) => name)));
  const [size, setSize] = useState(() => only(p.sizes));
  const [wanted, setQuantity] = useState(1);

  // A part that is not chosen does not narrow the sum: with no size picked, a colour counts in all
  // its sizes.
  const left = (of: { color?: string | null; size?: string | null }) =>
    p.variants.length === 0
      ? p.stock
      : p.variants
          .filter((variant) => (!of.color || variant.color === of.color) && (!of.size || variant.size === of.size))
          .reduce((sum, { stock }) => sum + Math.max(0, stock), 0);
  const needColor = p.colors.length > 0 && color === null;
  const needSize = p.sizes.length > 0 && size === null;
  const variant = p.variants.find((each) => each.size === size && each.color === color) ?? null;
  const stock = left({ color, size });
  // Stays at 1 even when nothing is left, so soldOut has to come from the stock and not from here.
  const max = Math.max(1, Math.min(MAX_QUANTITY, stock));
  // The wish itself is kept: 4 becomes 2 where two are left, and 4 again on going back.
  const quantity = Math.min(wanted, max);
  const price = unitPrice(p.price, variant);
  return {
    color,
    size,
    quantity,
    max,
    needColor,
    needSize,
    soldOut: stock <= 0,
    price,
    mrp: selectedMrp(p.mrp, variant),
    cost: orderTotal(price, quantity, p.details.delivery, p.physical),
    colorIsOut: (name: string) => left({ color: name }) <= 0,
    setColor,
    setSize,
    setQuantity,
  };
}

export type Choice = ReturnType<typeof useChoice>;
