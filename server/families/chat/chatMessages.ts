/*
 * Serves three requests about one direct message: setting or clearing a reaction, deleting it for
 * both sides, and hiding it from the asker alone. Each finds the peer first and then the message
 * with messageOf, writes to the database, and afterwards tells the phones over the live link.
 * Reactions and deletions go to both sides, a hiding just to the asker.
 */
import { dmHidePath, dmMessagePath, dmReactPath } from '@/chat/chatRoutes';
import { deleteForEveryoneDenied, isDmReaction } from '@/chat/messages/dmRules';
import { sql } from '../../database';
import { readInput } from '../../input';
import { badInput, notFound, notYours, Refusal } from '../../refusal';
import { asker, type Services } from '../../services';
import { directMessages } from './directMessages';

/** What is done to one direct message. */
export function chatMessages(services: Services): void {
  const { app, db, live, now } = services;
  const { peerOf, friendOf, toBoth, messageOf } = directMessages(services);

  app.post(dmReactPath.pattern, async (c) => {
    // Reacting asks for a friend, whereas deleting and hiding make do with a peer, so old messages
    // can still be removed once a friendship is over. A missing emoji counts as null, which takes
    // the reaction back.
    const [me, peer, emoji] = [asker(c), friendOf(c), (await readInput(c)).raw('emoji') ?? null];
    const { id, deleted_at } = messageOf(c, peer);
    if (deleted_at) throw notFound('That message');
    if (emoji !== null && !isDmReaction(emoji)) throw badInput('That is no reaction.');
    // The old reaction goes first, so a person has one at most: ❤️ and then 😂 leaves 😂, and null
    // leaves none.
    db.together(() => {
      db.run(sql`delete from message_reactions where message = ${id} and person = ${me}`);
      if (emoji) db.run(sql`insert into message_reactions values (${id}, ${me}, ${emoji})`);
    });
    toBoth(me, peer.id, { type: 'dm_react', messageId: id, sender: me, to: peer.id, userId: me, emoji });
    return c.json({});
  });

  app.delete(dmMessagePath.pattern, (c) => {
    const [me, peer] = [asker(c), peerOf(c)];
    const { id, sender, created_at, deleted_at } = messageOf(c, peer);
    const denied = deleteForEveryoneDenied({ sender_id: sender, created_at, deleted_at }, me);
    if (denied === 'not_yours') throw notYours();
    if (denied === 'too_old') throw new Refusal(403, 'too_old', 'Messages can be deleted for everyone for an hour.');
    if (denied) return c.json({}); // Its first answer got lost.
    const deletedAt = now();
    // The row stays and loses its content, so the thread can still show that a message was here.
    // Its reactions go in the same step.
    db.together(() => {
      db.run(sql`update messages set deleted_at = ${deletedAt}, content = '', media_url = null, media_type = null, media_meta = null,
        link_preview = null where id = ${id}`);
      db.run(sql`delete from message_reactions where message = ${id}`);
    });
    toBoth(me, peer.id, { type: 'dm_deleted', messageId: id, sender: me, to: peer.id, deletedAt });
    return c.json({});
  });

  app.post(dmHidePath.pattern, (c) => {
    const [me, peer] = [asker(c), peerOf(c)];
    const { id } = messageOf(c, peer);
    // Hiding the same message twice is no error. The message itself is untouched, and the peer
    // still sees it.
    db.run(sql`insert or ignore into hidden_messages values (${id}, ${me})`);
    live.toPerson(me, { type: 'dm_hidden', peerId: peer.id, messageId: id });
    return c.json({});
  });
}
