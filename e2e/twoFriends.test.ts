/*
 * Lets two people chat from separate phones and checks on one what the other did. The helpers open
 * a chat, send words, find a message and touch it with a simulated finger. The tests go through
 * replies, photos, reactions and deletion, then disappearing messages and search, then a message
 * written without a network. They share one server, so the chats keep what earlier tests left in
 * them.
 */
import type { Locator, Page } from 'playwright-core';
import sharp from 'sharp';
import { fingerOn } from './support/finger';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

async function say(page: Page, words: string) {
  await page.getByLabel(/^Message @/).fill(words);
  await tap(page, 'Send');
}

/**
 * The last match is the newest, as the same words may also stand in a quote or in an older
 * message.
 */
const said = (page: Page, words: string) => page.getByText(words, { exact: true }).locator('visible=true').last();

/** Drags a message so far to the right, or holds it when that is nowhere. */
async function touch(page: Page, message: Locator, right = 0) {
  const { x, y } = (await message.boundingBox())!;
  const finger = await fingerOn(page);
  // Without a distance the finger rests on one spot for 45 steps of 16 ms, about 720 ms, which
  // makes a long press. A drag takes 12 steps, about 190 ms.
  await finger.drag([x + 8, y + 8], [x + 8 + right, y + 8], right ? 12 : 45);
  await finger.lift();
}

const openChat = async (as: string, peer: string) => {
  const page = await town.visit({ as, open: '/friends' });
  // The full stop and the space after the name keep a longer name with the same beginning from
  // matching.
  await page.getByLabel(new RegExp(`@${peer}\\. `)).click();
  await page.getByLabel(`Message @${peer}`).waitFor();
  return page;
};

test('two friends talk: a question, its answer, a photo, a reaction, and something taken back', async () => {
  // Kabir starts away from the chat, so that the question reaches him as a notice he can tap.
  const kabir = await town.visit({ as: 'kabir', open: '/settings' });
  const zoya = await openChat('zoya', 'kabir');
  await say(zoya, 'Samosa or kachori?');
  await kabir.getByLabel('New message from zoya: Samosa or kachori?').click();
  await zoya.getByLabel(/, Seen$/).last().waitFor();

  await touch(kabir, said(kabir, 'Samosa or kachori?'), 100);
  await kabir.getByText('Replying to @zoya').waitFor();
  // Typed key by key, as the typing notice has to be seen at zoya's before the message is sent.
  await kabir.getByLabel('Message @zoya').pressSequentially('Both');
  await zoya.getByLabel('@kabir is typing').waitFor();
  await tap(kabir, 'Send');
  await said(zoya, 'Both').waitFor();
  // Two matches: the question itself and its quote in the reply.
  expect(await zoya.getByText('Samosa or kachori?', { exact: true }).locator('visible=true').count()).toBe(2);

  const buffer = await sharp({ create: { width: 900, height: 300, channels: 3, background: '#ffc21a' } }).jpeg().toBuffer();
  // The wait starts before the taps, or the file chooser could open unnoticed.
  const choosing = kabir.waitForEvent('filechooser');
  await tap(kabir, 'Attach photo');
  await kabir.getByText('Photo library').click();
  await (await choosing).setFiles({ name: 'chai.jpg', mimeType: 'image/jpeg', buffer });
  await zoya.getByLabel('Photo, tap to open').waitFor();
  await touch(zoya, said(zoya, 'Both'));
  await zoya.getByLabel('React', { exact: true }).getByRole('button').first().click();
  await kabir.getByLabel(/^Love 1\./).waitFor();

  await touch(kabir, said(kabir, 'Both'));
  await kabir.getByText('Delete for everyone').click();
  // The same words come up a second time, so deleting takes two clicks.
  await kabir.getByText('Delete for everyone', { exact: true }).click();
  await zoya.getByText('This message was deleted').waitFor();
});

test('what goes after viewing is gone for both once the chat is closed; older words are found', async () => {
  // Both have the chat open before the setting changes, since this test turns on when one of them
  // leaves it.
  const [zoya, kabir] = [await openChat('zoya', 'kabir'), await openChat('kabir', 'zoya')];
  await tap(zoya, 'More options');
  await zoya.getByText('Chat settings').click();
  await zoya.getByRole('radio', { name: 'After viewing' }).click();
  await kabir.getByText(/disappearing messages \(after viewing\)/).last().waitFor();
  await zoya.getByText('Search in chat').click();
  await zoya.getByLabel('Search messages with @kabir').fill('kettle');
  await zoya.getByText('1 of 2').waitFor();
  await tap(zoya, 'Older result');
  await zoya.getByText('2 of 2').waitFor();
  await tap(zoya, 'Close search');

  await say(zoya, 'The password is chai');
  await said(kabir, 'The password is chai').waitFor();
  // Kabir has seen the message, and his going back is what makes it vanish from zoya's chat, which
  // is still open.
  await tap(kabir, 'Back');
  await said(zoya, 'The password is chai').waitFor({ state: 'detached' });
});

test('a message that found no line goes out once it is back, and what came meanwhile shows by itself', async () => {
  const zoya = await openChat('zoya', 'arjun');
  const { conversations } = await town.server.ask('arjun', 'GET', '/v1/dm');
  // In arjun's list the peer is zoya, so this id is the one he writes to.
  const { peer } = conversations.find((chat: { peer: { username: string } }) => chat.peer.username === 'zoya');
  await zoya.context().setOffline(true);
  // The browser's offline switch is one half of the broken line; the server is also told to drop
  // its sockets.
  await fetch(`${town.server.url}/control`, { method: 'POST', body: JSON.stringify({ dropSockets: true }) });
  await say(zoya, 'Are you there?');
  await zoya.getByText('Not sent. Tap to try again').waitFor();
  // Sent while zoya is offline, so she can get it only by catching up once she is back.
  await town.server.ask('arjun', 'POST', `/v1/dm/${peer.id}`, { content: 'You went quiet' });

  await zoya.context().setOffline(false);
  await said(zoya, 'You went quiet').waitFor();
  await zoya.getByText('Not sent').first().waitFor({ state: 'detached' });
  const arjun = await town.visit({ as: 'arjun', open: '/friends' });
  // Exactly one unread message: the failed attempt and the later one must not both arrive.
  await arjun.getByLabel('1 unread message from @zoya').click();
  await said(arjun, 'Are you there?').waitFor();
  await tap(arjun, 'Back');
  await arjun.getByLabel(/^@zoya\. Last message: Are you there/).waitFor();
});
