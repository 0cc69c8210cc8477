/*
 * Breaks the network or the data and checks that screens recover by themselves. Trouble comes from
 * three places: the server's weather, the browser context's offline switch, and a feed answer
 * altered on its way to the page.
 */
import { newTown } from './support/town';

const town = newTown();
const POST = 'five minutes away';

test('what a storm keeps off the screen is there once it is over, without a touch', async () => {
  const page = await town.visit({ as: 'zoya' });
  await page.getByText(POST).first().waitFor();
  await town.weather({ path: '/v1', cut: true });
  await page.goto(new URL('/u/kabir', page.url()).href);
  await page.getByText("Couldn't load this profile").waitFor();
  await page.getByText('Offline · showing saved').waitFor();
  // From here on nothing is clicked or reloaded, so the profile shows up only if the app asks
  // again by itself.
  await town.weather();
  await page.getByText('Friends with you').waitFor();
  await page.getByText('Offline · showing saved').waitFor({ state: 'detached' });
});

test('a screen that is first opened without a network is there once the network is', async () => {
  const page = await town.visit({ as: 'zoya' });
  await page.getByText(POST).first().waitFor();
  await page.context().setOffline(true);
  // The tab is first opened while offline, so its screen has to cope without an earlier load in
  // this visit.
  await page.getByRole('tab', { name: 'You', exact: true }).click();
  await page.getByText('Offline · showing saved').waitFor();
  await page.context().setOffline(false);
  await page.getByText('Share profile').waitFor();
});

test('broken posts in a feed cost only themselves', async () => {
  const page = await town.visit({ as: 'zoya', open: '/settings' });
  await page.route('**/v1/feed?*', async (route) => {
    const response = await route.fetch();
    const { posts } = await response.json();
    // Nearly every field has the wrong type, such as a number for tags and an object for the
    // poll's options.
    const broken = { id: 'broken', type: 7, media: [{ type: 'image', url: 'https://nowhere.test/a.webp', th: '!' }, null], tags: 3, poll_options: {}, created_at: [] };
    await route.fulfill({ response, json: { posts: [null, { content: 'Whose?' }, broken, ...posts] } });
  });
  // The route has to be set before the feed is opened, which is why the visit began at the
  // settings.
  await page.goto(new URL('/', page.url()).href);
  await page.getByText(POST).first().waitFor();
});
