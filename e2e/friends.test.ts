/*
 * Follows one friend request over two pages, from the search to the moment both sides show the
 * friendship. The receiver's menu is opened before and after the request, so the count in it must
 * have come from there.
 */
import { newTown } from './support/town';

const town = newTown();

test('one finds the other and asks; the other hears of it from the menu and accepts; both are friends', async () => {
  const [zoya, joel] = [await town.visit({ as: 'zoya', open: '/search' }), await town.visit({ as: 'joel' })];
  const menu = joel.getByLabel('Open menu').first();
  await menu.click();
  // The exact name rules out `Friend requests, 1`, so nothing is waiting yet.
  await joel.getByRole('link', { name: 'Friend requests', exact: true }).waitFor();
  await joel.getByLabel('Close menu').last().click();

  await zoya.getByRole('textbox', { name: 'Search' }).fill('joel');
  await zoya.getByLabel('@joel', { exact: true }).click();
  await zoya.getByText('Add friend', { exact: true }).click();
  await zoya.getByText('Requested', { exact: true }).waitFor();

  await menu.click();
  await joel.getByRole('link', { name: 'Friend requests, 1' }).click();
  await joel.getByLabel('Accept @zoya').click();
  await joel.getByText('You and @zoya are friends').waitFor();
  await joel.getByText('No requests yet').waitFor();

  // zoya leaves the profile and opens it again to see the new state.
  await zoya.goBack();
  await zoya.getByLabel('@joel', { exact: true }).click();
  await zoya.getByText('Friends with you').waitFor();
});
