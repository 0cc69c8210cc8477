/*
 * Turns the raw room payload into typed values that the auction screens can render, and holds the
 * option lists, labels and money format they share. Data enters through toAuction, which hands the
 * settings to toSettings, the running lot to toLive and every lot, whether live, won or sold, to
 * toLot. The exported lot, live and room types are inferred from what these functions return, so
 * adding or changing a field there changes the type for every user of it. Words outside the known
 * phases, stages, roles and modes are replaced by a fallback instead of being passed on.
 */
import { isRecord, list, num, numOrNull, objectOf, type Raw, str, strArray, strOrNull } from '@/core/records/readers';
import { leaderName } from '../auction-kit/leaderName';

/**
 * Not the full set of modes a room can carry: AuctionMode, SQUAD_CHOICES and toSettings also know
 * 'desi' and 'anything'.
 */
export const AUCTION_MODES = [
  { id: 'ipl', label: 'IPL Player Auction', emoji: '🏏', blurb: '125 cricketers, role limits, build your XI. Best squad wins.' },
] as const;
/**
 * The id 'mix' is also the fallback in toSettings, so the two must change together.
 */
export const DESI_PACKS = [
  { id: 'mix', label: 'Mix of all', emoji: '🎲' },
  { id: 'bollywood', label: 'Bollywood Bazaar', emoji: '🎬' },
  { id: 'food', label: 'Desi Food Court', emoji: '🍛' },
  { id: 'celebs', label: 'Celeb Moments', emoji: '🌟' },
  { id: 'campus', label: 'Campus Chaos', emoji: '🎒' },
] as const;

export type AuctionMode = 'ipl' | 'desi' | 'anything';
/**
 * These sizes match the keys of PURSES in auctionRules. Another size gets its purse from the
 * formula in purseFor, so 9 in 'ipl' would give 8100.
 */
export const SQUAD_CHOICES: Record<AuctionMode, readonly number[]> = { ipl: [5, 7, 11], desi: [3, 5, 8], anything: [3, 5, 8] };
/**
 * Milliseconds: 5, 7 or 10 seconds. The middle one is what toSettings assumes when none is sent.
 */
export const RESET_CHOICES = [5000, 7000, 10_000] as const;
export const VOTE_MS = 40_000;

/**
 * Key order matters, because ROLES and the squad chips on the floor follow it. A new key widens
 * Role, and the tables typed by Role in auctionRules then fail to compile until they have an entry
 * for it.
 */
export const ROLE_LABEL = { WK: 'Keeper', BAT: 'Batter', AR: 'All-rounder', BOWL: 'Bowler' } as const;
export type Role = keyof typeof ROLE_LABEL;
export const ROLES = Object.keys(ROLE_LABEL) as Role[];

/**
 * 'lobby' is left out because it is the fallback: toAuction reads an unknown or absent phase as
 * the lobby.
 */
const PHASES = ['auction', 'vote', 'final'] as const;
/**
 * 'open' is the fallback here in the same way, so a lot with an unknown stage counts as still open
 * for bids.
 */
const STAGES = ['rtm', 'sold', 'unsold'] as const;

/** Play money: lakh and crore for cricketers, RB for everything else. */
export function fmt(mode: AuctionMode, amount: number): string {
  if (mode !== 'ipl') return `${amount} RB`;
  // 100 L make 1 Cr. Number drops the zeros that toFixed leaves: 1250 gives "12.50" and then 12.5
  // Cr, 200 gives 2 Cr, while 99 stays 99 L.
  return amount >= 100 ? `${Number((amount / 100).toFixed(2))} Cr` : `${amount} L`;
}

/**
 * An unknown role becomes null, which the floor takes as "not a cricketer" and draws the emoji
 * instead. Overseas needs a real true; a truthy string or number doesn't count.
 */
export const toLot = ({ id, emoji, title, sub, base, role, overseas, rating, by, value }: Raw) => ({
  id: str(id),
  emoji: str(emoji, '🎁'),
  title: str(title),
  sub: str(sub),
  base: num(base),
  role: ROLES.find((known) => known === role) ?? null,
  overseas: overseas === true,
  rating: numOrNull(rating),
  by: strOrNull(by),
  /** Known once it is sold. */
  value: numOrNull(value),
});
export type AuctionLot = ReturnType<typeof toLot>;

/** What somebody bought. No line ends between a lot and its emoji. */
export const lotWords = (won: readonly { lot: AuctionLot }[]): string => won.map(({ lot: { emoji, title } }) => `${emoji}\u00A0${title}`).join('  ·  ');

/**
 * Gives null unless both the live record and the lot inside it are there, and the floor then shows
 * its waiting card. It takes the whole room because leaderName needs the room as well as the live
 * part.
 */
function toLive(room: Raw) {
  const value = room.live;
  if (!isRecord(value) || !isRecord(value.lot)) return null;
  // Anything but an array counts as no steps. Entries are converted later and those that aren't
  // finite are dropped, so ["25", "x", 50] becomes [25, 50].
  const incs: unknown[] = Array.isArray(value.incs) ? value.incs : [];
  return {
    lot: toLot(value.lot),
    n: num(value.n),
    round: num(value.round, 1),
    base: num(value.base),
    bid: numOrNull(value.bid),
    leader: strOrNull(value.leader),
    leaderName: leaderName(room, value),
    bids: num(value.bids),
    /** Times are the server's. */
    endsAt: num(value.endsAt),
    startedAt: num(value.startedAt),
    /** 1 for going once, 2 for going twice. */
    call: num(value.call),
    snipes: num(value.snipes),
    stage: STAGES.find((stage) => stage === value.stage) ?? ('open' as const),
    stageEndsAt: num(value.stageEndsAt),
    passed: strArray(value.passed),
    history: list(value.history, ({ userId, name, amount, at }) => ({ userId: str(userId), name: str(name, 'roaster'), amount: num(amount), at: num(at) })),
    rtmBy: strOrNull(value.rtmBy),
    rtmFrom: strOrNull(value.rtmFrom),
    incs: incs.map(Number).filter(Number.isFinite),
    nextMin: num(value.nextMin),
    rtmCandidates: strArray(value.rtmCandidates),
  };
}
export type AuctionLive = NonNullable<ReturnType<typeof toLive>>;

/**
 * An unknown mode reads as 'ipl', and an unknown auctioneer as 'auto'. The rtm switch is on unless
 * it is exactly false, the reverse of a player's rtmLeft, which must be exactly true. The pack
 * isn't checked against DESI_PACKS.
 */
function toSettings(value: unknown) {
  const raw = objectOf(value);
  return {
    mode: (raw.mode === 'desi' || raw.mode === 'anything' ? raw.mode : 'ipl') as AuctionMode,
    pack: str(raw.pack, 'mix'),
    squadSize: num(raw.squadSize, 11),
    resetMs: num(raw.resetMs, 7000),
    auctioneer: raw.auctioneer === 'host' ? ('host' as const) : ('auto' as const),
    rtm: raw.rtm !== false,
  };
}

/** A room of the player auction as one player sees it. */
export function toAuction(value: unknown) {
  const raw = objectOf(value);
  // Votes are read through objectOf so that their counts exist in every room. The other two stay
  // raw, since a missing one has to end up as null: the floor tells a watcher from a player by me
  // being null.
  const [votes, { me, line }] = [objectOf(raw.votes), raw];
  // Without a server time the device clock stands in. Both round fields start at 1, not 0, and xp
  // counts as on unless it is exactly false.
  return {
    code: str(raw.code),
    hostId: str(raw.hostId),
    phase: PHASES.find((phase) => phase === raw.phase) ?? ('lobby' as const),
    serverNow: num(raw.serverNow, Date.now()),
    settings: toSettings(raw.settings),
    /** Lots that one player may win. */
    squad: num(raw.squad),
    purseStart: num(raw.purseStart),
    round: num(raw.round, 1),
    lotNo: num(raw.lotNo),
    totalLots: num(raw.totalLots),
    queueLeft: num(raw.queueLeft),
    unsoldCount: num(raw.unsoldCount),
    startsAt: num(raw.startsAt),
    nextLotAt: num(raw.nextLotAt),
    upNext: list(raw.upNext, ({ emoji, title }) => ({ emoji: str(emoji, '🎁'), title: str(title) })),
    players: list(raw.players, ({ id, name, purse, count, rtmLeft, rating, won }) => ({
      id: str(id),
      name: str(name, 'roaster'),
      purse: num(purse),
      count: num(count),
      rtmLeft: rtmLeft === true,
      rating: numOrNull(rating),
      won: list(won, ({ lot, price, rtm }) => ({ lot: toLot(objectOf(lot)), price: num(price), rtm: rtm === true })),
    })),
    live: toLive(raw),
    me: isRecord(me) ? { purse: num(me.purse), maxBid: num(me.maxBid), block: strOrNull(me.block), rtmLeft: me.rtmLeft === true, passed: me.passed === true } : null,
    sales: list(raw.sales, ({ lot, userId, name, price, bids, rtm, round }) => ({
      lot: toLot(objectOf(lot)),
      userId: str(userId),
      name: str(name, 'roaster'),
      price: num(price),
      bids: num(bids),
      rtm: rtm === true,
      round: num(round, 1),
    })),
    custom: list(raw.custom, ({ id, emoji, title, by, byId }) => ({ id: str(id), emoji: str(emoji, '🎁'), title: str(title), by: strOrNull(by), byId: strOrNull(byId) })),
    votes: { count: num(votes.count), mine: strOrNull(votes.mine), voters: num(votes.voters) },
    voteEndsAt: num(raw.voteEndsAt),
    /** Best first. */
    standings: list(raw.standings, ({ id, name, score, votes: got, spent, purse, lots, rating, profit }) => ({
      id: str(id),
      name: str(name, 'roaster'),
      score: num(score),
      votes: num(got),
      spent: num(spent),
      purse: num(purse),
      lots: num(lots),
      rating: numOrNull(rating),
      profit: numOrNull(profit),
    })),
    awards: list(raw.awards, ({ id, emoji, label, userId, name, detail }) => ({
      id: str(id),
      emoji: str(emoji, '🏆'),
      label: str(label),
      userId: str(userId),
      name: str(name, 'roaster'),
      detail: str(detail),
    })),
    line: isRecord(line) ? { id: num(line.id), kind: str(line.kind), text: str(line.text), at: num(line.at) } : null,
    ready: strArray(raw.ready),
    xp: raw.xp !== false,
  };
}
export type AuctionRoom = ReturnType<typeof toAuction>;
