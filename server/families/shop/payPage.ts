/*
 * Shows what an order costs and lets the visitor choose how its payment ends. The GET handler
 * renders a form for a pending order; the form posts to the same path, which hands the choice to
 * `settleOrder` and redirects to the return address with the resulting status. Both handlers pass
 * that address through `returnLink` before using it.
 */
import { html } from 'hono/html';
import { payPath } from '@/shop/shopRoutes';
import { inr } from '@/shop/inr';
import { withParameters } from '../../auth/returnAddress';
import { isLoopback } from '../../loopback';
import { badInput, notFound } from '../../refusal';
import type { Services } from '../../services';
import { findOrder, settleOrder } from './orders';

const APP = 'quipzy://checkout';

/** Nothing else is followed: the page must not send anybody to a stranger's site. */
function returnLink(sent: unknown): string {
  if (typeof sent === 'string' && (sent === APP || isLoopback(sent))) return sent;
  throw badInput('That is no address of the app.');
}

/** Stands in for the payment company's page: whoever opens it says how the payment ends. */
export function payPage(services: Services): void {
  const { app, db } = services;

  app.get(payPath.pattern, (c) => {
    const order = findOrder(db, c.req.param('orderId')!);
    if (!order) throw notFound('That order');
    const back = returnLink(c.req.query('return'));
    // A settled order gets no form again: reopening a paid one leads straight back with
    // `status=paid`.
    if (order.status !== 'pending') return c.redirect(withParameters(back, { status: order.status }), 303);
    return c.html(html`<!doctype html>
      <html lang="en">
        <meta charset="utf-8" /><meta name="viewport" content="width=device-width" /><title>Pay</title>
        <style>
          body { margin: 0 auto; max-width: 400px; padding: 48px 16px; background: #fff; color: #0e1a1f; font: 16px/1.5 system-ui, sans-serif; }
          h1 { margin: 0; font-size: 40px; font-variant-numeric: tabular-nums; }
          button { display: block; box-sizing: border-box; width: 100%; margin: 12px 0; padding: 14px; border: 1px solid #958787; border-radius: 16px; background: none; color: inherit; font: inherit; font-weight: 700; }
          button[value='paid'] { border-color: #0d5eb4; background: #0d5eb4; color: #fff; }
        </style>
        <p>${order.title}</p>
        <h1>${inr(order.amount / 100)}</h1>
        <p>This page stands in for the payment company. No money moves.</p>
        <form method="post">
          <input type="hidden" name="return" value="${back}" />
          <button name="end" value="paid">Pay</button>
          <button name="end" value="failed">Let the bank refuse it</button>
          <button name="end" value="cancelled">Go back without paying</button>
        </form>
      </html>`);
  });

  app.post(payPath.pattern, async (c) => {
    const { return: sent, end } = await c.req.parseBody();
    // Has to come before settling: a refused address throws here, while the order is still
    // pending.
    const back = returnLink(sent);
    // Cancelling skips `settleOrder`, so the order stays pending and can still be paid. Other
    // values than `paid` ask for a failure, but an order that was settled before keeps its status,
    // and that one is sent back.
    const status = end === 'cancelled' ? end : settleOrder(services, c.req.param('orderId')!, end === 'paid');
    return c.redirect(withParameters(back, { status }), 303);
  });
}
