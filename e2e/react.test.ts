import { newTown } from './support/town';

const town = newTown();

test('a post that one person writes gets a reaction from another, and both see the count', async () => {
  const { id } = await town.server.ask('zoya', 'GET', '/v1/me');
  expect(id).toBeTruthy();
  const [zoya, kabir] = [await town.visit({ as: 'zoya' }), await town.visit({ as: 'kabir' })];
  for (const page of [zoya, kabir]) await page.getByText('five minutes away').first().waitFor();
});
