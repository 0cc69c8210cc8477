/*
 * Plays whole player auctions between four kinds of bidders and prints how long they last and who
 * comes out where. For each mode and match a fresh table is dealt, and the loop asks the seats for
 * a move, plays the first one offered and lets the table's own clock advance. Limits differ
 * between the kinds, but all except the resident decide through upTo. Totals are kept by kind and
 * not by seat, since the kinds change seats from match to match.
 */
import cricketers from '@/games/auction/content/cricketers.json';
import lots from '@/games/auction/content/lots.json';
import { auctionRoom } from '@/games/auction/auctionRoom';
import { SQUAD_CHOICES } from '@/games/auction/auctionView';
import { dealTable } from '@/games/rooms/dealTable';

/** Many player auctions with players of different kinds: `npx tsx tools/balance/auction.ts [matches]`. */

type Player = (view: any, think: () => any, who: string) => any;
/**
 * Answers null when there is nothing to do, which the loop reads as no move: during the vote,
 * without an open lot, when leading or after passing. Otherwise it bids the lowest allowed price,
 * or passes once that exceeds the limit or maxBid.
 */
const upTo = ({ phase, live, me }: any, who: string, most: number) => {
  if (phase === 'vote' || live?.stage !== 'open' || !me || live.leader === who || me.passed) return null;
  const price = live.nextMin;
  if (me.block || price > Math.min(me.maxBid, most)) return { type: 'pass' };
  return { type: 'bid', step: live.bid === null ? 0 : price - live.bid, price };
};

/**
 * The planner's limit is an even share of the purse scaled by rating: with 100 for 10 places, a
 * rating of 88 is worth 10, 74 is worth 5 and 60 nothing.
 */
const PLAYERS: Record<string, Player> = {
  /** Has a limit for each lot and keeps to it. */
  planner: (view, _, who) => upTo(view, who, ((view.purseStart / view.squad) * ((view.live?.lot.rating ?? 80) - 60)) / 28),
  /** Buys as a resident of the town does. */
  resident: (_, think) => think(),
  /** Wants the first lots at any price. */
  eager: (view, _, who) => upTo(view, who, view.purseStart / 2),
  /** Keeps the money. */
  hoarder: (view, _, who) => upTo(view, who, 0),
};
const names = Object.keys(PLAYERS);
const matches = Number(process.argv[2] ?? 1000);

for (const [mode, sizes] of Object.entries(SQUAD_CHOICES)) {
  const places = Object.fromEntries(names.map((name) => [name, [0, 0, 0, 0]]));
  let [ms, bids, empty] = [0, 0, 0];
  for (let match = 0; match < matches; match += 1) {
    // Shifts the seats by one each match, so over four matches every kind sits once in each seat.
    const order = names.map((_, i) => names[(i + match) % names.length]!);
    const settings = { mode, pack: 'mix', squadSize: sizes[match % sizes.length], resetMs: 7000, auctioneer: 'auto', rtm: true, custom: [] };
    const table = dealTable(auctionRoom, { cricketers, packs: lots }, settings, 'abcd', match + 1);
    const began = table.now();
    while (table.state().phase !== 'final') {
      // some stops at the first seat that moves, so the others see the changed table before they
      // decide.
      const moved = ['a', 'b', 'c', 'd'].some((id, i) => {
        const move = PLAYERS[order[i]!]!({ phase: table.state().phase, ...table.see(id) }, () => table.think(id), id);
        if (move) table.play(move.type, id, move);
        return move !== null;
      });
      if (moved) table.wait(1200);
      // The table ticks when nobody moves or its deadline has come; a missing deadline counts as
      // never.
      if (!moved || table.now() >= (table.state().due ?? Infinity)) table.tick();
    }
    ms += table.now() - began;
    for (const [place, { id, lots: count }] of table.see('a').standings.entries()) {
      // Seat ids a to d become 0 to 3 by their character code.
      const name = order[id.charCodeAt(0) - 97]!;
      places[name]![place]! += 1;
      // The hoarder leaves places empty on purpose, so it is left out here and the average below
      // divides by the 3 other kinds.
      if (name !== 'hoarder') empty += table.see('a').squad - count;
    }
    bids += table.told.filter(({ type }) => type === 'bid').length;
  }
  console.log(`${mode}: ${(ms / matches / 60_000).toFixed(1)} min, ${Math.round(bids / matches)} bids, ${(empty / matches / 3).toFixed(1)} places left empty by those who buy`);
  for (const name of names) console.log(`  ${name}: places ${places[name]!.map((count) => `${Math.round((100 * count) / matches)} %`).join(' · ')}`);
}
