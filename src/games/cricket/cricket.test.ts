/*
 * Plays whole cricket games on a dealt table and checks what a given player sees after each move.
 * Moves go in through play, time passes through tick, and see and told give the results. The last
 * test stands apart and feeds malformed data to the reader of rooms.
 */
import { dealTable } from '../rooms/dealTable';
import { cricketRoom } from './cricketRoom';
import { fmtScore, toCricketRoom } from './cricketView';

const umpired = { mode: 'umpire', title: null, matchId: null, overs: 1, multiplier: true };

test('the umpire says what happened and calls nothing; a streak counts more', () => {
  const game = dealTable(cricketRoom, undefined, umpired);
  // Bowls one ball and tries the forbidden moves on the way. The umpire "a" makes a call, "a"
  // reports a ball before the lock, which must leave it open, and "c" calls the right outcome
  // after the lock. Only b's call is in time.
  const bowl = (outcome: string | null, pick: string) => {
    game.play('call', 'a', { outcome: pick });
    game.play('call', 'b', { outcome: pick });
    game.play('ball', 'a', { outcome });
    expect(game.see('b').status).toBe('open');
    game.play('lock', 'a');
    game.play('call', 'c', { outcome });
    game.play('ball', 'a', { outcome });
    game.tick();
  };
  for (let i = 0; i < 3; i += 1) bowl('4', '4');
  // Three fours make 12 runs, and 0.3 overs means three balls. b has 12 points and a multiplier of
  // 1.5, while c's late calls earned nothing.
  expect(game.see('b')).toMatchObject({ leaderboard: [{ id: 'b', points: 12, streak: 3 }, { id: 'c', points: 0 }], myMult: 1.5, score: { r: 12, w: 0, o: 0.3 } });
  bowl(null, '4');
  bowl('extra', 'wicket');
  // The ball without an outcome and the extra leave the legal balls at 3, though the runs go from
  // 12 to 13. The wrong call on the extra leaves b's streak at 0.
  expect(game.see('b')).toMatchObject({ legalBalls: 3, score: { r: 13 }, leaderboard: [{ points: 12, streak: 0 }, {}] });
  for (let i = 0; i < 2; i += 1) bowl('wicket', 'wicket');
  // Five legal balls are gone, so the single over is not finished yet.
  expect(game.see('b').endReason).toBeNull();
  game.play('lock', 'a');
  game.play('ball', 'a', { outcome: 'wicket' });
  // The sixth ball ends it at once, but the room stays locked until the next tick makes it final.
  expect(game.see('b')).toMatchObject({ status: 'locked', endReason: 'That was the last ball.' });
  // Nothing is left that could count double.
  game.play('power', 'a');
  expect(game.see('b').power).toBe(false);
  game.tick();
  expect(game.state().phase).toBe('final');
  expect(game.told.at(-1)).toMatchObject({ type: 'ended', awards: [{ id: 'b' }, { id: 'c' }] });
});

// The one at the bottom calls, as only somebody with others above could rise. A changed order
// would give away who has called.
test('a call moves nobody up the list', () => {
  const game = dealTable(cricketRoom, undefined, umpired);
  const order = () => game.see('b').leaderboard.map(({ id }: { id: string }) => id);
  const before = order();
  game.play('call', before.at(-1)!, { outcome: '4' });
  expect(order()).toEqual(before);
});

test('whoever has left stands on no podium', () => {
  const game = dealTable(cricketRoom, undefined, umpired);
  game.play('call', 'b', { outcome: '4' });
  for (let ball = 0; ball < 6; ball += 1) {
    game.play('lock', 'a');
    game.play('ball', 'a', { outcome: '4' });
    // b leaves after a ball that matched the call, so it is not for want of a right call that b is
    // missing from the awards.
    if (ball === 0) game.goes('b');
    game.tick();
  }
  expect(game.told.at(-1)).toMatchObject({ type: 'ended', awards: [{ id: 'c' }] });
});

test('an invented match is bowled by the clock, and its last over counts double', () => {
  const game = dealTable(cricketRoom, undefined, { ...umpired, mode: 'live', matchId: 'gully', overs: 2 }, 'ab');
  // Collects each value of power seen on open balls from the second over on. A result of exactly
  // [true] means it was seen at least once and was never false.
  const powers = new Set<boolean>();
  while (game.state().phase !== 'final') {
    if (game.see('a').legalBalls >= 6 && game.see('a').status === 'open') powers.add(game.see('a').power);
    game.tick();
  }
  expect([...powers]).toEqual([true]);
  // Two overs hold 12 legal balls at most; fewer are allowed, as the innings may end early.
  expect(game.see('a').legalBalls).toBeLessThanOrEqual(12);
});

test('a room that says nonsense still reads as one', () => {
  // Unknown words fall back to defaults: "LIVE" in capitals becomes umpire, the outcome "5"
  // becomes null, and the number 7 is read as the id "7".
  expect(toCricketRoom({ mode: 'LIVE', status: 'x', history: [{ outcome: '5', correct: [7] }], myPick: '5' })).toMatchObject({
    mode: 'umpire', status: 'open', skew: 0, myPick: null, history: [{ outcome: null, correct: ['7'] }],
  }); // prettier-ignore
  expect([fmtScore(null), fmtScore({ r: 145, w: 3, o: 17.2, inning: '' })]).toEqual(['', '145/3 (17.2 ov)']);
});
