import { fingerOn } from './support/finger';
import { newTown } from './support/town';

const town = newTown();
const NEWEST = 'To what? “Kettle”?';

test('a finger that held the newest message lifts without pressing what has opened under it', async () => {
  const page = await town.visit({ as: 'zoya', open: '/friends' });
  await page.getByLabel(/^@kabir\. /).click();
  const message = page.getByText(NEWEST, { exact: true });
  const { x, y } = (await message.boundingBox())!;
  const finger = await fingerOn(page);
  await finger.drag([x + 5, y + 5], [x + 5, y + 5], 45);
  await page.getByText('Delete for me').waitFor();
  await page.waitForTimeout(300);
  await finger.lift();
  await page.waitForTimeout(500);

  await page.getByRole('button', { name: 'Cancel', exact: true }).click();
  expect(await message.count()).toBe(1);
});
