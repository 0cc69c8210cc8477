/*
 * Ranks people by experience points and lets a viewer befriend strangers on that ranking without
 * learning who they are. The board route turns ranked rows into entries: open ones for the viewer
 * and friends, masked ones with a handle and alias for the rest. The request route takes such a
 * handle back and finds its player by masking the ranking again. Masks depend on a salt and an
 * alias map held in memory, while a sent request stores its handle and alias in masked_requests,
 * so it can still be found after a restart.
 */
import { createHash, randomBytes } from 'node:crypto';
import { leaderboardPath, leaderboardRequestPath, leaderboardRequestsPath } from '@/core/play/leaderboardRoutes';
import { type Sql, sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { accepted, requested } from '../../noticeCopy';
import { badInput, notFound } from '../../refusal';
import { asker, type Services } from '../../services';
import { friendshipOf, levelOf, type Person, personById, reachable } from './people';
import { indiaDay, indiaMidnight, weekStart } from '../../indiaDays';

const PAGE = 50;
const ALIASES = `
  Momo Samosa Jalebi Chai Pakoda Laddoo Vada Kulfi Idli Dosa Poha Upma Bhatura Paratha Kachori Dhokla Khakhra Chaat Pani-puri Bhel Misal
  Pav-bhaji Frankie Biryani Pulao Khichdi Rajma Chole Kadhi Dal Paneer Kofta Korma Tikka Kebab Naan Roti Kulcha Puri Papad Achar Raita Chutney
  Sambar Rasam Lassi Falooda Sherbet Jaljeera Nimbu Barfi Peda Halwa Kheer Rabdi Rasgulla Gulab Imarti Malpua Ghevar Modak Chikki Gajak
  Sandesh Payasam Murukku Sev Mathri Bhujia Appam Puttu Pongal Uttapam Thepla Undhiyu Litchi Guava Mango Jamun Papaya Chikoo Anar Kaju Badam
  Pista Elaichi Haldi Jeera Tulsi
`
  .trim()
  .split(/\s+/)
  .map((dish) => `Mystery ${dish}`);

/** Friend requests to players of the leaderboard: whoever asked sees an alias until they accept. */
const TABLES = `
  create table masked_requests (
    handle text primary key, asker text not null, asked text not null, alias text not null,
    foreign key (asker, asked) references friendships on delete cascade
  ) strict;
  create index masked_requests_of on masked_requests (asker, asked);
`;

type Player = Person & { points: number; friend: number };

export function leaderboard({ app, db, notify, now }: Services): void {
  db.tables(TABLES);

  // Handles mean something to one viewer only, and nobody can work out whose they are.
  const salt = randomBytes(16).toString('hex');
  // Viewer id to player id to alias. A viewer's map starts from the aliases in masked_requests and
  // fills up as players are masked, so a name stays the same while the process runs.
  const aliases = new Map<string, Map<string, string>>();
  /** No two players of somebody's board go by one name while there are others left. */
  function aliasOf(me: string, player: string, seed: number): string {
    const given =
      aliases.get(me) ??
      new Map(db.all<{ asked: string; alias: string }>(sql`select asked, alias from masked_requests where asker = ${me}`).map(({ asked, alias }) => [asked, alias]));
    aliases.set(me, given);
    const known = given.get(player);
    if (known) return known;
    const taken = new Set(given.values());
    const free = ALIASES.filter((alias) => !taken.has(alias));
    const choice = free.length > 0 ? free : ALIASES;
    // With 3 names free, seed 10 gives index 10 % 3 = 1. Once all names are taken, choice is the
    // full list and names repeat.
    const alias = choice[seed % choice.length]!;
    given.set(player, alias);
    return alias;
  }

  function maskOf(me: string, player: string) {
    const digest = createHash('sha256').update(`${salt} ${me} ${player}`).digest();
    const asked = db.get<{ handle: string; alias: string }>(sql`select handle, alias from masked_requests where asker = ${me} and asked = ${player}`);
    const seed = digest.readUInt16BE();
    const status = asked ? 'requested' : 'none';
    // A stored request is spread over the fresh digest and alias. After a restart the new salt
    // gives another digest, yet the handle the viewer already holds still matches.
    return { handle: digest.toString('base64url'), alias: aliasOf(me, player, seed), ...asked, seed, status };
  }

  function players(me: string, scope: string, period: string): Player[] {
    const week = sql`(select coalesce(sum(earnings.xp), 0) from earnings where person = people.id and day >= ${weekStart(indiaDay())})`;
    const points: Sql = period === 'all' ? sql`people.xp` : week;
    const friend = sql`exists (select 1 from friends where person = ${me} and friend = people.id)`;
    // The viewer's own row is kept in any scope, and people without points drop out. The id breaks
    // ties, so the order is the same from page to page while points stand still.
    return db.all<Player>(sql`select * from (select people.*, ${points} as points, ${friend} as friend from people
      where ${reachable(me, sql`people.id`)}) where points > 0 and (id = ${me} or friend or ${scope === 'everyone'})
      order by points desc, id`);
  }

  app.get(leaderboardPath.pattern, (c) => {
    const me = asker(c);
    const { scope = 'friends', period = 'week', cursor } = c.req.query();
    const from = Number(cursor ?? 0);
    if (!Number.isInteger(from) || from < 0) throw badInput('"cursor" is no place on the board.');
    // Ranks are given before the page is cut. With 120 players, cursor 50 shows ranks 51 to 100
    // and next is '100'; cursor 100 shows the last 20 and next is null.
    const ranked = players(me, scope, period).map((player, i) => ({ ...player, rank: i + 1 }));
    const shown = ranked.slice(from, from + PAGE);
    const entries = shown.map((player) => {
      const standing = { rank: player.rank, points: player.points, level: levelOf(player) };
      if (player.id !== me && !player.friend) {
        // A request waiting from this player replaces the mask's 'none' with 'incoming'; false
        // spreads to nothing.
        const incoming = friendshipOf(db, me, player.id) === 'pending_in' && { status: 'incoming' };
        return { kind: 'stranger', ...standing, ...maskOf(me, player.id), ...incoming };
      }
      const own = player.id === me;
      return { kind: own ? 'me' : 'friend', me: own, ...standing, userId: player.id, username: player.username, avatarUrl: absolute(c, player.avatar_url) };
    });
    const mine = ranked.find(({ id }) => id === me);
    return c.json({
      scope,
      period,
      resetsAt: period === 'all' ? null : indiaMidnight(weekStart(indiaDay()) + 7),
      entries,
      me: { rank: mine?.rank ?? null, points: mine?.points ?? 0, level: levelOf(personById(db, me)!), onPage: shown.some(({ id }) => id === me) },
      topPoints: ranked[0]?.points ?? 0,
      next: ranked.length > from + PAGE ? String(from + PAGE) : null,
      total: ranked.length,
    });
  });

  app.post(leaderboardRequestPath.pattern, async (c) => {
    const me = asker(c);
    const handle = (await readInput(c)).text('handle', { min: 1, max: 100 });
    // A digest can't be turned back into an id, so candidates are masked in turn until one
    // matches. The widest board is searched, whatever scope or period the handle was seen in.
    const player = players(me, 'everyone', 'all').find(({ id }) => maskOf(me, id).handle === handle);
    if (!player) throw notFound('That player');
    const friendship = friendshipOf(db, me, player.id);
    if (friendship === 'pending_in') {
      db.run(sql`update friendships set accepted_at = ${now()} where asker = ${player.id} and asked = ${me}`);
      notify(player.id, me, accepted);
    } else if (friendship !== 'friends') {
      // The friendships row goes first because masked_requests refers to it. Where the player was
      // already asked by name, that insert is ignored and asked is 0, so the alias is recorded
      // without a second notice.
      const isNew = db.together(() => {
        const asked = db.run(sql`insert or ignore into friendships (asker, asked, at, masked) values (${me}, ${player.id}, ${now()}, 1)`);
        db.run(sql`insert or ignore into masked_requests values (${handle}, ${me}, ${player.id}, ${maskOf(me, player.id).alias})`);
        return asked > 0;
      });
      if (isNew) notify(player.id, me, requested);
    }
    return c.json({});
  });

  // An accepted request keeps its masked_requests row; the check on accepted_at is what takes it
  // off this list.
  app.get(leaderboardRequestsPath.pattern, (c) => {
    const requests = db.all(sql`select handle, alias, at as sentAt from masked_requests join friendships using (asker, asked)
      where asker = ${asker(c)} and accepted_at is null order by at desc`);
    return c.json({ requests });
  });

  app.delete(leaderboardRequestPath.pattern, async (c) => {
    const handle = (await readInput(c)).text('handle', { min: 1, max: 100 });
    const me = asker(c);
    // For an unknown handle, or one of another viewer, the subquery is null, and asked = null
    // matches no row, which ends in the 404.
    const waiting = sql`asker = ${me} and asked = (select asked from masked_requests where handle = ${handle} and asker = ${me}) and accepted_at is null`;
    if (!db.get(sql`select 1 from friendships where ${waiting}`)) throw notFound('That request');
    db.together(() => {
      // This condition finds the asked person through masked_requests, so it has to run before
      // that row is deleted.
      db.run(sql`delete from friendships where ${waiting} and masked`);
      // What was also asked by name goes on.
      db.run(sql`delete from masked_requests where handle = ${handle}`);
    });
    return c.json({});
  });
}
