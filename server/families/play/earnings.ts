/*
 * Writes each payment of XP as a row, raises the person's total by the same amount, and enters
 * them in the league if it is ranked.
 */
import { type Database, sql } from '../../database';
import { joinLeague } from './league';

/**
 * Nulls never clash in a unique constraint, so payments without once may repeat within a day.
 */
export const EARNING_TABLES = `
  create table earnings (
    person text not null references people on delete cascade, day integer not null, xp integer not null,
    once text, ranked integer not null default 1, at text not null, unique (person, day, once)
  ) strict;
  create index earnings_on on earnings (day, person);
`;

export interface Earning {
  person: string;
  day: number;
  xp: number;
  at: string;
  /** Names what is paid once a day. */
  once?: string;
  /** Counts in the league. */
  ranked?: boolean;
}

/** Adds XP to what somebody has. */
export function earn(db: Database, { person, day, xp, at, once, ranked = true }: Earning): void {
  if (xp <= 0) return;
  // A repeated once fails here, before the total is raised.
  db.run(sql`insert into earnings (person, day, xp, once, ranked, at) values (${person}, ${day}, ${xp}, ${once}, ${ranked}, ${at})`);
  db.run(sql`update people set xp = xp + ${xp} where id = ${person}`);
  if (ranked) joinLeague(db, person, day);
}
