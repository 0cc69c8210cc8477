/*
 * Plays Movie Auctions between four kinds of bidders and prints their average points and places.
 * Each match deals a new table for one hero, and the loop lets one seat move at a time until the
 * phase is final. The results are then read through seat a and added to the kind that sat in each
 * seat. Heroes and seats both change with the match number.
 */
import { HEROES } from '@/games/movie-auction/heroes';
import { movieAuctionRoom } from '@/games/movie-auction/movieAuctionRoom';
import { dealTable } from '@/games/rooms/dealTable';

/** Many Movie Auctions with players of different kinds: `npx tsx tools/balance/movieAuction.ts [matches]`. */

const FILMS = new Map(HEROES.flatMap(({ films }) => films).map((film) => [film.id, film]));
const LOVED = ['SUPER_HIT', 'BLOCKBUSTER', 'ALL_TIME_BLOCKBUSTER'];

type Player = (view: any, think: () => any) => object | null;
/**
 * Null means no move: no open lot, already leading, or already passed. Otherwise the smallest
 * raise is bid while it fits both the limit and the budget left. The version goes back with the
 * bid, so it must come from the same view as the price.
 */
const bidUpTo = ({ lot, me, version }: any, most: number) =>
  !lot || lot.stage !== 'open' || !me || me.leader || me.passed ? null : lot.nextSmall > Math.min(most, me.budget) ? { type: 'pass' } : { type: 'bid', version, kind: 'small' };

/**
 * The fan goes to 350 for a film whose verdict is in LOVED and to 60 for others, from a budget of
 * 1000.
 */
const PLAYERS: Record<string, Player> = {
  /** Remembers what was a hit. */
  fan: (view) => bidUpTo(view, view.lot && LOVED.includes(FILMS.get(view.lot.movie.id)!.verdict) ? 350 : 60),
  /** Buys as a resident of the town does. */
  resident: (_, think) => think(),
  /** Buys the first films at any price. */
  eager: (view) => bidUpTo(view, 500),
  /** Keeps the money. */
  hoarder: (view) => bidUpTo(view, 0),
};

const names = Object.keys(PLAYERS);
const matches = Number(process.argv[2] ?? 1000);
const places = Object.fromEntries(names.map((name) => [name, [0, 0, 0, 0]]));
const points = Object.fromEntries(names.map((name) => [name, 0]));
let [ms, bids, unsold] = [0, 0, 0];

for (let match = 0; match < matches; match += 1) {
  const hero = HEROES[match % HEROES.length]!;
  // Match 0 seats fan, resident, eager, hoarder; match 1 starts with the resident and puts the fan
  // last.
  const order = names.map((_, i) => names[(i + match) % names.length]!);
  const table = dealTable(movieAuctionRoom, undefined, { budget: 1000, industry: hero.industry, actorId: hero.id }, 'abcd', match + 1);
  const began = table.now();
  while (table.state().phase !== 'final') {
    // Only the first seat with a move plays in a pass, and the search starts again at a.
    const moved = ['a', 'b', 'c', 'd'].some((id, i) => {
      const move = PLAYERS[order[i]!]!(table.see(id), () => table.think(id)) as { type: string } | null;
      if (move) table.play(move.type, id, move);
      return move !== null;
    });
    if (moved) table.wait(1200);
    else table.tick();
    // Waiting after a bid may reach the deadline, so the table is ticked once more to act on it.
    if (table.state().due !== null && table.now() >= table.state().due!) table.tick();
  }
  const { results } = table.see('a');
  ms += table.now() - began;
  unsold += results.unsold.length;
  for (const { id, rank, total, bids: count } of results.players) {
    const name = order[id.charCodeAt(0) - 97]!;
    // Ranks start at 1 and the list at 0, so rank 1 counts in the first column.
    places[name]![rank - 1]! += 1;
    points[name]! += total;
    bids += count;
  }
}

console.log(`${matches} matches of ${(ms / matches / 60_000).toFixed(1)} min, ${(bids / matches).toFixed(0)} bids and ${(unsold / matches).toFixed(1)} unsold films each`);
for (const name of names) console.log(`${name}: ${Math.round(points[name]! / matches)} points, places ${places[name]!.map((count) => `${Math.round((100 * count) / matches)} %`).join(' · ')}`);
