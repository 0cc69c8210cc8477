/*
 * Drives a test server over HTTP as named users and reads back the newest notice it recorded, sent
 * or held. The tests share one server and run in order: preferences, friendships and the day's
 * count of notices carry over from one to the next. The laughs test, for example, counts on the
 * reply sent in the first test.
 */
import type { Notice } from './notices';
import { startTown, type TestServer } from './testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

/**
 * notify puts new entries at the front, so index 0 is the latest. Read it before the next action,
 * or that action's notice takes its place.
 */
const newest = async (): Promise<Notice> => (await (await fetch(`${town.url}/mails.json`)).json()).notices[0];
/**
 * Gives a minute of the day in India, 330 minutes ahead of UTC, moved by shift and wrapped at
 * midnight. At 01:30 there a shift of -60 gives 30, which is 00:30.
 */
const minuteInIndia = (shift: number) => (Math.floor(Date.now() / 60_000) + 330 + shift + 1440) % 1440;
/**
 * Without this the outcome would depend on the hour at which the tests run.
 */
const awake = { quietOn: false };
/** Anew, since the town's people have laughed at each other before. */
async function react(username: string, post: string) {
  // The first call makes sure there is a reaction to take away, so the last one counts as new
  // whatever was there before.
  for (const on of [true, false, true]) await town.ask(username, 'POST', `/v1/posts/${post}/react`, { type: 'savage', on });
}
const choose = (username: string, prefs: object) => town.ask(username, 'PUT', '/v1/push/prefs', { prefs });

test('what friends do reaches the phones that want to know', async () => {
  await Promise.all(['zoya', 'meher'].map((username) => choose(username, awake)));
  const { posts } = await town.ask('meher', 'GET', '/v1/users/zoya/posts');
  const post = posts[0].id;

  await react('meher', post);
  expect(await newest()).toMatchObject({
    to: 'zoya',
    held: null,
    message: { data: { cat: 'social', title: '@meher reacted to your post', link: `/post/${post}` }, android: { priority: 'NORMAL' } },
  });
  // Neither of the next two requests may add a notice: changing the kind of a reaction is not
  // news, and notify drops what people do to their own posts.
  const before = await newest();
  await town.ask('meher', 'POST', `/v1/posts/${post}/react`, { type: 'love', on: true });
  await town.ask('zoya', 'POST', `/v1/posts/${post}/react`, { type: 'love', on: true });
  expect(await newest()).toEqual(before);

  // Three words in capitals are more than the one that pushCopyIssues lets pass, so the notice
  // goes out with the neutral body instead of the quote.
  const { comment } = await town.ask('meher', 'POST', `/v1/posts/${post}/comments`, { content: 'YAAR KYA BAAT' });
  expect((await newest()).message.data).toMatchObject({ title: '@meher answered your post', body: 'Open Quipzy to see it.' });
  await town.ask('zoya', 'POST', `/v1/posts/${post}/comments`, { content: 'Sach hai', parentId: comment.id });
  // drawnFrom repeats the body as message and the group as threadIdentifier, next to the original
  // fields.
  const shown = { message: 'Sach hai', threadIdentifier: `post:${post}` };
  expect(await newest()).toMatchObject({ to: 'meher', message: { data: { title: '@zoya answered your reply', body: 'Sach hai', ...shown } } });
});

test('a phone stays silent at night, but not for friends who write, and not for ever', async () => {
  // The window reaches an hour to either side of now, and may run across midnight.
  await choose('zoya', { quietOn: true, quietStart: minuteInIndia(-60), quietEnd: minuteInIndia(60) });
  const { posts } = await town.ask('meher', 'GET', '/v1/users/zoya/posts');
  await react('meher', posts[1].id);
  const waiting = await newest();
  expect(waiting).toMatchObject({ to: 'zoya', held: 'quiet' });
  // The retry falls on a whole minute. At 10:00:30 with a window ending at 11:00 it is 59.5
  // minutes away; the lower bound of 58 leaves room for a minute that turns between the requests.
  const minutes = (Date.parse(waiting.retryAt!) - Date.now()) / 60_000;
  expect(minutes).toBeGreaterThan(58);
  expect(minutes).toBeLessThanOrEqual(60);

  const zoya = (await town.ask('zoya', 'GET', '/v1/me')).me.id;
  // Sent in the same quiet window, yet not held, because direct messages are exempt from it. The
  // preview hides a text that looks like a one-time code.
  await town.ask('meher', 'POST', `/v1/dm/${zoya}`, { content: 'OTP 482913' });
  expect(await newest()).toMatchObject({ to: 'zoya', held: null, message: { data: { title: '@meher', body: 'New message' } } });

  // By the time she wakes up, nobody plays there any more.
  const { code } = await town.ask('meher', 'POST', '/v1/guess/rooms', { packId: 'college' });
  await town.ask('meher', 'POST', '/v1/invites', { game: 'guess', code, to: [zoya] });
  // The invite lives for 1800 seconds, 30 minutes, while the window has about 60 left, so deliver
  // plans no second try.
  expect(await newest()).toMatchObject({ held: 'quiet', retryAt: null, message: { data: { cat: 'invite' }, android: { ttl: '1800s' } } });

  // An opt-out is checked before quiet hours and their exemptions, so it holds back direct
  // messages too.
  await choose('zoya', { ...awake, cats: { dm: false } });
  await town.ask('meher', 'POST', `/v1/dm/${zoya}`, { content: 'Uthi?' });
  expect(await newest()).toMatchObject({ held: 'opted_out' });
  // The reaction from the start of this test still waits: new preferences don't release it, since
  // deliver decides again only when its timer fires.
  expect(await (await fetch(`${town.url}/mails`)).text()).toContain('Held back: quiet hours, until ');
});

test('enough laughs for one day', async () => {
  await choose('meher', awake);
  const { posts } = await town.ask('zoya', 'GET', '/v1/users/meher/posts');
  const held: (string | null)[] = [];
  // Only notices that went out count towards the cap. The earlier reply and eleven of these make
  // twelve, and the last three are refused.
  for (let i = 0; i < 14; i++) {
    await town.ask('zoya', 'POST', `/v1/posts/${posts[0].id}/comments`, { content: `Ha ${i}` });
    held.push((await newest()).held);
  }
  // One reply reached her before.
  expect(held).toEqual([...Array(11).fill(null), ...Array(3).fill('cap')]);
});

test('somebody says hi, and somebody says yes', async () => {
  const ids = Object.fromEntries(await Promise.all(['joel', 'zoya'].map(async (name) => [name, (await town.ask(name, 'GET', '/v1/me')).me.id])));
  await Promise.all(['joel', 'zoya'].map((username) => choose(username, awake)));
  // Ends any friendship or request between the two first, so that the next call is a new request.
  await town.ask('joel', 'DELETE', `/v1/friends/${ids.zoya}`);
  await town.ask('joel', 'POST', `/v1/friends/${ids.zoya}`);
  expect(await newest()).toMatchObject({ to: 'zoya', message: { data: { body: '@joel wants to be friends.', link: '/requests' } } });
  await town.ask('zoya', 'POST', `/v1/friends/${ids.joel}/accept`);
  expect(await newest()).toMatchObject({ to: 'joel', message: { data: { title: '@zoya said yes' } } });
  expect(town.complaints).toEqual([]);
});

test('a long reply is quoted from its beginning, and any name can be told and opened', async () => {
  await town.ask('joel', 'PATCH', '/v1/me', { username: 'oh..joel.in' });
  const { posts } = await town.ask('zoya', 'GET', '/v1/users/zoya/posts');
  await town.ask('joel', 'POST', `/v1/posts/${posts[0].id}/comments`, { content: 'ha '.repeat(100) });
  expect(await newest()).toMatchObject({ held: null, message: { data: { title: '@oh..joel.in answered your post', body: expect.stringMatching(/^(ha ?)+…$/) } } });

  const joel = (await town.ask('joel', 'GET', '/v1/me')).me.id;
  const zoya = (await town.ask('zoya', 'GET', '/v1/me')).me.id;
  await town.ask('zoya', 'DELETE', `/v1/friends/${joel}`);
  await town.ask('zoya', 'POST', `/v1/friends/${joel}`);
  await town.ask('joel', 'POST', `/v1/friends/${zoya}/accept`);
  expect(await newest()).toMatchObject({ to: 'zoya', held: null, message: { data: { link: '/u/oh%2E%2Ejoel%2Ein' } } });
});

test('updates on WhatsApp need a number of India and consent', async () => {
  const ask = (method: string, body?: object) => town.ask('zoya', method, '/v1/whatsapp/opt-in', body);
  // A valid number without consent is refused, and so is consent with a number that is too short.
  expect(await ask('POST', { phone: '9876543210' })).toMatchObject({ status: 400 });
  expect(await ask('POST', { phone: '12345', consent: true })).toMatchObject({ status: 400, error: 'Enter a 10-digit Indian mobile number.' });
  // The leading zero and the space are dropped, and the number comes back with the country code.
  await ask('POST', { phone: '098765 43210', consent: true });
  expect(await ask('GET')).toMatchObject({ optedIn: true, phone: '+91 98765 43210', available: true });
  expect(await ask('DELETE')).toMatchObject({ optedIn: false, phone: null });
});
