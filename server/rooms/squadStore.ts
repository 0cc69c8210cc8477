import type { SquadActivity, SquadVotes } from '@/games/squad/squadView';
import { HOUR_MS } from '@/core/time';
import { type Database, sql } from '../database';
import { newRoom, type Person, type Room } from './room';

/** All that is stored of a squad. Where its members are now is known from their phones. */
export interface Squad {
  code: string;
  name: string;
  hostId: string;
  members: Person[];
  activity: Omit<SquadActivity, 'playing'> | null;
  /** The match before it. */
  played?: Squad['activity'];
  votes: SquadVotes;
  touched: number;
  /** The call from which its friends have come. */
  call?: string;
}

export const SQUAD_MAX = 8;
/** How long a squad lasts in which nothing happens. */
export const QUIET_MS = 6 * HOUR_MS;

export const SQUAD_TABLES = `
  create table squads (code text primary key, body text not null) strict;
  create table squad_people (person text primary key, code text not null references squads on delete cascade) strict;
  create table squad_rooms (room text primary key, code text not null references squads on delete cascade) strict;
`;

export const expiresAt = ({ touched }: Squad): number => touched + QUIET_MS;

const read = (row: { body: string } | undefined): Squad | null => {
  const squad = row ? (JSON.parse(row.body) as Squad) : null;
  return squad && expiresAt(squad) > Date.now() ? squad : null;
};

export const loadSquad = (db: Database, code: string) => read(db.get(sql`select body from squads where code = ${code}`));
export const squadOf = (db: Database, person: string) =>
  read(db.get(sql`select body from squads join squad_people using (code) where person = ${person}`));
/** The squad that has been in a room. */
export const squadFrom = (db: Database, room: string) => read(db.get(sql`select body from squads join squad_rooms using (code) where room = ${room}`));
/** The newest one: an earlier one was full. */
export const squadFromCall = (db: Database, call: string) =>
  read(db.get(sql`select body from squads where body ->> 'call' = ${call} order by rowid desc limit 1`));

export function quietSquads(db: Database): Squad[] {
  const all = db.all<{ body: string }>(sql`select body from squads`).map(({ body }) => JSON.parse(body) as Squad);
  return all.filter((squad) => expiresAt(squad) <= Date.now());
}

export function saveSquad(db: Database, squad: Squad): void {
  const { code, members, activity } = squad;
  db.together(() => {
    db.run(sql`insert into squads values (${code}, ${JSON.stringify(squad)}) on conflict do update set body = excluded.body`);
    db.run(sql`delete from squad_people where code = ${code}`);
    for (const { id } of members) db.run(sql`insert into squad_people values (${id}, ${code}) on conflict do update set code = excluded.code`);
    if (activity) db.run(sql`insert or ignore into squad_rooms values (${activity.code}, ${code})`);
  });
}

/** Friends see the name and the picture that somebody has now. */
export function renewMember(db: Database, person: Person): void {
  const squad = squadOf(db, person.id);
  if (squad) saveSquad(db, { ...squad, members: squad.members.map((member) => (member.id === person.id ? person : member)) });
}

export function removeSquad(db: Database, code: string): void {
  db.run(sql`delete from squads where code = ${code}`);
}

/** A squad as invites see a room: a door, and who is behind it. */
export function squadDoor(db: Database, code: string): Room | null {
  const squad = loadSquad(db, code);
  return (
    squad && {
      ...newRoom({ code, game: 'squad', hostId: squad.hostId, settings: { name: squad.name }, solo: false }),
      roomSize: SQUAD_MAX,
      seats: squad.members.map((person) => ({ ...person, bot: false, ready: true, awaySince: null })),
      known: squad.members,
    }
  );
}
