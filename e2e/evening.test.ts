/*
 * Posts as one person, answers as another on a second page, and refreshes the first page to see
 * what came of it. Two further tests stay with one person: one checks that the place in the feed
 * survives writing a post, the other that a muted author's words go and come back. The tests share
 * one town, so each finds its post by a piece of its wording.
 */
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { fingerOn } from './support/finger';
import { postWith, tap, type, wordsOn } from './support/hands';
import { newTown } from './support/town';

const town = newTown();
const LARGE = { width: 412, height: 915 };

async function post(page: Page, button: string): Promise<void> {
  await tap(page, button);
  // Waiting for this matters to what follows, since another page may be opened next and has to
  // find the post in its feed.
  await page.getByText('Posted!').waitFor();
}
/** A tap on the open tab: up, or the newest posts. */
const refresh = (page: Page) => page.getByRole('tab', { name: 'Home', exact: true }).click();

test('two photos are reroasted and quoted by whom they are about', async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/compose' });
  // The pictures are drawn in memory, 900 by 600 in one flat colour each, so no image files are
  // needed.
  const photos = await Promise.all(
    ['#ffc21a', '#2f7df6'].map(async (background) => ({
      name: `${background}.jpg`,
      mimeType: 'image/jpeg',
      buffer: await sharp({ create: { width: 900, height: 600, channels: 3, background } }).jpeg().toBuffer(),
    })),
  );
  await type(zoya, 'Your post', 'Kabir being early, twice');
  // The wait starts before the click that opens the chooser, and is not awaited yet. Begun after
  // the click it could miss the event; awaited here it would hold up the click.
  const choosing = zoya.waitForEvent('filechooser');
  await zoya.getByLabel('Add photos or a video').click();
  await (await choosing).setFiles(photos);
  await zoya.getByLabel('Remove photo 2').waitFor();
  // The second photo can be listed while its upload still runs, so posting waits until nothing is
  // labelled as uploading.
  await zoya.waitForFunction(() => !document.querySelector('[aria-label^=Uploading]'));
  await post(zoya, 'Roast it');

  const kabir = await town.visit({ as: 'kabir', viewport: LARGE });
  const early = postWith(kabir, 'Kabir being early');
  await early.getByLabel(/^Image 2 of 2/).waitFor();
  await early.getByLabel(/^Reroast .* 0 so far/).click();
  await tap(kabir, 'Reroast');
  // The label has changed with the first reroast, so finding it also proves the count went from 0
  // to 1. The same button then leads to the quote.
  await early.getByLabel(/^Reroasted .* 1 so far/).click();
  await tap(kabir, 'Quote reroast');
  await type(kabir, 'Your post', 'You booked the wrong date');
  await post(kabir, 'Roast it');

  await refresh(zoya);
  await postWith(zoya, 'wrong date').getByLabel('Quoted post by @zoya: Kabir being early, twice').waitFor();
  // The count stands at 1 although the same person has both reroasted and quoted the post.
  await zoya.getByLabel('Reroast Zoya Khan’s roast. 1 so far').waitFor();
});

test('a poll gets a vote and a GIF for an answer', async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/compose' });
  await zoya.getByRole('radio', { name: 'Poll' }).click();
  await type(zoya, 'Your question', 'Who is late tonight?');
  await type(zoya, 'Option 1', 'Kabir');
  await type(zoya, 'Option 2', 'Kabir, with a reason');
  await post(zoya, 'Ask it');

  const kabir = await town.visit({ as: 'kabir', viewport: LARGE });
  const poll = postWith(kabir, 'late tonight');
  await poll.getByLabel('Vote Kabir, with a reason').click();
  // One vote out of one makes 100 percent.
  await poll.getByLabel('Kabir, with a reason, 100 percent, 1 vote, your vote').waitFor();
  await poll.getByLabel(/^0 replies/).click();
  await tap(kabir, 'GIF');
  await tap(kabir, 'Bas do minute');
  await tap(kabir, 'Post reply');
  await kabir.getByText('1 reply').waitFor();

  await refresh(zoya);
  await postWith(zoya, 'late tonight').getByText('1 vote').waitFor();
  await postWith(zoya, 'late tonight').getByLabel(/^1 reply/).waitFor();
});

test('whoever writes from far down the feed goes on reading there', async () => {
  const page = await town.visit({ as: 'zoya' });
  const finger = await fingerOn(page);
  await page.getByText('five minutes away').first().waitFor();
  let pages = 0;
  // Counts answers that carry a further part of the feed, known by `before=` in the address. The
  // first load has no such part and adds 0.
  page.on('response', (answer) => (pages += Number(/\/feed\?.*before=/.test(answer.url()))));
  // Scrolls until two more parts have arrived, so the reader is well below the first posts.
  while (pages < 2) {
    await finger.drag([180, 560], [180, 40], 3);
    await finger.lift();
  }
  // A short drag the other way scrolls back up by a little, and the pause after it lets the list
  // come to rest before anything is measured.
  await finger.drag([180, 200], [180, 300]);
  await finger.lift();
  await page.waitForTimeout(600);
  const reading = await page.evaluate(() => {
    // Texts of 25 characters or fewer are passed over, which leaves out short labels such as the
    // name of a tab.
    const texts = [...document.querySelectorAll<HTMLElement>('[dir=auto]')].filter(({ innerText }) => innerText.length > 25);
    // Takes the first text in document order that starts lower than 150 pixels from the top and is
    // visible, so that it has room to move either way.
    return texts.find((text) => text.getBoundingClientRect().top > 150 && text.checkVisibility())!.innerText;
  });
  const place = async () => (await page.getByText(reading).first().boundingBox())!.y;
  const before = await place();

  await page.getByLabel('Write a post').click();
  await type(page, 'Your post', 'Still reading');
  await post(page, 'Roast it');
  await page.waitForTimeout(1000);
  // Up to 29 pixels of drift in either direction pass. A list that had jumped to the new post
  // would have moved the text much further or removed it.
  expect(Math.abs((await place()) - before)).toBeLessThan(30);
});

test('a muted friend leaves the feed, and comes back from the settings', async () => {
  const kabir = await town.visit({ as: 'kabir' });
  const words = wordsOn(kabir, 'five minutes away');
  await postWith(kabir, 'five minutes away').getByLabel(/^More about/).click();
  await kabir.getByText('Mute @meher').click();
  await kabir.getByText('@meher muted').waitFor();
  // Muting has to take the post out of the open feed, without a reload.
  await words.waitFor({ state: 'detached' });

  await kabir.getByLabel('Open menu').first().click();
  await kabir.getByText('All settings').click();
  await kabir.getByLabel('Search settings').fill('mute');
  await kabir.getByLabel(/^Muted accounts/).click();
  await kabir.getByLabel('Unmute @meher').click();
  await kabir.getByText('No one muted').waitFor();
  // Two steps back lead from the muted accounts over the settings to the feed.
  await kabir.goBack();
  await kabir.goBack();
  await words.waitFor();
});
