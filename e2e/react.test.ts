import type { Page } from 'playwright-core';
import { newTown } from './support/town';

const town = newTown();
const WORDS = 'Kabir joined a gym. So far only his selfies have muscles';

/** The like button on the card with these words. */
function likeOf(page: Page) {
  const like = page.getByLabel(/^React\.|your reaction\./);
  return page.locator('div', { hasText: WORDS, has: like }).last().locator(like);
}

const saysSoon = (page: Page, label: string) => likeOf(page).and(page.getByLabel(label, { exact: true })).waitFor();

test('a post that one person writes gets a reaction from another, and both see the count', async () => {
  const zoya = await town.visit({ as: 'zoya' });
  await zoya.getByLabel('Write a post').click();
  await zoya.getByLabel('Your post').fill(WORDS);
  await zoya.getByRole('button', { name: 'Roast it' }).click();
  await zoya.getByText('Posted!').waitFor();
  await saysSoon(zoya, 'React. 0 so far');

  const kabir = await town.visit({ as: 'kabir' });
  await likeOf(kabir).click();
  await saysSoon(kabir, 'Love, your reaction. 1 in all');
  await zoya.reload();
  await saysSoon(zoya, 'React. 1 so far');
});
