import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { API_URL } from '@/core/rest/request';
import { qs } from '@/core/rest/route';
import { pause } from '@/core/rest/timeouts';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { openSession } from '@/platform/browser';
import { payPath } from './shopRoutes';

const RETURN_LINK = 'quipzy://checkout';
const POLL_MS = 1200;
const TRIES = { paid: 10, other: 2 };

export type CheckoutOutcome =
  | { kind: 'paid'; /** What it counts for in the draw. */ tickets: number }
  | { kind: 'failed' }
  /** The pay page took the money, the server hasn't confirmed it yet. */
  | { kind: 'pending' }
  /** Nobody says that it was paid. Money may still be on its way, unless the user went back without paying. */
  | { kind: 'closed'; unpaid?: true };

/**
 * Has an order paid on the server's own page, and believes the order's status alone. Callers keep their button busy
 * meanwhile. Rejects only when no browser opens.
 */
export async function runCheckout(orderId: string): Promise<CheckoutOutcome> {
  const reached = await openSession(`${API_URL}${payPath(orderId)}?${qs({ return: RETURN_LINK })}`, RETURN_LINK);
  const saysPaid = reached?.includes('status=paid') ?? false;
  let answered = false;
  for (let left = saysPaid ? TRIES.paid : TRIES.other; left > 0; left -= 1) {
    const order = await Api.orderStatus(orderId).catch(() => null);
    if (order?.status === 'paid') return { kind: 'paid', tickets: order.tickets };
    if (order?.status === 'failed') return { kind: 'failed' };
    answered = order !== null;
    await pause(POLL_MS);
  }
  if (saysPaid) return { kind: 'pending' };
  return answered && reached?.includes('status=cancelled') ? { kind: 'closed', unpaid: true } : { kind: 'closed' };
}

/** What was ordered, as it was chosen then. */
export interface Ordered {
  orderId: string;
  qty: number;
  size: string | null;
  color: string | null;
}

/** Orders whose pay page was closed, by product. */
const unsettled = new Map<string, Ordered>();
onSignOutReset(() => unsettled.clear());

async function paidMeanwhile(productId: string) {
  const order = unsettled.get(productId);
  if (!order) return null;
  const known = await Api.orderStatus(order.orderId).catch((error: unknown) => {
    if (error instanceof ApiError && error.status === 404) return null;
    throw error;
  });
  unsettled.delete(productId);
  return known?.status === 'paid' ? { order, outcome: { kind: 'paid', tickets: known.tickets } as const, earlier: true } : null;
}

/**
 * Orders a product and has it paid. If its last order was left on the pay page and has been paid after all, that one is the
 * purchase: nobody pays twice. Rejects, and orders nothing, while that can't be known.
 */
export async function buyProduct(productId: string, place: () => Promise<Ordered>): Promise<{ order: Ordered; outcome: CheckoutOutcome; earlier: boolean }> {
  const stillSigned = sameSession();
  const paid = await paidMeanwhile(productId);
  if (paid) return paid;
  const order = await place();
  const outcome = await runCheckout(order.orderId);
  if (outcome.kind === 'closed' && stillSigned()) unsettled.set(productId, order);
  return { order, outcome, earlier: false };
}
