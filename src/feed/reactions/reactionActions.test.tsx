/*
 * Tests the reaction actions against the real post store, with the server replaced by requests
 * that each test answers by hand. This makes the order of taps, refreshes and answers exact. The
 * checks look at three things: what was sent, what the post shows, and which toasts or sounds came
 * out.
 */
import { clearPosts, getPost, seedPost } from '@/core/posts/livePosts';
import { type Post, toPost } from '@/core/records/post';
import type { ReactionKind } from '@/core/records/reactionKinds';
import { Api } from '@/core/rest/Api';
import { nextSessionEpoch } from '@/core/session/epoch';
import { runSignOutResets } from '@/core/session/signOutResets';
import { setSfxImpl } from '@/ui/sound/sfx';
import { useToasts } from '@/ui/layers/toastStore';
import { doubleTapPost, myReactionNow, onReact, pickPostReaction, tapLikeButton, togglePrivate } from './reactionActions';

type Answer = Awaited<ReturnType<typeof Api.react>>;
/**
 * Every call of `Api.react` lands here and stays open until the test calls `done` or `fail`.
 */
const requests: { sent: [ReactionKind, boolean]; done: (answer?: Partial<Answer>) => void; fail: () => void }[] = [];
jest.spyOn(Api, 'react').mockImplementation(
  (_id, kind, on) =>
    new Promise((resolve, reject) =>
      requests.push({
        sent: [kind, on],
        done: (answer) => resolve({ reactions: null, mine: null, ...answer }),
        fail: () => reject(new Error('offline')),
      }),
    ),
);
const sounds: string[] = [];
setSfxImpl({ play: (name) => void sounds.push(name) });

const sent = () => requests.map((request) => request.sent);
/**
 * Waits one tick, so the code behind an answered request can run on before the checks.
 */
const settled = () => new Promise(process.nextTick);
const toasts = () => useToasts.getState().list.map(({ text }) => text);
/**
 * Kinds with a count of 0 are left out, so a reaction that was taken back looks like one that
 * never was.
 */
const shown = () => {
  const { mine, reactions } = getPost('p') as Post;
  return [mine, Object.fromEntries(Object.entries(reactions).filter(([, count]) => count > 0))];
};

/**
 * The clock moves 1000 ms between tests and stands still within one, so effects in the same test
 * count as simultaneous.
 */
let clock = 1_000_000;
beforeEach(() => {
  // Far enough from the last sound.
  jest.spyOn(Date, 'now').mockReturnValue((clock += 1000));
  // Starts a new session first, so a late answer to a request from an earlier test is ignored.
  nextSessionEpoch();
  clearPosts();
  runSignOutResets();
  useToasts.setState({ list: [] });
  requests.length = 0;
  sounds.length = 0;
  seedPost(toPost({ id: 'p', reactions: { love: 2, save: 1 } }));
});

test('love, laugh, wow on a slow server: love is sent, then only wow, and a refresh keeps the wish', async () => {
  for (const kind of ['love', 'laugh', 'wow'] as const) pickPostReaction('p', kind);
  expect([sent(), shown()]).toEqual([[['love', true]], [['wow'], { love: 2, wow: 1, save: 1 }]]);

  // The refresh still counts the own love. The open wish is laid over it: love goes from 3 to 2
  // and wow becomes 1.
  seedPost(toPost({ id: 'p', reactions: { love: 3, sad: 1 }, mine: ['love'] }));
  expect(shown()).toEqual([['wow'], { love: 2, wow: 1, sad: 1 }]);

  // Only this answer lets "wow" go out; "laugh" was overwritten in the meantime and is never sent.
  requests[0]!.done({ mine: ['love'] });
  await settled();
  expect([sent(), shown()[0]]).toEqual([[['love', true], ['wow', true]], ['wow']]);
  // With no wish left, the server's counts replace the local ones.
  requests[1]!.done({ reactions: toPost({ reactions: { wow: 9 } }).reactions, mine: ['wow'] });
  await settled();
  expect(shown()).toEqual([['wow'], { wow: 9 }]);
});

test('a like that is taken back at once is removed after it was set', async () => {
  tapLikeButton('p');
  tapLikeButton('p');
  // The second tap can't recall the open request, so the removal follows as a request of its own.
  requests[0]!.done();
  await settled();
  expect(sent()).toEqual([['love', true], ['love', false]]);
});

test('a failure returns to what was confirmed and says so once, unless nothing is to be undone', async () => {
  tapLikeButton('p');
  requests[0]!.fail();
  await settled();
  expect([shown(), toasts()]).toEqual([[[], { love: 2, save: 1 }], ["Couldn't react. Check your connection."]]);

  // Here the wish is back at "none" when the request fails, which is also what was confirmed. So
  // there is no second toast and no further request.
  tapLikeButton('p');
  tapLikeButton('p');
  requests[1]!.fail();
  await settled();
  expect([shown()[0], toasts().length, requests.length]).toEqual([[], 1, 2]);
});

test('a double tap adds love or keeps what is there', () => {
  const heard = jest.fn();
  const release = onReact(heard);
  expect(doubleTapPost('p')).toBe('love');
  pickPostReaction('p', 'laugh');
  // Nothing changes here, so the listener isn't called. The picks and this tap are also too close
  // to the first sound to be heard.
  expect(doubleTapPost('p')).toBe('laugh');
  release();
  expect(heard.mock.calls).toEqual([['p', 'love', 'double'], ['p', 'laugh', 'pick']]);
  // All of it within 120 ms.
  expect(sounds).toEqual(['likePop']);
});

test('saving: a second toggle waits for nobody, a refresh keeps it, a failure undoes it', async () => {
  void togglePrivate('p', 'save');
  void togglePrivate('p', 'save');
  tapLikeButton('p');
  // The refresh doesn't know of the save yet, but the pending change puts it back on top: save
  // goes from 1 to 2.
  seedPost(toPost({ id: 'p', reactions: { love: 2, save: 1 } }));
  expect([sent(), shown()]).toEqual([[['save', true], ['love', true]], [['save', 'love'], { love: 3, save: 2 }]]);
  // This answer names only love as the own reaction, yet the open save must survive it.
  requests[1]!.done({ mine: ['love'] });
  await settled();
  expect(shown()[0]).toEqual(['save', 'love']);
  requests[0]!.fail();
  await settled();
  expect([shown()[0], toasts()]).toEqual([['love'], ['Could not save. Try again.']]);
});

test('nothing of one user reaches the next', async () => {
  tapLikeButton('p');
  pickPostReaction('p', 'wow');
  // The same steps as a change of user, while "love" is open and "wow" waits behind it. Neither
  // the waiting wish nor the late failure may show up afterwards.
  nextSessionEpoch();
  clearPosts();
  runSignOutResets();
  seedPost(toPost({ id: 'p' }));
  expect(myReactionNow('p')).toBeNull();
  requests[0]!.fail();
  await settled();
  expect([requests.length, shown()[0], toasts()]).toEqual([1, [], []]);
});
