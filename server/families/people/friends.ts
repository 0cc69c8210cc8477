/*
 * Handles friend requests, friendships and blocks between two people. One friendships row covers
 * both stages: it has an asker and an asked person, and it is a request until accepted_at is set.
 * Most routes ask friendshipOf how the two stand and act on its answer. A request can also have
 * gone to an alias, noted in masked_requests, and withdrawing the open one must leave that one
 * alive. Blocking removes the row in either direction.
 */
import {
  friendAcceptPath,
  friendPath,
  friendRequestPath,
  friendsPath,
  myBlockedPath,
  userBlockPath,
  userFriendsPath,
} from '@/core/rest/routes';
import { relationshipsPath } from '@/core/people/relationshipRoutes';
import { sql } from '../../database';
import { accepted, requested } from '../../noticeCopy';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { askOpenly, findPerson, friendshipOf, levelOf, type Person, reachable, toCard } from './people';

const PAGE = 50;

export function friends({ app, db, notify, now }: Services): void {
  app.get(friendsPath.pattern, (c) => {
    const me = asker(c);
    // The iif picks whichever side of the row is not the asker of this request. One's own masked
    // requests stay out of the list until they are accepted. Accepted rows sort by that time, open
    // ones by the time of asking.
    const rows = db.all<Person & { asker: string; accepted_at: string | null }>(sql`
      select people.*, asker, accepted_at from friendships
      join people on people.id = iif(asker = ${me}, asked, asker)
      where (asked = ${me} or (asker = ${me} and (accepted_at is not null or not masked)))
      and ${reachable(me, sql`people.id`)} order by coalesce(accepted_at, at) desc`);
    return c.json({
      friends: rows.map((row) => ({
        ...toCard(c, row),
        status: row.accepted_at ? 'accepted' : 'pending',
        outgoing: !row.accepted_at && row.asker === me,
      })),
    });
  });

  /** Says hi; two who say it to each other are friends. */
  app.post(friendPath.pattern, (c) => {
    const me = asker(c);
    const other = findPerson(db, me, c.req.param('userId')!);
    if (other.id === me) throw badInput('You are already your own best friend.');
    switch (friendshipOf(db, me, other.id)) {
      case 'blocked':
        throw new Refusal(403, 'blocked', 'Unblock them first.');
      case 'none':
        // The notice goes out only if askOpenly reports success.
        if (askOpenly(db, me, other.id, now())) notify(other.id, me, requested);
        return c.json({ status: 'pending' });
      case 'pending_in':
        // Saying hi to somebody who has already asked accepts their request, so no second row is
        // needed.
        db.run(sql`update friendships set accepted_at = ${now()} where asker = ${other.id} and asked = ${me}`);
        notify(other.id, me, accepted);
        return c.json({ status: 'accepted' });
      case 'pending_out':
        // Asking again changes nothing and sends no further notice.
        return c.json({ status: 'pending' });
      case 'friends':
        return c.json({ status: 'accepted' });
    }
  });

  app.post(friendAcceptPath.pattern, (c) => {
    const [me, other] = [asker(c), c.req.param('userId')!];
    // The condition on accepted_at lets only the first acceptance change the row and send a
    // notice. A repeated call finds the two already friends and succeeds; without a request or
    // friendship it ends in "not found".
    const isNew = db.run(sql`update friendships set accepted_at = ${now()} where asker = ${other} and asked = ${me} and accepted_at is null`);
    if (isNew) notify(other, me, accepted);
    else if (friendshipOf(db, me, other) !== 'friends') throw notFound('That request');
    return c.json({ status: 'accepted' });
  });

  function withdraw(me: string, other: string): void {
    // Matches only an unanswered request in this direction, so withdrawing can never end a
    // friendship.
    const request = sql`asker = ${me} and asked = ${other} and accepted_at is null`;
    // What also went to an alias goes on there.
    const goesOn = db.run(sql`update friendships set masked = 1 where ${request} and (asker, asked) in (select asker, asked from masked_requests)`);
    // A request that also went to an alias was just marked as masked, which hides it from the
    // asker's list but keeps it open. Only one without such a counterpart is deleted.
    if (!goesOn) db.run(sql`delete from friendships where ${request}`);
    // Puts the match back to its starting state for the person who withdraws; the other person's
    // row is left alone.
    db.run(sql`update matches set status = 'new' where person = ${me} and other = ${other} and status in ('hi', 'friends')`);
  }

  app.delete(friendRequestPath.pattern, (c) => {
    const [me, other] = [asker(c), c.req.param('userId')!];
    // They were quicker.
    if (friendshipOf(db, me, other) === 'friends') throw new Refusal(409, 'friends', 'They have just said yes. You are friends now.');
    withdraw(me, other);
    return c.json({});
  });

  /** Ends whatever is between the two: a friendship, or a request of either. */
  app.delete(friendPath.pattern, (c) => {
    const [me, other] = [asker(c), c.req.param('userId')!];
    // Deals with one's own open request first. The delete after it takes the other's row in any
    // state but one's own only if accepted, so a request kept alive for an alias survives.
    withdraw(me, other);
    db.run(sql`delete from friendships where (asker = ${other} and asked = ${me})
      or (asker = ${me} and asked = ${other} and accepted_at is not null)`);
    return c.json({});
  });

  app.get(userFriendsPath.pattern, (c) => {
    const me = asker(c);
    const person = findPerson(db, me, c.req.param('user')!);
    // Only the person themselves and their friends may see the list.
    if (person.id !== me && friendshipOf(db, me, person.id) !== 'friends') {
      throw new Refusal(403, 'friends_only', `Only friends see who @${person.username} knows.`);
    }
    // Pages run from the newest friendship backwards. Without a before parameter the tilde stands
    // in, which sorts after any timestamp. A full page of 50 hands out its last time as the next
    // limit, and a shorter one ends the list.
    const rows = db.all<Person & { since: string; mutual: number }>(sql`
      select people.*, since, exists (select 1 from friends mine where mine.person = ${me} and mine.friend = people.id) as mutual
      from friends join people on people.id = friend
      where person = ${person.id} and since < ${c.req.query('before') || '~'} and ${reachable(me, sql`people.id`)}
      order by since desc limit ${PAGE}`);
    // mutual is set only in somebody else's list and never on one's own entry.
    return c.json({
      friends: rows.map((row) => ({
        ...toCard(c, row),
        level: levelOf(row),
        me: row.id === me,
        mutual: row.id !== me && person.id !== me && row.mutual === 1,
      })),
      next: rows.length === PAGE ? rows.at(-1)!.since : null,
    });
  });

  /** Of up to 100 people at once; whoever is left out is out of reach. */
  app.get(relationshipsPath.pattern, (c) => {
    const me = asker(c);
    const words = { friends: 'friends', pending_in: 'incoming', pending_out: 'outgoing', none: 'none' } as const;
    // Ids beyond the first hundred are dropped without an error.
    const ids = (c.req.query('ids') ?? '').toLowerCase().split(',').slice(0, 100);
    const known = db.all<{ id: string }>(sql`select id from people where id in (${ids}) and ${reachable(me, sql`id`)}`);
    const states: Record<string, string> = {};
    for (const { id } of known) {
      const friendship = friendshipOf(db, me, id);
      // A blocked person is left out just like one out of reach, so the answer doesn't tell the
      // two apart.
      if (friendship !== 'blocked') states[id] = words[friendship];
    }
    return c.json({ states });
  });

  app.get(myBlockedPath.pattern, (c) => {
    // The join finds a mask only if the block was made on that mask. Such an entry shows the
    // mask's id and alias instead of the person's card, so the list doesn't reveal who is behind
    // it.
    const rows = db.all<Person & { mask: string | null; alias: string | null }>(sql`select people.*, masks.id as mask, alias from blocks
      join people on people.id = blocks.blocked left join masks on masks.person = blocks.person and masks.other = blocks.blocked and masks.blocked
      where blocks.person = ${asker(c)} order by at desc`);
    return c.json({
      blocked: rows.map(({ mask, alias, ...row }) => (mask ? { id: mask, username: alias, avatar_url: null, verified: false } : toCard(c, row))),
    });
  });

  app.post(userBlockPath.pattern, (c) => {
    const me = asker(c);
    const other = findPerson(db, me, c.req.param('user')!);
    if (other.id === me) throw badInput("You can't block yourself.");
    db.together(() => {
      // A second block is ignored and keeps the time of the first.
      db.run(sql`insert or ignore into blocks values (${me}, ${other.id}, ${now()})`);
      db.run(sql`delete from friendships where (asker = ${me} and asked = ${other.id}) or (asker = ${other.id} and asked = ${me})`);
    });
    return c.json({});
  });

  app.delete(userBlockPath.pattern, (c) => {
    const name = c.req.param('user')!;
    // The name may be a mask's id, a person's id or a username. One's own masks are tried first,
    // since the list of blocked people hands out their ids. If nothing fits, the comparison is
    // with null, no row is deleted and the answer is the same.
    db.run(sql`delete from blocks where person = ${asker(c)}
      and blocked = coalesce((select other from masks where id = ${name} and person = ${asker(c)}),
        (select id from people where id = ${name.toLowerCase()} or username = ${name}))`);
    return c.json({});
  });
}
