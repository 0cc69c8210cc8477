/*
 * Checks the couples rules through their common index, mostly with fixed inputs and exact results.
 * Much of it guards what two phones must agree on without talking: seeded deals, masked picks and
 * links that survive a round trip. The rest covers input that may be damaged or unwelcome, such as
 * edited links, stored text and lines written by a partner, and the scores and wording built from
 * valid answers.
 */
import { rng } from '@/core/chance';
import * as rules from './index';

/**
 * Turns the seeded generator into the draw that duoDeal takes: a whole number from 0 up to, but
 * not including, the limit. Each call starts a new sequence, so equal seeds repeat a deal.
 */
const draw = (seed: number) => {
  const next = rng(seed);
  return (limit: number) => Math.floor(next() * limit);
};

test('days, names and masked picks survive the trip to the other phone', () => {
  expect([rules.couplesHash(''), rules.couplesHash('abc')]).toEqual([2166136261, 440920331]);
  // 2024 is a leap year, so 29 February lies between the two dates and makes the distance 2. The
  // reversed order gives a negative number.
  expect([rules.couplesDaysBetween('2024-02-28', '2024-03-01'), rules.couplesDaysBetween('2024-03-01', '2024-02-28')]).toEqual([2, -2]);
  // The date is built in local time one minute before midnight. Read in UTC, it would already be
  // the 6th anywhere west of Greenwich.
  expect(rules.couplesDay(new Date(2025, 2, 5, 23, 59))).toBe('2025-03-05');
  // Emoji and outer spaces are dropped, a name with no Latin letters or one that is not a string
  // gives way to the fallback, and a long one is cut to 16.
  expect(['  Ria  💗 ', 'रिया', 7, 'a'.repeat(20)].map((name) => rules.couplesName(name, 'You'))).toEqual(['Ria', 'You', 'You', 'a'.repeat(16)]);
  // The picks include base - 1, the highest digit each base allows, since a mask that wraps
  // wrongly would show there first.
  for (const base of [2, 4]) {
    const picks = [0, 1, 1, 0, base - 1, 1, 0];
    for (const seed of [0, 7, 999_999_999]) expect(rules.unmaskPicks(seed, rules.maskPicks(seed, picks, base), 7, base)).toEqual(picks);
  }
  // Four picks are expected: too few digits, too many, a letter, a digit outside the default base
  // and values that are not strings each give null instead of a partial list.
  expect(['012', '01234', '012a', '0124', 12, null].map((text) => rules.unmaskPicks(5, text, 4))).toEqual([null, null, null, null, null, null]);
  // Leading zeros are accepted, ten digits are too many, and the number 42 is refused because a
  // seed is read from link text.
  expect(['42', '007', '1234567890', '', '-1', '1.5', 42].map(rules.parseSeed)).toEqual([42, 7, null, null, null, null, null]);
});

/**
 * Gives the parsers what a real link would: a plain record whose values are all strings, already
 * decoded by URL.
 */
const query = (link: string) => Object.fromEntries(new URL(link.replace('quipzy://', 'https://q/')).searchParams);

test('links bring the first partner’s answers, and nothing from a broken one', () => {
  const know = [0, 1, 2, 3, 0, 1, 2];
  expect(rules.knowParseLink(query(rules.knowLink(42, know, 'Ria')))).toEqual({ version: 3, seed: 42, answers: know, nameA: 'Ria' });
  const votes = [0, 1, 0, 1, 1, 0, 0, 1, 1, 0];
  const likely = query(rules.likelyLink(42, votes, 'Ria', 'Dev K.'));
  expect(rules.likelyParseLink(likely)).toEqual({ version: 3, seed: 42, votesA: votes, nameA: 'Ria', nameB: 'Dev K.' });
  // Every change spoils one parameter of a link that is otherwise valid, so the null can only come
  // from that one: an unknown version, a ten-digit seed, nine votes instead of ten, and a vote of
  // 2 where only 0 and 1 exist.
  for (const broken of [{ version: '4' }, { s: '1234567890' }, { v: '010101010' }, { v: '0120101010' }]) expect(rules.likelyParseLink({ ...likely, ...broken })).toBeNull();
  // Version 1 links were dealt from the first 64 prompts, so no later index may turn up for them.
  expect(Math.max(...[1, 2, 3].flatMap((seed) => rules.likelyRound(seed, 1)))).toBeLessThan(64);
  // Pick 0 has to survive although it is falsy, and the empty name comes back as the fallback.
  for (const pick of [0, 1, 2, 3]) expect(rules.dailyParseLink(query(rules.dailyLink('2025-03-05', pick, '')))).toMatchObject({ day: '2025-03-05', pickA: pick, nameA: 'Partner' });
  // The options end at 3, the day needs its zeros, and version 3, which the other links accept, is
  // unknown to the daily one.
  for (const broken of [{ p: '4' }, { d: '2025-3-5' }, { version: '3' }]) expect(rules.dailyParseLink({ d: '2025-03-05', p: '1', ...broken })).toBeNull();
});

test('the daily card counts a day once, and its streak lives until the next evening', () => {
  const stats = { lastDay: '2025-03-04', streak: 3, best: 5, played: 9, matches: 4 };
  // The next day extends the streak from 3 to 4, but the best stays at 5 because 4 does not beat
  // it.
  expect(rules.dailyRecord(stats, '2025-03-05', true)).toEqual({ lastDay: '2025-03-05', streak: 4, best: 5, played: 10, matches: 5 });
  expect(rules.dailyRecord(stats, '2025-03-07', false).streak).toBe(1);
  // toBe asks for the very same object: a second play on a counted day must not change or copy the
  // record.
  expect(rules.dailyRecord(stats, '2025-03-04', true)).toBe(stats);
  // On the 5th the streak still stands, since that day can yet be played; by the 6th a whole day
  // was missed.
  expect(['2025-03-04', '2025-03-05', '2025-03-06'].map((day) => rules.dailyLiveStreak(stats, day))).toEqual([3, 3, 0]);
  // Fields are repaired one by one: a bad day becomes null, a negative streak 0, 3.7 is rounded
  // down and missing counts start at 0.
  expect(rules.dailyParseStats('{"lastDay":"x","streak":-2,"best":3.7}')).toEqual({ lastDay: null, streak: 0, best: 3, played: 0, matches: 0 });
  expect(rules.dailyParseStats('nonsense').lastDay).toBeNull();
  expect(rules.dailyShareText('2025-03-05', 'Ria', 'Dev', true, 4)).toContain(rules.DAILY_BANK[rules.dailyIndex('2025-03-05')]!.q);
});

test('scores, verdicts and what is shared of them', () => {
  // Places 3 and 6 differ, which leaves 5 of 7, or 71.4, rounded to 71.
  expect(rules.knowScore([0, 1, 2, 3, 0, 1, 2], [0, 1, 2, 0, 0, 1, 3])).toEqual({ matches: 5, total: 7, pct: 71 });
  expect([71, 100, 0].map((pct) => rules.knowVerdict(pct).title)).toEqual(['Main character couple', 'Every detail remembered', 'New season unlocked']);
  expect([9, 7, 4, 3].map((agreed) => rules.likelyVerdict(agreed, 10).title)).toEqual(['Same brain, two bodies', 'Vibe matched', 'Healthy debate couple', 'Total opposites']);
  // 10 and 9 stand on either side of the limit for the first star.
  expect([100, 50, 10, 9].map((pct) => rules.duoTier(pct).stars)).toEqual([5, 3, 1, 0]);
  expect([rules.duoTier(80, 'both').line, rules.duoTier(80).line, rules.duoTier(100, 'sort').title]).toEqual(['Same wavelength, mostly.', 'You basically read each other’s minds.', 'Same wishlist']);
  // The third answer is missing and counts as a miss. The total stays 3, so one match makes 33.
  expect(rules.duoScore([1, 2, 3], [1, 0])).toEqual({ marks: [true, false, false], matches: 1, total: 3, pct: 33 });
  // Place 3 exists only in the second list and still counts as liked by somebody, so the one
  // shared card is 1 of 4.
  expect(rules.duoOverlap([2, 1, 0], [2, 0, 1, 1])).toEqual({ items: [{ k: 0, both: true }], pct: 25 });
  // 5000 itself is too slow and a negative time is not valid, which leaves 4999 and 1200.
  expect(rules.duoQuickCount([4999, 5000, -1, 1200])).toBe(2);
  const shared = rules.duoShareText('likely', 'A', 'B', 70, [true, false], 3).split('\n');
  expect(shared).toEqual(["👉 Who's More Likely? · 70% in sync · Main character couple", '💗🤍', '🔥 3-day streak', 'Play with your person on Quipzy 💗']);
  // Nothing is scored there, so nothing is claimed.
  expect(rules.duoShareText('cups', 'A', 'B', 0, [])).toBe('🃏 Sealed Cards\nPlay with your person on Quipzy 💗');
});

test('two phones deal the same cards', () => {
  expect(rules.duoDeal('cups', draw(1), 0)).toEqual([]);
  expect(rules.duoDeal('envelope', draw(1), 0)).toHaveLength(14);
  // 18:30 UTC on the 4th is midnight in India, so the card of the 5th is due.
  expect(rules.duoDeal('daily', draw(1), Date.UTC(2025, 2, 4, 18, 30))).toEqual([rules.dailyIndex('2025-03-05')]);
  const likely = rules.duoDeal('likely', draw(9), 0);
  // The set proves that the ten prompts are distinct, and the second deal that the same seed
  // repeats them in the same order.
  expect([new Set(likely).size, likely]).toEqual([10, rules.duoDeal('likely', draw(9), 0)]);
  const cats = (level: number) => rules.c2FutureDeal(3, level).map((ref) => rules.C2_FUTURE_CARDS[ref]!.cat);
  // Level 2 deals no intimacy card at all; level 3 keeps its three for the end.
  expect([cats(2).length, cats(2).includes('intimacy'), cats(3).slice(-3)]).toEqual([15, false, ['intimacy', 'intimacy', 'intimacy']]);
  // The exact order is pinned because a changed shuffle would make phones with different builds
  // deal differently.
  expect(rules.shuffled([0, 1, 2, 3, 4, 5], 1)).toEqual([4, 1, 5, 2, 0, 3]);
  // Only the first two dares of a partner are considered, so dropping the third leaves the board
  // unchanged. "x" is too short and is refused, and its cup goes to the app: one from each partner
  // and four from the app.
  const board = rules.c2DealCups(2, 5, ['Hum our song', 'x', 'Never looked at'], ['Do the naagin dance']);
  expect(board).toEqual(rules.c2DealCups(2, 5, ['Hum our song', 'x'], ['Do the naagin dance']));
  expect(board.map(({ by }) => by).toSorted()).toEqual(['a', 'app', 'app', 'app', 'app', 'b']);
  // Only 2 is a number in both answers and also in the last list: 1 is absent from that list, and
  // '3' is text.
  expect(rules.c2FutureMatch([1, 2, 3], [1, 2, '3'], [2, 3]).matches).toEqual([2]);
});

test('hearts are compared by tempo and by beat', () => {
  // Taps are sorted, and those that are negative, too late or NaN are dropped.
  expect(rules.c2CleanTaps([1000, 100, 0, 500, 1500, -5, 10_001, NaN])).toEqual([0, 500, 1000, 1500]);
  // At 200 ms apart, 50 of these taps fall before 10,000, so the 40 comes from a cap on their
  // number and not from the time limit.
  expect(rules.c2CleanTaps(Array.from({ length: 60 }, (_, i) => i * 200))).toHaveLength(40);
  const steady = [0, 500, 1000, 1500];
  const others = [steady, [250, 750, 1250, 1750], [0, 600, 1200, 1800], [0, 500]];
  // Against a beat of 500 ms, the same tempo half a beat late still earns 50, a slower tempo of
  // 600 ms gives 65, and two taps are too few to compare.
  expect(others.map((taps) => rules.c2SyncPct(steady, taps).pct)).toEqual([100, 50, 65, 0]);
  // 60,000 / 500 is 120 beats a minute; too few taps give null instead of a guess.
  expect(rules.c2SyncPct(steady, [0, 500]).bpm).toEqual([120, null]);
});

test('levels open one condition at a time', () => {
  // Everything is granted here except the second partner's opt-in, so each case below takes away
  // just one more condition.
  const facts = { minor: false, adultOk: true, consent: { v: 1, day: '2025-03-05' }, optIn: [true, false] };
  const need = (level: number, more = {}) => {
    const gate = rules.c2Gate(level, { ...facts, ...more });
    return gate.ok ? null : gate.need;
  };
  // Level 1 is open even to a minor. From level 2 on, being a minor closes the level although
  // adultOk is true.
  expect([need(1, { minor: true }), need(2, { minor: true }), need(2, { adultOk: false }), need(3, { consent: null })]).toEqual([null, 'minor', 'age', 'consent']);
  expect([need(2), need(4), need(4, { optIn: [true, true] })]).toEqual([null, 'optin', null]);
  expect(rules.c2ParseConsent(rules.c2ConsentValue('2020-01-01'))).toEqual({ v: 1, day: '2020-01-01' });
  // Consent counts only if it is whole: another version or a day without its zeros is treated as
  // no consent.
  for (const text of [null, '', '{', '[]', '{"v":2,"day":"2025-03-05"}', '{"v":1,"day":"2025-3-5"}']) expect(rules.c2ParseConsent(text)).toBeNull();
  // Tamil has no counterpart among these languages, so the choice falls to the profile, where
  // Telugu is looked for before Hindi whatever their order.
  expect(rules.c2DefaultLang({ afterDark: 'ta', profileLangs: ['Hindi', 'Telugu'] })).toBe('tg');
  // How a game is explained is in the language of its cards.
  expect(['thisthat', 'envelope', 'futuremap'].map((game) => rules.gameLang(game, 'te'))).toEqual(['en', 'te', 'tg']);
});

const CODE = 'Plain words only, no code or tags.';
const LINK = 'No links or handles, please.';
// A null reason means that the text passes unchanged. The pairs mark the edges: 90 characters pass
// and 91 do not, "&amp;" is an entity but a lone "&" is not, and ".in" is an ending in "chai.in"
// but not in "wait.income". The phone number is found although spaces and a hyphen split it.
test.each<[string, string | null]>([
  ['abc', 'Write a little more (4+ characters).'],
  ['a'.repeat(91), 'Keep it under 90 characters.'],
  ['a'.repeat(90), null],
  ['call me 98-76 54 321', 'No phone numbers, please.'],
  ['metadata: read it out', CODE],
  ['tom &amp; jerry', CODE],
  ['2 & 3 more hugs', null],
  ['meet at chai.in now', LINK],
  ['wait.income is low', null],
  ['write to @dev', LINK],
  ['do a NAKED dance', 'Keep it sweet, flirty or funny, never explicit.'],
])('a dare for the cups: %s', (text, reason) => expect(rules.c2CheckText(text)).toEqual(reason ? { ok: false, reason } : { ok: true, text }));

// This check draws other borders than c2CheckText. A space ends a run of digits, so 98765 43210
// passes while 987654 does not, and "@" is refused only when a name follows directly. Digits used
// as letters and words spelled out with spaces are still caught.
test.each([
  ['  Hum   our song ', true],
  ['who reads first, door open is fine, dil do, a bit cheesy', true],
  ['five hugs to 98765 43210', true],
  ['987654 hugs', false],
  ['taking screenshots', false],
  ['p0rn night', false],
  ['see @dev', false],
  ['open @ home', true],
  ['v o d k a time', false],
])('what one partner writes for the other: %s', (text, ok) => expect(rules.checkCoupleText(text).ok).toBe(ok));

test('only what both like is ever shown', () => {
  // Both of the second partner's notes stay hidden, because that partner voted yes on cards 0 and
  // 1. Cards 2 and 3 were refused by one side and do not appear, not even by their index.
  expect(rules.c2Blind([2, 1, 0, 2], [2, 2, 2, 0], ['', 'after dinner'], ['never seen', 'nor this'])).toEqual({
    items: [
      { k: 0, kind: 'yes', notes: [] },
      { k: 1, kind: 'maybeIf', notes: ['after dinner'] },
    ],
    pct: 50,
  });
  // With three cards, 9 and 'x' name none of them. Card 1 is in both lists and ends as a yes, so
  // its note "soon" is dropped.
  expect(rules.c2VotesFromLink({ y: [1, 9, 'x'], m: [1, 2], t: { 1: 'soon', 2: ' later ' } }, 3)).toEqual({ votes: [0, 2, 1], notes: ['', '', 'later'] });
  expect(rules.c2VotesToLink([2, 1, 0], ['x', 'soon'])).toEqual({ y: [0], m: [1], t: { 1: 'soon' } });
  // A long note is cut to 60, while a single letter is below the minimum of two and becomes empty.
  expect([rules.c2CleanNote('a'.repeat(70)).length, rules.c2CleanNote('a'), rules.c2CleanNote(null)]).toEqual([60, '', '']);
});

test('boundaries take out exactly what they name', () => {
  const left = (level: number, ...bounds: string[]) => new Set(rules.cupsDeck(level, 'en', [], 1, bounds).map(({ text }) => text));
  // Lists the places in the bank whose English text no longer occurs in the deck once the
  // boundaries are applied.
  const gone = (level: number, ...bounds: string[]) => rules.CUP_DARES[rules.CUP_LEVELS[level]!.id].flatMap(({ en }, i) => (left(level, ...bounds).has(en) ? [] : [i]));
  // These places depend on the order of the bank, so moving a dare inside its level breaks the
  // boundary that names it.
  expect(gone(3, 'touch', 'whisper')).toEqual([0, 1, 2, 4, 5, 6, 7, 8]);
  // "confess" removes no single dare from level 2; it closes the whole level instead, as the next
  // check shows.
  expect([gone(1, 'touch'), gone(0, 'touch', 'whisper'), gone(2, 'confess')]).toEqual([[2, 5], [], []]);
  expect([rules.cupLevelOpen(2, ['confess']), rules.cupLevelOpen(2, []), rules.cupLevelOpen(1, ['confess'])]).toEqual([false, true, true]);
  const deck = ['a', 'b', 'c', 'd'].map((text) => ({ text }));
  // Four dares repeat to fill six cups. Board 0 would take abcdab, and board 1 goes on from there
  // with cdabcd.
  expect(rules.cupsBoard(deck, 1).map(({ text }) => text).join('')).toBe('cdabcd');
  expect(rules.cupsBoard([], 0)).toEqual([]);
});

test('the words of a live room', () => {
  const names = ['Ria', 'Dev'] as const;
  const card = { kind: 'guess', ref: 0, lvl: null, tod: null, prompt: 'Tea?', options: null, count: 2 } as const;
  expect(rules.liveCardText('deck', card, 0, 'en', names)?.options).toEqual(names);
  expect(rules.liveCardText('nobody', card, 0, 'en', names)).toBeUndefined();
  // A place outside the bank gives an empty card, whereas an unknown game gives undefined.
  expect(rules.liveCardText('kitna', { ...card, ref: -1 }, 0, 'en', names)).toEqual({ kicker: '', text: '', detail: '', options: [] });
  expect(rules.duoCardText('futuremap', 0, 'ta', names).text).toBe(rules.C2_FUTURE_CARDS[0]!.t.en);
  expect(rules.turnPrompt('both', 'guesser', 'Ria')).toBe('Your pick. Kept secret until the reveal');
  // Each step is measured against all the marks, not those so far, so a miss holds the meter where
  // it was and the last step equals the final score.
  expect([rules.meterSteps([true, false, true, true]), rules.meterSteps([true, true, false])]).toEqual([[25, 25, 50, 75], [33, 67, 67]]);
  const line = (notice: string | null) => rules.noticeLine(notice, () => 'Dev', 'me');
  expect([line(null), line('other'), line('timeout:u2')]).toEqual([undefined, undefined, "Dev didn't come back in time, so the round was called off."]);
  expect([line('timeout'), line('timeout:me')].map((text) => text?.slice(0, 12))).toEqual(['The round wa', 'You were awa']);
  const another = (notice: string | null, isHost: boolean) => rules.anotherLine(notice, 'Dev', 'me', isHost);
  expect([another('declined:me', true), another('declined:u2', true)]).toEqual([undefined, 'Dev said “Not tonight”. Something else, maybe?']);
  // Whoever asked for another game is not told about it as host, but as guest learns that the
  // partner will pick.
  expect([another('another:u2', true), another('another:me', false), another('another:me', true), another('timeout:u2', true)]).toEqual([
    'Dev wants another game. Your pick!',
    'Dev picks the next game.',
    undefined,
    undefined,
  ]);
  // Time left is rounded up to whole seconds and stops at 0 once the limit has long passed.
  expect([rules.awayLeft(0, 999_999), rules.awayLeft(1000, 180_999), rules.mmss(65)]).toEqual([0, 1, '1:05']);
});

test('an invitation to choose is taken whole or not at all', () => {
  const picks = [0, 1, -1, 0, 1, 0, 1, 0, 1, 0];
  const sent = { v: 1, ids: rules.CHOOSE_PAIRS.slice(0, 10).map(({ id }) => id), a: picks };
  // Unknown fields are stripped instead of spoiling the invitation, and the second partner's picks
  // are optional.
  expect(rules.validChooseInvitation({ ...sent, more: 'gone' })).toEqual(sent);
  expect(rules.validChooseInvitation({ ...sent, b: picks })).toEqual({ ...sent, b: picks });
  // One fault each: an unknown version, nine ids, a repeated id, an id that no pair has, a pick
  // outside -1 to 1, and a second list that is too short.
  const broken = [{ v: 2 }, { ids: sent.ids.slice(1) }, { ids: [...sent.ids.slice(1), sent.ids[1]] }, { ids: [...sent.ids.slice(1), 'nobody'] }, { a: [2, ...picks.slice(1)] }, { b: [0] }];
  expect(broken.map((change) => rules.validChooseInvitation({ ...sent, ...change }))).toEqual(broken.map(() => null));
  expect([null, [], 'x'].map(rules.validChooseInvitation)).toEqual([null, null, null]);
});
