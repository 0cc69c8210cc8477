/*
 * Works out the shipping fee and words the delivery terms of a product. The functions are
 * independent of each other and accept a missing delivery record, which costs nothing and yields
 * null for dispatch and returns.
 */
import type { ProductDetails } from '@/core/records/productDetails';
import { shortInr } from '../inr';

type Delivery = ProductDetails['delivery'];

export function shippingFee(delivery: Delivery, subtotal: number, physical = true): number {
  const { shippingCharge = 0, freeAbove = 0 } = delivery ?? {};
  if (!physical || shippingCharge <= 0) return 0;
  // The limit itself is already free: with 999, a subtotal of 998.99 pays and 999 does not. A
  // freeAbove of 0 means there is no such limit.
  return freeAbove > 0 && subtotal >= freeAbove ? 0 : shippingCharge;
}

export function dispatchText(delivery: Delivery): string | null {
  // Either bound stands in for the other when one is missing, so a minimum of 1 alone reads as 1
  // to 1.
  const from = delivery?.dispatchMinDays ?? delivery?.dispatchMaxDays;
  const to = delivery?.dispatchMaxDays ?? from;
  if (from === undefined || to === undefined) return null;
  if (to <= 1) return from === 0 && to === 0 ? 'Dispatches today' : 'Dispatches within 24 hours';
  return `Dispatches in ${from === to ? to : `${from}–${to}`} days`;
}

export function shippingText(delivery: Delivery): string {
  const { shippingCharge, freeAbove } = delivery ?? {};
  if (!shippingCharge) return 'Free delivery';
  return `${shortInr(shippingCharge)} delivery${freeAbove ? ` · free above ${shortInr(freeAbove)}` : ''}`;
}

export function returnsText(delivery: Delivery): string | null {
  const days = delivery?.returnDays;
  // Zero days is a statement of its own, so only undefined means that nothing is known.
  if (days === undefined) return null;
  return days === 0 ? 'No returns on this item' : `${days}-day returns`;
}
