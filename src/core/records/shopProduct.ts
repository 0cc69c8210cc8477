/*
 * Builds the typed page of a shop product from an answer in which the product, its variants and
 * its drops lie side by side. toShopProduct reads the plain fields itself and hands the nested
 * parts to helpers that skip or replace what they can't use. An answer without a product still
 * gives a page, with an empty id and the name 'Product', so callers have to check the id.
 */
import { aboveZero } from './product';
import { readProductDetails, type ProductDetails } from './productDetails';
import { parseProductDrop, type ProductDrop } from './productDrop';
import { isObject, isRecord, list, num, numOrNull, objectOf, str, strArray, strOrNull, type Raw } from './readers';

/**
 * Applies only when the server sends no threshold; a sent 0 stays 0.
 */
const LOW_STOCK = 5;

interface ProductColor {
  name: string;
  hex: string;
  image?: string;
}

export interface SizeChart {
  unit?: string;
  columns: string[];
  /** Size → the values of its columns. */
  rows: Record<string, unknown>;
}

interface GalleryPicture {
  url: string;
  thumb: string;
  alt: string | null;
  color: string | null;
}

export interface ProductVariant {
  id: string;
  size: string | null;
  color: string | null;
  stock: number;
  priceDelta: number;
  /**
   * Null when the variant has no price of its own, which is not the same as 0.
   */
  price: number | null;
  mrp: number | null;
  availability: 'in' | 'low' | 'out';
  label: string | null;
}

/** A product's own page in the shop. */
export interface ShopProduct {
  id: string;
  name: string;
  description: string | null;
  price: number;
  mrp: number | null;
  category: string;
  images: string[];
  sizes: string[];
  colors: ProductColor[];
  sizeChart: SizeChart | null;
  stock: number;
  ticketCount: number;
  physical: boolean;
  gallery: GalleryPicture[];
  details: ProductDetails;
  lowStockThreshold: number;
  variants: ProductVariant[];
  liveDrop: { id: string; title: string; endsAt: string } | null;
  drop: ProductDrop | null;
  shareUrl: string;
}

function toColor(raw: Raw): ProductColor {
  const image = strOrNull(raw.image);
  // Spreading null adds nothing, so the `image` key is absent when there is no picture.
  return { name: str(raw.name), hex: str(raw.hex, '#0E1A1F'), ...(image && { image }) };
}

function toSizeChart(raw: unknown): SizeChart | null {
  // The rows are looked up by size, so an array won't do. Their values pass through unread, as
  // unknown.
  if (!isObject(raw) || !Array.isArray(raw.columns) || !isRecord(raw.rows)) return null;
  const unit = strOrNull(raw.unit);
  return { ...(unit && { unit }), columns: strArray(raw.columns), rows: raw.rows };
}

function toGallery(raw: unknown, images: string[]): GalleryPicture[] {
  // `||` rather than a default: an empty thumb also gives way to the full picture.
  const pictures = list(raw, ({ url, thumb, alt, color }) => ({
    url: str(url),
    thumb: str(thumb) || str(url),
    alt: strOrNull(alt),
    color: strOrNull(color),
  })).filter(({ url }) => url);
  // The plain images stand in when no gallery entry has an address; without images either, the
  // gallery is empty.
  return pictures.length ? pictures : images.map((url) => ({ url, thumb: url, alt: null, color: null }));
}

function toVariant(raw: Raw): ProductVariant {
  const stock = num(raw.stock);
  // Only 'out' and 'low' are taken at the server's word. 'in' counts as nothing told, and then the
  // stock decides: 'in' with stock 0 becomes 'out', while 'out' with stock 3 stays 'out'. 'low' is
  // never worked out from the stock here.
  const told = raw.availability === 'out' || raw.availability === 'low' ? raw.availability : null;
  return {
    id: str(raw.id),
    size: strOrNull(raw.size),
    color: strOrNull(raw.color),
    stock,
    priceDelta: num(raw.priceDelta),
    price: raw.price == null ? null : num(raw.price),
    mrp: aboveZero(raw.mrp),
    availability: told ?? (stock <= 0 ? 'out' : 'in'),
    label: strOrNull(raw.label),
  };
}

/** `shareUrl` stands in when the answer has none. */
export function toShopProduct(answer: Raw, shareUrl: string): ShopProduct {
  const product = objectOf(answer.product);
  const options = objectOf(product.options);
  // Empty addresses go first, because toGallery may build its pictures from this list.
  const images = strArray(product.images).filter(Boolean);
  const { liveDrop } = answer;
  // A product counts as physical unless the server sends exactly false. `liveDrop` and `drop` are
  // read from separate parts of the answer, so either can be null without the other.
  return {
    id: str(product.id),
    name: str(product.name, 'Product'),
    description: strOrNull(product.description),
    price: num(product.price),
    mrp: numOrNull(product.mrp),
    category: str(product.category, 'other'),
    images,
    sizes: strArray(options.sizes),
    colors: list(options.colors, toColor),
    sizeChart: toSizeChart(options.sizeChart),
    stock: num(product.stock),
    ticketCount: num(product.ticketCount),
    physical: product.physical !== false,
    gallery: toGallery(product.gallery, images),
    details: readProductDetails(product.details),
    lowStockThreshold: product.lowStockThreshold == null ? LOW_STOCK : num(product.lowStockThreshold),
    variants: list(answer.variants, toVariant),
    liveDrop: isObject(liveDrop)
      ? { id: str(liveDrop.id), title: str(liveDrop.title, 'Live drop'), endsAt: str(liveDrop.endsAt) }
      : null,
    drop: parseProductDrop(answer.drop),
    shareUrl: str(answer.shareUrl, shareUrl),
  };
}
