/*
 * Sorts the twelve cards of the day onto their thalis, with one reload after the fifth card and
 * one after the last. The test builds the day with makeThaliDay itself and so knows the right
 * region of each card, which lets it finish without a miss.
 */
import type { Locator, Page } from 'playwright-core';
import { trendDay } from '@/games/life/lifeDay';
import { lifeSeed } from '@/games/life/lifeSeeds';
import { makeThaliDay } from '@/games/life/thali/thali';
import { fingerOn } from './support/finger';
import { tap, wordsOn } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

test('a thali half filled is there again after a restart, and once all are full the day is done', async () => {
  const { regions, cards } = makeThaliDay(lifeSeed(trendDay(), 'thali-match'), trendDay());
  type Card = (typeof cards)[number];
  const dish = (page: Page, { name }: Card) => page.getByLabel(`${name}. Drag onto a thali, or tap a thali`);
  const thali = (page: Page, { region }: Card) => page.getByLabel(new RegExp(`^${regions.find(({ id }) => id === region)!.name} thali`));
  const middle = async (place: Locator) => {
    // The box is null while an element is not visible, so a dish has to be waited for before it is
    // measured.
    const { x, y, width, height } = (await place.boundingBox())!;
    return [x + width / 2, y + height / 2] as const;
  };
  const place = async (page: Page, card: Card) => {
    // The dish must have been dealt before its thali is tapped, or the tap would meet another
    // card.
    await dish(page, card).waitFor();
    await thali(page, card).click();
  };

  const zoya = await town.visit({ as: 'zoya', open: '/life/thali-match' });
  await tap(zoya, 'Let’s go 🚀');
  const [first, ...following] = cards as [Card, ...Card[]];
  await dish(zoya, first).waitFor();
  const finger = await fingerOn(zoya);
  // The first card is dragged and the others are placed by a tap, so both ways are tried.
  await finger.drag(await middle(dish(zoya, first)), await middle(thali(zoya, first)));
  await finger.lift();
  // One card dragged and four tapped make the 5/12 that must survive the reload.
  for (const card of following.slice(0, 4)) await place(zoya, card);
  await zoya.reload();
  await zoya.getByText('5/12', { exact: true }).waitFor();
  await tap(zoya, 'Continue game');
  for (const card of cards.slice(5)) await place(zoya, card);

  await wordsOn(zoya, '12/12 right on the first try').waitFor();
  await zoya.reload();
  await tap(zoya, 'Play more (practice)');
  await zoya.getByText('0/12', { exact: true }).waitFor();
});
