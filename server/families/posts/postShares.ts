/*
 * Offers the asker's friends as receivers of a post and sends it to the chosen ones as direct
 * messages. Each receiver is checked separately, so one refusal doesn't stop the rest, and the
 * answer counts the sent and skipped ones by reason. The hourly allowance is counted from the
 * messages table, from those whose media_meta names a post.
 */
import { parsePostShareBody, POST_SHARE_LIMITS, postShareLine } from '@/core/posts/shareRules';
import { HOUR_MS } from '@/core/time';
import { postSendPath, sendTargetsPath } from '@/feed/feedRoutes';
import { sql } from '../../database';
import { readInput } from '../../input';
import { badInput } from '../../refusal';
import { asker, type Services } from '../../services';
import { chatOf, directMessages, toPeer } from '../chat/directMessages';
import { findPerson, friendshipOf, type Person, reachable } from '../people/people';
import { findPost, postRecords } from './postRecords';

/** Posts that are sent to friends as messages. */
export function postShares(services: Services): void {
  const { app, db } = services;
  const { send } = directMessages(services);

  app.get(sendTargetsPath.pattern, (c) => {
    const me = asker(c);
    const rows = db.all<Person>(sql`select people.* from friends join people on people.id = friend where person = ${me} and ${reachable(me, sql`friend`)}`);
    // `max` without a group gives one row even for an empty chat, so the `!` holds and lastChatAt
    // is null there.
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
    const hourAgo = new Date(Date.now() - HOUR_MS).toISOString();
    // Were perHour 20 with 18 sent in the past hour, left would be 2: of three friends, the third
    // counts as limited.
    let left = POST_SHARE_LIMITS.perHour - db.get<{ count: number }>(sql`select count(*) as count from messages
      where sender = ${me} and created_at > ${hourAgo} and json_extract(media_meta, '$.post.id') is not null`)!.count;
    const result = { sent: 0, skipped: { notFriends: 0, unavailable: 0, limited: 0 } };
    // Blocks and missing friendship are tested before the allowance, so those receivers use none
    // of it.
    for (const id of to) {
      const friendship = friendshipOf(db, me, id);
      if (friendship === 'blocked') result.skipped.unavailable += 1;
      else if (friendship !== 'friends') result.skipped.notFriends += 1;
      else if (left <= 0) result.skipped.limited += 1;
      else {
        send(c, findPerson(db, me, id), { content: postShareLine(post!.username), mediaUrl: null, mediaType: null, meta: { post: { id: post!.id, note } } });
        result.sent += 1;
        left -= 1;
      }
    }
    return c.json(result);
  });
}
