/*
 * Tests the Buzz pages through the phone's own client code against a running test town. One town
 * serves the whole run: zoya's phone calls BuzzApi and ZereZaz, while others such as riya and tara
 * send plain requests through town.ask. Posts, follows and blocks stay in place from one test to
 * the next, so a new test must reckon with what earlier ones left behind.
 */
import type { BuzzApi as Buzz } from '@/buzz/BuzzApi';
import type { BuzzCardData } from '@/buzz/buzzRecords';
import type { ZereZaz as Adda } from '@/buzz/ZereZaz';
import { phoneOf, startTown, type TestServer } from '../../testing';

let town: TestServer;
let BuzzApi: typeof Buzz;
let ZereZaz: typeof Adda;
beforeAll(async () => {
  town = await startTown();
  // The modules are loaded inside the callback, after the town has started; the imports at the top
  // bring in types and run nothing.
  ({ BuzzApi, ZereZaz } = await phoneOf(town, 'zoya', async () => ({
    ...(await import('@/buzz/BuzzApi')),
    ...(await import('@/buzz/ZereZaz')),
  })));
});
afterAll(() => town.close());
// A complaint of the town fails the test it came up in, even if the test's own expectations held.
afterEach(() => expect(town.complaints).toEqual([]));

test('colleges by name, code or city', async () => {
  const names = async (q: string, city: string | null = null) => (await ZereZaz.colleges(q, city)).items.map(({ short_code }) => short_code);
  expect((await names('')).length).toBeGreaterThan(15);
  expect(await names('cbit')).toEqual(['CBIT']);
  expect((await names('college pune')).sort()).toEqual(['MTE', 'SCP']);
  expect(await names('institute', 'Hyderabad')).toHaveLength(2);
  // Percent sign and underscore are wildcards in SQL's `like`. Typed by a person they must not
  // match every college.
  expect(await names('100% _')).toEqual([]);
  expect(await names('?')).toEqual([]);
  expect(await names('C.B.I.T., Hyderabad')).toEqual(['CBIT']);
  // The former name of a city finds the same colleges, in the same order, as filtering by its
  // present name.
  expect(await names('bangalore')).toEqual(await names('', 'Bengaluru'));
});

test('pages for what somebody likes, each once, and following them', async () => {
  const groups = await BuzzApi.interestSuggest(['hostel', 'cricket'], 'sahyadri-college');
  // The college's city leads because its group is put in front of the chosen topics. Two topics
  // and a college make three groups, so the general one is not added.
  expect(groups.map(({ label }) => label)).toEqual(['More from Pune', 'Hostel life', 'Cricket']);
  const slugs = groups.flatMap(({ items }) => items.map(({ slug }) => slug));
  // A page can fit several groups, yet it may turn up in one alone.
  expect(new Set(slugs).size).toBe(slugs.length);
  // With neither topics nor college, the group of what everybody is on remains.
  expect((await BuzzApi.interestSuggest([], null)).length).toBe(1);

  const [page] = groups[1]!.items;
  // Unfollowing first gives a known start whether or not zoya followed the page. The second follow
  // below must leave the count at one more, not two.
  const before = await BuzzApi.follow(page!.slug, false);
  const followed = { following: true, followers: before.followers + 1 };
  expect(await BuzzApi.follow(page!.slug, true)).toEqual(followed);
  expect(await BuzzApi.follow(page!.slug, true)).toEqual(followed);
  await expect(BuzzApi.follow('no-such-page', true)).rejects.toMatchObject({ status: 404 });
});

test('posts carry the page that they are about, and the page counts them', async () => {
  const { sections } = await BuzzApi.home('trending');
  const [trending] = sections;
  expect(trending).toMatchObject({ kind: 'trending', source: 'trending' });
  const [first] = trending!.items as BuzzCardData[];
  expect(first).toMatchObject({ rank: 1, latest: { username: expect.any(String) } });
  const { latest, entity, top_roasters } = await BuzzApi.entity(first!.slug);
  expect(latest.posts[0]!.entities[0]).toMatchObject({ slug: first!.slug, source: 'pick' });
  expect([entity.conversations, top_roasters[0]!.roasts > 0]).toEqual([first!.conversations, true]);
  await expect(BuzzApi.entity('no-such-page')).rejects.toMatchObject({ status: 404 });
});

test('hashtags trend by the posts that one may read', async () => {
  // Hashtags are ranked by their number of posts, so twelve posts are there to lift this one to
  // the top.
  for (let packet = 1; packet <= 12; packet += 1) await town.ask('riya', 'POST', '/v1/posts', { type: 'text', content: `Packet ${packet} #halfair` });
  // The block hides riya's posts from tara, so the tag must go from her list while kabir still
  // sees it first.
  await town.ask('tara', 'POST', '/v1/users/riya/block');
  const trending = async (who: string) =>
    (await town.ask(who, 'GET', '/v1/buzz/home')).sections.find(({ kind }: any) => kind === 'trending_hashtags').items.map(({ tag }: any) => tag);
  expect((await trending('kabir'))[0]).toBe('halfair');
  expect(await trending('tara')).not.toContain('halfair');
});

test('finding by typing, and pages that a text names', async () => {
  const found = await BuzzApi.search('chai');
  expect(found.buzz[0]).toMatchObject({ name: 'Cutting Chai', insert: '@Cutting Chai' });
  for (const typed of ['briyani', 'Biryani!!']) expect((await BuzzApi.search(typed)).buzz.map(({ name }) => name)).toEqual(['Biryani']);
  expect(found.posts.every(({ content }) => /chai/i.test(content!))).toBe(true);
  await town.ask('riya', 'POST', '/v1/posts', { type: 'text', content: 'Maggi tastes best in a hostel corridor' });
  // The words stand in another order than in the post and with two spaces between them, and must
  // still find it.
  expect((await BuzzApi.search('hostel  maggi', true)).posts.map(({ username }) => username)).toEqual(['riya']);
  expect((await BuzzApi.search('@kab', true)).people.map(({ username, friend }) => [username, friend])).toEqual([['kabir', true]]);
  const { candidates } = await BuzzApi.detect('My biryani met Gravity Garu');
  // The text names biryani first, so this order is not that of the words in the text.
  expect(candidates.map(({ entity }) => entity.name)).toEqual(['Gravity Garu', 'Biryani']);
  // Ids handed in are those already picked, and they are not offered again.
  expect((await BuzzApi.detect('biryani', [candidates[1]!.entity.id])).candidates).toEqual([]);
});

test('a page and its group lead to each other', async () => {
  const { entity } = await BuzzApi.entity('cutting-chai');
  expect(entity.linked_channel).toMatchObject({ name: 'tapri parliament', type: 'chat' });
  expect(await BuzzApi.fromChannel(entity.linked_channel!.id)).toEqual({ slug: 'cutting-chai', name: 'Cutting Chai' });
  // An unknown group gets nulls as an answer, not a 404 as an unknown page does.
  expect(await BuzzApi.fromChannel('no-such-group')).toEqual({ slug: null, name: null });
});
