import type { Hono } from 'hono';
import { type Database, sql } from './database';
import { asker, type Env } from './services';

const KEPT = 500;

const TABLES = `
  create table repeats (number integer primary key, who text references accounts on delete cascade, request text not null unique, status integer not null, body text not null) strict;
`;

/**
 * A request that is sent again because its answer got lost is carried out once, also when the server restarted in between; the
 * repeat gets the first answer.
 */
export function answerRepeats(app: Hono<Env>, db: Database): void {
  db.tables(TABLES);
  const underWay = new Map<string, Promise<void>>();

  app.use('/v1/*', async (c, next) => {
    const key = c.req.header('x-idempotency-key');
    if (!key) return next();
    const request = `${asker(c)} ${c.req.path} ${key}`;
    while (underWay.has(request)) await underWay.get(request);
    const first = db.get<{ status: number; body: string }>(sql`select status, body from repeats where request = ${request}`);
    if (first) return c.body(first.body, first.status as 200, { 'content-type': 'application/json' });

    const carryOut = async () => {
      await next();
      if (c.res.status >= 400) return;
      const body = await c.res.clone().text();
      db.run(sql`insert into repeats (who, request, status, body) values ((select id from accounts where id = ${asker(c)}), ${request}, ${c.res.status}, ${body})`);
      db.run(sql`delete from repeats where number <= (select max(number) from repeats) - ${KEPT}`);
    };
    const work = carryOut().finally(() => underWay.delete(request));
    underWay.set(request, work);
    await work;
  });
}
