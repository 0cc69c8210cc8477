import {
  myDmSettingsPath,
  myPrivacyPath,
  myRoastMatchPath,
  myShopPrivacyPath,
} from '@/core/rest/routes';
import { pushOpenedPath, pushPrefsPath, pushRegisterPath, pushUnregisterPath } from '@/core/push/pushRoutes';
import { type Database, sql } from '../database';
import { readInput } from '../input';
import { badInput } from '../refusal';
import { asker, type Services } from '../services';

const TABLES = `
  create table preferences (
    person text not null references people on delete cascade, name text not null, value text not null, primary key (person, name)
  ) strict;
  create table push_tokens (
    token text primary key, person text not null references people on delete cascade, details text not null, at text not null
  ) strict;
`;

/** Each group of switches with what holds until somebody touches them. */
const SWITCHES = {
  privacy: { personalisedRecs: true, personalisedAds: false },
  roastMatch: { visible: true },
  shop: { sharePurchases: true },
  dm: { showLastSeen: true },
};

function readPreference(db: Database, person: string, name: string): object {
  const row = db.get<{ value: string }>(sql`select value from preferences where person = ${person} and name = ${name}`);
  return row ? (JSON.parse(row.value) as object) : {};
}

const savePreference = (db: Database, person: string, name: string, value: object) =>
  db.run(sql`insert or replace into preferences values (${person}, ${name}, ${JSON.stringify(value)})`);

export const switchesOf = <Name extends keyof typeof SWITCHES>(db: Database, person: string, name: Name) =>
  ({ ...SWITCHES[name], ...readPreference(db, person, name) }) as (typeof SWITCHES)[Name];

export function settings({ app, db, now }: Services): void {
  db.tables(TABLES);

  function switches(path: string, name: keyof typeof SWITCHES, more: object = {}): void {
    app.get(path, (c) => c.json({ ...more, ...switchesOf(db, asker(c), name) }));
    app.patch(path, async (c) => {
      const input = await readInput(c);
      const changed = Object.keys(SWITCHES[name]).filter((key) => input.has(key));
      if (!changed.length) throw badInput('Nothing to change.');
      const chosen = Object.fromEntries(changed.map((key) => [key, input.flag(key)]));
      savePreference(db, asker(c), name, { ...switchesOf(db, asker(c), name), ...chosen });
      return c.json({ ...more, ...switchesOf(db, asker(c), name) });
    });
  }
  switches(myPrivacyPath.pattern, 'privacy');
  switches(myRoastMatchPath.pattern, 'roastMatch');
  switches(myShopPrivacyPath.pattern, 'shop', { available: true });
  switches(myDmSettingsPath.pattern, 'dm');

  app.get(pushPrefsPath.pattern, (c) => c.json({ prefs: readPreference(db, asker(c), 'push') }));
  app.put(pushPrefsPath.pattern, async (c) => {
    const prefs = (await readInput(c)).raw('prefs');
    if (typeof prefs !== 'object' || prefs === null || JSON.stringify(prefs).length > 4000) throw badInput('"prefs" is missing.');
    savePreference(db, asker(c), 'push', prefs);
    return c.json({ prefs });
  });

  app.post(pushRegisterPath.pattern, async (c) => {
    const input = await readInput(c);
    const details = Object.fromEntries(['platform', 'appVersion', 'locale', 'tz'].map((name) => [name, input.text(name, { max: 80 })]));
    db.run(sql`insert or replace into push_tokens
      values (${input.text('token', { min: 1, max: 4096 })}, ${asker(c)}, ${JSON.stringify(details)}, ${now()})`);
    return c.json({});
  });
  app.post(pushUnregisterPath.pattern, async (c) => {
    db.run(sql`delete from push_tokens where token = ${(await readInput(c)).text('token', { max: 4096 })} and person = ${asker(c)}`);
    return c.json({});
  });
  app.post(pushOpenedPath.pattern, async (c) => {
    (await readInput(c)).id('cid');
    return c.json({});
  });
}
