/*
 * Turns a running server seven days ahead and checks that its `date` header, its quest day and the
 * quest progress all follow.
 */
import { startTown } from './testing';

test("the server's day can be turned: quests begin anew, and the phones hear of it", async () => {
  const town = await startTown();
  // Gives the first quest some progress, without which the zero at the end would prove nothing.
  await town.ask('omkar', 'POST', '/v1/games/complete', { gameId: 'tak-tak-type', rounds: 1 });
  const { day, quests } = await town.ask('omkar', 'GET', '/v1/quests');
  expect(quests[0].progress).toBeGreaterThan(0);

  const answer = await fetch(`${town.url}/control`, { method: 'POST', body: JSON.stringify({ days: 7 }) });
  const nextWeek = Date.now() + 7 * 86_400_000;
  // Five seconds of slack cover the request itself and the whole seconds of the header.
  expect(Math.abs(Date.parse(answer.headers.get('date')!) - nextWeek)).toBeLessThan(5000);
  const later = await town.ask('omkar', 'GET', '/v1/quests');
  expect(Date.parse(later.day) - Date.parse(day)).toBe(7 * 86_400_000);
  expect(later.quests[0].progress).toBe(0);
  await town.close();
});
