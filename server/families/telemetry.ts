/*
 * Stores each crash report as JSON and trims the table right after the insert, so that it can't
 * grow without end.
 */
import { crashPath } from '@/core/telemetry/telemetryRoutes';
import { sql } from '../database';
import { readInput } from '../input';
import type { Services } from '../services';

const KEPT = 500;

const TABLES = `
  create table crashes (id integer primary key, report text not null, at text not null) strict;
`;

/** The app's own reports, sent without a token since a crash may come before the sign-in. */
export function telemetry({ app, db, now, log }: Services): void {
  db.tables(TABLES);

  app.post(crashPath.pattern, async (c) => {
    const input = await readInput(c);
    const names = ['message', 'stack', 'source', 'screen', 'platform', 'osVersion', 'appVersion', 'at'];
    // A field that isn't sent becomes an empty text, while one over 8000 characters refuses the
    // whole report.
    const report = Object.fromEntries(names.map((name) => [name, input.text(name, { max: 8000 })]));
    db.run(sql`insert into crashes (report, at) values (${JSON.stringify(report)}, ${now()})`);
    // With 1200 as the highest id, rows up to 700 go and 500 stay. While the highest id is 500 or
    // less, nothing matches.
    db.run(sql`delete from crashes where id <= (select max(id) from crashes) - ${KEPT}`);
    log(`The app reports [${report.source}] ${report.message}`);
    return c.json({});
  });
}
