import type { AuctionMode, Role } from './auctionView';

export interface Lot {
  id: string;
  emoji: string;
  title: string;
  sub: string;
  base: number;
  /** What it is worth; players learn it with the sale. */
  value: number;
  role?: Role;
  overseas?: boolean;
  rating?: number;
  /** Whoever added it. */
  byId?: string;
}

export interface Won {
  lot: Lot;
  price: number;
  rtm: boolean;
}

const PURSES: Record<AuctionMode, Record<number, number>> = {
  ipl: { 5: 4500, 7: 6500, 11: 10_000 },
  desi: { 3: 1000, 5: 1600, 8: 2500 },
  anything: { 3: 1000, 5: 1600, 8: 2500 },
};
const MOST_CRICKETERS = 125;

/** So many lots come up that a quarter may stay unsold. */
export const lotsFor = (players: number, squad: number, known: number): number => Math.min(known, MOST_CRICKETERS, Math.ceil(players * squad * 1.25));
/** A table of twelve with squads of eleven would need more lots than there are. */
export const squadFor = (players: number, wanted: number, known: number): number => Math.max(1, Math.min(wanted, Math.floor(Math.min(known, MOST_CRICKETERS) / players)));
export const purseFor = (mode: AuctionMode, squad: number): number => PURSES[mode][squad] ?? Math.round(((mode === 'ipl' ? 900 : 310) * squad) / 100) * 100;

export function stepsAt(mode: AuctionMode, price: number): number[] {
  if (mode !== 'ipl') return price < 100 ? [10, 20, 50] : [20, 50, 100];
  if (price < 100) return [10, 25, 50];
  return price < 500 ? [25, 50, 100] : [50, 100, 200];
}

/** Enough stays in the purse to fill the squad at the lowest price. */
export const maxBid = (purse: number, won: number, squad: number, cheapest: number): number => Math.max(0, purse - cheapest * Math.max(0, squad - won - 1));

const OVERSEAS = 4 / 11;
const SHARE: Record<Role, number> = { WK: 0.27, BAT: 0.5, AR: 0.4, BOWL: 0.5 };
const FULL: Record<Role, string> = { WK: 'Enough keepers for one team.', BAT: 'Your batting is full. Somebody has to bowl.', AR: 'All-rounders are full.', BOWL: 'Your bowling is full.' };

/** Why this squad can't take the lot; null when it can. */
export function blockOf(lot: Lot, won: readonly Won[], squad: number, money: number): string | null {
  if (won.length >= squad) return 'Your squad is full.';
  if (lot.overseas && won.filter((each) => each.lot.overseas).length >= Math.ceil(squad * OVERSEAS)) return 'No overseas seat left.';
  if (lot.role && won.filter((each) => each.lot.role === lot.role).length >= Math.ceil(squad * SHARE[lot.role])) return FULL[lot.role];
  return money < lot.base ? 'Not enough left for this one.' : null;
}

const ALL_ROLES: readonly Role[] = ['WK', 'BAT', 'AR', 'BOWL'];
const sum = (numbers: readonly number[]) => numbers.reduce((all, each) => all + each, 0);

/** From 0 to 100. An empty place counts nothing; each role that is missing costs a tenth. */
export function ratingOf(mode: AuctionMode, won: readonly Won[], squad: number, dearest: number): number {
  if (mode !== 'ipl') return Math.round((100 * sum(won.map(({ lot }) => lot.value))) / (squad * dearest));
  const missing = ALL_ROLES.filter((role) => !won.some(({ lot }) => lot.role === role)).length;
  return Math.round((sum(won.map(({ lot }) => lot.rating ?? 0)) / squad) * (1 - missing / 10));
}

/** Seven tenths for the squad, three for what the others say of it. Two players have no vote. */
export const scoreOf = (rating: number, votes: number, others: number): number => Math.round(others < 2 ? 10 * rating : 7 * rating + (300 * votes) / others);
