/*
 * Decides how people enter, run and leave a group, and registers the routes for that. createJoin
 * builds the one join function that both the plain join route and the invite links use; it turns
 * the verdict of joinDecision into an admission, a request or a refusal. The remaining routes
 * first pass through findAllowed or a similar lookup, then change the rows, and tell the group
 * with say and the person with tell. Removal runs through takeOut, which reads the ban afresh, so
 * a ban has to be written before it is called.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import {
  channelApproveAllPath,
  channelApprovePath,
  channelBanPath,
  channelBansPath,
  channelDeclinePath,
  channelLeavePath,
  channelLivePath,
  channelMemberPath,
  channelMembersPath,
  channelRequestPath,
  channelRequestsPath,
  channelRolePath,
  channelTransferPath,
} from '@/channels/channelRoutes';
import { CHANNEL_LIMITS, joinDecision, pickSuccessor } from '@/channels/channelRules';
import type { ChannelRole } from '@/core/records/channelKinds';
import { channelJoinPath } from '@/core/rest/routes';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { notFound, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { ownsTooMany } from './channels';
import { type ChannelRow, groupIsFull, groups, isFull, visibilityOf, VOICE } from './groups';
import { findPerson, friendshipOf, type Person } from '../people/people';

/** The ways into a group, with an invite link or without. */
export function createJoin(services: Services) {
  const { db, now } = services;
  const { admit, tell } = groups(services);

  function ask(channel: ChannelRow, me: string, code: string | null): void {
    // The insert is ignored when the person already waits, and the count of changed rows is then
    // 0. Returning at that point spares the staff a second notice for the same request.
    const isNew = db.run(sql`insert or ignore into join_requests values (${randomUUID()}, ${channel.id}, ${me}, ${code}, ${now()})`) > 0;
    if (!isNew) return;
    // Everyone whose role isn't plain member hears of it, so co-admins as well as the owner.
    const staff = db.all<{ person: string }>(sql`select person from members where channel = ${channel.id} and role <> 'member'`);
    for (const { person } of staff) tell(person, 'request', channel.id, me);
  }

  return function join(c: Context<Env>, channel: ChannelRow, link?: { code: string; skipApproval: boolean }) {
    const me = asker(c);
    // The rule itself gets plain facts instead of a database row. An absent link stays undefined,
    // which is how a plain join differs from one by invite.
    const decision = joinDecision(
      { archived: channel.archived_at !== null, visibility: visibilityOf(channel), approvalRequired: channel.approval === 1 },
      { banned: channel.banned === 1, member: channel.role !== null },
      link,
    );
    const answer = (status: string) => ({ status, channelId: channel.id });
    switch (decision) {
      case 'banned':
        throw new Refusal(403, 'banned', "You can't join this group.");
      case 'archived':
        throw new Refusal(409, 'archived', 'This group is archived.');
      case 'invite_only':
        throw new Refusal(403, 'invite_only', 'You need an invite to join this group.');
      case 'member':
        // Nothing is written for someone who is already in, so a repeated join does no harm.
        return answer('member');
      case 'request':
        // The code is kept with the request so that staff can see which link it came by; a request
        // without a link stores null.
        ask(channel, me, link?.code ?? null);
        return answer('requested');
      case 'join':
        // Fullness matters just for a direct entry. A full group still takes requests, which can
        // be approved when a place comes free.
        if (isFull(channel)) throw groupIsFull();
        admit(c, channel, me, 'joined');
        return answer('joined');
    }
  };
}

/** Who is in a group, who wants to be, and who may not. */
export function channelPeople(services: Services): void {
  const { app, db, live, meetings, now } = services;
  const { channelFor, findChannel, findReadable, findJoined, findAllowed, say, tell, admit, countOnline } = groups(services);
  const join = createJoin(services);

  const face = (c: Context, { username, avatar_url }: Pick<Person, 'username' | 'avatar_url'>) => ({ username, avatar_url: absolute(c, avatar_url) });
  // Ids in the path are lower-cased here, so a capitalised one finds the same person.
  const userOf = (c: Context) => c.req.param('userId')!.toLowerCase();
  // Writes the role without any check, and does nothing for someone who isn't a member. Callers
  // must have settled the permission beforehand.
  const setRole = (channel: string, person: string, role: ChannelRole) =>
    db.run(sql`update members set role = ${role} where channel = ${channel} and person = ${person}`);

  /** Takes somebody out, also of the voice room; who may not look on either loses the live link at once. */
  function takeOut(channel: string, person: string): void {
    db.run(sql`delete from members where channel = ${channel} and person = ${person}`);
    // Read after the deletion, so it shows the group as an outsider now sees it, including a ban
    // written just before.
    const { is_private, banned } = channelFor(person, channel)!;
    meetings.expel(VOICE, channel, person);
    // In a public group a removed person who isn't banned keeps the live link, as anyone may look
    // on there.
    if (is_private || banned) live.expel(channelLivePath(channel), person);
    countOnline(channel);
  }

  function ban(c: Context<Env>, channel: string, person: string, reason: string | null): void {
    // A second ban leaves the first one in place, with its reason, author and time.
    db.run(sql`insert or ignore into channel_bans values (${channel}, ${person}, ${reason}, ${asker(c)}, ${now()})`);
    // A waiting request goes too, or staff could still approve somebody who is now banned.
    db.run(sql`delete from join_requests where channel = ${channel} and person = ${person}`);
    tell(person, 'blocked', channel, asker(c));
  }

  app.post(channelJoinPath.pattern, (c) => c.json(db.together(() => join(c, findChannel(c)))));

  app.delete(channelRequestPath.pattern, (c) => {
    // Withdraws the asker's own request. Without one nothing is deleted, and the answer is the
    // same.
    db.run(sql`delete from join_requests where channel = ${c.req.param('channelId')} and person = ${asker(c)}`);
    return c.json({});
  });

  app.post(channelLeavePath.pattern, (c) => {
    const [me, { id, role }] = [asker(c), findJoined(c)];
    db.together(() => {
      // The list has to be read before takeOut, while the leaver is still in it; the successor is
      // then picked from it with the leaver's id given.
      const members = db.all<{ user_id: string; role: ChannelRole; joined_at: string }>(sql`select person as user_id, role, at as joined_at
        from members where channel = ${id}`);
      say(c, id, 'left');
      takeOut(id, me);
      // For members and co-admins the leaving ends here. Only an owner leaves a gap that must be
      // filled.
      if (role !== 'owner') return;
      const heir = pickSuccessor(members, me);
      // With nobody left to take over, the group is archived rather than deleted, so its rows
      // remain.
      if (!heir) return void db.run(sql`update channels set archived_at = ${now()} where id = ${id}`);
      setRole(id, heir, 'owner');
      say(c, id, 'owner', { target: heir, unsigned: true });
      tell(heir, 'owner', id, null);
    });
    return c.json({});
  });

  // Members

  app.get(channelMembersPath.pattern, (c) => {
    // A comparison gives 1 or 0 in the database, so descending order puts the owner first, then
    // co-admins, then the rest; within each rank the earliest comes first.
    const rows = db.all<Person & { role: string; at: string }>(sql`select people.*, role, at from members join people on id = person
      where channel = ${findReadable(c).id} order by role = 'owner' desc, role = 'mod' desc, at`);
    const members = rows.map((row) => ({ id: row.id, ...face(c, row), role: row.role, joined_at: row.at, verified: row.verified === 1 }));
    return c.json({ members });
  });

  app.post(channelMembersPath.pattern, async (c) => {
    const [me, channel, input] = [asker(c), findAllowed(c, 'add_members'), await readInput(c)];
    const added: { id: string; username: string }[] = [];
    const skipped = { already: 0, blocked: 0, notInCommunity: 0, full: false };
    for (const id of new Set(input.texts('userIds', { max: CHANNEL_LIMITS.maxBatch, each: 40 }).map((userId) => userId.toLowerCase()))) {
      // Only friends can be brought along; whoever was shown out stays out.
      const now = channelFor(id, channel.id)!;
      if (now.role) skipped.already += 1;
      else if (now.banned || friendshipOf(db, me, id) !== 'friends') skipped.blocked += 1;
      else if (isFull(now)) skipped.full = true;
      else {
        admit(c, channel, id, 'added');
        tell(id, 'added', channel.id, me);
        added.push({ id, username: findPerson(db, me, id).username });
      }
    }
    return c.json({ added, skipped });
  });

  app.post(channelRolePath.pattern, async (c) => {
    // Owner isn't accepted as a role here; ownership moves by the transfer route or when the owner
    // leaves.
    const [me, user, role] = [asker(c), userOf(c), (await readInput(c)).oneOf('role', ['mod', 'member'])];
    // Promoting and demoting are separate permissions, so the wanted role decides which one is
    // checked against the target.
    const { id } = findAllowed(c, role === 'mod' ? 'promote' : 'demote', user);
    const event = role === 'mod' ? 'promoted' : 'demoted';
    setRole(id, user, role);
    say(c, id, event, { target: user });
    tell(user, event, id, me);
    return c.json({});
  });

  app.delete(channelMemberPath.pattern, (c) => {
    const [me, user] = [asker(c), userOf(c)];
    const { id } = findAllowed(c, 'remove', user);
    db.together(() => {
      // The person gets one notice, either blocked from ban or removed. The ban precedes takeOut,
      // which needs it to cut the live link in a public group.
      if (c.req.query('block') === '1') ban(c, id, user, null);
      else tell(user, 'removed', id, me);
      takeOut(id, user);
      say(c, id, 'removed', { target: user });
    });
    return c.json({});
  });

  app.post(channelTransferPath.pattern, async (c) => {
    const [me, user] = [asker(c), (await readInput(c)).id('userId')];
    const { id } = findAllowed(c, 'transfer', user);
    // The limit is that of the receiver, since the group adds to the number they own.
    if (ownsTooMany(db, user)) throw new Refusal(409, 'too_many', `They run ${CHANNEL_LIMITS.maxOwned} groups already.`);
    db.together(() => {
      // Both roles change within the same step: the receiver becomes owner and the former owner
      // stays on as co-admin. If one write were left out, the group would have two owners or none.
      setRole(id, user, 'owner');
      setRole(id, me, 'mod');
      say(c, id, 'owner', { target: user });
      tell(user, 'owner', id, me);
    });
    return c.json({});
  });

  // People who are shown out

  app.get(channelBansPath.pattern, (c) => {
    const rows = db.all<Person & { reason: string | null; at: string; banner: string | null }>(sql`select people.*, reason, channel_bans.at,
      (select username from people where id = banned_by) as banner
      from channel_bans join people on people.id = person where channel = ${findAllowed(c, 'view_bans').id} order by at desc`);
    const bans = rows.map((row) => ({ id: row.id, ...face(c, row), reason: row.reason, created_at: row.at, banned_by_username: row.banner }));
    return c.json({ bans });
  });

  app.post(channelBansPath.pattern, async (c) => {
    const input = await readInput(c);
    const user = findPerson(db, asker(c), input.id('userId')).id;
    const { id } = findAllowed(c, 'block', user);
    // Must be known before takeOut deletes the membership. Someone can be banned without having
    // been in the group, and then no line about a removal appears.
    const wasIn = channelFor(user, id)!.role !== null;
    db.together(() => {
      // An empty reason is stored as null, the same as in the ban that comes with a removal.
      ban(c, id, user, input.text('reason', { max: 200 }) || null);
      takeOut(id, user);
      if (wasIn) say(c, id, 'removed', { target: user });
    });
    return c.json({});
  });

  app.delete(channelBanPath.pattern, (c) => {
    // Lifting a ban doesn't restore membership; the person has to join or ask again.
    db.run(sql`delete from channel_bans where channel = ${findAllowed(c, 'unblock').id} and person = ${userOf(c)}`);
    return c.json({});
  });

  // People who ask to join

  interface RequestRow {
    id: string;
    person: string;
    /**
     * The invite code the request came with, or null when they asked without a link.
     */
    via_code: string | null;
    at: string;
  }

  app.get(channelRequestsPath.pattern, (c) => {
    const rows = db.all<RequestRow & Pick<Person, 'username' | 'avatar_url'>>(sql`select join_requests.*, username, avatar_url
      from join_requests join people on people.id = person where channel = ${findAllowed(c, 'view_requests').id} order by at`);
    const requests = rows.map((row) => ({ id: row.id, user_id: row.person, ...face(c, row), created_at: row.at, via_code: row.via_code }));
    return c.json({ requests });
  });

  function findRequest(c: Context<Env>, channel: ChannelRow): RequestRow {
    // The group is part of the condition, so staff can't decide on another group's request by its
    // id.
    const request = db.get<RequestRow>(sql`select * from join_requests where id = ${c.req.param('requestId')} and channel = ${channel.id}`);
    if (!request) throw notFound('That request');
    return request;
  }

  function letIn(c: Context<Env>, channel: ChannelRow, person: string): void {
    admit(c, channel, person, 'approved');
    tell(person, 'approved', channel.id, asker(c));
  }

  app.post(channelApproveAllPath.pattern, (c) => {
    const channel = findAllowed(c, 'decide_requests');
    const waiting = db.all<RequestRow>(sql`select * from join_requests where channel = ${channel.id} order by at`);
    // Takes the longest waiting first, up to the free places: a cap of 50 with 48 people and five
    // requests lets two in. The lower bound of 0 matters when a group is over its cap, because
    // slice(0, -2) would admit all but the last two instead of nobody.
    const admitted = waiting.slice(0, Math.max(0, channel.member_cap - channel.people));
    db.together(() => admitted.forEach(({ person }) => letIn(c, channel, person)));
    // The group is read again, as the row from before the admissions still has the old number of
    // people.
    return c.json({ approved: admitted.length, full: isFull(channelFor(asker(c), channel.id)!) });
  });

  app.post(channelApprovePath.pattern, (c) => {
    const channel = findAllowed(c, 'decide_requests');
    const { person } = findRequest(c, channel);
    // Refuses before anything is written, so the request stays and can be approved later.
    if (isFull(channel)) throw groupIsFull();
    db.together(() => letIn(c, channel, person));
    return c.json({ status: 'approved' });
  });

  app.post(channelDeclinePath.pattern, (c) => {
    const channel = findAllowed(c, 'decide_requests');
    const { id, person } = findRequest(c, channel);
    // Declining removes the request without a ban, so the person can ask again and the staff will
    // hear of it as new.
    db.run(sql`delete from join_requests where id = ${id}`);
    tell(person, 'declined', channel.id, asker(c));
    return c.json({});
  });
}
