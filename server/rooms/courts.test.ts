import { COMMUNITY } from '../families/posts/postRecords';
import { startTown, type TestServer } from '../testing';
import { PACE } from './room';
import { begin, enter, listen, roomWith, type ScriptedPhone } from './testing';

let town: TestServer;
beforeAll(async () => {
  Object.assign(PACE, { countdown: 20 });
  town = await startTown();
});
afterAll(() => town.close());

const NAMES = ['zoya', 'kabir', 'meher'] as const;

test('a group holds one court; its trial ends with a verdict in the chat, and a hand stays hidden', async () => {
  const { channel } = await town.ask('zoya', 'POST', '/v1/channels', { name: 'Courtroom', communityId: COMMUNITY.id, visibility: 'private' });
  for (const path of ['/v1/court/rooms', '/v1/games/court/rooms']) expect(await town.ask('kabir', 'POST', path, { channelId: channel.id })).toMatchObject({ status: 403 });
  const chat = await listen(town, 'zoya', `/live/channels/${channel.id}`);
  const { code } = await town.ask('zoya', 'POST', '/v1/court/rooms', { channelId: channel.id });
  expect(await chat.next('court')).toMatchObject({ code, live: true, phase: 'lobby' });
  expect(await town.ask('zoya', 'POST', '/v1/court/rooms', { channelId: channel.id })).toMatchObject({ status: 409 });
  expect(await town.ask('zoya', 'GET', `/v1/court/channels/${channel.id}/live`)).toMatchObject({ live: { code } });

  const phones: ScriptedPhone[] = [];
  for (const name of NAMES) {
    await town.ask(name, 'POST', `/v1/court/rooms/${code}/join`);
    phones.push(await enter(town, name, 'court', code));
  }
  const [judge, accused, accuser] = phones as [ScriptedPhone, ScriptedPhone, ScriptedPhone];
  await begin(phones);
  const { players } = judge.state;

  judge.play('file', { text: 'Being fat', target: players[1].id });
  expect((await judge.next('error')).error).toContain('fat');
  judge.play('file', { text: 'Ate the last momo', target: players[1].id });
  await accused.phase('consent');
  accused.play('consent', { ok: true });

  const { myHand } = await accuser.phase('evidence');
  expect([myHand.length, judge.raw.join().includes(JSON.stringify(myHand[0]))]).toEqual([2, false]);
  accuser.play('play', { cardId: myHand[0] });
  await judge.until(() => judge.state.played.length === 1);
  for (const phase of ['defense', 'statement', 'vote']) {
    judge.play('next');
    await judge.phase(phase);
  }
  judge.play('vote', { guilty: true, meter: 5 });
  await judge.until(() => judge.state.votes.mine);
  judge.play('next');
  const { verdict } = await accused.phase('verdict');
  expect(verdict).toMatchObject({ verdict: 'guilty', punishedId: players[1].id, points: { [players[0].id]: 30, [players[2].id]: 50 } });
  accused.play('waive');
  await accused.until(() => accused.state.verdict.skipped);
  judge.play('next');
  await judge.phase('done');

  const { message } = await chat.next('message');
  expect(message.media_meta.court).toMatchObject({ code, accused: 'kabir', crime: 'Ate the last momo', verdict: 'guilty', guilty: 1, meter: 5, punishment: null });
  expect(await town.ask('zoya', 'GET', `/v1/court/channels/${channel.id}/leaderboard`)).toMatchObject({ trials: 1, mostGuilty: [{ username: 'kabir', count: 1 }] });

  await begin(phones);
  expect(accused.state.trial).toBe(2);
  expect(accused.state.judge).toBe(players[1].id);
  expect(await town.ask('kabir', 'POST', `/v1/court/rooms/${code}/end`)).toMatchObject({ status: 403 });
  accused.play('file', { text: 'Hid the last chair', target: players[2].id });
  await accuser.phase('consent');
  accuser.play('consent', { ok: true });
  for (const phase of ['evidence', 'defense', 'statement', 'vote', 'verdict']) {
    await accused.phase(phase);
    if (phase !== 'verdict') accused.play('next');
  }
  judge.send({ type: 'close' });
  await accuser.next('closed');
  expect((await chat.next('message')).message.media_meta.court).toMatchObject({ crime: 'Hid the last chair', verdict: 'not_guilty' });
  await town.ask('zoya', 'POST', `/v1/court/rooms/${code}/end`);
  expect(await town.ask('zoya', 'GET', `/v1/court/channels/${channel.id}/leaderboard`)).toMatchObject({ trials: 2 });
  expect(await town.ask('zoya', 'GET', `/v1/court/channels/${channel.id}/live`)).toMatchObject({ live: null });
}, 30_000);

/** A group whose court has ended, with its owner before the verdict; the others have gone. */
async function groupWithVerdict(owner: string, ...members: string[]) {
  const { channel } = await town.ask(owner, 'POST', '/v1/channels', { name: `Friends of ${owner}`, communityId: COMMUNITY.id, visibility: 'public', approvalRequired: false });
  const open = (who: string) => town.ask(who, 'POST', '/v1/court/rooms', { channelId: channel.id });
  const { code } = await open(owner);
  const reader = await enter(town, owner, 'court', code);
  const phones: ScriptedPhone[] = [];
  for (const name of members) {
    await town.ask(name, 'POST', `/v1/channels/${channel.id}/join`);
    await town.ask(name, 'POST', `/v1/court/rooms/${code}/join`);
    phones.push(await enter(town, name, 'court', code));
  }
  await begin([reader, ...phones]);
  for (const phone of phones) {
    phone.send({ type: 'leave' });
    await phone.drop();
  }
  await reader.phase('done');
  return {
    code,
    reader,
    open,
    held: async () => (await town.ask(owner, 'GET', `/v1/court/channels/${channel.id}/live`)).live.code,
    async openNext(who: string): Promise<string> {
      let next: any;
      // The room hears a moment later that somebody has gone.
      do next = await open(who);
      while (next.status === 409);
      return next.code;
    },
  };
}

test('a group hears of its court only while somebody is in there', async () => {
  const { channel } = await town.ask('arjun', 'POST', '/v1/channels', { name: 'Adjourned', communityId: COMMUNITY.id, visibility: 'private' });
  const chat = await listen(town, 'arjun', `/live/channels/${channel.id}`);
  const { code } = await town.ask('arjun', 'POST', '/v1/court/rooms', { channelId: channel.id });
  expect(await chat.next('court')).toMatchObject({ code, live: true });
  const hears = async () => (await chat.next('court')).live;
  const phone = await enter(town, 'arjun', 'court', code);
  await phone.drop();
  expect(await hears()).toBe(false);
  const again = await enter(town, 'arjun', 'court', code);
  expect(await hears()).toBe(true);
  again.send({ type: 'leave' });
  await again.drop();
  expect(await hears()).toBe(false);
  const later = await listen(town, 'arjun', `/live/channels/${channel.id}`);
  expect(await later.next('court')).toMatchObject({ live: false });
});

test('an old verdict makes room for a new court once everybody has left it', async () => {
  const { code, reader, open, openNext, held } = await groupWithVerdict('kabir', 'zoya', 'meher');
  expect(await open('kabir')).toMatchObject({ status: 409 });
  await reader.drop();
  const next = await openNext('kabir');
  expect(next).toMatch(/^[A-Z2-9]{6}$/);
  expect(next).not.toBe(code);
  expect(await town.ask('zoya', 'POST', `/v1/court/rooms/${code}/join`)).toMatchObject({ status: 410 });
  expect(await held()).toBe(next);
}, 30_000);

test('who has left a verdict opens another court while a friend reads on', async () => {
  const { code, reader, openNext, held } = await groupWithVerdict('meher', 'zoya', 'kabir');
  const next = await openNext('zoya');
  expect(next).not.toBe(code);
  reader.send({ type: 'rematch' });
  await reader.until(() => reader.state.rematch.length);
  reader.send({ type: 'start' });
  expect((await reader.next('error')).error).toContain('another court');
  expect(await held()).toBe(next);
}, 30_000);

test('an invite to a court leads into its private group only when its sender may let people in', async () => {
  const { channel } = await town.ask('zoya', 'POST', '/v1/channels', { name: 'Back benchers', communityId: COMMUNITY.id, visibility: 'private' });
  const { code } = await town.ask('zoya', 'POST', '/v1/court/rooms', { channelId: channel.id });
  const call = async (who: string, friend: string) => {
    const { friends } = await town.ask(who, 'GET', '/v1/invites/friends');
    const { id } = friends.find(({ username }: any) => username === friend);
    const { sent } = await town.ask(who, 'POST', '/v1/invites', { game: 'court', code, to: [id] });
    return town.ask(friend, 'POST', `/v1/invites/${sent[0].id}/accept`);
  };
  expect(await call('zoya', 'kabir')).toMatchObject({ code, joinedChannel: true });
  await town.ask('kabir', 'POST', `/v1/court/rooms/${code}/join`);
  expect(await call('kabir', 'meher')).toMatchObject({ code, joinedChannel: false });
  expect(await town.ask('meher', 'GET', `/v1/channels/${channel.id}`)).toMatchObject({ status: 404 });
});

test('a late juror has played, and the next court offers these friends another case', async () => {
  const { channel } = await town.ask('dev', 'POST', '/v1/channels', { name: 'Late jury', communityId: COMMUNITY.id, visibility: 'public', approvalRequired: false });
  for (const name of ['riya', 'meera', 'vivek']) await town.ask(name, 'POST', `/v1/channels/${channel.id}/join`);
  const { code, phones } = await roomWith(town, 'court', { channelId: channel.id }, 'dev', 'riya', 'meera');
  const squad = await town.ask('dev', 'POST', '/v1/squads', { game: 'court', code });
  for (const name of ['riya', 'meera', 'vivek']) await town.ask(name, 'POST', `/v1/squads/${squad.code}/join`);
  const [judge, accused] = phones as [ScriptedPhone, ScriptedPhone];
  await begin(phones);
  judge.play('file', { caseId: 'maggi-thief', target: judge.state.players[1].id });
  await accused.phase('consent');
  accused.play('consent', { ok: true });
  await judge.phase('evidence');

  await town.ask('vivek', 'POST', `/v1/court/rooms/${code}/join`);
  const late = await enter(town, 'vivek', 'court', code);
  const line = await listen(town, 'vivek', `/live/squad/${squad.code}`);
  line.send({ type: 'room', room: { game: 'court', code } });
  const { id } = await late.until(() => late.state?.players.find(({ name }: any) => name === 'vivek'));
  await line.until(() => line.state?.activity.passed.includes(id));
  for (const phase of ['defense', 'statement', 'vote']) {
    judge.play('next');
    await judge.phase(phase);
  }
  await late.phase('vote');
  // With the few, and so without points.
  late.play('vote', { guilty: true, meter: 2 });
  await judge.until(() => judge.state.votes.count === 1);
  judge.play('vote', { guilty: false, meter: 2 });
  await judge.until(() => judge.state.votes.count === 2);
  for (const phase of ['verdict', 'done']) {
    judge.play('next');
    await judge.phase(phase);
  }
  expect(judge.state.placed).toContainEqual(expect.objectContaining({ id, score: 0 }));
  await line.until(() => line.state.activity.ended);
  expect(line.state.activity).toMatchObject({ joined: { length: 4 }, passed: [] });

  for (const phone of [...phones, late]) {
    phone.send({ type: 'leave' });
    await phone.drop();
  }
  const next = await roomWith(town, 'court', { channelId: channel.id }, 'vivek', 'riya', 'meera');
  await begin(next.phones);
  expect(next.phones[0]!.state.tried).toEqual(['maggi-thief']);
}, 30_000);
