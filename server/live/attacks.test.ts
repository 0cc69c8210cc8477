/*
 * Tries live lines and their neighbouring requests as someone who isn't entitled to them, against
 * one running test server. The first test opens lines that should be shut, then sends unwelcome
 * and malformed frames over those that do open, while entitled listeners record what reaches them.
 * Its order matters: the listeners must be open before the frames are sent. The second test covers
 * a guest list over plain requests.
 */
import { listen } from '../rooms/testing';
import { startTown, type TestServer } from '../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

const idOf = async (username: string) => (await town.ask(username, 'GET', '/v1/me')).me.id as string;
/**
 * Broken JSON, JSON that is no object, and objects with a wrong type or wrong fields. The types
 * "constructor" and "__proto__" are names that each plain object inherits, so a careless lookup of
 * a handler by type would find something.
 */
const BROKEN = ['{', '[]', 'null', '7', '{"type":5}', '{"type":"constructor"}', '{"type":"__proto__","to":{}}', '{"type":"typing","stop":[]}', '{"type":"accept","sdp":null}'];

test('whoever has no business on a live line hears nothing there and changes nothing', async () => {
  // The first two are ids, while the stranger stays a username, as signing in and listening need
  // it.
  const [zoya, kabir, stranger] = [await idOf('zoya'), await idOf('kabir'), 'omkar'];
  const { states } = await town.ask('zoya', 'GET', `/v1/relationships?ids=${await idOf(stranger)}`);
  // The test means nothing if the two are friends, so the starting data is checked first.
  expect(Object.values(states)).not.toContain('friends');
  const inboxes = { zoya: await listen(town, 'zoya', '/live/inbox'), stranger: await listen(town, stranger, '/live/inbox') };
  // The line must be closed with 4403 and must not have received a single frame before that.
  const shutOut = async (path: string) => {
    const line = await listen(town, stranger, path);
    await line.until(() => line.closedWith());
    expect([line.closedWith(), line.raw]).toEqual([4403, []]);
  };

  // A call of two others.
  const { code } = await town.ask('zoya', 'POST', '/v1/calls', { peerId: kabir, isVideo: false });
  await shutOut(`/live/calls/${code}`);
  // A code that this test never got from a call is answered like a call of others, so the answer
  // doesn't tell them apart.
  await shutOut('/live/calls/ABCDEF');
  const caller = await listen(town, 'zoya', `/live/calls/${code}`);

  // A group that is none of theirs, and one that they may read.
  const group = async (visibility: string) => {
    const answer = await town.ask('zoya', 'POST', '/v1/channels', { name: `Line ${visibility}`, communityId: '0c0ffee0-0000-4000-8000-000000000001', visibility });
    return answer.channel.id as string;
  };
  const closed = await group('private');
  const { message } = await town.ask('zoya', 'POST', `/v1/channels/${closed}/messages`, { content: 'For us alone' });
  await shutOut(`/live/channels/${closed}`);
  // In a private group the answer is "not found", which doesn't reveal that the message exists. In
  // the public one below, the stranger is told about the missing membership instead.
  expect(await town.ask(stranger, 'POST', `/v1/channels/${closed}/messages/${message.id}/react`, { emoji: '🤣' })).toMatchObject({ code: 'not_found' });
  expect(await town.ask(stranger, 'GET', `/v1/channels/${closed}/messages/${message.id}/reactions`)).toMatchObject({ code: 'not_found' });

  const open = await group('public');
  const [member, visitor] = [await listen(town, 'zoya', `/live/channels/${open}`), await listen(town, stranger, `/live/channels/${open}`)];
  const said = (await town.ask('zoya', 'POST', `/v1/channels/${open}/messages`, { content: 'For everybody' })).message;
  expect(await town.ask(stranger, 'POST', `/v1/channels/${open}/messages/${said.id}/react`, { emoji: '🤣' })).toMatchObject({ code: 'not_member' });
  // Reading a public group gives no right to show up in it as typing, and a stranger's inbox gives
  // none to reach Zoya's.
  visitor.send({ type: 'typing' });
  inboxes.stranger.send({ type: 'dm_typing', to: zoya });
  for (const line of [visitor, caller, inboxes.stranger]) {
    for (const frame of BROKEN) line.send(frame);
    await line.settled();
  }
  await Promise.all([member.settled(), inboxes.zoya.settled()]);
  // One pattern covers both "typing" and "dm_typing". The raw frames are searched, so it doesn't
  // matter in which field the word would appear.
  expect(JSON.stringify([member.raw, inboxes.zoya.raw])).not.toMatch(/typing/);
  // The malformed frames must not have left a complaint on the server either.
  expect(town.complaints).toEqual([]);
});

test("a plan's guest list is for whoever hosts it", async () => {
  const { hosting } = await town.ask('meher', 'GET', '/v1/events/mine');
  // The host's own answer shows that the list exists, so the 403 below is about who asks.
  expect(await town.ask('meher', 'GET', `/v1/events/${hosting[0].id}/attendees`)).toMatchObject({ attendees: expect.any(Array) });
  expect(await town.ask('omkar', 'GET', `/v1/events/${hosting[0].id}/attendees`)).toMatchObject({ status: 403 });
});
