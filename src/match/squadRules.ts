/*
 * Holds the rules for weekly squads as functions without side effects: the bounds of a week in
 * Indian time, the forming of fours, the vote to keep a squad, its prompt and the trust badges.
 * Chance comes from seededRank instead of a random source, so a run can be repeated with the same
 * result. Blocks are asked for through a callback, which keeps storage out of the rules.
 */
import { INDIA_AHEAD_MS, indiaClock } from '@/core/indiaClock';
import { DAY_MS } from '@/core/time';
import { roastAgeGroup } from './cardRules';
import { type HumourProfile, humourMatch } from './humourRules';
import { seededRank } from './seededRank';

export const SQUAD_SIZE = 4;
/** New people in one squad. */
export const MAX_FRESH = 1;
/** Days for which an account is new. */
export const FRESH_DAYS = 7;
/**
 * Inclusive: an account of exactly 30 days passes.
 */
export const GOOD_STANDING_MIN_DAYS = 30;
/**
 * Exclusive: two reporters pass and the third ends the good standing.
 */
export const GOOD_STANDING_MAX_REPORTERS = 3;

/**
 * The number of prompts is part of the choice in squadPrompt, so adding or removing one changes
 * which prompt a key gets.
 */
const PROMPTS = [
  'Squad prompt: the most overrated food in your city. Go.',
  'Squad prompt: describe your week as a movie title.',
  'Squad prompt: which app would you delete forever and why?',
  'Squad prompt: worst group project experience. Spill.',
  'Squad prompt: your most useless skill, ranked by the squad.',
  'Squad prompt: the cricket take that gets you blocked.',
  'Squad prompt: what your parents think you do all day.',
];

/** The Monday of the week, as it is in India. */
export function squadWeekOf(date: Date | number = Date.now()): string {
  const there = indiaClock(date);
  // getUTCDay counts from Sunday as 0, so the shift turns Monday into 0 and Sunday into 6. A
  // Sunday thus goes back six days instead of starting a new week.
  const sinceMonday = (there.getUTCDay() + 6) % 7;
  return new Date(there.getTime() - sinceMonday * DAY_MS).toISOString().slice(0, 10);
}

/**
 * The end is the moment the next week begins in India, given in UTC: '2025-01-06' ends at
 * 2025-01-12T18:30Z.
 */
export const squadWeekEnd = (week: string): string => new Date(Date.parse(`${week}T00:00:00.000Z`) + 7 * DAY_MS - INDIA_AHEAD_MS).toISOString();

export interface SquadCandidate extends HumourProfile {
  id: string;
  /** The age band. */
  band: string;
  /** New here. */
  fresh: boolean;
}

export interface FormedSquad {
  group: string;
  ids: string[];
}

/** Fours of one age group who laugh alike. The same people and seed give the same squads. */
export function formSquads(people: readonly SquadCandidate[], blocked: (one: string, other: string) => boolean, seed = ''): FormedSquad[] {
  // Sorting by this rank makes the result independent of the order in which people come in, apart
  // from equal ranks.
  const rank = ({ id }: SquadCandidate) => seededRank(seed, id);
  const squads: FormedSquad[] = [];
  // Grouped by the result of roastAgeGroup and not by the raw band, so a squad never crosses age
  // groups.
  for (const [group, members] of Map.groupBy(people, ({ band }) => roastAgeGroup(band))) {
    let pool = members.toSorted((one, other) => rank(one) - rank(other));
    while (pool.length >= SQUAD_SIZE) {
      // The cast holds because the loop runs only with at least four in the pool.
      const [anchor, ...others] = pool as [SquadCandidate, ...SquadCandidate[]];
      // Likeness is measured against the anchor alone, not between the other members.
      const signals = new Map(others.map((person) => [person, humourMatch(anchor, person).signal]));
      const squad = [anchor];
      // The closest humour comes first, and equal signals fall back on the rank.
      for (const person of others.toSorted((one, other) => signals.get(other)! - signals.get(one)! || rank(one) - rank(other))) {
        if (squad.length === SQUAD_SIZE) break;
        // A new anchor already uses up the one place for new people.
        if (person.fresh && squad.filter(({ fresh }) => fresh).length >= MAX_FRESH) continue;
        // Checked against everyone chosen so far, but in one direction, so blocked has to give the
        // same answer both ways round.
        if (!squad.some(({ id }) => blocked(id, person.id))) squad.push(person);
      }
      const isFull = squad.length === SQUAD_SIZE;
      if (isFull) squads.push({ group, ids: squad.map(({ id }) => id) });
      // A full squad leaves the pool. If no four came together only the anchor is dropped, and the
      // others get another try around the next one. The pool shrinks in either case, so the loop
      // ends.
      pool = others.filter((person) => !isFull || !squad.includes(person));
    }
  }
  return squads;
}

/** Everybody who is still there wants to stay. */
export function squadKept(members: readonly { active: boolean; keep: boolean }[]): boolean {
  // Those who left have no say. At least two must remain: a single yes keeps nothing, and an empty
  // list, for which every would be true, gives false.
  const here = members.filter(({ active }) => active);
  return here.length >= 2 && here.every(({ keep }) => keep);
}

/**
 * The remainder is the index into the prompts, so the same seed and key give the same prompt.
 */
export const squadPrompt = (seed: string, key: string): string => PROMPTS[seededRank(seed, key) % PROMPTS.length]!;

interface Account {
  emailVerified: boolean;
  phoneVerified: boolean;
  banned: boolean;
  accountDays: number;
  /** People who reported the account in the last 90 days. */
  reporters90d: number;
}

/**
 * One proven contact, email or phone, is enough for 'Verified'. Good standing is judged apart from
 * it, so an account can have either badge, both or none. RoastCardTiles compares the text
 * 'Verified', so the wording must match there.
 */
export function trustOf({ emailVerified, phoneVerified, banned, accountDays, reporters90d }: Account) {
  const verified = emailVerified || phoneVerified;
  const goodStanding = !banned && accountDays >= GOOD_STANDING_MIN_DAYS && reporters90d < GOOD_STANDING_MAX_REPORTERS;
  return { verified, goodStanding, badges: [...(verified ? ['Verified'] : []), ...(goodStanding ? ['Good standing'] : [])] };
}
