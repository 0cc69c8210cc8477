/*
 * Plays out the meeting of strangers against a town kept in a file: daily suggestions under
 * aliases, roasts and replies, the moment both are revealed, and who may meet whom at all.
 * Requests go through the server, while a second connection to the same file changes what no
 * request here does, such as birth dates and message times. `ownerOf` finds the account behind a
 * card from the town's own lists, and `tracesOf` then checks that an answer doesn't give that
 * account away. The tests share the town, so most of them act as a different resident whose day is
 * still unused.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { THREAD_LIMITS } from '@/match/threadRecords';
import { startTown, type TestServer } from '../../testing';
import { FOLK } from '../../town/folk';
import CARDS from '../../town/roastCards.json';
import { withoutNames } from './roastCards';

let folder: string;
let town: TestServer;
let db: DatabaseSync;
beforeAll(async () => {
  // A real file rather than a database in memory, since `db` below has to open the same data as
  // the server.
  folder = mkdtempSync(path.join(tmpdir(), 'quipzy-'));
  const file = path.join(folder, 'town.sqlite');
  town = await startTown({ file });
  db = new DatabaseSync(file);
});
afterAll(async () => {
  // Both connections are closed before the folder goes, as an open database file can't be deleted
  // on every platform.
  db.close();
  await town.close();
  rmSync(folder, { recursive: true });
});
afterEach(() => expect(town.complaints).toEqual([]));

const DAY = '/v1/friends/suggestions';
const today = (who: string) => town.ask(who, 'GET', DAY);

/** Whose card this is, as only the town's own lists can tell. */
const ownerOf = (match: any) =>
  Object.entries(CARDS).find(([, { answers }]) => answers.every(({ key }, i) => match.card.prompts[i]?.key === key) && answers.some(({ answer }) => match.card.prompts.some((prompt: any) => prompt.answer === answer)))![0];

/** What in an answer gives somebody away. Posts of others may happen to speak of a namesake. */
async function tracesOf(username: string, answer: any): Promise<string[]> {
  const { me } = await town.ask(username, 'GET', '/v1/me');
  // The replacer is called for nested keys too, so `proof` is emptied at whatever depth it stands.
  const said = JSON.stringify(answer, (key, value) => (key === 'proof' ? [] : value));
  // Each part of the full name counts by itself, so a first name alone is already a trace.
  const words = [me.id, username, ...FOLK.find((folk) => folk.username === username)!.name.split(' ')];
  // Compares the path alone, so the picture is found even if its address has another host or
  // query.
  const picture = me.avatar_url ? [new URL(me.avatar_url).pathname] : [];
  // Letters and digits of any script bound a word here, which `\b` can't do outside ASCII. "Dev"
  // is found in "Dev's" but not in "developer".
  return [...words.filter((word) => new RegExp(`(?<![\\p{L}\\p{N}])${word}(?![\\p{L}\\p{N}])`, 'iu').test(said)), ...picture.filter((path) => said.includes(path))];
}

test('ten hidden strangers a day, the same all day, whom only what both do reveals', async () => {
  const first = await today('kabir');
  expect(first).toMatchObject({ total: 10, handled: 0, visible: true, roasts: { left: 5 } });
  expect(first.suggestions.every((match: any) => !match.revealed && match.alias && match.card.prompts.length === 3)).toBe(true);
  expect(new Set(first.suggestions.map(({ alias }: any) => alias)).size).toBe(10);
  // Equal down to ids and aliases, so asking again must neither draw new masks nor reorder the
  // day.
  expect(await today('kabir')).toEqual(first);
  // Each owner is looked for in the whole answer, not just in their own entry.
  for (const match of first.suggestions) expect(await tracesOf(ownerOf(match), first)).toEqual([]);

  // Three fates for three strangers: the first gets revealed, the second is snoozed, the third
  // blocked.
  const [one, two, three] = first.suggestions;
  expect(await town.ask('kabir', 'POST', `${DAY}/${one.id}/hi`)).toMatchObject({ status: 403 });
  await town.ask('kabir', 'POST', `${DAY}/${two.id}/snooze`);
  await town.ask('kabir', 'POST', `${DAY}/${three.id}/block`);
  const blocked = await town.ask('kabir', 'GET', '/v1/me/blocked');
  // The alias stands where the username would, and since `tracesOf` looks for the account id as
  // well, the id in this list can't be the account's. Unblocking below has to work with that id.
  expect([blocked.blocked.map(({ username }: any) => username), await tracesOf(ownerOf(three), blocked)]).toEqual([[three.alias], []]);
  await town.ask('kabir', 'DELETE', `/v1/users/${blocked.blocked[0].id}/block`);
  expect((await town.ask('kabir', 'GET', '/v1/me/blocked')).blocked).toEqual([]);

  // Five posts to which the other has reacted already.
  const other = ownerOf(one);
  const { posts } = await town.ask(other, 'GET', '/v1/feed?filter=for_you');
  // The other reacts before kabir does, so kabir's reaction is the one that completes each shared
  // post.
  for (const { id } of posts.slice(0, 5)) for (const who of [other, 'kabir']) await town.ask(who, 'POST', `/v1/posts/${id}/react`, { type: 'wow', on: true });
  const later = await today('kabir');
  // Handled are the snooze and the block. The reveal doesn't count, and the total stays 10.
  expect(later).toMatchObject({ total: 10, handled: 2 });
  const match = later.suggestions.find(({ id }: any) => id === one.id);
  expect(match).toMatchObject({ revealed: true, username: other });
  const sayHi = async () => (await town.ask('kabir', 'POST', `${DAY}/${one.id}/hi`)).status;
  const statusOf = async () => (await today('kabir')).suggestions.find(({ id }: any) => id === one.id).status;
  // Entries of an array run from left to right, so the greeting is sent before the status is read.
  // The pair after the withdrawal is turned round on purpose: the status must be back to "new"
  // before greeting again.
  expect([await sayHi(), await statusOf()]).toEqual(['pending', 'hi']);
  await town.ask('kabir', 'DELETE', `/v1/friends/${match.other_id}/request`);
  expect([await statusOf(), await sayHi()]).toEqual(['new', 'pending']);
  const { me } = await town.ask('kabir', 'GET', '/v1/me');
  await town.ask(other, 'POST', `/v1/friends/${me.id}/accept`);
  expect(await statusOf()).toBe('friends');
});

test('a roast, its answer and one message each: both see the other at the same moment', async () => {
  const [match, next] = (await today('meher')).suggestions;
  const other = ownerOf(match);
  // The number in the comment has to be cut out on the way, which leaves "Call me:" in the inbox.
  const react = (target: string, id = match.id) =>
    town.ask('meher', 'POST', `${DAY}/${id}/react`, { target_kind: 'prompt', target_ref: target, kind: 'roast', comment: 'Call me: 98765 43210' });
  const [first, second, third] = match.card.prompts.map(({ key }: any) => key);
  expect(await react(first)).toMatchObject({ left: 4, thread: null, stripped: true });
  // Neither refusal may cost a roast: one was sent above and four more succeed below, which makes
  // the five of a day, and only then comes 429.
  expect([(await react(first)).status, (await react('nothing')).status]).toEqual([409, 404]);
  for (const [target, id] of [[second], [third], [next.card.prompts[0].key, next.id], [next.card.prompts[1].key, next.id]]) expect(await react(target, id)).toMatchObject({ status: 200 });
  expect((await react(next.card.prompts[2].key, next.id)).status).toBe(429);

  const inbox = await town.ask(other, 'GET', '/v1/match/inbox');
  // Five roasts were sent, but two went to the next stranger, so this inbox holds three.
  expect(inbox.items).toHaveLength(3);
  expect([inbox.items[2].comment, await tracesOf('meher', inbox)]).toEqual(['Call me:', []]);
  expect(await town.ask('zoya', 'POST', `/v1/match/reactions/${inbox.items[0].id}/reply`, { text: 'Mine?' })).toMatchObject({ status: 404 });
  const { thread } = await town.ask(other, 'POST', `/v1/match/reactions/${inbox.items[0].id}/reply`, { text: 'Bold words.' });
  const here = `/v1/match/threads/${thread}`;
  // Both directions and both views, the thread and the list of threads, since either could leak a
  // name before the reveal.
  for (const [who, hidden] of [['meher', other], [other, 'meher']]) for (const from of [here, '/v1/match/threads']) expect(await tracesOf(hidden!, await town.ask(who!, 'GET', from))).toEqual([]);
  expect([(await town.ask('zoya', 'GET', here)).status, (await town.ask('meher', 'POST', `${here}/say-hi`)).status]).toEqual([404, 403]);

  // The other's reply was their one message and this is meher's, so now both have written and both
  // names appear together.
  expect(await town.ask('meher', 'POST', `${here}/messages`, { text: 'Bolder card.' })).toMatchObject({ revealed: true, newly_revealed: true });
  expect((await town.ask('meher', 'GET', here)).peer).toMatchObject({ revealed: true, username: other });
  expect((await town.ask(other, 'GET', here)).peer).toMatchObject({ revealed: true, username: 'meher' });
  // The first greeting asks and the second one, from the other side, accepts.
  expect((await town.ask('meher', 'POST', `${here}/say-hi`)).status).toBe('pending');
  expect((await town.ask(other, 'POST', `${here}/say-hi`)).status).toBe('accepted');
});

test('whoever talks alone leaves room for the answer that reveals both', async () => {
  const [match] = (await today('zoya')).suggestions;
  const other = ownerOf(match);
  // Two reactions, so that a second one is left to reply to once the thread is full.
  for (const { key } of match.card.prompts.slice(0, 2)) await town.ask('zoya', 'POST', `${DAY}/${match.id}/react`, { target_kind: 'prompt', target_ref: key, kind: 'laugh' });
  const [roast, second] = (await town.ask(other, 'GET', '/v1/match/inbox')).items;
  const { thread } = await town.ask(other, 'POST', `/v1/match/reactions/${roast.id}/reply`, { text: '1' });
  const send = (who: string) => {
    // Moves the messages written so far to one moment in the past, so none counts as recent when
    // the next is sent.
    db.exec("update roast_messages set at = '2026-01-01T00:00:00.000Z'");
    return town.ask(who, 'POST', `/v1/match/threads/${thread}/messages`, { text: 'And another thing' });
  };
  // The reply above was message 1, so with a limit of N this sends N - 2 more and stops at N - 1.
  // The last place is kept for the one who hasn't spoken.
  for (let said = 1; said < THREAD_LIMITS.preRevealMax - 1; said += 1) expect((await send(other)).status).toBe(200);
  expect(await send(other)).toMatchObject({ status: 409, code: 'their_turn' });
  // A reply to another reaction falls under the same limit and is no way round it.
  expect(await town.ask(other, 'POST', `/v1/match/reactions/${second.id}/reply`, { text: 'And one more' })).toMatchObject({ status: 409, code: 'their_turn' });
  expect(await send('zoya')).toMatchObject({ newly_revealed: true });
});

test('two who don’t laugh at the same things share no squad', async () => {
  const [match] = (await today('joel')).suggestions;
  const other = ownerOf(match);
  await town.ask('joel', 'POST', `${DAY}/${match.id}/react`, { target_kind: 'prompt', target_ref: match.card.prompts[0].key, kind: 'laugh' });
  const [roast] = (await town.ask(other, 'GET', '/v1/match/inbox')).items;
  const { thread } = await town.ask(other, 'POST', `/v1/match/reactions/${roast.id}/reply`, { text: 'Ha.' });
  // One "no" is enough: joel gives no vote himself.
  await town.ask(other, 'POST', `/v1/match/threads/${thread}/vibe`, { value: 'no' });
  const [one, two] = FOLK.map(({ username }) => username).filter((username) => !['joel', other].includes(username));
  const optIn = (who: string) => town.ask(who, 'POST', '/v1/roast-squad/optin', { on: true });
  // These four are the only ones in this town who opted in, so a squad would have to hold both
  // joel and the one who said no. Even the fourth request gets none.
  for (const who of ['joel', other, one!, two!]) expect(await optIn(who)).toMatchObject({ opted_in: true, squad: null });
});

test('under-eighteens meet only each other, and whose age is unknown meets nobody', async () => {
  const young = FOLK.slice(20, 26).map(({ username }) => username);
  const year = new Date().getFullYear();
  // Born on the first of January, they are 15 on whatever day of the year this runs.
  for (const username of young) db.prepare('update people set birth_date = ? where username = ?').run(`${year - 15}-01-01`, username);
  db.prepare('update people set birth_date = null where username = ?').run(FOLK[30]!.username);
  const met = async (username: string) => (await today(username)).suggestions.map(ownerOf);
  const seen = await met(young[0]!);
  // Without this the next check would pass on an empty list.
  expect(seen.length).toBeGreaterThan(0);
  expect(seen.filter((username: string) => !young.includes(username))).toEqual([]);
  expect(await met(FOLK[30]!.username)).toEqual([]);
  // The same rule from the other side: somebody whose birth date was left alone meets neither the
  // young nor the one of unknown age.
  expect((await met(FOLK[31]!.username)).filter((username: string) => young.includes(username) || username === FOLK[30]!.username)).toEqual([]);
});

// Rows without a name use kabir's. In the Hindi row the name stays inside longer words, where a
// letter or vowel sign touches it, but goes after an emoji, whose last character is formally a
// mark too. The last row has a dot, a hyphen, brackets and a curly apostrophe that must match a
// straight one.
test.each([
  ['“surprise for kabir”. Kabir’s fault', '“surprise for •••”. •••’s fault'],
  ['A developer called Dev Rao', 'A developer called Dev Rao'],
  ['राज का राजा, सिराज और ❤️राज', '••• का राजा, सिराज और ❤️•••', 'kabir', 'राज'],
  ["Ask anne_marie.d, Anne-Marie or the whole D'Souza (clan)", 'Ask •••, ••• or the whole ••• •••', 'anne_marie.d', 'Anne-Marie D’Souza (clan)'],
])('one’s own name goes out of one’s jokes: %s', (text, shown, username = 'kabir', name = 'Kabir Shah') => expect(withoutNames(text, { username, display_name: name })).toBe(shown));
