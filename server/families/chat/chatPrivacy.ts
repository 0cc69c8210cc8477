/*
 * Lets the two people of a chat read and change its privacy settings, start the short countdown of
 * viewed messages, and report a screenshot. Reading the settings takes a peer, while changing them
 * or reporting a screenshot takes a friend. A change is answered to the asker and sent live to
 * both sides.
 */
import { dmPrivacyPath, dmScreenshotPath, dmViewedPath } from '@/chat/chatRoutes';
import { DISAPPEAR_MODES, VIEW_CLOSE_GRACE_S } from '@/core/chat/disappearing';
import { readInput } from '../../input';
import { asker, type Services } from '../../services';
import { chatOf, directMessages, toPeer } from './directMessages';
import { privacyOf } from './messages';
import { changePrivacy, tellScreenshot } from './privacyChanges';
import { friendshipOf } from '../people/people';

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
    // The callback lets changePrivacy write its line into this chat without knowing the request or
    // the peer.
    const changed = changePrivacy(db, chatOf(me, peer.id), me, input, DISAPPEAR_MODES, (...line) => note(c, peer, ...line));
    toBoth(me, peer.id, { type: 'dm_privacy', sender: me, to: peer.id, ...changed });
    return c.json(changed);
  });

  // Called when the thread is closed, with another grace than reading it has in chats.ts. It
  // covers just what has been read already.
  app.post(dmViewedPath.pattern, (c) => c.json(expireViewed(asker(c), peerOf(c).id, VIEW_CLOSE_GRACE_S)));

  app.post(dmScreenshotPath.pattern, (c) => {
    const [me, peer] = [asker(c), friendOf(c)];
    // The answer says whether the screenshot was recorded; it is false while the chat has no
    // protection on.
    return c.json({ recorded: tellScreenshot(db, chatOf(me, peer.id), me, (...line) => note(c, peer, ...line)) });
  });
}
