import type { Page } from 'playwright-core';

/** What the pay page is told to do, in a window of its own. */
export async function payPage(page: Page, press: () => Promise<unknown>, end: string | null): Promise<void> {
  const opening = page.context().waitForEvent('page');
  await press();
  const pay = await opening;
  if (end) await pay.getByRole('button', { name: end, exact: true }).click();
  else await pay.close();
  if (!pay.isClosed()) await pay.waitForEvent('close');
}
