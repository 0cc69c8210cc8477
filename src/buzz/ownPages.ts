/*
 * Reads the user's own pages and their right to open another from raw answers. toMine adds the
 * review fields to the common page reference, and toEligibility fills in a complete record from a
 * loose one. Missing flags lean to caution: permission must be literally `true`, and approval is
 * needed unless it is literally `false`.
 */
import { type BuzzType, isBuzzType } from '@/core/records/buzzTypes';
import { list, objectOf, type Raw, str, strArray, strOrNull } from '@/core/records/readers';
import { count, oneOf } from './buzzReaders';
import { type BuzzRef, toRef } from './buzzRecords';

const STATUSES = ['active', 'pending', 'rejected', 'hidden', 'merged'] as const;

/** A page that the signed-in user opened. */
export interface BuzzMine extends BuzzRef {
  /**
   * Taken from STATUSES, so a new status is added in one place.
   */
  status: (typeof STATUSES)[number];
  review_note: string | null;
  created_at: string;
}

/** Whether the signed-in user may open a page now, and what it takes. */
export interface BuzzEligibility {
  allowed: boolean;
  reasons: { code: string; message: string }[];
  message: string | null;
  /**
   * `pointsPeriod` is 'week' unless the server says 'all'.
   */
  requirements: { xp: number; points: number; pointsPeriod: 'week' | 'all'; accountDays: number; maxPerDay: number; maxPerWeek: number };
  current: { xp: number; points: number; accountDays: number; createdToday: number; createdThisWeek: number };
  /** New pages wait for a moderator. */
  needsApproval: boolean;
  allowedTypes: BuzzType[];
  /** Buzz is still warming up. */
  pending: boolean;
}

/**
 * The reference is spread first, so the fields below win over any of the same name. An unknown
 * status is read as 'pending'.
 */
export const toMine = (raw: Raw): BuzzMine => ({
  ...toRef(raw),
  status: oneOf(raw.status, STATUSES, 'pending'),
  review_note: strOrNull(raw.review_note),
  created_at: str(raw.created_at),
});

export function toEligibility(raw: Raw): BuzzEligibility {
  const [needs, has] = [objectOf(raw.requirements), objectOf(raw.current)];
  // Unknown types go first, then 'person', which isn't offered even if the server lists it.
  const allowedTypes = strArray(raw.allowedTypes).filter(isBuzzType).filter((type) => type !== 'person');
  // Permission also needs a type to choose: `allowed: true` with just ['person'] leaves an empty
  // list and so gives false. Reasons without a message are dropped, as there would be nothing to
  // show.
  return {
    allowed: raw.allowed === true && allowedTypes.length > 0,
    reasons: list(raw.reasons, ({ code, message }) => ({ code: str(code), message: str(message) })).filter(({ message }) => message),
    message: strOrNull(raw.message),
    requirements: {
      xp: count(needs.xp),
      points: count(needs.points),
      pointsPeriod: needs.pointsPeriod === 'all' ? 'all' : 'week',
      accountDays: count(needs.accountDays),
      maxPerDay: count(needs.maxPerDay),
      maxPerWeek: count(needs.maxPerWeek),
    },
    current: {
      xp: count(has.xp),
      points: count(has.points),
      accountDays: count(has.accountDays),
      createdToday: count(has.createdToday),
      createdThisWeek: count(has.createdThisWeek),
    },
    needsApproval: raw.needsApproval !== false,
    allowedTypes,
    pending: raw.pending === true,
  };
}
