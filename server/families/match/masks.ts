import { randomInt, randomUUID } from 'node:crypto';
import { type Database, sql } from '../../database';
import aliases from '../../town/aliases.json';

/** How `other` appears to `person` until they know each other. `blocked` keeps a blocked stranger a stranger. */
export const MASK_TABLES = `
  create table masks (
    id text primary key, person text not null references people on delete cascade, other text not null references people on delete cascade,
    alias text not null, seed integer not null, blocked integer not null default 0, unique (person, other)
  ) strict;
`;

export interface Mask {
  id: string;
  alias: string;
  seed: number;
}

const TRIES = 50;
const pick = (words: readonly string[]) => words[randomInt(words.length)]!;

/** Drawn by lot for each pair: nothing in it leads back to an account. */
export function maskOf(db: Database, person: string, other: string): Mask {
  const held = db.get<Mask>(sql`select id, alias, seed from masks where person = ${person} and other = ${other}`);
  if (held) return held;
  const taken = new Set(db.all<Mask>(sql`select alias from masks where person = ${person}`).map(({ alias }) => alias));
  let alias = '';
  for (let tries = 0; !alias || (taken.has(alias) && tries < TRIES); tries += 1) alias = `${pick(aliases.first)} ${pick(aliases.second)}`;
  const mask = { id: randomUUID(), alias, seed: randomInt(1, 1_000_000) };
  db.run(sql`insert into masks (id, person, other, alias, seed) values (${mask.id}, ${person}, ${other}, ${alias}, ${mask.seed})`);
  return mask;
}

/** Blocks somebody, who stays under their alias in the list of the blocked unless the two knew each other. */
export function blockPerson(db: Database, me: string, other: string, known: boolean, at: string): void {
  const { id } = maskOf(db, me, other);
  db.together(() => {
    db.run(sql`insert or ignore into blocks values (${me}, ${other}, ${at})`);
    db.run(sql`delete from friendships where (asker = ${me} and asked = ${other}) or (asker = ${other} and asked = ${me})`);
    db.run(sql`update masks set blocked = ${!known} where id = ${id}`);
  });
}
