/*
 * Stores and reads the messages of direct chats and channels alike, told apart only by the chat
 * key. A new message passes through readMessage, which checks it, then addMessage, which inserts
 * it, marks the chat as read for the sender and returns the stored row. toMessageRecord shapes
 * such rows for the client, and messagePage does so for a whole page. Times are compared as text
 * throughout, so they must all share one sortable format.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { type Database, sql } from '../database';
import type { Input } from '../input';
import { absolute, ownPath } from '../media/media';
import { LAST } from '../paging';
import { badInput } from '../refusal';
import type { Person } from './people';

const PAGE = 40;
const KINDS = ['image', 'gif', 'sticker', 'audio'];

/** Direct messages and channels keep theirs side by side; `chat` is a channel's id or both people's. */
const TABLES = `
  create table messages (
    id text primary key, chat text not null, sender text not null references people on delete cascade, content text not null,
    media_url text, media_type text, media_meta text, created_at text not null, delivered_at text, deleted_at text
  ) strict;
  create index messages_of on messages (chat, created_at);
  create table reads (
    chat text not null, person text not null references people on delete cascade, at text not null, primary key (chat, person)
  ) strict;
`;

export const messageTables = (db: Database) => db.tables(TABLES);

/**
 * A message that has been checked: absent media and meta are null, and content may be empty only
 * if there is media.
 */
export interface MessageBody {
  content: string;
  mediaUrl: string | null;
  mediaType: string | null;
  meta: object | null;
}

/**
 * The name and picture are joined from people at reading time, so old messages show the sender's
 * present ones.
 */
export type MessageRow = Pick<Person, 'username' | 'avatar_url'> & {
  id: string;
  chat: string;
  sender: string;
  content: string;
  media_url: string | null;
  media_type: string | null;
  media_meta: string | null;
  created_at: string;
  delivered_at: string | null;
  deleted_at: string | null;
};

export function readMessage(c: Context, input: Input): MessageBody {
  const mediaUrl = input.text('mediaUrl', { max: 1000 });
  const own = ownPath(c, mediaUrl);
  // Media from elsewhere is accepted with an https address without spaces, unless it is declared
  // as audio. Everything else must resolve to a path under /media/.
  const isGif = /^https:\/\/\S+$/.test(mediaUrl) && input.raw('mediaType') !== 'audio';
  if (mediaUrl && !own.startsWith('/media/') && !isGif) throw badInput('Upload the file first.');
  const meta = input.raw('meta');
  // The limit counts characters of the JSON text. Null passes, as its typeof is "object", and ends
  // up as null just like a missing value.
  if (meta !== undefined && (typeof meta !== 'object' || JSON.stringify(meta).length > 8000)) throw badInput('"meta" is too large.');
  const body = {
    content: input.text('content', { max: 4000 }),
    mediaUrl: own || null,
    mediaType: mediaUrl ? input.oneOf('mediaType', KINDS) : null,
    meta: (meta as object | undefined) ?? null,
  };
  // Checked last because media alone is enough: a picture without words is a valid message.
  if (!body.content && !body.mediaUrl) throw badInput('Write something first.');
  return body;
}

export function addMessage(db: Database, at: string, chat: string, sender: string, body: MessageBody, id: string = randomUUID()): MessageRow {
  // The && keeps a missing meta as null in the column instead of storing the text "null".
  db.run(sql`insert into messages (id, chat, sender, content, media_url, media_type, media_meta, created_at)
    values (${id}, ${chat}, ${sender}, ${body.content}, ${body.mediaUrl}, ${body.mediaType}, ${body.meta && JSON.stringify(body.meta)}, ${at})`);
  // Whoever writes has also read the chat up to their own message, so it doesn't count as unread
  // for them.
  markRead(db, chat, sender, at);
  return findMessage(db, id)!;
}

export const findMessage = (db: Database, id: string) =>
  db.get<MessageRow>(sql`select messages.*, username, avatar_url from messages join people on people.id = sender where messages.id = ${id}`);

export const toMessageRecord = (c: Context, row: MessageRow) => ({
  id: row.id,
  content: row.content,
  created_at: row.created_at,
  sender_id: row.sender,
  username: row.username,
  avatar_url: absolute(c, row.avatar_url),
  media_url: absolute(c, row.media_url),
  media_type: row.media_type,
  media_meta: row.media_meta ? (JSON.parse(row.media_meta) as object) : null,
  delivered_at: row.delivered_at,
  deleted_at: row.deleted_at,
  reactions: [],
});

/** A page of a chat, oldest first: the newest one, or the one before, after or around a time. */
export function messagePage(c: Context, db: Database, chat: string) {
  const { before, after, around } = c.req.query();
  // Asks for one row more than the page holds. If 41 come back for a page of 40, there are more,
  // and the extra row is cut off before sending.
  const earlier = (limit: string, count: number) =>
    db.all<MessageRow>(sql`select messages.*, username, avatar_url from messages join people on people.id = sender
      where chat = ${chat} and created_at < ${limit} order by created_at desc limit ${count + 1}`);
  const later = (limit: string, count: number) =>
    db.all<MessageRow>(sql`select messages.*, username, avatar_url from messages join people on people.id = sender
      where chat = ${chat} and created_at >= ${limit} order by created_at limit ${count + 1}`);

  if (after) {
    // The tilde sorts after the characters of a timestamp, so the message at exactly that time is
    // left out although the query uses >=.
    const rows = later(`${after}~`, PAGE);
    return { messages: rows.slice(0, PAGE).map((row) => toMessageRecord(c, row)), hasMore: true, hasNewer: rows.length > PAGE };
  }
  // A page around a time takes up to 20 messages before it and 20 from it onwards, so the one at
  // that exact time is in the newer half. If several parameters are sent, after wins, then around,
  // then before.
  const half = around ? PAGE / 2 : PAGE;
  const older = earlier(around ?? before ?? LAST, half);
  const newer = around ? later(around, half) : [];
  // Older rows arrive newest first and are cut before being reversed, so the ones dropped are the
  // furthest back.
  return {
    messages: [...older.slice(0, half).reverse(), ...newer.slice(0, half)].map((row) => toMessageRecord(c, row)),
    hasMore: older.length > half,
    hasNewer: newer.length > half || !!before,
  };
}

export const readAt = (db: Database, chat: string, person: string) =>
  db.get<{ at: string }>(sql`select at from reads where chat = ${chat} and person = ${person}`)?.at ?? null;

/**
 * Keeps the later of the two times, so a delayed request can't make read messages unread again.
 */
export const markRead = (db: Database, chat: string, person: string, at: string) =>
  db.run(sql`insert into reads values (${chat}, ${person}, ${at}) on conflict do update set at = max(at, excluded.at)`);

const LABELS: Record<string, string> = { image: '📷 Photo', audio: '🎤 Voice note', gif: '🎞️ GIF', sticker: '✨ Sticker' };

/**
 * A known media type shows its label even if there is a caption. The limit of 120 applies before
 * "You: " is put in front, so an own message can reach 125 characters.
 */
export const previewText = (row: MessageRow, me: string) =>
  (row.sender === me ? 'You: ' : '') + (LABELS[row.media_type ?? ''] ?? (row.content || 'Message')).slice(0, 120);
