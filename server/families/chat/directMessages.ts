import type { Context } from 'hono';
import { isQuietCallLine, parseCallLine } from '@/chat/messages/callLines';
import { dmKind } from '@/chat/messages/dmPreview';
import type { Message } from '@/core/records/message';
import { previewIn } from '../posts/links';
import { type Database, sql } from '../../database';
import { absolute } from '../../media/media';
import { wrote } from '../../noticeCopy';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import {
  addMessage,
  findMessage,
  markRead,
  type MessageBody,
  messageRecords,
  type MessageRow,
  privacyOf,
  readAt,
  toPreviewed,
} from './messages';
import { findPerson, friendshipOf, type Person, reachable } from '../people/people';

/** What all paths of one-to-one chats share. */

/** Both people's ids in one order, so that either finds the same chat. */
export const chatOf = (one: string, other: string) => [one, other].sort().join(':');

/** All one-to-one chats of a person, who stands before the colon or after it; each has its index. */
export const chatsOf = (me: string) =>
  sql`((messages.chat > ${`${me}:`} and messages.chat < ${`${me};`}) or substr(messages.chat, instr(messages.chat, ':') + 1) = ${me})`;

const SHARED = ['invite', 'post', 'product', 'result'];

/** Calls and what is shared come from other screens than the chat. */
export function isWritten({ content, mediaType, meta }: MessageBody): boolean {
  const [media_type, media_meta] = [mediaType as Message['media_type'], meta as Message['media_meta']];
  return !SHARED.includes(dmKind({ media_type, media_meta })) && !media_meta?.channelInvite && !parseCallLine(content);
}

export const toPeer = (c: Context, person: Person) => ({
  id: person.id,
  username: person.username,
  avatarUrl: absolute(c, person.avatar_url),
  verified: person.verified === 1,
});

/** Unread direct messages, in all and by friend. Calls that were taken or declined are no news. */
export function unreadOf(db: Database, me: string) {
  const rows = db.all<MessageRow>(sql`select messages.* from messages
    left join reads on reads.chat = messages.chat and reads.person = ${me}
    where ${chatsOf(me)} and sender <> ${me} and deleted_at is null and created_at > coalesce(reads.at, '') and ${reachable(me, sql`sender`)}`);
  const marked = db.all<{ peer: string }>(sql`select peer from marked_unread where person = ${me} and ${reachable(me, sql`peer`)}`);
  const peers: Record<string, number> = Object.fromEntries(marked.map(({ peer }) => [peer, 0]));
  for (const row of rows) if (!isQuietCallLine(toPreviewed(row))) peers[row.sender] = (peers[row.sender] ?? 0) + 1;
  for (const { peer } of marked) peers[peer] ||= 1;
  return { total: Object.values(peers).reduce((sum, count) => sum + count, 0), peers };
}

export function directMessages({ db, live, notify, now }: Services) {
  const peerOf = (c: Context<Env>) => {
    const peer = findPerson(db, asker(c), c.req.param('peerId')!);
    if (peer.id === asker(c)) throw badInput('That would be a diary.');
    return peer;
  };

  /** The peer that the path names, if the two may write to each other. */
  const friendOf = (c: Context<Env>) => {
    const peer = peerOf(c);
    if (friendshipOf(db, asker(c), peer.id) !== 'friends') {
      throw new Refusal(403, 'not_friends', `You can write to @${peer.username} once you are friends.`);
    }
    return peer;
  };

  const toBoth = (one: string, other: string, frame: { type: string; [field: string]: unknown }) => {
    for (const person of [one, other]) live.toPerson(person, frame);
  };

  /** Moves the asker's read point. Whoever is blocked never learns that their old messages are looked at. */
  function read(me: string, peer: string): void {
    if (friendshipOf(db, me, peer) === 'blocked') return;
    const [chat, at] = [chatOf(me, peer), now()];
    markRead(db, chat, me, at);
    db.run(sql`delete from marked_unread where person = ${me} and peer = ${peer}`);
    live.toPerson(me, { type: 'dm_read', peerId: peer, unread: 0, lastReadAt: at });
    live.toPerson(peer, { type: 'dm_seen', peerId: me, lastReadAt: at });
  }

  /** Messages that go after viewing and that the viewer has read go this soon. */
  function expireViewed(viewer: string, sender: string, seconds: number) {
    const chat = chatOf(viewer, sender);
    const upTo = readAt(db, chat, viewer) ?? '';
    const expiresAt = new Date(Date.now() + seconds * 1000).toISOString();
    const n = db.run(sql`update messages set expires_at = ${expiresAt}
      where chat = ${chat} and sender = ${sender} and disappear_mode = 'view' and created_at <= ${upTo} and expires_at > ${expiresAt}`);
    if (n > 0) toBoth(sender, viewer, { type: 'dm_expiry', sender, to: viewer, upTo, expiresAt });
    return { n, upTo, expiresAt };
  }

  const unreadFrom = (me: string, peer: string) => unreadOf(db, me).peers[peer] ?? 0;

  /** Stores a message and hands it to all phones of both. Whoever writes one has read what was new. */
  function deliver(c: Context<Env>, peer: Person, body: MessageBody): MessageRow {
    const me = asker(c);
    const hasRead = isWritten(body);
    if (hasRead && unreadFrom(me, peer.id)) read(me, peer.id);
    const row = addMessage(db, now(), chatOf(me, peer.id), me, body);
    if (hasRead) markRead(db, row.chat, me, row.created_at);
    const from = toPeer(c, findPerson(db, me, me));
    for (const person of [peer.id, me]) {
      const [message] = messageRecords(c, db, person, [row]);
      live.toPerson(person, { type: 'dm', message, from, to: peer.id });
    }
    // A phone takes its user's own message for a sign that they have read the others.
    const unread = unreadFrom(me, peer.id);
    if (unread) live.toPerson(me, { type: 'dm_read', peerId: peer.id, unread, lastReadAt: readAt(db, row.chat, me) });
    return row;
  }

  /** What somebody writes also rings, and the card of its first link follows. */
  function send(c: Context<Env>, peer: Person, body: MessageBody): MessageRow {
    const row = deliver(c, peer, body);
    const isProtected = row.expires_at !== null || privacyOf(db, row.chat).screenshotProtect;
    if (!isQuietCallLine(toPreviewed(row))) notify(peer.id, row.sender, wrote(row.content, row.media_type, isProtected));
    const link_preview = !body.noCard && previewIn(db, row.content);
    if (!link_preview) return row;
    db.run(sql`update messages set link_preview = ${JSON.stringify(link_preview)} where id = ${row.id}`);
    toBoth(row.sender, peer.id, { type: 'dm_patch', messageId: row.id, sender: row.sender, to: peer.id, patch: { link_preview } });
    return findMessage(db, row.id)!;
  }

  /** A line in the chat about what the asker did to it. */
  const note = (c: Context<Env>, peer: Person, event: string, content: string) =>
    deliver(c, peer, { content, mediaUrl: null, mediaType: null, meta: { system: { event } } });

  /** The message that the path names, in the chat with the peer that it names. */
  function messageOf(c: Context<Env>, peer: Person): MessageRow {
    const row = findMessage(db, c.req.param('messageId')!);
    if (row?.chat !== chatOf(asker(c), peer.id)) throw notFound('That message');
    return row;
  }

  return { peerOf, friendOf, toBoth, read, expireViewed, deliver, send, note, messageOf };
}
