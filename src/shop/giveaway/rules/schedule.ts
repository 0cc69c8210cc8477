/*
 * Holds the timing rules of a giveaway: whether its three times fit together, and whether entries
 * are open at a given moment.
 */
import { DAY_MS } from '@/core/time';
import { GIVEAWAY_LIMITS, type GiveawayRow } from './limits';

const { maxDays, drawAfterEndMaxDays } = GIVEAWAY_LIMITS;

/** A time that doesn't parse takes no part: every comparison with it is false. */
const at = (time?: string | null): number => Date.parse(time ?? '');

/**
 * Entries opening on 1 March may close by 30 April, 60 days on, and the draw may then follow until
 * 14 May. Closing at the opening moment is refused; drawing at the closing moment is allowed.
 */
export function scheduleError(startsAt?: string | null, endsAt?: string | null, drawAt?: string | null): string | null {
  const [start, end, draw] = [at(startsAt), at(endsAt), at(drawAt)];
  if (end <= start) return 'Entries must close after they open.';
  if (end > start + maxDays * DAY_MS) return `A giveaway can run at most ${maxDays} days.`;
  if (draw < end) return 'The draw must be at or after entries close.';
  return draw > end + drawAfterEndMaxDays * DAY_MS ? `Draw within ${drawAfterEndMaxDays} days of entries closing.` : null;
}

/** Whether somebody may enter now. */
export const acceptsEntries = ({ status, starts_at, ends_at }: GiveawayRow, now = Date.now()): boolean =>
  status === 'live' && !(now < at(starts_at)) && !(now >= at(ends_at));
