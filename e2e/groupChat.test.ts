/*
 * Takes a private group from its unread messages through a reply, a reaction and a poll to the
 * removal of a member, and then lets a third person in by invite and approval. The server is asked
 * directly for whatever only prepares a step, and the pages show the result. Messages must reach
 * the other open page without a reload.
 */
import type { Page } from 'playwright-core';
import { tap, type } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

/**
 * Words can appear more than once, as in a message and the quote of it, so the last visible place
 * is taken.
 */
const said = (page: Page, words: string) => page.getByText(words, { exact: true }).locator('visible=true').last();
const hold = (page: Page, words: string) => said(page, words).click({ delay: 600 });

test('two people in a group: what was missed, an answer, a reaction and a poll, until one is shown out', async () => {
  const { ask } = town.server;
  const { me: friend } = await ask('kabir', 'GET', '/v1/me');
  const { communities } = await ask('zoya', 'GET', '/v1/communities');
  const { channel } = await ask('zoya', 'POST', '/v1/channels', { name: 'Terrace club', visibility: 'private', communityId: communities[0].id });
  const path = `/v1/channels/${channel.id}`;
  await ask('zoya', 'POST', `${path}/members`, { userIds: [friend.id] });
  // The read mark is set before the 59 messages are sent, so all of them count as new to kabir.
  await ask('kabir', 'POST', `${path}/read`);
  // Sent one after the other, because the test relies on day 1 being the first unread and day 59
  // the newest.
  for (let day = 1; day <= 59; day += 1) await ask('zoya', 'POST', `${path}/messages`, { content: `Terrace, day ${day}` });

  const kabir = await town.visit({ as: 'kabir', open: `/channel/${channel.id}` });
  await tap(kabir, 'Jump to 59 new messages');
  await kabir.getByRole('heading', { name: 'New messages' }).waitFor();
  await said(kabir, 'Terrace, day 1').waitFor();
  await tap(kabir, 'Jump to latest message');

  const zoya = await town.visit({ as: 'zoya', open: `/channel/${channel.id}` });
  await zoya.getByText('2 online · 2 members').waitFor();
  await hold(zoya, 'Terrace, day 59');
  await tap(zoya, 'Reply');
  await type(zoya, 'Message', 'Bring the speaker');
  await tap(zoya, 'Send');
  await said(kabir, 'Bring the speaker').waitFor();
  // Two places: the message itself and its quote in the reply.
  expect(await kabir.getByText('Terrace, day 59', { exact: true }).count()).toBe(2);
  await hold(kabir, 'Bring the speaker');
  await tap(kabir, 'React LOL');
  await zoya.getByLabel(/^LOL 1/).waitFor();

  await tap(zoya, 'Attach photo');
  await tap(zoya, 'Poll');
  await type(zoya, 'Poll question', 'Who brings chai?');
  await type(zoya, 'Option 1', 'Kabir');
  await type(zoya, 'Option 2', 'Also Kabir');
  await tap(zoya, 'SEND POLL');
  await said(kabir, 'Also Kabir').click();
  await zoya.getByText(/^1 vote/).waitFor();

  await ask('zoya', 'DELETE', `${path}/members/${friend.id}?block=1`);
  await kabir.getByText('This group is closed to you').waitFor();
  await zoya.getByText('@zoya removed @kabir').waitFor();

  const { url } = await ask('zoya', 'POST', `${path}/invite-link`);
  // The last eight characters of the link serve as the invite's code.
  await ask('omkar', 'POST', `/v1/channels/invite/${url.slice(-8)}/join`);
  const omkar = await town.visit({ as: 'omkar', open: `/channel/${channel.id}` });
  // Joining by the link has only made a request here, so the messages stay closed until the
  // approval below.
  await omkar.getByText('Members only').waitFor();
  const { requests } = await ask('zoya', 'GET', `${path}/requests`);
  await ask('zoya', 'POST', `${path}/requests/${requests[0].id}/approve`);
  await said(omkar, 'Bring the speaker').waitFor();
});
