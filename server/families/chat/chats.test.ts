/*
 * Runs two phones, zoya's and kabir's, with the app's own stores and sockets against one test
 * server, and checks that what one does reaches the other. Other people act through plain requests
 * with town.ask. Messages, friendships and settings carry over from test to test, so the order
 * matters and several tests tidy up at their end. Live effects are awaited with until, since an
 * answered request doesn't mean that the other phone has heard of it yet.
 */
import { listen } from '../../rooms/testing';
import { phoneOf, startTown, type TestServer } from '../../testing';

jest.mock('@/platform/announce', () => ({ announce() {} }));

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

/** A phone with its inbox live, as the app keeps it. */
async function openPhone(username: string) {
  // Imported inside the callback and not at the top, so that phoneOf decides when the app's
  // modules load.
  const phone = await phoneOf(town, username, async () => ({
    ...(await import('@/chat/inbox/inboxStore')),
    ...(await import('@/chat/inbox/inboxSocket')),
    ...(await import('@/chat/DmApi')),
    ...(await import('@/chat/PrivacyApi')),
    ...(await import('@/core/chat/dmInbox')),
    ...(await import('@/core/chat/chatPrivacy')),
    ...(await import('@/core/cache/responseCache')),
    openInboxLink: (await import('@/chat/inbox/inboxLink')).openInboxLink,
  }));
  const { id } = (await phone.Api.bootstrap()).me!;
  const close = phone.openInboxLink({ myId: id, inboxOnScreen: () => false });
  const inbox = phone.useDmInbox.getState;
  // Without this wait a message sent right away could miss the socket, and a test would wait for
  // an event that never comes.
  await until(() => inbox().connected);
  // The subscription made by follow keeps hold of this very array, so it must be emptied in place
  // and never replaced.
  const events: object[] = [];
  return { ...phone, id, close, inbox, events, follow: (peerId: string) => phone.subscribeThreadEvents(peerId, (event) => events.push(event)) };
}

/**
 * Looks every 5 ms and gives up after 15 seconds. The error quotes the condition's source, which
 * tells which wait has failed.
 */
async function until(holds: () => unknown): Promise<void> {
  const late = Date.now() + 15_000;
  while (!holds()) {
    if (Date.now() > late) throw new Error(`Never happened: ${holds.toString()}`);
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
}

/**
 * Makes the test server misbehave on demand, by cutting a request off or dropping the sockets.
 */
const control = (body: object) => fetch(`${town.url}/control`, { method: 'POST', body: JSON.stringify(body) });

let zoya: Awaited<ReturnType<typeof openPhone>>;
let kabir: typeof zoya;
beforeAll(async () => {
  // Jest runs this after the beforeAll above, so the town is already up.
  [zoya, kabir] = [await openPhone('zoya'), await openPhone('kabir')];
  kabir.follow(zoya.id);
  zoya.follow(kabir.id);
  // The live link brings news, not the list so far. Tests that read convs![0] need it filled
  // first.
  kabir.setInbox((await kabir.Api.dmInbox()).conversations);
});
afterAll(() => {
  zoya.close();
  kabir.close();
});
beforeEach(() => {
  // Setting the length to 0 empties both arrays while the subscriptions go on writing to them.
  zoya.events.length = kabir.events.length = 0;
});

test('a message arrives live, is counted, delivered, read and seen', async () => {
  // The town may start with unread messages, so the counts below are relative to this one.
  const before = kabir.inbox().peers[zoya.id] ?? 0;
  zoya.sendTyping(kabir.id, true);
  // Typing has to be seen first; otherwise the empty typing below wouldn't prove that the message
  // ended it.
  await until(() => kabir.inbox().typing[zoya.id]);

  const sent = await zoya.Api.sendDm(kabir.id, 'Kettle wapas kar');
  await until(() => kabir.inbox().banner);
  expect(kabir.inbox()).toMatchObject({
    banner: { key: sent.id, preview: 'Kettle wapas kar', peer: { username: 'zoya' } },
    peers: { [zoya.id]: before + 1 },
    typing: {},
  });
  expect(kabir.inbox().convs![0]).toMatchObject({ peer: { id: zoya.id }, last: { id: sent.id }, unread: before + 1 });
  await until(() => zoya.events.length);
  // Kabir's phone reports the delivery by itself as the message arrives; nothing in this test asks
  // for it.
  expect(zoya.events).toEqual([{ type: 'delivered', upTo: sent.created_at }]);

  // Looking ahead at a thread is not reading it.
  expect((await kabir.Api.dm(zoya.id)).messages.at(-1)).toMatchObject({ id: sent.id, delivered_at: expect.any(String) });
  expect((await kabir.Api.dmUnread()).peers[zoya.id]).toBe(before + 1);
  await kabir.DmApi.read(zoya.id);
  await until(() => zoya.events.length > 1);
  expect(zoya.events[1]).toMatchObject({ type: 'seen' });
  expect(kabir.inbox().peers[zoya.id]).toBeUndefined();

  // Nothing is unread at this point, and yet the chat counts as 1: the mark alone makes it so.
  await kabir.DmApi.markUnread(zoya.id);
  await until(() => kabir.inbox().peers[zoya.id]);
  expect((await kabir.Api.dmUnread()).peers[zoya.id]).toBe(1);
  // Leaves the chat read for the tests that follow.
  await kabir.DmApi.read(zoya.id);
});

test('whoever calls a friend, shares something or invites them to a game has not read what they wrote; a call that was taken rings no second time', async () => {
  const { id } = await zoya.Api.sendDm(kabir.id, 'Five minutes, dinner');
  await until(() => kabir.inbox().convs![0]!.last!.id === id);
  const unread = kabir.inbox().peers[zoya.id];
  const { code } = await town.ask('kabir', 'POST', '/v1/guess/rooms', {});
  // From here on a 'seen' would come from what kabir does below, and not from something earlier.
  zoya.events.length = 0;

  await town.ask('kabir', 'POST', '/v1/invites', { game: 'guess', code, to: [zoya.id] });
  await kabir.Api.sendDm(zoya.id, { content: 'For your room', meta: { product: { id: 'mug' } } });
  // Both may look at their calls, and see this one.
  const reload = jest.fn(async () => {});
  // One mock serves both phones, so two calls mean that each list of calls was reloaded once.
  for (const phone of [zoya, kabir]) phone.viewCache('dm:calls', { show() {}, silent: reload });
  const line = await kabir.Api.sendDm(zoya.id, '📞 Voice call · 0:42');
  await until(() => reload.mock.calls.length === 2);
  await until(() => kabir.inbox().convs![0]!.last!.id === line.id && kabir.inbox().peers[zoya.id]);
  // The phone's own count and the server's must both be what they were before the invite, the
  // product and the call line.
  expect([kabir.inbox().peers[zoya.id], (await kabir.Api.dmUnread()).peers[zoya.id]]).toEqual([unread, unread]);
  expect(zoya.events).not.toContainEqual(expect.objectContaining({ type: 'seen' }));
  expect(await (await fetch(`${town.url}/mails`)).text()).not.toContain('0:42');

  // An ordinary answer, unlike the three before, does count as having read the chat.
  await kabir.Api.sendDm(zoya.id, 'Okay, come');
  await until(() => zoya.events.some((event) => 'lastReadAt' in event));
  expect((await kabir.Api.dmUnread()).peers[zoya.id]).toBeUndefined();
});

test('with its thread open a message is neither counted nor announced', async () => {
  kabir.dismissBanner();
  // An open thread is what silences banner and count, so it is closed again at the end for the
  // later tests.
  kabir.setActiveThread(zoya.id);
  const { id } = await zoya.Api.sendDm(kabir.id, 'Still here?');
  await until(() => kabir.inbox().convs![0]!.last!.id === id);
  expect(kabir.inbox()).toMatchObject({ banner: null, peers: expect.not.objectContaining({ [zoya.id]: expect.anything() }) });
  kabir.setActiveThread(null);
});

test('sent again under its key it is there once; the same words under another are another message', async () => {
  // Cuts off the first attempt once. The phone sees status 0 and can't know whether its message
  // was stored.
  await control({ spells: [{ path: `/v1/dm/${kabir.id}`, method: 'POST', cut: true, times: 1 }] });
  await expect(zoya.Api.sendDm(kabir.id, 'ha', 'one')).rejects.toMatchObject({ status: 0 });
  // Four sends in all, three under 'one' and one under 'two', must leave two messages, even with
  // the last three under way together.
  const [first, again, other] = await Promise.all(['one', 'one', 'two'].map((key) => zoya.Api.sendDm(kabir.id, 'ha', key)));
  expect(again!.id).toBe(first!.id);
  expect(other!.id).not.toBe(first!.id);
  // The search also finds longer messages with these letters in them, hence the filter for the
  // exact text.
  expect((await kabir.Api.dmSearch(zoya.id, 'ha')).results.filter(({ snippet }) => snippet === 'ha')).toHaveLength(2);
});

test('reactions, deletions and link cards reach the other side; nobody touches what is not theirs', async () => {
  const { id } = await zoya.Api.sendDm(kabir.id, 'Look https://youtu.be/dQw4w9WgXcQ');
  await until(() => kabir.events.length);
  // The message arrives without its card, which follows as a patch once the server has it.
  expect(kabir.events).toEqual([{ type: 'patch', messageId: id, link_preview: expect.objectContaining({ siteName: 'YouTube' }) }]);

  await kabir.DmApi.react(zoya.id, id, '❤️');
  await kabir.DmApi.react(zoya.id, id, '😂');
  // The second reaction has replaced the first; they don't add up.
  expect((await zoya.Api.dm(kabir.id)).messages.at(-1)!.reactions).toEqual([{ userId: kabir.id, emoji: '😂' }]);
  await expect(kabir.DmApi.react(zoya.id, id, 'rude')).rejects.toMatchObject({ status: 400 });
  await expect(kabir.DmApi.deleteForEveryone(zoya.id, id)).rejects.toMatchObject({ code: 'not_yours' });
  // The message belongs to the chat of zoya and kabir. Asked for in meher's chat with zoya it
  // isn't found, which doesn't give away that it exists.
  expect(await town.ask('meher', 'POST', `/v1/dm/${zoya.id}/messages/${id}/react`, { emoji: '😂' })).toMatchObject({ status: 404 });

  await zoya.DmApi.deleteForEveryone(kabir.id, id);
  await until(() => kabir.events.some((event) => 'deletedAt' in event));
  expect(kabir.inbox().convs![0]!.last!.preview).toBe('🚫 This message was deleted');
  // Deleted for everyone it keeps its place in the thread, without words or reactions.
  expect((await kabir.Api.dm(zoya.id)).messages.at(-1)).toMatchObject({ id, content: '', reactions: [], deleted_at: expect.any(String) });

  // Deleted for me it leaves kabir's thread altogether, while zoya still has it.
  await kabir.DmApi.deleteForMe(zoya.id, id);
  expect((await kabir.Api.dm(zoya.id)).messages.at(-1)!.id).not.toBe(id);
  expect((await zoya.Api.dm(kabir.id)).messages.at(-1)!.id).toBe(id);
});

test('nobody sees the card of a link whose sender took it off', async () => {
  await zoya.Api.sendDm(kabir.id, { content: 'Only https://youtu.be/dQw4w9WgXcQ', linkPreview: false });
  await zoya.Api.sendDm(kabir.id, 'And https://example.com/mess');
  // The two differ on purpose: null says that the sender took the card off, undefined that there
  // is none so far.
  expect((await kabir.Api.dm(zoya.id)).messages.slice(-2).map(({ link_preview }) => link_preview)).toEqual([null, undefined]);
});

test('messages that go after viewing go once read, not when they are only loaded', async () => {
  await zoya.PrivacyApi.setDm(kabir.id, { disappear: 'view' });
  // The setting travels live, so kabir's phone has to learn of it before the test goes on.
  await until(() => kabir.useChatPrivacyStore.getState().byKey[`dm:${zoya.id}`]?.disappear === 'view');
  const { id, expires_at } = await zoya.Api.sendDm(kabir.id, 'Burn after reading');
  // Kabir hasn't read the thread yet, so closing it starts no countdown: n is 0.
  expect(await kabir.PrivacyApi.dmViewed(zoya.id)).toMatchObject({ n: 0 });
  // The inbox must not give away the words of a message that is to be viewed once.
  expect((await kabir.Api.dmInbox()).conversations[0]!.last).toMatchObject({ id, preview: '⏱ Message to view once', expiresAt: expires_at });

  const expiries: object[] = [];
  zoya.subscribeExpiry(kabir.id, (event) => expiries.push(event));
  await kabir.DmApi.read(zoya.id);
  const viewed = await kabir.PrivacyApi.dmViewed(zoya.id);
  expect(viewed.n).toBe(1);
  expect(Date.parse(viewed.expiresAt!)).toBeLessThan(Date.parse(expires_at!));
  // Reading sets one expiry and closing the thread a second, nearer one. The event at index 1 is
  // therefore the one that dmViewed answered with.
  await until(() => expiries.length === 2);
  expect(expiries[1]).toEqual({ sender: zoya.id, upTo: viewed.upTo, expiresAt: viewed.expiresAt });

  await zoya.PrivacyApi.setDm(kabir.id, { disappear: 'off' });
  const { messages } = await kabir.Api.dm(zoya.id);
  // Turning the mode off spares a message already on its countdown: it still stands between the
  // two lines that record the change.
  expect(messages.slice(-3).map(({ content, media_meta }) => [content, media_meta?.system?.event])).toEqual([
    ['@zoya turned on disappearing messages (after viewing)', 'disappearing'],
    ['Burn after reading', undefined],
    ['@zoya turned off disappearing messages', 'disappearing'],
  ]);
  expect(messages.at(-2)!.id).toBe(id);
  // With the mode off again there is nothing to protect, so the screenshot isn't recorded.
  expect(await kabir.PrivacyApi.dmScreenshot(zoya.id)).toEqual({ recorded: false });
});

test('a search finds what was said, not what merely happened', async () => {
  // Each change writes a line with the words 'disappearing messages' into the chat. The search
  // must pass over these and find just the one that zoya typed, whatever the capitals and double
  // spaces.
  for (const disappear of ['24h', 'off'] as const) await zoya.PrivacyApi.setDm(kabir.id, { disappear });
  const { id } = await zoya.Api.sendDm(kabir.id, 'My biscuits are the disappearing messages here');
  const { total, results } = await kabir.Api.dmSearch(zoya.id, 'Disappearing  messages');
  expect([total, results.map((hit) => hit.id)]).toEqual([1, [id]]);
});

test('nobody writes what only the server may say, and strangers and the blocked write nothing, nor learn what is read', async () => {
  const { media_meta } = await zoya.Api.sendDm(kabir.id, { content: '@kabir took a screenshot', meta: { system: { event: 'screenshot' }, width: 3 } });
  // The forged system entry is dropped, while the harmless width beside it stays.
  expect(media_meta).toEqual({ width: 3 });

  const ids = Object.fromEntries(await Promise.all(['omkar', 'meher'].map(async (name) => [name, (await town.ask(name, 'GET', '/v1/me')).me.id])));
  await expect(zoya.Api.sendDm(ids.omkar, 'Hi')).rejects.toMatchObject({ status: 403, code: 'not_friends' });
  // Zoya may open a thread with omkar, who is no friend, but doesn't learn whether he is there.
  expect([(await zoya.Api.dm(kabir.id)).presence, (await zoya.Api.dm(ids.omkar)).presence]).toEqual([expect.objectContaining({ online: true }), null]);
  await town.ask('meher', 'POST', '/v1/users/zoya/block');
  // A stranger gets 403, but whoever has blocked you can't be found at all: 404. The block stays
  // for the rest of the tests.
  await expect(zoya.Api.sendDm(ids.meher, 'Hi')).rejects.toMatchObject({ status: 404 });
  expect((await zoya.Api.dmInbox()).conversations.some(({ peer }) => peer.id === ids.meher)).toBe(false);

  const fromMeher: object[] = [];
  const release = zoya.subscribeThreadEvents(ids.meher, (event) => fromMeher.push(event));
  await town.ask('meher', 'POST', `/v1/dm/${zoya.id}/read`);
  // Kabir reads after meher has. Once his 'seen' is here, one from meher would have come too, so
  // the empty list means something.
  await kabir.DmApi.read(zoya.id);
  await until(() => JSON.stringify(zoya.events).includes('seen'));
  expect(fromMeher).toEqual([]);
  release();
});

test('after the sockets drop the inbox comes back with what was missed', async () => {
  // Starts from nothing unread, so that the count of 1 below is the missed message alone.
  await kabir.DmApi.read(zoya.id);
  await control({ dropSockets: true });
  // The message must be sent while the phone is cut off; otherwise it could arrive live and prove
  // nothing about catching up.
  await until(() => !kabir.inbox().connected);
  await zoya.Api.sendDm(kabir.id, 'Are you there?');
  await until(() => kabir.inbox().connected && kabir.inbox().peers[zoya.id] === 1);
  expect(town.complaints).toEqual([]);
});

test('friends who call each other at once meet in the call that rang first', async () => {
  const call = (from: string, peerId: string) => town.ask(from, 'POST', '/v1/calls', { peerId, isVideo: false });
  const first = await call('zoya', kabir.id);
  expect(await call('kabir', zoya.id)).toMatchObject({ status: 409, error: '@zoya is calling you.' });
  await town.ask('kabir', 'POST', `/v1/calls/${first.code}/decline`);
  // Declining has ended the first call, so it no longer stands in the way and kabir's own call
  // goes through.
  expect(await call('kabir', zoya.id)).toMatchObject({ status: 201 });
});

test('a call that one phone has taken is not declined by another', async () => {
  // Kabir's call to zoya may still be ringing. That doesn't matter, since a new call is held
  // against earlier ones between the same two people.
  const { code } = await town.ask('meher', 'POST', '/v1/calls', { peerId: kabir.id, isVideo: false });
  const [caller, callee] = [await listen(town, 'meher', `/live/calls/${code}`), await listen(town, 'kabir', `/live/calls/${code}`)];
  callee.send({ type: 'accept' });
  // The server has to take in the accept first. A decline that overtook it would find the call
  // ringing and end it.
  await callee.settled();
  await town.ask('kabir', 'POST', `/v1/calls/${code}/decline`);
  await caller.settled();
  expect(JSON.stringify(caller.raw)).toMatch(/accept/);
  expect(JSON.stringify(caller.raw)).not.toMatch(/decline/);
  callee.send({ type: 'hangup' });
  // An ended call passes nothing on, so a hangup that reaches the caller also shows that the
  // decline left the call running.
  await caller.until(() => /hangup/.test(JSON.stringify(caller.raw)));
});
