/*
 * Runs one story against a test server for the cover and again for the dp: upload, refusals, a bad
 * file and removal, checking after the changes what another person sees.
 */
import sharp from 'sharp';
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());
afterEach(() => expect(town.complaints).toEqual([]));

const PAGE = '/v1/buzz/e/sahyadri-college';

test.each(['cover', 'dp'])('the crew gives a page its %s and takes it away; nobody else does', async (slot) => {
  const picture = await sharp({ create: { width: 40, height: 30, channels: 3, background: '#fa0' } }).webp().toBuffer();
  const body = { data: picture.toString('base64'), contentType: 'image/webp' };
  const shown = async () => (await town.ask('arjun', 'GET', PAGE)).entity[`${slot}_url`];
  const path = `${PAGE}/images/${slot}`;

  const { url, status } = await town.ask('zoya', 'POST', path, body);
  expect([status, await shown()]).toEqual(['approved', url]);
  const [listed] = (await town.ask('arjun', 'GET', '/v1/buzz/colleges?q=SCP')).items;
  // The college list shows the dp alone, so a new cover must leave dp_url null.
  expect(listed.dp_url).toBe(slot === 'dp' ? url : null);
  for (const method of ['POST', 'DELETE']) expect(await town.ask('arjun', method, path, body)).toMatchObject({ status: 403 });
  // The content type is unchanged and just the data is bad. The check after it proves that a
  // refused upload leaves the old picture in place.
  expect(await town.ask('zoya', 'POST', path, { ...body, data: 'bm9uZQ==' })).toMatchObject({ status: 415 });
  expect(await shown()).toBe(url);
  await town.ask('zoya', 'DELETE', path);
  expect(await shown()).toBeNull();
  expect((await town.ask('arjun', 'GET', PAGE)).me.images).toEqual({});
});
