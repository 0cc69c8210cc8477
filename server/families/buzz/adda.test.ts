import type { BuzzLiveApi as Lives } from '@/buzz/live/BuzzLiveApi';
import type { ZereZaz as Adda } from '@/buzz/ZereZaz';
import { phoneOf, startTown, type TestServer } from '../../testing';

const COLLEGE = 'sahyadri-college';
const QUIET = 'poha-nagar-institute';
// Eight in the evening in India.
const EVENING = Date.parse('2026-03-05T14:30:00Z');

interface Phone {
  ZereZaz: typeof Adda;
  BuzzLiveApi: typeof Lives;
}

let town: TestServer;
let zoya: Phone;
let arjun: Phone;
beforeAll(async () => {
  jest.useFakeTimers({ now: EVENING, doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'queueMicrotask', 'performance'] });
  town = await startTown();
  const open = (name: string) => phoneOf(town, name, async () => ({ ...(await import('@/buzz/ZereZaz')), ...(await import('@/buzz/live/BuzzLiveApi')) }));
  [zoya, arjun] = [await open('zoya'), await open('arjun')];
});
afterAll(async () => {
  jest.useRealTimers();
  await town.close();
});
afterEach(() => expect(town.complaints).toEqual([]));

test('joining a tribe shows to everybody, and leaving it does', async () => {
  const before = (await arjun.ZereZaz.header(QUIET)).tribe.total;
  await arjun.ZereZaz.joinTribe(QUIET, 'CSE', 2027);
  expect(await arjun.ZereZaz.header(QUIET)).toMatchObject({ tribe: { mine: { label: "CSE '27" } }, streak: { streak: 1 } });
  expect((await zoya.ZereZaz.header(QUIET)).tribe.total).toBe(before + 1);
  expect((await zoya.ZereZaz.colleges('PNI', null)).items[0]).toMatchObject({ tribe_total: before + 1, is_live: false });
  await arjun.ZereZaz.leaveTribe(QUIET);
  expect((await zoya.ZereZaz.header(QUIET)).tribe.total).toBe(before);
  await expect(arjun.ZereZaz.joinTribe('biryani', 'CSE', null)).rejects.toMatchObject({ status: 400 });
  await expect(arjun.ZereZaz.joinTribe(QUIET, 'Wizardry', null)).rejects.toMatchObject({ status: 400 });
});

test('a take without a name: nobody learns whose it is, everybody votes once', async () => {
  await zoya.ZereZaz.tea(QUIET, 'The poha has a better attendance than us');
  const takeOf = async ({ ZereZaz }: Phone) => (await ZereZaz.forYouPosts(QUIET)).items.find(({ content }) => content?.startsWith('The poha'));
  const take = (await takeOf(arjun))!;
  expect(take).toMatchObject({ anonymous: true, user_id: '', username: 'Anonymous', avatar_url: null, vote: { up: 0, down: 0, my_vote: 0 } });
  expect(JSON.stringify(await town.ask('arjun', 'GET', `/v1/posts/${take.id}`))).not.toMatch(/zoya/i);
  expect(await town.ask('arjun', 'POST', `/v1/posts/${take.id}/reroast`)).toMatchObject({ code: 'nameless' });
  for (const value of [1, 1, -1] as const) await arjun.ZereZaz.vote(take.id, value);
  await zoya.ZereZaz.vote(take.id, 1);
  expect((await takeOf(arjun))!.vote).toEqual({ up: 1, down: 1, my_vote: -1 });

  await zoya.ZereZaz.tea(QUIET, 'Rohan sir hums in the viva');
  const held = async ({ ZereZaz }: Phone) => (await ZereZaz.forYou(QUIET)).items.filter(({ content }) => content?.includes('Rohan')).map(({ status }) => status);
  expect([await held(zoya), await held(arjun)]).toEqual([['pending_review'], []]);
});

test('polls: one vote each, and predictions that come true', async () => {
  const polls = await arjun.ZereZaz.polls(COLLEGE);
  expect(polls[0]).toMatchObject({ template: true, my_vote: null, closed: false });
  const open = polls.find(({ kind, closed }) => kind === 'prediction' && !closed)!;
  expect(open.correct_index).toBeNull();
  expect(polls.find(({ closed }) => closed)!.correct_index).toBe(2);
  await arjun.ZereZaz.votePoll(open.id, 1);
  await expect(arjun.ZereZaz.votePoll(open.id, 0)).rejects.toMatchObject({ code: 'voted' });
  const now = async ({ ZereZaz }: Phone) => (await ZereZaz.polls(COLLEGE)).find(({ id }) => id === open.id)!;
  expect([await now(zoya), await now(arjun)]).toMatchObject([{ total: open.total + 1, my_vote: null }, { my_vote: 1 }]);

  const closes_at = new Date(Date.now() + 15 * 60_000).toISOString();
  const poll = { question: 'Is it Friday yet?', options: ['Yes', 'No'], kind: 'opinion' as const, closes_at };
  await expect(arjun.ZereZaz.createPoll(COLLEGE, poll)).rejects.toMatchObject({ code: 'no_tribe' });
  await arjun.ZereZaz.joinTribe(COLLEGE, 'Law', null);
  await arjun.ZereZaz.createPoll(COLLEGE, poll);
  await arjun.ZereZaz.createPoll(COLLEGE, { ...poll, closes_at: new Date(Date.now() + 7 * 86_400_000 + 45_000).toISOString() });
  expect((await zoya.ZereZaz.polls(COLLEGE)).map(({ question }) => question)).toContain(poll.question);

  jest.setSystemTime(EVENING + 51 * 3_600_000);
  expect(await now(arjun)).toMatchObject({ closed: true, correct_index: 1, my_correct: true });
  jest.setSystemTime(EVENING);
});

test('karma puts people on the board of the week', async () => {
  const { items, me, battle } = await arjun.ZereZaz.fans(COLLEGE, 'college');
  expect(items.length).toBeGreaterThan(5);
  expect(items.map(({ karma }) => karma)).toEqual(items.map(({ karma }) => karma).toSorted((a, b) => b - a));
  expect(me).toMatchObject({ karma: items.find(({ username }) => username === 'arjun')!.karma });
  expect(battle).toMatchObject({ a: { name: 'Sahyadri College' } });
  const law = await arjun.ZereZaz.fans(COLLEGE, 'department');
  expect(law.items.every(({ tribe }) => tribe?.startsWith('Law'))).toBe(true);
});

test('going live opens the chat of a page to everybody, until the crew ends it', async () => {
  const page = 'biryani';
  expect(await arjun.BuzzLiveApi.state(COLLEGE)).toMatchObject({ can_go_live: false, can_create_event: false, is_live: true, my_upcoming: [] });
  expect((await zoya.BuzzLiveApi.state(COLLEGE)).events.map(({ visibility, mode }) => [visibility, mode])).toEqual([['live', 'hybrid'], ['upcoming', 'offline']]);
  await expect(arjun.BuzzLiveApi.start(COLLEGE, { kind: 'event', title: 'Let me in' })).rejects.toMatchObject({ status: 403 });
  await expect(arjun.ZereZaz.sendLive(page, 'Anybody?')).rejects.toMatchObject({ code: 'not_live' });

  const { id } = await zoya.BuzzLiveApi.start(COLLEGE, { kind: 'event', title: 'Fest, from the back row' });
  await expect(zoya.BuzzLiveApi.start(COLLEGE, { kind: 'event', title: 'And again' })).rejects.toMatchObject({ code: 'live_already' });
  expect((await arjun.BuzzLiveApi.state(COLLEGE)).session).toMatchObject({ id, listeners: 2, host: { username: 'zoya', role: 'captain' } });
  await arjun.ZereZaz.sendLive(COLLEGE, 'Louder');
  expect((await zoya.ZereZaz.live(COLLEGE)).messages.at(-1)).toMatchObject({ username: 'arjun', text: 'Louder' });
  await expect(arjun.BuzzLiveApi.end(id)).rejects.toMatchObject({ status: 403 });
  await zoya.BuzzLiveApi.end(id);
  expect((await arjun.BuzzLiveApi.state(COLLEGE)).session).toBeNull();

  const plan = { title: 'Mess menu reading', city: 'Pune', venueName: 'Mess', startsAt: new Date(Date.now() + 86_400_000).toISOString(), mode: 'offline' as const };
  expect((await zoya.BuzzLiveApi.createEvent(COLLEGE, plan)).message).toMatch(/page/);
  const { my_upcoming } = await zoya.BuzzLiveApi.state(COLLEGE);
  expect(my_upcoming).toMatchObject([{ title: plan.title, status: 'approved' }]);
  await town.ask('zoya', 'POST', `/v1/events/${my_upcoming[0]!.id}/cancel`, { reason: 'Weather' });
  expect((await zoya.BuzzLiveApi.state(COLLEGE)).my_upcoming).toEqual([]);
  await expect(arjun.BuzzLiveApi.createEvent(COLLEGE, plan)).rejects.toMatchObject({ status: 403 });
});
