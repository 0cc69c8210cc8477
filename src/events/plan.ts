/*
 * Turns the loosely typed record that the server sends for a meet-up into a complete Plan. Values
 * pass through the shared readers or a small helper, so toPlan fills in the whole shape even from
 * a sparse record, and screens needn't check for absent fields. Closed sets such as status and
 * category fall back to a known member, and the number of free spots is worked out here from
 * capacity and bookings.
 */
import { isRecord, list, nowText, num, numOrNull, type Raw, str, strArray, strOrNull } from '@/core/records/readers';
import { API_URL } from '@/core/rest/request';
import { catOf, type PlanCategoryId } from './planTables';

/**
 * Serves both as the source of the PlanStatus type and as the list that toPlan checks against at
 * run time, so a status added here is accepted in both places.
 */
const STATUSES = ['pending', 'approved', 'rejected', 'cancelled'] as const;
/** Where a plan stands with the reviewers, or that its host has called it off. */
export type PlanStatus = (typeof STATUSES)[number];

export interface PlanPerson {
  username: string;
  avatar_url: string | null;
}

/** The Buzz page that a plan belongs to. */
export interface PlanBuzz {
  slug: string;
  name: string;
  short_code: string | null;
}

/** A meet-up, online or somewhere in town. */
export interface Plan {
  id: string;
  title: string;
  description: string;
  category: PlanCategoryId;
  city: string;
  venue_name: string | null;
  address: string | null;
  lat: number | null;
  lng: number | null;
  starts_at: string;
  ends_at: string | null;
  /** 0 without a cap. */
  capacity: number;
  booked: number;
  /** Null without a cap. */
  spots_left: number | null;
  /** In rupees; 0 is free. */
  price: number;
  age_min: number;
  tags: string[];
  is_online: boolean;
  /** Where an online plan takes place. */
  link: string | null;
  featured: boolean;
  status: PlanStatus;
  /** The reviewer's note, or why the host called it off. */
  reject_reason: string | null;
  cover_url: string | null;
  host_username: string | null;
  host_avatar_url: string | null;
  host_verified: boolean;
  /** The viewer's ticket. */
  my_ticket: string | null;
  friends_going: PlanPerson[];
  attendees_preview: PlanPerson[];
  is_host: boolean;
  can_checkin: boolean;
  my_checked_in: boolean;
  checked_in: number | null;
  /** Paid tickets can be bought in the app. */
  tickets_on_sale: boolean;
  buzz: PlanBuzz | null;
}

/**
 * A person without a readable username still gets a name: an empty record becomes 'roaster' with
 * no avatar.
 */
const toPerson = ({ username, avatar_url }: Raw): PlanPerson => ({ username: str(username, 'roaster'), avatar_url: strOrNull(avatar_url) });

/**
 * Null means that there is no cap, which differs from 0, a full plan. Capacity 10 with 12 booked
 * gives 0 rather than -2, and capacity 0 gives null however many are booked.
 */
export const spotsLeft = (capacity: number, booked: number): number | null => (capacity > 0 ? Math.max(0, capacity - booked) : null);

/**
 * Whole http and https addresses stay as they are; others count as paths on the API server. No
 * slash is put in between, so such a path has to bring its own, as '/covers/a.webp' does.
 */
function coverOf(sent: unknown): string | null {
  const url = strOrNull(sent);
  return url === null || url.startsWith('http') ? url : API_URL + url;
}

/**
 * The slug decides whether there is a page at all: without one the result is null, while a missing
 * name or short code is tolerated.
 */
function buzzOf(sent: unknown): PlanBuzz | null {
  if (!isRecord(sent) || !str(sent.slug)) return null;
  return { slug: str(sent.slug), name: str(sent.name), short_code: strOrNull(sent.short_code) };
}

export function toPlan(raw: Raw): Plan {
  // Negative numbers are raised to 0 first, because spotsLeft is computed from these two and not
  // read from the record.
  const [capacity, booked] = [Math.max(0, num(raw.capacity)), Math.max(0, num(raw.booked))];
  // Older-style keys serve as second choices: type for category, location for venue_name, date for
  // starts_at. Flags count only when they are exactly true, so is_host: 1 is read as false.
  return {
    id: str(raw.id),
    title: str(raw.title),
    description: str(raw.description),
    category: catOf(raw.category ?? raw.type).id,
    city: str(raw.city),
    venue_name: strOrNull(raw.venue_name) ?? strOrNull(raw.location),
    address: strOrNull(raw.address),
    lat: numOrNull(raw.lat),
    lng: numOrNull(raw.lng),
    starts_at: str(raw.starts_at ?? raw.date, nowText()),
    ends_at: strOrNull(raw.ends_at),
    capacity,
    booked,
    spots_left: spotsLeft(capacity, booked),
    price: num(raw.price),
    age_min: num(raw.age_min),
    tags: strArray(raw.tags),
    is_online: raw.is_online === true,
    link: strOrNull(raw.link),
    featured: raw.featured === true,
    status: STATUSES.find((status) => status === raw.status) ?? 'approved',
    reject_reason: strOrNull(raw.reject_reason),
    cover_url: coverOf(raw.cover_url),
    host_username: strOrNull(raw.host_username),
    host_avatar_url: strOrNull(raw.host_avatar_url),
    host_verified: raw.host_verified === true,
    my_ticket: strOrNull(raw.my_ticket),
    friends_going: list(raw.friends_going, toPerson),
    attendees_preview: list(raw.attendees_preview, toPerson),
    is_host: raw.is_host === true,
    can_checkin: raw.can_checkin === true,
    my_checked_in: raw.my_checked_in === true,
    checked_in: numOrNull(raw.checked_in),
    tickets_on_sale: raw.tickets_on_sale === true,
    buzz: buzzOf(raw.buzz),
  };
}
