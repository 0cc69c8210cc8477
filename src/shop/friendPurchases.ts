/*
 * Turns raw purchase rows into what friends may see of them, and words it. shapeFriendActivity
 * filters the rows, keeps the latest purchase for each pair of product and buyer, and derives both
 * of its results from that one sorted list. The first friend of a product is therefore its newest
 * buyer, the one that friendLine and friendDetailLine name.
 */
import type { FriendActivity } from '@/core/records/product';
import { serverNow } from '@/core/serverClock';
import { DAY_MS, HOUR_MS } from '@/core/time';

/** How far back friends see what somebody bought. */
export const FRIEND_ACTIVITY_DAYS = 30;
/**
 * A purchase stamped up to a minute ahead of now still counts, so a small difference between
 * clocks doesn't hide it.
 */
const CLOCK_SLACK_MS = 60_000;

export interface PurchaseRow {
  productId: string | null;
  userId: string | null;
  username: string | null;
  avatarUrl: string | null;
  status: string;
  /** The buyer lets friends see purchases. */
  shares: boolean;
  blocked?: boolean;
  at: string;
}

type Buyer = FriendActivity['byProduct'][string]['friends'][number];
type Purchase = Buyer & { productId: string };
export interface ShapedActivity {
  byProduct: FriendActivity['byProduct'];
  recent: Purchase[];
}

/** What of their friends' purchases somebody may see, the newest first. */
export function shapeFriendActivity(
  rows: readonly PurchaseRow[],
  now: number = Date.now(),
  { perProduct = 3, recent: most = 5 } = {},
): ShapedActivity {
  const newest = new Map<string, Purchase>();
  for (const { productId, userId, username, avatarUrl, status, shares, blocked, at } of rows) {
    const time = Date.parse(at);
    const inTime = time >= now - FRIEND_ACTIVITY_DAYS * DAY_MS && time <= now + CLOCK_SLACK_MS;
    // An unreadable time is NaN and fails inTime, so such a row is gone before toISOString, which
    // would throw on it.
    if (status !== 'paid' || !shares || blocked || !username || !productId || !userId || !inTime) continue;
    const key = `${productId} ${userId}`;
    const purchase = { productId, userId, username, avatarUrl: avatarUrl || null, at: new Date(time).toISOString() };
    // ISO strings in this one format sort as their times do, and the empty string sorts before
    // them all. On equal times the earlier row stays.
    if ((newest.get(key)?.at ?? '') < purchase.at) newest.set(key, purchase);
  }
  const purchases = [...newest.values()].sort((a, b) => (a.at < b.at ? 1 : a.at > b.at ? -1 : 0));

  const byProduct: FriendActivity['byProduct'] = {};
  for (const { productId, ...buyer } of purchases) {
    const entry = (byProduct[productId] ??= { friends: [], count: 0 });
    // Counts every buyer, while friends stops at perProduct: five buyers give a count of 5 and
    // three friends, from which friendLine says + 4 friends.
    entry.count += 1;
    if (entry.friends.length < perProduct) entry.friends.push(buyer);
  }
  // The list runs newest first, so a buyer's first place in it is their latest purchase; the
  // others go before the cut to most, which thus counts people.
  const recent = purchases.filter(({ userId }, i) => purchases.findIndex((other) => other.userId === userId) === i).slice(0, most);
  return { byProduct, recent };
}

export function agoLabel(time: string, now: number = serverNow()): string {
  // A time in the future or an unreadable one comes to 0 and reads just now.
  const ms = Math.max(0, now - Date.parse(time)) || 0;
  if (ms < 60_000) return 'just now';
  if (ms < HOUR_MS) return `${Math.floor(ms / 60_000)}m ago`;
  if (ms < DAY_MS) return `${Math.floor(ms / HOUR_MS)}h ago`;
  if (ms < 7 * DAY_MS) return `${Math.floor(ms / DAY_MS)}d ago`;
  return `${Math.floor(ms / (7 * DAY_MS))}w ago`;
}

type Friends = readonly Pick<Buyer, 'username' | 'at'>[];

export function friendLine(friends: Friends, count: number = friends.length): string | null {
  const [first] = friends;
  if (!first) return null;
  const others = Math.max(0, count - 1);
  return `@${first.username}${others > 0 ? ` + ${others} friend${others === 1 ? '' : 's'}` : ''} bought this`;
}

/**
 * The time is told only for a single buyer, as with several it would be true of the first alone.
 */
export function friendDetailLine(friends: Friends, count: number = friends.length, now?: number): string | null {
  const [first] = friends;
  return first && count <= 1 ? `@${first.username} bought this ${agoLabel(first.at, now)}` : friendLine(friends, count);
}
