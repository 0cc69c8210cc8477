import type { Product } from '@/core/records/product';

export type Shot = Product['gallery'][number];
const MOST = 4;

/** The pictures of a product in a list. */
export function shotsOf({ gallery, images, image_url }: Pick<Product, 'gallery' | 'images' | 'image_url'>): Shot[] {
  if (gallery.length) return gallery.slice(0, MOST);
  const url = images?.[0] || image_url;
  return url ? [{ url, thumb: url }] : [];
}
