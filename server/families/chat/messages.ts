/*
 * Stores chat messages in SQLite and turns them into the records that a phone gets, for one-to-one
 * chats and channels alike. A request becomes a body in `readMessage`, and `addMessage` stores it
 * with the expiry that the chat's privacy setting gives it, then reads it back joined with its
 * sender and reactions. Such joined rows are what `messageRecords` expects; it shapes them for one
 * viewer, adding shared posts and the state of rooms. `messagePage` picks the rows of one page by
 * time. Times are compared as text here, so they have to share one ISO format for order, expiry
 * and read points to hold.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import type { Message } from '@/core/records/message';
import { disappearExpiry, type DisappearMode } from '@/core/chat/disappearing';
import { readPostShareMeta } from '@/core/posts/shareRules';
import { dmPreview } from '@/chat/messages/dmPreview';
import { type Database, sql } from '../../database';
import type { Input } from '../../input';
import { absolute, isUpload, ownPath } from '../../media/media';
import { LAST } from '../../paging';
import { badInput } from '../../refusal';
import { asker, type Env } from '../../services';
import type { Person } from '../people/people';
import { isGifAddress } from '../posts/gifs';
import { quotedPosts } from '../posts/postRecords';
import { roomGlance } from '../../rooms/roomGlance';

/**
 * With `around` this is split in half: 20 messages before that time and 20 from it on.
 */
const PAGE = 40;
const KINDS = ['image', 'gif', 'sticker', 'audio'];

/** Direct messages and channels keep theirs side by side; `chat` is a channel's id or both people's. */
const TABLES = `
  create table messages (
    id text primary key, chat text not null, sender text not null references people on delete cascade, content text not null,
    media_url text, media_type text, media_meta text, link_preview text, created_at text not null, delivered_at text, deleted_at text,
    expires_at text, disappear_mode text
  ) strict;
  create index messages_of on messages (chat, created_at);
  create index messages_with on messages (substr(chat, instr(chat, ':') + 1));
  create index messages_expiring on messages (expires_at) where expires_at is not null;
  create table message_reactions (
    message text not null references messages on delete cascade, person text not null references people on delete cascade,
    emoji text not null, primary key (message, person)
  ) strict;
  create table hidden_messages (
    message text not null references messages on delete cascade, person text not null references people on delete cascade,
    primary key (message, person)
  ) strict;
  create table reads (
    chat text not null, person text not null references people on delete cascade, at text not null, primary key (chat, person)
  ) strict;
  create table chat_privacy (chat text primary key, disappear text not null default 'off', screenshot_protect integer not null default 0) strict;
`;

export const messageTables = (db: Database) => db.tables(TABLES);

/**
 * A message before it has an id, a time or an expiry. Those from a request come through
 * `readMessage`; the server's own notes are built directly and may carry `meta.system`, which a
 * request cannot.
 */
export interface MessageBody {
  content: string;
  mediaUrl: string | null;
  mediaType: string | null;
  meta: object | null;
  /** Its sender took the card of its link off. */
  noCard?: boolean;
}

/**
 * `username`, `avatar_url` and `reactions` come from the join in `MESSAGES`. Rows selected
 * straight from the table lack them, which is enough for `toPreviewed` but not for
 * `messageRecords`.
 */
export type MessageRow = Pick<Person, 'username' | 'avatar_url'> & {
  id: string;
  chat: string;
  sender: string;
  content: string;
  media_url: string | null;
  media_type: string | null;
  media_meta: string | null;
  /** As JSON: "null" for a link that is to have no card. */
  link_preview: string | null;
  created_at: string;
  delivered_at: string | null;
  deleted_at: string | null;
  /**
   * Null for a message that stays. Otherwise `removeExpired` deletes the row once this time is
   * reached.
   */
  expires_at: string | null;
  /**
   * The chat's mode at the time of writing, so a later change of the setting leaves older messages
   * as they were. Null whenever there is no expiry.
   */
  disappear_mode: string | null;
  /** As JSON, in the order in which they came. */
  reactions: string;
};

/** Messages with their senders and reactions. */
export const MESSAGES = sql`(
  select messages.*, username, avatar_url, (
    select json_group_array(json_object('userId', person, 'emoji', emoji) order by message_reactions.rowid)
    from message_reactions where message = messages.id
  ) as reactions
  from messages join people on people.id = sender
) as messages`;

/** Not what merely happened in the chat. */
export const SPOKEN = sql`json_extract(media_meta, '$.system') is null`;

/**
 * For use after `not in`. Its column is declared `not null`, which matters: a single null in the
 * list would keep every row from matching.
 */
const hiddenFrom = (person: string) => sql`(select message from hidden_messages where person = ${person})`;

/** Only the server says what happened in a chat, invites into a group and counts a poll: nobody writes that themselves. */
function readMeta(input: Input): object | null {
  // A missing `meta` becomes null, which passes the next check because `typeof null` is "object".
  const meta = input.raw('meta') ?? null;
  if (typeof meta !== 'object' || JSON.stringify(meta).length > 8000) throw badInput('"meta" is too large.');
  // The overrides have to follow the spread to win over what the client sent. The keys remain with
  // the value undefined until `JSON.stringify` drops them, which is why `addMessage` tests the
  // value of `system` as well as its presence.
  return meta && { ...meta, system: undefined, court: undefined, channelInvite: undefined, invite: undefined, poll: undefined };
}

export function readMessage(c: Context, input: Input): MessageBody {
  const mediaUrl = input.text('mediaUrl', { max: 1000 });
  const own = ownPath(c, mediaUrl);
  // An upload is recognised by its own path, a GIF by the address as it was sent; anything else is
  // refused.
  if (mediaUrl && !isUpload(own) && !isGifAddress(mediaUrl)) throw badInput('Upload the file first.');
  // The kind is asked for only when there is a file. Only an explicit false for `linkPreview`
  // turns the card off; leaving the field out does not.
  const body = {
    content: input.text('content', { max: 4000 }),
    mediaUrl: own || null,
    mediaType: mediaUrl ? input.oneOf('mediaType', KINDS) : null,
    meta: readMeta(input),
    noCard: input.raw('linkPreview') === false,
  };
  if (!body.content && !body.mediaUrl) throw badInput('Write something first.');
  return body;
}

/**
 * A chat has no row until somebody changes its settings, so a missing one means the defaults:
 * nothing disappears and screenshots are not protected.
 */
export function privacyOf(db: Database, chat: string): { disappear: DisappearMode; screenshotProtect: boolean } {
  const row = db.get<{ disappear: DisappearMode; screenshot_protect: number }>(sql`select * from chat_privacy where chat = ${chat}`);
  return { disappear: row?.disappear ?? 'off', screenshotProtect: row?.screenshot_protect === 1 };
}

/**
 * The expiry counts from `at`, not from the moment of the insert. A caller that passes its own
 * `id` must pass a new one, since a duplicate breaks the primary key.
 */
export function addMessage(db: Database, at: string, chat: string, sender: string, body: MessageBody, id: string = randomUUID()): MessageRow {
  const { disappear } = privacyOf(db, chat);
  // What happened in the chat stays on record.
  const expiry = body.meta && 'system' in body.meta && body.meta.system ? null : disappearExpiry(disappear, Date.parse(at));
  // `link_preview` has two empty states. The text "null" says that the sender refused a card, and
  // reaches the phone as a null field; an SQL null says that there is none so far, and the field
  // is left out.
  db.run(sql`insert into messages (id, chat, sender, content, media_url, media_type, media_meta, link_preview, created_at, expires_at, disappear_mode)
    values (${id}, ${chat}, ${sender}, ${body.content}, ${body.mediaUrl}, ${body.mediaType}, ${body.meta && JSON.stringify(body.meta)},
      ${body.noCard ? 'null' : null}, ${at}, ${expiry}, ${expiry && disappear})`);
  // Read back through the join, because the caller needs the sender's name and the reactions too.
  return findMessage(db, id)!;
}

/**
 * Deleted messages are found as well, and so are expired ones that have not been removed yet.
 */
export const findMessage = (db: Database, id: string) => db.get<MessageRow>(sql`select * from ${MESSAGES} where id = ${id}`);

/** Those whose time has come are gone for everybody. */
export const removeExpired = (db: Database) => db.run(sql`delete from messages where expires_at <= ${new Date().toISOString()}`);

const metaOf = (row: Pick<MessageRow, 'media_meta'>) => (row.media_meta ? (JSON.parse(row.media_meta) as Message['media_meta']) : null);

const sharedPost = (row: MessageRow) => readPostShareMeta(metaOf(row))?.id;

/** What became of the room that a message calls into. */
const withRoom = (db: Database, viewer: string, meta: Message['media_meta']) =>
  meta?.invite ? { ...meta, invite: { ...meta.invite, ...roomGlance(db, viewer, meta.invite.game, meta.invite.code), title: meta.invite.title } } : meta;

/** As that person may see them. */
export function messageRecords(c: Context, db: Database, viewer: string, rows: MessageRow[]) {
  // Looked up once for the whole page rather than per message; rows without a shared post
  // contribute undefined.
  const card = quotedPosts(c, db, viewer, rows.map(sharedPost));
  return rows.map((row) => {
    const post = sharedPost(row);
    return {
      id: row.id,
      content: row.content,
      created_at: row.created_at,
      sender_id: row.sender,
      username: row.username,
      avatar_url: absolute(c, row.avatar_url),
      media_url: absolute(c, row.media_url),
      media_type: row.media_type,
      media_meta: withRoom(db, viewer, metaOf(row)),
      ...(row.link_preview && { link_preview: JSON.parse(row.link_preview) as object | null }),
      delivered_at: row.delivered_at,
      deleted_at: row.deleted_at,
      reactions: JSON.parse(row.reactions) as object[],
      ...(row.expires_at && { expires_at: row.expires_at, disappear_mode: row.disappear_mode }),
      ...(post && { post_card: card(post) }),
    };
  });
}

/** A page of a chat, oldest first: the newest one, or the one before, after or around a time. */
export function messagePage(c: Context<Env>, db: Database, chat: string) {
  // If several are given, `after` wins over `around`, and `around` over `before`.
  const { before, after, around } = c.req.query();
  const me = asker(c);
  const shown = (rows: MessageRow[]) => messageRecords(c, db, me, rows);
  // Fetches one row more than is shown, which tells whether there are more without a second query.
  // These come newest first, so that the limit keeps the ones nearest to the time.
  const earlier = (limit: string, count: number) =>
    db.all<MessageRow>(sql`select * from ${MESSAGES} where chat = ${chat} and created_at < ${limit}
      and id not in ${hiddenFrom(me)} order by created_at desc limit ${count + 1}`);
  // Includes the time itself, so the message that `around` points at opens the newer half.
  const later = (limit: string, count: number) =>
    db.all<MessageRow>(sql`select * from ${MESSAGES} where chat = ${chat} and created_at >= ${limit}
      and id not in ${hiddenFrom(me)} order by created_at limit ${count + 1}`);

  if (after) {
    // "~" sorts behind the characters of an ISO time, so a message at exactly `after` is left out
    // although the query uses `>=`.
    const rows = later(`${after}~`, PAGE);
    return { messages: shown(rows.slice(0, PAGE)), hasMore: true, hasNewer: rows.length > PAGE };
  }
  const half = around ? PAGE / 2 : PAGE;
  const older = earlier(around ?? before ?? LAST, half);
  const newer = around ? later(around, half) : [];
  // With 45 messages and no query, 41 are fetched, the newest 40 are shown in reversed order, and
  // `hasMore` is true. With `before`, newer ones are taken for granted, since the phone is paging
  // back from them.
  return {
    messages: shown([...older.slice(0, half).reverse(), ...newer.slice(0, half)]),
    hasMore: older.length > half,
    hasNewer: newer.length > half || !!before,
  };
}

/**
 * Null if that person has no read point in the chat yet.
 */
export const readAt = (db: Database, chat: string, person: string) =>
  db.get<{ at: string }>(sql`select at from reads where chat = ${chat} and person = ${person}`)?.at ?? null;

/**
 * A read point only moves forward: marking 10:00 after 10:05 leaves 10:05, so calls may arrive out
 * of order.
 */
export const markRead = (db: Database, chat: string, person: string, at: string) =>
  db.run(sql`insert into reads values (${chat}, ${person}, ${at}) on conflict do update set at = max(at, excluded.at)`);

/**
 * The part of a row that previews and the check for quiet calls work on. The casts check nothing
 * at run time.
 */
export const toPreviewed = (row: MessageRow) => ({
  content: row.content,
  media_type: row.media_type as Message['media_type'],
  media_meta: metaOf(row),
  deleted_at: row.deleted_at,
  disappear_mode: row.disappear_mode as Message['disappear_mode'],
});

export const previewText = (row: MessageRow, me: string) => dmPreview(toPreviewed(row), row.sender === me);
