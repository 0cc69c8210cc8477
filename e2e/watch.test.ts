/*
 * Opens a photo from the feed and uses the full-screen view by button and by finger. Saving and
 * replying come first, then swipes between photos, and a last swipe that closes the view. Back in
 * the feed, the post must show as saved.
 */
import { fingerOn } from './support/finger';
import { postWith } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

test('a photo of the feed fills the screen; what is done there shows in the feed', async () => {
  const page = await town.visit({ as: 'uday' });
  const finger = await fingerOn(page);
  await postWith(page, 'five minutes away').getByLabel('Image', { exact: true }).click();

  await page.getByRole('button', { name: 'Save post' }).click();
  await page.getByRole('link', { name: 'View saved posts' }).waitFor();
  await page.getByRole('button', { name: /^Replies, / }).click();
  await page.getByLabel('Reply', { exact: true }).fill('Then bring samosas');
  await page.getByLabel('Send reply').click();
  // The text field may still hold the same words, so only a match outside it proves that the reply
  // is listed.
  await page.getByText('Then bring samosas').and(page.locator(':not(textarea)')).waitFor();
  await page.getByLabel('Close replies').click({ position: { x: 100, y: 60 } });
  await page.getByLabel('Close replies').waitFor({ state: 'detached' });

  const place = page.getByRole('slider', { name: 'Photos' });
  // Moving the finger up by 250 pixels brings the second photo; the slider's value text then
  // starts with "2/".
  await finger.drag([180, 400], [180, 150]);
  await finger.lift();
  await page.waitForFunction((slider) => slider?.getAttribute('aria-valuetext')?.startsWith('2/'), await place.elementHandle());
  await finger.drag([180, 150], [180, 400]);
  await finger.lift();
  await page.waitForFunction((slider) => slider?.getAttribute('aria-valuetext')?.startsWith('1/'), await place.elementHandle());
  // The same downward drag that led back to photo 1 closes the view now, as no photo comes before
  // the first.
  await finger.drag([180, 150], [180, 400]);
  await finger.lift();
  await place.waitFor({ state: 'detached' });
  await page.getByLabel(/^Saved /).first().waitFor();
});
