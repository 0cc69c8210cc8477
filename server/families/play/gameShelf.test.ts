/*
 * Calls the favourites and featured routes on one server that both tests share.
 */
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

// The steps build on each other: each call changes the list that the next one starts from.
test('favourites follow the account, and only valid ones are kept', async () => {
  const ask = (method: string, path = '', body?: object) => town.ask('zoya', method, `/v1/games/favourites${path}`, body);
  // The repeated "ludo", the capitals and "deck:x" drop out; the rest keep their order.
  expect(await ask('PUT', '', { keys: ['ludo', 'LUDO', 'ludo', 'deck:x', 'atlas'] })).toMatchObject({ keys: ['ludo', 'atlas'] });
  await ask('PUT', '/tambola');
  await ask('DELETE', '/ludo');
  // The game pinned last stands first.
  expect(await ask('GET')).toMatchObject({ keys: ['tambola', 'atlas'], ready: true });
  expect(await ask('PUT', '/No%20game')).toMatchObject({ status: 400 });
  expect(await ask('PUT', '', {})).toMatchObject({ status: 400 });
  expect(await town.ask('dev', 'GET', '/v1/games/favourites')).not.toMatchObject({ keys: ['tambola', 'atlas'] });
});

test('a game is featured each day', async () => {
  expect(await town.ask('zoya', 'GET', '/v1/play/featured')).toMatchObject({ gameId: expect.stringMatching(/^together-/), source: 'rotation' });
});
