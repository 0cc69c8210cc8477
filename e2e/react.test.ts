/*
 * Has one user write a post and another react to it, each on a page of their own, and reads the
 * result from the label of the like button.
 */
import type { Page } from 'playwright-core';
import { postWith } from './support/hands';
import { newTown } from './support/town';

const town = newTown();
const WORDS = 'Kabir joined a gym. So far only his selfies have muscles';

/** The like button on the card with these words. */
const likeOf = (page: Page) => postWith(page, WORDS).getByLabel(/^React to|your reaction/);

/**
 * The label holds both the reader's own reaction and the count, so one wait checks the two
 * together.
 */
const saysSoon = (page: Page, label: string) => likeOf(page).and(page.getByLabel(label, { exact: true })).waitFor();

test('a post that one person writes gets a reaction from another, and both see the count', async () => {
  const zoya = await town.visit({ as: 'zoya' });
  await zoya.getByLabel('Write a post').click();
  await zoya.getByLabel('Your post').fill(WORDS);
  await zoya.getByRole('button', { name: 'Roast it' }).click();
  await zoya.getByText('Posted!').waitFor();
  await saysSoon(zoya, 'React to Zoya Khan’s roast. 0 so far');

  const kabir = await town.visit({ as: 'kabir' });
  await likeOf(kabir).click();
  await saysSoon(kabir, 'Love, your reaction to Zoya Khan’s roast. 1 in all');
  await zoya.reload();
  // Her label still invites her to react: the 1 is kabir's, and mustn't pass for her own.
  await saysSoon(zoya, 'React to Zoya Khan’s roast. 1 so far');
});
