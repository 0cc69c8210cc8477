/*
 * Turns stock figures and a chosen colour into what a product page can show: a stock state, an
 * ordered list of pictures and an entry for each size. sizeChips adds up the stock of the matching
 * variants and hands the sum to stockStatus for its wording, while galleryForColor works on its
 * own. The functions keep no state and leave the lists they are given unchanged.
 */
import type { ProductVariant, ShopProduct } from '@/core/records/shopProduct';

const LOW_STOCK = 5;

interface StockState {
  status: 'out' | 'low' | 'in';
  left: number;
  label: string | null;
}

export function stockStatus(stock: unknown, threshold: number = LOW_STOCK): StockState {
  // Math.max passes NaN on, so the closing || 0 is what turns 'abc' into 0. 2.9 counts as 2 and -3
  // as 0.
  const left = Math.max(0, Math.floor(Number(stock))) || 0;
  const low = Number.isInteger(threshold) && threshold >= 0 ? threshold : LOW_STOCK;
  if (left === 0) return { status: 'out', left, label: 'Out of stock' };
  return left <= low ? { status: 'low', left, label: `Only ${left} left` } : { status: 'in', left, label: null };
}

type Gallery = ShopProduct['gallery'];
type Colors = ShopProduct['colors'];

/** The pictures of the chosen colour first, then those that belong to none. */
export function galleryForColor(gallery: Gallery, colors: Colors, chosen: string | null): Gallery {
  const pictures = [...gallery];
  for (const { name, image } of colors) {
    // A colour's own image joins the copy unless a picture with that url is there already, so it
    // is not shown twice.
    if (image && pictures.every(({ url }) => url !== image)) pictures.push({ url: image, thumb: image, alt: null, color: name });
  }
  // A picture without a colour of its own takes the name of the first colour that has the same
  // image.
  const colorOf = ({ color, url }: Gallery[number]) => color ?? colors.find(({ image }) => image === url)?.name;
  const neutral = pictures.filter((picture) => !colorOf(picture));
  const own = chosen ? pictures.filter((picture) => colorOf(picture) === chosen) : [];
  const shown = [...own, ...neutral];
  return shown.length ? shown : pictures;
}

interface SizeChipEntry {
  size: string;
  disabled: boolean;
  label: string | null;
  left: number;
}

export function sizeChips(
  sizes: readonly string[],
  variants: readonly Pick<ProductVariant, 'size' | 'color' | 'stock' | 'label'>[],
  color: string | null,
  byColor: boolean,
  stock: number,
  threshold?: number,
): SizeChipEntry[] {
  if (variants.length === 0) {
    const { status, left } = stockStatus(stock, threshold);
    return sizes.map((size) => ({ size, disabled: status === 'out', label: null, left }));
  }
  return sizes.map((size) => {
    const matching = variants.filter((variant) => variant.size === size && (!color || !byColor || variant.color === color));
    // Negative stock is raised to 0 before adding, or -2 of one variant would swallow 2 of
    // another.
    const left = matching.reduce((sum, variant) => sum + Math.max(0, variant.stock), 0);
    const [only] = matching;
    // A single match keeps its own label, even null; several share the wording for their sum, so 2
    // + 1 gives "Only 3 left".
    const label = only && matching.length === 1 ? only.label : stockStatus(left, threshold).label;
    return { size, disabled: left <= 0, label: left <= 0 ? null : label, left };
  });
}
