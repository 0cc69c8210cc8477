/*
 * Renames one person over HTTP and has another look up the names given up, so both the limit on
 * changes and the hold on old names are tested from outside.
 */
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

test('a name can change twice in a while; the old one is held, and leads to its owner', async () => {
  const rename = (username: string) => town.ask('meher', 'PATCH', '/v1/me', { username });
  const check = async (username: string) => (await town.ask('arjun', 'GET', `/v1/me/username-check?username=${username}`)).state;
  await rename('meher_2');
  expect([await check('meher'), await check('meher_2')]).toEqual(['taken', 'taken']);
  expect((await town.ask('arjun', 'GET', '/v1/users/meher')).profile.username).toBe('meher_2');
  // Going back to the held name works for its owner, but it counts as the second change, so the
  // third is refused.
  expect(await rename('meher')).toMatchObject({ status: 200 });
  expect(await rename('meher_3')).toMatchObject({ status: 409, code: 'name_limit' });
  const { username, displayName } = await town.ask('meher', 'GET', '/v1/me/name-limits');
  expect([username.remaining, displayName.remaining]).toEqual([0, 2]);
  expect(Date.parse(username.nextAvailableAt)).toBeGreaterThan(Date.now());
});
