/*
 * Follows three things a user leaves in the settings: a hidden post that is brought back, a switch
 * that holds over a reload, and a half-written profile that isn't thrown away unasked.
 */
import { newTown } from './support/town';

const town = newTown();

test('a hidden post is found in the settings and comes back to the feed', async () => {
  const zoya = await town.visit({ as: 'zoya' });
  await zoya.getByLabel(/^More about/).first().click();
  await zoya.getByText('Hide post').click();
  await zoya.getByText('Post hidden').waitFor();

  await zoya.getByLabel('Open menu').first().click();
  await zoya.getByText('All settings').click();
  await zoya.getByLabel('Search settings').fill('unhide');
  await zoya.getByLabel('Hidden posts, Unhide').click();
  const hidden = zoya.getByLabel(/^Open hidden post by/);
  // The last line of the entry is taken as the post's own words, to recognise it by in the feed.
  const words = (await hidden.innerText()).split('\n').at(-1)!;
  await zoya.getByLabel(/^Unhide post by/).click();
  await zoya.getByText('Nothing hidden').waitFor();

  // Loads the start page afresh, so the post has to come back from a new feed, not from a screen
  // kept open.
  await zoya.goto(new URL('/', zoya.url()).href);
  await zoya.getByText(words).first().waitFor();
});

test('a switch holds after the app was closed', async () => {
  const kabir = await town.visit({ as: 'kabir', open: '/settings/feel' });
  const haptics = kabir.getByRole('switch', { name: 'Haptics', exact: true });
  await haptics.click();
  await kabir.reload();
  // The reload comes first, so the switch can only be off because that was stored.
  await haptics.and(kabir.locator('[aria-checked=false]')).waitFor();
});

test('half-edited details are left only when that is meant, even where there is no way back', async () => {
  const meher = await town.visit({ as: 'meher', open: '/settings/profile' });
  await meher.getByLabel('Bio', { exact: true }).fill('Late, but with snacks');
  await meher.getByLabel('Back').click();
  await meher.getByText('Keep editing').click();
  // The question has to be gone before Back is pressed again, or the tap could meet it while it
  // closes.
  await meher.getByText('Keep editing').waitFor({ state: 'detached' });
  await meher.getByLabel('Back').click();
  await meher.getByText('Leave', { exact: true }).click();
  // The page was opened directly at the settings, so there is no earlier screen; leaving has to
  // lead to the app's own start instead.
  await meher.getByText('Plans this week').waitFor();
});
