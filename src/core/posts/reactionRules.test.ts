/*
 * Tests a reaction from the tap to the server's answer: the changes to a post's counts and own
 * kinds, the queue of wishes, and the timing of the like button. The queue functions send nothing
 * themselves; they return the next state, so the play helper feeds each state into the following
 * step and records what would be sent. Where a test uses toBe on a post, it checks that an
 * unchanged post comes back as the same object.
 */
import { toPost, type Post } from '../records/post';
import { likeButtonWant, tapAllowed } from './likeButtonRules';
import { newQueue, queueSettle, queueWant, requestFor, type ReactionWish } from './reactionQueue';
import { type ReactionKind, reconcile, summaryOf, withMyReaction, withPrivate } from './reactionRules';

const post = (mine: ReactionKind[], reactions: object = {}): Post => toPost({ id: 'p', created_at: '2026-01-01', mine, reactions });

test('a new reaction takes the place of the old one, beside the private actions', () => {
  const before = post(['save', 'laugh'], { laugh: 3, love: 1, save: 1 });
  const after = withMyReaction(before, 'love');
  expect(after).toMatchObject({ mine: ['save', 'love'], reactions: { laugh: 2, love: 2, save: 1 } });
  // The earlier post must stay as it was, since the update works on copies.
  expect(before.mine).toEqual(['save', 'laugh']);
  expect(withMyReaction(after, 'love')).toBe(after);
  expect(withMyReaction(post(['love']), null)).toMatchObject({ mine: [], reactions: { love: 0 } });
});

test('share and save are set and cleared on their own', () => {
  const saved = withPrivate(post(['love']), 'save', true);
  expect(saved).toMatchObject({ mine: ['love', 'save'], reactions: { save: 1 } });
  expect(withPrivate(saved, 'save', true)).toBe(saved);
  expect(withPrivate(saved, 'save', false)).toEqual(post(['love']));
});

test('the server settles the public reactions only', () => {
  const mine = post(['save', 'love'], { save: 1, love: 1 });
  const { reactions } = post([], { love: 9, save: 7 });
  expect(reconcile(mine, { reactions, mine: null })).toMatchObject({ mine: ['save', 'love'], reactions: { love: 9, save: 1 } });
  // The server's share is ignored and the local save stays. Without counts in the answer love
  // keeps its 1, although wow has replaced it in the user's list.
  expect(reconcile(mine, { reactions: null, mine: ['share', 'wow'] })).toMatchObject({ mine: ['save', 'wow'], reactions: { love: 1 } });
  expect(reconcile(mine, { reactions: null, mine: null })).toBe(mine);
  expect(reconcile(mine, { reactions: mine.reactions, mine: ['love'] })).toBe(mine);
});

test('the summary counts public reactions, ties in their order', () => {
  // A negative count reads as 0 and share is not public, so the total is 1 + 3 + 3 + 1 = 8. Love
  // comes before laugh, and wow before savage, by their order in POST_REACTIONS.
  const reactions = { savage: 1, laugh: 3, love: 3, sad: -2, wow: 1, share: 50 };
  expect(summaryOf(post(['share', 'wow'], reactions))).toEqual({ top: ['love', 'laugh', 'wow'], total: 8, mine: 'wow' });
});

/** Plays taps and the ends of requests; gives the requests sent, and whether a rollback is due at the end. */
function play(start: ReactionWish, steps: (ReactionWish | 'ok' | 'fail')[]) {
  let queue = newQueue(start);
  let rollback = false;
  const sent: string[] = [];
  for (const step of steps) {
    const ended = step === 'ok' || step === 'fail';
    const next = ended ? queueSettle(queue, step === 'ok') : { ...queueWant(queue, step), rollback: false };
    ({ q: queue, rollback } = next);
    // Undefined means that nothing is sent, while null is a wish to remove. The queue has been
    // updated by now, and a removal takes its kind from the confirmed reaction: null after an
    // accepted love gives "-love".
    const request = next.send === undefined ? null : requestFor(next.send, queue.confirmed);
    if (request) sent.push(`${request.on ? '+' : '-'}${request.type}`);
  }
  return { sent, rollback, shown: queue.desired, open: queue.inflight !== undefined };
}

// In the first row love is sent at once, then wow overwrites the waiting laugh, and the first ok
// confirms love and sends wow. In the fifth the user is already back at the confirmed null when
// the request fails, so no rollback is due.
test.each([
  ['only the newest wish follows', null, ['love', 'laugh', 'wow', 'ok', 'ok'], { sent: ['+love', '+wow'], shown: 'wow' }],
  ['a like taken back meanwhile', null, ['love', null, 'ok', 'ok'], { sent: ['+love', '-love'], shown: null }],
  ['a removal under way is a request', 'love', [null, 'love', 'ok'], { sent: ['-love', '+love'], shown: 'love', open: true }],
  ['a failure drops what waited', 'sad', ['love', 'wow', 'fail'], { sent: ['+love'], shown: 'sad', rollback: true }],
  ['a failure that nobody notices', null, ['love', null, 'fail'], { sent: ['+love'], shown: null }],
  ['nothing wanted', 'love', ['love'], { sent: [], shown: 'love' }],
] as const)('%s', (_, start, steps, expected) =>
  expect(play(start, [...steps])).toEqual({ rollback: false, open: false, ...expected }),
);

test('quick and stray taps on the like button are ignored', () => {
  // With love set, a tap 349 after the last is ignored and one 350 after it removes the reaction.
  // With none set, even a gap of 1 gives love.
  expect([likeButtonWant('love', 1000, 1349), likeButtonWant('love', 1000, 1350), likeButtonWant(null, 1000, 1001)]).toEqual([undefined, null, 'love']);
  expect([tapAllowed(true, 0, 9999), tapAllowed(false, 1000, 1700), tapAllowed(false, 1000, 1701)]).toEqual([false, false, true]);
});
