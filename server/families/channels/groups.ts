/*
 * Defines the tables of groups and the query through which one person sees them, and offers the
 * lookups and actions that paths of groups share. channelsFor joins every group to that person's
 * membership, request and ban; FINDABLE and READABLE filter its result, and the find functions
 * turn a failed test into a refusal. post stores a message and sends it live, say builds a system
 * line on top of it, and admit uses say. post, say, tell and admit check no permission themselves,
 * so callers settle that first.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import type { ChannelNoticeKind } from '@/channels/channelNotices';
import { channelLivePath } from '@/channels/channelRoutes';
import { type ChannelAction, channelCan, type ChannelEvent, type ChannelTarget, systemText } from '@/channels/channelRules';
import type { ChannelRole } from '@/core/records/channelKinds';
import { type ChatPoll, readChatPoll } from '@/core/chat/chatPoll';
import { type Database, sql } from '../../database';
import { absolute } from '../../media/media';
import { notFound, notYours, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { addMessage, type MessageBody, messageRecords, type MessageRow, privacyOf } from '../chat/messages';
import { personById } from '../people/people';
import { COMMUNITY } from '../posts/postRecords';

/** What all paths of groups share. */

/** The kind of meeting that a group's voice room is. */
export const VOICE = 'voice';

/**
 * The keys carry rules that the code leans on: one membership, one request, one ban and one vote
 * for each pair. Rows go with their group or person, but a ban, link or notice outlives the person
 * who made it, with that column set to null. Rows of members are inserted without column names, so
 * a change to its columns or their order must be carried into those inserts.
 */
const TABLES = `
  create table channels (
    id text primary key, name text not null, type text not null, description text, icon text, photo text,
    is_private integer not null default 0, approval integer not null default 0, member_cap integer not null default 200,
    archived_at text, created_at text not null
  ) strict;
  create table members (
    channel text not null references channels on delete cascade, person text not null references people on delete cascade,
    role text not null, at text not null, primary key (channel, person)
  ) strict;
  create index members_of on members (person);
  create table join_requests (
    id text primary key, channel text not null references channels on delete cascade, person text not null references people on delete cascade,
    via_code text, at text not null, unique (channel, person)
  ) strict;
  create table channel_bans (
    channel text not null references channels on delete cascade, person text not null references people on delete cascade,
    reason text, banned_by text references people on delete set null, at text not null, primary key (channel, person)
  ) strict;
  create table channel_links (
    id text primary key, channel text not null references channels on delete cascade, code text not null unique,
    skip_approval integer not null default 0, is_default integer not null default 0, max_uses integer, uses integer not null default 0,
    expires_at text, revoked_at text, created_by text references people on delete set null, created_at text not null
  ) strict;
  create table channel_notices (
    id text primary key, person text not null references people on delete cascade, kind text not null,
    channel text not null references channels on delete cascade, actor text references people on delete set null, code text,
    created_at text not null, read_at text
  ) strict;
  create index channel_notices_of on channel_notices (person, created_at);
  create table message_votes (
    message text not null references messages on delete cascade, person text not null references people on delete cascade,
    choice integer not null, primary key (message, person)
  ) strict;
`;

export const groupTables = (db: Database) => db.tables(TABLES);

/** Groups whose owner is gone go to whoever helped to run them, else to whoever has been there longest. */
export const replaceOwners = (db: Database) =>
  db.run(sql`update members set role = 'owner' where rowid in (select id from (
    select rowid as id, row_number() over (partition by channel order by role = 'mod' desc, at) as place
    from members where channel not in (select channel from members where role = 'owner')) where place = 1)`);

/** A group as one person finds it. */
export interface ChannelRow {
  id: string;
  name: string;
  type: string;
  description: string | null;
  icon: string | null;
  photo: string | null;
  /**
   * 1 or 0, as are approval, pending and banned; compare with 1 where a boolean is wanted.
   */
  is_private: number;
  approval: number;
  member_cap: number;
  /**
   * Null while the group is in use. Archiving sets a time and keeps the row, the members and the
   * messages.
   */
  archived_at: string | null;
  created_at: string;
  /**
   * Null for somebody who is not a member, which is how the code tells membership throughout.
   */
  role: ChannelRole | null;
  joined_at: string | null;
  /**
   * This and banned are about the one person asked for, while requests and people count everybody
   * in the group.
   */
  pending: number;
  banned: number;
  requests: number;
  people: number;
}

/**
 * The left join keeps groups that the person is not in, with role and joined_at null, and the key
 * of members allows at most one match, so each group gives one row. Nothing is hidden yet: callers
 * add FINDABLE or READABLE, which work only on this result because they use its computed columns.
 * For a private group with role null and pending 1, the first is true and the second false.
 */
export const channelsFor = (me: string) => sql`(
  select channels.*, mine.role, mine.at as joined_at,
    exists (select 1 from join_requests where channel = channels.id and person = ${me}) as pending,
    exists (select 1 from channel_bans where channel = channels.id and person = ${me}) as banned,
    (select count(*) from join_requests where channel = channels.id) as requests,
    (select count(*) from members where channel = channels.id) as people
  from channels left join members mine on mine.channel = channels.id and mine.person = ${me}
) as channels`;

/** Private groups show themselves to those who are in or have asked; nobody else hears of them. */
export const FINDABLE = sql`(role is not null or (banned = 0 and archived_at is null and (is_private = 0 or pending = 1)))`;

/** What is said and who is there is for members; public groups show it to everybody. Having asked to join shows nothing yet. */
export const READABLE = sql`(role is not null or (banned = 0 and archived_at is null and is_private = 0))`;

export const visibilityOf = ({ is_private }: Pick<ChannelRow, 'is_private'>) => (is_private ? 'private' : 'public');
/**
 * Uses >= because the cap can be lowered below the present number: 60 people under a cap of 50 are
 * full too.
 */
export const isFull = ({ people, member_cap }: ChannelRow) => people >= member_cap;
/**
 * Builds the refusal without throwing it; the caller throws.
 */
export const groupIsFull = () => new Refusal(409, 'full', 'This group is full.');

/** What lists and the group's own screens read alike. */
export function channelRecord(c: Context, db: Database, row: ChannelRow) {
  const { disappear, screenshotProtect } = privacyOf(db, row.id);
  // The asker's role shapes part of this: request_count is 0 for anyone who may not view requests,
  // even while some are waiting.
  return {
    id: row.id,
    name: row.name,
    type: row.type,
    description: row.description,
    icon: row.icon,
    photo_url: absolute(c, row.photo),
    visibility: visibilityOf(row),
    approval_required: row.approval === 1,
    member_cap: row.member_cap,
    member_count: row.people,
    community_id: COMMUNITY.id,
    community_name: COMMUNITY.name,
    my_role: row.role,
    joined: row.role !== null,
    pending: row.pending === 1,
    request_count: channelCan('view_requests', row.role) ? row.requests : 0,
    disappear,
    screenshot_protect: screenshotProtect,
  };
}

/** With whoever runs the group. */
export function channelDetails(c: Context, db: Database, row: ChannelRow) {
  // If the group has no owner at the moment, this finds nothing, both owner fields are undefined,
  // and JSON leaves them out.
  const owner = db.get<{ id: string; username: string }>(sql`select id, username from members join people on id = person
    where channel = ${row.id} and role = 'owner'`);
  return { ...channelRecord(c, db, row), owner_id: owner?.id, owner_username: owner?.username, archived: row.archived_at !== null };
}

/**
 * A vote holds the position of its option, counted from 0. Three options with the votes 0, 2 and 2
 * give the counts 1, 0 and 2; a choice outside the options is counted nowhere.
 */
export function tallyOf(db: Database, viewer: string, message: string, { options, endsAt }: ChatPoll) {
  const votes = db.all<{ choice: number; person: string }>(sql`select choice, person from message_votes where message = ${message}`);
  // The ?? keeps a vote for option 0, which || would turn into null. A poll is closed from the
  // very millisecond of its end, and one without an end never closes.
  return {
    counts: options.map((_, option) => votes.filter(({ choice }) => choice === option).length),
    mine: votes.find(({ person }) => person === viewer)?.choice ?? null,
    ends_at: endsAt ?? '',
    closed: endsAt !== null && Date.parse(endsAt) <= Date.now(),
  };
}

/** Messages of groups carry the state of their polls. */
export const withPolls = <Record extends { id: string; media_meta: object | null }>(db: Database, viewer: string, messages: Record[]) =>
  messages.map((message) => {
    // A message without a poll is passed on as it is, with no query for votes.
    const poll = readChatPoll(message.media_meta);
    return poll ? { ...message, poll: tallyOf(db, viewer, message.id, poll) } : message;
  });

/**
 * The functions below close over one database, live connection and clock, and call one another. A
 * path takes the strictest find function that it needs: each builds on findChannel and returns the
 * same row.
 */
export function groups({ db, live, now }: Services) {
  // Does not apply FINDABLE, so it returns even a private group that the person may not know of,
  // and undefined only if the id does not exist. Use it once access is settled.
  const channelFor = (person: string, id: string) => db.get<ChannelRow>(sql`select * from ${channelsFor(person)} where id = ${id}`);

  /** The group that the path names, if the asker may know of it. */
  function findChannel(c: Context<Env>): ChannelRow {
    // A private group that the asker may not find gives the same answer as one that does not
    // exist, so the reply does not betray it.
    const channel = db.get<ChannelRow>(sql`select * from ${channelsFor(asker(c))} where id = ${c.req.param('channelId')} and ${FINDABLE}`);
    if (!channel) throw notFound('That group');
    return channel;
  }

  // Takes any person, not just the asker, and reads the stored state each time, so it can test
  // people again after a change of settings.
  const isReadable = (person: string, id: string) =>
    !!db.get(sql`select 1 from ${channelsFor(person)} where id = ${id} and ${READABLE}`);

  /** The group that the path names, if the asker may look inside. */
  function findReadable(c: Context<Env>): ChannelRow {
    const channel = findChannel(c);
    // Somebody with a pending request reaches this line and is told to join; a stranger to a
    // private group was already told that it is not found.
    if (!isReadable(asker(c), channel.id)) throw new Refusal(403, 'not_member', 'Join the group first.');
    return channel;
  }

  function findJoined(c: Context<Env>): ChannelRow {
    const channel = findChannel(c);
    // Stricter than reading: a visitor to a public group may look inside but is refused here.
    if (!channel.role) throw new Refusal(403, 'not_member', 'Join the group first.');
    return channel;
  }

  function refuseArchived({ archived_at }: ChannelRow): void {
    if (archived_at) throw new Refusal(409, 'archived', 'This group is archived.');
  }

  /** The group that the path names, if the asker may do that there, to that person. */
  function findAllowed(c: Context<Env>, action: ChannelAction, target?: string): ChannelRow {
    const channel = findJoined(c);
    // A target who is not in the group has the role null. The row itself must be there, since
    // findJoined has just found the group.
    const other: ChannelTarget | undefined =
      target === undefined ? undefined : { self: target === asker(c), role: channelFor(target, channel.id)!.role };
    // Comes before the test for archived groups, so whoever lacks the right hears that first,
    // whatever state the group is in.
    if (!channelCan(action, channel.role, other, { visibility: visibilityOf(channel) })) throw notYours();
    // The 'archive' action also covers restoring, so refusing it here would leave an archived
    // group with no way back. GET requests change nothing and stay open to those allowed.
    if (action !== 'archive' && c.req.method !== 'GET') refuseArchived(channel);
    return channel;
  }

  /** Stores a message and hands it to everybody who has the group open. */
  function post(c: Context<Env>, channel: string, body: MessageBody, author = asker(c)): MessageRow {
    // Stored before it is sent, so the record that goes out is built from the saved row.
    const row = addMessage(db, now(), channel, author, body);
    // Built for each viewer separately because a poll's tally holds that person's own vote; one
    // shared record would show everybody the same choice.
    live.toEach(channelLivePath(channel), (person) => ({
      type: 'message',
      message: withPolls(db, person, messageRecords(c, db, person, [row]))[0],
    }));
    return row;
  }

  /** A line in the chat about what the asker did to the group. */
  function say(c: Context<Env>, channel: string, event: ChannelEvent, { target, name, unsigned = false }: { target?: string; name?: string; unsigned?: boolean } = {}): void {
    // The person must exist, or reading the name throws.
    const nameOf = (person: string) => personById(db, person)!.username;
    // With unsigned the text leaves out who acted, but post still stores the asker as the author.
    // A target is named only if one is given.
    const content = systemText(event, unsigned ? null : nameOf(asker(c)), target && nameOf(target), name)!;
    post(c, channel, { content, mediaUrl: null, mediaType: null, meta: { system: { event } } });
  }

  /** News for one person about a group, kept until it is read. */
  function tell(person: string, kind: ChannelNoticeKind, channel: string, actor: string | null, code: string | null = null): void {
    const id = randomUUID();
    db.run(sql`insert into channel_notices (id, person, kind, channel, actor, code, created_at)
      values (${id}, ${person}, ${kind}, ${channel}, ${actor}, ${code}, ${now()})`);
    // Reads the new notice back through noticesOf, so what arrives live has the same shape as an
    // entry of the list.
    live.toPerson(person, { type: 'channel_notice', notice: noticesOf(db, person, id)[0] });
  }

  /** Whether somebody who runs the group asked this person in, and nobody has turned them away since. */
  const isInvitedByStaff = (person: string, channel: string) =>
    !!db.get(sql`select 1 from channel_notices invite join members on members.channel = invite.channel and members.person = invite.actor
      where invite.person = ${person} and invite.channel = ${channel} and invite.kind = 'invited' and members.role <> 'member' and not exists (
        select 1 from channel_notices later where later.person = invite.person and later.channel = invite.channel
          and later.kind in ('removed', 'blocked', 'declined') and later.created_at >= invite.created_at)`);

  const isMember = (person: string, channel: string) => !!db.get(sql`select 1 from members where channel = ${channel} and person = ${person}`);

  /** Tells whoever has the group open how many of its members do. */
  function countOnline(channel: string): void {
    const path = channelLivePath(channel);
    // A public group can be open on the phones of visitors, who are not counted: five present, two
    // of them visitors, makes 3. The frame still goes to all five.
    const online = [...live.present(path)].filter((person) => isMember(person, channel)).length;
    live.toPath(path, { type: 'presence', online });
  }

  /** Makes somebody a member, wherever they came from. They have opened nothing yet. */
  function admit(c: Context<Env>, channel: ChannelRow, person: string, event: 'joined' | 'added' | 'approved'): void {
    // A person who is already a member breaks the primary key, and the insert throws. Bans and the
    // member cap are not looked at here, so check all three before calling.
    db.run(sql`insert into members values (${channel.id}, ${person}, 'member', ${now()})`);
    // The request is settled by joining, however it came about; left behind, it would still be
    // counted among those waiting.
    db.run(sql`delete from join_requests where channel = ${channel.id} and person = ${person}`);
    say(c, channel.id, event, { target: person });
    // A reading time left from an earlier stay or visit would pass for an opening of the group as
    // a member. Without it, unread messages count from joined_at.
    db.run(sql`delete from reads where chat = ${channel.id} and person = ${person}`);
    // Needs the new row in members: somebody who had the public group open as a visitor counts
    // from now on.
    countOnline(channel.id);
  }

  return { channelFor, findChannel, findReadable, isReadable, findJoined, findAllowed, refuseArchived, post, say, tell, admit, isInvitedByStaff, isMember, countOnline };
}

/** The newest first; of one when it is named. */
export function noticesOf(db: Database, person: string, id?: string) {
  // Notices whose actor is gone stay in the list, with a null name, thanks to the left join. The
  // group must exist, or its notice drops out.
  const rows = db.all<{ code: string | null }>(sql`select channel_notices.id, kind, channel as channel_id, channels.name as channel_name,
    channels.icon as channel_icon, people.username as actor_username, code, channel_notices.created_at, read_at
    from channel_notices join channels on channels.id = channel left join people on people.id = actor
    where person = ${person} and (${id} is null or channel_notices.id = ${id}) order by channel_notices.created_at desc limit 100`);
  // Moves code out of the row and into meta, where it is null for notices without one.
  return rows.map(({ code, ...notice }) => ({ ...notice, meta: { code } }));
}

/**
 * Counts all unread notices, while the list above stops at 100: with 130 unread this gives 130.
 */
export const unreadNotices = (db: Database, person: string) =>
  db.get<{ count: number }>(sql`select count(*) as count from channel_notices where person = ${person} and read_at is null`)!.count;
