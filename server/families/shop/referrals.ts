/*
 * Gives each person an invitation code and records who came by whose invitation. A claim finds the
 * inviter by code or username, refuses one's own invitation and older accounts, and then inserts
 * one row. That row's `review` flag decides whether it counts as qualified or as held back when
 * the inviter asks.
 */
import { createHash } from 'node:crypto';
import { claimReferralPath, myReferralPath } from '@/core/rest/routes';
import { DAY_MS } from '@/core/time';
import { type Database, sql } from '../../database';
import { type Input, readInput } from '../../input';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import type { Person } from '../people/people';

/** Somebody comes by one invitation only. `review` holds those back whose phone brought somebody before. */
const TABLES = `
  create table referrals (
    person text primary key references people on delete cascade, inviter text not null references people on delete cascade,
    device text, review integer not null, at text not null
  ) strict;
  create index referrals_of on referrals (inviter);
`;

/**
 * The 32 characters leave out I, O, 0 and 1. Since 256 is a multiple of 32, `byte % 32` favours
 * none of them; byte 33 gives index 1, a B. Codes are not stored, so changing or reordering the
 * letters changes the codes people have already passed on.
 */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const NEW_FOR_DAYS = 7;

/** The same person always has the same code. */
const codeOf = (person: string) => [...createHash('sha256').update(person).digest().subarray(0, 7)].map((byte) => LETTERS[byte % LETTERS.length]).join('');

/**
 * Leaves out the referrals that are held back for review.
 */
export const friendsWhoJoined = (db: Database, inviter: string): number =>
  db.get<{ n: number }>(sql`select count(*) as n from referrals where inviter = ${inviter} and review = 0`)!.n;

export function referrals({ app, db, now }: Services): void {
  db.tables(TABLES);

  // Codes exist nowhere in the database, so they are computed person by person until one matches.
  // If both are sent, the code decides and `ref` is ignored. Usernames match in any case, codes
  // exactly; accounts with a deletion date are left out.
  function inviterOf(input: Input): Person {
    const people = db.all<Person>(sql`select * from people where deletion_at is null`);
    const [code, ref] = [input.text('code', { max: 10 }), input.text('ref', { max: 30 })];
    if (!code && !ref) throw badInput('Whose invitation is it?');
    const inviter = people.find(({ id, username }) => (code ? codeOf(id) === code : username.toLowerCase() === ref.toLowerCase()));
    if (!inviter) throw notFound('That invitation');
    return inviter;
  }

  app.get(myReferralPath.pattern, (c) => {
    const me = asker(c);
    const code = codeOf(me);
    const { review } = db.get<{ review: number }>(sql`select count(*) as review from referrals where inviter = ${me} and review = 1`)!;
    return c.json({
      code,
      link: '',
      deepLink: `quipzy://ref/${code}`,
      pending: 0,
      qualified: friendsWhoJoined(db, me),
      in_review: review,
      claimed: !!db.get(sql`select 1 from referrals where person = ${me}`),
      howItWorks: 'Counts once your friend has joined with your code and verified their email.',
    });
  });

  app.post(claimReferralPath.pattern, async (c) => {
    const [me, input] = [asker(c), await readInput(c)];
    const inviter = inviterOf(input);
    if (inviter.id === me) throw new Refusal(409, 'own_code', 'That is your own invitation.');
    const { joined } = db.get<Person>(sql`select * from people where id = ${me}`)!;
    // An account that joined eight days ago is refused, one from six days ago is not.
    if (Date.parse(joined) < Date.now() - NEW_FOR_DAYS * DAY_MS) throw new Refusal(409, 'not_new', 'Invitations are for new accounts.');
    const device = input.text('deviceId', { max: 24 }) || null;
    // A device seen in an earlier claim does not refuse this one, it marks it for review. Without
    // a device id nothing is compared.
    const known = !!device && !!db.get(sql`select 1 from referrals where device = ${device}`);
    // `person` is the primary key, so a second claim inserts nothing, and the zero count becomes
    // the refusal below.
    const counted = db.run(sql`insert or ignore into referrals values (${me}, ${inviter.id}, ${device}, ${known}, ${now()})`);
    if (!counted) throw new Refusal(409, 'claimed', 'You came by another invitation.');
    return c.json({ inviter: inviter.username, in_review: known });
  });
}
