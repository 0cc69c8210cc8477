/*
 * Checks the pinned content directly and then through the route on a test server.
 */
import { addDaysKey, istDateKey } from '@/games/puzzles/dayKeys';
import { startTown } from '../../testing';
import { pinsOf } from './dailyContent';
import PINS from './dailyPins.json';

test('what is chosen for a day can be played, and nobody reads it before that day', async () => {
  // pinsOf drops invalid content, so equality shows that every pin passes validation. Only month
  // and day matter, not the year.
  for (const [day, chosen] of Object.entries(PINS)) expect(pinsOf(`2027-${day}`)).toEqual(chosen);
  const town = await startTown();
  const ask = (date: string) => town.ask('zoya', 'GET', `/v1/game-content/daily?date=${date}`);
  const today = istDateKey();
  expect(await ask(today)).toEqual({ status: 200, pins: pinsOf(today) });
  expect(await ask(addDaysKey(today, 1))).toMatchObject({ status: 400 });
  await town.close();
});
