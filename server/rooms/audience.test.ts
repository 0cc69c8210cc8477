import { startTown, type TestServer } from '../testing';
import { PACE } from './room';
import { begin, roomWith, type ScriptedPhone } from './testing';

let town: TestServer;
beforeAll(async () => {
  PACE.countdown = 20;
  town = await startTown();
});
afterAll(() => town.close());

const seated = ({ state }: ScriptedPhone) => state.players.filter(({ watching }: any) => !watching).map(({ name }: any) => name);

test('whoever finds no seat watches, and takes the first that is free once no game runs', async () => {
  const { phones } = await roomWith(town, 'xox', { variant: 'classic' }, 'zoya', 'kabir', 'meher');
  const [zoya, kabir, meher] = phones as [ScriptedPhone, ScriptedPhone, ScriptedPhone];
  await begin(phones);
  expect(seated(meher)).toEqual(['zoya', 'kabir']);
  expect(meher.state.players.at(-1)).toMatchObject({ name: 'meher', watching: true });

  meher.play('move', { cell: 4 });
  await meher.settled();
  expect(meher.state.moves).toEqual([]);

  kabir.send({ type: 'leave' });
  await zoya.phase('over');
  await zoya.until(() => seated(zoya).includes('meher'));
  expect(zoya.state).toMatchObject({ end: { reason: 'forfeit' }, placed: [{ rank: 1 }] });

  zoya.send({ type: 'settings', variant: 'vanish' });
  await meher.until(() => meher.state.switched?.v === 'vanish');
  expect(meher.state.variant).toBe('classic');
  for (const phone of [zoya, meher]) phone.send({ type: 'rematch' });
  await zoya.phase('play');
  const id = (name: string) => zoya.state.players.find((one: any) => one.name === name).id;
  // Who stayed has the other mark now.
  expect(zoya.state).toMatchObject({ variant: 'vanish', seats: [id('meher'), id('zoya')], switched: null });
  expect(zoya.state.players.find((one: any) => one.name === 'zoya').wins).toBe(1);
});
