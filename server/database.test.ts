import { existsSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { Database, sql } from './database';

const folder = mkdtempSync(path.join(tmpdir(), 'quipzy-'));
afterAll(() => rmSync(folder, { recursive: true }));

function openWith(tables: string): Database {
  const db = new Database(path.join(folder, 'deep/town.sqlite'));
  db.tables(tables);
  db.open();
  return db;
}

test('a database keeps its rows when tables are added or changed, and is put aside where they no longer fit', () => {
  const notes = 'create table notes (words text) strict;';
  const first = openWith(notes);
  first.run(sql`insert into notes values (${'kal pakka'})`);
  first.close();

  const again = openWith(notes);
  expect(again.all(sql`select * from notes where words in (${['kal pakka', 'x']}) ${sql`and ${true}`}`)).toEqual([{ words: 'kal pakka' }]);
  expect(() => again.together(() => again.run(sql`delete from notes`) && again.run(sql`insert into nowhere values (1)`))).toThrow();
  expect(again.all(sql`select * from notes`)).toHaveLength(1);
  again.close();

  const grown = openWith("create table notes (words text, mood text not null default 'calm') strict; create table more (x); create index by_mood on notes (mood);");
  expect(grown.all(sql`select * from notes, (select count(*) as others from more)`)).toEqual([{ words: 'kal pakka', mood: 'calm', others: 0 }]);
  grown.close();
  expect(existsSync(path.join(folder, 'deep/town.sqlite.old'))).toBe(false);

  const changed = openWith('create table notes (words text, author text not null) strict;');
  expect(changed.all(sql`select * from notes`)).toEqual([]);
  changed.close();
  expect(existsSync(path.join(folder, 'deep/town.sqlite.old'))).toBe(true);
});

test('tables change beneath the views and triggers that read them, and those change too', () => {
  const open = (tables: string) => {
    const db = new Database(path.join(folder, 'views/town.sqlite'));
    db.tables(tables);
    db.open();
    return db;
  };
  const first = open(`create table people (name text) strict; create table hellos (name text) strict; create view loud as select upper(name) as name from people;
    create trigger greet after insert on people begin insert into hellos values (new.name); end;`);
  first.run(sql`insert into people values ('asha')`);
  first.close();

  const later = open(`create table people (name text, city text) strict; create table hellos (name text) strict; create view loud as select name || '!' as name from people;
    create trigger greet after insert on people begin insert into hellos values (new.name || new.city); end;`);
  later.run(sql`insert into people values ('dev', 'Pune')`);
  expect(later.all(sql`select loud.name from loud union all select name from hellos`)).toEqual(['asha!', 'dev!', 'asha', 'devPune'].map((name) => ({ name })));
  later.close();
});
