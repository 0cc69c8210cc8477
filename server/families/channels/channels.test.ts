/*
 * Runs whole stories about groups against one started server, with three people who each hold
 * their own API client. The calls go through the client modules, while listen opens a live socket
 * beside them to see what the server pushes. Server and people are shared by all tests, so groups
 * made earlier still exist later; most tests therefore make their own group and work by its id.
 * Pushed news arrives in its own time, which is why those checks wait with until before they
 * compare.
 */
import { phoneOf, startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

/**
 * Signs a person in and gives back the client with the API modules the tests need. The id is
 * fetched once here, because roles, removals and invitations address people by id and not by name.
 */
const openPhone = async (username: string) => {
  const phone = await phoneOf(town, username, async () => ({
    ...(await import('@/channels/ChannelsApi')),
    ...(await import('@/chat/ChatApi')),
    ...(await import('@/chat/PrivacyApi')),
  }));
  return { ...phone, id: (await phone.Api.bootstrap()).me!.id };
};

const COMMUNITY = '0c0ffee0-0000-4000-8000-000000000001';

let zoya: Awaited<ReturnType<typeof openPhone>>;
let kabir: typeof zoya;
let omkar: typeof zoya;
// Hooks run in the order they are written, so the town is already up when the phones connect to
// it.
beforeAll(async () => {
  [zoya, kabir, omkar] = [await openPhone('zoya'), await openPhone('kabir'), await openPhone('omkar')];
});

/**
 * The texts of a group as this person sees them, system lines included.
 */
const lines = async (phone: typeof zoya, id: string) => (await phone.Api.messages(id)).messages.map(({ content }) => content);
/**
 * Expects a refusal by its code rather than its wording. The returned promise must be awaited, or
 * a failed check would go unnoticed by the test.
 */
const refuses = (call: Promise<unknown>, code: string) => expect(call).rejects.toMatchObject({ code });
const until = async (holds: () => unknown) => {
  // Looks again every 5 ms and gives up after 15 seconds, so a push that fails to come ends in a
  // clear error. The condition is tested first, so something that already holds costs no wait.
  for (const late = Date.now() + 15_000; !holds(); await new Promise((resolve) => setTimeout(resolve, 5))) {
    if (Date.now() > late) throw new Error('It never happened');
  }
};

/** What a person's phone hears on a live path. */
async function listen(username: string, path: string) {
  const frames: { type: string; [field: string]: unknown }[] = [];
  // Replacing http by ws turns the server's address into a socket address. The token travels as a
  // subprotocol, since the standard WebSocket constructor takes no headers of its own.
  const socket = new WebSocket(`${town.url.replace('http', 'ws')}${path}`, ['bearer', await town.tokenOf(username)]);
  // Set before waiting for the socket to open, so that the first frames, such as presence, aren't
  // missed.
  socket.onmessage = ({ data }) => void frames.push(JSON.parse(String(data)));
  let closed = 0;
  socket.onclose = ({ code }) => void (closed = code);
  await new Promise((resolve) => (socket.onopen = resolve));
  // closedWith gives 0 as long as the socket is open. kinds picks out the notices and drops frames
  // of other types, as an empty list vanishes in flatMap.
  return { frames, socket, closedWith: () => closed, kinds: () => frames.flatMap(({ notice }) => (notice as { kind: string } | undefined)?.kind ?? []) };
}

test('a group is made, asked into, run together and handed on', async () => {
  const news = await listen('omkar', '/live/inbox');
  const { id, my_role } = await zoya.ChannelsApi.create({ name: '#Terrace  Club', communityId: COMMUNITY });
  expect(my_role).toBe('owner');
  // The leading hash and the doubled space are gone from the name, and approval is required
  // although the call didn't ask for it.
  expect((await omkar.Api.channels()).channels.find((channel) => channel.id === id)).toMatchObject({ name: 'Terrace Club', joined: false, approval_required: true });

  expect(await omkar.ChannelsApi.join(id)).toEqual({ status: 'requested', channelId: id });
  // Asking to join gives no rights yet: whoever waits can neither write nor see the list of
  // requests.
  await refuses(omkar.Api.send(id, 'Hello?'), 'not_member');
  await refuses(omkar.ChannelsApi.requests(id), 'not_member');
  const [notice] = (await zoya.ChannelsApi.notices()).notices;
  expect(notice).toMatchObject({ kind: 'request', actor: 'omkar', channel_name: 'Terrace Club', read: false });
  const [request] = await zoya.ChannelsApi.requests(id);
  expect(await zoya.ChannelsApi.approve(id, request!.id)).toEqual({ status: 'approved' });
  expect((await omkar.Api.channels()).channels.find((channel) => channel.id === id)).toMatchObject({ joined: true, opened: false, unread_count: 0 });

  // Omkar came in by approval just before, so he counts as already there while Kabir is added.
  expect((await zoya.ChannelsApi.addFriends(id, [kabir.id, omkar.id])).skipped).toMatchObject({ already: 1 });
  const welcome = await zoya.Api.send(id, 'Welcome, both');
  const { lastReadAt, messages } = await kabir.Api.messages(id);
  // Of what came after Kabir's last reading, and leaving aside system lines, the welcome is the
  // one message left. His own arrival therefore doesn't start him with a pile of unread news.
  expect(messages.filter(({ created_at, media_meta }) => created_at > lastReadAt! && !media_meta?.system).map((message) => message.id)).toEqual([welcome.id]);
  await refuses(omkar.ChannelsApi.setRole(id, kabir.id, 'mod'), 'not_yours');
  await refuses(omkar.ChannelsApi.remove(id, kabir.id), 'not_yours');
  await zoya.ChannelsApi.setRole(id, omkar.id, 'mod');
  // A co-admin has more rights than a member, but can't remove the owner or archive the group.
  await refuses(omkar.ChannelsApi.remove(id, zoya.id), 'not_yours');
  await refuses(omkar.ChannelsApi.archive(id), 'not_yours');
  // The owner leaves with a co-admin and a plain member behind. The co-admin inherits, and the
  // count drops from 3 to 2.
  await zoya.ChannelsApi.leave(id);
  expect(await omkar.ChannelsApi.get(id)).toMatchObject({ my_role: 'owner', member_count: 2, owner_username: 'omkar' });

  await omkar.ChannelsApi.archive(id);
  await refuses(kabir.Api.send(id, 'Anyone?'), 'archived');
  const [said] = (await kabir.Api.messages(id)).messages;
  // An archived group can still be read, but takes no reactions or votes any more than messages.
  await refuses(kabir.ChatApi.react(id, said!.id, '🔥'), 'archived');
  await refuses(kabir.ChatApi.vote(id, said!.id, 0, 2), 'archived');
  expect((await kabir.Api.channels()).channels.some((channel) => channel.id === id)).toBe(false);
  const { archived } = await omkar.Api.channels();
  // The archived group is listed for its owner; a plain member gets an empty list.
  expect([archived, (await kabir.Api.channels()).archived]).toMatchObject([[{ id, archived: true }], []]);
  expect(await omkar.ChannelsApi.bans(id)).toEqual([]);
  await omkar.ChannelsApi.restore(id);
  // The complete history in order. Refused attempts left no line, and the owner's leaving stands
  // before the line about the successor, as the leave route writes them.
  expect(await lines(kabir, id)).toEqual([
    '@zoya created this channel',
    '@zoya approved @omkar',
    '@zoya added @kabir',
    'Welcome, both',
    '@zoya made @omkar a co-admin',
    '@zoya left',
    '@omkar is now the channel admin',
    '@omkar archived this channel',
    '@omkar restored this channel',
  ]);
  // Omkar's three notices come from the approval, the promotion and the inheritance. Being skipped
  // in addFriends gave him none, so a fourth kind would show up here as a mistake.
  await until(() => news.kinds().length === 3);
  expect(news.kinds()).toEqual(['approved', 'promoted', 'owner']);
  news.socket.close();
});

test('a private group is found by its links alone, and not by whoever was shown out', async () => {
  const { id } = await zoya.ChannelsApi.create({ name: 'Inner circle', communityId: COMMUNITY, visibility: 'private', approvalRequired: true });
  // To an outsider a private group looks like one that doesn't exist, instead of one that is
  // closed to them.
  await refuses(kabir.ChannelsApi.get(id), 'not_found');
  await refuses(kabir.Api.messages(id), 'not_found');
  const once = await zoya.ChannelsApi.createLink(id, { skipApproval: true, maxUses: 1, expiresInHours: null });
  // The code is accepted in lower case too, and previewing doesn't use up the single use.
  expect(await kabir.ChannelsApi.invitePreview(once.code.toLowerCase())).toMatchObject({ state: 'can_join', channel: { name: 'Inner circle' } });
  expect(await kabir.ChannelsApi.joinByCode(once.code)).toMatchObject({ status: 'joined' });
  // Kabir's joining took the count from 0 to 1 of 1, so a newcomer is turned away.
  await refuses(omkar.ChannelsApi.invitePreview(once.code), 'no_invite');
  // The line broke as he joined, and he taps again.
  expect(await kabir.ChannelsApi.invitePreview(once.code)).toMatchObject({ state: 'member' });
  // The answer is member and not an error, so a repeated tap after a lost connection ends well.
  expect(await kabir.ChannelsApi.joinByCode(once.code)).toMatchObject({ status: 'member' });
  // And who waits for an admin goes on seeing so.
  const asks = await zoya.ChannelsApi.createLink(id, { skipApproval: false, maxUses: 1, expiresInHours: null });
  // This request already uses up the link. The next two calls work because Omkar is waiting, which
  // findLink accepts in place of a usable link.
  await omkar.ChannelsApi.joinByCode(asks.code);
  expect(await omkar.ChannelsApi.invitePreview(asks.code)).toMatchObject({ state: 'pending' });
  expect(await omkar.ChannelsApi.joinByCode(asks.code)).toMatchObject({ status: 'requested' });
  await refuses(kabir.ChannelsApi.shareLink(id), 'not_yours');

  const chat = await listen('kabir', `/live/channels/${id}`);
  await kabir.Api.send(id, 'So this is it');
  // The last argument asks for a ban along with the removal, which the later checks of the banned
  // list rely on.
  await zoya.ChannelsApi.remove(id, kabir.id, true);
  await until(() => chat.closedWith() === 4403);
  // Whoever shares something from elsewhere hasn't read the group.
  await zoya.Api.send(id, { content: 'For the circle', meta: { product: { id: 'mug' } } });
  // The sender's own product card leaves one message unread, so sending it from elsewhere didn't
  // mark the group as read.
  expect((await zoya.Api.channels()).channels.find((channel) => channel.id === id)).toMatchObject({ unread_count: 1 });
  const { url } = await zoya.ChannelsApi.shareLink(id);
  // The code is the last eight characters of the link.
  const code = url.slice(-8);
  // The redirect isn't followed, so that its target can be read from the header.
  const lead = (await fetch(url, { redirect: 'manual' })).headers.get('location');
  expect(lead).toBe(`http://localhost:8081/join/channel/${code}?server=${town.port}`);
  await refuses(kabir.ChannelsApi.joinByCode(code), 'banned');
  expect((await zoya.ChannelsApi.bans(id)).map(({ username }) => username)).toEqual(['kabir']);
  // A ban holds against an admin's adding as well, even though the two are friends: it is counted
  // as blocked and nobody is added.
  expect(await zoya.ChannelsApi.addFriends(id, [kabir.id])).toMatchObject({ added: [], skipped: { blocked: 1 } });
  await zoya.ChannelsApi.unblock(id, kabir.id);
  // After the ban is lifted Kabir is an outsider like others, and the default link skips no
  // approval, so he has to ask.
  expect(await kabir.ChannelsApi.joinByCode(code)).toMatchObject({ status: 'requested' });
});

test('whom an admin invites by name comes straight in, with a link that others must ask with', async () => {
  const { id } = await zoya.ChannelsApi.create({ name: 'Room 204', communityId: COMMUNITY, visibility: 'public', approvalRequired: true });
  const code = (await zoya.ChannelsApi.shareLink(id)).url.slice(-8);
  expect(await zoya.ChannelsApi.shareFriends(id, [kabir.id])).toMatchObject({ sent: 1 });
  // One and the same code gives two answers: Omkar has to ask, while Kabir, whom the owner invited
  // by name, may come straight in.
  expect(await omkar.ChannelsApi.invitePreview(code)).toMatchObject({ state: 'can_request', skipApproval: false });
  expect(await kabir.ChannelsApi.invitePreview(code)).toMatchObject({ state: 'can_join', skipApproval: true });
  expect(await kabir.ChannelsApi.joinByCode(code)).toMatchObject({ status: 'joined' });

  // A member's invite asks, as does the invite of somebody who was shown out since.
  expect(await kabir.ChannelsApi.shareFriends(id, [omkar.id])).toMatchObject({ sent: 1 });
  // Kabir is a plain member by now, so his invitation reaches Omkar but doesn't spare him the
  // approval.
  expect(await omkar.ChannelsApi.joinByCode(code)).toMatchObject({ status: 'requested' });
  await zoya.ChannelsApi.remove(id, kabir.id, false);
  // Removed without a ban, Kabir may use the link again, but the owner's earlier invitation has
  // lost its force.
  expect(await kabir.ChannelsApi.joinByCode(code)).toMatchObject({ status: 'requested' });
  await zoya.ChannelsApi.shareFriends(id, [kabir.id]);
  // A fresh invitation from the owner works even while his request is still waiting.
  expect(await kabir.ChannelsApi.joinByCode(code)).toMatchObject({ status: 'joined' });
  await zoya.ChannelsApi.archive(id);
});

test('who has asked to join a private group learns its name and no more; strangers not even that', async () => {
  const { id } = await zoya.ChannelsApi.create({ name: 'Surprise party', communityId: COMMUNITY, visibility: 'private', approvalRequired: true });
  const secret = await zoya.Api.send(id, 'The cake hides at mine');
  const code = (await zoya.ChannelsApi.shareLink(id)).url.slice(-8);
  // Before he asks, a message id from the private group gets Kabir the same answer as an unknown
  // one.
  await refuses(kabir.Api.reportMessage(secret.id), 'not_found');
  expect(await kabir.ChannelsApi.joinByCode(code)).toMatchObject({ status: 'requested' });

  expect(await kabir.ChannelsApi.get(id)).toMatchObject({ name: 'Surprise party', member_count: 1, pending: true });
  // The group appears in his list once he waits, but its last message and sender stay empty, so no
  // content leaks through the overview.
  expect((await kabir.Api.channels()).channels.find((channel) => channel.id === id)).toMatchObject({ last_message: null, last_sender: null });
  await refuses(kabir.Api.messages(id), 'not_member');
  await refuses(kabir.ChannelsApi.members(id), 'not_member');
  await refuses(kabir.ChatApi.reactors(id, secret.id), 'not_member');
  // Waiting changes the refusal for reading to not_member, while reporting goes on saying that
  // there is no such message.
  await refuses(kabir.Api.reportMessage(secret.id), 'not_found');
  const door = await listen('kabir', `/live/channels/${id}`);
  // The socket does open at first and is then closed with 4403, so the test waits for the closing
  // and afterwards makes sure that not a single frame came through.
  await until(() => door.closedWith() === 4403);
  expect(door.frames).toEqual([]);
});

test('a public group that turns private is heard by its members alone', async () => {
  const { id } = await kabir.ChannelsApi.create({ name: 'Open mic', communityId: COMMUNITY, visibility: 'public' });
  // Both listen while the group is still public, the visitor without being a member.
  const [owner, visitor] = [await listen('kabir', `/live/channels/${id}`), await listen('omkar', `/live/channels/${id}`)];
  await kabir.ChannelsApi.update(id, { visibility: 'private' });
  await until(() => visitor.closedWith() === 4403);
  await kabir.Api.send(id, 'Just us now');
  // Waiting until the owner has heard the message gives the next check its meaning: the message
  // did go out, and the visitor got none.
  await until(() => owner.frames.some(({ message }) => (message as { content: string } | undefined)?.content === 'Just us now'));
  expect(visitor.frames.filter(({ type }) => type === 'message')).toEqual([]);
  owner.socket.close();
});

test('an open group hears messages, reactions, votes, typing and who is there', async () => {
  // Uses a group that the town already has, looked up by its name.
  const { id } = (await zoya.Api.channels()).channels.find(({ name }) => name === 'tapri parliament')!;
  const chat = await listen('kabir', `/live/channels/${id}`);
  const other = await listen('zoya', `/live/channels/${id}`);
  // Sent as a raw frame over the socket, as typing has no call in the client used here.
  other.socket.send('{"type":"typing"}');
  const poll = { question: 'Chai?', options: ['Yes', 'Also yes'], duration: '1h' };
  const sent = await zoya.Api.send(id, { content: 'Chai?', poll });
  expect(sent).toMatchObject({ media_meta: { poll: { question: 'Chai?' } }, poll: { counts: [0, 0], mine: null, closed: false } });
  await kabir.ChatApi.react(id, sent.id, '🤣');
  expect(await kabir.ChatApi.vote(id, sent.id, 1, 2)).toMatchObject({ counts: [0, 1], mine: 1 });
  // A vote is final: a second one for the other option is refused, and the count stays at [0, 1].
  await refuses(kabir.ChatApi.vote(id, sent.id, 0, 2), 'voted');
  // The poll frame is the last one expected, so once it is there the whole list can be compared.
  await until(() => chat.frames.some(({ type }) => type === 'poll'));
  // The exact list in its order. Kabir hears his own arrival as 1 and Zoya's as 2, and the poll
  // frame carries the counts without saying who voted.
  expect(chat.frames).toEqual([
    { type: 'presence', online: 1 },
    { type: 'presence', online: 2 },
    { type: 'typing', username: 'zoya' },
    { type: 'message', message: expect.objectContaining({ id: sent.id }) },
    { type: 'reaction', messageId: sent.id, userId: kabir.id, emoji: '🤣' },
    { type: 'poll', messageId: sent.id, counts: [0, 1] },
  ]);
  const guest = await listen('omkar', `/live/channels/${id}`);
  await omkar.ChannelsApi.join(id);
  // The third person is counted once the guest has joined; all three sockets are still open at
  // that point.
  await until(() => guest.frames.at(-1)?.online === 3);
  for (const { socket } of [chat, other, guest]) socket.close();
  await refuses(zoya.PrivacyApi.setChannel(id, { disappear: '24h' }), 'not_yours');
  // Checked at the very end, so it covers what the shared server gathered during the tests before
  // as well.
  expect(town.complaints).toEqual([]);
});
