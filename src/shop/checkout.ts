import { Api } from '@/core/rest/Api';
import { API_URL } from '@/core/rest/request';
import { qs } from '@/core/rest/route';
import { pause } from '@/core/rest/timeouts';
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
  | { kind: 'closed' };

/**
 * Has an order paid on the server's own page, and believes the order's status alone. Callers keep their button busy
 * meanwhile. Rejects only when no browser opens.
 */
export async function runCheckout(orderId: string): Promise<CheckoutOutcome> {
  const reached = await openSession(`${API_URL}${payPath(orderId)}?${qs({ return: RETURN_LINK })}`, RETURN_LINK);
  const saysPaid = reached?.includes('status=paid') ?? false;
  for (let left = saysPaid ? TRIES.paid : TRIES.other; left > 0; left -= 1) {
    const order = await Api.orderStatus(orderId).catch(() => null);
    if (order?.status === 'paid') return { kind: 'paid', tickets: order.tickets };
    if (order?.status === 'failed') return { kind: 'failed' };
    await pause(POLL_MS);
  }
  return { kind: saysPaid ? 'pending' : 'closed' };
}
