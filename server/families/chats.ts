/*
 * Serves the private chats between two people: the inbox, pages of messages, search, receipts, the
 * list of calls and posts sent to friends. The key of such a chat is both ids joined by a colon;
 * queries use the colon to leave other chats out, and cut the asker's id from the key to find the
 * peer. Messages written here take one path that stores them, pushes them to both people and then
 * notifies the receiver. Reading and delivery are marked in the database first and then told to
 * live connections.
 */
import type { Context } from 'hono';
import {
  chatMediaPath,
  dmDeliveredPath,
  dmInboxPath,
  dmPath,
  dmSearchPath,
  dmUnreadPath,
  messageReportPath,
  myCallsPath,
} from '@/core/rest/routes';
import { postSendPath, sendTargetsPath } from '@/feed/feedRoutes';
import { parsePostShareBody, POST_SHARE_LIMITS, postShareLine } from '@/core/posts/shareRules';
import { type Database, sql } from '../database';
import { readInput } from '../input';
import { absolute } from '../media/media';
import { wrote } from '../noticeCopy';
import { badInput, notFound, Refusal } from '../refusal';
import { asker, type Env, type Services } from '../services';
import {
  addMessage,
  findMessage,
  markRead,
  type MessageBody,
  messagePage,
  type MessageRow,
  previewText,
  readAt,
  readMessage,
  toMessageRecord,
} from './messages';
import { findPerson, friendshipOf, type Person, reachable, report } from './people';
import { findPost, postRecords } from './postRecords';
import { switchesOf } from './settings';

const LIVE = '/live/inbox';
const CALL = /^(📞|🎥) (Missed (?:voice|video) call|(?:Voice|Video) call · (?:declined|[\d:]+))$/u;

/** Both people's ids in one order, so that either finds the same chat. */
export const chatOf = (one: string, other: string) => [one, other].sort().join(':');

const toPeer = (c: Context, person: Person) => ({
  id: person.id,
  username: person.username,
  avatarUrl: absolute(c, person.avatar_url),
  verified: person.verified === 1,
});

/** Unread direct messages, in all and by friend. */
export function unreadOf(db: Database, me: string) {
  // The left join keeps chats that have no reading mark yet; coalesce stands in for the missing
  // mark, as a comparison with null would drop their rows.
  const rows = db.all<{ sender: string; count: number }>(sql`
    select sender, count(*) as count from messages left join reads on reads.chat = messages.chat and reads.person = ${me}
    where instr(messages.chat, ':') and instr(messages.chat, ${me}) and sender <> ${me} and deleted_at is null
    and created_at > coalesce(reads.at, '') and ${reachable(me, sql`sender`)} group by sender`);
  return { total: rows.reduce((sum, { count }) => sum + count, 0), peers: Object.fromEntries(rows.map((row) => [row.sender, row.count])) };
}

export function chats({ app, db, live, media, notify, now }: Services): void {
  const peerOf = (c: Context<Env>) => {
    const peer = findPerson(db, asker(c), c.req.param('peerId')!);
    if (peer.id === asker(c)) throw badInput('That would be a diary.');
    return peer;
  };

  // It does not check friendship itself: both routes that call it do so first.
  function deliver(c: Context<Env>, peer: Person, body: MessageBody): MessageRow {
    const me = asker(c);
    const row = addMessage(db, now(), chatOf(me, peer.id), me, body);
    // Both people get the same frame, so it names the receiver too; from describes the sender,
    // even on the sender's own screens.
    const frame = { type: 'dm', message: toMessageRecord(c, row), from: toPeer(c, findPerson(db, me, me)), to: peer.id };
    live.toPerson(peer.id, frame);
    live.toPerson(me, frame);
    notify(peer.id, me, wrote(row.content, row.media_type));
    return row;
  }

  // One timestamp goes into the mark and both frames, so the reader's and the peer's screens agree
  // with the database.
  function read(me: string, peer: string): void {
    const [chat, at] = [chatOf(me, peer), now()];
    markRead(db, chat, me, at);
    live.toPerson(me, { type: 'dm_read', peerId: peer, unread: 0, lastReadAt: at });
    live.toPerson(peer, { type: 'dm_seen', peerId: me, lastReadAt: at });
  }

  app.get(dmInboxPath.pattern, (c) => {
    const me = asker(c);
    // Counted once for all chats and looked up per row below; a peer without unread messages has
    // no entry and shows 0.
    const unread = unreadOf(db, me).peers;
    // The inner query numbers each chat's messages from the newest, and place = 1 keeps one row
    // per chat. For the asker a, the key a:b loses the a and then the colon, which leaves the peer
    // b. The subquery is named messages so that the outer query can use the table's usual column
    // names.
    const rows = db.all<MessageRow & { peer: string }>(sql`
      select messages.*, sender.username, sender.avatar_url, peer.id as peer from (
        select *, row_number() over (partition by chat order by created_at desc) as place from messages
        where instr(chat, ':') and instr(chat, ${me})
      ) as messages join people sender on sender.id = messages.sender
      join people peer on peer.id = replace(replace(chat, ${me}, ''), ':', '')
      where place = 1 and ${reachable(me, sql`peer.id`)} order by messages.created_at desc`);
    return c.json({
      conversations: rows.map((row) => ({
        peer: toPeer(c, findPerson(db, me, row.peer)),
        last: { id: row.id, preview: previewText(row, me), kind: row.media_type ?? 'text', mine: row.sender === me, at: row.created_at },
        unread: unread[row.peer] ?? 0,
        lastReadAt: readAt(db, row.chat, me),
        since: null,
      })),
    });
  });

  app.get(dmUnreadPath.pattern, (c) => c.json(unreadOf(db, asker(c))));

  app.get(dmPath.pattern, (c) => {
    const [me, peer] = [asker(c), peerOf(c)];
    const chat = chatOf(me, peer.id);
    // Taken before the page is marked as read, so the answer still says where the reader had
    // stopped last time.
    const lastReadAt = readAt(db, chat, me);
    const found = messagePage(c, db, chat);
    // Only the newest page marks the chat as read, and only if something is unread; scrolling
    // through old pages moves no mark and sends no frames.
    if (!found.hasNewer && unreadOf(db, me).peers[peer.id]) read(me, peer.id);
    // Presence is mutual: if either of the two has switched showLastSeen off, the asker gets null.
    const shown = [me, peer.id].every((person) => switchesOf(db, person, 'dm').showLastSeen);
    return c.json({
      ...found,
      lastReadAt,
      peerLastReadAt: readAt(db, chat, peer.id),
      canMessage: friendshipOf(db, me, peer.id) === 'friends',
      peer: toPeer(c, peer),
      presence: shown ? { online: live.isHere(peer.id), lastSeenAt: readAt(db, chat, peer.id) } : null,
      privacy: { disappear: 'off', screenshotProtect: false },
    });
  });

  app.post(dmPath.pattern, async (c) => {
    const peer = peerOf(c);
    if (friendshipOf(db, asker(c), peer.id) !== 'friends') throw new Refusal(403, 'not_friends', `You can write to @${peer.username} once you are friends.`);
    return c.json({ message: toMessageRecord(c, deliver(c, peer, readMessage(c, await readInput(c)))) }, 201);
  });

  app.get(dmSearchPath.pattern, (c) => {
    const text = (c.req.query('q') ?? '').trim().toLowerCase();
    const rows = db.all<MessageRow>(sql`select * from messages where chat = ${chatOf(asker(c), peerOf(c).id)} and deleted_at is null
      and ${text} <> '' and instr(lower(content), ${text}) order by created_at desc limit 100`);
    // The total is that of the rows returned, so it stops at 100.
    return c.json({
      total: rows.length,
      results: rows.map((row) => ({ id: row.id, created_at: row.created_at, sender_id: row.sender, snippet: row.content.slice(0, 140) })),
    });
  });

  app.post(dmDeliveredPath.pattern, async (c) => {
    const [me, peer, upTo] = [asker(c), peerOf(c), (await readInput(c)).text('upTo', { min: 1, max: 30 })];
    // Messages already marked keep their first delivery time, and the asker's own messages are
    // untouched. A message created exactly at upTo is included.
    db.run(sql`update messages set delivered_at = ${now()}
      where chat = ${chatOf(me, peer.id)} and sender = ${peer.id} and delivered_at is null and created_at <= ${upTo}`);
    live.toPerson(peer.id, { type: 'dm_delivered', peerId: me, upTo });
    return c.json({});
  });

  /** Calls leave a line in the chat; the list of calls is made of these. */
  app.get(myCallsPath.pattern, (c) => {
    const me = asker(c);
    // The like patterns only narrow the search; the CALL test then drops ordinary messages that
    // begin with the same sign. As the limit comes first, fewer than 100 calls may be left.
    const rows = db.all<MessageRow>(sql`select * from messages where instr(chat, ':') and instr(chat, ${me})
      and (content like '📞 %' or content like '🎥 %') order by created_at desc limit 100`);
    const calls = rows.filter((row) => CALL.test(row.content)).map((row) => {
      const peer = db.get<Person>(sql`select * from people where id = ${row.chat.replace(me, '').replace(':', '')}`)!;
      // Hours are optional: 1:02:03 gives 3,723,000 ms and 2:05 gives 125,000. A missed or
      // declined call has no time at its end, so the match is null and the duration 0.
      const [hours, minutes, seconds] = (/(?:(\d+):)?(\d+):(\d+)$/.exec(row.content) ?? []).slice(1).map((part) => Number(part ?? 0));
      return {
        id: row.id,
        at: row.created_at,
        outgoing: row.sender === me,
        video: row.content.startsWith('🎥'),
        outcome: row.content.includes('Missed') ? 'missed' : row.content.endsWith('declined') ? 'declined' : 'completed',
        durationMs: (((hours ?? 0) * 60 + (minutes ?? 0)) * 60 + (seconds ?? 0)) * 1000,
        peer: { ...toPeer(c, peer), displayName: peer.display_name },
      };
    });
    return c.json({ calls });
  });

  app.post(chatMediaPath.pattern, async (c) => {
    const input = await readInput(c);
    const kind = input.oneOf('kind', ['image', 'gif', 'audio']);
    const path = await media.upload(input, asker(c), 'chat', kind === 'audio' ? 'any' : 'picture');
    // Only the measures the sender gave are returned; a missing one is left out and not set to 0.
    const meta = Object.fromEntries(['width', 'height', 'durationMs'].filter((name) => input.has(name)).map((name) => [name, input.number(name, { min: 0 })]));
    return c.json({ url: absolute(c, path), meta });
  });

  app.post(messageReportPath.pattern, (c) => {
    const [me, message] = [asker(c), findMessage(db, c.req.param('messageId')!)];
    // Somebody outside a two-person chat gets the same refusal as for an unknown id, so the answer
    // doesn't reveal that the message exists.
    if (!message || (message.chat.includes(':') && !message.chat.includes(me))) throw notFound('That message');
    report(db, now(), me, 'message', message.id, 'Reported from the chat');
    return c.json({});
  });

  app.get(sendTargetsPath.pattern, (c) => {
    const me = asker(c);
    const rows = db.all<Person>(sql`select people.* from friends join people on people.id = friend where person = ${me} and ${reachable(me, sql`friend`)}`);
    // The max over no messages still gives one row, holding null, so a friend without any messages
    // has lastChatAt null.
    return c.json({
      friends: rows.map((row) => ({
        ...toPeer(c, row),
        lastChatAt: db.get<{ at: string | null }>(sql`select max(created_at) as at from messages where chat = ${chatOf(me, row.id)}`)!.at,
      })),
    });
  });

  app.post(postSendPath.pattern, async (c) => {
    const [me, input] = [asker(c), await readInput(c)];
    const [post] = postRecords(c, db, me, [findPost(c, db)]);
    const wanted = parsePostShareBody(input.all, me);
    if (!wanted.ok) throw badInput(wanted.error);
    const { to, note } = wanted.value;
    const hourAgo = new Date(Date.now() - 3_600_000).toISOString();
    // Posts sent in the last hour are recognised by the post id in their meta, which the loop
    // below stores; ordinary messages don't use up the limit.
    let left = POST_SHARE_LIMITS.perHour - db.get<{ count: number }>(sql`select count(*) as count from messages
      where sender = ${me} and created_at > ${hourAgo} and json_extract(media_meta, '$.post.id') is not null`)!.count;
    const result = { sent: 0, skipped: { notFriends: 0, unavailable: 0, limited: 0 } };
    // The limit is checked last, so people who are blocked or no friends use none of it. With 2
    // left and 3 friends chosen, 2 are sent and 1 is counted as limited, and the request still
    // succeeds.
    for (const id of to) {
      const friendship = friendshipOf(db, me, id);
      if (friendship === 'blocked') result.skipped.unavailable += 1;
      else if (friendship !== 'friends') result.skipped.notFriends += 1;
      else if (left <= 0) result.skipped.limited += 1;
      else {
        deliver(c, findPerson(db, me, id), { content: postShareLine(post!.username), mediaUrl: null, mediaType: null, meta: { post: { id: post!.id, note } } });
        result.sent += 1;
        left -= 1;
      }
    }
    return c.json(result);
  });

  live.serve(LIVE, {
    frame({ person }, { type, to, stop }) {
      // Frames of another type, or for somebody who is no friend, are dropped without an answer.
      if (type !== 'dm_typing' || typeof to !== 'string' || friendshipOf(db, person, to) !== 'friends') return;
      live.toPerson(to, { type: 'dm_typing', from: person, ...(stop === true && { stop }) });
    },
  });
}
