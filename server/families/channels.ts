/*
 * Creates the tables for channels and serves the list, joining, read marks and messages. Routes
 * that name a channel go through findChannel, which decides who may see it, or findJoined, which
 * also demands membership. channelListOf builds the asker's list with unread counts and totals,
 * and is exported so that other modules can use it. A new message is stored first, then pushed on
 * the channel's live path, and then returned to its sender.
 */
import type { Context } from 'hono';
import { channelJoinPath, channelMessagesPath, channelReadPath, channelsPath, channelVoicePath } from '@/core/rest/routes';
import { type Database, sql } from '../database';
import { readInput } from '../input';
import { notFound, Refusal } from '../refusal';
import { asker, type Env, type Services } from '../services';
import { addMessage, markRead, messagePage, messageRecords, MESSAGES, previewText, readMessage, type MessageRow } from './messages';
import { COMMUNITY } from './postRecords';

const TABLES = `
  create table channels (
    id text primary key, name text not null, type text not null, description text, icon text,
    is_private integer not null default 0, approval integer not null default 0, created_at text not null
  ) strict;
  create table members (
    channel text not null references channels on delete cascade, person text not null references people on delete cascade,
    role text not null, at text not null, primary key (channel, person)
  ) strict;
  create index members_of on members (person);
  create table join_requests (
    channel text not null references channels on delete cascade, person text not null references people on delete cascade,
    at text not null, primary key (channel, person)
  ) strict;
`;

interface ChannelRow {
  id: string;
  name: string;
  type: string;
  description: string | null;
  icon: string | null;
  is_private: number;
  approval: number;
  /**
   * Null when the person is not a member; the list takes joined from it.
   */
  role: string | null;
  pending: number;
  requests: number;
  people: number;
}

/** Every channel that the person is in or may find. */
export function channelListOf(c: Context, db: Database, me: string) {
  // The person is matched in the on clause, so channels they are not in stay in the result with a
  // null role. In the where clause that match would drop them. A private channel appears only when
  // a role was found.
  const rows = db.all<ChannelRow>(sql`select channels.*, mine.role,
    exists (select 1 from join_requests where channel = channels.id and person = ${me}) as pending,
    (select count(*) from join_requests where channel = channels.id) as requests,
    (select count(*) from members where channel = channels.id) as people
    from channels left join members mine on mine.channel = channels.id and mine.person = ${me}
    where is_private = 0 or role is not null order by name`);
  const channels = rows.map((row) => {
    const last = db.get<MessageRow>(sql`select * from ${MESSAGES}
      where chat = ${row.id} order by created_at desc limit 1`);
    const opened = db.get<{ at: string }>(sql`select at from reads where chat = ${row.id} and person = ${me}`);
    // Only what others sent after the last read mark counts; the person's own messages do not.
    const unread = db.get<{ count: number }>(sql`select count(*) as count from messages
      where chat = ${row.id} and sender <> ${me} and created_at > ${opened?.at ?? ''}`)!.count;
    // Somebody who has not joined gets an unread count of 0, and the number of join requests is
    // shown only to an owner or mod.
    return {
      id: row.id,
      name: row.name,
      type: row.type,
      description: row.description,
      icon: row.icon,
      photo_url: null,
      visibility: row.is_private ? 'private' : 'public',
      approval_required: row.approval === 1,
      member_cap: 200,
      member_count: row.people,
      community_id: COMMUNITY.id,
      community_name: COMMUNITY.name,
      my_role: row.role,
      joined: row.role !== null,
      pending: row.pending === 1,
      request_count: row.role === 'owner' || row.role === 'mod' ? row.requests : 0,
      disappear: 'off',
      screenshot_protect: false,
      last_message: last ? previewText(last, '') : null,
      last_sender: last?.username ?? null,
      last_at: last?.created_at ?? null,
      unread_count: row.role ? unread : 0,
      opened: !!opened,
    };
  });
  // Unread counts of 3, 0 and 2 give an unreadTotal of 5 and unreadChannels of 2.
  const unread = channels.filter(({ unread_count }) => unread_count > 0);
  return {
    channels,
    voiceProvider: 'livekit',
    unreadTotal: unread.reduce((sum, { unread_count }) => sum + unread_count, 0),
    unreadChannels: unread.length,
    noticeUnread: 0,
  };
}

export function channels({ app, db, live, now }: Services): void {
  db.tables(TABLES);

  const roleIn = (channel: string, person: string) =>
    db.get<{ role: string }>(sql`select role from members where channel = ${channel} and person = ${person}`)?.role;

  function findChannel(c: Context<Env>) {
    const channel = db.get<ChannelRow>(sql`select * from channels where id = ${c.req.param('channelId')}`);
    const role = channel && roleIn(channel.id, asker(c));
    // An unknown channel and a private one the asker is not in get the same answer, so the reply
    // does not reveal that the private one exists.
    if (!channel || (channel.is_private && !role)) throw notFound('That group');
    // The select reads the channels table alone, so role is added here. The counted fields of
    // ChannelRow are filled only by channelListOf.
    return { ...channel, role };
  }

  function findJoined(c: Context<Env>): string {
    const { id, role } = findChannel(c);
    if (!role) throw new Refusal(403, 'not_member', 'Join the group first.');
    return id;
  }

  app.get(channelsPath.pattern, (c) => c.json(channelListOf(c, db, asker(c))));

  app.post(channelJoinPath.pattern, (c) => {
    const [me, channel] = [asker(c), findChannel(c)];
    // Needed before the plain insert below, which would fail on the primary key for somebody who
    // is already a member.
    if (channel.role) return c.json({ status: 'member', channelId: channel.id });
    if (channel.approval) {
      // Asking again keeps the first request and its time.
      db.run(sql`insert or ignore into join_requests values (${channel.id}, ${me}, ${now()})`);
      return c.json({ status: 'requested', channelId: channel.id });
    }
    db.run(sql`insert into members values (${channel.id}, ${me}, 'member', ${now()})`);
    return c.json({ status: 'joined', channelId: channel.id });
  });

  app.post(channelReadPath.pattern, (c) => {
    markRead(db, findJoined(c), asker(c), now());
    return c.json({});
  });

  // Reading needs only findChannel, so a public channel can be read before joining. Writing needs
  // findJoined.
  app.get(channelMessagesPath.pattern, (c) => c.json(messagePage(c, db, findChannel(c).id)));

  app.post(channelMessagesPath.pattern, async (c) => {
    const channel = findJoined(c);
    // messageRecords works on lists, so the one message is wrapped and unpacked again. It is saved
    // before the live push, so listeners do not hear of a message that failed to save.
    const [message] = messageRecords(c, db, asker(c), [addMessage(db, now(), channel, asker(c), readMessage(c, await readInput(c)))]);
    live.toPath(`/live/channels/${channel}`, { type: 'message', message });
    return c.json({ message }, 201);
  });

  app.get(channelVoicePath.pattern, (c) => {
    // Looked up for its refusal alone: a channel the asker may not see answers "not found" and not
    // 503.
    findChannel(c);
    throw new Refusal(503, 'no_voice', 'Voice rooms need a meeting service, and this server has none.');
  });
}
