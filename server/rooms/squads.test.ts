import { once } from 'node:events';
import { request } from 'node:http';
import { avatarFor } from '@/core/rest/avatarFor';
import { SQUAD_PICKS } from '@/games/squad/squadPicks';
import { lastGameLine } from '@/games/squad/squadView';
import { startTown, type TestServer } from '../testing';
import { catalogueIdOf } from './games';
import { begin, enter, listen, roomWith } from './testing';

let town: TestServer;
beforeAll(async () => void (town = await startTown()));
afterAll(() => town.close());

const line = (who: string, code: string) => listen(town, who, `/live/squad/${code}`);
const ask = (who: string, path: string, body: object = {}) => town.ask(who, 'POST', `/v1/squads${path}`, body);
/** A squad of their own, whoever they were with before. */
async function afresh(who: string) {
  await ask(who, `/${(await ask(who, '')).code}/leave`);
  return ask(who, '');
}
const names = ({ members }: any) => members.map(({ name }: any) => name);

test('friends gather, vote, and hear who hosts, who plays and who is gone', async () => {
  const { code } = await ask('zoya', '');
  expect(await town.ask('kabir', 'GET', `/v1/squads/${code}`)).toMatchObject({ member: false, preview: { hostName: 'zoya', count: 1, full: false } });
  await expect(line('kabir', code)).rejects.toThrow('403');
  const { view: joined } = await ask('kabir', `/${code}/join`);
  expect(names(joined)).toEqual(['zoya', 'kabir']);
  // Who has just come isn't away, though no line is open yet.
  expect(joined.members.map(({ presence }: any) => presence)).toEqual(['away', 'online']);
  const [zoya, kabir] = await Promise.all([line('zoya', code), line('kabir', code)]);

  zoya.send({ type: 'vote', pick: 'snakes' });
  kabir.send({ type: 'vote', pick: 'ludo' });
  kabir.send({ type: 'vote', pick: '__proto__' });
  kabir.send({ type: 'rename', name: 'Mine now' });
  zoya.send({ type: 'rename', name: '  Chai > \n  Gang' });
  await zoya.until(() => zoya.state?.name === 'Chai > Gang');
  expect(Object.keys(zoya.state.votes).sort()).toEqual(['ludo', 'snakes']);

  const { code: room, phones } = await roomWith(town, 'snakes', {}, 'zoya', 'kabir');
  expect(await ask('kabir', `/${code}/game`, { game: 'snakes', code: 'ABCDEF' })).toMatchObject({ status: 404 });
  const { view } = await ask('zoya', `/${code}/game`, { game: 'snakes', code: room });
  expect(view).toMatchObject({ activity: { title: 'Snakes & Ladders', proposal: true, ended: false, joined: { length: 2 } } });
  expect(Object.keys(view.votes)).toEqual(['ludo']);
  kabir.send({ type: 'room', room: { game: 'snakes', code: room, title: '<b>fake' } });
  await zoya.until(() => zoya.state.activity?.playing.length === 1);
  expect(zoya.state.members[1]).toMatchObject({ presence: 'in-game', room: { title: 'Snakes & Ladders' } });
  expect(zoya.state.activity.joined).toHaveLength(2);

  // Whoever sits at the table and asks for a squad gets the one that is there.
  await enterRoom('meher', room);
  expect(await ask('meher', '', { game: 'snakes', code: room })).toMatchObject({ code, view: { activity: { joined: { length: 3 } } } });
  expect(await ask('kabir', '', { game: 'snakes', code: room })).toMatchObject({ code });

  await ask('zoya', `/${code}/leave`);
  expect(await kabir.next('host')).toMatchObject({ hostId: kabir.state.members[0].id });
  kabir.send({ type: 'kick', id: kabir.state.members[1].id });
  await kabir.until(() => names(kabir.state).join() === 'kabir');
  expect(phones).toHaveLength(2);
});

test('whoever goes on with another phone finds the friends who are still together', async () => {
  const { code } = await ask('vivek', '');
  await ask('dev', `/${code}/join`);
  const vivek = await line('vivek', code);
  expect(await ask('dev', '')).toMatchObject({ code });
  await vivek.drop();
  expect(await ask('dev', '')).not.toMatchObject({ code });
});

test('whoever takes another name or picture is seen with it in their squad', async () => {
  const { code } = await ask('sana', '');
  await ask('ruhi', `/${code}/join`);
  const sana = await line('sana', code);
  await town.ask('ruhi', 'PATCH', '/v1/me', { username: 'ruhi_now', avatarUrl: avatarFor('chai') });
  sana.send({ type: 'vote', pick: 'ludo' });
  await sana.until(() => Object.keys(sana.state.votes).length);
  expect(sana.state.members[1]).toMatchObject({ name: 'ruhi_now', avatarUrl: avatarFor('chai') });
});

test('whoever makes a squad of a lobby calls the others in; a room’s code is told from a squad’s', async () => {
  const { code: room, phones } = await roomWith(town, 'ludo', {}, 'omkar', 'riya');
  await ask('omkar', '', { game: 'ludo', code: room });
  expect(await phones[1]!.next('roomchat')).toMatchObject({ name: 'omkar', text: expect.stringContaining('Make it a squad') });
  expect(await ask('riya', `/${room}/join`)).toMatchObject({ status: 404, error: expect.stringContaining('Ludo') });
});

test('a game left to its bots is over for the squad, until a friend returns to it', async () => {
  const { code } = await ask('riya', '');
  const squad = await line('riya', code);
  const { code: room, phones } = await roomWith(town, 'ludo', {}, 'riya');
  const riya = phones[0]!;
  await ask('riya', `/${code}/game`, { game: 'ludo', code: room });
  riya.send({ type: 'bots' });
  const began = Date.now();
  riya.send({ type: 'start' });
  await riya.phase('play');
  riya.send({ type: 'leave' });
  await riya.drop();
  await squad.until(() => squad.state.activity?.ended);
  // The wait in the lobby is no part of the match.
  expect(squad.state.activity.startedAt).toBeGreaterThanOrEqual(began);
  await town.ask('riya', 'POST', `/v1/ludo/rooms/${room}/join`, {});
  await riya.connect();
  await squad.until(() => !squad.state.activity.ended);
});

test('a lobby that everybody leaves was no game of the squad, unless they had played there', async () => {
  const { code } = await ask('meera', '');
  const squad = await line('meera', code);
  const open = async (game: string, ...others: string[]) => {
    const { code: room, phones } = await roomWith(town, game, game === 'guess' ? { packId: 'india' } : {}, 'meera', ...others);
    await ask('meera', `/${code}/game`, { game, code: room });
    await squad.until(() => squad.state.activity?.code === room);
    return phones;
  };
  const leave = async ([meera]: Awaited<ReturnType<typeof open>>) => {
    meera!.send({ type: 'leave' });
    await meera!.drop();
  };
  await leave(await open('ludo'));
  await squad.until(() => squad.state.activity === null);

  const guess = await open('guess', 'dev');
  await begin(guess);
  guess[0]!.send({ type: 'end' });
  await guess[0]!.phase('final');
  guess[0]!.send({ type: 'lobby' });
  await guess[0]!.phase('lobby');
  const draw = await open('draw');
  await leave(guess);
  expect(squad.state.activity).toMatchObject({ game: 'draw', ended: false });
  await leave(draw);
  await squad.until(() => squad.state.activity?.game === 'guess' && squad.state.activity.ended);
});

test('a lobby where nobody sits but a friend who has left the squad is none of its games', async () => {
  const { code } = await ask('meera', '');
  await ask('dev', `/${code}/join`);
  const squad = await line('dev', code);
  const { code: room, phones } = await roomWith(town, 'ludo', {}, 'meera');
  await ask('meera', `/${code}/game`, { game: 'ludo', code: room });
  await ask('meera', `/${code}/leave`);
  await squad.until(() => names(squad.state).join() === 'dev');
  expect(squad.state.activity).toBeNull();
  await phones[0]!.drop();
});

test('after a rematch everybody can be called back to the squad once more', async () => {
  const { code } = await ask('meera', '');
  const squad = await line('meera', code);
  const { code: room, phones } = await roomWith(town, 'xox', {}, 'meera', 'dev');
  const { view } = await ask('meera', `/${code}/game`, { game: 'xox', code: room });
  await begin(phones);
  phones[1]!.send({ type: 'resign' });
  phones[1]!.send({ type: 'leave' });
  await squad.until(() => squad.state.activity.ended);
  expect(squad.state.activity.id).toBe(view.activity.id);
  phones[0]!.send({ type: 'lobby' });
  await squad.until(() => !squad.state.activity.ended);
  expect(squad.state.activity.id).not.toBe(view.activity.id);
});

test('friends who start the same game in the same moment meet in one room', async () => {
  const { code } = await ask('meera', '');
  await ask('dev', `/${code}/join`);
  const [first, second, other] = [await roomWith(town, 'ludo', {}, 'meera'), await roomWith(town, 'ludo', {}, 'dev'), await roomWith(town, 'snakes', {}, 'dev')];
  const start = async (who: string, game: string, room: string) => (await ask(who, `/${code}/game`, { game, code: room })).view.activity.code;
  expect(await start('meera', 'ludo', first.code)).toBe(first.code);
  expect(await start('dev', 'ludo', second.code)).toBe(first.code);
  expect(await start('dev', 'snakes', other.code)).toBe(other.code);
});

test('whoever leaves the lobby before the match begins hasn’t played it', async () => {
  const { code } = await ask('meera', '');
  await ask('dev', `/${code}/join`);
  await ask('riya', `/${code}/join`);
  const squad = await line('meera', code);
  const { code: room, phones } = await roomWith(town, 'guess', { packId: 'india' }, 'meera', 'dev', 'riya');
  await ask('meera', `/${code}/game`, { game: 'guess', code: room });
  await squad.until(() => squad.state.activity?.joined.length === 3);
  const seated = (count: number) => phones[0]!.until(() => phones[0]!.state.players.length === count);
  await seated(3);
  phones[2]!.send({ type: 'leave' });
  await phones[2]!.drop();
  await seated(2);
  await begin(phones.slice(0, 2));
  const { joined, passed } = await squad.until(() => squad.state.activity.joined.length === 2 && squad.state.activity);
  expect([joined.length, passed.length]).toEqual([2, 1]);

  // Whoever comes back plays after all.
  const riya = await line('riya', code);
  riya.send({ type: 'room', room: { game: 'guess', code: room } });
  await town.ask('riya', 'POST', `/v1/guess/rooms/${room}/join`, {});
  await squad.until(() => squad.state.activity.joined.length === 3);
  expect(squad.state.activity.passed).toEqual([]);
});

test('whoever only watches a match hasn’t played it, until a rematch gives them a seat', async () => {
  const { code } = await ask('meera', '');
  for (const friend of ['dev', 'riya']) await ask(friend, `/${code}/join`);
  const [squad, watcher] = await Promise.all([line('meera', code), line('riya', code)]);
  const { code: room, phones } = await roomWith(town, 'xox', { variant: 'classic' }, 'meera', 'dev', 'riya');
  const { view } = await ask('meera', `/${code}/game`, { game: 'xox', code: room });
  const [meera, dev, riya] = view.members.map(({ id }: any) => id);
  await begin(phones);
  watcher.send({ type: 'respond', id: view.activity.id, answer: 'join' });
  watcher.send({ type: 'room', room: { game: 'xox', code: room } });
  await squad.until(() => squad.state.activity.playing.length === 1);
  phones[1]!.send({ type: 'leave' });
  expect(await squad.until(() => squad.state.activity.ended && squad.state.activity)).toMatchObject({ joined: [meera, dev], passed: [riya] });

  await phones[0]!.until(() => phones[0]!.state.players.some(({ id, watching }: any) => id === riya && !watching));
  for (const phone of [phones[0]!, phones[2]!]) phone.send({ type: 'rematch' });
  await squad.until(() => !squad.state.activity.ended);
  expect(squad.state.activity).toMatchObject({ joined: [meera, riya], passed: [dev] });
});

test('whoever comes in the second round of a game has played it', async () => {
  const { code } = await afresh('meera');
  for (const friend of ['dev', 'riya']) await ask(friend, `/${code}/join`);
  const squad = await line('riya', code);
  const { code: room, phones } = await roomWith(town, 'bingo', { size: 3 }, 'meera', 'dev');
  await ask('meera', `/${code}/game`, { game: 'bingo', code: room });
  const [meera] = phones as [(typeof phones)[0]];
  await begin(phones);
  for (const sq of meera.state.card) if (sq >= 0) meera.play('mark', { sq, on: true });
  await meera.next('bingo');
  meera.play('fresh');
  await meera.until(() => meera.state.round === 2);
  await town.ask('riya', 'POST', `/v1/bingo/rooms/${room}/join`);
  squad.send({ type: 'room', room: { game: 'bingo', code: room } });
  await squad.until(() => squad.state?.activity.playing.length === 1);
  expect(squad.state.activity).toMatchObject({ joined: { length: 3 }, passed: [] });
});

test.each([
  ['finds the lobby full', ['meera', 'dev']],
  ['may yet see others take the last seats', ['meera']],
])('whoever %s hasn’t joined the game', async (_, there) => {
  const { code } = await ask('meera', '');
  for (const friend of ['dev', 'riya']) await ask(friend, `/${code}/join`);
  const riya = await line('riya', code);
  const { code: room } = await roomWith(town, 'xox', { variant: 'classic' }, ...there);
  const { view } = await ask('meera', `/${code}/game`, { game: 'xox', code: room });
  riya.send({ type: 'respond', id: view.activity.id, answer: 'join' });
  riya.send({ type: 'vote', pick: 'ludo' });
  await riya.until(() => Object.keys(riya.state.votes).length === 1);
  expect(riya.state.activity).toMatchObject({ joined: view.members.slice(0, there.length).map(({ id }: any) => id), passed: [] });
});

test('a squad whose room turns to another party game plays that one', async () => {
  const { code } = await ask('vivek', '');
  const squad = await line('vivek', code);
  const { code: room, phones } = await roomWith(town, 'party', { mode: 'imposter' }, 'vivek', 'dev');
  await ask('vivek', `/${code}/game`, { game: 'party', code: room });
  squad.send({ type: 'vote', pick: 'party-npat' });
  await squad.until(() => squad.state.votes['party-npat']);
  phones[0]!.send({ type: 'settings', mode: 'npat' });
  expect(await squad.until(() => squad.state.activity?.mode === 'npat' && squad.state.activity)).toMatchObject({ title: 'Name Place Animal Thing', ended: false });
  // What has been played is no longer up next.
  await begin(phones);
  phones[0]!.send({ type: 'end' });
  await squad.until(() => squad.state.activity.ended);
  expect(squad.state.votes).toEqual({});
});

async function enterRoom(who: string, room: string): Promise<void> {
  await town.ask(who, 'POST', `/v1/snakes/rooms/${room}/join`, {});
  await enter(town, who, 'snakes', room);
}

test('at a table those who sit alone in their squads come together, and nobody loses friends', async () => {
  const { code: room, phones } = await roomWith(town, 'snakes', {}, 'tara', 'dev', 'ishaan');
  for (const who of ['tara', 'dev']) {
    const { code } = await afresh(who);
    await ask(who, `/${code}/game`, { game: 'snakes', code: room });
  }
  const { code: others } = await afresh('ishaan');
  await ask('arjun', `/${others}/join`);
  const found: any[] = [];
  for (const { username } of phones) found.push(await ask(username, '', { game: 'snakes', code: room }));
  expect(found.map(({ code }) => code)).toEqual([found[0].code, found[0].code, others]);
  // Each squad plays at this table now.
  expect(found.map(({ view }) => view.activity?.code)).toEqual([room, room, room]);
});

test('whoever comes from a match that is over finds what friends have begun meanwhile', async () => {
  const { code: over, phones } = await roomWith(town, 'xox', {}, 'riya', 'vivek');
  await begin(phones);
  phones[1]!.send({ type: 'leave' });
  await phones[0]!.phase('over');
  const { code } = await afresh('riya');
  await ask('omkar', `/${code}/join`);
  const { code: next } = await roomWith(town, 'snakes', {}, 'omkar');
  await ask('omkar', `/${code}/game`, { game: 'snakes', code: next });
  expect(await ask('riya', '', { game: 'xox', code: over })).toMatchObject({ code, view: { activity: { code: next } } });
});

test('nobody is called to a match that is over', async () => {
  const { code: over, phones } = await roomWith(town, 'xox', {}, 'riya', 'vivek');
  await begin(phones);
  phones[1]!.send({ type: 'leave' });
  await phones[0]!.phase('over');
  const { code } = await afresh('riya');
  await ask('omkar', `/${code}/join`);
  // The result has been looked at for long.
  const later = Date.now() + 20 * 60_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  const { view } = await ask('riya', '', { game: 'xox', code: over });
  jest.restoreAllMocks();
  expect(view).toMatchObject({ code, activity: { code: over, ended: true } });
  expect(lastGameLine(view.activity)).toBe('1 played · 1 min');
});

test('whoever stays on a result hears who picks the next game, and comes along', async () => {
  const { code: room, phones } = await roomWith(town, 'guess', { packId: 'india' }, 'rohan', 'nisha');
  await begin(phones);
  phones[0]!.send({ type: 'end' });
  const { players } = await phones[1]!.phase('final');
  const { code } = await ask('rohan', '', { game: 'guess', code: room });
  expect(await phones[1]!.until(() => phones[1]!.state.movedOn.length && phones[1]!.state.movedOn)).toEqual([players[0].id]);
  expect(await ask('nisha', '', { game: 'guess', code: room })).toMatchObject({ code });
  phones[0]!.send({ type: 'lobby' });
  expect(await phones[1]!.phase('lobby')).toMatchObject({ movedOn: [] });
});

test('a newcomer who is left at the result hears that the squad has begun another game', async () => {
  const { code } = await ask('rohan', '');
  await ask('nisha', `/${code}/join`);
  const { code: room, phones } = await roomWith(town, 'guess', { packId: 'india' }, 'rohan', 'nisha', 'tara');
  await ask('rohan', `/${code}/game`, { game: 'guess', code: room });
  await begin(phones);
  phones[0]!.send({ type: 'end' });
  const { players } = await phones[2]!.phase('final');
  phones[1]!.send({ type: 'leave' });
  await phones[1]!.drop();
  const { code: next } = await roomWith(town, 'snakes', {}, 'nisha');
  await ask('nisha', `/${code}/game`, { game: 'snakes', code: next });
  await phones[2]!.until(() => phones[2]!.state.movedOn.length);
  expect(phones[2]!.state.movedOn).toEqual([players[1].id]);
});

test('the link of a game that friends have left leads their friends, and nobody else, to the next one', async () => {
  const { code: over, phones } = await roomWith(town, 'xox', {}, 'zoya', 'rohan');
  const { code } = await ask('zoya', '', { game: 'xox', code: over });
  const glance = async (who: string) => (await town.ask(who, 'GET', `/v1/invites/room?game=xox&code=${over}`)).next;
  const { code: next } = await roomWith(town, 'snakes', {}, 'zoya');
  await ask('zoya', `/${code}/game`, { game: 'snakes', code: next });
  expect(await glance('kabir')).toBeUndefined();
  for (const phone of phones) {
    phone.send({ type: 'leave' });
    await phone.settled();
    await phone.drop();
  }
  expect(await Promise.all(['kabir', 'omkar', 'rohan'].map(glance))).toEqual([{ game: 'snakes', code: next }, undefined, undefined]);
});

test('friends who go on from a call meet in one squad, and nobody else gets in', async () => {
  const { friends } = await town.ask('zoya', 'GET', '/v1/invites/friends');
  const { id } = friends.find(({ username }: any) => username === 'kabir');
  const { code: call } = await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, groupIds: [id] });
  await Promise.all(['zoya', 'kabir'].map((who) => listen(town, who, `/live/calls/${call}`)));
  const { code } = await ask('zoya', '', { call });
  expect((await town.ask('kabir', 'GET', `/v1/invites?code=${code}`)).invites).toMatchObject([{ game: 'squad', status: 'pending' }]);
  expect(names((await ask('kabir', '', { call })).view)).toEqual(['zoya', 'kabir']);
  expect((await ask('omkar', '', { call })).code).not.toBe(code);
});

test('one squad a person, and eight people a squad', async () => {
  const { code } = await ask('zoya', '');
  const { code: other } = await ask('joel', '');
  await ask('joel', `/${code}/join`);
  expect(await town.ask('joel', 'GET', `/v1/squads/${other}`)).toMatchObject({ status: 404 });
  expect(await town.ask('joel', 'GET', `/v1/invites/room?game=squad&code=${code}`)).toMatchObject({ status: 'open', member: true });
  const crowd = ['kabir', 'meher', 'arjun', 'riya', 'dev', 'tara', 'ishaan'];
  const answers: any[] = [];
  for (const who of crowd) answers.push(await ask(who, `/${code}/join`));
  expect(answers.map(({ status }) => status)).toEqual([200, 200, 200, 200, 200, 200, 409]);
  expect(town.complaints).toEqual([]);
});

test('an evening later a friend still finds the squad by its invitation, and can be called again', async () => {
  const { code } = await ask('zoya', '');
  const { friends } = await town.ask('zoya', 'GET', `/v1/invites/friends?game=squad&code=${code}`);
  const { id } = friends.find(({ username }: any) => username === 'kabir');
  const call = () => town.ask('zoya', 'POST', '/v1/invites', { game: 'squad', code, to: [id] });
  const [{ sent }, again] = [await call(), await call()];
  expect(again.sent).toEqual([]);
  const later = Date.now() + 40 * 60_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  expect(await town.ask('kabir', 'POST', `/v1/invites/${sent[0].id}/accept`)).toMatchObject({ game: 'squad', code });
  expect((await call()).sent).toHaveLength(1);
  jest.restoreAllMocks();
});

test('a friend who came and went can be called back at once', async () => {
  const { code } = await ask('zoya', '');
  const kabir = async () => (await town.ask('zoya', 'GET', `/v1/invites/friends?game=squad&code=${code}`)).friends.find(({ username }: any) => username === 'kabir');
  await town.ask('zoya', 'POST', '/v1/invites', { game: 'squad', code, to: [(await kabir()).id] });
  await ask('kabir', `/${code}/join`);
  expect(await kabir()).toMatchObject({ inRoom: true });
  await ask('kabir', `/${code}/leave`);
  expect(await kabir()).toMatchObject({ inRoom: false, inviteStatus: 'expired' });
});

test('what a squad picks is known by the same id in its room', () => {
  expect(SQUAD_PICKS.map(({ game, mode }) => catalogueIdOf(game, { mode }))).toEqual(SQUAD_PICKS.map(({ id }) => id));
});

test('whoever joins while a slow phone still says what is played stays in the squad', async () => {
  const { code } = await ask('joel', '');
  const { code: room } = await roomWith(town, 'snakes', {}, 'joel');
  const body = JSON.stringify({ game: 'snakes', code: room });
  const headers = { authorization: `Bearer ${await town.tokenOf('joel')}`, 'content-length': body.length };
  const slow = request(`${town.url}/v1/squads/${code}/game`, { method: 'POST', headers });
  slow.write(body.slice(0, 5));
  await new Promise((resolve) => setTimeout(resolve, 50));
  await ask('omkar', `/${code}/join`);
  slow.end(body.slice(5));
  await once(slow, 'response');
  expect(names((await town.ask('joel', 'GET', `/v1/squads/${code}`)).view)).toEqual(['joel', 'omkar']);
});
