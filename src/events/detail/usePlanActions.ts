/*
 * Gives a plan's page its actions: booking, leaving and calling off, which run through `alone`
 * under one shared `busy`. Each talks to the server, changes the plan on show through `mutate`,
 * invalidates the cached lists on success and answers with touch, sound and words. A plain RSVP is
 * the one that changes the plan before the server replies, and it takes the change back on
 * failure. A purchase goes from `buy` to `settle` when there is an order to pay.
 */
import { invalidate } from '@/core/cache/responseCache';
import type { LoadResult } from '@/core/cache/useLoad';
import { pause } from '@/core/rest/timeouts';
import { ApiError } from '@/core/rest/ApiError';
import { celebrate } from '@/motion/Confetti';
import { runCheckout } from '@/shop/checkout';
import { sheet } from '@/ui/layers/sheetQueue';
import { toast } from '@/ui/layers/toastStore';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { type Plan, spotsLeft } from '../plan';
import { Plans, rsvpError } from '../Plans';
import { catOf } from '../planTables';

/**
 * The chosen label itself is sent as the reason and put into the plan, so rewording one changes
 * what is stored from then on.
 */
export const PLAN_CANCEL_REASONS = ['Venue fell through', 'Not enough people', 'Weather', 'Something came up'] as const;

/** Stands for a ticket until the server has given its id, also when its guest leaves the plan and comes back meanwhile. */
export const PENDING_TICKET = 'pending';
const TICKET_AFTER_MS = 450;
const PAID_LATE_MS = 4000;

/** One spot more or fewer; `ticket` is the viewer's from now on. */
const rebooked = (by: 1 | -1, ticket: string | null) => (plan: Plan): Plan => {
  // Never falls below 0, and the spots left are worked out from the new count so the two agree: 4
  // of 10 plus one gives 5 booked and 5 left.
  const booked = Math.max(0, plan.booked + by);
  return { ...plan, booked, spots_left: spotsLeft(plan.capacity, booked), my_ticket: ticket };
};

const refreshLists = () => invalidate('plans');

function cheer({ category }: Plan): void {
  haptic.party();
  sfx.play('win');
  celebrate({ emojis: ['🎟️', catOf(category).emoji, '🎉'] });
  toast.win('Ticket booked. See you there!', 'adbhuta');
}

/**
 * Leaving, calling off and a failed payment pass `false` and fail without the sound.
 */
function fail(text: string, sound = true): void {
  haptic.error();
  if (sound) sfx.play('wrong');
  toast.err(text);
}

/** What a guest and a host can do about a plan, one thing at a time. `busy` names it meanwhile. */
export function usePlanActions(plan: Plan, { mutate, silent }: Pick<LoadResult<Plan>, 'mutate' | 'silent'>, showTicket: (id: string) => void) {
  const { id } = plan;
  const { busy, alone } = useAlone<'book' | 'leave' | 'callOff'>();

  const rsvp = async () => {
    // Takes the spot before asking. A ticket already held is kept, and otherwise the placeholder
    // fills in.
    mutate((shown) => rebooked(1, shown.my_ticket ?? PENDING_TICKET)(shown));
    try {
      const { ticketId } = await Plans.rsvp(id);
      // Only the ticket is replaced here, since the spot was counted before the request.
      mutate((shown) => ({ ...shown, my_ticket: ticketId }));
      cheer(plan);
      refreshLists();
      setTimeout(() => showTicket(ticketId), TICKET_AFTER_MS);
      void silent(); // Only guests are told where an online plan takes place.
    } catch (error) {
      // Reverses the step on whatever plan is shown by now instead of putting back an old copy, so
      // other changes made meanwhile survive.
      mutate(rebooked(-1, null));
      const text = rsvpError(error, 'rsvp');
      if (error instanceof ApiError && error.status === 402) {
        haptic.error();
        sfx.play('wrong');
        void sheet.alert('Paid plan', `${text} Check the description for how to get in.`);
      } else fail(text);
      void silent();
    }
  };

  // Handles the outcome of a payment. 'closed' matches none of the messages and ends quietly at
  // the 'paid' check; 'pending' reloads the plan once, after `PAID_LATE_MS`.
  const settle = async (orderId: string) => {
    const { kind } = await runCheckout(orderId);
    if (kind === 'failed') fail('Payment failed. If money left your account, it comes back automatically.', false);
    if (kind === 'pending') {
      toast.info('Payment received. Your ticket lands here in a minute.', '⏳');
      refreshLists();
      void pause(PAID_LATE_MS).then(silent);
    }
    if (kind !== 'paid') return;
    cheer(plan);
    refreshLists();
    // The outcome doesn't carry the ticket's id, so the plan is fetched for it. A failure is
    // swallowed, because the ticket is already paid for and `buy` would otherwise report an error
    // right after the cheer.
    const fresh = await Plans.detail(id).catch(() => null);
    if (!fresh) return;
    mutate(() => fresh);
    const { my_ticket } = fresh;
    if (my_ticket) setTimeout(() => showTicket(my_ticket), TICKET_AFTER_MS);
  };

  const buy = async () => {
    try {
      const start = await Plans.checkout(id);
      // The `await` keeps errors from `settle` inside this `try`; a bare return would let them
      // past the `catch`.
      if (start.kind === 'order') return await settle(start.orderId);
      // Without an order the ticket is there at once. The count isn't touched, and is left to the
      // reload below.
      mutate((shown) => ({ ...shown, my_ticket: start.ticketId }));
      showTicket(start.ticketId);
      void silent();
    } catch (error) {
      // For 409 and 502 the server's own message is shown if it has one; other errors get the text
      // from `rsvpError`.
      const ownWords = error instanceof ApiError && (error.status === 409 || error.status === 502) && error.message;
      fail(ownWords || rsvpError(error, 'rsvp'));
      void silent();
    }
  };

  const leave = async () => {
    const sure = await sheet.confirm({
      title: 'Cancel your RSVP?',
      message: 'Your spot goes to someone else. You can RSVP again later if spots are left.',
      confirmLabel: 'Cancel RSVP',
      cancelLabel: 'Keep my spot',
      destructive: true,
    });
    if (!sure) return;
    try {
      await Plans.cancel(id);
      haptic.thud();
      sfx.play('swipe');
      // Runs only after the server has agreed, so unlike in `rsvp` a failure leaves nothing to
      // undo.
      mutate(rebooked(-1, null));
      refreshLists();
      toast.info('RSVP cancelled', '👋');
      void silent();
    } catch (error) {
      fail(rsvpError(error, 'cancel'), false);
      void silent();
    }
  };

  const callOff = async (reason: string) => {
    try {
      await Plans.cancelPlan(id, reason);
      haptic.thud();
      sfx.play('swipe');
      mutate((shown) => ({ ...shown, status: 'cancelled', reject_reason: reason, featured: false }));
      refreshLists();
      toast.info('Plan cancelled', '🚫');
    } catch (error) {
      fail((error instanceof ApiError && error.message) || rsvpError(error, 'cancel'), false);
    }
  };

  return {
    busy,
    // Both conditions are needed to buy. A plan at 199 whose tickets aren't on sale goes through
    // `rsvp`, where a 402 leads to the 'Paid plan' sheet.
    book: () => alone(plan.price > 0 && plan.tickets_on_sale ? buy : rsvp, 'book'),
    leave: () => alone(leave, 'leave'),
    // `busy` starts only once a reason is tapped, not while the sheet is open; `leave` holds it
    // during its question too.
    askCallOff: () =>
      sheet.actions({
        title: 'Why are you calling it off?',
        message: 'Your guests see the reason. There is no way back.',
        options: PLAN_CANCEL_REASONS.map((reason) => ({ label: reason, destructive: true, onPress: () => alone(() => callOff(reason), 'callOff') })),
      }),
  };
}
