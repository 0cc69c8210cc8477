/*
 * Plays calls between two friends and in groups against a running test server, and checks which
 * frames reach each phone: rings, hangups and the end of a call. Each test starts a call over
 * HTTP, listens on an inbox or on the call's own path, and then sends, drops or waits. All of them
 * share one server and one mockPatience, the time that a broken line has to come back, so a test
 * that shortens it sets it back to LONG, and calls left over from earlier tests may still be
 * around.
 */
import type { TestServer } from '../../testing';

const LONG = 60_000;
/**
 * Jest moves jest.mock to the top and lets its factory use outer variables only if their names
 * begin with mock, so the prefix has to stay.
 */
let mockPatience = LONG;
jest.mock('@/calls/rules/negotiation', () => ({
  ...jest.requireActual('@/calls/rules/negotiation'),
  RING_EVERY_MS: 100,
  // A getter, so that the current value is read at each use and a test can change it while the
  // server runs. A plain property would freeze the first value.
  get RECONNECT_GIVE_UP_MS() {
    return mockPatience;
  },
}));
/**
 * Loaded with require because an import would run before mockPatience is set.
 */
const { startTown } = require('../../testing') as typeof import('../../testing');
const { listen } = require('../../rooms/testing') as typeof import('../../rooms/testing');

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

async function zoyaCallsKabir(): Promise<string> {
  const { id } = (await town.ask('kabir', 'GET', '/v1/me')).me;
  return (await town.ask('zoya', 'POST', '/v1/calls', { peerId: id, isVideo: false, isGroup: false })).code;
}

test('whoever opens the app while a friend calls hears it ring', async () => {
  // The call is placed before the inbox opens, so the ring has to reach somebody who was not
  // listening when it began.
  const code = await zoyaCallsKabir();
  const kabir = await listen(town, 'kabir', '/live/inbox');
  expect(await kabir.next('call_ring')).toMatchObject({ code, from: { username: 'zoya' } });
});

test('a line that drops late in a call has the same time to come back', async () => {
  const path = `/live/calls/${await zoyaCallsKabir()}`;
  const [zoya, kabir] = [await listen(town, 'zoya', path), await listen(town, 'kabir', path)];
  // Short only while the call is accepted. A deadline fixed at this moment would run out after 500
  // ms.
  mockPatience = 500;
  kabir.send({ type: 'accept' });
  await zoya.next('accept');
  // The line drops under the long patience, so it has 60 seconds from here.
  mockPatience = LONG;
  await kabir.drop();
  // 600 ms is past the short limit, so a deadline counted from the start of the call would have
  // ended it by now.
  await new Promise((resolve) => setTimeout(resolve, 600));
  await listen(town, 'kabir', path);
  await zoya.settled();
  expect(zoya.frames.map(({ type }) => type)).not.toContain('ended');
});

test('whose phone died in a call can call the same friend back at once', async () => {
  const [old, kabir, zoya] = [await zoyaCallsKabir(), (await town.ask('kabir', 'GET', '/v1/me')).me.id, (await town.ask('zoya', 'GET', '/v1/me')).me.id];
  const [zoyas, kabirs, inbox] = [await listen(town, 'zoya', `/live/calls/${old}`), await listen(town, 'kabir', `/live/calls/${old}`), await listen(town, 'zoya', '/live/inbox')];
  kabirs.send({ type: 'accept' });
  await zoyas.next('accept');
  // Drops without a hangup, so to the server the old call is still waiting for this phone to
  // return.
  await kabirs.drop();
  const { code } = await town.ask('kabir', 'POST', '/v1/calls', { peerId: zoya, isVideo: false, isGroup: false });
  // The patience is a minute here, so this hangup comes from the new call and not from waiting in
  // vain.
  await zoyas.next('hangup');
  // The code is that of the new call, which tells this ring apart from the old one.
  expect(await inbox.next('call_ring')).toMatchObject({ code, from: { id: kabir } });
});

test('whoever is left alone in a group call hears that it is over', async () => {
  const groupIds = await Promise.all(['kabir', 'meher'].map(async (who) => (await town.ask(who, 'GET', '/v1/me')).me.id));
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, groupIds });
  const [zoya, kabir, meher] = await Promise.all(['zoya', 'kabir', 'meher'].map((who) => listen(town, who, `/live/calls/${code}`)));
  mockPatience = 300;
  for (const phone of [zoya, kabir, meher]) phone!.send({ type: 'join' });
  await meher!.settled();
  await meher!.drop();
  // 400 ms outlasts the patience of 300, so the dropped friend is given up. Two are still talking,
  // and the call must go on.
  await new Promise((resolve) => setTimeout(resolve, 400));
  await zoya!.settled();
  expect(zoya!.frames.map(({ type }) => type)).not.toContain('ended');
  // Now one person is left with nobody to wait for, which is what ends the call.
  kabir!.send({ type: 'hangup' });
  await kabir!.drop();
  await zoya!.next('ended');
  mockPatience = LONG;
});

test('a group call is over at once for whoever stays when all the others have hung up', async () => {
  const groupIds = await Promise.all(['kabir', 'meher'].map(async (who) => (await town.ask(who, 'GET', '/v1/me')).me.id));
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, groupIds });
  const [zoya, kabir, meher] = await Promise.all(['zoya', 'kabir', 'meher'].map((who) => listen(town, who, `/live/calls/${code}`)));
  // The patience stays at a minute, so the end seen below has to come from the hangups alone.
  for (const phone of [zoya, kabir, meher]) phone!.send({ type: 'join' });
  await Promise.all([kabir!.settled(), meher!.settled()]);
  // The one who started the call leaves first: that must not end it for the two who remain.
  zoya!.send({ type: 'hangup' });
  await zoya!.settled();
  expect(meher!.frames.map(({ type }) => type)).not.toContain('ended');
  kabir!.send({ type: 'hangup' });
  await meher!.next('ended');
});

// The two cases sit on either side of the patience of 60,000 ms: a line broken 0 ms ago is still
// waited for, one broken 60,001 ms ago is not.
test.each([
  ['a moment ago is waited for', 0, false],
  ['long ago is not', LONG + 1, true],
])('when the last friend hangs up, another one whose line to a group call broke %s', async (_, ago, isOver) => {
  const groupIds = await Promise.all(['kabir', 'meher'].map(async (who) => (await town.ask(who, 'GET', '/v1/me')).me.id));
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, groupIds });
  const [zoya, kabir, meher] = await Promise.all(['zoya', 'kabir', 'meher'].map((who) => listen(town, who, `/live/calls/${code}`)));
  for (const phone of [zoya, kabir, meher]) phone!.send({ type: 'join' });
  await Promise.all([kabir!.settled(), meher!.settled()]);
  await meher!.drop();
  // The break has to be noted under the real clock before the time is moved, or it would not seem
  // long ago.
  await zoya!.settled();
  const later = Date.now() + ago;
  // Moves the clock and not the timers, so a minute seems to pass without waiting for it.
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  kabir!.send({ type: 'hangup' });
  await kabir!.settled();
  await zoya!.settled();
  // Restored before the check, so a failure does not leave the other tests with a false clock.
  jest.restoreAllMocks();
  expect(zoya!.frames.some(({ type }) => type === 'ended')).toBe(isOver);
  // Where the friend is still waited for, the call is open; hanging up keeps it out of the tests
  // that follow.
  zoya!.send({ type: 'hangup' });
  await zoya!.settled();
});

test('whoever is alone in a group call waits for a friend whose phone still rings', async () => {
  const groupIds = await Promise.all(['kabir', 'arjun'].map(async (who) => (await town.ask(who, 'GET', '/v1/me')).me.id));
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, groupIds });
  const [zoya, kabir] = await Promise.all(['zoya', 'kabir'].map((who) => listen(town, who, `/live/calls/${code}`)));
  // Nobody listens for the third friend, who has neither answered nor declined. The wait of 400 ms
  // below is well past this patience, so only the ringing can keep the call open.
  mockPatience = 100;
  for (const phone of [zoya, kabir]) phone!.send({ type: 'join' });
  kabir!.send({ type: 'hangup' });
  await kabir!.drop();
  await new Promise((resolve) => setTimeout(resolve, 400));
  await zoya!.settled();
  expect(zoya!.frames.map(({ type }) => type)).not.toContain('ended');
  mockPatience = LONG;
});

test('a friend who can only hear a group call later, or has missed it, is rung although others talk already, until they say no', async () => {
  const groupIds = await Promise.all(['kabir', 'meher', 'arjun'].map(async (who) => (await town.ask(who, 'GET', '/v1/me')).me.id));
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, groupIds });
  const [zoya, kabir] = await Promise.all(['zoya', 'kabir'].map((who) => listen(town, who, `/live/calls/${code}`)));
  for (const phone of [zoya, kabir]) phone!.send({ type: 'join' });
  await kabir!.settled();

  const [meher, arjun, kabirsInbox] = await Promise.all(['meher', 'arjun', 'kabir'].map((who) => listen(town, who, '/live/inbox')));
  expect(await meher!.next('call_ring')).toMatchObject({ code, group: true });
  await town.ask('meher', 'POST', `/v1/calls/${code}/decline`);
  await meher!.next('call_cancel');
  // Marks where the frames after the decline begin, so that the last checks look only at those.
  const heard = meher!.frames.length;
  // Both would ring in the same rhythm.
  await arjun!.settled();
  // Forgets the rings heard so far, so that the next two are new. Their rhythm shows that the one
  // who declined would have been rung in this time too.
  arjun!.frames.length = 0;
  await arjun!.next('call_ring');
  const { at } = await arjun!.next('call_ring');
  // He misses it, and is called once more.
  const later = Date.now() + 60_000;
  jest.spyOn(Date, 'now').mockImplementation(() => later);
  // Calling the same friends again gives the same code: the running call is taken up and no second
  // one begins.
  expect(await town.ask('zoya', 'POST', '/v1/calls', { isGroup: true, groupIds })).toMatchObject({ code });
  jest.restoreAllMocks();
  // Waits for a ring with a later time than the last one noted, since the earlier rings would
  // match by type alone.
  await arjun!.until(() => arjun!.frames.some((frame) => frame.type === 'call_ring' && frame.at > at));
  await meher!.settled();
  expect(meher!.frames.slice(heard).map(({ type }) => type)).not.toContain('call_ring');
  // Whoever is already talking is not rung. The code is compared because this inbox may still hear
  // calls from earlier tests.
  expect(kabirsInbox!.frames.filter((frame) => frame.type === 'call_ring' && frame.code === code)).toEqual([]);
});
