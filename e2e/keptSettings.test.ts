/*
 * Turns a switch off on one phone, finds it off after a reload and on a second device, then cuts
 * the connection and expects a failed change to turn back.
 */
import { newTown } from './support/town';

const town = newTown();

test.each([
  ['/settings/privacy', 'Show last seen'],
  ['/settings/privacy', 'Show my city on my profile'],
  ['/settings/notifications', 'Reactions & replies'],
])('%s: "%s" holds on every phone, and turns back when it can\'t be saved', async (open, name) => {
  const visit = () => town.visit({ as: 'zoya', open });
  const phone = await visit();
  // Matches the switch only in the wanted position and while it can be used, so waiting for it is
  // the check itself.
  const turned = (page: typeof phone, on: boolean) =>
    page.getByRole('switch', { name, exact: true }).and(page.locator(`[aria-checked=${on}]:not([aria-disabled=true])`));

  // Set up before the click so that the answer can't slip by, and awaited before the reload, which
  // could otherwise break off the save.
  const saved = phone.waitForResponse((answer) => ['PATCH', 'PUT'].includes(answer.request().method()) && answer.ok());
  await turned(phone, true).click();
  await turned(phone, false).waitFor();
  await saved;
  await phone.reload();
  await turned(phone, false).waitFor();

  const tablet = await visit();
  await turned(tablet, false).waitFor();
  await town.weather(...['PATCH', 'PUT'].map((method) => ({ path: '/v1/', method, cut: true })));
  await turned(tablet, false).click();
  await tablet.getByText(/connection/i).first().waitFor();
  await turned(tablet, false).waitFor();
  await town.weather();
});
