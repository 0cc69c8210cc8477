/*
 * Runs prize drops with one free entry per person and India day, plus entries from paid shop
 * tickets and a bonus for friends who joined. No totals are stored: `entriesOf` counts them anew
 * from `drop_entries` and `orders`, for the list as well as for the draw. There is no timer
 * either; asking for the list draws the drops that have ended. Times are compared as text, so they
 * must all have the form that `toISOString` gives.
 */
import { randomInt } from 'node:crypto';
import { dropEnterPath, dropsPath } from '@/core/rest/routes';
import { type Database, sql } from '../../database';
import { absolute } from '../../media/media';
import { notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { indiaDay } from '../../indiaDays';
import { friendsWhoJoined } from './referrals';

/** A `day` has one free entry. */
const TABLES = `
  create table drops (
    id text primary key, title text not null, prize text not null, image text, starts_at text not null, ends_at text not null,
    most integer not null, bonus_cap integer not null, winner text references people on delete set null, drawn_at text
  ) strict;
  create table drop_entries (
    drop_id text not null references drops on delete cascade, person text not null references people on delete cascade,
    day integer not null, primary key (drop_id, person, day)
  ) strict;
`;

const RULES =
  'One free entry a day for every account. Every ticket that comes with something from the shop is one more entry in the drop that closes next. No purchase necessary. The winner is drawn at random from all entries.';

/**
 * `most` limits a person's entries altogether, `bonus_cap` just the part that friends add.
 * `winner` can be null after the draw, when nobody had entered or the account is gone, so
 * `drawn_at` is what tells that a drop was drawn.
 */
interface DropRow {
  id: string;
  title: string;
  prize: string;
  image: string | null;
  starts_at: string;
  ends_at: string;
  most: number;
  bonus_cap: number;
  winner: string | null;
  drawn_at: string | null;
}

/** A ticket counts for the drop that closes next after its purchase: from when the one before has closed. */
const since = (db: Database, ends: string): string => db.get<{ at: string | null }>(sql`select max(ends_at) as at from drops where ends_at < ${ends}`)!.at ?? '';

/** Tickets that no drop has used yet. */
export const ticketsInPlay = (db: Database, person: string): number =>
  db.get<{ n: number }>(sql`select coalesce(sum(tickets), 0) as n from orders
    where buyer = ${person} and status = 'paid' and settled_at > ${since(db, new Date().toISOString())}`)!.n;

/** The one that a ticket bought now counts for, if it is open. */
export function openDrop(db: Database): { id: string; title: string; endsAt: string } | null {
  const now = new Date().toISOString();
  // The next drop to close is picked first and only then checked for having started. If it has
  // not, the answer is null even while a later-closing drop is open, because a ticket bought now
  // would not count for that one.
  const next = db.get<DropRow>(sql`select * from drops where ends_at > ${now} order by ends_at limit 1`);
  return next && next.starts_at <= now ? { id: next.id, title: next.title, endsAt: next.ends_at } : null;
}

/** How often each person is in the draw. */
function entriesOf(db: Database, drop: DropRow) {
  const free = db.all<{ person: string; n: number }>(sql`select person, count(*) as n from drop_entries where drop_id = ${drop.id} group by person`);
  // The window leaves out the previous end and includes this one, so a ticket settled exactly at
  // an end belongs to the drop that closes then, and not to the following one as well.
  const bought = db.all<{ person: string; n: number }>(sql`select buyer as person, sum(tickets) as n from orders
    where buyer is not null and status = 'paid' and tickets > 0 and settled_at > ${since(db, drop.ends_at)} and settled_at <= ${drop.ends_at} group by buyer`);
  const base = new Map<string, number>();
  for (const { person, n } of [...free, ...bought]) base.set(person, (base.get(person) ?? 0) + n);
  return new Map(
    [...base].map(([person, own]) => {
      const friends = friendsWhoJoined(db, person);
      // Friends multiply a person's own entries, up to the cap and the room left. With `most` 10,
      // `bonus_cap` 5 and 2 friends, 4 own entries give 8, cut to 5, so 4 + 5. With 8 own entries
      // there is room for 2, so 8 + 2. With 12 the base is cut to 10 and `Math.max` keeps the
      // bonus at 0. Friends bring nothing to somebody without own entries, who is not in the map.
      const bonus = Math.min(drop.bonus_cap, own * friends);
      return [person, { base: Math.min(own, drop.most), bonus: Math.min(bonus, Math.max(0, drop.most - own)), friends }];
    }),
  );
}

const sum = (entries: Iterable<{ base: number; bonus: number }>) => [...entries].reduce((all, { base, bonus }) => all + base + bonus, 0);

/** Free daily entries into a draw for a prize. */
export function drops({ app, db, notify, now }: Services): void {
  db.tables(TABLES);

  /** Whoever looks first after the end has the winner drawn. */
  function draw(drop: DropRow): DropRow {
    if (drop.drawn_at || drop.ends_at > new Date().toISOString()) return drop;
    const entries = entriesOf(db, drop);
    // Picks a number from 0 to the total minus 1, and the next line takes off each person's
    // entries until it falls below zero, so the chances follow the entries. With 3, 2 and 5
    // entries and ticket 3, the first leaves 0 and the second -2, so the second wins.
    // `randomInt(0)` would throw, hence the check; with no entries `find` gives no winner.
    let ticket = sum(entries.values()) > 0 ? randomInt(sum(entries.values())) : 0;
    const winner = [...entries].find(([, { base, bonus }]) => (ticket -= base + bonus) < 0)?.[0] ?? null;
    const drawn_at = now();
    // `drawn_at` is set even without a winner, or an empty drop would be drawn again on each
    // visit.
    db.run(sql`update drops set winner = ${winner}, drawn_at = ${drawn_at} where id = ${drop.id}`);
    if (winner) notify(winner, null, () => ({ category: 'drops', title: 'You won!', body: `${drop.title}: ${drop.prize}. It is yours.`, link: '/shop' }));
    return { ...drop, winner, drawn_at };
  }

  app.get(dropsPath.pattern, (c) => {
    const me = asker(c);
    // Draws before the answer is built, so a drop that has just ended already shows its winner
    // here.
    const rows = db.all<DropRow>(sql`select * from drops order by starts_at desc`).map(draw);
    return c.json({
      rules: RULES,
      drops: rows.map((drop) => {
        const entries = entriesOf(db, drop);
        // Without own entries `my_referrals` is 0 too, however many friends have joined.
        const mine = entries.get(me) ?? { base: 0, bonus: 0, friends: 0 };
        const total = sum(entries.values());
        return {
          id: drop.id,
          title: drop.title,
          prize_description: drop.prize,
          image_url: absolute(c, drop.image),
          starts_at: drop.starts_at,
          ends_at: drop.ends_at,
          status: drop.drawn_at ? 'drawn' : drop.starts_at > new Date().toISOString() ? 'upcoming' : 'live',
          max_entries_per_user: drop.most,
          referral_bonus_cap: drop.bonus_cap,
          entered_today: !!db.get(sql`select 1 from drop_entries where drop_id = ${drop.id} and person = ${me} and day = ${indiaDay()}`),
          i_won: drop.winner === me,
          winner_username: drop.winner && db.get<{ username: string }>(sql`select username from people where id = ${drop.winner}`)!.username,
          entrants: entries.size,
          total_entries: total,
          my_entries: mine.base + mine.bonus,
          my_base: mine.base,
          my_bonus: mine.bonus,
          my_referrals: mine.friends,
          odds: total > 0 ? (mine.base + mine.bonus) / total : 0,
        };
      }),
    });
  });

  app.post(dropEnterPath.pattern, (c) => {
    const drop = db.get<DropRow>(sql`select * from drops where id = ${c.req.param('dropId')}`);
    if (!drop) throw notFound('That drop');
    const time = new Date().toISOString();
    if (time < drop.starts_at) throw new Refusal(409, 'not_open', 'This drop has not opened yet.');
    if (time >= drop.ends_at) throw new Refusal(409, 'closed', 'Entries are closed.');
    // The primary key allows one row per drop, person and day. A second one is ignored, and the
    // refusal rests on `db.run` giving a falsy count for it.
    const counted = db.run(sql`insert or ignore into drop_entries values (${drop.id}, ${asker(c)}, ${indiaDay()})`);
    if (!counted) throw new Refusal(409, 'entered', 'You are in for today. Come back tomorrow.');
    return c.json({});
  });
}
