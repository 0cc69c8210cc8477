/*
 * Turns the purchases of an auction into ranked players, winners, awards and a list of unsold
 * films. maScore prices up every buyer's films through maMovieScore and adds the bonus for money
 * left, then goes over the players a second time, because two of the collection bonuses compare
 * them with one another. Totals, ranks, winners and awards follow in that order, each built on the
 * one before. Points, thresholds and switches come in as a MaScoring, and neither that nor the
 * buyers and films are changed.
 */
import { maFmt } from './maMoney';

/**
 * The order is from worst to best and carries meaning: rankOf compares positions, so moving an
 * entry changes which films count as hits or blockbusters.
 */
export const MA_VERDICTS = ['DISASTER', 'FLOP', 'AVERAGE', 'HIT', 'SUPER_HIT', 'BLOCKBUSTER', 'ALL_TIME_BLOCKBUSTER'] as const;
export type MaVerdict = (typeof MA_VERDICTS)[number];

export const MA_VERDICT_LABEL: Record<MaVerdict, string> = {
  DISASTER: 'Disaster',
  FLOP: 'Flop',
  AVERAGE: 'Average',
  HIT: 'Hit',
  SUPER_HIT: 'Super Hit',
  BLOCKBUSTER: 'Blockbuster',
  ALL_TIME_BLOCKBUSTER: 'All-Time Blockbuster',
};

/**
 * The order of the keys is also the order in which a player's bonuses are listed.
 */
export const MA_BONUSES = {
  blockbusters: 'Blockbuster shelf',
  atb: 'Hall of fame',
  hits: 'Hit machine',
  topGross: 'Biggest box office',
  bestValue: 'Best value buy',
} as const;
export type MaBonusId = keyof typeof MA_BONUSES;

export interface MaScoring {
  /**
   * A verdict left out here earns 0 points.
   */
  verdictPoints: Partial<Record<MaVerdict, number>>;
  /** From low to high. */
  boxOffice: { minCr: number; points: number }[];
  curatedWeight: number;
  valueEnabled: boolean;
  valueWeight: number;
  valueCapEnabled: boolean;
  valueCap: number;
  remainingEnabled: boolean;
  remainingPerTenth: number;
  remainingMax: number;
  bonuses: Record<MaBonusId, { enabled: boolean; points: number; count: number }>;
}

export const MA_SCORING: MaScoring = {
  verdictPoints: { DISASTER: 5, FLOP: 15, AVERAGE: 30, HIT: 50, SUPER_HIT: 70, BLOCKBUSTER: 95, ALL_TIME_BLOCKBUSTER: 120 },
  boxOffice: [
    { minCr: 25, points: 5 },
    { minCr: 50, points: 10 },
    { minCr: 100, points: 15 },
    { minCr: 200, points: 20 },
    { minCr: 500, points: 30 },
    { minCr: 1000, points: 40 },
  ],
  curatedWeight: 0.2,
  valueEnabled: true,
  valueWeight: 0.3,
  valueCapEnabled: true,
  valueCap: 40,
  remainingEnabled: true,
  remainingPerTenth: 1,
  remainingMax: 10,
  bonuses: {
    blockbusters: { enabled: true, points: 25, count: 3 },
    atb: { enabled: true, points: 30, count: 2 },
    hits: { enabled: true, points: 30, count: 5 },
    topGross: { enabled: true, points: 15, count: 1 },
    bestValue: { enabled: true, points: 10, count: 1 },
  },
};

/** What everybody may see of a film before the end. */
export interface MaMovie {
  id: string;
  title: string;
  year: number;
  posterUrl: string | null;
}

/** With what stays on the server until then. */
export interface MaFilm extends MaMovie {
  baseLakh: number;
  verdict: MaVerdict;
  grossCr: number;
  curated: number;
}

export interface MaMoviePoints {
  verdict: number;
  boxOffice: number;
  curated: number;
  value: number;
  total: number;
  /**
   * Base points per unit of cost, neither rounded nor capped, so it can still tell two purchases
   * apart whose value points both hit the cap.
   */
  ratio: number;
}

export interface MaResultMovie {
  movieId: string;
  title: string;
  year: number;
  posterUrl: string | null;
  verdict: MaVerdict;
  grossCr: number;
  price: number;
  points: MaMoviePoints;
}

export interface MaResultPlayer {
  id: string;
  name: string;
  /**
   * Players with equal totals share a rank.
   */
  rank: number;
  total: number;
  moviePoints: number;
  remainingBonus: number;
  collectionBonus: number;
  bonuses: { id: MaBonusId; label: string; points: number }[];
  movies: MaResultMovie[];
  spent: number;
  left: number;
  /**
   * Films that were found and scored; a purchase whose film isn't in the snapshot doesn't count.
   */
  count: number;
  hits: number;
  blockbusters: number;
  grossCr: number;
  /**
   * Already part of moviePoints, so it must not be added to the total again.
   */
  valueScore: number;
  bids: number;
}

export interface MaAward {
  id: string;
  emoji: string;
  label: string;
  userIds: string[];
  detail: string;
}

export interface MaResults {
  /** Best first. */
  players: MaResultPlayer[];
  winners: string[];
  draw: boolean;
  awards: MaAward[];
  unsold: { movieId: string; title: string; verdict: MaVerdict; grossCr: number }[];
}

interface Buyer {
  id: string;
  name: string;
  spent: number;
  bids: number;
  won: readonly { movieId: string; price: number }[];
}

const rankOf = (verdict: MaVerdict) => MA_VERDICTS.indexOf(verdict);
/**
 * Everything from HIT upwards, so a blockbuster counts as a hit too.
 */
const isHit = ({ verdict }: { verdict: MaVerdict }) => rankOf(verdict) >= rankOf('HIT');
const isBlockbuster = ({ verdict }: { verdict: MaVerdict }) => rankOf(verdict) >= rankOf('BLOCKBUSTER');
const sumOf = <Item>(items: readonly Item[], value: (item: Item) => number) => items.reduce((sum, item) => sum + value(item), 0);

/** Those of the highest threshold that the gross reaches. */
export const maBoxOfficePoints = (grossCr: number, { boxOffice }: MaScoring): number =>
  boxOffice.findLast(({ minCr }) => grossCr >= minCr)?.points ?? 0;

/** Only whole tenths of the purse count. */
export const maRemainingBonus = (left: number, purse: number, { remainingEnabled, remainingPerTenth, remainingMax }: MaScoring): number =>
  remainingEnabled ? Math.min(remainingMax, remainingPerTenth * Math.floor((10 * left) / purse)) : 0;

/**
 * The price is in lakh and the gross in crore. With MA_SCORING, a HIT with 50 Cr and a curated
 * score of 50 has a base of 50 + 10 + 10 = 70. Bought for 200 out of 1000 it costs 2, which gives
 * 70 × 0.3 / 2 = 10.5, rounded to 11 value points, a total of 81 and a ratio of 35.
 */
export function maMovieScore({ verdict, grossCr, curated }: MaFilm, price: number, purse: number, scoring: MaScoring): MaMoviePoints {
  const points = {
    verdict: scoring.verdictPoints[verdict] ?? 0,
    boxOffice: maBoxOfficePoints(grossCr, scoring),
    curated: Math.round(curated * scoring.curatedWeight),
  };
  const base = points.verdict + points.boxOffice + points.curated;
  // As the price would be with ₹10 Cr in the purse, so that cheap means the same in every room.
  const cost = Math.max(0.5, ((price / 100) * 1000) / purse);
  // The floor of 0.5 under the cost keeps a price of 0 from dividing by zero and stops tiny prices
  // from paying ever more: 30 and 50 out of 1000 both cost 0.5. The same base of 70 then yields
  // 42, which the cap cuts to 40.
  const value = scoring.valueEnabled ? Math.round((base * scoring.valueWeight) / cost) : 0;
  const capped = scoring.valueCapEnabled ? Math.min(scoring.valueCap, value) : value;
  return { ...points, value: capped, total: base + capped, ratio: base / cost };
}

/** Everybody who has the most; nobody where the most is nothing. */
export function leaders<Item extends { id: string }>(list: readonly Item[], value: (item: Item) => number): string[] {
  // The 0 keeps Math.max from returning -Infinity for an empty list, and makes a list without
  // positive values end with no leader.
  const most = Math.max(0, ...list.map(value));
  return most > 0 ? list.filter((item) => value(item) === most).map(({ id }) => id) : [];
}

export function maScore(snapshot: { movies: readonly MaFilm[]; scoring: MaScoring }, buyers: readonly Buyer[], purse: number): MaResults {
  const { movies: films, scoring } = snapshot;
  const { bonuses } = scoring;

  const players = buyers.map(({ id, name, spent, bids, won }): MaResultPlayer => {
    const movies = won.flatMap(({ movieId, price }): MaResultMovie[] => {
      const film = films.find((each) => each.id === movieId);
      // The film drops out of points and counts, but its price stays in spent, which is taken from
      // the buyer as given.
      if (!film) return [];
      const { title, year, posterUrl, verdict, grossCr } = film;
      return [{ movieId, title, year, posterUrl, verdict, grossCr, price, points: maMovieScore(film, price, purse, scoring) }];
    });
    const left = purse - spent;
    // Rank, total and the collection bonus start empty, since they depend on the other players;
    // the loops below fill them in.
    return {
      id,
      name,
      rank: 0,
      total: 0,
      moviePoints: sumOf(movies, ({ points }) => points.total),
      remainingBonus: maRemainingBonus(left, purse, scoring),
      collectionBonus: 0,
      bonuses: [],
      movies,
      spent,
      left,
      count: movies.length,
      hits: movies.filter(isHit).length,
      blockbusters: movies.filter(isBlockbuster).length,
      grossCr: Number(sumOf(movies, ({ grossCr }) => grossCr).toFixed(2)),
      valueScore: sumOf(movies, ({ points }) => points.value),
      bids,
    };
  });

  // Compares sums already rounded to two decimals, so floating-point remainders can't split a tie.
  const topGross = leaders(players, ({ grossCr }) => grossCr);
  const bestValue = leaders(players, ({ movies }) => Math.max(0, ...movies.map(({ points }) => points.ratio)));
  for (const player of players) {
    const earned: Record<MaBonusId, boolean> = {
      blockbusters: player.blockbusters >= bonuses.blockbusters.count,
      atb: player.movies.filter(({ verdict }) => verdict === 'ALL_TIME_BLOCKBUSTER').length >= bonuses.atb.count,
      hits: player.hits >= bonuses.hits.count,
      topGross: topGross.includes(player.id),
      bestValue: bestValue.includes(player.id),
    };
    const ids = (Object.keys(MA_BONUSES) as MaBonusId[]).filter((id) => bonuses[id].enabled && earned[id]);
    player.bonuses = ids.map((id) => ({ id, label: MA_BONUSES[id], points: bonuses[id].points }));
    player.collectionBonus = sumOf(player.bonuses, ({ points }) => points);
    // All totals have to be set before the sort below reads them.
    player.total = player.moviePoints + player.remainingBonus + player.collectionBonus;
  }

  // The array is a copy but the player objects are the same, so ranks set through ranking also
  // show in players.
  const ranking = players.toSorted((a, b) => b.total - a.total || b.grossCr - a.grossCr || a.name.localeCompare(b.name));
  // Finds the first player with the same total: 90, 80, 80, 50 become ranks 1, 2, 2, 4. Gross and
  // name decide the order in the list, not the rank.
  for (const player of ranking) player.rank = 1 + ranking.findIndex(({ total }) => total === player.total);
  const best = ranking[0]?.total ?? 0;
  // If every total is 0 everybody wins, which is why the Auction King below also asks for a best
  // above 0.
  const winners = ranking.filter(({ total }) => total === best).map(({ id }) => id);

  const awards: MaAward[] = [];
  // An empty userIds adds no award. The detail is written from the first one named, which suits a
  // tie because those tied share the value shown.
  const award = (id: string, emoji: string, label: string, userIds: string[], detail: (first: MaResultPlayer) => string) => {
    const named = userIds.map((userId) => ranking.find((player) => player.id === userId)!);
    if (named[0]) awards.push({ id, emoji, label, userIds, detail: `${named.map(({ name }) => name).join(' & ')}: ${detail(named[0])}` });
  };
  award('auction-king', '👑', 'Auction King', best > 0 ? winners : [], () => `best total score (${best} pts)`);
  award('smart-buyer', '🧠', 'Smart Buyer', bestValue, () => 'best value purchase');
  award('blockbuster-collector', '💥', 'Blockbuster Collector', leaders(ranking, ({ blockbusters }) => blockbusters), ({ blockbusters }) => `${blockbusters} blockbuster${blockbusters === 1 ? '' : 's'}`);
  award('box-office-boss', '💰', 'Box Office Boss', topGross, ({ grossCr }) => `₹${grossCr} Cr combined`);
  // Without the filter, somebody who bought nothing would win with a full purse.
  award('budget-master', '🏦', 'Budget Master', leaders(ranking.filter(({ count }) => count > 0), ({ left }) => left), ({ left }) => `${maFmt(left)} left`);

  // Sold means held by one of the buyers passed in, so a film whose buyer isn't among them would
  // be listed as unsold if it is in the snapshot.
  const sold = new Set(players.flatMap(({ movies }) => movies.map(({ movieId }) => movieId)));
  const unsold = films.filter(({ id }) => !sold.has(id)).map(({ id, title, verdict, grossCr }) => ({ movieId: id, title, verdict, grossCr }));
  return { players: ranking, winners, draw: winners.length > 1, awards, unsold };
}
