import { DAY_MS } from '@/core/time';
import { isFreeNameChange, isFreeUsernameChange, type NameLimits, USERNAME_HOLD_DAYS } from '@/profile/edit/nameLimits';
import { type Database, sql } from '../../database';
import { Refusal } from '../../refusal';
import type { Person } from './people';

const MAX = 2;
const WINDOW_DAYS = 15;
const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString();

/** A limited field of a profile, as its owner's form names it, and its column. */
const COLUMNS = { username: 'username', displayName: 'display_name' } as const;
type Name = keyof typeof COLUMNS;

function limitOf(db: Database, person: string, name: Name) {
  const changes = db.all<{ at: string }>(sql`select at from name_changes
    where person = ${person} and name = ${name} and at > ${daysAgo(WINDOW_DAYS)} order by at desc limit ${MAX}`);
  const remaining = MAX - changes.length;
  const next = remaining > 0 ? null : new Date(Date.parse(changes.at(-1)!.at) + WINDOW_DAYS * DAY_MS).toISOString();
  return { remaining, max: MAX, windowDays: WINDOW_DAYS, nextAvailableAt: next };
}

export const nameLimitsOf = (db: Database, person: string): NameLimits => ({
  username: limitOf(db, person, 'username'),
  displayName: limitOf(db, person, 'displayName'),
});

/** Whether somebody else has the username, or had it until a few days ago. */
export const isTaken = (db: Database, username: string, asker: string): boolean =>
  Boolean(
    db.get(sql`select 1 from people where username = ${username} and id <> ${asker}
      union select 1 from name_changes where name = 'username' and old = ${username} and person <> ${asker}
      and at > ${daysAgo(USERNAME_HOLD_DAYS)}`),
  );

/** Counts the changes of names between two states of a person; refuses one too many. */
export function countNameChanges(db: Database, before: Person, after: Person, at: string): void {
  for (const name of Object.keys(COLUMNS) as Name[]) {
    const old = before[COLUMNS[name]] ?? '';
    const free = name === 'username' ? isFreeUsernameChange(old) : isFreeNameChange(old);
    if (free || old === (after[COLUMNS[name]] ?? '')) continue;
    if (limitOf(db, before.id, name).remaining <= 0) {
      throw new Refusal(409, 'name_limit', `That can change ${MAX} times in ${WINDOW_DAYS} days. Give it a rest for now.`);
    }
    db.run(sql`insert into name_changes values (${before.id}, ${name}, ${old}, ${at})`);
  }
}
