/*
 * Runs one town server for all the tests here and talks to it by plain requests and through the
 * BuzzApi client. The tests share the town's data, so what one creates is still there for the
 * next. Waiting for moderators is replaced by moving the mocked clock forward. After each test the
 * clock is restored and the server must have no complaints.
 */
import type { BuzzApi as Buzz } from '@/buzz/BuzzApi';
import { phoneOf, startTown, type TestServer } from '../../testing';

let town: TestServer;
let BuzzApi: typeof Buzz;
beforeAll(async () => {
  town = await startTown();
  // The client is loaded inside phoneOf once the town is up. The type import above loads nothing
  // at run time.
  ({ BuzzApi } = await phoneOf(town, 'kabir', () => import('@/buzz/BuzzApi')));
});
afterAll(() => town.close());
afterEach(() => {
  jest.restoreAllMocks();
  expect(town.complaints).toEqual([]);
});

/**
 * Grows over the whole run and is not reset between tests: the first jump is 300000 ms, the second
 * 600000 ms. The second test thus lands later than anything the first one dated.
 */
let ahead = 0;
/** The moderators have looked at everything by then. */
const later = () => {
  ahead += 300_000;
  // The sum is worked out once, so the clock stands still until restoreAllMocks.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ahead);
};

const asked = { name: 'Greenfield College of Law', city: 'pune', state: 'Maharashtra', kind: 'law', short_code: 'GCL2', confirm: false };
const request = (change: object = {}) => town.ask('kabir', 'POST', '/v1/buzz/colleges/requests', { ...asked, ...change });
const own = async () => (await town.ask('kabir', 'GET', '/v1/buzz/colleges/requests/mine')).items;

test('a missing college is asked for, checked, and then has a page', async () => {
  expect(await request({ name: 'Sahyadri College' })).toMatchObject({ status: 409, code: 'exists' });
  expect(await request({ name: 'Sahyadri Ridge College' })).toMatchObject({ status: 409, code: 'similar' });
  expect(await request({ city: '' })).toMatchObject({ status: 400, error: 'Enter the city' });
  expect(await request({ confirm: true })).toEqual({ status: 200 });
  expect(await request({ confirm: true })).toMatchObject({ status: 409, code: 'asked' });
  expect(await own()).toMatchObject([{ name: 'Greenfield College of Law', city: 'Pune', status: 'pending', entity_slug: null }]);
  later();
  // No step approves the request by hand: asking for the list settles what is due before it
  // answers.
  expect(await own()).toMatchObject([{ status: 'approved', entity_name: 'Greenfield College of Law' }]);
  const { items } = await town.ask('zoya', 'GET', '/v1/buzz/colleges?q=gcl2');
  expect(items).toMatchObject([{ slug: 'greenfield-college-of-law', city: 'Pune' }]);
});

test('a new page waits for a moderator, the next one of its maker does not', async () => {
  const page = { type: 'food', emoji: '🍛', description: null, region: 'Madurai' };
  const open = (name: string) => BuzzApi.create({ ...page, name });
  expect(await open('Biryani')).toMatchObject({ status: 'exists', entity: { slug: 'biryani' } });
  expect(await open('மதுரை ஜிகர்தண்டா')).toMatchObject({ status: 'pending' });
  await expect(open('மதுரை ஜிகர்தண்டா')).rejects.toMatchObject({ code: 'in_review' });
  await expect(open('Gandu')).rejects.toMatchObject({ status: 400 });
  expect((await BuzzApi.mine()).items).toMatchObject([{ status: 'pending' }]);
  later();
  const [mine] = (await BuzzApi.mine()).items;
  // The Tamil name ends up with a slug made of the type and eight hex digits, so only its pattern
  // can be tested.
  expect(mine).toMatchObject({ status: 'active', slug: expect.stringMatching(/^food-[0-9a-f]{8}$/) });
  expect((await BuzzApi.entity(mine!.slug)).entity.region).toBe('Madurai');

  expect(await open('Jigarthanda')).toMatchObject({ status: 'active' });
  expect((await open('Kothu Parotta')).status).toBe('active');
  // Three pages were opened by now. Biryani, which existed, and the refused attempts do not count
  // towards the limit.
  await expect(open('Filter Coffee')).rejects.toMatchObject({ code: 'rate_limited', message: "You've created 3 today. Try again tomorrow." });
});

test('roasts about pages: one of the day, those of friends, and all', async () => {
  const day = await BuzzApi.roasts('day');
  expect([day.items.length, day.next]).toEqual([1, null]);
  const { items, next } = await BuzzApi.roasts();
  const more = await BuzzApi.roasts(null, next);
  expect(items.every(({ buzz }) => buzz)).toBe(true);
  expect(more.items[0]!.post.created_at < items.at(-1)!.post.created_at).toBe(true);
  const friends = await BuzzApi.roasts('friends');
  expect(friends.items.every(({ post }) => post.username !== 'kabir')).toBe(true);
});
