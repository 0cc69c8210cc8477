/*
 * Works out where a product's draw stands at a given moment and puts it into words. phaseOf joins
 * the server's status with the clock, deadlineOf picks the time which that phase counts down to,
 * and msLeft and shortCountdown turn it into text; fomoLine runs this whole chain. What is said of
 * a purchase goes through entriesFor, which holds it to the room the user has left. Callers pass
 * the time in as now, so texts made with the same now agree with each other.
 */
import { istWhen } from '@/core/indiaClock';
import { DAY_MS, HOUR_MS, twoDigits } from '@/core/time';
import type { ProductDrop } from '@/core/records/productDrop';

/** The lucky draw that comes with buying a product: where it stands, and what is said of it. */

export type DropPhase = 'upcoming' | 'live' | 'closed' | 'drawn';
type Times = Pick<ProductDrop, 'status' | 'startsAt' | 'endsAt'>;
type Entering = Pick<ProductDrop, 'entriesPerItem' | 'mine'>;

/**
 * Indian grouping: 20000 gives 20,000, but 100000 gives 1,00,000.
 */
const grouped = new Intl.NumberFormat('en-IN');
const count = (n: number) => grouped.format(n);

/** The server's word can lag behind the clock. */
export function phaseOf({ status, startsAt, endsAt }: Times, now: number): DropPhase {
  // A draw can't be undone by the clock, so this comes before the times are looked at, even when
  // the start lies ahead.
  if (status === 'drawn' || status === 'claimed') return 'drawn';
  // The end itself is already closed. An unreadable time is NaN and fails both comparisons, so it
  // neither closes a drop nor holds it back.
  if (status === 'closed' || now >= Date.parse(endsAt)) return 'closed';
  return now < Date.parse(startsAt) ? 'upcoming' : 'live';
}

/**
 * A closed or drawn drop has nothing to count down to, hence null.
 */
export function deadlineOf({ startsAt, endsAt }: Times, phase: DropPhase): string | null {
  if (phase === 'upcoming') return startsAt;
  return phase === 'live' ? endsAt : null;
}

/**
 * A missing or unreadable time makes NaN, which Math.max passes on; the || 0 turns it into no time
 * left.
 */
export const msLeft = (time: string | null, now: number): number => Math.max(0, Date.parse(time ?? '') - now) || 0;

/** How often a countdown is drawn anew: seconds count in the final hour only. */
export const tickMs = (left: number): number => (left > 0 && left <= HOUR_MS ? 1000 : 30_000);

/**
 * Shows the two largest units only, rounded down: 3,725,000 ms is 3725 seconds, or 1h 2m 5s, and
 * reads 1h 02m.
 */
export function shortCountdown(ms: number): string {
  const seconds = Math.max(0, Math.floor(ms / 1000));
  const [d, h, m, s] = [Math.floor(seconds / 86_400), Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60];
  if (d > 0) return `${d}d ${h}h`;
  if (h > 0) return `${h}h ${twoDigits(m)}m`;
  return m > 0 ? `${m}m ${twoDigits(s)}s` : `${s}s`;
}

/** In Indian time, wherever the phone is. */
export const istDate = (time: string | null): string => istWhen(time ?? '') || 'soon';

export const entriesWord = (n: number): string => (n === 1 ? 'entry' : 'entries');
const entries = (n: number) => `${count(n)} ${entriesWord(n)}`;

/** What buying so many earns. */
export const entriesFor = ({ entriesPerItem, mine }: Entering, quantity: number): number =>
  Math.max(0, Math.min(entriesPerItem * Math.max(1, quantity), mine.room));

/**
 * A title with its own article or a leading digit stays as it is. The \b keeps Anklet from passing
 * for the article an; its first vowel then makes it an Anklet.
 */
function withArticle(title: string): string {
  if (/^((a|an|the)\b|\d)/i.test(title)) return title;
  return `${/^[aeiou]/i.test(title) ? 'an' : 'a'} ${title}`;
}

export function fomoLine(drop: Times & Pick<ProductDrop, 'drawAt' | 'winner'>, now: number): string {
  const phase = phaseOf(drop, now);
  if (phase === 'drawn') return drop.winner?.stageLabel ?? 'Winner picked, verifying';
  if (phase === 'closed') return `Entries closed · Draw on ${istDate(drop.drawAt)}`;
  // Closed and drawn have returned by now, so deadlineOf gives the start or the end here.
  const left = msLeft(deadlineOf(drop, phase), now);
  const countdown = shortCountdown(left);
  if (phase === 'upcoming') return `Opens in ${countdown}`;
  if (left <= HOUR_MS) return `Final hour · entries close in ${countdown}`;
  return left <= DAY_MS ? `Last day to enter · closes in ${countdown}` : `Don't miss it · entries close in ${countdown}`;
}

export function progressLine({ entrants, totalEntries, unitsSold, goal }: ProductDrop['progress']): string {
  const sold = `${count(unitsSold)}${goal === null ? '' : ` of ${count(goal)}`} sold`;
  // The inviting line needs all three counts at zero; a single sale without entries already gets
  // the full line.
  if (entrants <= 0 && totalEntries <= 0 && unitsSold <= 0) {
    return goal === null ? 'No entries yet · be the first in' : `0 of ${count(goal)} sold · be the first in`;
  }
  return `${count(entrants)} ${entrants === 1 ? 'person' : 'people'} in · ${entries(totalEntries)} · ${sold}`;
}

/**
 * Null means that no goal is set, which is different from a goal with nothing sold yet.
 */
export const goalFraction = ({ unitsSold, goal }: ProductDrop['progress']): number | null =>
  goal === null ? null : Math.min(1, Math.max(0, unitsSold / goal));

export function buyLine(drop: Times & Entering & Pick<ProductDrop, 'prize' | 'maxEntriesPerUser'>, quantity: number, now: number): string {
  const phase = phaseOf(drop, now);
  const prize = withArticle(drop.prize.title);
  // Nothing can be earned any more, so the line only names the prize and leaves the quantity out.
  if (phase === 'drawn' || phase === 'closed') return `Lucky draw for ${prize}`;
  const earned = entriesFor(drop, quantity);
  // While a drop is upcoming or live, a user without room gets the cap instead of an offer of 0
  // entries.
  if (earned <= 0) return `You're at the ${drop.maxEntriesPerUser}-entry cap for ${prize}`;
  return `Buy ${quantity <= 1 ? 'this' : count(quantity)} = ${entries(earned)} to win ${prize}`;
}

/**
 * Null tells the caller to show no line: without a drop, outside the live phase, or when the
 * purchase would earn nothing.
 */
export function footerLine(drop: (Times & Entering & Pick<ProductDrop, 'prize'>) | null, quantity: number, now: number): string | null {
  if (!drop || phaseOf(drop, now) !== 'live') return null;
  const earned = entriesFor(drop, quantity);
  return earned > 0 ? `+${entries(earned)} for ${drop.prize.title}` : null;
}

export const mineLine = (mine: number): string => (mine > 0 ? `You have ${entries(mine)}` : 'You have no entries yet');

export const howLine = ({ entriesPerItem, maxEntriesPerUser, entryMode }: Pick<ProductDrop, 'entriesPerItem' | 'maxEntriesPerUser' | 'entryMode'>): string =>
  `Buy this to enter · ${entries(entriesPerItem)} per item · max ${maxEntriesPerUser} per person${entryMode === 'purchase_or_free' ? ' · or enter free' : ''}`;

export const tileBadge = (entriesPerItem: number): string => `🎁 Drop · +${entriesPerItem}`;
