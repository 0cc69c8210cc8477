/*
 * Registers the HTTP paths that list, create, read, edit, archive and restore groups, and those
 * for a group's photo, privacy and screenshots. A request that names a group first goes through
 * findChannel, findJoined or findAllowed, which throw a refusal, so the lines after them work on a
 * row that the asker may use. Changes are written with SQL, and most are announced through say or
 * note, which store a line in the chat and send it to whoever has the group open. After creating
 * or editing, the answer is read from the database again.
 */
import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { validateChannelInput } from '@/channels/channelInput';
import { channelLivePath, channelPath, channelPhotoPath, channelRestorePath } from '@/channels/channelRoutes';
import { CHANNEL_LIMITS } from '@/channels/channelRules';
import { channelPrivacyPath, channelScreenshotPath } from '@/chat/chatRoutes';
import { CHANNEL_DISAPPEAR_MODES } from '@/core/chat/disappearing';
import { channelsPath } from '@/core/rest/routes';
import { type Database, sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { badInput, Refusal } from '../../refusal';
import { asker, type Env, type Services } from '../../services';
import { channelDetails, channelRecord, type ChannelRow, channelsFor, FINDABLE, groups, unreadNotices } from './groups';
import { type MessageRow, MESSAGES, previewText, readAt, SPOKEN } from '../chat/messages';
import { changePrivacy, tellScreenshot } from '../chat/privacyChanges';
import { COMMUNITY } from '../posts/postRecords';

/** Every group that the person is in or may find, with what was said last. */
export function channelListOf(c: Context, db: Database, me: string) {
  // An archived group still comes back to its owner and to nobody else, although FINDABLE alone
  // would let every member find it.
  const rows = db.all<ChannelRow>(sql`select * from ${channelsFor(me)}
    where ${FINDABLE} and (archived_at is null or role = 'owner') order by name`);
  const all = rows.map((row) => {
    // For a private group that the person has only asked to join, the last condition is false, so
    // no row is found and the three last_ fields are null. A public group shows its last line to
    // visitors too.
    const last = db.get<MessageRow>(sql`select * from ${MESSAGES} where chat = ${row.id} and ${SPOKEN}
      and ${!row.is_private || row.role !== null} order by created_at desc limit 1`);
    const opened = readAt(db, row.id, me);
    // Counts from the last opening, or from joining if the group was never opened. With neither,
    // the comparison is with null, which matches no row, so the count is 0.
    const unread = db.get<{ count: number }>(sql`select count(*) as count from messages
      where chat = ${row.id} and sender <> ${me} and created_at > ${opened ?? row.joined_at} and ${SPOKEN}`)!.count;
    return {
      ...channelRecord(c, db, row),
      // The list is kept on phones, where nothing would take back what disappears here.
      last_message: last?.expires_at ? '⏱ Disappearing message' : last ? previewText(last, '') : null,
      last_sender: last?.username ?? null,
      last_at: last?.created_at ?? null,
      unread_count: row.role && !row.archived_at ? unread : 0,
      opened: opened !== null,
      ...(row.archived_at && { archived: true }),
    };
  });
  // Archived groups add nothing to the totals. Two open groups with 3 and 0 unread messages give
  // an unreadTotal of 3 and an unreadChannels of 1.
  const channels = all.filter(({ archived }) => !archived);
  const unread = channels.filter(({ unread_count }) => unread_count > 0);
  return {
    channels,
    archived: all.filter(({ archived }) => archived),
    voiceProvider: 'livekit',
    unreadTotal: unread.reduce((sum, { unread_count }) => sum + unread_count, 0),
    unreadChannels: unread.length,
    noticeUnread: unreadNotices(db, me),
  };
}

/**
 * Archived groups do not count, so archiving one makes room. It is asked before a group is added:
 * were the limit 5, the owner of 4 could add one and the owner of 5 could not.
 */
export const ownsTooMany = (db: Database, person: string) =>
  db.get<{ count: number }>(sql`select count(*) as count from members join channels on channels.id = channel
    where person = ${person} and role = 'owner' and archived_at is null`)!.count >= CHANNEL_LIMITS.maxOwned;

/** Groups and their settings. */
export function channels(services: Services): void {
  const { app, db, live, media, now } = services;
  const { channelFor, findChannel, isReadable, findJoined, findAllowed, post, say } = groups(services);

  // Reads the group anew, so the answer shows what was just written. It does not test whether the
  // asker may find the group, so that must be settled before, and the id must exist.
  const details = (c: Context<Env>, id: string) => ({ channel: channelDetails(c, db, channelFor(asker(c), id)!) });
  // Takes finished text, where say builds its own from the event. The privacy helpers get it as a
  // callback.
  const note = (c: Context<Env>, id: string, event: string, content: string) =>
    post(c, id, { content, mediaUrl: null, mediaType: null, meta: { system: { event } } });

  app.get(channelsPath.pattern, (c) => c.json(channelListOf(c, db, asker(c))));

  app.post(channelsPath.pattern, async (c) => {
    const [me, checked] = [asker(c), validateChannelInput((await readInput(c)).all, { mode: 'create' })];
    if (!checked.ok) throw badInput(checked.error);
    const { name, type, description, icon, visibility, approvalRequired, memberCap, communityId } = checked.value;
    if (communityId !== COMMUNITY.id) throw badInput('Pick a community.');
    if (ownsTooMany(db, me)) throw new Refusal(409, 'too_many', `You can run up to ${CHANNEL_LIMITS.maxOwned} groups.`);
    const id = randomUUID();
    db.together(() => {
      db.run(sql`insert into channels (id, name, type, description, icon, is_private, approval, member_cap, created_at)
        values (${id}, ${name}, ${type}, ${description}, ${icon}, ${visibility === 'private'}, ${approvalRequired}, ${memberCap}, ${now()})`);
      // No columns are named, so the values must keep the order of the table: channel, person,
      // role, at. The group is inserted first because this row refers to it.
      db.run(sql`insert into members values (${id}, ${me}, 'owner', ${now()})`);
      say(c, id, 'created');
    });
    return c.json(details(c, id), 201);
  });

  // Being able to find the group is enough: whoever has asked to join a private one reads these
  // details before being let in.
  app.get(channelPath.pattern, (c) => c.json({ channel: channelDetails(c, db, findChannel(c)) }));

  app.patch(channelPath.pattern, async (c) => {
    const old = findAllowed(c, 'edit');
    const checked = validateChannelInput((await readInput(c)).all, { mode: 'update' });
    if (!checked.ok) throw badInput(checked.error);
    // Fields left out of the input keep their old values. The defaults replace undefined alone, so
    // a null that passes the check is stored and clears the field.
    const { name = old.name, type = old.type, description = old.description, icon = old.icon, memberCap = old.member_cap } = checked.value;
    const isPrivate = checked.value.visibility ? checked.value.visibility === 'private' : old.is_private === 1;
    const approval = checked.value.approvalRequired ?? old.approval === 1;
    db.run(sql`update channels set name = ${name}, type = ${type}, description = ${description}, icon = ${icon},
      member_cap = ${memberCap}, is_private = ${isPrivate}, approval = ${approval} where id = ${old.id}`);
    // Visitors who had a public group open lose it once it is private, while members stay. This
    // has to follow the update, because isReadable looks at the stored row, and it precedes the
    // lines below, so those put out do not receive them.
    if (isPrivate) {
      for (const person of live.present(channelLivePath(old.id))) if (!isReadable(person, old.id)) live.expel(channelLivePath(old.id), person);
    }
    if (name !== old.name) say(c, old.id, 'renamed', { name });
    // Looks at which fields were sent, not at whether they differ. A new name alone gives just
    // 'renamed'; a new name with an icon gives both lines.
    if (Object.keys(checked.value).some((field) => field !== 'name' && field !== 'slug')) say(c, old.id, 'settings');
    return c.json(details(c, old.id));
  });

  app.delete(channelPath.pattern, (c) => {
    const { id, archived_at } = findAllowed(c, 'archive');
    // A second request changes nothing, so the first archiving time stays and the chat gets no
    // second line.
    if (archived_at) return c.json({});
    say(c, id, 'archived');
    db.run(sql`update channels set archived_at = ${now()} where id = ${id}`);
    return c.json({});
  });

  app.post(channelRestorePath.pattern, (c) => {
    const { id, archived_at } = findAllowed(c, 'archive');
    if (!archived_at) return c.json({});
    // The group itself is still archived here and so is not in the count; restoring it needs a
    // free place just as creating one does.
    if (ownsTooMany(db, asker(c))) throw new Refusal(409, 'too_many', `You can run up to ${CHANNEL_LIMITS.maxOwned} groups.`);
    db.run(sql`update channels set archived_at = null where id = ${id}`);
    say(c, id, 'restored');
    return c.json({});
  });

  app.post(channelPhotoPath.pattern, async (c) => {
    // Permission comes before the upload, so a refused asker stores no picture.
    const { id } = findAllowed(c, 'edit');
    const photo = await media.upload(await readInput(c), asker(c), 'chat', 'picture');
    db.run(sql`update channels set photo = ${photo} where id = ${id}`);
    return c.json({ url: absolute(c, photo) });
  });

  app.delete(channelPhotoPath.pattern, (c) => {
    db.run(sql`update channels set photo = null where id = ${findAllowed(c, 'edit').id}`);
    return c.json({});
  });

  app.put(channelPrivacyPath.pattern, async (c) => {
    // The list is evaluated from left to right, so the asker is refused before the input is read.
    const [{ id }, input] = [findAllowed(c, 'edit'), await readInput(c)];
    const changed = changePrivacy(db, id, asker(c), input, CHANNEL_DISAPPEAR_MODES, (...line) => note(c, id, ...line));
    live.toPath(channelLivePath(id), { type: 'channel_privacy', ...changed });
    return c.json(changed);
  });

  app.post(channelScreenshotPath.pattern, (c) => {
    // Membership in any role is enough here, unlike the privacy settings above, which need the
    // right to edit.
    const { id } = findJoined(c);
    return c.json({ recorded: tellScreenshot(db, id, asker(c), (...line) => note(c, id, ...line)) });
  });
}
