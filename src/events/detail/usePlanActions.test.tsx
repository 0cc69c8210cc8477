/*
 * Runs the hook against spied server calls and checks what becomes of the plan, the toasts, the
 * sheets and the ticket callback. `shown` plays the page's plan: `mutate` replaces it, while the
 * tests go on using the actions of the first render. The clock is fake, so the delayed opening of
 * a ticket can be stepped to.
 */
import { act, renderHook } from '@testing-library/react-native';
import { ApiError } from '@/core/rest/ApiError';
import * as checkout from '@/shop/checkout';
import { useSheetQueue } from '@/ui/layers/sheetQueue';
import { useToasts } from '@/ui/layers/toastStore';
import { type Plan, toPlan } from '../plan';
import { Plans } from '../Plans';
import { usePlanActions } from './usePlanActions';

/**
 * A spy without a prepared answer calls the real method, so a test has to queue one for each call
 * it expects.
 */
const rsvp = jest.spyOn(Plans, 'rsvp');
const buy = jest.spyOn(Plans, 'checkout');
const detail = jest.spyOn(Plans, 'detail');
const pay = jest.spyOn(checkout, 'runCheckout');
const silent = jest.fn(() => Promise.resolve());
const showTicket = jest.fn();

let shown: Plan;
/**
 * The newest toast, or undefined when there has been none since `beforeEach` emptied the list.
 */
const said = () => useToasts.getState().list.at(-1)?.text;

async function actions(fields: object) {
  // 4 of 10 are booked, which leaves 6; `fields` comes last and can override any of it.
  shown = toPlan({ id: 'p1', starts_at: '2099-01-01T10:00:00Z', capacity: 10, booked: 4, ...fields });
  const mutate = (change: (plan: Plan) => Plan) => void (shown = change(shown));
  return (await renderHook(() => usePlanActions(shown, { mutate, silent }, showTicket))).result;
}

async function book({ book: tap }: ReturnType<typeof usePlanActions>) {
  jest.advanceTimersByTime(300);
  await act(tap);
}

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets recorded calls but keeps implementations, so a lasting `mockResolvedValue` outlives
  // its test.
  jest.clearAllMocks();
  useToasts.setState({ list: [] });
  useSheetQueue.setState({ requests: [] });
});
afterEach(() => jest.useRealTimers());

test('a spot is taken at once, and given back when the server refuses', async () => {
  const { current } = await actions({});
  rsvp.mockRejectedValueOnce(new ApiError(409, 'full'));
  await book(current);
  // The count went from 4 to 5 and back, and the reload was asked for in spite of the refusal.
  expect([shown.booked, shown.spots_left, shown.my_ticket, said()]).toEqual([4, 6, null, 'Sold out — the last spot just went.']);
  expect(silent).toHaveBeenCalledTimes(1);

  rsvp.mockRejectedValueOnce(new ApiError(402, 'paid'));
  await book(current);
  // A 402 opens a sheet instead of a toast, with the advice added to the error's text.
  expect(useSheetQueue.getState().requests[0]?.data).toMatchObject({ title: 'Paid plan', message: 'This plan needs a paid ticket. Check the description for how to get in.' });

  rsvp.mockResolvedValueOnce({ ticketId: 't1' });
  jest.advanceTimersByTime(300);
  await act(async () => {
    // Two taps in the same tick, of which only one may reach the server.
    await Promise.all([current.book(), current.book()]);
  });
  // Three calls in all: two refused earlier and one accepted now, so the double tap counted once
  // and took one spot.
  expect([rsvp.mock.calls.length, shown.booked, shown.spots_left, shown.my_ticket]).toEqual([3, 5, 5, 't1']);
  expect(silent).toHaveBeenCalledTimes(3);
  // The same delay as `TICKET_AFTER_MS`; a longer one there would fail here.
  await act(() => jest.advanceTimersByTime(450));
  expect(showTicket).toHaveBeenCalledWith('t1');
});

test('a paid ticket follows what became of the payment', async () => {
  const { current } = await actions({ price: 199, tickets_on_sale: true });
  // Answers each checkout of this test except the last, where the queued rejection goes first.
  buy.mockResolvedValue({ kind: 'order', orderId: 'o1' });

  pay.mockResolvedValueOnce({ kind: 'closed' });
  await book(current);
  // Closing the payment is no error, so nothing is said and nothing is booked.
  expect([said(), shown.booked]).toEqual([undefined, 4]);

  pay.mockResolvedValueOnce({ kind: 'failed' });
  await book(current);
  expect(said()).toBe('Payment failed. If money left your account, it comes back automatically.');

  pay.mockResolvedValueOnce({ kind: 'paid', tickets: 0 });
  // The payment went through but the plan can't be fetched: the good news is still told, and the
  // ticket stays null because only that fetch would bring it.
  detail.mockRejectedValueOnce(new ApiError(0, 'offline'));
  await book(current);
  expect([said(), shown.my_ticket]).toEqual(['Ticket booked. See you there!', null]);

  buy.mockRejectedValueOnce(new ApiError(409, 'Held for somebody. Try in a minute.'));
  await book(current);
  expect(said()).toBe('Held for somebody. Try in a minute.');
});
