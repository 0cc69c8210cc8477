/*
 * Plays one viewer's whole path over HTTP against a started town: read the board, ask a stranger
 * by handle, see the request listed and the entry marked, then take it back. A second viewer then
 * tries the same handle and reads the narrower board, so the test covers both what is hidden and
 * what belongs to one viewer.
 */
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

const board = (who: string, scope: string) => town.ask(who, 'GET', `/v1/leaderboard?scope=${scope}&period=all`);

test('strangers on the board have no name; one who is asked shows up among the own requests until it is taken back', async () => {
  const { entries, me, total } = await board('joel', 'everyone');
  expect(total).toBeGreaterThan(10);
  expect(entries.map(({ rank }: any) => rank)).toEqual(entries.map((_: unknown, i: number) => i + 1));
  expect(me).toMatchObject({ rank: expect.any(Number), level: expect.any(Number) });
  const stranger = entries.find(({ kind, status }: any) => kind === 'stranger' && status === 'none');
  // The exact list of keys matters here: a stray userId, username or avatarUrl on a stranger's
  // entry would tell who it is, and a looser match would let it through.
  expect(Object.keys(stranger).toSorted()).toEqual(['alias', 'handle', 'kind', 'level', 'points', 'rank', 'seed', 'status']);

  const { handle, alias } = stranger;
  await town.ask('joel', 'POST', '/v1/leaderboard/request', { handle, period: 'all' });
  expect((await town.ask('joel', 'GET', '/v1/leaderboard/requests')).requests).toMatchObject([{ handle, alias }]);
  expect((await board('joel', 'everyone')).entries.find((entry: any) => entry.handle === handle).status).toBe('requested');
  await town.ask('joel', 'DELETE', '/v1/leaderboard/request', { handle });
  expect((await board('joel', 'everyone')).entries.find((entry: any) => entry.handle === handle).status).toBe('none');

  // A handle says nothing to anybody else.
  expect(await town.ask('zoya', 'POST', '/v1/leaderboard/request', { handle, period: 'all' })).toMatchObject({ status: 404 });
  expect((await board('zoya', 'friends')).entries.every(({ kind }: any) => kind !== 'stranger')).toBe(true);
});
