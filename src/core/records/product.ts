/*
 * Turns untyped shop data into list products and into a record of which friends bought what. Each
 * converter fills missing fields with fallbacks, then filters out entries that lack what
 * identifies them. Friends pass through `toBuyer` both under their product and in the recent list,
 * so the two share one shape.
 */
import { list, num, objectOf, str, strArray, strOrNull, type Raw } from './readers';

const MAX_GALLERY = 4;

/** A product in one of the shop's lists. */
export interface Product {
  id: string;
  name: string;
  description: string | null;
  /** Rupees, as the server writes them. */
  price: string;
  mrp: number | null;
  discountPct: number | null;
  image_url: string | null;
  category: string;
  stock: number;
  ticket_count: number;
  /**
   * Absent unless an array was sent, so a missing list differs from an empty one.
   */
  images?: string[];
  /** Its sizes and colours, where the server names them. */
  variants?: unknown[];
  gallery: { url: string; thumb: string }[];
}

interface FriendBuyer {
  userId: string;
  username: string;
  avatarUrl: string | null;
  at: string;
}

interface FriendPurchase extends FriendBuyer {
  productId: string;
  productName: string;
  productImage: string | null;
}

/** Which friends bought which products. */
export interface FriendActivity {
  /**
   * Holds only products with at least one usable friend, and `count` is never below the number
   * listed.
   */
  byProduct: Record<string, { friends: FriendBuyer[]; count: number }>;
  recent: FriendPurchase[];
}

/** A number above zero, or null. */
export const aboveZero = (value: unknown): number | null => {
  // '499' gives 499, while '0' gives null: a zero price or discount counts as none.
  const read = num(value);
  return read > 0 ? read : null;
};

export function toProduct(raw: Raw): Product {
  return {
    id: str(raw.id),
    name: str(raw.name),
    description: strOrNull(raw.description),
    price: str(raw.price, '0'),
    mrp: aboveZero(raw.mrp),
    discountPct: aboveZero(raw.discountPct),
    image_url: strOrNull(raw.image_url),
    category: str(raw.category, 'stickers'),
    stock: num(raw.stock),
    ticket_count: num(raw.ticket_count, 1),
    ...(Array.isArray(raw.images) && { images: strArray(raw.images) }),
    ...(Array.isArray(raw.variants) && { variants: raw.variants }),
    gallery: list(raw.gallery, ({ url, thumb }) => ({ url: str(url), thumb: str(thumb) || str(url) }))
      .filter(({ url }) => url)
      .slice(0, MAX_GALLERY),
  };
}

/**
 * Doesn't reject anything; `toFriendActivity` filters out buyers without the fields it needs.
 */
export const toBuyer = (raw: Raw): FriendBuyer => ({
  userId: str(raw.userId),
  username: str(raw.username),
  avatarUrl: strOrNull(raw.avatarUrl),
  at: str(raw.at),
});

export function toFriendActivity(raw: Raw): FriendActivity {
  const bought = Object.entries(objectOf(raw.byProduct)).flatMap(([productId, entry]) => {
    const { friends: sent, count } = objectOf(entry);
    const friends = list(sent, toBuyer).filter(({ username, userId }) => username && userId);
    // An empty array makes `flatMap` drop the product. Otherwise the larger number wins: two
    // friends with a count of 5 keep 5, with a count of 1 they give 2.
    return friends.length ? [[productId, { friends, count: Math.max(friends.length, num(count)) }] as const] : [];
  });
  return {
    byProduct: Object.fromEntries(bought),
    recent: list(raw.recent, (item) => ({
      ...toBuyer(item),
      productId: str(item.productId),
      productName: str(item.productName),
      productImage: strOrNull(item.productImage),
    })).filter(({ username, productId }) => username && productId),
  };
}
