/*
 * Puts two signed-in browsers in a call with each other, once answered and once declined. Both
 * tests start from the same ringing call and end by checking the line it leaves for the caller.
 */
import type { Page } from 'playwright-core';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

/** The picture that moves: frames arrive from the other phone. */
const seesVideo = (page: Page) =>
  page.waitForFunction(() => [...document.querySelectorAll('video')].filter(({ videoWidth, currentTime }) => videoWidth > 0 && currentTime > 0).length === 2);

/**
 * Kabir's home screen has to be up before Zoya dials, so that he is there to be rung. It returns
 * once her name shows on his side, with the call still unanswered.
 */
async function callKabir(video: boolean) {
  const kabir = await town.visit({ as: 'kabir' });
  await kabir.getByLabel('Write a post').waitFor();
  const zoya = await town.visit({ as: 'zoya', open: '/friends' });
  await zoya.getByLabel(/^@kabir\. /).click();
  await tap(zoya, `${video ? 'Video' : 'Voice'} call @kabir`);
  await kabir.getByRole('heading', { name: '@zoya' }).waitFor();
  return { zoya, kabir };
}

test('two friends see each other, go on elsewhere meanwhile, and the call leaves its line in their chat', async () => {
  const { zoya, kabir } = await callKabir(true);
  await tap(kabir, 'Accept Quipzy video call');
  await Promise.all([seesVideo(zoya), seesVideo(kabir)]);

  await tap(zoya, 'Turn camera off');
  // With Zoya's camera off, only one video element may remain on Kabir's page.
  await kabir.waitForFunction(() => document.querySelectorAll('video').length === 1);
  await tap(kabir, 'Minimise call');
  // A trial click runs Playwright's checks without clicking, which shows that the minimised call
  // doesn't cover the home screen.
  await kabir.getByLabel('Write a post').click({ trial: true });
  await tap(kabir, 'Call with @zoya. Tap to return.');

  await tap(kabir, 'Hang up');
  await zoya.getByText(/^Call ended · /).waitFor();
  await zoya.getByLabel(/^Outgoing video call, /).waitFor();
});

test('a friend who declines is told about kindly, and the caller’s line says so', async () => {
  const { zoya, kabir } = await callKabir(false);
  await tap(kabir, 'Decline call');
  await zoya.getByText('Busy right now. Try again later?').waitFor();
  await zoya.getByLabel(/^Outgoing voice call, Declined/).waitFor();
  // Swaps the chat's path for the call history, so /dm/7 would become /calls.
  await zoya.goto(zoya.url().replace(/\/dm\/.*/, '/calls'));
  await zoya.getByRole('button', { name: /^Kabir Rao\. Outgoing voice call|^@kabir\. Outgoing voice call/ }).waitFor();
});
