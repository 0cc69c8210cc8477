/*
 * Keeps people's choices as JSON objects in `preferences`, one row per person and group name, and
 * serves them over REST. Reads go through `readPreference`, which gives an empty object where
 * there is no row, so defaults are merged in while reading. Writes replace the whole row, so a
 * handler that changes one key first merges it with what already holds. Push tokens have a table
 * of their own, keyed by token and not by person.
 */
import { DEFAULT_PRIVACY_PREFS } from '@/core/people/privacyPrefs';
import {
  myDmSettingsPath,
  myPrivacyPath,
  myRoastMatchPath,
  myShopPrivacyPath,
} from '@/core/rest/routes';
import { pushOpenedPath, pushPrefsPath, pushRegisterPath, pushUnregisterPath } from '@/core/push/pushRoutes';
import { cleanPushPrefs } from '@/settings/push/pushPrefs';
import { whatsAppOptInPath } from '@/settings/whatsapp/whatsAppRoutes';
import { type Database, sql } from '../database';
import { readInput } from '../input';
import { badInput } from '../refusal';
import { asker, type Services } from '../services';

/**
 * One person may have several push tokens, but a token belongs to one person at a time, since it
 * is the primary key.
 */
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
  privacy: DEFAULT_PRIVACY_PREFS,
  roastMatch: { visible: true },
  shop: { sharePurchases: false },
  dm: { showLastSeen: true },
};

function readPreference(db: Database, person: string, name: string): object {
  const row = db.get<{ value: string }>(sql`select value from preferences where person = ${person} and name = ${name}`);
  return row ? (JSON.parse(row.value) as object) : {};
}

const savePreference = (db: Database, person: string, name: string, value: object) =>
  db.run(sql`insert or replace into preferences values (${person}, ${name}, ${JSON.stringify(value)})`);

/**
 * Stored keys are spread last and so win over the defaults: `{ sharePurchases: true }` in the row
 * beats the `false` in `SWITCHES`, while a key missing from the row keeps its default.
 */
export const switchesOf = <Name extends keyof typeof SWITCHES>(db: Database, person: string, name: Name) =>
  ({ ...SWITCHES[name], ...readPreference(db, person, name) }) as (typeof SWITCHES)[Name];

export const pushPrefsOf = (db: Database, person: string) => cleanPushPrefs(readPreference(db, person, 'push'));

/** An Indian mobile number as people read it, however it was typed. */
function readMobile(typed: string): string {
  // Spaces go first, then +91, 91 or 0 may lead, and ten digits starting with 6 to 9 must remain:
  // `098765 43210` becomes `+91 98765 43210`. Ten digits that themselves begin with 91 still
  // match, as the prefix is optional. Without a match `start` stays undefined.
  const [, start, rest] = /^(?:\+?91|0)?([6-9]\d{4})(\d{5})$/.exec(typed.replace(/\s/g, '')) ?? [];
  if (!start) throw badInput('Enter a 10-digit Indian mobile number.');
  return `+91 ${start} ${rest}`;
}

export function settings({ app, db, now }: Services): void {
  db.tables(TABLES);

  // `more` goes into both answers but is not stored.
  function switches(path: string, name: keyof typeof SWITCHES, more: object = {}): void {
    app.get(path, (c) => c.json({ ...more, ...switchesOf(db, asker(c), name) }));
    app.patch(path, async (c) => {
      const input = await readInput(c);
      // Goes through the known names and not through the body, so unknown keys are dropped, and a
      // body with nothing else is refused.
      const changed = Object.keys(SWITCHES[name]).filter((key) => input.has(key));
      if (!changed.length) throw badInput('Nothing to change.');
      const chosen = Object.fromEntries(changed.map((key) => [key, input.flag(key)]));
      // The row is replaced as a whole, so the untouched switches have to be written again along
      // with the chosen ones. This also stores their defaults: from then on a new default in
      // `SWITCHES` no longer reaches this person.
      savePreference(db, asker(c), name, { ...switchesOf(db, asker(c), name), ...chosen });
      return c.json({ ...more, ...switchesOf(db, asker(c), name) });
    });
  }
  switches(myPrivacyPath.pattern, 'privacy');
  switches(myRoastMatchPath.pattern, 'roastMatch');
  switches(myShopPrivacyPath.pattern, 'shop', { available: true });
  switches(myDmSettingsPath.pattern, 'dm');

  app.get(pushPrefsPath.pattern, (c) => c.json({ prefs: pushPrefsOf(db, asker(c)) }));
  app.put(pushPrefsPath.pattern, async (c) => {
    const sent = (await readInput(c)).raw('prefs');
    // `typeof null` is 'object' too, hence the second check.
    if (typeof sent !== 'object' || sent === null) throw badInput('"prefs" is missing.');
    savePreference(db, asker(c), 'push', cleanPushPrefs(sent));
    return c.json({ prefs: pushPrefsOf(db, asker(c)) });
  });

  const whatsApp = (person: string) => {
    // The stored phone alone tells whether somebody opted in. The empty object that the delete
    // route saves reads as null, just like a missing row.
    const { phone = null } = readPreference(db, person, 'whatsapp') as { phone?: string | null };
    return { optedIn: phone !== null, phone, available: true };
  };
  app.get(whatsAppOptInPath.pattern, (c) => c.json(whatsApp(asker(c))));
  app.post(whatsAppOptInPath.pattern, async (c) => {
    const input = await readInput(c);
    if (input.raw('consent') !== true) throw badInput('Updates need your consent.');
    savePreference(db, asker(c), 'whatsapp', { phone: readMobile(input.text('phone', { max: 16 })) });
    return c.json(whatsApp(asker(c)));
  });
  app.delete(whatsAppOptInPath.pattern, (c) => {
    savePreference(db, asker(c), 'whatsapp', {});
    return c.json(whatsApp(asker(c)));
  });

  app.post(pushRegisterPath.pattern, async (c) => {
    const input = await readInput(c);
    const details = Object.fromEntries(['platform', 'appVersion', 'locale', 'tz'].map((name) => [name, input.text(name, { max: 80 })]));
    // A token that is already registered moves to whoever registers it now, because its old row is
    // replaced.
    db.run(sql`insert or replace into push_tokens
      values (${input.text('token', { min: 1, max: 4096 })}, ${asker(c)}, ${JSON.stringify(details)}, ${now()})`);
    return c.json({});
  });
  app.post(pushUnregisterPath.pattern, async (c) => {
    // Whoever has the phone has its token, also when it still rings for somebody who signed out there without a line.
    db.run(sql`delete from push_tokens where token = ${(await readInput(c)).text('token', { max: 4096 })}`);
    return c.json({});
  });
  app.post(pushOpenedPath.pattern, async (c) => {
    (await readInput(c)).id('cid');
    return c.json({});
  });
}
