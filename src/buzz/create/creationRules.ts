/*
 * Turns rules of unknown shape into a complete set and weighs a person's numbers against them.
 * `parseBuzzCreationRules` fills gaps from the defaults and holds numbers within caps.
 * `checkBuzzCreateEligibility` takes such rules with the person's stats and returns a verdict with
 * each reason for refusal, in a fixed order where the first one decides the message.
 * `onlyRateLimited` reads that verdict's reasons, and the progress functions read its counts and
 * requirements, so neither needs the rules again. Nothing is stored between calls.
 */
import { clamp } from '@/core/clamp';
import { BUZZ_TYPES, type BuzzType, isBuzzType } from '@/core/records/buzzTypes';
import { objectOf } from '@/core/records/readers';
import type { BuzzEligibility } from '../ownPages';

/** Who may open a Buzz page, and what to tell the others. */

export const BUZZ_USER_DEFAULT_TYPES: readonly BuzzType[] = ['topic', 'food', 'movie', 'series', 'place', 'restaurant', 'game', 'event', 'song'];

/** People and their schools are never up to other users. */
export const BUZZ_USER_TYPE_OPTIONS: readonly BuzzType[] = BUZZ_TYPES.filter((type) => !['person', 'college', 'school_alumni'].includes(type));

export interface BuzzCreationRules {
  enabled: boolean;
  /** Of all numbers here: 0 asks for nothing. */
  minXp: number;
  minPoints: number;
  pointsPeriod: 'week' | 'all';
  minAccountDays: number;
  maxPerDay: number;
  maxPerWeek: number;
  /** New pages wait for a moderator. */
  requireApproval: boolean;
  allowedTypes: BuzzType[];
}

export const DEFAULT_BUZZ_CREATION_RULES: Readonly<BuzzCreationRules> = {
  enabled: true,
  minXp: 500,
  minPoints: 200,
  pointsPeriod: 'week',
  minAccountDays: 0,
  maxPerDay: 3,
  maxPerWeek: 10,
  requireApproval: true,
  allowedTypes: [...BUZZ_USER_DEFAULT_TYPES],
};

/**
 * Upper bounds for `number` in the parser. Its keys are also the names that `number` accepts, so a
 * new numeric rule needs a cap here before it can be read.
 */
export const BUZZ_RULE_CAPS = { minXp: 10_000_000, minPoints: 10_000_000, minAccountDays: 3650, maxPerDay: 100, maxPerWeek: 500 } as const;

/** Reads the rules as somebody set them; what makes no sense is as usual. */
export function parseBuzzCreationRules(raw: unknown): BuzzCreationRules {
  const given = objectOf(raw);
  const usual = DEFAULT_BUZZ_CREATION_RULES;
  // Rounds down first, then clamps: 2.9 becomes 2, -5 becomes 0, and 200 for `maxPerDay` becomes
  // 100. A string such as '5', NaN or Infinity falls back to the default. A value below 1, such as
  // 0.5, ends as 0 and so switches that demand off.
  const number = (name: keyof typeof BUZZ_RULE_CAPS): number => {
    const value = given[name];
    return typeof value === 'number' && Number.isFinite(value) ? clamp(Math.floor(value), 0, BUZZ_RULE_CAPS[name]) : usual[name];
  };
  // Takes real booleans alone: the string 'false' or the number 0 gives the default, which is true
  // for both flags.
  const flag = (name: 'enabled' | 'requireApproval'): boolean => {
    const value = given[name];
    return typeof value === 'boolean' ? value : usual[name];
  };
  // A missing or malformed list gives the defaults, but an empty list stays empty and later
  // refuses creation as `no_types`. Doubles, unknown types and 'person' are dropped below:
  // ['food', 'food', 'person', 'planet'] leaves ['food'].
  const types: readonly unknown[] = Array.isArray(given.allowedTypes) ? given.allowedTypes : BUZZ_USER_DEFAULT_TYPES;
  return {
    enabled: flag('enabled'),
    minXp: number('minXp'),
    minPoints: number('minPoints'),
    pointsPeriod: given.pointsPeriod === 'all' ? 'all' : 'week',
    minAccountDays: number('minAccountDays'),
    maxPerDay: number('maxPerDay'),
    maxPerWeek: number('maxPerWeek'),
    requireApproval: flag('requireApproval'),
    allowedTypes: [...new Set(types)].filter(isBuzzType).filter((type) => type !== 'person'),
  };
}

type Counts = BuzzEligibility['current'];

/** What is known of somebody who wants to open a page. */
export type BuzzCreatorStats = Partial<Counts> & { restricted?: boolean };

export type CreationVerdict = Omit<BuzzEligibility, 'pending'>;

const PAUSED = 'Creating Buzz topics is paused right now. Check back soon.';

/** 12,34,567 would be the way of the rest of the app; here thousands are parted. */
const grouped = (n: number): string => String(n).replace(/\B(?=(\d{3})+$)/g, ',');

export function checkBuzzCreateEligibility(rules: BuzzCreationRules, stats: BuzzCreatorStats): CreationVerdict {
  // A missing or negative count is 0 and a fraction is cut, so 499.9 XP counts as 499 and still
  // falls short of 500.
  const whole = (name: keyof Counts): number => Math.max(0, Math.floor(stats[name] ?? 0));
  const current = {
    xp: whole('xp'),
    points: whole('points'),
    accountDays: whole('accountDays'),
    createdToday: whole('createdToday'),
    createdThisWeek: whole('createdThisWeek'),
  };
  const { minXp, minPoints, pointsPeriod, minAccountDays, maxPerDay, maxPerWeek } = rules;
  const points = pointsPeriod === 'week' ? 'leaderboard points this week' : 'leaderboard points';
  const daysLeft = minAccountDays - current.accountDays;
  const lacksXp = current.xp < minXp;
  const lacksPoints = current.points < minPoints;

  // The order is the priority, since the first refusal supplies the message: a paused feature or a
  // restricted account is told before anything that could be earned. The caps need their `> 0`
  // test, or a cap of 0 would refuse everybody because 0 >= 0. `no_types` asks for `enabled` so
  // that a pause is not listed twice.
  const checks: [refused: boolean, code: string, message: string][] = [
    [!rules.enabled, 'disabled', PAUSED],
    [stats.restricted === true, 'restricted', "Your account can't create Buzz topics right now."],
    [lacksXp, 'xp', `${grouped(current.xp)} / ${grouped(minXp)} XP`],
    [lacksPoints, 'points', `${grouped(current.points)} / ${grouped(minPoints)} ${points}`],
    [daysLeft > 0, 'account_age', `Your account unlocks Buzz creation in ${grouped(daysLeft)} ${daysLeft === 1 ? 'day' : 'days'}.`],
    [maxPerDay > 0 && current.createdToday >= maxPerDay, 'daily_limit', `You've created ${maxPerDay} today. Try again tomorrow.`],
    [maxPerWeek > 0 && current.createdThisWeek >= maxPerWeek, 'weekly_limit', `You've hit this week's limit of ${maxPerWeek}.`],
    [rules.enabled && rules.allowedTypes.length === 0, 'no_types', PAUSED],
  ];
  const reasons = checks.filter(([refused]) => refused).map(([, code, message]) => ({ code, message }));

  // `needs` names each demand above 0, while `has` names what falls short. Under the default
  // rules, 600 XP and 50 points read "Reach 500 XP and 200 leaderboard points this week to create
  // Buzz topics — you have 50 points".
  const needs = [minXp > 0 && `${grouped(minXp)} XP`, minPoints > 0 && `${grouped(minPoints)} ${points}`].filter(Boolean).join(' and ');
  const has = [lacksXp && `${grouped(current.xp)} XP`, lacksPoints && `${grouped(current.points)} points`].filter(Boolean).join(' and ');
  const [first] = reasons;
  const toEarn = first?.code === 'xp' || first?.code === 'points';
  return {
    allowed: !first,
    reasons,
    message: toEarn ? `Reach ${needs} to create Buzz topics — you have ${has}` : (first?.message ?? null),
    requirements: { xp: minXp, points: minPoints, pointsPeriod, accountDays: minAccountDays, maxPerDay, maxPerWeek },
    current,
    needsApproval: rules.requireApproval,
    allowedTypes: [...rules.allowedTypes],
  };
}

/**
 * Must match the codes that the check gives to its two caps. `every` is true of an empty list, so
 * `onlyRateLimited` also asks for at least one reason; a person who is allowed is not rate
 * limited.
 */
const LIMITS = ['daily_limit', 'weekly_limit'];

/** Whether all that is missing is a night's sleep, or a few. */
export const onlyRateLimited = ({ reasons }: Pick<CreationVerdict, 'reasons'>): boolean =>
  reasons.length > 0 && reasons.every(({ code }) => LIMITS.includes(code));

export interface EligibilityProgressRow {
  key: 'xp' | 'points';
  label: string;
  have: number;
  need: number;
  pct: number;
  done: boolean;
}

/**
 * Just the parts of a verdict that progress needs, so a whole `CreationVerdict` fits here too.
 */
interface Standing {
  current: Pick<Counts, 'xp' | 'points'>;
  requirements: Pick<CreationVerdict['requirements'], 'xp' | 'points' | 'pointsPeriod'>;
}

/** How far somebody has come with what can be earned. */
export function eligibilityProgress({ current, requirements }: Standing): EligibilityProgressRow[] {
  const labels = { xp: 'XP', points: requirements.pointsPeriod === 'week' ? 'points this week' : 'points' };
  // Dropping demands of 0 also keeps the percentage below from dividing by zero.
  return (['xp', 'points'] as const)
    .filter((key) => requirements[key] > 0)
    .map((key) => {
      // `pct` is rounded and can run ahead of `done`: 498 of 500 XP gives 100 while `done` is
      // still false. Past the goal it stays at 100.
      const [have, need] = [current[key], requirements[key]];
      return { key, label: labels[key], have, need, pct: clamp(Math.round((100 * have) / need), 0, 100), done: have >= need };
    });
}

/**
 * Caps what is shown at the goal, so 900 XP towards 500 reads "500 / 500 XP". With nothing to earn
 * the line is empty.
 */
export const progressLine = (standing: Standing): string =>
  eligibilityProgress(standing)
    .map(({ label, have, need }) => `${grouped(Math.min(have, need))} / ${grouped(need)} ${label}`)
    .join(' · ');
