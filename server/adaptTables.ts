import { DatabaseSync } from 'node:sqlite';

interface Part {
  type: string;
  name: string;
  sql: string;
}

/** Tables first, since the others read them. */
const partsOf = (db: DatabaseSync): Part[] =>
  db.prepare("select type, name, sql from sqlite_master where sql is not null and name not like 'sqlite_%' order by type <> 'table', rowid").all() as unknown as Part[];

const columnsOf = (db: DatabaseSync, table: string) =>
  db.prepare('select name from pragma_table_info(?)').all(table).map(({ name }) => `"${String(name)}"`);

/** Copies what an old table and its new form have in common, and puts the new one in its place. */
function rebuild(db: DatabaseSync, { name, sql }: Part): void {
  const fresh = `fresh_${name}`;
  const old = new Set(columnsOf(db, name));
  db.exec(sql.replace(name, fresh));
  const shared = columnsOf(db, fresh).filter((column) => old.has(column)).join(', ');
  if (shared) db.exec(`insert into ${fresh} (${shared}) select ${shared} from ${name}`);
  db.exec(`drop table ${name}; alter table ${fresh} rename to ${name}`);
}

/** Brings the tables of a file up to `schema` with the rows that it holds; false, and nothing changed, where they don't fit. */
export function adapt(db: DatabaseSync, schema: string, version: number): boolean {
  const wanted = new DatabaseSync(':memory:');
  wanted.exec(schema);
  const parts = partsOf(wanted);
  wanted.close();
  db.exec('pragma foreign_keys = off; begin');
  try {
    // A view or trigger that names a table keeps it from being renamed.
    for (const { type, name } of partsOf(db)) if (type !== 'table') db.exec(`drop ${type} if exists ${name}`);
    const held = new Map(partsOf(db).map(({ name, sql }) => [name, sql]));
    for (const part of parts) {
      if (!held.has(part.name)) db.exec(part.sql);
      else if (held.get(part.name) !== part.sql) rebuild(db, part);
    }
    if (db.prepare('pragma foreign_key_check').get()) throw new Error('rows point nowhere');
    db.exec(`pragma user_version = ${version}; commit`);
    return true;
  } catch {
    db.exec('rollback');
    return false;
  }
}
