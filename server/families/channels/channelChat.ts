/*
 * Carries the conversation of a group: messages, polls, reactions, read marks, voice and the live
 * link. Routes get the group from the helpers of groups, findReadable for looking and findJoined
 * for taking part, and posting, reacting, voting and voice also refuse an archived one. Reactions,
 * votes and link previews are written to the database first and then pushed on the group's live
 * path. Message ids from a path go through messageIn, so being in one group gives no access to
 * messages of another.
 */
import { channelLivePath } from '@/channels/channelRoutes';
import { isVoiceChannel } from '@/channels/channelRules';
import { parseChatPoll } from '@/chat/messages/chatPolls';
import { isChannelReaction } from '@/chat/messages/chatReactions';
import { readChatPoll } from '@/core/chat/chatPoll';
import { channelMessagesPath, channelReadPath, channelVoicePath } from '@/core/rest/routes';
import { messageReactionsPath, messageReactPath, messageVotePath } from '@/chat/chatRoutes';
import { sql } from '../../database';
import { type Input, readInput } from '../../input';
import { absolute } from '../../media/media';
import { badInput, notFound, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { courtNews, courtOf } from '../../rooms/courtStore';
import { groups, tallyOf, VOICE, withPolls } from './groups';
import { previewIn } from '../posts/links';
import { isWritten } from '../chat/directMessages';
import { findMessage, markRead, type MessageBody, messagePage, messageRecords, type MessageRow, readAt, readMessage } from '../chat/messages';
import { type Person, personById } from '../people/people';

/**
 * The question doubles as the message's content, while the whole poll travels in meta. A poll that
 * fails the check is refused before anything is stored.
 */
function readPoll(input: Input): MessageBody {
  const checked = parseChatPoll(input.raw('poll'));
  if (!checked.ok) throw badInput(checked.error);
  return { content: checked.value.question, mediaUrl: null, mediaType: null, meta: { poll: checked.value } };
}

/** What is said in a group, and its live link. */
export function channelChat(services: Services): void {
  const { app, db, live, meetings } = services;
  const { channelFor, findReadable, isReadable, findJoined, refuseArchived, post, isMember, countOnline } = groups(services);

  /** The message that the path names, in the group that it names. */
  function messageIn(channel: string, id: string): MessageRow {
    const message = findMessage(db, id);
    // An unknown id gives undefined here, which differs from the channel, so unknown, deleted and
    // foreign messages all get the same refusal.
    if (message?.chat !== channel || message.deleted_at) throw notFound('That message');
    return message;
  }

  app.get(channelMessagesPath.pattern, (c) => {
    const { id, joined_at } = findReadable(c);
    const page = messagePage(c, db, id);
    // All that was said since they came is new to them, as it is in the list.
    return c.json({ ...page, messages: withPolls(db, asker(c), page.messages), lastReadAt: readAt(db, id, asker(c)) ?? joined_at });
  });

  app.post(channelMessagesPath.pattern, async (c) => {
    // The entries are evaluated from left to right, so somebody who is not a member is refused
    // before the body is read.
    const [me, channel, input] = [asker(c), findJoined(c), await readInput(c)];
    refuseArchived(channel);
    const body = input.has('poll') ? readPoll(input) : readMessage(c, input);
    const row = post(c, channel.id, body);
    // The mark takes the new message's own time, so writing in a group also counts as having read
    // it up to there.
    if (isWritten(body)) markRead(db, channel.id, me, row.created_at);
    // With noCard set, no preview is looked up at all.
    const link_preview = !body.noCard && previewIn(db, row.content);
    if (link_preview) {
      db.run(sql`update messages set link_preview = ${JSON.stringify(link_preview)} where id = ${row.id}`);
      // The preview is stored only after the message was posted, so it follows as a patch to that
      // message.
      live.toPath(channelLivePath(channel.id), { type: 'message_patch', messageId: row.id, patch: { link_preview } });
    }
    // Read again from the database, because row was made before the update and lacks the preview.
    return c.json({ message: withPolls(db, me, messageRecords(c, db, me, [findMessage(db, row.id)!]))[0] }, 201);
  });

  app.post(channelReadPath.pattern, (c) => {
    markRead(db, findJoined(c).id, asker(c), services.now());
    return c.json({});
  });

  app.post(messageReactPath.pattern, async (c) => {
    const [me, channel, input] = [asker(c), findJoined(c), await readInput(c)];
    refuseArchived(channel);
    const { id } = messageIn(channel.id, c.req.param('messageId')!);
    // A missing, null or empty emoji all become null, which means taking the reaction away.
    const emoji = input.raw('emoji') || null;
    if (emoji !== null && !isChannelReaction(emoji)) throw badInput('That is no reaction.');
    // Deleting first leaves at most one reaction per person on a message. The two statements
    // belong together: a failed insert after a lone delete would lose the old reaction.
    db.together(() => {
      db.run(sql`delete from message_reactions where message = ${id} and person = ${me}`);
      if (emoji) db.run(sql`insert into message_reactions values (${id}, ${me}, ${emoji})`);
    });
    // A null emoji is pushed too, so that listeners learn of a removal.
    live.toPath(channelLivePath(channel.id), { type: 'reaction', messageId: id, userId: me, emoji });
    return c.json({});
  });

  app.get(messageReactionsPath.pattern, (c) => {
    const { id } = messageIn(findReadable(c).id, c.req.param('messageId')!);
    // Ordered by rowid, so in the order given. Changing a reaction inserts a new row, which moves
    // that person to the end.
    const rows = db.all<Person & { emoji: string }>(sql`select people.*, emoji from message_reactions join people on id = person
      where message = ${id} order by message_reactions.rowid`);
    return c.json({
      users: rows.map((row) => ({
        user_id: row.id,
        username: row.username,
        avatar_url: absolute(c, row.avatar_url),
        verified: row.verified === 1,
        emoji: row.emoji,
        me: row.id === asker(c),
      })),
    });
  });

  app.post(messageVotePath.pattern, async (c) => {
    const [me, channel, input] = [asker(c), findJoined(c), await readInput(c)];
    refuseArchived(channel);
    const message = messageIn(channel.id, c.req.param('messageId')!);
    // A message without media_meta skips the parsing, and whatever readChatPoll does not accept as
    // a poll is answered as not found.
    const poll = readChatPoll(message.media_meta && JSON.parse(message.media_meta));
    if (!poll) throw notFound('That poll');
    // Options are numbered from 0, so a poll with 4 of them takes 0 to 3.
    const choice = input.number('option', { min: 0, max: poll.options.length - 1, whole: true });
    if (tallyOf(db, me, message.id, poll).closed) throw new Refusal(409, 'closed', 'This poll is over.');
    // Zero changed rows means that this person's vote is already there. The first vote stands and
    // cannot be changed.
    const isNew = db.run(sql`insert or ignore into message_votes values (${message.id}, ${me}, ${choice})`) > 0;
    if (!isNew) throw new Refusal(409, 'voted', 'You have voted already.');
    // Counted anew, as the tally used for the closed check was taken before this vote.
    const tally = tallyOf(db, me, message.id, poll);
    // Only the counts go to everybody; the full tally was made for the voter and is returned to
    // them alone.
    live.toPath(channelLivePath(channel.id), { type: 'poll', messageId: message.id, counts: tally.counts });
    return c.json({ poll: tally });
  });

  app.get(channelVoicePath.pattern, (c) => {
    const channel = findJoined(c);
    refuseArchived(channel);
    if (!isVoiceChannel(channel)) throw new Refusal(409, 'no_voice', 'This group has no voice room.');
    // A tap on the group leads here, not to its chat.
    markRead(db, channel.id, asker(c), services.now());
    return c.json({ provider: 'livekit', ...meetings.ticket(c, VOICE, channel.id, asker(c)) });
  });
  // Gets just an id and a person and no request, so it checks membership and archiving itself. It
  // yields null when either rules the person out.
  meetings.serve(VOICE, (id, person) => {
    const channel = channelFor(person, id);
    return channel?.role && !channel.archived_at ? { name: personById(db, person)!.username, speaks: true } : null;
  });

  // Whoever may read a group may listen; only its members count and type.
  live.serve(channelLivePath.pattern, {
    admits: ({ person, pieces }) => isReadable(person, pieces.channelId!),
    opened(guest) {
      const court = courtOf(db, guest.pieces.channelId!);
      // Only the guest who has just connected is sent the current court; the online count is then
      // taken for the whole group.
      if (court) guest.send(courtNews(court));
      countOnline(guest.pieces.channelId!);
    },
    closed: ({ pieces }) => countOnline(pieces.channelId!),
    frame({ person, path, pieces }, { type }) {
      // Other kinds of frame, and typing from readers who are not members, are dropped without an
      // answer.
      if (type !== 'typing' || !isMember(person, pieces.channelId!)) return;
      live.toPath(path, { type: 'typing', username: personById(db, person)!.username }, person);
    },
  });
}
