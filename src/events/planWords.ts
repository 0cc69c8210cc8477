/*
 * Derives what the screens say about a plan from its fields: its phase, day headings, labels for
 * price, spots and place, the ticket code and a calendar link. The phase and the calendar link
 * share endOf, so both assume the same length for a plan without an end.
 */
import { cutAt } from '@/core/cutAt';
import { serverNow } from '@/core/serverClock';
import type { Plan, PlanStatus } from './plan';
import { dayHeading, DEFAULT_LENGTH_MS } from './planDates';

export type PlanPhase = Exclude<PlanStatus, 'approved'> | 'ended' | 'started' | 'open' | 'full';

const endOf = ({ starts_at, ends_at }: Pick<Plan, 'starts_at' | 'ends_at'>): number =>
  ends_at ? Date.parse(ends_at) : Date.parse(starts_at) + DEFAULT_LENGTH_MS;

/**
 * The order of the checks matters. A status other than approved wins over time, and time wins over
 * spots, so a full plan that has begun is 'started' and not 'full'. At the exact start it counts
 * as started, and it has ended only once the end has passed.
 */
export function planPhase(plan: Pick<Plan, 'status' | 'starts_at' | 'ends_at' | 'spots_left'>, now = serverNow()): PlanPhase {
  if (plan.status !== 'approved') return plan.status;
  if (endOf(plan) < now) return 'ended';
  if (Date.parse(plan.starts_at) <= now) return 'started';
  return plan.spots_left === 0 ? 'full' : 'open';
}

interface PlanDayGroup {
  title: string;
  items: Plan[];
}

/** Neighbours of one day together; the order stays the server's. */
export function groupByDay(plans: readonly Plan[]): PlanDayGroup[] {
  const groups: PlanDayGroup[] = [];
  for (const plan of plans) {
    const title = dayHeading(plan.starts_at);
    const last = groups.at(-1);
    // Only the latest group is compared. Plans ordered Saturday, Sunday, Saturday therefore make
    // three groups, and two of them share a title.
    if (last?.title === title) last.items.push(plan);
    else groups.push({ title, items: [plan] });
  }
  return groups;
}

export const priceLabel = (price: number): string => (price > 0 ? `₹${Math.round(price)}` : 'FREE');

/**
 * Null has to be handled before the number is used, as it stands for a plan without a cap.
 */
export function spotsLabel({ spots_left: left }: Pick<Plan, 'spots_left'>): string {
  if (left === null) return 'Open entry';
  return left === 0 ? 'Full' : `${left} spot${left === 1 ? '' : 's'} left`;
}

/** As it is printed on a ticket, and typed at the door. */
export const ticketCode = (ticketId: string): string => ticketId.replaceAll('-', '').slice(0, 8).toUpperCase();

/** Where to go, in one line. */
export const placeOf = ({ is_online, venue_name, city }: Pick<Plan, 'is_online' | 'venue_name' | 'city'>): string =>
  is_online ? 'Online' : [venue_name, city].filter(Boolean).join(' · ') || 'Venue TBA';

/**
 * Keeps the description from making the calendar link overly long.
 */
const DETAILS_MAX = 600;
/**
 * Drops dashes, colons and fractions of a second but keeps the Z: 2025-01-04T13:30:00.000Z becomes
 * 20250104T133000Z, still in UTC.
 */
const compact = (ms: number) => new Date(ms).toISOString().replace(/[-:]|\.\d+/g, '');

/** Puts a plan into the user's calendar. */
export function calendarUrl(plan: Plan, link?: string): string {
  const { title, description, is_online, venue_name, address, city, starts_at } = plan;
  const parameters = {
    action: 'TEMPLATE',
    text: title,
    dates: `${compact(Date.parse(starts_at))}/${compact(endOf(plan))}`,
    details: [cutAt(description, DETAILS_MAX), link && `On Quipzy: ${link}`].filter(Boolean).join('\n\n'),
    location: is_online ? 'Online' : [venue_name, address, city].filter(Boolean).join(', '),
    ctz: 'Asia/Kolkata',
  };
  // Values are encoded one by one, so an ampersand in a title such as 'Chai & co' can't begin a
  // new parameter.
  const query = Object.entries(parameters).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `https://calendar.google.com/calendar/render?${query.join('&')}`;
}
