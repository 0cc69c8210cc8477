/*
 * Plays a game of ten cards in two browser pages, one for each partner, and waits for the same
 * result on both. The second page gets in by the link that the first one copied to its clipboard.
 * Both take the first answer of a card, so they are expected to agree ten times out of ten, which
 * makes 100%.
 */
import type { Page } from 'playwright-core';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

/** Picks the first answer of this card, once it is dealt. */
async function answer(page: Page, card: number): Promise<void> {
  // The wait keeps the click from landing on the answers of the card before.
  await page.getByLabel(new RegExp(`Card ${card} of 10$`)).waitFor();
  await page.getByRole('radio').locator('visible=true').first().click();
}

test('a couple plays on two phones to its scorecard, though one of them reloads with an answer locked in', async () => {
  const zoya = await town.visit({ as: 'zoya', open: '/couples/start?game=thisthat&mode=two' });
  await tap(zoya, 'Play on two phones. Send your partner a link.');
  await tap(zoya, 'Copy link');
  await zoya.getByText('Link copied. Paste it to your partner.').waitFor();
  const link = new URL(await zoya.evaluate(() => navigator.clipboard.readText()));

  // Only the path of the copied link is used, so the host it names plays no part.
  const kabir = await town.visit({ as: 'kabir', open: link.pathname });
  await tap(kabir, 'I’m ready');
  await tap(zoya, 'Start This or That');
  for (const phone of [zoya, kabir]) await tap(phone, 'We’re in');

  await answer(zoya, 1);
  await kabir.getByText('zoya has locked in').waitFor();
  await zoya.reload();
  await zoya.getByText('Locked in. Waiting for kabir…').waitFor();
  for (let card = 1; card <= 10; card += 1) {
    // Card 1 was answered before the reload, so it has to count without being picked again.
    if (card > 1) await answer(zoya, card);
    // Whoever answers last has seen the cards turn, and may go on at once.
    await kabir.getByText('zoya has locked in').waitFor();
    await answer(kabir, card);
    await tap(kabir, card < 10 ? 'Next card' : 'See our scorecard');
  }
  for (const phone of [zoya, kabir]) await phone.getByText('100% in sync').waitFor();
});
