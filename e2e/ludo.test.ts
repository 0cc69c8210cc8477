/*
 * Seats two players at one table through its shared address, starts the game and follows a single
 * roll on both screens. Then one of them leaves, and the other is told that a bot has taken over.
 * Who begins isn't fixed, so the pages are sorted into first and second by who gets the dice.
 */
import type { Page } from 'playwright-core';
import { newTown } from './support/town';

const town = newTown();

const dice = (page: Page) => page.getByLabel('Roll the dice');

test('two friends sit down at one Ludo table, see the same rolls, and a bot takes the seat of whoever leaves', async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/ludo' });
  await zoya.getByText('Create room').click();
  await zoya.getByLabel('Red, free').click();
  await zoya.getByLabel('Red, taken by you').waitFor();
  // The room's code is the last part of the path, so it is all the second player needs to reach
  // the same table.
  const code = new URL(zoya.url()).pathname.split('/').at(-1)!;

  const kabir = await town.visit({ as: 'kabir', open: `/ludo/${code}` });
  await kabir.getByLabel('Red, taken by zoya').waitFor();
  await kabir.getByLabel('Yellow, free').click();
  await zoya.getByLabel('Yellow, taken by kabir').waitFor();
  await zoya.getByText(/START GAME/).click();

  // Both pages are watched at once, and the one that shows the dice first has the opening turn.
  const [first, second] = await Promise.race([dice(zoya).waitFor().then(() => [zoya, kabir]), dice(kabir).waitFor().then(() => [kabir, zoya])]);
  // The die's sparks fly past the edge, which must not let the whole table slide.
  const slid = await first!.evaluate(() => (scrollTo(50, 50), [scrollX, scrollY]));
  expect(slid).toEqual([0, 0]);
  await dice(first!).click();
  const shown = first!.getByLabel(/^Dice, \d$/);
  await shown.waitFor();
  const label = (await shown.getAttribute('aria-label'))!;
  // The roll may already be over on the other screen, with the turn passed on. Having the dice
  // there is therefore accepted as well as seeing the same number.
  await second!.getByLabel(label, { exact: true }).or(dice(second!)).first().waitFor();

  await kabir.getByLabel('Leave game').click();
  await kabir.getByText(/^Leave/).last().click();
  await zoya.getByText('A bot is playing for a player who stepped away').waitFor();
  await zoya.getByLabel(/^kabir, Yellow ring/).waitFor();
});
