/*
 * Decides whether somebody may enter a giveaway, works out how many entries they hold, and words
 * their standing for display. Eligibility comes back as a code for the program with a message for
 * the user. The functions share no state and take what they need as arguments; only the clock is
 * read by default, when eligibility is asked for without a time.
 */
import { ageOn, parseIsoDate, todayInIndia } from '@/core/people/birthDate';
import { cleanState } from '@/profile/fields/places';
import { pct } from '../../drops/dropTexts';

/** Who may enter, what their entries weigh, and how they stand. */

const ADULT = 18;

export type EligibilityCode = 'banned' | 'no_birthdate' | 'minor' | 'no_state' | 'excluded_state' | 'ok';
export interface Eligibility {
  ok: boolean;
  code: EligibilityCode;
  /** For the user to read. */
  message: string;
}

interface Asker {
  now?: number;
  bannedUntil?: string | null;
  minAge?: number;
  birthDate?: string | null;
  today?: ReturnType<typeof todayInIndia>;
  state?: string | null;
  excludedStates?: readonly string[];
}

/**
 * The first failing check decides the answer, so a banned user hears of the ban before any missing
 * birthday. A minAge below 18 is raised to 18.
 */
export function giveawayEligibility({ now = Date.now(), bannedUntil, minAge = ADULT, birthDate, today = todayInIndia(now), state, excludedStates = [] }: Asker): Eligibility {
  const no = (code: EligibilityCode, message: string) => ({ ok: false, code, message });
  const age = Math.max(ADULT, minAge);
  const born = parseIsoDate(birthDate);
  const home = cleanState(state);
  // A missing or unreadable ban date parses to NaN, which is never greater than now, so it bans
  // nobody.
  if (Date.parse(bannedUntil ?? '') > now) return no('banned', 'Your account cannot enter giveaways right now.');
  if (!born) return no('no_birthdate', `Add your birthday in Settings to enter. Giveaways are ${age}+ only.`);
  if (ageOn(born, today) < age) return no('minor', `Giveaways are for ${age}+ only. You can still shop the drop.`);
  if (!home) return no('no_state', 'Add your state in Settings. Giveaways are open to India residents only.');
  // Both sides go through cleanState, so they are compared in the same form.
  if (excludedStates.some((excluded) => cleanState(excluded) === home)) {
    return no('excluded_state', `Sorry, this giveaway is not open in ${home} (void where prohibited).`);
  }
  return { ok: true, code: 'ok', message: 'You are eligible.' };
}

type Held = Partial<Record<'purchase' | 'free' | 'staff' | 'referrals' | 'referralCap' | 'maxPerUser', unknown>>;
/**
 * '2.9' gives 2; negative values, null and text that isn't a number give 0.
 */
const whole = (value: unknown): number => Math.max(0, Math.trunc(Number(value)) || 0);

/** One person's entries. Friends multiply what one has; alone they bring nothing. */
export function giveawayWeight(held: Held) {
  const [purchase, free, staff] = [whole(held.purchase), Math.min(1, whole(held.free)), whole(held.staff)];
  const base = purchase + free + staff;
  // With 3 purchase entries and 1 free, base is 4. Two referrals would add 8, but a referralCap of
  // 5 makes it 9; a maxPerUser of 8 then gives total 8, bonus 4 and capped true.
  const earned = base + Math.min(base * whole(held.referrals), whole(held.referralCap));
  const cap = Math.max(1, whole(held.maxPerUser));
  const total = Math.min(earned, cap);
  return { purchase, free, staff, base, total, bonus: Math.max(0, total - base), capped: earned > cap };
}

const FEW = 5;

/** `buckets`: how many people hold so many entries. Null where there is nothing to boast of. */
export function topPercent(myEntries: number, buckets: Iterable<readonly [entries: number, people: number]>): number | null {
  // Copied to an array because it is gone through several times, and an iterator could be used up
  // after one pass.
  const all = [...buckets];
  const people = all.reduce((sum, [, n]) => sum + n, 0);
  const above = all.reduce((sum, [entries, n]) => sum + (entries > myEntries ? n : 0), 0);
  if (myEntries <= 0 || people < FEW || myEntries <= Math.min(...all.map(([entries]) => entries))) return null;
  // With 40 people and 3 of them above, this is 100 * 4 / 40, the top 10 percent.
  const percent = Math.max(1, Math.ceil((100 * (above + 1)) / people));
  return percent <= 50 ? percent : null;
}

interface Winner {
  consent?: boolean;
  publishedDisplay?: string | null;
  username?: string | null;
  stage?: string;
}

/** A winner's name for everybody to read: their own words if they agreed, else a hint of it. */
export function winnerPublicName({ consent, publishedDisplay, username, stage }: Winner): string {
  if (consent && publishedDisplay) return publishedDisplay;
  const name = Array.from((username ?? '').replace(/^@/, '').trim());
  const [head, tail] = name.length > 4 ? [name.slice(0, 2), name.slice(-2)] : [name.slice(0, 1), []];
  return `@${head.join('')}***${tail.join('')}${stage === 'verifying' ? '' : ' (verified)'}`;
}

export const chanceOf = (myEntries: number, totalEntries: number): number => (totalEntries > 0 ? Math.min(1, myEntries / totalEntries) : 0);
export const formatChance = pct;
