/*
 * Builds plain texts from a product: its size chart as aligned lines, and a message for sharing.
 * The price wording comes from priceBlock, and the bracket with the MRP is left out when that
 * returns null for it.
 */
import type { ShopProduct, SizeChart } from '@/core/records/shopProduct';
import { priceBlock } from '../prices';

const SIZE_COLUMN = 4;

/** A size chart as lines of text. */
export function sizeGuideText({ unit, columns, rows }: SizeChart): string {
  // Header and rows share this format. "S" is padded to four characters to line up with "Size";
  // longer names push their row to the right.
  const line = (first: string, values: readonly unknown[]) => `${first}  ${values.join('  ·  ')}`;
  return [
    line('Size', columns) + (unit ? `  (${unit})` : ''),
    ...Object.entries(rows).map(([size, values]) => line(size.padEnd(SIZE_COLUMN), Array.isArray(values) ? values : [])),
  ].join('\n');
}

export function productShareText({ name, price, mrp, shareUrl }: Pick<ShopProduct, 'name' | 'price' | 'mrp' | 'shareUrl'>): string {
  const cost = priceBlock(price, mrp);
  return `${name} — ${cost.price}${cost.mrp === null ? '' : ` (MRP ${cost.mrp}, ${cost.off})`} on Quipzy 🔥\n${shareUrl}`;
}
