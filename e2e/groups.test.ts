/*
 * Takes one person through a group's door: asking in by invite, approval, removal with a block,
 * and forgiveness. The owner works on one page throughout, and the other person opens a second
 * page to read the notices.
 */
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

test('somebody asks in with an invite, is let in, shut out and forgiven, and hears of it', async () => {
  const { channels } = await town.server.ask('zoya', 'GET', '/v1/channels');
  const { id } = channels.find(({ my_role }: { my_role: string | null }) => my_role === 'owner');
  const { url } = await town.server.ask('zoya', 'POST', `/v1/channels/${id}/invite-link`);

  // Turns the web link into a path of the app, so `…/join/channel/abc` becomes
  // `/channel-invite/abc`.
  const omkar = await town.visit({ as: 'omkar', open: url.replace(/.*\/join\/channel/, '/channel-invite') });
  // Opening the invite has already sent a request, so it is withdrawn and sent again by hand.
  await tap(omkar, 'Cancel request');
  await tap(omkar, 'request to join');
  await omkar.getByLabel('request sent', { exact: true }).waitFor();

  const zoya = await town.visit({ as: 'zoya', open: `/channel-manage/${id}?tab=requests` });
  await tap(zoya, 'Approve @omkar');
  await zoya.getByRole('tab', { name: 'Members' }).click();
  // Capitals must not matter. The search stays filled in, which is why nobody matches after the
  // block.
  await zoya.getByLabel('Search members').fill('@OMK');
  await tap(zoya, '@omkar, Member');
  await tap(zoya, 'Remove and block');
  await tap(zoya, 'Block');
  await zoya.getByText('Nobody matches').waitFor();

  const news = await town.visit({ as: 'omkar', open: '/channel-notices' });
  await news.getByLabel(/^You're in!/).waitFor();
  await news.getByLabel(/^You can't join/).waitFor();

  await zoya.getByRole('tab', { name: 'Blocked' }).click();
  await tap(zoya, 'Unblock @omkar');
  await zoya.getByText('Nobody is blocked').waitFor();
});
