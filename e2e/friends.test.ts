import { newTown } from './support/town';

const town = newTown();

test('one finds the other and asks, the other accepts, and both are friends', async () => {
  const [zoya, joel] = [await town.visit({ as: 'zoya', open: '/search' }), await town.visit({ as: 'joel', open: '/requests' })];
  await joel.getByText('No requests yet').waitFor();

  await zoya.getByLabel('Search', { exact: true }).fill('joel');
  await zoya.getByLabel('@joel', { exact: true }).click();
  await zoya.getByText('Add friend', { exact: true }).click();
  await zoya.getByText('Requested', { exact: true }).waitFor();

  await joel.reload();
  await joel.getByLabel('Accept @zoya').click();
  await joel.getByText('You and @zoya are friends').waitFor();
  await joel.getByText('No requests yet').waitFor();

  await zoya.reload();
  await zoya.getByText('Friends with you').waitFor();
});
