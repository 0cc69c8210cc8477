import { newTown } from './support/town';

const town = newTown();
/** Bytes of a screen's picture: one of plain blue behind the score has half as many. */
const STREET = 45_000;

test('the food street has depth, and the skater gets going in it', async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/minigames/catch-the-food' });
  await zoya.getByText('Start', { exact: true }).click();
  // Time goes by in frames, or a busy machine would be a phone too slow for depth.
  await zoya.clock.install();
  await zoya.clock.pauseAt(Date.now() + 1000);
  // Only the score over the street in depth tells the metres.
  const metres = zoya.getByText(/^[1-9]\d* m$/);
  while (!(await metres.isVisible())) await zoya.clock.runFor(200);
  expect((await zoya.screenshot()).length).toBeGreaterThan(STREET);
}, 180_000);
