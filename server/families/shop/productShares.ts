/*
 * Lists whom a product can be sent to, and sends it as a chat message to friends and channels.
 * Sharing checks the product and the body first, then works out what is left of the hourly
 * allowance, then goes through friends and after them channels. Both loops draw on the same
 * allowance and fill one result, which tells what was sent and what was skipped.
 */
import { PRODUCT_SHARE_LIMITS } from '@/core/records/productShare';
import { HOUR_MS } from '@/core/time';
import { productShareLine } from '@/shop/share/productLinks';
import { parseProductShareBody, shareBudget } from '@/shop/share/productSendRules';
import { productSharedPath, productSharePath, shareTargetsPath } from '@/shop/shopRoutes';
import { sql } from '../../database';
import { readInput } from '../../input';
import { absolute } from '../../media/media';
import { badInput } from '../../refusal';
import { asker, type Services } from '../../services';
import { type ChannelRow, channelsFor, groups } from '../channels/groups';
import { chatOf, directMessages, toPeer } from '../chat/directMessages';
import { findPerson, friendshipOf, type Person, reachable } from '../people/people';
import { COMMUNITY } from '../posts/postRecords';
import { findProduct } from './products';

/** Products that are sent to friends and into groups as messages. */
export function productShares(services: Services): void {
  const { app, db } = services;
  const { send } = directMessages(services);
  const { channelFor, post } = groups(services);

  app.get(shareTargetsPath.pattern, (c) => {
    const me = asker(c);
    const friends = db.all<Person>(sql`select people.* from friends join people on people.id = friend where person = ${me} and ${reachable(me, sql`friend`)}`);
    // The same condition is checked again for each channel when something is shared, because a
    // membership may end in between.
    const joined = db.all<ChannelRow>(sql`select * from ${channelsFor(me)} where role is not null and archived_at is null order by name`);
    // Friends with the latest chat come first. The times are compared as text, and a friend
    // without messages counts as an empty string and so lands at the end.
    return c.json({
      friends: friends
        .map((row) => ({ ...toPeer(c, row), lastChatAt: db.get<{ at: string | null }>(sql`select max(created_at) as at from messages where chat = ${chatOf(me, row.id)}`)!.at }))
        .sort((a, b) => (b.lastChatAt ?? '').localeCompare(a.lastChatAt ?? '')),
      channels: joined.map(({ id, name, type, icon, photo, people }) => ({
        id, name, type, icon, photoUrl: absolute(c, photo), communityName: COMMUNITY.name, memberCount: people,
      })),
    });
  });

  app.post(productSharePath.pattern, async (c) => {
    const me = asker(c);
    const product = findProduct(db, c.req.param('productId')!);
    const wanted = parseProductShareBody((await readInput(c)).all, me);
    if (!wanted.ok) throw badInput(wanted.error);
    const { to, channels, note } = wanted.value;
    const hourAgo = new Date(Date.now() - HOUR_MS).toISOString();
    // Earlier shares are recognised by the product id in the message's `media_meta`, so the `meta`
    // built below must keep that shape or shares would stop counting.
    let left = shareBudget(db.get<{ count: number }>(sql`select count(*) as count from messages
      where sender = ${me} and created_at > ${hourAgo} and json_extract(media_meta, '$.product.id') is not null`)!.count, PRODUCT_SHARE_LIMITS.perHour);
    const result = { sent: { friends: 0, channels: 0 }, skipped: { notFriends: 0, notMember: 0, limited: 0 } };
    // Everybody gets the same body; an empty note becomes null.
    const body = { content: productShareLine(product.name), mediaUrl: null, mediaType: null, meta: { product: { id: product.id, note: note || null } } };

    // Friendship is checked before the allowance, so a stranger uses none of it. With 1 left, two
    // friends and one joined channel give 1 sent and 2 limited.
    for (const id of to) {
      if (friendshipOf(db, me, id) !== 'friends') result.skipped.notFriends += 1;
      else if (left <= 0) result.skipped.limited += 1;
      else {
        send(c, findPerson(db, me, id), body);
        result.sent.friends += 1;
        left -= 1;
      }
    }
    for (const id of channels) {
      const channel = channelFor(me, id);
      // A channel that is not found, not joined or archived is counted as `notMember`; the others
      // still get the product.
      if (!channel?.role || channel.archived_at) result.skipped.notMember += 1;
      else if (left <= 0) result.skipped.limited += 1;
      else {
        post(c, id, body);
        result.sent.channels += 1;
        left -= 1;
      }
    }
    // Skipped targets do not fail the request; the counts tell the app what happened.
    return c.json(result);
  });

  // Nobody reads how often something left the app; the path only has to be there.
  app.post(productSharedPath.pattern, async (c) => {
    // Called for its refusal alone: an unknown or inactive product ends in not found.
    findProduct(db, c.req.param('productId')!);
    (await readInput(c)).text('via', { min: 1, max: 24 });
    return c.json({});
  });
}
