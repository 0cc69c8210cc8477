/*
 * Checks the auction from its money steps to the final results, along with the content, the
 * editor's validation, the view sent to players and the sound cues. Most rule tests build a fresh
 * state with auction or opened, then drive it by bids, passes, leaves and ticks. Times are plain
 * numbers handed to the rules, so a test moves on by passing a later one. The order of calls
 * matters within a test, as each step works on the state left by the last.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { dealTable } from '../rooms/dealTable';
import heroes from './content/heroes.json';
import { HEROES } from './heroes';
import { maValidateActor, maValidateMovie, maValidateScoring, maValidateSettings } from './maChecks';
import { maFmt, maIncrements, maMinBid, maOpeningBid } from './maMoney';
import { maApplySettings, maBid, maCreate, maEligible, maJoin, maLeave, maPass, maRename, maStart, type MaState, maTick } from './maRules';
import { MA_SCORING, maMovieScore, type MaFilm, maScore } from './maScore';
import { movieAuctionRoom } from './movieAuctionRoom';
import { toRoom } from './movieAuctionView';
import { movieCues } from './screens/movieCues';

/**
 * As it stands, such a film is worth 70 base points under MA_SCORING: 50 for the verdict, 10 for
 * 50 Cr and 10 for the curated score.
 */
const film = (id: string, more: Partial<MaFilm> = {}): MaFilm => ({ id, title: id, year: 2000, posterUrl: null, baseLakh: 200, verdict: 'HIT', grossCr: 50, curated: 50, ...more });

/** Two players before the first film opens, or with `films` of their own. */
function auction(films = [film('a'), film('b')], budget = 1000, people = ['zoya', 'kabir']): MaState {
  // The first of people creates the room and the others join it, so there has to be at least one.
  const state = maCreate('ABC234', { id: people[0]!, name: people[0]! }, 0, { budget });
  people.slice(1).forEach((id, i) => maJoin(state, { id, name: id }, i + 1));
  maStart(state, { actor: { id: 'x', name: 'X', industry: 'tollywood', imageUrl: null }, movies: films, timerMs: 10_000, scoring: MA_SCORING }, 0);
  return state;
}
/**
 * Jumps to the very moment the current stage ends; it needs a lot on the table.
 */
const next = (state: MaState) => maTick(state, state.lot!.stageEndsAt);
/**
 * The one tick takes the first film from its reveal to the stage where bids are taken.
 */
const opened = (...args: Parameters<typeof auction>) => {
  const state = auction(...args);
  next(state);
  return state;
};

test('money follows the purse', () => {
  // Each row is the lowest bid, the small step and the large step for that purse.
  expect([100, 1000, 10_000].map((purse) => [maMinBid(purse), ...maIncrements(purse)])).toEqual([[10, 5, 10], [50, 50, 100], [500, 500, 1000]]);
  // The opening bid is held between the lowest bid and the purse: 200 stays, -4 rises to 50, and
  // 5000 falls to the whole purse of 100.
  expect([maOpeningBid(1000, 200), maOpeningBid(1000, -4), maOpeningBid(100, 5000)]).toEqual([200, 50, 100]);
  // 100 lakh make one crore, and trailing zeros are dropped, so 1050 reads 10.5.
  expect([1234, 100, 99, 1050].map(maFmt)).toEqual(['₹12.34Cr', '₹1Cr', '₹99L', '₹10.5Cr']);
});

test('a bid has to be for the price that its bidder saw; a pass in between changes none', () => {
  const state = opened(undefined, 1000, ['zoya', 'kabir', 'meher']);
  const at = state.lot!.stageEndsAt - 5000;
  // Taken before the pass, and still good for the opening bid after it; that bid is what makes it
  // stale.
  const seen = state.version;
  expect(maPass(state, 'meher', at)).toEqual({ ok: true });
  expect(maBid(state, 'zoya', seen, 'open', at)).toEqual({ ok: true, amount: 200 });
  expect(maBid(state, 'kabir', seen, 'small', at)).toMatchObject({ code: 'stale' });
  expect(maBid(state, 'zoya', state.version, 'small', at)).toMatchObject({ code: 'leader' });
  expect(maBid(state, 'meher', state.version, 'small', at)).toMatchObject({ code: 'passed' });
  // 200 plus the large step of 100 for a purse of 1000.
  expect(maBid(state, 'kabir', state.version, 'large', at)).toEqual({ ok: true, amount: 300 });
  expect(maBid(state, 'zoya', state.version, 'small', at + 1)).toMatchObject({ code: 'debounce' });
  // The end of the stage itself is already too late for a bid.
  expect(maBid(state, 'zoya', state.version, 'small', state.lot!.stageEndsAt)).toMatchObject({ code: 'timer' });
  // The history runs from the newest bid to the oldest, and refused bids don't count towards the
  // two.
  expect(state.lot).toMatchObject({ bid: 300, leader: 'kabir', bids: 2, history: [{ userId: 'kabir' }, { userId: 'zoya' }] });
  next(state);
  expect(state.lot!.stage).toBe('sold');
  expect(state.players.kabir).toMatchObject({ spent: 300, won: [{ movieId: 'a', price: 300 }] });
});

test('a film closes as soon as nobody can say any more', () => {
  const alone = auction();
  // Given before the film opens, the pass still holds once it does.
  maPass(alone, 'kabir', 0);
  next(alone);
  expect(maEligible(alone)).toEqual(['zoya']);
  // Kabir is out, so nobody is left to answer and the film is sold without waiting for the timer.
  maBid(alone, 'zoya', alone.version, 'open', 4000);
  expect(alone.lot!.stage).toBe('sold');

  const unwanted = auction();
  maPass(unwanted, 'kabir', 0);
  maPass(unwanted, 'zoya', 0);
  next(unwanted);
  // With both out the film closes on opening, and is still recorded, without a buyer and at price
  // 0.
  expect([unwanted.lot!.stage, unwanted.sales]).toEqual(['unsold', [{ movieId: 'a', userId: null, price: 0 }]]);

  // The opening bid takes the whole purse of 1000, so the other player can't go higher.
  const dear = opened([film('a', { baseLakh: 1000 })]);
  maBid(dear, 'zoya', dear.version, 'open', 4000);
  expect(dear.lot!.stage).toBe('sold');

  // The same film stands in the list twice. It is sold the first time; the three ticks lead past
  // that sale to the second opening, which ends unsold and adds no further sale.
  const twice = opened([film('a'), film('a')]);
  maBid(twice, 'zoya', twice.version, 'open', 4000);
  next(twice);
  next(twice);
  next(twice);
  maBid(twice, 'zoya', twice.version, 'open', 30_000);
  next(twice);
  expect([twice.lot!.stage, twice.sales.length]).toEqual(['unsold', 1]);
  next(twice);
  expect(twice).toMatchObject({ phase: 'final', results: { winners: ['zoya'] } });
  expect(maJoin(twice, { id: 'meher', name: 'Meher' }, 0)).toMatchObject({ code: 'started' });
});

test('whoever leads and leaves takes their bid along, and the film opens anew', () => {
  const state = opened(undefined, 1000, ['zoya', 'kabir', 'meher']);
  maBid(state, 'zoya', state.version, 'open', 4000);
  maBid(state, 'kabir', state.version, 'small', 5000);
  maPass(state, 'zoya', 5500);
  const seen = state.version;
  maLeave(state, 'kabir', 6000);
  // The time starts over as well: leaving at 6000 plus a timer of 10000 gives 16000.
  expect(state.lot).toMatchObject({ stage: 'open', leader: null, bid: null, stageEndsAt: 16_000 });
  // The bid that was seen is gone, so a version from before the departure no longer fits.
  expect(maBid(state, 'meher', seen, 'small', 6500)).toMatchObject({ code: 'stale' });
  // Zoya had passed, but the new opening lets her bid again, from 200 rather than from the price
  // Kabir had reached.
  expect(maBid(state, 'zoya', state.version, 'open', 7000)).toEqual({ ok: true, amount: 200 });
});

test('a film whose buyer has left isn’t told as one that nobody wanted', () => {
  const state = opened(undefined, 1000, ['zoya', 'kabir', 'meher']);
  maBid(state, 'zoya', state.version, 'open', 4000);
  next(state);
  maLeave(state, 'zoya', 20_000);
  while (state.phase !== 'final') next(state);
  // Film a was sold to Zoya before she went, so just b is told as unsold.
  expect(state.results!.unsold.map(({ movieId }) => movieId)).toEqual(['b']);
});

test('a film names its buyer, also when they leave right after the hammer', () => {
  // The name kept under former has to win over the one that the lot carries.
  const lot = { leader: 'zoya', leaderName: 'roaster', stage: 'sold', movie: {} };
  expect(toRoom({ former: [{ id: 'zoya', name: 'Zoya' }], lot }).lot).toMatchObject({ leaderName: 'Zoya' });
});

test('a lobby takes names and settings that fit', () => {
  const state = maCreate('ABC234', { id: 'zoya', name: 'Zoya' }, 0);
  // A name of emoji alone is refused, while spaces and angle brackets are stripped from one that
  // is otherwise fine.
  expect([maRename(state, 'zoya', '🔥🔥'), maRename(state, 'zoya', ' <मीरा> ')]).toMatchObject([{ ok: false }, { ok: true }]);
  expect(state.players.zoya!.name).toBe('मीरा');
  const { version } = state;
  expect(maApplySettings(state, { budget: '2500', industry: 'hollywood' })).toMatchObject({ error: 'Pick Tollywood, Bollywood or Kollywood.' });
  // The valid budget is kept although the industry in the same call was refused, and the version
  // that bids are checked against doesn't move.
  expect(state).toMatchObject({ budget: 2500, version });
  maApplySettings(state, { actorId: 'prabhas', actorName: 'Prabhas' });
  // A change of industry has to drop the chosen actor.
  maApplySettings(state, { industry: 'kollywood' });
  expect(state).toMatchObject({ industry: 'kollywood', actorId: null });
});

test('points follow verdict, box office and price; whoever buys nothing gets no award', () => {
  // Both prices fall to the cost floor of 0.5, so 70 / 0.5 gives 140 twice.
  expect([30, 50].map((price) => maMovieScore(film('a'), price, 1000, MA_SCORING).ratio)).toEqual([140, 140]);
  // Both prices are a fifth of their purse, which is a cost of 2 either way.
  expect(maMovieScore(film('a'), 400, 2000, MA_SCORING)).toEqual(maMovieScore(film('a'), 200, 1000, MA_SCORING));
  // Every film costs 100, including one the snapshot doesn't know: the mogul pays 400 but has
  // three films scored.
  const buyer = (id: string, ...won: string[]) => ({ id, name: id, spent: 100 * won.length, bids: 1, won: won.map((movieId) => ({ movieId, price: 100 })) });
  const films = [film('a', { verdict: 'ALL_TIME_BLOCKBUSTER' }), film('b', { verdict: 'ALL_TIME_BLOCKBUSTER' }), film('c', { verdict: 'BLOCKBUSTER' }), film('d'), film('e')];
  const results = maScore({ movies: films, scoring: MA_SCORING }, [buyer('hoarder'), buyer('mogul', 'a', 'b', 'c', 'gone'), buyer('fan', 'd')], 1000);
  // An all-time blockbuster counts as a blockbuster and as a hit, hence 3 and 3 for the mogul. The
  // fan gets 70 + 21 for the film and 9 for the nine tenths left, 100 in all; the hoarder has just
  // the capped 10 for an untouched purse.
  expect(results.players.map(({ id, rank, blockbusters, hits }) => [id, rank, blockbusters, hits])).toEqual([['mogul', 1, 3, 3], ['fan', 2, 0, 1], ['hoarder', 3, 0, 0]]);
  expect(results.awards.map(({ id, userIds }) => [id, userIds])).toEqual([
    ['auction-king', ['mogul']],
    ['smart-buyer', ['mogul']],
    ['blockbuster-collector', ['mogul']],
    ['box-office-boss', ['mogul']],
    ['budget-master', ['fan']],
  ]);
  expect(results.unsold).toMatchObject([{ movieId: 'e' }]);
  // Without the bonus for money left both totals are 0: a draw with two winners, yet no award.
  const nobody = maScore({ movies: films, scoring: { ...MA_SCORING, remainingEnabled: false } }, [buyer('a'), buyer('b')], 1000);
  expect(nobody).toMatchObject({ draw: true, winners: ['a', 'b'], awards: [] });
});

test('an editor hears of every fault at once', () => {
  // The thresholds at positions 0 and 2 share minCr 1. The 12.5 lies within the range but isn't a
  // whole number.
  expect(maValidateScoring({ boxOffice: [{ minCr: 1, points: 1 }, { minCr: 2, points: 12.5 }, { minCr: 1, points: 2 }], bonuses: { hits: { count: 0 }, topGross: { count: 4 }, atb: 3 } })).toEqual({
    ok: false,
    errors: { 'boxOffice.1': 'minCr 0–100000, points 0–1000', boxOffice: 'Thresholds must be distinct', 'bonuses.hits.count': '1–10', 'bonuses.atb': 'object' },
  });
  expect(maValidateSettings({ defaultBudget: '2500' })).toMatchObject({ ok: true, value: { defaultBudget: 2500 } });
  // toMatchObject asks for this error and leaves room for others.
  expect(maValidateSettings({ defaultBudget: 2505, enabled: 'yes' })).toMatchObject({ errors: { enabled: 'true/false' } });
  // With its spaces the name would be three characters long, so it has to be trimmed before it is
  // measured.
  expect(maValidateActor({ name: ' P ' })).toMatchObject({ errors: { name: '2–60 characters', industry: expect.any(String) } });
  // A title too long is cut to 80 characters instead of refused, the gross is rounded to two
  // decimals, and the base price and enabled are filled in.
  expect(maValidateMovie({ title: 'x'.repeat(100), releaseYear: 2000, worldwideGross: 123.456, verdict: 'HIT', curatedScore: 1 })).toMatchObject({
    ok: true,
    value: { title: 'x'.repeat(80), worldwideGross: 123.46, basePriceLakh: 50, enabled: true },
  });
});

test('every hero has ten films that can be stored, and a film is the same under every hero', () => {
  const faulty = heroes.flatMap((hero) => [maValidateActor(hero), ...hero.movies.map(maValidateMovie)]).filter(({ ok }) => !ok);
  expect(faulty).toEqual([]);
  // A title that appears twice makes the set smaller than ten, so this catches repeats as well as
  // a wrong number.
  expect(heroes.filter(({ movies }) => new Set(movies.map(({ title }) => title)).size !== 10)).toEqual([]);
  const films = new Map<string, string>();
  // The map keeps the first film seen under an id, and later ones must match its JSON exactly,
  // down to the order of the keys.
  for (const each of HEROES.flatMap((hero) => hero.films)) expect(films.set(each.id, films.get(each.id) ?? JSON.stringify(each)).get(each.id)).toBe(JSON.stringify(each));
  expect(new Set(HEROES.map(({ id }) => id)).size).toBe(HEROES.length);
  expect(findBannedTerms(JSON.stringify(heroes))).toEqual([]);
});

test('verdicts stay on the server until the end, also when somebody goes', () => {
  const room = dealTable(movieAuctionRoom, undefined, { budget: 1000, industry: 'tollywood', actorId: 'prabhas' });
  // Looks for field names in the serialized view, at any depth.
  const hidden = /verdict|grossCr|baseLakh|curated/;
  room.tick();
  room.play('bid', 'a', { kind: 'open', version: room.see('a').version });
  expect(room.see('b')).toMatchObject({ lot: { leader: 'a', stage: 'open' }, me: { leader: false } });
  room.play('bid', 'a', { kind: 'small', version: room.see('a').version });
  // The refusal is addressed to the bidder alone, while the bid carries the id of whoever made it.
  expect(room.told).toMatchObject([{ type: 'bid', userId: 'a' }, { type: 'bidFail', code: 'leader', to: 'a' }]);
  // The leader goes in the middle of a lot, so the loop also covers the reopened film and whatever
  // stages follow.
  room.goes('a');
  while (room.state().phase !== 'final') {
    // Checked before each tick, so the final state, where verdicts may show, is not tested against
    // the pattern.
    expect(JSON.stringify(room.see('b'))).not.toMatch(hidden);
    room.tick();
  }
  // Whoever left is missing from the ranking.
  expect(toRoom({ ...room.see('b'), phase: 'final' }).results!.players.map(({ id }) => id)).toEqual(['b', 'c']);
});

// A row holds a title, what the screen knew before, the lot as it is now and the cues expected in
// order. The player listening is 'me'; null stands for a screen with nothing before it, which
// stays silent even on a film just won.
test.each([
  ['outbid', { idx: 0, stage: 'open', leader: 'me', phase: 'auction' }, { idx: 0, stage: 'open', leader: 'b' }, ['outbid']],
  ['the same state again', { idx: 0, stage: 'open', leader: 'b', phase: 'auction' }, { idx: 0, stage: 'open', leader: 'b' }, []],
  ['my own film', { idx: 0, stage: 'open', leader: 'me', phase: 'auction' }, { idx: 0, stage: 'sold', leader: 'me' }, ['sold', 'mine']],
  ['the next film', { idx: 0, stage: 'sold', leader: 'b', phase: 'auction' }, { idx: 1, stage: 'reveal', leader: null }, ['next']],
  ['a screen that opens', null, { idx: 1, stage: 'sold', leader: 'me' }, []],
] as const)('%s is heard', (_, before, lot, cues) => expect(movieCues(before, { lot: lot as never, phase: 'auction' }, 'me')).toEqual(cues));
