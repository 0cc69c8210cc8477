import { newTown } from './support/town';

const town = newTown();
/** Bytes of a screen's picture: one of plain blue behind the score has half as many. */
const STREET = 45_000;

test('the food street has depth, and the skater gets going in it', async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/minigames/catch-the-food' });
  const start = zoya.getByText('Start', { exact: true });
  await start.waitFor();
  // Time goes by in frames, or a busy machine would be a phone too slow for depth. It may be late in saying so.
  await zoya.clock.install();
  await zoya.clock.pauseAt(Date.now() + 60_000);
  await start.click();
  // Only the score over the street in depth tells the metres.
  const metres = zoya.getByText(/^[1-9]\d* m$/);
  while (!(await metres.isVisible())) await zoya.clock.runFor(200);
  expect((await zoya.screenshot()).length).toBeGreaterThan(STREET);
});
