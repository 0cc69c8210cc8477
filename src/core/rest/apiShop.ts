/*
 * Speaks to the server about the shop: products, orders, the draw and timed drops. A call takes
 * its path from the route helpers, goes out through get, getWith or post, and passes what it needs
 * from the raw answer through a reader or mapper, so callers get fixed shapes instead of server
 * JSON. Nothing is kept between calls and nothing is caught here: a failed request rejects the
 * caller's promise.
 */
import { toFriendActivity, toProduct, type FriendActivity, type Product } from '../records/product';
import { isObject, list, nowText, num, str, strOrNull, type Raw } from '../records/readers';
import { toShopProduct, type ShopProduct } from '../records/shopProduct';
import { get, getWith, post } from './calls';
import { WEB_URL } from './request';
import {
  dropEnterPath,
  dropsPath,
  friendPurchasesPath,
  orderPath,
  ordersPath,
  productPath,
  relatedProductsPath,
  shopPath,
} from './routes';

interface ShopDraw {
  id: string;
  type: string;
  threshold: number;
  sold: number;
}

export interface ShopFeed {
  products: Product[];
  draw: ShopDraw | null;
  myTickets: number;
}

/** A timed giveaway with a free entry a day. */
export interface ShopDrop {
  id: string;
  title: string;
  prize_description: string;
  image_url: string | null;
  starts_at: string;
  ends_at: string;
  status: 'live' | 'closed' | 'drawn';
  max_entries_per_user: number;
  referral_bonus_cap: number;
  entered_today: boolean;
  i_won: boolean;
  winner_username: string | null;
  entrants: number;
  total_entries: number;
  my_entries: number;
  my_base: number;
  my_bonus: number;
  my_referrals: number;
  odds: number;
}

interface OrderOptions {
  size?: string | null;
  color?: string | null;
  /** The address; null for what needs none. */
  shipping?: object | null;
}

/**
 * Anything but an object gives null, so a feed without a draw can be told from a draw with nothing
 * sold.
 */
const toDraw = (raw: unknown): ShopDraw | null =>
  isObject(raw)
    ? { id: str(raw.id), type: str(raw.type), threshold: num(raw.threshold, 100), sold: num(raw.sold) }
    : null;

/**
 * Only the exact word 'live' makes a drop live; a status unknown here becomes 'closed'. The flags
 * need a literal true: 1 or "true" counts as false. A missing start or end is filled with
 * nowText().
 */
const toDrop = (raw: Raw): ShopDrop => ({
  id: str(raw.id),
  title: str(raw.title, 'Drop'),
  prize_description: str(raw.prize_description),
  image_url: strOrNull(raw.image_url),
  starts_at: str(raw.starts_at ?? nowText()),
  ends_at: str(raw.ends_at ?? nowText()),
  status: raw.status === 'live' || raw.status === 'drawn' ? raw.status : 'closed',
  max_entries_per_user: num(raw.max_entries_per_user, 100),
  referral_bonus_cap: num(raw.referral_bonus_cap),
  entered_today: raw.entered_today === true,
  i_won: raw.i_won === true,
  winner_username: strOrNull(raw.winner_username),
  entrants: num(raw.entrants),
  total_entries: num(raw.total_entries),
  my_entries: num(raw.my_entries),
  my_base: num(raw.my_base),
  my_bonus: num(raw.my_bonus),
  my_referrals: num(raw.my_referrals),
  odds: num(raw.odds),
});

export const apiShop = {
  async shop(): Promise<ShopFeed> {
    const { products, draw, myTickets } = await get(shopPath());
    return { products: list(products, toProduct), draw: toDraw(draw), myTickets: num(myTickets) };
  },

  // The id is encoded for the web address, so that one with a slash stays a single segment: a/b
  // ends in /p/a%2Fb.
  product: async (productId: string): Promise<ShopProduct> =>
    toShopProduct(await get(productPath(productId)), `${WEB_URL}/p/${encodeURIComponent(productId)}`),

  relatedProducts: async (productId: string, limit = 8): Promise<Product[]> =>
    list((await getWith(relatedProductsPath(productId), { limit })).products, toProduct),

  friendPurchases: async (): Promise<FriendActivity> => toFriendActivity(await get(friendPurchasesPath())),

  // An option left undefined vanishes from the JSON, while null is sent: order('p1', undefined, {
  // size: 'M', color: null }) posts {"productId":"p1","size":"M","color":null}.
  async order(productId: string, quantity?: number, options: OrderOptions = {}): Promise<{ orderId: string }> {
    return { orderId: str((await post(ordersPath(), { productId, quantity, ...options })).orderId) };
  },

  /** "paid" and "failed" are final; any other status is on its way. */
  async orderStatus(orderId: string): Promise<{ status: string; tickets: number }> {
    const { status, tickets } = await get(orderPath(orderId));
    return { status: str(status), tickets: num(tickets) };
  },

  async drops(): Promise<{ rules: string; drops: ShopDrop[] }> {
    const { rules, drops } = await get(dropsPath());
    return { rules: str(rules), drops: list(drops, toDrop) };
  },

  // The answer isn't read; new entry counts come with the next drops().
  async enterDrop(dropId: string): Promise<void> {
    await post(dropEnterPath(dropId));
  },
};
