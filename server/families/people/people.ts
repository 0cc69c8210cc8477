import type { Context } from 'hono';
import { DAY_MS } from '@/core/time';
import { USERNAME_HOLD_DAYS } from '@/profile/edit/nameLimits';
import { levelFor } from '@/ui/tokens';
import { type Database, type Sql, sql } from '../../database';
import { absolute } from '../../media/media';
import { notFound } from '../../refusal';

export interface Person {
  id: string;
  username: string;
  display_name: string | null;
  avatar_url: string | null;
  cover_url: string | null;
  bio: string | null;
  city: string | null;
  state: string | null;
  show_city: number;
  college: string | null;
  birth_date: string | null;
  gender: string | null;
  languages: string;
  roast_tags: string;
  meme_vibe: string;
  verified: number;
  xp: number;
  joined: string;
  deletion_at: string | null;
}

/**
 * `friends` names every friendship from both sides, without friends who are leaving; `walls` every pair that must not
 * meet. A `masked` request went to an alias: until it is accepted, nothing may tell its asker whose alias that is.
 */
const TABLES = `
  create table people (
    id text primary key references accounts on delete cascade, username text not null unique collate nocase,
    display_name text, avatar_url text, cover_url text, bio text, city text, state text, show_city integer not null default 0,
    college text, birth_date text, gender text, languages text not null default '[]', roast_tags text not null default '[]',
    meme_vibe text not null default '[]', verified integer not null default 0, xp integer not null default 0,
    joined text not null, deletion_at text
  ) strict;
  create index people_leaving on people (deletion_at) where deletion_at is not null;
  create trigger new_person after insert on accounts begin
    insert into people (id, username, display_name, joined)
    values (new.id, 'roaster_' || substr(replace(new.id, '-', ''), 1, 12), substr(json_extract(new.metadata, '$.full_name'), 1, 40), new.created_at);
  end;
  create table name_changes (
    person text not null references people on delete cascade, name text not null, old text not null collate nocase, at text not null
  ) strict;
  create index name_changes_old on name_changes (old);
  create table friendships (
    asker text not null references people on delete cascade, asked text not null references people on delete cascade,
    at text not null, accepted_at text, masked integer not null default 0, primary key (asker, asked)
  ) strict;
  create index friendships_asked on friendships (asked);
  create view friends as
    select * from (
      select asker as person, asked as friend, accepted_at as since from friendships where accepted_at is not null
      union all select asked, asker, accepted_at from friendships where accepted_at is not null
    ) where friend not in (select id from people where deletion_at is not null);
  create table blocks (
    person text not null references people on delete cascade, blocked text not null references people on delete cascade,
    at text not null, primary key (person, blocked)
  ) strict;
  create index blocks_blocked on blocks (blocked);
  create view walls as select person, blocked as other from blocks union select blocked, person from blocks;
  create table reports (
    id integer primary key, person text references people on delete set null, subject text not null,
    subject_id text not null, reason text not null, at text not null
  ) strict;
`;

export const peopleTables = (db: Database) => db.tables(TABLES);

/** The days of grace are over: the account goes, and by the tables' references all that was theirs or names them. */
export const removeDeleted = (db: Database) =>
  db.run(sql`delete from accounts where id in (select id from people where deletion_at < ${new Date().toISOString()})`);

/** Everybody that this person may come across. */
export const reachable = (asker: string, column: Sql): Sql =>
  sql`(${column} not in (select other from walls where person = ${asker})
    and ${column} not in (select id from people where deletion_at is not null))`;

/** Whoever is still signing up has no name yet, and can't be found. */
export const hasName = sql`instr(username, 'roaster_') <> 1`;

export const personById = (db: Database, id: string) => db.get<Person>(sql`select * from people where id = ${id}`);

/** By user name, id or the name of a few days ago; whoever has blocked the asker is not there. */
export function findPerson(db: Database, asker: string, name: string): Person {
  const heldSince = new Date(Date.now() - USERNAME_HOLD_DAYS * DAY_MS).toISOString();
  const person = db.get<Person>(sql`select * from people where (username = ${name} or id = ${name.toLowerCase()}
      or id in (select person from name_changes where name = 'username' and old = ${name} and at > ${heldSince}))
    and (deletion_at is null or id = ${asker})
    and id not in (select person from blocks where blocked = ${asker})`);
  if (!person) throw notFound('That person');
  return person;
}

export type Friendship = 'friends' | 'pending_in' | 'pending_out' | 'blocked' | 'none';

/** Whoever is leaving is nobody's friend. */
export function friendshipOf(db: Database, me: string, other: string): Friendship {
  if (db.get(sql`select 1 from walls where person = ${me} and other = ${other}`)) return 'blocked';
  const row = db.get<{ asker: string; accepted_at: string | null; masked: number }>(sql`select asker, accepted_at, masked from friendships
    where ((asker = ${me} and asked = ${other}) or (asker = ${other} and asked = ${me})) and ${reachable(me, sql`${other}`)}`);
  if (!row) return 'none';
  if (row.accepted_at) return 'friends';
  if (row.asker !== me) return 'pending_in';
  return row.masked ? 'none' : 'pending_out';
}

/** Asks somebody by name. False when they have been asked already, if only under an alias, and need no other notice. */
export function askOpenly(db: Database, me: string, other: string, at: string): boolean {
  const isNew = db.run(sql`insert or ignore into friendships (asker, asked, at) values (${me}, ${other}, ${at})`) > 0;
  db.run(sql`update friendships set masked = 0 where asker = ${me} and asked = ${other}`);
  return isNew;
}

/** What lists show of a person. */
export const toCard = (c: Context, person: Pick<Person, 'id' | 'username' | 'avatar_url' | 'verified'>) => ({
  id: person.id,
  username: person.username,
  avatar_url: absolute(c, person.avatar_url),
  verified: person.verified === 1,
});

export const levelOf = (person: Pick<Person, 'xp'>) => levelFor(person.xp).level;

export function report(db: Database, at: string, person: string, subject: string, subjectId: string, reason: string): void {
  db.run(sql`insert into reports (person, subject, subject_id, reason, at) values (${person}, ${subject}, ${subjectId}, ${reason}, ${at})`);
}
