/*
 * Holds a squad's video call between three pages and a live voice session between two, and reads
 * the state of the people from the labels of their tiles. Squads and sessions are set up through
 * the server, while calling, muting, raising a hand and hanging up happen on the pages. Moving
 * pictures are counted from the video elements themselves, as a tile alone does not prove that
 * video arrives.
 */
import type { Page } from 'playwright-core';
import { tap } from './support/hands';
import { newTown } from './support/town';

const town = newTown();

const COLLEGE = 'sahyadri-college';
/** Somebody's tile, by what it says of them: `@kabir, speaking, muted`. */
const tile = (page: Page, says: string | RegExp) => page.getByRole('img', { name: says, exact: true });
/** Pictures of that many people move; one's own is among them. */
const seesPictures = (page: Page, count: number) =>
  page.waitForFunction((wanted) => [...document.querySelectorAll('video')].filter(({ videoWidth, currentTime }) => videoWidth > 0 && currentTime > 0).length === wanted, count);

test('a squad meets on video: whoever comes late sees everybody, the speaker and the mute are marked, and who leaves is gone', async () => {
  const { code } = await town.server.ask('zoya', 'POST', '/v1/squads', {});
  for (const friend of ['kabir', 'meher']) await town.server.ask(friend, 'POST', `/v1/squads/${code}/join`, {});
  const [kabir, meher, zoya] = await Promise.all([town.visit({ as: 'kabir' }), town.visit({ as: 'meher' }), town.visit({ as: 'zoya', open: `/squad/${code}` })]);
  // Both must have their feed open before the call starts, so that the ring finds them there.
  await Promise.all([kabir, meher].map((page) => page.getByLabel('Write a post').waitFor()));
  await tap(zoya, 'Start a squad video call');
  await zoya.getByText('Waiting for friends…').waitFor();

  await tap(kabir, 'Accept Quipzy group video call');
  await tile(zoya, '@kabir, speaking').waitFor();
  await tap(kabir, 'Mute');
  await tile(zoya, '@kabir, muted').waitFor();

  await tap(meher, 'Accept Quipzy group video call');
  // Three pictures are those of zoya, kabir and meher. kabir's mute silences the voice but leaves
  // the picture.
  await seesPictures(meher, 3);
  // kabir muted before meher came, so a latecomer has to be told of the state as it stands.
  await Promise.all([tile(meher, '@kabir, muted').waitFor(), tile(meher, '@zoya, speaking').waitFor()]);
  await tap(zoya, 'Turn camera off');
  // Without zoya's camera, kabir's picture and meher's own remain.
  await seesPictures(meher, 2);

  await tap(kabir, 'Hang up');
  // The pattern fits whatever the tile says after the name, so no tile of kabir may be left.
  await tile(meher, /kabir/).waitFor({ state: 'detached' });
  // Nobody is left to wait for.
  await tap(meher, 'Hang up');
  await zoya.getByText(/^Call ended · /).waitFor();
  await seesPictures(zoya, 0);
});

test('a page goes live: a listener raises a hand, is let speak, and everybody is out when it ends', async () => {
  const { id } = await town.server.ask('zoya', 'POST', `/v1/buzz/e/${COLLEGE}/live/sessions`, { kind: 'voice', title: 'Mess dal, the truth' });
  // Mapping gives a plain array, and the cast restores the pair so that both names are typed as
  // pages.
  const [zoya, arjun] = await Promise.all(['zoya', 'arjun'].map((as) => town.visit({ as, open: `/buzz/live/${id}` })) as [Promise<Page>, Promise<Page>]);
  await arjun.getByText('2 in the room').waitFor();
  await tap(arjun, 'Raise your hand');
  await tap(zoya, 'arjun, muted, hand raised');
  await arjun.getByText('You can speak now.').waitFor();
  await tap(arjun, 'Unmute');
  await tile(zoya, 'arjun, speaking').waitFor();
  // No media element is playing on arjun's page, so arjun's own voice does not come back through
  // one.
  expect(await arjun.evaluate(() => [...document.querySelectorAll('video, audio')].filter((player) => !(player as HTMLMediaElement).paused).length)).toBe(0);

  // The end comes from the server and not from a button, so both pages must notice it and leave by
  // themselves.
  await town.server.ask('zoya', 'POST', `/v1/buzz/live/sessions/${id}/end`);
  await Promise.all([zoya, arjun].map((page) => page.getByLabel('Write a post').waitFor()));
});
