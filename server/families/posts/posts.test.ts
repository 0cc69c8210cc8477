/*
 * Exercises posts, feeds, replies, polls and nameless takes over HTTP, as several named people,
 * against one server that all the tests share. What a test writes stays there for the later ones,
 * so tests look for their own post by id or text, compare with a count taken beforehand, and lift
 * their blocks and mutes again. `write` and `feedOf` shorten the two commonest requests. After
 * each test the server's list of complaints must be empty too.
 */
import sharp from 'sharp';
import { startTown, type TestServer } from '../../testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());
// A test whose own expectations hold still fails here if the server has gathered a complaint
// meanwhile.
afterEach(() => expect(town.complaints).toEqual([]));

const COLLEGE = 'sahyadri-college';
/**
 * `body` is spread last, so it can replace the type and the text, and `{}` gives a plain text
 * post. Only the post is returned; tests that expect a refusal call `town.ask` themselves to see
 * the status.
 */
const write = async (who: string, body: object) => (await town.ask(who, 'POST', '/v1/posts', { type: 'text', content: 'Kal pakka', ...body })).post;
const feedOf = async (who: string, query = '') => (await town.ask(who, 'GET', `/v1/feed?${query}`)).posts;

test('a new post tops the feeds, and both people see the same counts of its reactions', async () => {
  const { id } = await write('zoya', { content: 'Chair mil gayi #room214' });
  expect((await feedOf('kabir'))[0]).toMatchObject({ id, username: 'zoya', content: 'Chair mil gayi #room214' });
  // The tag was written as #room214 and is asked for as Room214: case must not matter.
  expect((await feedOf('kabir', 'hashtag=Room214'))[0].id).toBe(id);
  // Neither the fragment of a link nor a number alone counts as a hashtag, so both searches stay
  // empty.
  await write('zoya', { content: 'Read https://example.com/rooms#linked and #2026' });
  expect([await feedOf('kabir', 'hashtag=linked'), await feedOf('kabir', 'hashtag=2026')]).toEqual([[], []]);

  // Love goes on, save joins it, then laugh replaces love but leaves save, because only the public
  // kinds push each other out.
  await town.ask('kabir', 'POST', `/v1/posts/${id}/react`, { type: 'love', on: true });
  await town.ask('kabir', 'POST', `/v1/posts/${id}/react`, { type: 'save', on: true });
  const changed = await town.ask('kabir', 'POST', `/v1/posts/${id}/react`, { type: 'laugh', on: true });
  expect(changed).toMatchObject({ reactions: { laugh: 1, save: 1 }, mine: ['laugh', 'save'] });
  // `toMatchObject` overlooks additional keys, so the absence of love needs a line of its own.
  expect(changed.reactions.love).toBeUndefined();
  expect((await town.ask('kabir', 'GET', '/v1/me/saved')).posts.map((post: any) => post.id)).toEqual([id]);

  // The laugh count is the same for everyone, while `mine` belongs to whoever asks: zoya hasn't
  // reacted and gets an empty list.
  const seen = (await town.ask('zoya', 'GET', `/v1/posts/${id}`)).post;
  expect(seen).toMatchObject({ reactions: { laugh: 1 }, mine: [], reactors_preview: [{ username: 'kabir' }] });
  const { users, counts } = await town.ask('zoya', 'GET', `/v1/posts/${id}/reactions?`);
  expect(users).toMatchObject([{ username: 'kabir', type: 'laugh', friend: true, me: false }]);
  // kabir has two reactions on the post, but `all` is 1: a save isn't counted among the public
  // ones.
  expect(counts).toMatchObject({ all: 1, laugh: 1, love: 0 });
});

test('a post or a reply whose answer got lost is there once, however often it is sent', async () => {
  // The reply below goes out with the same key as the post and must still be stored, so the key
  // alone doesn't make two requests the same.
  const headers = { authorization: `Bearer ${await town.tokenOf('zoya')}`, 'x-idempotency-key': 'once' };
  const twice = async (path: string, body: object) => {
    const send = async () => (await fetch(town.url + path, { method: 'POST', headers, body: JSON.stringify(body) })).json();
    // Both requests leave together, so the second can arrive before the first is answered. It must
    // still get the same body, with the same id.
    const [first, second] = await Promise.all([send(), send()]);
    expect(second).toEqual(first);
    return first;
  };
  const { post } = await twice('/v1/posts', { type: 'text', content: 'Only once, please' });
  expect((await feedOf('kabir')).filter(({ content }: any) => content === 'Only once, please')).toHaveLength(1);
  await twice(`/v1/posts/${post.id}/comments`, { content: 'Same here' });
  expect((await town.ask('kabir', 'GET', `/v1/posts/${post.id}/comments?`)).comments).toHaveLength(1);
});

test('a post and its replies name their Buzz pages; a take without a name reaches no feed', async () => {
  const [page] = (await town.ask('zoya', 'GET', '/v1/buzz/interest-suggest?topics=food')).groups[0].items;
  // The id is sent in capitals and has to come back as the page's own id.
  const { id, entities } = await write('zoya', { entities: [page.id.toUpperCase()] });
  expect(entities).toMatchObject([{ id: page.id, slug: page.slug, name: page.name }]);
  const { comment } = await town.ask('kabir', 'POST', `/v1/posts/${id}/comments`, { content: `@${page.name} it is`, entities: [page.id] });
  expect(comment.entities).toMatchObject([{ id: page.id, slug: page.slug }]);

  const tea = async (slug: string, text = 'Samosas were cold') => (await town.ask('zoya', 'POST', `/v1/buzz/e/${slug}/tea`, { text, type: 'roast' })).status;
  // `Promise.all` keeps the order of the calls: a good take is 201, one of 282 characters 400, one
  // on a food page 403, and one on an unknown page 404.
  expect(await Promise.all([tea(COLLEGE), tea(COLLEGE, 'ha'.repeat(141)), tea(page.slug), tea('no-such-page')])).toEqual([201, 400, 403, 404]);
  // The accepted take is newer than the post. With the post still on top, the take has stayed out
  // even of its writer's feed.
  expect((await feedOf('zoya'))[0].id).toBe(id);
});

test('a take without a name that comes to name somebody waits for a moderator, also when an edit does it', async () => {
  // Both the first wording and the edited one contain "ladle", so the same filter follows the take
  // through the edit.
  const said = async (who: string) => (await town.ask(who, 'GET', `/v1/buzz/e/${COLLEGE}/for-you`)).posts.filter(({ content }: any) => /ladle/.test(content));
  await town.ask('zoya', 'POST', `/v1/buzz/e/${COLLEGE}/tea`, { text: 'Somebody stole the ladle' });
  const [take] = await said('kabir');
  await town.ask('zoya', 'PATCH', `/v1/posts/${take.id}`, { content: 'Prof Sharma stole the ladle #caught' });
  // After the edit the take is gone for kabir, while its writer still sees it, marked as waiting.
  expect([await said('kabir'), await said('zoya')]).toEqual([[], [expect.objectContaining({ status: 'pending_review' })]]);
  // The edit also added #caught, and a waiting take's hashtag isn't suggested, not even to the
  // writer.
  expect((await town.ask('zoya', 'GET', '/v1/tags?q=caught')).tags).toEqual([]);
});

test('whoever has blocked somebody is not among the reactions that they see, and nobody counts replies that they can’t see', async () => {
  const { id } = await write('zoya', {});
  await town.ask('riya', 'POST', `/v1/posts/${id}/react`, { type: 'laugh', on: true });
  // Gives two lengths as tara sees them, of the full list of reactions and of the preview on the
  // post, since both have to leave out the same people.
  const names = async () => [(await town.ask('tara', 'GET', `/v1/posts/${id}/reactions`)).users, (await town.ask('tara', 'GET', `/v1/posts/${id}`)).post.reactors_preview].map((list) => list.length);
  expect(await names()).toEqual([1, 1]);
  await town.ask('riya', 'POST', '/v1/users/tara/block');
  expect(await names()).toEqual([0, 0]);
  const { id: post } = await write('zoya', {});
  const { id: parentId } = (await town.ask('tara', 'POST', `/v1/posts/${post}/comments`, { content: 'Objection' })).comment;
  await town.ask('zoya', 'POST', `/v1/posts/${post}/comments`, { content: 'Overruled', parentId });
  const repliesFor = async (who: string) => (await town.ask(who, 'GET', `/v1/posts/${post}`)).post.comment_count;
  // riya has blocked tara, so tara's reply is hidden from riya, and zoya's answer beneath it goes
  // uncounted as well: 0 for riya, 2 for kabir.
  expect([await repliesFor('riya'), await repliesFor('kabir')]).toEqual([0, 2]);
  // Later tests use riya and tara again and need them unblocked.
  await town.ask('riya', 'DELETE', '/v1/users/tara/block');
});

test('the pages of a feed follow each other without a gap or a repeat, to the last post', async () => {
  const ids: string[] = [];
  // An empty `before` asks for the first page, and the first empty page ends the loop.
  for (let before = ''; ; ) {
    const posts = await feedOf('tara', `before=${encodeURIComponent(before)}`);
    if (!posts.length) break;
    ids.push(...posts.map((post: any) => post.id));
    // The last post of a page sets where the next begins: by its feed_at if it has one, otherwise
    // by its creation.
    before = posts.at(-1).feed_at ?? posts.at(-1).created_at;
  }
  // A post that came twice would make the set smaller than the list; the lower bound of 500
  // catches a walk that ends too soon.
  expect(new Set(ids).size).toBe(ids.length);
  expect(ids.length).toBeGreaterThanOrEqual(500);
});

test("a friend's reroast lifts a post for friends; one's own post can't be lifted", async () => {
  // This post exists from the start, so its author is asked for. The reroaster must be somebody
  // else, because lifting one's own post is refused.
  const old = '00000000-0000-4000-8000-000000000400';
  const author = (await town.ask('arjun', 'GET', `/v1/posts/${old}`)).post.username;
  const reroaster = author === 'meher' ? 'kabir' : 'meher';
  expect(await town.ask(reroaster, 'POST', `/v1/posts/${old}/reroast`)).toMatchObject({ reroasted: true });
  expect((await feedOf('arjun'))[0]).toMatchObject({ id: old, reroast_by: { username: reroaster } });
  expect(await town.ask(author, 'POST', `/v1/posts/${old}/reroast`)).toMatchObject({ status: 403, code: 'own' });
  const { id: muted } = (await town.ask('arjun', 'GET', `/v1/users/${reroaster}`)).profile;
  await town.ask('arjun', 'POST', `/v1/users/${muted}/mute`);
  // Muting the reroaster takes the lift away, and unmuting gives it back without a second reroast,
  // so the feed works it out at each reading.
  expect((await feedOf('arjun'))[0].id).not.toBe(old);
  await town.ask('arjun', 'DELETE', `/v1/users/${muted}/mute`);
  expect((await feedOf('arjun'))[0].id).toBe(old);
  await town.ask(reroaster, 'DELETE', `/v1/posts/${old}/reroast`);
  expect((await feedOf('arjun'))[0].id).not.toBe(old);
});

test('a poll takes one vote each', async () => {
  const { id } = await write('zoya', { type: 'poll', content: 'Chai?', pollOptions: ['Haan', 'Haan haan'] });
  // Options are numbered from 0, so a vote for 1 gives the counts [0, 1].
  expect((await town.ask('kabir', 'POST', `/v1/posts/${id}/vote`, { option: 1 })).poll).toMatchObject({ counts: [0, 1], mine: 1, closed: false });
  // A second vote is refused even for another option, and the first one stays as it was.
  expect(await town.ask('kabir', 'POST', `/v1/posts/${id}/vote`, { option: 0 })).toMatchObject({ status: 409, code: 'voted' });
  expect((await town.ask('zoya', 'GET', `/v1/posts/${id}`)).post.poll).toMatchObject({ counts: [0, 1], mine: null });
  // "Haan" and "haan " differ only in case and a space at the end, which makes them the same
  // option, and the poll is refused.
  expect(await town.ask('zoya', 'POST', '/v1/posts', { type: 'poll', content: 'Chai?', pollOptions: ['Haan', 'haan '] })).toMatchObject({ status: 400 });
});

test('an edit changes the Buzz pages, when it says so', async () => {
  const [page, other] = (await town.ask('zoya', 'GET', '/v1/buzz/interest-suggest?topics=food')).groups[0].items;
  const { id } = await write('zoya', { entities: [page.id] });
  // Returns the ids of the pages that the post names after the edit.
  const edit = async (changes: object) => (await town.ask('zoya', 'PATCH', `/v1/posts/${id}`, changes)).post.entities.map((entity: any) => entity.id);
  // Leaving `entities` out keeps the pages; sending an empty list, as in the last edit, removes
  // them.
  expect(await edit({ content: 'Chai first' })).toEqual([page.id]);
  expect(await edit({ entities: [other.id.toUpperCase()] })).toEqual([other.id]);
  expect(await edit({ entities: [] })).toEqual([]);
});

test('a GIF that the search finds can be a reply; any other address can not', async () => {
  const { id } = await write('zoya', {});
  const { configured, items } = await town.ask('kabir', 'GET', '/v1/gifs/search?type=gifs&q=NAHI');
  expect(configured).toBe(true);
  expect(items).toHaveLength(1);
  expect((await fetch(items[0].url)).headers.get('content-type')).toBe('image/webp');
  // The text may be empty here because the GIF is the whole reply.
  const answer = (url: string) => town.ask('kabir', 'POST', `/v1/posts/${id}/comments`, { content: '', media: [{ type: 'gif', url, width: 240, height: 240 }] });
  expect((await answer(items[0].url)).comment.media).toEqual([{ type: 'gif', url: items[0].url, width: 240, height: 240 }]);
  // The path resembles one of the server's own, so the refusal has to come from the host.
  expect(await answer('https://elsewhere.test/media/chat/gifs/1')).toMatchObject({ status: 400 });
});

test('neither a block nor a profile tells who wrote a take without a name', async () => {
  const countOf = async () => (await town.ask('kabir', 'GET', '/v1/users/riya')).profile.counts.posts;
  const before = await countOf();
  await town.ask('riya', 'POST', `/v1/buzz/e/${COLLEGE}/tea`, { text: 'The mess serves regret' });
  // The profile's count mustn't move, or anyone who watched it while a take appeared could tell
  // the writer.
  expect(await countOf()).toBe(before);
  const take = async () => (await town.ask('tara', 'GET', `/v1/buzz/e/${COLLEGE}/for-you`)).posts.find(({ content }: any) => content === 'The mess serves regret');
  const { id } = await take();
  await town.ask('tara', 'POST', '/v1/users/riya/block');
  // If the take vanished once tara blocked riya, its disappearance would give the writer away.
  expect(await take()).toMatchObject({ id });
  // Nor does the author hear from whom they are kept apart.
  const notices = async () => (await (await fetch(`${town.url}/mails.json`)).json()).notices;
  const heard = await notices();
  // A first public reaction calls `notify` for the author. Because of the block, nothing may come
  // of it here, so the list of notices must be unchanged.
  await town.ask('tara', 'POST', `/v1/posts/${id}/react`, { type: 'laugh', on: true });
  expect(await notices()).toEqual(heard);
  await town.ask('tara', 'DELETE', '/v1/users/riya/block');
});

test('a take without a name that somebody hides leaves its page, and can be brought back', async () => {
  await town.ask('riya', 'POST', `/v1/buzz/e/${COLLEGE}/tea`, { text: 'Hostel Wi-Fi is a rumour' });
  // The page's posts carry `content` and the hidden list carries `snippet`; the default lets one
  // test fit both.
  const isTake = ({ content, snippet = content }: any) => snippet === 'Hostel Wi-Fi is a rumour';
  const take = async () => (await town.ask('tara', 'GET', `/v1/buzz/e/${COLLEGE}/for-you`)).posts.find(isTake);
  const hidden = async () => (await town.ask('tara', 'GET', '/v1/me/hidden')).hidden.find(isTake);
  const { id } = await take();
  await town.ask('tara', 'POST', `/v1/posts/${id}/hide`);
  // The hidden list is a second place where the writer could show, so name and picture are checked
  // there too.
  expect([await take(), await hidden()]).toMatchObject([undefined, { id, username: 'Anonymous', avatar_url: null }]);
  await town.ask('tara', 'DELETE', `/v1/posts/${id}/hide`);
  expect([await take(), await hidden()]).toMatchObject([{ id }, undefined]);
});

test('a photo posted without a name is there, and its address names nobody', async () => {
  const picture = await sharp({ create: { width: 4, height: 4, channels: 3, background: 'gold' } }).webp().toBuffer();
  const { url } = await town.ask('zoya', 'POST', '/v1/media/post', { kind: 'image', contentType: 'image/webp', data: picture.toString('base64') });
  await town.ask('zoya', 'POST', `/v1/buzz/e/${COLLEGE}/tea`, { text: 'Evidence', media: [{ type: 'image', url, thumb: url }] });
  const { posts } = await town.ask('kabir', 'GET', `/v1/buzz/e/${COLLEGE}/for-you?shape=post`);
  const take = posts.find(({ content }: any) => content === 'Evidence');
  const { me } = await town.ask('zoya', 'GET', '/v1/me');
  // The whole take is searched as text, so zoya's id would be found in any field, the photo's
  // addresses included.
  expect(JSON.stringify(take)).not.toContain(me.id);
  // An address that names nobody must still lead to the picture, in both sizes.
  for (const address of [take.media[0].url, take.media[0].thumb]) expect((await fetch(address)).status).toBe(200);
});

test('an edit keeps the earlier version, and a quote of a deleted post says so', async () => {
  const { id } = await write('zoya', { content: 'Frist' });
  const quote = await write('kabir', { content: 'Evidence A', quotedPostId: id });
  expect(await town.ask('zoya', 'PATCH', `/v1/posts/${id}`, { content: 'First' })).toMatchObject({ edited: true, post: { content: 'First', edit_count: 1 } });
  const { versions } = await town.ask('kabir', 'GET', `/v1/posts/${id}/edits`);
  expect(versions.map((version: any) => [version.content, version.current])).toEqual([['First', true], ['Frist', false]]);
  // The quote holds no copy of the text: after the edit it shows the new wording.
  expect((await town.ask('zoya', 'GET', `/v1/posts/${quote.id}`)).post.quoted).toMatchObject({ content: 'First', unavailable: false });
  // Nine more edits make ten, and so eleven versions. The newest ten are kept, from "Take 10" down
  // to "First", and "Frist" is the one dropped.
  for (let more = 2; more <= 10; more++) await town.ask('zoya', 'PATCH', `/v1/posts/${id}`, { content: `Take ${more}` });
  const history = await town.ask('kabir', 'GET', `/v1/posts/${id}/edits`);
  expect([history.versions.length, history.versions.at(-1).content, history.dropped]).toEqual([10, 'First', 1]);
  await town.ask('zoya', 'DELETE', `/v1/posts/${id}`);
  // `toEqual` allows no other key, so nothing of the deleted post may remain in the quote.
  expect((await town.ask('zoya', 'GET', `/v1/posts/${quote.id}`)).post.quoted).toEqual({ id, unavailable: true });
  expect((await write('kabir', { quotedPostId: id })).quoted).toEqual({ id, unavailable: true });

  const { id: walled } = await write('zoya', {});
  await town.ask('zoya', 'POST', '/v1/users/kabir/block');
  // A deleted post can still be quoted, as just shown, but one behind a block is answered as if it
  // didn't exist.
  expect(await town.ask('kabir', 'POST', '/v1/posts', { type: 'text', content: 'Look at this', quotedPostId: walled })).toMatchObject({ status: 404 });
  await town.ask('zoya', 'DELETE', '/v1/users/kabir/block');
});

test('what is hidden, muted, archived or behind a block leaves the feed until it is brought back', async () => {
  const { id, user_id: riya } = await write('riya', { content: 'Nobody may know of the #surpriseparty' });
  // Each look at the feed also checks the tag suggestions, so the two have to agree at every step.
  const inFeed = async () => {
    const isThere = (await feedOf('tara')).some((post: any) => post.id === id);
    // No hashtag is offered that leads nowhere, or tells what is put away.
    expect((await town.ask('tara', 'GET', '/v1/tags?q=surprise')).tags).toHaveLength(isThere ? 1 : 0);
    return isThere;
  };
  const switches: [who: string, on: [string, string], off: [string, string]][] = [
    ['tara', ['POST', `/v1/posts/${id}/hide`], ['DELETE', `/v1/posts/${id}/hide`]],
    ['tara', ['POST', `/v1/users/${riya}/mute`], ['DELETE', `/v1/users/${riya}/mute`]],
    ['riya', ['POST', `/v1/posts/${id}/archive`], ['DELETE', `/v1/posts/${id}/archive`]],
    ['riya', ['POST', '/v1/users/tara/block'], ['DELETE', '/v1/users/tara/block']],
  ];
  for (const [who, on, off] of switches) {
    // Every round starts with the post in view, which also proves that the previous switch was
    // undone.
    expect(await inFeed()).toBe(true);
    await town.ask(who, ...on);
    // The path stands on both sides only so that a failure names the switch that caused it.
    expect([on[1], await inFeed()]).toEqual([on[1], false]);
    await town.ask(who, ...off);
  }
  expect(await inFeed()).toBe(true);
});

test('replies nest one deep, wait for a moderator unseen and uncounted, and go with their writer’s wish', async () => {
  const { id } = await write('zoya', {});
  const reply = async (who: string, content: string, parentId: string | null) => (await town.ask(who, 'POST', `/v1/posts/${id}/comments`, { content, parentId })).comment;
  const first = await reply('kabir', 'Objection', null);
  const second = await reply('zoya', 'Overruled', first.id);
  // "Appeal" answers the second reply but ends up beside it, under the first, since there is no
  // third level.
  await reply('kabir', 'Appeal', second.id);
  expect(await town.ask('zoya', 'POST', `/v1/comments/${first.id}/like`)).toMatchObject({ like_count: 1 });

  const { comments } = await town.ask('zoya', 'GET', `/v1/posts/${id}/comments`);
  expect(comments).toMatchObject([{ content: 'Objection', liked: true, mine: false, replies: [{ content: 'Overruled', mine: true }, { content: 'Appeal' }] }]);
  expect(await reply('kabir', 'Call 9876543210', null)).toMatchObject({ status: 'held' });
  const seenBy = async (who: string) => (await town.ask(who, 'GET', `/v1/posts/${id}/comments`)).comments.length;
  // Only top-level replies are counted here: kabir sees "Objection" and the held one, zoya just
  // "Objection".
  expect([await seenBy('kabir'), await seenBy('zoya')]).toEqual([2, 1]);
  // The three are "Objection", "Overruled" and "Appeal"; the held reply isn't counted.
  expect((await town.ask('zoya', 'GET', `/v1/posts/${id}`)).post.comment_count).toBe(3);
  // Writing the post gives zoya no right to delete someone else's reply. When kabir deletes it,
  // the answers beneath go too, zoya's among them.
  expect(await town.ask('zoya', 'DELETE', `/v1/comments/${first.id}`)).toMatchObject({ status: 403 });
  await town.ask('kabir', 'DELETE', `/v1/comments/${first.id}`);
  expect((await town.ask('zoya', 'GET', `/v1/posts/${id}/comments`)).comments).toEqual([]);
});
