/*
 * Clicks one tile to see that it leads away from the Play page, then follows the addresses of the
 * listed games and expects no faults.
 */
import { setPlayableGames } from '@/games/catalogue/playable';
import { sectionGames, SECTIONS } from '@/games/catalogue/sections';
import { GAMES } from '@/shell/games';
import { visitor } from './support/doors';
import { newTown } from './support/town';

const town = newTown();

test('every tile of Play opens its game', async () => {
  setPlayableGames(GAMES.flatMap(({ ids }) => ids));
  // Games marked as soon are left out.
  const games = SECTIONS.flatMap(sectionGames).flatMap(({ soon, href }) => (soon ? [] : href));
  const page = await town.visit({ as: 'zoya', open: '/play' });
  const doors = visitor(page);
  await page.getByText('Play now').first().click();
  await page.waitForURL(({ pathname }) => pathname !== '/play');
  // The Set drops repeats, so an address listed in several sections is followed once.
  for (const game of new Set(games)) await doors.follow(game);
  expect(doors.faults).toEqual([]);
});
