/*
 * Checks the rules of the trend games and of their daily deals without rendering anything. The
 * first tests cover what the games share: fixed seeds, stars and the rest before an item returns.
 * The groups after them take one game at a time and mix hand-made cases with checks over its full
 * content. Many expected values are written out exactly, so a change in content, seeding or
 * scoring shows up here even if the code still runs.
 */
import { rng } from '@/core/chance';
import { lifeSeed, rotation } from './lifeSeeds';
import { starsFor } from './lifeStars';
import { ALGO_POSTS, algoRound, algoScore } from './feed/feed';
import { agreePct, momentPicture, ROR_MOMENTS, rorDeck, type ReelMoment, rorScore, rorShareText } from './reel/reel';
import { SLANG_WORDS, slangHint, slangMatches, slangRound, slangShareText, slangTitle, type SlangWord } from './slang/slang';
import { makeMonth } from './swiggy/swiggy';
import { makeThaliDay } from './thali/thali';
import { TL_ITEMS, tlCheck, tlMove, tlNextSpot, tlPairs, tlPoints, tlRound, tlShareText, tlSorted } from './timeline/timeline';

/**
 * A word for the hint tests, which look only at its letters.
 */
const wordOf = (word: string): SlangWord => ({ word, kind: 'net', emoji: '🐢', meaning: '', chat: '' });

it('gives every phone the same day', () => {
  // Exact values, since another seed or generator result would deal different rounds for the same
  // day.
  expect(lifeSeed(1, 'abc')).toBe(3_592_524_560);
  expect(rng(0)()).toBe(0.26642920868471265);
  // Any three days in a row, counted from a turn's start, show all three items. The start at −2
  // covers days before zero.
  const days = (first: number) => new Set([0, 1, 2].map((i) => rotation(['a', 'b', 'c'], first + i, 'test'))).size;
  expect([days(1), days(4), days(-2)]).toEqual([3, 3, 3]);
  // Each threshold stands next to a value just below it, such as 0.9 and 0.8999. Values outside 0
  // to 1 fall to the nearest end, and NaN gets one star.
  expect([0.9, 0.8999, 0.5, 0.28, 0.2799, -1, 2, NaN].map(starsFor)).toEqual([5, 4, 3, 2, 1, 1, 5, 1]);
});

// The columns are the name, the span in days within which nothing may repeat, and how to list a
// day's items.
it.each<[string, number, (day: number) => readonly string[]]>([
  ['moments', 7, (day) => rorDeck(day).map(({ id }) => id)],
  ['slang', 7, (day) => slangRound(day).map(({ word }) => word)],
  ['trends', 7, (day) => tlRound(day).map(({ id }) => id)],
  ['kitchen days', 7, (day) => makeMonth(day, day).map(({ text }) => text)],
  ['dishes', 7, (day) => makeThaliDay(day, day).cards.map(({ name }) => name)],
  ['posts', 2, (day) => algoRound(day).feed.map(({ id }) => id)],
])('%s: nothing comes back within %i days', (_, rest, dealOf) => {
  const days = Array.from({ length: 120 }, (__, day) => dealOf(day));
  // A rest of 7 compares a day with the six before it: day 10 with days 4 to 9. Math.max keeps the
  // early days from a negative start, which slice would count from the end.
  const again = days.flatMap((deal, day) => deal.filter((id) => days.slice(Math.max(0, day - rest + 1), day).some((earlier) => earlier.includes(id))));
  expect(again).toEqual([]);
  // All 120 deals have to be of the same size.
  expect(new Set(days.map((deal) => deal.length)).size).toBe(1);
});

describe('slang', () => {
  // Case, spacing, punctuation, a small slip and a left-out small word are forgiven. FOMO for JOMO
  // is also just one letter off, but is another word and must fail.
  it.each([
    ['no  Cap!', 'no cap', true],
    ['delululu', 'delulu', false],
    ['skibdi', 'skibidi', true],
    ['lagging', 'lag', true],
    ['FOMO', 'JOMO', false],
    ['67', 'six seven', true],
    ['sixseven', 'six seven', true],
    ['giving', 'it’s giving', true],
    ['L', 'W', false],
    ['tldr', 'TL;DR', true],
    ['understood assignment', 'understood the assignment', true],
  ])('%s for %s: %s', (typed, word, right) => {
    expect(slangMatches(typed, word)).toBe(right);
  });

  it('plays two words of each kind, and has a sound bank', () => {
    // Sorting the kinds leaves their order within the round open.
    expect(slangRound(357).map(({ kind }) => kind).toSorted()).toEqual(['alpha', 'alpha', 'genz', 'genz', 'net', 'net']);
    // Compared in lower case, so two spellings that differ only in capitals count as the same
    // word.
    expect(new Set(SLANG_WORDS.map(({ word }) => word.toLowerCase())).size).toBe(SLANG_WORDS.length);
    // Splitting into two parts means that a chat has exactly one blank.
    expect(SLANG_WORDS.filter(({ chat }) => chat.split('___').length !== 2)).toEqual([]);
  });

  it('hints at the letters', () => {
    expect(slangHint(wordOf('W'), 1)).toBe('1 letter: _');
    // The apostrophe is shown and not counted, which leaves five letters, and a wider space parts
    // the words.
    expect(slangHint(wordOf("it's on"), 1)).toBe("5 letters: _ _ ' _    _ _");
    expect(slangHint(wordOf('meme'), 2)).toBe('Starts with "M": M _ _ _');
  });

  it('tells how it went', () => {
    // Covers the three squares: solved without hints, solved with hints, and not solved.
    const outcomes = [{ solved: true, hints: 0 }, { solved: true, hints: 5 }, { solved: false, hints: 0 }];
    expect(slangShareText(12, outcomes)).toBe('Slang Decoder #12 📚\n🟩🟨⬜\n4/9 pts · Learning the Lingo');
    expect(slangTitle(18, 18).title).toBe('Fluent in Brainrot');
  });
});

describe('the timeline', () => {
  it('deals five trends apart in time, never in order', () => {
    // Runs over many seeds, because a single one could meet these rules by luck.
    for (let seed = 1; seed <= 300; seed += 1) {
      const round = tlRound(seed);
      const years = tlSorted(round).map(({ year }) => year);
      expect(years.every((year, i) => i === 0 || year - years[i - 1]! >= 2)).toBe(true);
      expect(round).not.toEqual(tlSorted(round));
      expect(round).toHaveLength(5);
    }
    // These eight years hold at most four trends two years apart, such as 2018, 2020, 2022 and
    // 2024, so a deal of five is impossible.
    const crowded = TL_ITEMS.filter(({ year }) => year >= 2018 && year <= 2025);
    expect(() => tlRound(1, crowded)).toThrow(new RangeError('Trend Timeline needs 5 items at least 2 years apart'));
    // The number of different labels; adding a trend means raising it.
    expect(new Set(TL_ITEMS.map(({ label }) => label)).size).toBe(122);
  });

  it('moves trends around locked spots', () => {
    const order = ['A', 'B', 'C', 'D', 'E'];
    const locked = [false, true, false, false, false];
    expect(tlMove(order, 0, 2, locked).join('')).toBe('CBADE');
    // Moves from a locked spot, onto a locked spot and past the end all leave the order as it was.
    // Only the content is compared, as copies come back.
    expect([tlMove(order, 1, 2, locked), tlMove(order, 0, 1, locked), tlMove(order, 0, 5)]).toEqual([order, order, order]);
    // Without a locked row, as in the last case, all spots are free.
    expect([tlNextSpot(0, 'later', locked), tlNextSpot(2, 'earlier', locked), tlNextSpot(4, 'later', locked), tlNextSpot(1, 'earlier')]).toEqual([2, 0, -1, 0]);
  });

  it('checks and scores', () => {
    const round = tlRound(1);
    const right = tlSorted(round).map(({ id }) => id);
    // Turning five around leaves the middle one in place.
    expect(tlCheck(right.toReversed(), round)).toEqual([false, false, true, false, false]);
    expect([tlPairs(right, round), tlPairs(right.toReversed(), round)]).toEqual([10, 0]);
    // The first would be 0 − 50 and is raised to 10; the others are 300 − 50 and 100 without
    // hints.
    expect([tlPoints(null, 0, 2), tlPoints(1, 5, 2), tlPoints(3, 5, 0)]).toEqual([10, 250, 100]);
    const rows = [[true, false, false, true, false], [true, true, true, true, true]];
    expect(tlShareText(3, rows, 2)).toBe('Trend Timeline #3 📱\n🟩⬜⬜🟩⬜\n🟩🟩🟩🟩🟩\nSorted in 2/3 · Chronically Online');
    expect(tlShareText(3, [], null)).toMatch(/X\/3 · Time Traveller$/);
  });
});

describe('reel or real', () => {
  it('shows the animal that the text tells of, and takes no part of a word for a thing', () => {
    // Both “steals” and “teacher” contain “tea”, yet only the last text is to show food.
    const texts = ['A pigeon looks at you.', 'Cow walks into a shop', 'Puppy steals a garland', 'The teacher is late', 'A whole street sings', 'You make tea for one.'];
    expect(texts.map(momentPicture)).toEqual(['pigeon', 'cow', 'dog', 'study', 'home', 'food']);
  });
  it('scores the crowd and the hot takes', () => {
    // The crowd figure is the share that says reel. 50 and 49 lie on either side of the line where
    // the majority changes.
    const deck = [50, 49, 92].map((crowd, i): ReelMoment => ({ id: `m${i}`, text: '', crowd }));
    // At 50 the crowd counts as saying reel, so the first two answers agree with it, and “real”
    // against 92 is the hot take.
    expect(rorScore(deck, ['reel', 'real', 'real'])).toMatchObject({ sync: 2, hotTakes: 1, points: 25, title: 'FYP Native' });
    // Answering real agrees with the rest of the crowd: 100 − 92 = 8.
    expect([agreePct(deck[0]!, 'real'), agreePct(deck[2]!, 'real')]).toEqual([50, 8]);
    expect(rorShareText(4, deck, ['real', 'reel', 'real'])).toBe('Reel or Real? #4 👑\n🌶️🌶️🌶️\nCrowd sync 0/3 · Main Character Energy');
  });

  it('deals ten different moments from a sound bank', () => {
    expect(new Set(rorDeck(5).map(({ id }) => id)).size).toBe(10);
    expect(new Set(ROR_MOMENTS.map(({ text }) => text)).size).toBe(ROR_MOMENTS.length);
    // Shares have to be whole percentages from 0 to 100.
    expect(ROR_MOMENTS.filter(({ crowd }) => !Number.isInteger(crowd) || crowd < 0 || crowd > 100)).toEqual([]);
  });
});

describe('the feed', () => {
  it('opens with a post of the mix and one that is none, the same for everybody', () => {
    for (let seed = 1; seed <= 60; seed += 1) {
      const { targets, feed } = algoRound(seed);
      const fits = feed.map(({ cat }) => targets.some((target) => target.cat === cat));
      // The last check wants exactly one of the first two posts to belong to the mix, in either
      // order. The set shows that no post appears twice.
      expect([feed.length, new Set(feed).size, fits[0] !== fits[1]]).toEqual([25, 25, true]);
    }
    expect(algoRound(9)).toEqual(algoRound(9));
    expect(new Set(ALGO_POSTS.map(({ caption }) => caption)).size).toBe(150);
  });

  it('weighs an extra like as much as a missing one', () => {
    const round = algoRound(7);
    // Likes the wanted number of posts of each target category plus some extra, so of(0) is the
    // perfect mix.
    const of = (extra: number) => round.targets.flatMap(({ cat, count }) => round.feed.filter((post) => post.cat === cat).slice(0, count + extra).map(({ id }) => id));
    // A post whose category is in none of the targets.
    const stray = round.feed.find(({ cat }) => round.targets.every((target) => target.cat !== cat))!.id;
    const vibes = [of(0), of(1), of(2), [...of(0), stray], [], [...of(0), of(0)[0]!]].map((liked) => algoScore(round, liked).vibe);
    // In order: the exact mix, one extra per category, two extra, one stray post, nothing at all,
    // and the exact mix with one id given twice, which costs nothing.
    expect(vibes).toEqual([100, 77, 63, 91, 0, 100]);
  });
});
