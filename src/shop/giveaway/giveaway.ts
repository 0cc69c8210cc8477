/*
 * Turns the server's raw record into a `Giveaway` with defaults in place, so that screens need no
 * checks of their own, and answers small questions about it: whether it runs, which one belongs to
 * a product, how its prize is worded. Parsing comes first; the helpers rely on its types and do
 * not look at raw data.
 */
import { parseSkill, type ProductDrop } from '@/core/records/productDrop';
import { num, numOrNull, objectOf, type Raw, str, strArray, strOrNull } from '@/core/records/readers';
import { inr } from '../inr';
import type { Eligibility } from './rules/standing';
import { type EntryMode, entryModeOf } from './rules/limits';

interface GiveawayResult {
  iWon: boolean;
  /** Null while they are being verified. */
  winner: string | null;
  stageLabel: string;
}

/** A lucky draw for a prize, as the signed-in user sees it. */
export interface Giveaway {
  id: string;
  /** The timed drop that it stands for, if any. */
  dropId: string | null;
  /** What brings entries when it is bought. */
  productIds: string[];
  status: string;
  startsAt: string;
  endsAt: string;
  prize: { title: string; description: string; images: string[]; retailValue: number | null };
  rules: string;
  /** Sent back as it came by whoever accepts them. */
  rulesVersion: string | number | undefined;
  entryMode: EntryMode;
  entriesPerItem: number;
  maxEntriesPerUser: number;
  minAge: number;
  canEnterFree: boolean;
  eligibility: Eligibility;
  mine: { total: number; topPercent: number | null; capped: boolean; enteredFree: boolean };
  skill: ProductDrop['skill'];
  result: GiveawayResult | null;
  totalEntries: number;
  entrants: number;
}

/**
 * Null and undefined both mean that there is no result. An object counts as one even when it is
 * empty: `{}` gives `iWon` false.
 */
function toResult(sent: unknown): GiveawayResult | null {
  if (sent === null || sent === undefined) return null;
  const { iWon, winner, stageLabel } = objectOf(sent);
  return { iWon: iWon === true, winner: strOrNull(winner), stageLabel: str(stageLabel, 'Winner picked') };
}

/**
 * Flags must be literally `true`; a missing one or the text "true" counts as false, so entry and
 * eligibility stay closed unless they are stated. The limits have floors: `entriesPerItem` 0
 * becomes 1, and `minAge` 16 becomes 18.
 */
export function parseGiveaway(raw: Raw): Giveaway {
  // `map` yields an array type without a fixed length; the cast restores the three entries for the
  // destructuring.
  const [prize, mine, eligibility] = [raw.prize, raw.mine, raw.eligibility].map(objectOf) as [Raw, Raw, Raw];
  return {
    id: str(raw.id),
    dropId: strOrNull(raw.dropId),
    productIds: strArray(raw.productIds),
    status: str(raw.status),
    startsAt: str(raw.startsAt),
    endsAt: str(raw.endsAt),
    prize: { title: str(prize.title, 'Lucky prize'), description: str(prize.description), images: strArray(prize.images), retailValue: numOrNull(prize.retailValue) },
    rules: str(raw.rules),
    rulesVersion: typeof raw.rulesVersion === 'number' ? raw.rulesVersion : (strOrNull(raw.rulesVersion) ?? undefined),
    entryMode: entryModeOf(raw.entryMode),
    entriesPerItem: Math.max(1, num(raw.entriesPerItem, 1)),
    maxEntriesPerUser: Math.max(1, num(raw.maxEntriesPerUser, 10)),
    minAge: Math.max(18, num(raw.minAge, 18)),
    canEnterFree: raw.canEnterFree === true,
    eligibility: { ok: eligibility.ok === true, code: str(eligibility.code) as Eligibility['code'], message: str(eligibility.message) },
    mine: { total: num(mine.total), topPercent: numOrNull(mine.topPercent), capped: mine.capped === true, enteredFree: mine.enteredFree === true },
    skill: parseSkill(raw.skill),
    result: toResult(raw.result),
    totalEntries: num(raw.totalEntries),
    entrants: num(raw.entrants),
  };
}

/**
 * An upcoming draw counts too, so `giveawayForProduct` finds it before entries open.
 */
export const isRunning = ({ status }: Pick<Giveaway, 'status'>): boolean => status === 'live' || status === 'upcoming';

/**
 * The first match wins, so the order of the list decides between two running draws for one
 * product. A list that is undefined gives undefined.
 */
export const giveawayForProduct = (giveaways: readonly Giveaway[] | undefined, productId: string): Giveaway | undefined =>
  giveaways?.find((giveaway) => isRunning(giveaway) && giveaway.productIds.includes(productId));

/** Nothing where a prize has no value to speak of. */
export const inrValue = (value: number | null): string => (value && value > 0 ? inr(value) : '');

/**
 * Titles that begin with an article, "your" or a digit stay as they are: "2 tickets" gives "Win 2
 * tickets", "Big speaker" gives "Win the Big speaker". The `\b` keeps "Android phone" from passing
 * as "an".
 */
export const winLine = (title: string): string => `Win ${/^(a|an|the|your)\b|^\d/i.test(title) ? title : `the ${title}`}`;
