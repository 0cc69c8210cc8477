/*
 * Plays whole games for two through the state functions and checks what each partner may see and
 * how the end is scored. Those functions change the state they are given, so the tests go on using
 * the same object and read a result only where it matters. A round needs both picks, or a Done for
 * spoken cards, before tgNext moves on; tgSkip moves on without them.
 */
import { shuffle } from '@/core/chance';
import { istDay, tgDeal, tgDone, tgHeart, tgHit, tgNew, tgNext, tgPick, tgScore, tgShareText, tgSkip, tgStreak, tgView, type TogetherState } from './together';
import { TG_GAMES, TG_META, tgPrompts } from './togetherGames';

const play = (s: TogetherState, picks: readonly (readonly [number, number])[]) => {
  for (const [a, b] of picks) {
    tgPick(s, 0, a);
    tgPick(s, 1, b);
    tgNext(s);
  }
  return tgScore(s);
};

test('both phones deal alike', () => {
  expect(tgDeal('thisthat', 1, 42)).toEqual(shuffle(tgPrompts('thisthat', 1).length, 42).slice(0, 10));
  // Only the low 32 bits of a seed count, so adding 2 ** 32 changes nothing.
  expect(tgDeal('thisthat', 1, 42 + 2 ** 32)).toEqual(tgDeal('thisthat', 1, 42));
});

test('nobody sees a pick before both have picked', () => {
  const s = tgNew('thisthat', 1, 3);
  expect(tgPick(s, 1, 1)).toEqual({ ok: true, s });
  // The partner learns that a pick was made but not which one.
  expect(tgView(s, 0)).toMatchObject({ locked: [false, true], mine: null, picks: null, log: [] });
  for (const option of [2, -1, 0.5, '1']) expect(tgPick(s, 0, option)).toEqual({ ok: false, error: 'Pick one of the options.' });
  expect(tgPick(s, 1, 0)).toEqual({ ok: false, error: 'Locked in. Waiting for your partner.' });
  expect(tgNext(s)).toMatchObject({ ok: false });
  expect(tgPick(s, 0, 1)).toMatchObject({ ok: true, revealed: true });
  expect(tgView(s, null)).toMatchObject({ step: 'reveal', mine: null, picks: [1, 1] });
  // After the reveal, a skip moves on without logging the round a second time.
  tgSkip(s);
  expect([s.i, s.log.length, s.picks]).toEqual([1, 1, [null, null]]);
});

test('a talk is over with Done, and the listener sends the heart', () => {
  const s = tgNew('deeptalk', 1, 3);
  expect(tgPick(s, 0, 0)).toEqual({ ok: false, error: 'This one is said out loud. Tap Done.' });
  // The speaker of the first card is player 0 and cannot send the heart to themselves. The roles
  // swap on the next card.
  expect(tgHeart(s, 0)).toMatchObject({ ok: false });
  tgHeart(s, 1);
  tgDone(s, 0);
  tgNext(s);
  tgDone(s, 1);
  tgHeart(s, 0);
  expect(tgScore(s)).toMatchObject({ points: [1, 1], pct: 100, title: 'Heart to heart' });
  expect(tgShareText(tgScore(s))).toBe('We scored a heart to heart in Deep Talk on Quipzy.');
});

test('points, runs and highlights', () => {
  // Player 1 guesses in the first and third rounds and hits both; the miss between them keeps the
  // best run at 1, and 2 of 3 is 67.
  expect(play(tgNew('finish', 1, 3), [[0, 0], [1, 0], [1, 1]])).toMatchObject({ points: [0, 2], winner: 1, pct: 67, bestRun: 1 });
  expect(play(tgNew('finish', 1, 3), [[0, 0], [1, 1]])).toMatchObject({ points: [1, 1], winner: null });
  const dates = tgNew('ratedate', 1, 3);
  // Ratings one apart still count as a hit and two apart do not. Of the two hits, only the higher
  // rated becomes a highlight.
  expect(play(dates, [[0, 1], [3, 4], [2, 4]])).toMatchObject({ hits: 2, highlights: [dates.refs[1]], bestRun: 2 });
  expect([tgHit('ratedate', 2, 4), tgHit('never', 0, 1), tgHit('never', null, 0)]).toEqual([false, false, false]);
  // Each partner's language is the option they picked most: 3 out of 3, 3, 1 and 2 out of 0, 2, 2.
  expect(play(tgNew('lovelang', 1, 3), [[3, 0], [3, 2], [1, 2]]).lang).toEqual([3, 2]);
});

test('a game of nothing but skips still ends', () => {
  for (const game of TG_GAMES) {
    const s = tgNew(game, 1, 3);
    while (s.step !== 'over') tgSkip(s);
    // With nothing played, the percentage must be 0 and not the NaN of 0 / 0.
    expect(tgView(s, 0).score).toMatchObject({ played: 0, skipped: TG_META[game].rounds, pct: 0, lang: game === 'lovelang' ? [0, 0] : null });
    expect(tgSkip(s)).toEqual({ ok: false, error: 'The game is over.' });
  }
});

test('a streak survives until the day after, in India', () => {
  const days = ['2025-03-04', '2025-03-03'];
  // The 5th has not been played yet, so the two days before it still count; on the 6th the gap
  // ends the streak.
  expect(['2025-03-05', '2025-03-06'].map((today) => tgStreak(days, today))).toEqual([2, 0]);
  expect(tgStreak([...days, '2025-03-05'], '2025-03-05')).toBe(3);
  // India is 5:30 ahead of UTC, so its 5 March begins at this moment, and one millisecond earlier
  // is still the 4th.
  const midnight = Date.UTC(2025, 2, 4, 18, 30);
  expect([istDay(midnight), istDay(midnight - 1)]).toEqual(['2025-03-05', '2025-03-04']);
});
