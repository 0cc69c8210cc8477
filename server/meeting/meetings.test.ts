/*
 * Drives a running town from outside, the way phones do: plain requests through `town.ask`, lines
 * to calls and inboxes through `listen`, and meeting sockets through `enter`, which gathers the
 * people and messages the server tells of. A request hands out a token, the token opens a socket,
 * and what others then do by request or hangup has to show up there. The tests share one town, so
 * a call left open could be handed to a later test that asks for the same people.
 */
import { DisconnectReason, LeaveRequest, type ParticipantInfo, ParticipantInfo_State, SignalRequest, SignalResponse, UpdateParticipantMetadata } from '@livekit/protocol';
import { WebSocket } from 'ws';
import { PULSE } from '../live/live';
import { listen } from '../rooms/testing';
import { startTown, type TestServer } from '../testing';
import { readTicket, signTicket } from './tokens';

/** Zoya runs it. */
const COLLEGE = 'sahyadri-college';
let town: TestServer;
/**
 * By name, since `town.ask` takes names while request bodies and paths want ids. Filled before the
 * first test.
 */
const ids: Record<string, string> = {};
beforeAll(async () => {
  town = await startTown();
  for (const name of ['zoya', 'kabir', 'meher', 'omkar', 'arjun']) ids[name] = (await town.ask(name, 'GET', '/v1/me')).me.id;
});
afterAll(() => town.close());

/** A phone's line to a meeting, without its media. */
async function enter(url: string, token: string, query = '') {
  const socket = new WebSocket(`${url}/rtc?access_token=${token}${query}`);
  const heard: SignalResponse['message'][] = [];
  const people = new Map<string, ParticipantInfo>();
  let closed = 0;
  socket.on('message', (data) => {
    const { message } = SignalResponse.fromBinary(new Uint8Array(data as Buffer));
    heard.push(message);
    // A join lists the phone's own entry and everybody else's, an update just those that changed.
    const news = message.case === 'join' ? [message.value.participant!, ...message.value.otherParticipants] : message.case === 'update' ? message.value.participants : [];
    for (const one of news) {
      // Somebody who comes back is first told of as DISCONNECTED with the old sid, then as ACTIVE
      // with a new one. Both have the same identity, so the messages must be taken in order for
      // the new entry to stay.
      if (one.state === ParticipantInfo_State.DISCONNECTED) people.delete(one.identity);
      else people.set(one.identity, one);
    }
  });
  socket.on('close', (code) => (closed = code));
  const until = async (look: () => unknown) => {
    // Has no limit of its own: if the condition never comes true, the test runs into its timeout.
    while (!look()) await new Promise((resolve) => setTimeout(resolve, 20));
  };
  // A refused phone gets a result too, with `closed()` set to the close code; 0 means the socket
  // is still open.
  await until(() => closed || heard.length);
  return {
    until,
    people,
    heard: (kind: string) => heard.some((message) => message.case === kind),
    goodbye: () => heard.find((message) => message.case === 'leave')?.value.reason,
    closed: () => closed,
    say: (message: SignalRequest['message']) => socket.send(new SignalRequest({ message }).toBinary()),
    // Cuts the connection without a leave message, so the server keeps the person's place for up
    // to ten seconds.
    drop: () => socket.terminate(),
  };
}

test('a phone that lost its line without a word is let go', async () => {
  const { id } = await town.ask('zoya', 'POST', `/v1/buzz/e/${COLLEGE}/live/sessions`, { kind: 'voice', title: 'Hello?' });
  const { url, token } = await town.ask('arjun', 'POST', `/v1/buzz/live/sessions/${id}/join`);
  const { everyMs } = PULSE;
  PULSE.everyMs = 50;
  // Without automatic pongs the client leaves pings unanswered but never hangs up itself, so the
  // close awaited below has to come from the server.
  const silent = new WebSocket(`${url}/rtc?access_token=${token}`, { autoPong: false });
  await new Promise((resolve) => silent.once('close', resolve));
  PULSE.everyMs = everyMs;
  await town.ask('zoya', 'POST', `/v1/buzz/live/sessions/${id}/end`);
});

test('a token is for one room and a while, and nobody else makes one', () => {
  const ticket = { room: 'voice/1', person: 'zoya', url: 'ws://here' };
  // The expiry is kept in whole seconds and must lie after the time of reading: 10,000 becomes 10,
  // which passes at 9000 and fails at exactly 10,000.
  const token = signTicket(ticket, 10_000);
  const [head, , signature] = token.split('.');
  // Header and signature are genuine and 99 seconds is far from over at time 0, so the signature
  // not fitting the changed body is all that can turn this one down.
  const forged = [head, Buffer.from(JSON.stringify({ sub: 'zoya', room: 'voice/2', exp: 99 })).toString('base64url'), signature].join('.');
  expect([readTicket(token, 9000), readTicket(token, 10_000), readTicket(forged, 0), readTicket('a.b', 0), readTicket(null, 0)]).toEqual([ticket, null, null, null, null]);
});

test('a group has one call, whoever asks for it, and a new one once everybody is gone', async () => {
  const call = (who: string, others: string[]) => town.ask(who, 'POST', '/v1/calls', { isGroup: true, isVideo: true, groupIds: others.map((name) => ids[name]) });
  const squad = await town.ask('zoya', 'POST', '/v1/squads');
  const { code } = await call('zoya', ['kabir', 'meher']);
  for (const who of ['zoya', 'kabir']) expect(await town.ask(who, 'GET', `/v1/calls/${code}`)).toMatchObject({ name: squad.view.name });
  const lines = [await listen(town, 'zoya', `/live/calls/${code}`), await listen(town, 'kabir', `/live/calls/${code}`)];
  lines[1]!.send({ type: 'join' });
  await lines[1]!.settled();
  // Callers leave themselves out of `groupIds`, so this list differs from Zoya's though it means
  // the same three people.
  expect(await call('meher', ['zoya', 'kabir'])).toMatchObject({ code });

  await Promise.all(lines.map((line) => line.drop()));
  // Opened before the call is made, so that the ring finds somebody listening.
  const kabir = await listen(town, 'kabir', '/live/inbox');
  const next = await call('zoya', ['kabir', 'meher']);
  expect(next.code).not.toBe(code);
  expect(await kabir.next('call_ring')).toMatchObject({ code: next.code });
  for (const name of ['kabir', 'meher']) await town.ask(name, 'POST', `/v1/calls/${next.code}/decline`);

  // Zoya and Omkar are no friends, but Kabir's.
  const common = await call('kabir', ['zoya', 'omkar']);
  // `skipped` counts those who are named but not rung because the caller is no friend of theirs.
  expect(common.skipped).toBe(0);
  // Zoya on her own would have Omkar skipped. He is already in Kabir's call, so she gets that one,
  // with the same answer.
  expect(await call('zoya', ['kabir', 'omkar'])).toEqual(common);
  for (const name of ['zoya', 'omkar']) await town.ask(name, 'POST', `/v1/calls/${common.code}/decline`);
});

test('whoever joins a squad later comes into its call', async () => {
  const { code: squad } = await town.ask('kabir', 'POST', '/v1/squads');
  const call = (who: string, ...others: string[]) => town.ask(who, 'POST', '/v1/calls', { isGroup: true, isVideo: true, groupIds: others.map((name) => ids[name]) });
  await town.ask('meher', 'POST', `/v1/squads/${squad}/join`);
  const { code } = await call('kabir', 'meher');
  await town.ask('arjun', 'POST', `/v1/squads/${squad}/join`);
  // Arjun was not named when the call began; being in the squad is what brings him in, under the
  // same code.
  expect(await call('arjun', 'kabir', 'meher')).toMatchObject({ code, skipped: 0 });
  expect(await town.ask('arjun', 'GET', `/v1/calls/sfu-token?code=${code}`)).toMatchObject({ provider: 'realtimekit' });
  await town.ask('meher', 'POST', `/v1/calls/${code}/decline`);
});

test('a squad whose newcomer calls first is called by the first friend who comes', async () => {
  const { code: squad } = await town.ask('zoya', 'POST', '/v1/squads');
  for (const who of ['kabir', 'omkar']) await town.ask(who, 'POST', `/v1/squads/${squad}/join`);
  const kabir = await listen(town, 'kabir', '/live/inbox');
  const call = (who: string, ...others: string[]) => town.ask(who, 'POST', '/v1/calls', { isGroup: true, isVideo: true, groupIds: others.map((name) => ids[name]) });
  // Kabir isn't named here, so his first ring comes with Zoya's request below and bears her name,
  // although the call is Omkar's.
  const { code } = await call('omkar', 'zoya');
  expect(await call('zoya', 'omkar', 'kabir')).toMatchObject({ code, skipped: 0 });
  expect(await kabir.next('call_ring')).toMatchObject({ code, from: { username: 'zoya' } });
  await town.ask('kabir', 'POST', `/v1/calls/${code}/decline`);
});

test('a group call rings friends only, and its meeting is over with it', async () => {
  const kabir = await listen(town, 'kabir', '/live/inbox');
  const ask = () => town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, isVideo: true, groupIds: [ids.kabir, ids.meher, ids.omkar] });
  const call = await ask();
  expect(call).toMatchObject({ status: 201, skipped: 1 });
  expect(await kabir.next('call_ring')).toMatchObject({ code: call.code, group: true, from: { username: 'zoya' } });
  // The first answer got lost.
  expect(await ask()).toEqual(call);
  await kabir.settled();
  // The one ring was taken by `next`; a second one, from the repeated request, would be left here.
  expect(kabir.frames).toEqual([]);
  expect(await town.ask('omkar', 'GET', `/v1/calls/sfu-token?code=${call.code}`)).toMatchObject({ status: 404 });

  const line = await listen(town, 'zoya', `/live/calls/${call.code}`);
  const { provider, authToken } = await town.ask('zoya', 'GET', `/v1/calls/sfu-token?code=${call.code}`);
  expect(provider).toBe('realtimekit');
  const zoya = await enter(town.url.replace('http', 'ws'), authToken);
  expect([...zoya.people.values()].map(({ name }) => name)).toEqual(['zoya']);

  await town.ask('kabir', 'POST', `/v1/calls/${call.code}/decline`);
  line.send({ type: 'ring' });
  await line.settled();
  // One of the two who were rung has declined, which doesn't end the call while Meher may still
  // answer.
  expect(line.frames).toEqual([]);
  await town.ask('meher', 'POST', `/v1/calls/${call.code}/decline`);
  expect(await line.next('ended')).toMatchObject({ reason: 'declined' });
  // At the latest the check that runs every 300 ms finds that Zoya has lost her right, sends her a
  // leave and closes the socket.
  await zoya.until(zoya.closed);
  expect(zoya.heard('leave')).toBe(true);
  const late = await enter(town.url.replace('http', 'ws'), authToken);
  // The token is still in date and properly signed. It is the right to the room, asked for anew at
  // each entry, that is gone.
  expect(late.closed()).toBe(4401);
});

test('friends whose lines to a call have dropped go on in its meeting when another one hangs up', async () => {
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, isVideo: true, groupIds: [ids.kabir, ids.meher] });
  const { authToken } = await town.ask('zoya', 'GET', `/v1/calls/sfu-token?code=${code}`);
  const zoya = await enter(town.url.replace('http', 'ws'), authToken);
  const kabir = await listen(town, 'kabir', `/live/calls/${code}`);
  kabir.send({ type: 'join' });
  kabir.send({ type: 'hangup' });
  await kabir.settled();
  // Zoya has no line to the call yet, just her place in its meeting, and that is enough to keep
  // Kabir's hangup from ending it.
  expect(kabir.frames).toEqual([]);
  const line = await listen(town, 'zoya', `/live/calls/${code}`);
  // Hanging up counts even though her socket in the meeting is still open.
  line.send({ type: 'hangup' });
  await line.next('ended');
  await zoya.until(zoya.closed);
});

test('whoever has only just dropped out of the meeting of a call is waited for, however long ago their line to the call broke', async () => {
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, isVideo: true, groupIds: [ids.kabir, ids.meher] });
  const [zoya, kabir, meher] = await Promise.all(['zoya', 'kabir', 'meher'].map((who) => listen(town, who, `/live/calls/${code}`)));
  for (const line of [zoya, kabir, meher]) line!.send({ type: 'join' });
  const { authToken } = await town.ask('meher', 'GET', `/v1/calls/sfu-token?code=${code}`);
  const meeting = await enter(town.url.replace('http', 'ws'), authToken);
  await Promise.all([kabir!.settled(), meher!.settled()]);
  await meher!.drop();
  await zoya!.settled();
  const later = Date.now() + 60_000;
  // The server runs in this process and sees the same clock, so Meher's line now broke a minute
  // ago, while she leaves the meeting only after the jump. Timers go on at their real pace.
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  meeting.say({ case: 'leave', value: new LeaveRequest() });
  // A phone that says it leaves is sent nothing back, and nobody else is in the meeting to hear of
  // it, so there is no message to wait for.
  await new Promise((resolve) => setTimeout(resolve, 100));
  kabir!.send({ type: 'hangup' });
  await kabir!.settled();
  await zoya!.settled();
  // Before the expectations, so that a failing one doesn't leave later tests with a stopped clock.
  jest.restoreAllMocks();
  expect(zoya!.frames).toEqual([]);
  zoya!.send({ type: 'hangup' });
  await zoya!.next('ended');
});

test('in the voice room of a live listeners raise a hand, are let speak, come back after a drop, and go when it ends', async () => {
  const { id } = await town.ask('zoya', 'POST', `/v1/buzz/e/${COLLEGE}/live/sessions`, { kind: 'voice', title: 'Mess dal, the truth' });
  const join = async (name: string, query?: string) => {
    const grant = await town.ask(name, 'POST', `/v1/buzz/live/sessions/${id}/join`);
    return { grant, room: await enter(grant.url, grant.token, query) };
  };
  const host = await join('zoya');
  const guest = await join('arjun');
  expect([host.grant, guest.grant].map(({ can_speak, can_let_speak }) => [can_speak, can_let_speak])).toEqual([[true, true], [false, false]]);
  const arjun = () => host.room.people.get(ids.arjun!);
  expect(arjun()?.permission?.canPublish).toBe(false);

  // `role` is there to be thrown away: the server keeps nothing but the hand, and that as '1'.
  guest.room.say({ case: 'updateMetadata', value: new UpdateParticipantMetadata({ attributes: { hand: '1', role: 'host' } }) });
  await host.room.until(() => arjun()?.attributes.hand);
  expect(arjun()!.attributes).toEqual({ hand: '1' });
  expect(await town.ask('arjun', 'POST', `/v1/buzz/live/sessions/${id}/speakers`, { person: ids.arjun })).toMatchObject({ status: 403 });

  guest.room.drop();
  // Turned away before the room is touched, so Arjun's old entry stays, and with it the raised
  // hand that the next join takes over.
  const resumed = await join('arjun', '&reconnect=1');
  expect(resumed.room.heard('leave')).toBe(true); // Build everything anew.
  const back = await join('arjun');
  // The old entry has the same identity and the same hand; only the sid shows that the host has
  // heard of the new one.
  await host.room.until(() => arjun()?.sid === back.room.people.get(ids.arjun!)!.sid);
  expect(arjun()!.attributes).toEqual({ hand: '1' });

  await town.ask('zoya', 'POST', `/v1/buzz/live/sessions/${id}/speakers`, { person: ids.arjun });
  // The permission changes with the next check of the room, which also takes the hand down.
  await back.room.until(() => back.room.people.get(ids.arjun!)!.permission!.canPublish);
  await town.ask('zoya', 'POST', `/v1/buzz/live/sessions/${id}/end`);
  await back.room.until(back.room.closed);
  expect(town.complaints).toEqual([]);
});

test('whoever is taken out of a group leaves its voice room, and hears that the others stay', async () => {
  const { channels } = await town.ask('kabir', 'GET', '/v1/channels');
  const { id } = channels.find(({ type }: { type: string }) => type === 'audio');
  const join = async (name: string) => {
    const { url, token } = await town.ask(name, 'GET', `/v1/channels/${id}/voice`);
    return enter(url, token);
  };
  // Gives Zoya something that could count as unread; without it the zero below would prove
  // nothing.
  await town.ask('kabir', 'POST', `/v1/channels/${id}/messages`, { content: 'Mic check at nine' });
  const [kabir, zoya] = [await join('kabir'), await join('zoya')];
  // A tap on the group leads to this room: nothing else could take the mark off.
  const listed = (await town.ask('zoya', 'GET', '/v1/channels')).channels.find((channel: { id: string }) => channel.id === id);
  expect(listed).toMatchObject({ opened: true, unread_count: 0 });
  await town.ask('kabir', 'DELETE', `/v1/channels/${id}/members/${ids.zoya}`);
  await zoya.until(zoya.closed);
  // The regular check would give ROOM_DELETED as its reason. This one shows that she was expelled
  // by the request itself, before a check came round.
  expect(zoya.goodbye()).toBe(DisconnectReason.PARTICIPANT_REMOVED);
  // Kabir himself is the one who remains.
  await kabir.until(() => kabir.people.size === 1);
  expect(kabir.closed()).toBe(0);
});
