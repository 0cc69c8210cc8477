/*
 * Plays a league week to its end and looks at it from both sides. Games are reported straight to
 * the server through ask, while the pages only show the outcome: a climb from rank 9 into the
 * promotion zone, then the new league once the clock has moved on. The member who is to fall has
 * to be picked before anybody plays.
 */
import { wordsOn } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

test('a week of the league: one plays her way up, another falls, and Monday tells both', async () => {
  const { ask } = town.server;
  const play = (name: string, gameId: string, score: number) => ask(name, 'POST', '/v1/games/complete', { gameId, rounds: 2, score });
  const { members, daysLeft } = await ask('zoya', 'GET', '/v1/league');
  // Whoever closes the list now plays nothing in this test, and is the one found demoted at the
  // end.
  const last = members.at(-1).username;

  const zoya = await town.visit({ as: 'zoya', open: '/league' });
  await wordsOn(zoya, 'Gold League').waitFor();
  await zoya.getByLabel(/^Your rank 9\. Safe zone · \d+ XP to pass @/).waitFor();

  // Somebody else plays too, so that the place has to be fought for.
  await play('kabir', 'chai-chase', 50);
  for (const game of ['chai-chase', 'beat-drop', 'quick-maths', 'chai-rush', 'word-hunt', 'chai-chase', 'beat-drop', 'quick-maths']) await play('zoya', game, 5000);
  await zoya.reload();
  await zoya.getByLabel(/^Your rank [1-7]\. Promotion zone/).waitFor();

  await zoya.getByRole('button', { name: 'Back' }).click();
  await zoya.goto(new URL('/leaderboard/chai-chase', zoya.url()).href);
  // Her 5,000 in this game stands above the 50 played for kabir, which puts her first on its
  // board.
  await zoya.getByLabel('Rank 1, You, 5,000 pts').waitFor();
  for (const period of ['All time', 'This week', 'All time']) {
    await zoya.getByRole('tab', { name: period }).click();
    await zoya.getByLabel(/^Rank 1, /).waitFor();
    // Gives the list time to scroll, if it is going to; a position taken at once could miss the
    // movement.
    await zoya.waitForTimeout(400);
    // Whoever stood on top of one board doesn't take the reader down the other.
    expect((await zoya.getByRole('tab', { name: period }).boundingBox())!.y).toBeGreaterThan(0);
  }

  // Moves the town's clock on by the days the league itself said were left, so the week ends on
  // whatever day the test runs.
  await fetch(`${town.server.url}/control`, { method: 'POST', body: JSON.stringify({ days: daysLeft }) });
  await zoya.goto(new URL('/league', zoya.url()).href);
  await wordsOn(zoya, 'Diamond League').waitFor();
  await wordsOn(zoya, 'Last week: promoted').waitFor();
  await wordsOn(zoya, 'No group yet this week. Play a game to join one.').waitFor();

  const fallen = await town.visit({ as: last, open: '/league' });
  await wordsOn(fallen, 'Silver League').waitFor();
  await wordsOn(fallen, 'Last week: demoted').waitFor();
});
