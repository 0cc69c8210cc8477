/*
 * Holds the app and the server to the same contract, on one test town that both tests share. The
 * first test drives the app's own client through the main features as two users. The second
 * collects the path patterns that the app's route modules export and checks that the server knows
 * each, apart from those set aside as not there yet.
 */
import * as addaPaths from '@/buzz/adda/addaRoutes';
import * as buzzPaths from '@/buzz/buzzRoutes';
import * as livePaths from '@/buzz/live/liveRoutes';
import * as callPaths from '@/calls/callsRoutes';
import * as channelPaths from '@/channels/channelRoutes';
import * as chatPaths from '@/chat/chatRoutes';
import * as engagePaths from '@/core/play/engageRoutes';
import * as leaderboardPaths from '@/core/play/leaderboardRoutes';
import * as peoplePaths from '@/core/people/relationshipRoutes';
import * as roomPaths from '@/games/rooms/roomRoutes';
import * as pushPaths from '@/core/push/pushRoutes';
import * as matchPaths from '@/match/matchRoutes';
import * as planPaths from '@/events/planRoutes';
import * as paths from '@/core/rest/routes';
import * as gameBoardPaths from '@/games/boards/boardRoutes';
import * as profilePaths from '@/profile/profileRoutes';
import * as whatsAppPaths from '@/settings/whatsapp/whatsAppRoutes';
import * as shopPaths from '@/shop/shopRoutes';
import { phoneOf, startTown, type TestServer } from './testing';

let town: TestServer;
beforeAll(async () => {
  town = await startTown();
});
afterAll(() => town.close());

test("the app's own client reads what the server says", async () => {
  // Two clients signed in as different users, so that what one does can be read back through the
  // other.
  const [{ Api, auth }, meher] = [await phoneOf(town, 'zoya'), await phoneOf(town, 'meher')];
  const { me, channels, dmUnread } = await Api.bootstrap();
  expect(me).toMatchObject({ username: 'zoya', roast_tags: expect.arrayContaining(['hostel']) });
  expect(channels!.channels.filter(({ joined }) => joined)).toHaveLength(5);
  expect(dmUnread!.total).toBeGreaterThan(0);

  // The steps below rely on the order of this feed: first a roast by meher with an image, then a
  // post with a poll.
  const [top, poll] = (await Api.feed({ filter: 'for_you' })).posts;
  expect(top).toMatchObject({ username: 'meher', type: 'roast', media: [{ type: 'image', width: 1080, th: expect.any(String) }] });
  expect((await Api.votePoll(poll!.id, 1, poll!.poll_options!.length)).mine).toBe(1);
  expect((await Api.react(top!.id, 'savage', true)).mine).toEqual(['savage']);
  expect((await meher.Api.reactors(top!.id, { type: 'savage' })).users.map(({ username }) => username)).toContain('zoya');
  const reply = await Api.addComment(top!.id, 'Objection', null);
  // The comment is zoya's but meher is asking, so `mine` has to be false.
  expect((await meher.Api.comments(top!.id)).comments[0]).toMatchObject({ id: reply.id, username: 'zoya', mine: false });

  const found = (await Api.mediaFeed({ type: 'video', seed: top!.id })).posts[0]!.media[0]!;
  expect(found).toMatchObject({ type: 'video', thumb: expect.stringMatching(/^http/), durationMs: expect.any(Number) });
  // Status 206 shows that the server answers the range with part of the file; ignoring the header
  // would give 200.
  expect((await fetch(found.url, { headers: { range: 'bytes=0-99' } })).status).toBe(206);

  const { conversations } = await Api.dmInbox();
  // The last message of the thread must be the one that the inbox shows as its latest.
  expect((await Api.dm(conversations[0]!.peer.id)).messages.at(-1)!.id).toBe(conversations[0]!.last!.id);
  expect((await meher.Api.user('zoya')).friendship).toBe('friends');
  expect((await Api.events()).events.length).toBeGreaterThan(5);
  // The post belongs to meher, so zoya's attempt to delete it has to fail with this very code.
  await expect(Api.deletePost(top!.id)).rejects.toMatchObject({ status: 403, code: 'not_yours' });

  await Promise.all([auth.signOut(), meher.auth.signOut()]);
  // Checked after both sign-outs, so complaints raised by those calls count as well.
  expect(town.complaints).toEqual([]);
});

test('every path that the app names is answered', async () => {
  // No screen of moments bingo is there yet.
  const later = /^\/live\/|^\/v1\/bingo/;
  // Every export of these modules has to be an object with a `pattern`; anything else would put
  // undefined in the list.
  const patterns = [paths, buzzPaths, callPaths, planPaths, addaPaths, livePaths, channelPaths, chatPaths, engagePaths, gameBoardPaths, leaderboardPaths, matchPaths, peoplePaths, profilePaths, pushPaths, roomPaths, whatsAppPaths, shopPaths].flatMap((all) => Object.values(all).map(({ pattern }) => pattern));
  const unanswered: string[] = [];
  for (const pattern of patterns.filter((path) => !later.test(path))) {
    const codes = [];
    // `:game` is filled first, with `guess`, because the general replacement would turn it into
    // `none` like the other parameters: `/x/:game/:id` becomes `/x/guess/none`.
    for (const method of ['GET', 'POST', 'PUT', 'PATCH', 'DELETE']) codes.push((await town.ask('joel', method, pattern.replace(':game', 'guess').replace(/:\w+/g, 'none'))).code);
    // One method that gets any other answer is enough. A refusal for a missing record still shows
    // that the path exists; only `no_such_path` from all five counts against it.
    if (codes.every((code) => code === 'no_such_path')) unanswered.push(pattern);
  }
  // Comparing the whole list makes a failure name every missing path at once.
  expect(unanswered).toEqual([]);
});
