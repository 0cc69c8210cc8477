/*
 * Answers for the inbox, its threads, search, delivery and read marks, the list of calls, uploads
 * and reports, and serves the live link of the inbox. Requests name a peer; chatOf turns the two
 * people into the key under which their messages are stored. Changes are written first and then
 * told to the phones concerned. Expired messages are removed before a request is handled, so the
 * queries here needn't look at expiry.
 */
import { parseCallLine } from '@/chat/messages/callLines';
import { dmReadPath } from '@/chat/chatRoutes';
import { escapeLike, normalizeSearch, searchSnippet } from '@/chat/messages/chatSearch';
import { dmKind } from '@/chat/messages/dmPreview';
import { VIEW_READ_GRACE_S } from '@/core/chat/disappearing';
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
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { badInput, notFound } from '../../refusal';
import { asker, type Services } from '../../services';
import { groups } from '../channels/groups';
import { chatOf, chatsOf, directMessages, toPeer, unreadOf } from './directMessages';
import {
  findMessage,
  messagePage,
  messageRecords,
  type MessageRow,
  MESSAGES,
  previewText,
  privacyOf,
  readAt,
  readMessage,
  removeExpired,
  SPOKEN,
  toPreviewed,
} from './messages';
import { friendshipOf, type Person, reachable, report } from '../people/people';
import { createPresence } from '../people/presence';
import { switchesOf } from '../settings';

/**
 * A row says that this person marked the chat with this peer as unread. The key allows one per
 * pair and direction, and the row goes when either person does.
 */
const TABLES = `
  create table marked_unread (
    person text not null references people on delete cascade, peer text not null references people on delete cascade,
    primary key (person, peer)
  ) strict;
`;

/** The inbox, its threads and the live link behind them. */
export function chats(services: Services): void {
  const { app, db, live, media, now } = services;
  const { peerOf, friendOf, read, expireViewed, send } = directMessages(services);
  const { isReadable } = groups(services);
  const presence = createPresence(db);
  db.tables(TABLES);

  // Hono runs this ahead of the handlers registered after it, so it has to stay above them.
  app.use('/v1/*', async (_, next) => {
    removeExpired(db);
    await next();
  });

  /** Friends who haven't written to each other yet come last: each is a chat to begin. */
  app.get(dmInboxPath.pattern, (c) => {
    const me = asker(c);
    const unread = unreadOf(db, me).peers;
    // Numbers each chat's messages from the newest and keeps number 1. Hidden ones are left out
    // before the numbering, so the newest one still visible takes their place.
    const lastOnes = db.all<MessageRow>(sql`select * from (
        select *, row_number() over (partition by chat order by created_at desc) as place from ${MESSAGES}
        where ${chatsOf(me)} and id not in (select message from hidden_messages where person = ${me})
      ) where place = 1`);
    const last = new Map(lastOnes.map((row) => [row.chat, row]));
    const friends = db.all<{ friend: string; since: string }>(sql`select friend, since from friends where person = ${me}`);
    const since = new Map(friends.map((row) => [row.friend, row.since]));
    // A chat's key is two ids joined by a colon. Splitting the keys and adding the friends yields
    // some ids twice, and one's own, so both are sorted out here.
    const ids = [...new Set([...last.keys()].flatMap((chat) => chat.split(':')).concat([...since.keys()]))].filter((id) => id !== me);
    // Drops whoever isn't reachable, such as somebody who has blocked the asker, even if there are
    // messages.
    const peers = db.all<Person>(sql`select * from people where id in (${ids}) and ${reachable(me, sql`id`)}`);
    const conversations = peers.map((peer) => {
      const chat = chatOf(me, peer.id);
      const row = last.get(chat);
      return {
        peer: toPeer(c, peer),
        last: row
          ? {
              id: row.id,
              preview: previewText(row, me),
              kind: dmKind(toPreviewed(row)),
              mine: row.sender === me,
              at: row.created_at,
              ...(row.expires_at && { expiresAt: row.expires_at }),
            }
          : null,
        unread: unread[peer.id] ?? 0,
        lastReadAt: readAt(db, chat, me),
        since: since.get(peer.id) ?? null,
      };
    });
    // Newest first, compared as text. The leading 1 or 0 outweighs the time after it, so a chat
    // with an old message still comes before a friendship made today.
    const order = ({ last: news, since: friendsSince }: (typeof conversations)[number]) => (news ? `1${news.at}` : `0${friendsSince}`);
    return c.json({ conversations: conversations.sort((a, b) => (order(a) < order(b) ? 1 : -1)) });
  });

  app.get(dmUnreadPath.pattern, (c) => c.json(unreadOf(db, asker(c))));

  app.get(dmPath.pattern, (c) => {
    const [me, peer] = [asker(c), peerOf(c)];
    const chat = chatOf(me, peer.id);
    const canMessage = friendshipOf(db, me, peer.id) === 'friends';
    // Both must show when they were last seen; whoever switches it off doesn't see it of others
    // either.
    const showsPresence = canMessage && [me, peer.id].every((person) => switchesOf(db, person, 'dm').showLastSeen);
    return c.json({
      ...messagePage(c, db, chat),
      lastReadAt: readAt(db, chat, me),
      peerLastReadAt: readAt(db, chat, peer.id),
      canMessage,
      peer: toPeer(c, peer),
      presence: showsPresence ? presence.of(peer.id) : null,
      privacy: privacyOf(db, chat),
    });
  });

  app.post(dmPath.pattern, async (c) => {
    const peer = friendOf(c);
    const row = send(c, peer, readMessage(c, await readInput(c)));
    return c.json({ message: messageRecords(c, db, asker(c), [row])[0] }, 201);
  });

  app.post(dmReadPath.pattern, (c) => {
    const [me, peer] = [asker(c), peerOf(c)];
    // Reading comes first: the countdown covers messages that have been read, and would pass over
    // these the other way round.
    read(me, peer.id);
    expireViewed(me, peer.id, VIEW_READ_GRACE_S);
    return c.json({});
  });

  app.delete(dmReadPath.pattern, (c) => {
    const [me, peer] = [asker(c), peerOf(c)];
    // The time of the last reading stays as it was, so the sender's 'seen' isn't taken back.
    // Marking twice changes nothing.
    db.run(sql`insert or ignore into marked_unread values (${me}, ${peer.id})`);
    const lastReadAt = readAt(db, chatOf(me, peer.id), me);
    live.toPerson(me, { type: 'dm_read', peerId: peer.id, unread: unreadOf(db, me).peers[peer.id], lastReadAt });
    return c.json({});
  });

  app.get(dmSearchPath.pattern, (c) => {
    const [me, peer, term] = [asker(c), peerOf(c), normalizeSearch(c.req.query('q'))];
    if (!term) throw badInput('Search for 2 to 100 letters.');
    // Curly apostrophes become straight ones in the message and in the term, so don't finds don’t.
    // The escaping keeps a typed % or _ from matching just anything.
    const rows = db.all<MessageRow>(sql`select * from messages where chat = ${chatOf(me, peer.id)} and deleted_at is null and ${SPOKEN}
      and replace(content, '’', '''') like ${`%${escapeLike(term.replaceAll('’', "'"))}%`} escape '\\'
      and id not in (select message from hidden_messages where person = ${me}) order by created_at desc`);
    // The total counts every hit, while the list stops at 100.
    return c.json({
      total: rows.length,
      results: rows.slice(0, 100).map((row) => ({
        id: row.id,
        created_at: row.created_at,
        sender_id: row.sender,
        snippet: searchSnippet(row.content, term),
      })),
    });
  });

  app.post(dmDeliveredPath.pattern, async (c) => {
    const [me, peer, upTo] = [asker(c), peerOf(c), (await readInput(c)).text('upTo', { min: 1, max: 30 })];
    // Takes in the peer's messages up to that time which aren't marked yet. A repeated report
    // reaches none, and the peer isn't told again.
    const reached = db.run(sql`update messages set delivered_at = ${now()}
      where chat = ${chatOf(me, peer.id)} and sender = ${peer.id} and delivered_at is null and created_at <= ${upTo}`);
    if (reached > 0) live.toPerson(peer.id, { type: 'dm_delivered', peerId: me, upTo });
    return c.json({});
  });

  /** Calls leave a line in the chat; the list of calls is made of these. */
  app.get(myCallsPath.pattern, (c) => {
    const me = asker(c);
    const rows = db.all<MessageRow>(sql`select * from messages where ${chatsOf(me)} and media_type is null
      and (content like '📞 %' or content like '🎥 %') order by created_at desc limit 100`);
    // The query goes by the first sign alone. A text that parseCallLine doesn't take for a call is
    // dropped here, so fewer than 100 may come back.
    const calls = rows.flatMap((row) => {
      const call = parseCallLine(row.content);
      // Taking one's own id and the colon out of the chat's key leaves the peer's id.
      const peer = db.get<Person>(sql`select * from people where id = ${row.chat.replace(me, '').replace(':', '')} and ${reachable(me, sql`id`)}`);
      if (!call || !peer) return [];
      return [{ id: row.id, at: row.created_at, outgoing: row.sender === me, ...call, peer: { ...toPeer(c, peer), displayName: peer.display_name } }];
    });
    return c.json({ calls });
  });

  app.post(chatMediaPath.pattern, async (c) => {
    const input = await readInput(c);
    const kind = input.oneOf('kind', ['image', 'gif', 'audio']);
    const path = await media.upload(input, asker(c), 'chat', kind === 'audio' ? 'any' : 'picture');
    // Keeps just the measures that were sent, each at least 0, so the answer has no empty entries.
    const meta = Object.fromEntries(['width', 'height', 'durationMs'].filter((name) => input.has(name)).map((name) => [name, input.number(name, { min: 0 })]));
    return c.json({ url: absolute(c, path), meta });
  });

  app.post(messageReportPath.pattern, (c) => {
    const [me, message] = [asker(c), findMessage(db, c.req.param('messageId')!)];
    // A colon in the key marks a chat of two, where one must be one of them; for other keys the
    // group decides. An unknown message and somebody else's get the same answer, so neither gives
    // itself away.
    const mine = message && (message.chat.includes(':') ? message.chat.split(':').includes(me) : isReadable(me, message.chat));
    if (!mine) throw notFound('That message');
    report(db, now(), me, 'message', message.id, 'Reported from the chat');
    return c.json({});
  });

  live.serve('/live/inbox', {
    opened: presence.came,
    closed: presence.left,
    // Any state but 'active' counts as having left, though the socket stays open.
    frame(guest, { type, to, stop, state }) {
      if (type === 'presence') return state === 'active' ? presence.came(guest) : presence.left(guest);
      const friend = typeof to === 'string' ? to.toLowerCase() : '';
      // Typing is passed on between friends alone; other frames are dropped without an answer.
      if (type !== 'dm_typing' || friendshipOf(db, guest.person, friend) !== 'friends') return;
      live.toPerson(friend, { type: 'dm_typing', from: guest.person, ...(stop === true && { stop }) });
    },
  });
}
