import { dmPrivacyPath, dmScreenshotPath, dmViewedPath } from '@/chat/chatRoutes';
import {
  DISAPPEAR_MODES,
  disappearSystemText,
  protectSystemText,
  SCREENSHOT_NOTICE_EVERY_S,
  screenshotSystemText,
  VIEW_CLOSE_GRACE_S,
} from '@/core/chat/disappearing';
import { sql } from '../../database';
import { readInput } from '../../input';
import { badInput } from '../../refusal';
import { asker, type Services } from '../../services';
import { chatOf, directMessages, toPeer } from './directMessages';
import { privacyOf } from './messages';
import { friendshipOf, personById } from '../people/people';

/** Disappearing messages and screenshot protection of one-to-one chats. */
export function chatPrivacy(services: Services): void {
  const { app, db } = services;
  const { peerOf, friendOf, toBoth, expireViewed, note } = directMessages(services);

  app.get(dmPrivacyPath.pattern, (c) => {
    const [me, peer] = [asker(c), peerOf(c)];
    const friendship = friendshipOf(db, me, peer.id);
    return c.json({
      ...privacyOf(db, chatOf(me, peer.id)),
      peer: toPeer(c, peer),
      canChange: friendship === 'friends',
      blocked: friendship === 'blocked',
      available: true,
    });
  });

  app.put(dmPrivacyPath.pattern, async (c) => {
    const [me, peer, input] = [asker(c), friendOf(c), await readInput(c)];
    const chat = chatOf(me, peer.id);
    const old = privacyOf(db, chat);
    const disappear = input.has('disappear') ? input.oneOf('disappear', DISAPPEAR_MODES) : old.disappear;
    const screenshotProtect = input.has('screenshotProtect') ? input.flag('screenshotProtect') : old.screenshotProtect;
    if (!input.has('disappear') && !input.has('screenshotProtect')) throw badInput('Nothing to change.');
    db.run(sql`insert or replace into chat_privacy values (${chat}, ${disappear}, ${screenshotProtect})`);
    const { username } = personById(db, me)!;
    if (disappear !== old.disappear) note(c, peer, 'disappearing', disappearSystemText(username, disappear));
    if (screenshotProtect !== old.screenshotProtect) {
      note(c, peer, 'screenshot_protect', protectSystemText(username, screenshotProtect));
    }
    toBoth(me, peer.id, { type: 'dm_privacy', sender: me, to: peer.id, disappear, screenshotProtect });
    return c.json({ disappear, screenshotProtect });
  });

  app.post(dmViewedPath.pattern, (c) => c.json(expireViewed(asker(c), peerOf(c).id, VIEW_CLOSE_GRACE_S)));

  app.post(dmScreenshotPath.pattern, (c) => {
    const [me, peer] = [asker(c), friendOf(c)];
    const chat = chatOf(me, peer.id);
    const lately = new Date(Date.now() - SCREENSHOT_NOTICE_EVERY_S * 1000).toISOString();
    const told = db.get(sql`select 1 from messages where chat = ${chat} and sender = ${me} and created_at > ${lately}
      and json_extract(media_meta, '$.system.event') = 'screenshot'`);
    const recorded = privacyOf(db, chat).screenshotProtect && !told;
    if (recorded) note(c, peer, 'screenshot', screenshotSystemText(personById(db, me)!.username));
    return c.json({ recorded });
  });
}
