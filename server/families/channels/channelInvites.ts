/*
 * Registers the HTTP routes for group notices, invite codes, a group's links and the sharing of
 * invitations. A code from the path goes through findLink, which decides whether the asker may
 * still use it, and skipsApproval then decides how strict the link is for that person; preview and
 * join share both, so they agree. The joining itself is left to the function from createJoin, and
 * this code merely counts the use of the link. Sharing hands out the group's default link, which
 * is made on first need, as a card in a group message, a feed post or direct messages to friends.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import {
  channelInviteJoinPath,
  channelInviteLinkPath,
  channelInvitePath,
  channelLinkPath,
  channelLinksPath,
  channelNoticesPath,
  channelNoticesReadPath,
  channelSharePath,
} from '@/channels/channelRoutes';
import { CHANNEL_LIMITS, isChannelStaff } from '@/channels/channelRules';
import { linkUsable, newChannelInviteCode } from '@/channels/invite/inviteCodes';
import type { InviteCard } from '@/core/chat/inviteCard';
import { HOUR_MS } from '@/core/time';
import { sql } from '../../database';
import { readInput } from '../../input';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { createJoin } from './channelPeople';
import { directMessages } from '../chat/directMessages';
import { channelDetails, type ChannelRow, groups, isFull, noticesOf, unreadNotices, visibilityOf } from './groups';
import { findPerson, friendshipOf } from '../people/people';
import { COMMUNITY } from '../posts/postRecords';

/**
 * A row of channel_links as the database returns it. The two flags come back as numbers, hence the
 * comparisons with 1 further down, and a null in max_uses or expires_at means that no such limit
 * was set.
 */
interface LinkRow {
  id: string;
  channel: string;
  code: string;
  skip_approval: number;
  is_default: number;
  max_uses: number | null;
  uses: number;
  expires_at: string | null;
  revoked_at: string | null;
  created_by: string | null;
}

/**
 * What a caller of addLink may choose. Whatever is left out becomes false or null there, so an
 * empty object makes a plain link without limits that skips no approval.
 */
interface AddedLink {
  skip_approval?: boolean;
  is_default?: boolean;
  max_uses?: number | null;
  expires_at?: string | null;
}

/** Links and invitations into groups, and the news about them. */
export function channelInvites(services: Services): void {
  const { app, db, now } = services;
  const { channelFor, findAllowed, refuseArchived, post, tell, isInvitedByStaff } = groups(services);
  const { send } = directMessages(services);
  const join = createJoin(services);

  app.get(channelNoticesPath.pattern, (c) => c.json({ notices: noticesOf(db, asker(c)), unread: unreadNotices(db, asker(c)) }));

  app.post(channelNoticesReadPath.pattern, async (c) => {
    const input = await readInput(c);
    // With ids the update touches just those notices, without them all unread ones of the asker.
    // The person condition keeps foreign ids from having an effect, and "read_at is null"
    // preserves the time of the first reading.
    const some = input.has('ids') ? sql`id in (${input.texts('ids', { max: 100 })})` : sql`true`;
    db.run(sql`update channel_notices set read_at = ${now()} where person = ${asker(c)} and read_at is null and ${some}`);
    return c.json({});
  });

  // An invite code

  /** A link that is used up still leads those who came by it to their group. */
  function findLink(c: Context): LinkRow {
    const link = db.get<LinkRow>(sql`select * from channel_links where code = ${c.req.param('code')}`);
    if (link) {
      const { role, pending } = channelFor(asker(c), link.channel)!;
      // A member or somebody waiting gets the link back even when linkUsable turns it down. An
      // unknown code and a dead link end in the same 404, so the answer doesn't tell them apart.
      if (linkUsable(link) || role || pending) return link;
    }
    throw new Refusal(404, 'no_invite', 'This invite link no longer works.');
  }

  /** An admin's own invite leads the one who got it straight in; to others the same link is as strict as ever. */
  const skipsApproval = (link: LinkRow, person: string) => linkUsable(link) && (link.skip_approval === 1 || isInvitedByStaff(person, link.channel));

  app.get(channelInvitePath.pattern, (c) => {
    const link = findLink(c);
    const channel = channelFor(asker(c), link.channel)!;
    refuseArchived(channel);
    if (channel.banned) throw new Refusal(403, 'banned', "You can't join this group.");
    const skips = skipsApproval(link, asker(c));
    // The order of the cases in state matters. A member is told so first; then a link that skips
    // approval wins over a pending request, so somebody who waits and then gets an admin's invite
    // sees can_join. Without the skip, a group with approval 1 gives pending or can_request.
    // Fullness is reported separately: a full group can still say can_join.
    return c.json({
      channel: channelDetails(c, db, channel),
      code: link.code,
      skipApproval: skips,
      state: channel.role ? 'member' : skips ? 'can_join' : channel.pending ? 'pending' : channel.approval ? 'can_request' : 'can_join',
      full: isFull(channel),
    });
  });

  app.post(channelInviteJoinPath.pattern, (c) => {
    const link = findLink(c);
    return c.json(
      db.together(() => {
        // Read before the join, because pending has to show whether a request existed beforehand;
        // afterwards it could no longer tell a first request from a repeated one.
        const before = channelFor(asker(c), link.channel)!;
        const answer = join(c, before, { code: link.code, skipApproval: skipsApproval(link, asker(c)) });
        const isNew = answer.status === 'joined' || (answer.status === 'requested' && !before.pending);
        // A use is counted for a join or a first request, not for a repeated tap. With max_uses 1,
        // the first request takes uses from 0 to 1, and asking again answers requested but leaves
        // it at 1.
        if (isNew) db.run(sql`update channel_links set uses = uses + 1 where id = ${link.id}`);
        return answer;
      }),
    );
  });

  // The links of a group

  const urlOf = (c: Context, { code }: LinkRow) => new URL(`/join/channel/${code}`, c.req.url).href;
  // The shape in which a link leaves the server. The "?? null" for createdBy keeps the field in
  // the JSON when no such person is found, as an undefined value would be dropped.
  const toLink = (c: Context, link: LinkRow) => ({
    id: link.id,
    code: link.code,
    url: urlOf(c, link),
    skipApproval: link.skip_approval === 1,
    isDefault: link.is_default === 1,
    maxUses: link.max_uses,
    uses: link.uses,
    expiresAt: link.expires_at,
    createdBy: link.created_by && (findName(link.created_by) ?? null),
  });
  const findName = (person: string) => db.get<{ username: string }>(sql`select username from people where id = ${person}`)?.username;

  // Leaves out revoked links but not expired or used up ones, so those go on counting towards the
  // limit until someone turns them off. The default link sorts first, then the newest.
  const linksOf = (channel: string) =>
    db.all<LinkRow>(sql`select * from channel_links where channel = ${channel} and revoked_at is null order by is_default desc, created_at desc`);

  // Checks neither permission nor the number of links; callers do that first where it is needed.
  // The row is read back so that uses and the flags have their stored form.
  function addLink(c: Context<Env>, channel: string, { skip_approval = false, is_default = false, max_uses = null, expires_at = null }: AddedLink): LinkRow {
    const id = randomUUID();
    db.run(sql`insert into channel_links (id, channel, code, skip_approval, is_default, max_uses, expires_at, created_by, created_at)
      values (${id}, ${channel}, ${newChannelInviteCode()}, ${skip_approval}, ${is_default}, ${max_uses}, ${expires_at}, ${asker(c)}, ${now()})`);
    return db.get<LinkRow>(sql`select * from channel_links where id = ${id}`)!;
  }

  /** The one that everybody may share; it skips nothing. */
  const defaultLink = (c: Context<Env>, channel: string) =>
    linksOf(channel).find(({ is_default }) => is_default) ?? addLink(c, channel, { is_default: true });

  app.get(channelLinksPath.pattern, (c) => c.json({ links: linksOf(findAllowed(c, 'manage_links').id).map((link) => toLink(c, link)) }));

  app.post(channelLinksPath.pattern, async (c) => {
    const [{ id }, input] = [findAllowed(c, 'manage_links'), await readInput(c)];
    if (linksOf(id).length >= CHANNEL_LIMITS.maxLinks) throw new Refusal(409, 'too_many', `A group can have ${CHANNEL_LIMITS.maxLinks} links. Turn one off first.`);
    // Missing and null both mean no limit. Anything else must be a whole number from 1 to max, so
    // 0 can't be used to say "unlimited".
    const limit = (name: string, max: number) => ((input.raw(name) ?? null) === null ? null : input.number(name, { min: 1, max, whole: true }));
    // The longest life is 24 * 365 = 8760 hours. A value of 24 gives an expiry one day from now,
    // stored as an ISO string.
    const hours = limit('expiresInHours', 24 * 365);
    const link = addLink(c, id, {
      skip_approval: input.flag('skipApproval'),
      max_uses: limit('maxUses', 1000),
      expires_at: hours === null ? null : new Date(Date.now() + hours * HOUR_MS).toISOString(),
    });
    return c.json({ link: toLink(c, link) }, 201);
  });

  app.delete(channelLinkPath.pattern, (c) => {
    const { id } = findAllowed(c, 'manage_links');
    // The row stays, so findLink can still lead members and waiting people to the group by this
    // code. The channel condition stops staff of one group from revoking another group's link by
    // its id. If the default link is revoked, defaultLink makes a new one at the next share.
    db.run(sql`update channel_links set revoked_at = ${now()} where id = ${c.req.param('linkId')} and channel = ${id}`);
    return c.json({});
  });

  app.post(channelInviteLinkPath.pattern, (c) => {
    const channel = findAllowed(c, 'invite');
    return c.json({ url: urlOf(c, defaultLink(c, channel.id)), approvalRequired: channel.approval === 1 });
  });

  // Invitations

  const cardOf = (channel: ChannelRow, code: string): InviteCard => ({
    channelId: channel.id,
    code,
    name: channel.name,
    icon: channel.icon,
    type: channel.type,
    visibility: visibilityOf(channel),
    approvalRequired: channel.approval === 1,
    members: channel.people,
  });

  app.post(channelSharePath.pattern, async (c) => {
    const [me, channel, input] = [asker(c), findAllowed(c, 'invite'), await readInput(c)];
    const target = input.oneOf('target', ['friends', 'channel', 'feed']);
    const note = input.text('text', { max: 200 });
    const { code } = defaultLink(c, channel.id);
    const card = cardOf(channel, code);
    // An empty note falls back to the standard sentence, so the message has text beside its card.
    const message = { content: note || `Join #${channel.name} on Quipzy`, mediaUrl: null, mediaType: null, meta: { channelInvite: card } };
    if (target === 'channel') {
      const other = channelFor(me, input.id('channelId'));
      // The asker must be a member of the group that receives the card. A group that doesn't exist
      // and one they aren't in get the same answer.
      if (!other?.role) throw notFound('That group');
      refuseArchived(other);
      post(c, other.id, message);
      return c.json({ sent: 1 });
    }
    if (target === 'feed') {
      if (input.id('communityId') !== COMMUNITY.id) throw badInput('Pick a community.');
      db.run(sql`insert into posts (id, author, type, content, share, created_at)
        values (${randomUUID()}, ${me}, 'text', ${message.content}, ${JSON.stringify({ kind: 'channel', ...card })}, ${now()})`);
      return c.json({ sent: 1 });
    }
    // For friends invited by staff the card says that no approval is needed, in line with
    // skipsApproval. Cards sent to a group or the feed keep the group's own setting, since they
    // are addressed to nobody in particular.
    const invite = { ...message, meta: { channelInvite: { ...card, approvalRequired: card.approvalRequired && !isChannelStaff(channel.role) } } };
    let sent = 0;
    // Lower-casing comes before the Set, so the same id in two spellings gets one invitation.
    for (const id of new Set(input.texts('userIds', { max: CHANNEL_LIMITS.maxBatch, each: 40 }).map((userId) => userId.toLowerCase()))) {
      const friend = channelFor(id, channel.id)!;
      // Members, banned people and those who aren't friends are passed over without an error. Of
      // five ids with one member and one stranger, sent comes out as 3.
      if (friend.role || friend.banned || friendshipOf(db, me, id) !== 'friends') continue;
      send(c, findPerson(db, me, id), invite);
      tell(id, 'invited', channel.id, me, code);
      sent += 1;
    }
    return c.json({ sent });
  });
}
