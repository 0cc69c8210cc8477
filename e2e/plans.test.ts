/*
 * Covers plans from the guest's side and the host's: a free spot taken, returned and checked in at
 * the door, a ticket that is paid for, and a plan written in steps and then cancelled. The first
 * test carries the ticket code from the guest's page to the host's, so the booking has to stand
 * before the host arrives. The number of spots left serves as the measure of whether a booking
 * counted once, or not at all.
 */
import { payPage } from './support/payPage';
import { newTown } from './support/town';

const town = newTown();

test('a guest takes a spot, gives it back, takes it again, and is let in at the door', async () => {
  const page = await town.visit({ as: 'zoya', open: '/events' });
  await page.getByLabel('Search plans').click();
  // The field is found by its focus, so the click before it has to have put the cursor there.
  await page.locator('input:focus').fill('chai');
  await page.getByText(/^\d+ plans? · “chai”$/).waitFor();
  await page.getByText('Roast & Chai').first().click();
  await page.getByText('35 spots left').last().waitFor();
  // A double tap must book once: 35 spots become 34, not 33, and cancelling brings back 35.
  await page.getByLabel('RSVP', { exact: true }).dblclick();
  await page.getByText('Show this QR at the door').waitFor();
  await page.getByText('34 spots left').last().waitFor();
  await page.getByLabel('DONE').click();
  await page.getByLabel("Can't go").click();
  await page.getByRole('button', { name: 'Cancel RSVP' }).click();
  await page.getByText('35 spots left').last().waitFor();

  // With the request cut, the RSVP button has to come back, so that the same tap can be tried
  // again. The empty call to weather then lifts the cut.
  await town.weather({ path: '/v1/events/', method: 'POST', cut: true });
  await page.getByLabel('RSVP', { exact: true }).click();
  await page.getByLabel('RSVP', { exact: true }).waitFor();
  await town.weather();
  await page.getByLabel('RSVP', { exact: true }).click();
  const code = await page.getByText(/^#[0-9A-F]{8}$/).textContent();

  const host = await town.visit({ as: 'ishaan', open: new URL(page.url()).pathname });
  await host.getByLabel('Check guests in').click();
  await host.getByLabel('0 of 6 are in').waitFor();
  // The code is shown in capitals but typed in small letters here, and has to be accepted either
  // way.
  await host.getByLabel('Ticket code').fill(code!.toLowerCase());
  await host.getByLabel('CHECK IN').click();
  await host.getByText('@zoya is in!').waitFor();
  await host.getByLabel('1 of 6 are in').waitFor();
  // The same ticket a second time is recognised as used, rather than counted as another guest.
  await host.getByLabel('Ticket code').fill(code!);
  await host.getByLabel('CHECK IN').click();
  await host.getByText('@zoya is in already.').waitFor();
});

test('a paid ticket comes with its payment', async () => {
  const page = await town.visit({ as: 'zoya', open: '/events' });
  // The list starts out narrowed to one city and is widened before the plan is looked for.
  await page.getByLabel('City: Pune. Change').click();
  await page.getByText('All cities').last().click();
  await page.getByText('Monsoon of memes').first().click();
  // The click is handed over as a function, which leaves it to payPage when to make it.
  await payPage(page, () => page.getByLabel('Buy ticket').click(), 'Pay');
  await page.getByText('Show this QR at the door').waitFor();
});

test('a plan is hosted step by step, and called off', async () => {
  const page = await town.visit({ as: 'zoya', open: '/events' });
  await page.getByLabel('Host a plan').click();
  const next = page.getByLabel('Continue');
  // Going on with nothing filled in must stay on this step and say what is needed.
  await next.click();
  await page.getByText('Pick a category.').waitFor();
  await page.getByLabel('Title').fill('Board games and chai');
  await page.getByRole('button', { name: 'Meetup' }).click();
  await page.getByLabel('What happens there?').fill('Five games, one table, too many opinions.');
  await next.click();
  await page.getByRole('button', { name: /^Fri, / }).last().click();
  await page.getByLabel('Venue').fill('Third Wave');
  await next.click();
  // This step is passed without touching anything, so it has to be complete as it comes.
  await next.click();
  // No time was typed anywhere: 7 to 9 PM is what the form offers by itself.
  await page.getByText(/ · 7:00 PM – 9:00 PM IST$/).waitFor();
  // Another double tap; "Hosting · 1" further down shows that only one plan came of it.
  await page.getByLabel('Submit for review').dblclick();
  await page.getByText('Submitted for review').waitFor();
  await page.getByLabel('Back to Plans').click();

  await page.getByRole('tab', { name: 'My plans' }).click();
  await page.getByRole('tab', { name: 'Hosting · 1' }).click();
  await page.getByText('Board games and chai').click();
  await page.getByText('In review. Only you can see it').waitFor();
  await page.getByRole('button', { name: 'Cancel this plan' }).click();
  await page.getByText('Weather', { exact: true }).click();
  await page.getByText('The host called this off. Weather').waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByText('CANCELLED').first().waitFor();
});
