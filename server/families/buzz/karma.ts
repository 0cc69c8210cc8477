/*
 * Keeps two tables for a Buzz page: each person's run of evening visits, and the points they
 * earned. visit reads the stored run, lets applyEveningVisit work out the next one and writes only
 * when it changed. It then calls earnKarma for that evening.
 */
import { applyEveningVisit, type EveningStreak } from '@/buzz/adda/eveningStreak';
import { type Database, sql } from '../../database';

/** Karma counts once for each deed, whatever is done to it later. */
export const KARMA_TABLES = `
  create table evenings (
    page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    streak integer not null, best integer not null, last_day text not null, top_fan integer not null, primary key (page, person)
  ) strict;
  create table karma (
    page text not null references buzz_pages on delete cascade, person text not null references people on delete cascade,
    deed text not null, points integer not null, at text not null, primary key (page, person, deed)
  ) strict;
`;

const POINTS = { vote: 1, poll: 2, evening: 5, prediction: 10 };

export function earnKarma(db: Database, page: string, person: string, deed: keyof typeof POINTS, of: string): void {
  // Deed and subject together form the key, such as "vote:42". Doing the same again hits the
  // primary key and is ignored, so the first points and time stay.
  db.run(sql`insert or ignore into karma values (${page}, ${person}, ${`${deed}:${of}`}, ${POINTS[deed]}, ${new Date().toISOString()})`);
}

/** Counts the visit while the evening is on. */
export function visit(db: Database, page: string, person: string): EveningStreak | null {
  const row = db.get<Omit<EveningStreak, 'top_fan'> & { top_fan: number }>(sql`
    select streak, best, last_day, top_fan from evenings where page = ${page} and person = ${person}`);
  // SQLite keeps top_fan as 0 or 1, so it is turned back into a boolean.
  const known = row ? { ...row, top_fan: row.top_fan === 1 } : null;
  const { state, changed } = applyEveningVisit(known);
  // Null when the person has no run yet and this visit starts none.
  if (!changed) return known;
  const { streak, best, last_day, top_fan } = state;
  db.run(sql`insert or replace into evenings values (${page}, ${person}, ${streak}, ${best}, ${last_day}, ${top_fan})`);
  earnKarma(db, page, person, 'evening', last_day!);
  return state;
}
