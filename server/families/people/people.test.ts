/*
 * Follows people through friendship, masked requests, signup, games, search, renaming and leaving,
 * mostly as HTTP calls made in somebody's name. All tests but the last share one town, so what one
 * of them changes stays for those after it. The last one starts two towns in turn on a database
 * file of its own, because it has to see what a restart does to an account whose time is up, and
 * it opens that file directly to set dates and orders.
 */
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { DatabaseSync } from 'node:sqlite';
import { tmpdir } from 'node:os';
import path from 'node:path';
import sharp from 'sharp';
import { startTown, type TestServer } from '../../testing';
import { FOLK } from '../../town/folk';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());
// Looking after each test pins a complaint of the server on the test that caused it, even where
// the answers looked right.
afterEach(() => expect(town.complaints).toEqual([]));

const idOf = async (username: string) => (await town.ask(username, 'GET', '/v1/me')).me.id;

test('a hi waits until it is answered; both sides see each step', async () => {
  const [zoya, joel] = [await idOf('zoya'), await idOf('joel')];
  const states = async () => [
    (await town.ask('zoya', 'GET', `/v1/relationships?ids=${joel}`)).states[joel],
    (await town.ask('joel', 'GET', `/v1/relationships?ids=${zoya}`)).states[zoya],
  ];
  expect(await states()).toEqual(['none', 'none']);
  await town.ask('zoya', 'POST', `/v1/friends/${joel}`);
  expect(await states()).toEqual(['outgoing', 'incoming']);
  expect((await town.ask('joel', 'GET', '/v1/friends')).friends).toContainEqual(expect.objectContaining({ id: zoya, status: 'pending', outgoing: false }));

  // Joel's delete turns the request down and zoya's takes it back, with the same result for both.
  // Each round ends by asking again, so the next delete has something to remove.
  for (const [who, other] of [['joel', zoya], ['zoya', joel]] as const) {
    await town.ask(who, 'DELETE', `/v1/friends/${other}`); // Not now, or never mind.
    expect(await states()).toEqual(['none', 'none']);
    await town.ask('zoya', 'POST', `/v1/friends/${joel}`);
  }
  await town.ask('zoya', 'DELETE', `/v1/friends/${joel}/request`);
  expect(await states()).toEqual(['none', 'none']);
  await town.ask('zoya', 'POST', `/v1/friends/${joel}`);
  expect(await town.ask('joel', 'POST', `/v1/friends/${zoya}`)).toMatchObject({ status: 'accepted' });
  // Once accepted there is no request to withdraw: this route answers 409 and leaves the
  // friendship as it was.
  expect(await town.ask('zoya', 'DELETE', `/v1/friends/${joel}/request`)).toMatchObject({ status: 409 });
  expect(await states()).toEqual(['friends', 'friends']);
  expect((await town.ask('zoya', 'GET', '/v1/users/joel')).profile).toMatchObject({ friendship: 'friends', canMessage: true });

  await town.ask('joel', 'POST', '/v1/users/zoya/block');
  // A block takes both people out of each other's relationships. On profiles it works one way: the
  // blocked person gets a 404, while the blocker still finds the other, marked as blocked.
  expect(await states()).toEqual([undefined, undefined]);
  expect(await town.ask('zoya', 'GET', '/v1/users/joel')).toMatchObject({ status: 404 });
  expect((await town.ask('joel', 'GET', '/v1/users/zoya')).profile.friendship).toBe('blocked');
  await town.ask('joel', 'DELETE', `/v1/users/${zoya}/block`);
  // Neither side is back to 'friends': the block ended the friendship, and lifting it doesn't
  // restore it.
  expect(await states()).toEqual(['none', 'none']);
});

test('no two strangers on a leaderboard go by one name', async () => {
  const { entries } = await town.ask('zoya', 'GET', '/v1/leaderboard?scope=everyone&period=all');
  // Entries without an alias, such as friends and the viewer, turn into an empty list here and
  // drop out of the count.
  const aliases = entries.flatMap((entry: any) => entry.alias ?? []);
  expect(aliases.length).toBeGreaterThan(10);
  expect(new Set(aliases).size).toBe(aliases.length);
});

test('a player of the leaderboard has no name for whoever asked, until they accept', async () => {
  const sent = async () => (await town.ask('zoya', 'GET', '/v1/leaderboard/requests')).requests;
  // The town starts with this request already waiting. Taking it apart like this throws if the
  // list is empty.
  const [{ handle, alias }] = await sent();
  expect(alias).toBe('Mystery Momo');
  const askedByName = async () =>
    (await town.ask('zoya', 'GET', '/v1/friends')).friends.filter((friend: any) => friend.outgoing).map((friend: any) => friend.username);
  // The masked request must not show up here: its username in the list of friends would give the
  // alias away. Only the one asked by name is listed.
  expect(await askedByName()).toEqual(['pooja']);

  const isAsked = async (username: string) =>
    (await town.ask(username, 'GET', '/v1/friends')).friends.some((friend: any) => friend.username === 'zoya' && friend.status === 'pending' && !friend.outgoing);
  let momo = '';
  // Zoya's side can't tell who is behind the alias, so the test looks from the other side, asking
  // as each of the folk who has a request from her. Pooja is left out because she was asked by
  // name. After the first hit, !momo keeps further calls from being made.
  for (const { username } of FOLK) if (!momo && username !== 'pooja' && (await isAsked(username))) momo = username;
  const friendship = async () => (await town.ask('zoya', 'GET', `/v1/users/${momo}`)).profile.friendship;
  expect(await friendship()).toBe('none');
  // Asking a suspect by name, and taking it back, gives nothing away either.
  await town.ask('zoya', 'POST', `/v1/friends/${await idOf(momo)}`);
  // Asking by name clears the masked flag, so the friendship now reads 'pending_out' and two
  // people are listed as asked, pooja and this one. The request under the alias stays in its own
  // list.
  expect([await friendship(), (await askedByName()).length, await sent()]).toEqual(['pending_out', 2, [expect.objectContaining({ handle })]]);
  await town.ask('zoya', 'DELETE', `/v1/friends/${await idOf(momo)}/request`);
  expect([await friendship(), await sent()]).toEqual(['none', [expect.objectContaining({ handle })]]);

  // A handle is looked up together with its asker, so kabir gets a 404 for one that works for zoya
  // in the next line.
  expect(await town.ask('kabir', 'DELETE', '/v1/leaderboard/request', { handle })).toMatchObject({ status: 404 });
  expect(await town.ask('zoya', 'DELETE', '/v1/leaderboard/request', { handle })).toMatchObject({ status: 200 });
  expect(await sent()).toEqual([]);
});

test('a new account starts as a roaster, fills in its profile and can leave with a fresh code', async () => {
  // The token is optional because signup and verify run before there is one. Only the parsed body
  // comes back, so refusals are checked by their error text and not by status.
  const call = async (path: string, body: object, token?: string, method = 'POST') =>
    (await fetch(town.url + path, { method, body: JSON.stringify(body), headers: token ? { authorization: `Bearer ${token}` } : {} })).json();
  const email = 'naina@sahyadri.ac.in';
  await call('/auth/v1/signup', { email, password: 'long enough' });
  const { mails } = await (await fetch(`${town.url}/mails.json`)).json();
  const { access_token: token } = await call('/auth/v1/verify', { email, type: 'signup', token: mails[0].code });

  // The account is called roaster_ and part of its id at this point, which "roast" would match if
  // unfinished signups could be found.
  expect((await town.ask('zoya', 'GET', '/v1/buzz/search?q=roast')).people).toEqual([]);

  const me = async () => (await (await fetch(`${town.url}/v1/bootstrap`, { headers: { authorization: `Bearer ${token}` } })).json()).me;
  expect(await me()).toMatchObject({ username: expect.stringMatching(/^roaster_/), meme_vibe: [], email });
  await call('/v1/me', { username: 'naina', roastTags: ['food'], memeVibe: [0.25, 1], birthDate: '2003-04-05', bio: 'Hi #new' }, token, 'PATCH');
  // The year is worked out from today's, so the age is 10 whenever the test runs.
  expect(await call('/v1/me', { birthDate: `${new Date().getFullYear() - 10}-01-01` }, token, 'PATCH')).toMatchObject({ error: 'You need to be 13 or older to use Quipzy.' });
  expect(await call('/v1/me', { gender: 'Male' }, token, 'PATCH')).toMatchObject({ error: 'Gender must be male, female, other or prefer_not_to_say' });
  // The body is empty, so the college in the answer can't have come from the request.
  expect(await call('/v1/me/college', {}, token)).toEqual({ college: { name: 'Sahyadri' } });
  expect(await me()).toMatchObject({ username: 'naina', roast_tags: ['food'], meme_vibe: ['0.25', '1'], college_id: 'Sahyadri' });

  expect(await call('/v1/me/deletion', {}, token)).toHaveProperty('scheduledFor');
  // The profile is gone as soon as deletion is scheduled, not when it is carried out. Calling it
  // off brings the profile back with its bio.
  expect(await town.ask('zoya', 'GET', '/v1/users/naina')).toMatchObject({ status: 404 });
  await call('/v1/me/deletion', {}, token, 'DELETE');
  expect((await town.ask('zoya', 'GET', '/v1/users/naina')).profile.bio).toBe('Hi #new');
});

test('a finished game counts for XP, streak, league and quests', async () => {
  const before = (await town.ask('dev', 'GET', '/v1/me')).me.xp;
  const play = (score: number, difficulty?: string) => town.ask('dev', 'POST', '/v1/games/complete', { gameId: 'test-game', rounds: 5, score, difficulty });
  const first = await play(7);
  // The new total includes the quest reward: from 100, an award of 20 and 10 for quests would give
  // 130.
  expect(first).toMatchObject({ prevBest: null, xp: before + first.award + first.questXp });
  expect(await play(3)).toMatchObject({ prevBest: 7 });
  // Best scores are kept apart by difficulty: the first hard game has no earlier best although 7
  // was scored without one, and the next hard game sees 2.
  expect(await play(2, 'hard')).toMatchObject({ prevBest: null });
  expect(await play(1, 'hard')).toMatchObject({ prevBest: 2 });
  const { streak, quests, league } = await town.ask('dev', 'GET', '/v1/bootstrap');
  expect(streak).toMatchObject({ playedToday: true, atRisk: false });
  expect(quests.quests.every(({ progress }: any) => progress > 0)).toBe(true);
  expect(league.members.filter((member: any) => member.me)).toHaveLength(1);
});

test('a name is found whichever apostrophe and letters a phone typed', async () => {
  await town.ask('riya', 'PATCH', '/v1/me', { displayName: 'Élodie D’Souza' });
  // The stored name has a curly apostrophe and a capital É; the search has a straight one and a
  // small é, and stops partway through the surname.
  const { people } = await town.ask('zoya', 'GET', `/v1/people?q=${encodeURIComponent("élodie d'so")}`);
  expect(people.map(({ username }: any) => username)).toEqual(['riya']);
});

test('a change of names that is refused counts for none of them', async () => {
  const rename = (names: object) => town.ask('tara', 'PATCH', '/v1/me', names);
  for (const displayName of ['Tara One', 'Tara Two']) expect(await rename({ displayName })).toMatchObject({ status: 200 });
  // The username alone would be allowed; the third display name is what fails. countNameChanges
  // handles the username first and has already inserted its row when it throws, so the 2 remaining
  // below shows that this row was undone.
  expect(await rename({ username: 'tara.new', displayName: 'Tara Three' })).toMatchObject({ status: 409, code: 'name_limit' });
  expect(await town.ask('tara', 'GET', '/v1/me/name-limits')).toMatchObject({ username: { remaining: 2 }, displayName: { remaining: 0 } });
});

test('who leaves takes part in nothing more, and what they shared with others goes on without them', async () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'quipzy-'));
  const file = path.join(folder, 'town.sqlite');
  const before = await startTown({ file });
  const ids = Object.fromEntries(await Promise.all(['zoya', 'kabir', 'meher'].map(async (name) => [name, (await before.ask(name, 'GET', '/v1/me')).me.id])));
  await before.ask('zoya', 'POST', `/v1/dm/${ids.kabir}`, { content: '📞 Missed voice call' });
  const { channel } = await before.ask('kabir', 'POST', '/v1/channels', { name: 'Kettle club', communityId: '0c0ffee0-0000-4000-8000-000000000001', visibility: 'private' });
  await before.ask('kabir', 'POST', `/v1/channels/${channel.id}/members`, { userIds: [ids.zoya] });
  await before.ask('kabir', 'POST', `/v1/users/${ids.meher}/report`, { reason: 'spam' });
  const upload = async (name: string, background: string) => {
    const data = (await sharp({ create: { width: 8, height: 8, channels: 3, background } }).png().toBuffer()).toString('base64');
    return (await before.ask(name, 'POST', '/v1/media/chat', { kind: 'image', contentType: 'image/png', data })).url as string;
  };
  // Three colours give three different files. Kabir alone uses the first, zoya sends the second on
  // to meher, and zoya uploads the same picture as the third. Only the first may go when kabir
  // does.
  const [own, passedOn, both] = [await upload('kabir', '#111'), await upload('kabir', '#222'), await upload('kabir', '#333')];
  await fetch(`${own}/128`);
  await upload('zoya', '#333');
  await before.ask('zoya', 'POST', `/v1/dm/${ids.meher}`, { mediaUrl: passedOn, mediaType: 'image' });
  const db = new DatabaseSync(file);
  const leaveBy = (at: string) => db.prepare('update people set deletion_at = ? where id = ?').run(at, ids.kabir!);
  // Orders are written straight into the table, with the status doubling as the id. The item
  // carries a shipping name, so the test can see whether personal details stay in an order that is
  // kept.
  const order = db.prepare(`insert into orders (id, buyer, seller, title, item, amount, status, created_at)
    values (?, ?, 'shop', 'Mug', '{"product":"mug","shipping":{"name":"Kabir"}}', 100, ?, '2020')`);
  for (const status of ['paid', 'pending']) order.run(status, ids.kabir!, status);

  const mutuals = async () => (await before.ask('meher', 'GET', '/v1/users/zoya')).profile.mutuals.count as number;
  const known = await mutuals();
  // A date far ahead means kabir is leaving but not yet removed. He already counts as nobody's
  // friend, so the mutual count drops by one and a post sent to him and meher reaches only meher.
  leaveBy('2999-01-01');
  expect(await mutuals()).toBe(known - 1);
  const send = await before.ask('zoya', 'POST', '/v1/posts/1/send', { to: [ids.kabir, ids.meher] });
  expect(send).toMatchObject({ status: 200, sent: 1, skipped: { notFriends: 1 } });
  await before.close();

  // Dates are compared as text, and this one sorts before today. The first town is closed by now,
  // so the second starts with an account whose days of grace are over.
  leaveBy('2000-01-01');
  const after = await startTown({ file });
  expect((await after.ask('zoya', 'GET', '/v1/me/calls')).calls.map(({ peer }: any) => peer.id)).not.toContain(ids.kabir);
  // Kabir made this channel and zoya was its added member, so she now owns it instead of losing it
  // with him.
  expect((await after.ask('zoya', 'GET', `/v1/channels/${channel.id}`)).channel).toMatchObject({ my_role: 'owner' });
  expect([...before.complaints, ...after.complaints]).toEqual([]);
  // The paid order stays without its buyer and shipping details, while the pending one is gone.
  expect(db.prepare("select id, item from orders where buyer is null and title = 'Mug'").all()).toEqual([{ id: 'paid', item: '{"product":"mug"}' }]);
  // The report outlives the person who made it: its person is set to null, and it still names
  // meher.
  expect(db.prepare('select subject_id from reports where person is null').all()).toEqual([{ subject_id: ids.meher }]);
  const kept = readdirSync(path.join(folder, 'media')).join();
  // File names are joined and searched as text, so a leftover whose name merely contains the
  // upload's, such as a resized copy, would count as kept too.
  expect([own, passedOn, both].map((url) => kept.includes(url.split('/').at(-1)!))).toEqual([false, true, true]);
  db.close();
  await after.close();
  rmSync(folder, { recursive: true });
});
