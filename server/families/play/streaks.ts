import { type Database, sql } from '../../database';
import { indiaDay } from '../../indiaDays';

export const STREAK_TABLES = `
  create table freezes (person text primary key references people on delete cascade, held integer not null) strict;
  create table frozen_days (person text not null references people on delete cascade, day integer not null, primary key (person, day)) strict;
`;

export const addFreeze = (db: Database, person: string, count = 1): void =>
  void db.run(sql`insert into freezes values (${person}, ${count}) on conflict do update set held = held + ${count}`);

interface Day {
  day: number;
  played: number;
}

const daysOf = (db: Database, person: string) =>
  db.all<Day>(sql`select day, max(played) as played from (select day, 1 as played from plays where person = ${person}
    union all select day, 0 from frozen_days where person = ${person}) group by day order by day desc`);

const freezesOf = (db: Database, person: string) => db.get<{ held: number }>(sql`select held from freezes where person = ${person}`)?.held ?? 0;

/** Freezes fill the days that were missed, if there are enough of them for all. A new day's play comes after it, or the gap would be forgotten. */
export function freezeMissed(db: Database, person: string): void {
  const { last } = db.get<{ last: number | null }>(sql`select max(day) as last from (select max(day) as day from plays where person = ${person}
    union all select max(day) from frozen_days where person = ${person})`)!;
  if (last === null) return;
  const missed = indiaDay() - 1 - last;
  if (missed <= 0 || missed > freezesOf(db, person)) return;
  db.together(() => {
    for (let day = last + 1; day <= last + missed; day += 1) db.run(sql`insert into frozen_days values (${person}, ${day})`);
    db.run(sql`update freezes set held = held - ${missed} where person = ${person}`);
  });
}

/** Days played in a row up to today, or up to yesterday while today may still be played. Frozen days bridge, and count nothing. */
export function streakOf(db: Database, person: string) {
  const today = indiaDay();
  freezeMissed(db, person);
  const days = daysOf(db, person);

  const runs: number[] = [];
  days.forEach(({ day, played }, i) => {
    if (days[i - 1]?.day !== day + 1) runs.push(0);
    runs[runs.length - 1]! += played;
  });
  const streak = days[0] && days[0].day >= today - 1 ? runs[0]! : 0;
  const playedToday = days[0]?.day === today;
  const freezes = freezesOf(db, person);
  return { streak, best: Math.max(0, ...runs), freezes, playedToday, atRisk: streak > 0 && !playedToday && freezes === 0 };
}
