import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, renameSync } from 'node:fs';
import path from 'node:path';
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';
import { searchForm } from '@/core/searchForm';
import { adapt } from './adaptTables';

type Value = SQLInputValue | boolean | undefined | readonly SQLInputValue[] | Sql;

export class Sql {
  constructor(
    readonly text: string,
    readonly values: SQLInputValue[],
  ) {}
}

/** A piece of a query. Whatever is inserted gets bound, never read as SQL; pieces nest and lists become `?, ?`. */
export function sql(texts: TemplateStringsArray, ...inserted: Value[]): Sql {
  let text = texts[0]!;
  const values: SQLInputValue[] = [];
  inserted.forEach((value, i) => {
    if (value instanceof Sql) {
      text += value.text;
      values.push(...value.values);
    } else if (Array.isArray(value)) {
      text += value.map(() => '?').join(', ');
      values.push(...value);
    } else {
      text += '?';
      values.push(typeof value === 'boolean' ? Number(value) : ((value as SQLInputValue | undefined) ?? null));
    }
    text += texts[i + 1]!;
  });
  return new Sql(text, values);
}

/** Whether each typed word is there, in whatever order. */
function holdsWords(text: string, typed: string): boolean {
  const searched = searchForm(text);
  return searchForm(typed).split(/\s+/).every((word) => searched.includes(word));
}

/** One SQLite file, or a database in memory, where `holds(text, typed)` searches. Families name their tables first; `open` makes them. */
export class Database {
  private connection: DatabaseSync | undefined;
  private readonly statements = new Map<string, StatementSync>();
  private schema = '';

  constructor(private readonly file: string | null) {}

  tables(schema: string): void {
    this.schema += schema;
  }

  /** A file from before keeps its rows under today's tables; where they don't fit, it is put aside, not lost. */
  open(): void {
    const version = createHash('sha256').update(this.schema).digest().readInt32BE();
    if (this.file) mkdirSync(path.dirname(this.file), { recursive: true });
    let isNew = !this.file || !existsSync(this.file);
    let connection = new DatabaseSync(this.file ?? ':memory:');
    if (!isNew && connection.prepare('pragma user_version').get()?.user_version !== version && !adapt(connection, this.schema, version)) {
      connection.close();
      for (const end of ['', '-wal', '-shm']) {
        if (existsSync(this.file + end)) renameSync(this.file + end, `${this.file}.old${end}`);
      }
      connection = new DatabaseSync(this.file!);
      isNew = true;
    }
    connection.exec('pragma journal_mode = wal; pragma synchronous = normal; pragma foreign_keys = on;');
    connection.function('holds', { deterministic: true }, (text, typed) => Number(text !== null && holdsWords(String(text), String(typed))));
    if (isNew) connection.exec(`begin; ${this.schema}; pragma user_version = ${version}; commit;`);
    this.connection = connection;
  }

  all<Row>(query: Sql): Row[] {
    return this.prepared(query).all(...query.values) as Row[];
  }

  get<Row>(query: Sql): Row | undefined {
    return this.prepared(query).get(...query.values) as Row | undefined;
  }

  /** The number of rows that changed. */
  run(query: Sql): number {
    return Number(this.prepared(query).run(...query.values).changes);
  }

  /** All of it or nothing; nested calls join the outer one. */
  together<Result>(work: () => Result): Result {
    if (this.connection!.isTransaction) return work();
    this.connection!.exec('begin');
    try {
      const result = work();
      this.connection!.exec('commit');
      return result;
    } catch (error) {
      this.connection!.exec('rollback');
      throw error;
    }
  }

  close(): void {
    this.connection?.close();
  }

  private prepared({ text }: Sql): StatementSync {
    let statement = this.statements.get(text);
    if (!statement) {
      statement = this.connection!.prepare(text);
      this.statements.set(text, statement);
    }
    return statement;
  }
}
