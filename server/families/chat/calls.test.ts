import { listen } from '../../rooms/testing';
import { startTown } from '../../testing';

const mockPatience = 2000;
jest.mock('@/calls/rules/negotiation', () => ({ ...jest.requireActual('@/calls/rules/negotiation'), RECONNECT_GIVE_UP_MS: mockPatience }));

const pass = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

test('whoever opens the app while a friend calls hears it ring', async () => {
  const town = await startTown();
  const { id } = (await town.ask('kabir', 'GET', '/v1/me')).me;
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { peerId: id, isVideo: false, isGroup: false });
  await listen(town, 'zoya', `/live/calls/${code}`);
  const kabir = await listen(town, 'kabir', '/live/inbox');
  expect(await kabir.next('call_ring')).toMatchObject({ code, from: { username: 'zoya' } });
  await town.close();
});

test('a line that drops late in a call has the same time to come back', async () => {
  const town = await startTown();
  const { id } = (await town.ask('kabir', 'GET', '/v1/me')).me;
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { peerId: id, isVideo: false, isGroup: false });
  const path = `/live/calls/${code}`;
  const [zoya, kabir] = [await listen(town, 'zoya', path), await listen(town, 'kabir', path)];
  kabir.send({ type: 'accept' });
  await pass(mockPatience - 300);
  await kabir.drop();
  await pass(600);
  (await listen(town, 'kabir', path)).send({ type: 'accept' });
  await zoya.settled();
  expect(zoya.frames.map(({ type }) => type)).not.toContain('ended');
  await town.close();
});
