import type { Page } from 'playwright-core';
import { lifeSeed, trendDay } from '@/games/life/lifeSeeds';
import { makeThaliDay } from '@/games/life/thali/thali';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

test('a thali half filled is there again after a restart, and once all are full the day is done', async () => {
  const { regions, cards } = makeThaliDay(lifeSeed(trendDay(), 'thali-match'));
  const place = async (page: Page, card: (typeof cards)[number]) => {
    await page.getByLabel(`${card.name}. Drag onto a thali, or tap a thali`).waitFor();
    await page.getByLabel(new RegExp(`^${regions.find(({ id }) => id === card.region)!.name} thali`)).click();
  };

  const zoya = await town.visit({ as: 'zoya', open: '/life/thali-match' });
  await tap(zoya, 'Let’s go 🚀');
  for (const card of cards.slice(0, 5)) await place(zoya, card);
  await zoya.reload();
  await zoya.getByText('5/12', { exact: true }).waitFor();
  await tap(zoya, 'Continue game');
  for (const card of cards.slice(5)) await place(zoya, card);

  await zoya.getByText('12/12 right on the first try').waitFor();
  await zoya.reload();
  await tap(zoya, 'Play more (practice)');
  await zoya.getByText('0/12', { exact: true }).waitFor();
});
