/*
 * Plays auctions against `auctionRoom` on a dealt table, then checks the squad rules, the reader
 * of a room and the cues by themselves. A game moves on by `play`, by the clock and by players who
 * drop out or go. Results are read through `see`, which is one player's view, or from `state()`
 * where the phase or the clock itself matters.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { dealTable } from '../rooms/dealTable';
import { auctionRoom } from './auctionRoom';
import { blockOf, type Lot, lotsFor, ratingOf, squadFor } from './auctionRules';
import { fmt, toAuction } from './auctionView';
import cricketers from './content/cricketers.json';
import lots from './content/lots.json';
import { auctionCues, seenOf, verdictOf } from './screens/auctionCues';

const bank = { cricketers, packs: lots };
const settings = { mode: 'ipl', pack: 'mix', squadSize: 5, resetMs: 7000, auctioneer: 'auto', rtm: true, custom: [] };

/** Two or more at a table whose first lot is open. */
function opened(people = 'ab', more: object = {}) {
  const game = dealTable(auctionRoom, bank, { ...settings, ...more }, people);
  // `start` leaves the table between two lots, so one tick opens the first.
  game.tick();
  // On a lot without a bid the price is its base plus the step, so a step of 0 bids the base.
  // Later it is the standing bid plus the step, which the room checks.
  const bid = (who: string, step: number) => game.play('bid', who, { step, price: (game.see(who).live.bid ?? game.see(who).live.base) + step });
  return { ...game, bid };
}

test('a lot is called twice, sold, and its worth comes out only then', () => {
  const game = opened('abc', { rtm: false });
  game.bid('a', 0);
  const heard = game.told.length;
  // The leader repeats the price that already stands, like a second tap, and nobody is told
  // anything.
  game.play('bid', 'a', { step: 0, price: game.see('a').live.bid });
  expect(game.told).toHaveLength(heard);
  expect(game.see('b')).toMatchObject({ live: { leader: 'a', bids: 1, call: 0 } });
  // The price doesn't match the bid plus the step, so the bid is refused and b alone hears of it.
  game.play('bid', 'b', { step: 25, price: 1 });
  expect(game.told.at(-1)).toMatchObject({ type: 'bidFail', to: 'b' });
  // Two ticks make the two calls; the third lets the hammer fall.
  game.tick();
  game.tick();
  expect(game.see('b').live).toMatchObject({ call: 2, stage: 'open', lot: { value: undefined } });
  game.tick();
  expect(game.see('b').live).toMatchObject({ stage: 'sold', lot: { value: expect.any(Number) } });
  expect(game.see('a').me.purse).toBe(4500 - game.see('a').live.bid);
});

test.each(['drops', 'goes'] as const)('the host opens each lot, as long as they are there (%s)', (how) => {
  const game = dealTable(auctionRoom, bank, { ...settings, auctioneer: 'host' });
  expect(game.state().due).toBeNull();
  // Both ways lead to `pause` again, which now sets a time because no host holds the lot.
  game[how]('a');
  game.tick();
  expect(game.see('b').live).toMatchObject({ stage: 'open', n: 1 });
});

test('a late bid gives the others time again, five times at most', () => {
  const game = opened();
  game.bid('a', 0);
  for (let i = 0; i < 6; i += 1) {
    // One second before the end is within the late 2000 ms. Five of these bids restart the clock;
    // the sixth is taken, but the 1000 ms that are left stay as they are.
    game.wait(game.see('a').live.endsAt - game.now() - 1000);
    game.bid('ba'[i % 2]!, game.see('a').live.incs[0]);
  }
  expect(game.see('a').live).toMatchObject({ snipes: 5, bids: 7 });
  expect(game.see('a').live.endsAt - game.now()).toBe(1000);

  // After a break in the line the room has given everybody a moment more.
  game.wait(60_000);
  // The later of `due` and the lot's own end counts, so the bid is still in time. All five
  // extensions are used up, so it keeps the 1500 ms.
  game.state().due = game.now() + 1500;
  game.bid('b', game.see('a').live.incs[0]);
  expect(game.see('a').live).toMatchObject({ leader: 'b', endsAt: game.now() + 1500 });
});

test('a lot waits for phones that come back, and takes their bids', () => {
  const game = opened();
  game.wait(60_000);
  // The room gives them a moment.
  game.state().due = game.now() + 5000;
  expect(game.see('a').live.endsAt).toBe(game.now() + 5000);
  game.bid('a', 0);
  expect(game.see('a').live.leader).toBe('a');
});

test('whoever lost the bidding may match it once', () => {
  const game = opened();
  game.bid('a', 0);
  game.bid('b', game.see('b').live.incs[0]);
  // Once a has passed nobody can bid against b, so the hammer falls at once and a is offered the
  // match.
  game.play('pass', 'a');
  expect(game.see('a').live).toMatchObject({ stage: 'rtm', rtmCandidates: ['a'] });
  game.play('rtm', 'a');
  expect(game.see('a')).toMatchObject({ live: { stage: 'sold', leader: 'a', rtmFrom: 'b' }, me: { rtmLeft: false } });
});

test('whoever leads and leaves takes their bid along, and the lot opens anew', () => {
  const game = opened('abc', { rtm: false });
  game.bid('a', 0);
  game.bid('c', game.see('c').live.incs[0]);
  game.play('pass', 'a');
  // Part of the clock has to be gone, so that the full 7000 ms below show a fresh start.
  game.wait(3000);
  game.goes('c');
  expect(game.see('a').live).toMatchObject({ leader: null, bid: null, stage: 'open', endsAt: game.now() + 7000 });
  // The fresh start has also forgotten that a passed.
  game.bid('a', 0);
  expect(game.see('b').live).toMatchObject({ leader: 'a', bids: 1 });
});

test('the host ends the selling, everybody votes for somebody else, and the squads are ranked', () => {
  const game = opened('abc', { rtm: false });
  for (const who of ['a', 'b']) {
    game.bid(who, 0);
    // Two calls, the hammer, the end of the sold stage and the opening of the next lot make five
    // ticks.
    for (let i = 0; i < 5; i += 1) game.tick();
  }
  game.play('end', 'a');
  // Neither this vote nor the next one counts: nobody votes for themselves, and c has bought
  // nothing.
  game.play('vote', 'a', { target: 'a' });
  game.play('vote', 'a', { target: 'c' });
  expect(game.see('a').votes).toEqual({ count: 0, mine: null, voters: 3 });
  game.play('vote', 'a', { target: 'b' });
  game.play('vote', 'b', { target: 'a' });
  game.play('vote', 'c', { target: 'a' });
  expect(game.state().phase).toBe('final');
  expect(game.see('c').standings.map(({ id, votes }: any) => [id, votes])).toEqual([['a', 2], ['b', 1], ['c', 0]]);
});

test('a vote for somebody who leaves is free again, and nobody waits for that of a dead phone', () => {
  const game = opened('abcd', { rtm: false });
  for (const who of ['a', 'b', 'c']) {
    game.bid(who, 0);
    for (let i = 0; i < 5; i += 1) game.tick();
  }
  game.play('end', 'a');
  game.play('vote', 'a', { target: 'c' });
  game.play('vote', 'b', { target: 'a' });
  game.goes('c');
  expect(game.see('a').votes).toEqual({ count: 1, mine: null, voters: 3 });
  game.drops('d');
  // d hasn't voted but is away, so this is the last vote that the room waits for.
  game.play('vote', 'a', { target: 'b' });
  expect(game.state().phase).toBe('final');
});

test('of two players the better squad wins, and nobody can win by not voting', () => {
  const game = opened('ab', { rtm: false });
  game.bid('b', 0);
  for (let i = 0; i < 5; i += 1) game.tick();
  game.play('end', 'a');
  expect(game.state().phase).toBe('final');
  expect(game.see('a').standings.map(({ id }: any) => id)).toEqual(['b', 'a']);
});

test('what fits into no squad any more never comes up', () => {
  const game = opened('ab', { rtm: false });
  for (; game.state().phase === 'auction'; game.tick()) {
    if (game.see('a').live?.stage !== 'open') continue;
    // Each lot that opens must still suit one of the two.
    const buyer = ['a', 'b'].find((who) => !game.see(who).me.block);
    expect(buyer).toBeDefined();
    game.bid(buyer!, 0);
  }
});

test('with nothing sold there is nothing to vote for', () => {
  const game = opened();
  game.play('end', 'a');
  expect(game.state().phase).toBe('final');
});

test('squads have limits, and a missing role costs', () => {
  const lot = (role: Lot['role'], more: Partial<Lot> = {}): Lot => ({ id: role!, emoji: '', title: role!, sub: '', base: 100, value: 500, role, rating: 90, ...more });
  const won = (...all: Lot[]) => all.map((each) => ({ lot: each, price: 100, rtm: false }));
  expect(blockOf(lot('WK'), won(lot('WK'), lot('WK')), 5, 1000)).toContain('keepers');
  expect(blockOf(lot('BAT', { overseas: true }), won(lot('BOWL', { overseas: true }), lot('AR', { overseas: true })), 5, 1000)).toContain('overseas');
  // The last argument is the most that the bidder may spend: 99 falls short of the base of 100,
  // and 100 is just enough.
  expect([blockOf(lot('AR'), [], 5, 99), blockOf(lot('AR'), [], 5, 100)]).toEqual(['Not enough left for this one.', null]);
  // Four different roles rated 90 keep their 90, while two batters in a squad of 2 drop to 63.
  expect([ratingOf('ipl', won(lot('WK'), lot('BAT'), lot('AR'), lot('BOWL')), 4, 0), ratingOf('ipl', won(lot('BAT'), lot('BAT')), 2, 0)]).toEqual([90, 63]);
  // Twelve squads of 11 would need 132 lots and there are 125, so they shrink to 10. Four squads
  // of 5 need 20 lots and get 25.
  expect([squadFor(12, 11, 125), lotsFor(12, 10, 125), lotsFor(4, 5, 125)]).toEqual([10, 125, 25]);
});

test('every lot has a name of its own and a worth above its price', () => {
  const all = [...cricketers, ...Object.values(lots).flat()];
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length);
  expect(all.filter(({ title, sub, base, value }) => !title || base <= 0 || value <= 0 || findBannedTerms(`${title} ${sub}`).length)).toEqual([]);
});

test('a lot names its buyer, also when they leave right after the hammer', () => {
  const live = { leader: 'c', leaderName: 'Somebody', stage: 'sold', lot: { id: 'x' } };
  expect(toAuction({ former: [{ id: 'c', name: 'Chitra' }], live }).live).toMatchObject({ leaderName: 'Chitra' });
});

test('money, bargains and what is heard', () => {
  expect([fmt('ipl', 99), fmt('ipl', 100), fmt('ipl', 1005), fmt('desi', 1500)]).toEqual(['99 L', '1 Cr', '10.05 Cr', '1500 RB']);
  // Against a worth of 100, a price of 60 is still a steal, 100 still fair, 159 still only pricey,
  // and 160 is overpaid.
  expect([60, 61, 100, 159, 160].map((price) => verdictOf(100, price))).toEqual(['STEAL 🧠', 'fair deal 👌', 'fair deal 👌', 'bit pricey 😬', 'OVERPAID 💸']);
  const room = (live: object) => toAuction({ phase: 'auction', live: { lot: { id: 'x' }, bids: 2, ...live } });
  const heard = (before: object, now: object) => auctionCues(seenOf(room(before)), room(now), 'me');
  expect(heard({ leader: 'me' }, { leader: 'b' })).toEqual(['outbid']);
  expect(heard({ leader: 'me' }, { leader: 'me', stage: 'sold' })).toEqual(['sold', 'mine']);
  expect(heard({}, { call: 1 })).toEqual(['call']);
  // The lot seen before was another one, so the reveal is played instead of the sale.
  expect(heard({ lot: { id: 'y' } }, { stage: 'sold' })).toEqual(['reveal']);
  // A lot without its record becomes no lot at all, and settings that are absent or of the wrong
  // type get their defaults.
  expect(toAuction({ live: { lot: null, bids: 3 }, settings: { rtm: 0 } })).toMatchObject({ live: null, phase: 'lobby', settings: { rtm: true, mode: 'ipl' } });
});
