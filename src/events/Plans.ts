/*
 * Sends the requests about meet-ups and runs most answers through readers, so that screens work
 * with typed plans and plain values instead of raw records. The functions hold no state. Beside
 * them stand helpers that put a failed booking into words, name a plan's cache entry and build its
 * map and share links.
 */
import { list, num, objectOf, type Raw, records, str, strArray, strOrNull } from '@/core/records/readers';
import { ApiError } from '@/core/rest/ApiError';
import { get, getWith, post, remove } from '@/core/rest/calls';
import { eventsPath } from '@/core/rest/routes';
import { webLink } from '@/nav/links';
import { type Plan, type PlanPerson, toPlan } from './plan';
import * as paths from './planRoutes';

interface PlanFilters {
  /** "All" is no filter. */
  city?: string;
  category?: string | null;
  when?: string;
  free?: boolean;
  q?: string;
}

export interface MyPlanLists {
  hosting: Plan[];
  going: Plan[];
}

export interface Attendee extends PlanPerson {
  ticketId: string;
  checkedIn: boolean;
}

/**
 * Tells a ticket that exists already from an order that still has to be completed; callers branch
 * on `kind`.
 */
type CheckoutStart = { kind: 'ticket'; ticketId: string } | { kind: 'order'; orderId: string };

/**
 * Only a literal true counts as checked in; a 1 or "true" from the server would not.
 */
const toAttendee = ({ ticket_id, username, avatar_url, qr_verified }: Raw): Attendee => ({
  ticketId: str(ticket_id),
  username: str(username, 'roaster'),
  avatar_url: strOrNull(avatar_url),
  checkedIn: qr_verified === true,
});

/** The requests of meet-ups. Each rejects with an `ApiError`. */
export const Plans = {
  async list({ city, category, when, free, q }: PlanFilters = {}): Promise<{ events: Plan[]; cities: string[] }> {
    // Choices that don't narrow the list turn into null: the city "All" and an unset `free`. The
    // search text is trimmed, so stray spaces don't count as part of it.
    const filters = { city: city === 'All' ? null : city, category, when, free: free ? '1' : null, q: q?.trim() };
    const answer = await getWith(eventsPath(), filters);
    return { events: records(answer.events, toPlan), cities: strArray(answer.cities) };
  },

  detail: async (id: string): Promise<Plan> => toPlan(objectOf((await get(paths.planPath(id))).event)),

  async mine(): Promise<MyPlanLists> {
    const { hosting, going } = await get(paths.minePath());
    return { hosting: records(hosting, toPlan), going: records(going, toPlan) };
  },

  /** Takes a free spot. */
  rsvp: async (id: string): Promise<{ ticketId: string }> => ({ ticketId: str((await post(paths.rsvpPath(id))).ticketId) }),
  cancel: (id: string): Promise<unknown> => remove(paths.rsvpPath(id)),

  /** What the server answers to whoever hosts a plan; it may say what comes next. */
  host: async (body: object): Promise<{ message: string | null }> => ({ message: strOrNull((await post(eventsPath(), body)).message) }),

  /** Begins to buy a ticket; some are given at once. */
  async checkout(id: string): Promise<CheckoutStart> {
    // The ticket id decides: if the answer carries one, it is a ticket, even when an order id
    // comes along.
    const { ticketId, orderId } = await post(paths.planCheckoutPath(id));
    return str(ticketId) ? { kind: 'ticket', ticketId: str(ticketId) } : { kind: 'order', orderId: str(orderId) };
  },

  // `checkedIn` is a number here, the count from the server, whereas in Attendee it is a yes or no
  // about one person.
  async checkin(id: string, code: string) {
    const { attendee, checked_in } = await post(paths.checkinPath(id), { code });
    const { username, avatar_url } = objectOf(attendee);
    return { username: str(username, 'guest'), avatar_url: strOrNull(avatar_url), checkedIn: num(checked_in) };
  },

  async attendees(id: string) {
    const { attendees, checked_in, total } = await get(paths.attendeesPath(id));
    return { attendees: list(attendees, toAttendee), checkedIn: num(checked_in), total: num(total) };
  },

  cancelPlan: (id: string, reason: string): Promise<unknown> => post(paths.cancelPlanPath(id), { reason }),
};

/**
 * Whoever loads or refreshes a plan must use this same key to reach the same cache entry.
 */
export const planKey = (id: string): string => `plan:${id}`;

/** What to say when a spot couldn't be taken, or given back. */
export function rsvpError(error: unknown, kind: 'rsvp' | 'cancel' = 'rsvp'): string {
  // Anything that isn't an answer from the server is worded as a connection problem.
  if (!(error instanceof ApiError)) return "Couldn't reach Quipzy. Check your connection and try again.";
  const { status, message } = error;
  switch (status) {
    case 402:
      return 'This plan needs a paid ticket.';
    case 503:
      return message || "Paid tickets aren't on sale in the app yet.";
    case 409:
      // "Sold out" makes sense only for someone who wants a spot; when giving one back, the
      // server's own words are shown.
      return kind === 'rsvp' ? 'Sold out — the last spot just went.' : message;
    case 410:
      // Status 410 covers two cases that only the message tells apart: "Event cancelled" gives the
      // first sentence, and a text without "cancel" gives the second.
      return /cancel/i.test(message) ? 'This plan was cancelled.' : 'This plan has already started.';
    case 404:
      return 'This plan no longer exists.';
    case 401:
      return 'Please sign in again.';
    default:
      return message || (kind === 'rsvp' ? 'Could not RSVP. Try again.' : 'Could not cancel. Try again.');
  }
}

export function mapsUrl({ lat, lng, venue_name, address, city }: Pick<Plan, 'lat' | 'lng' | 'venue_name' | 'address' | 'city'>): string {
  // Compared with null because 0 is a valid coordinate. With both present the query is
  // "12.9,77.6"; if either is missing, the venue, address and city that exist are joined by
  // commas.
  const place = lat !== null && lng !== null ? `${lat},${lng}` : [venue_name, address, city].filter(Boolean).join(', ');
  return `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(place)}`;
}

export const shareLink = (id: string): string => webLink(`quipzy://event/${id}`);
