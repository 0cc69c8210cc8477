/*
 * Plays a live match in which hands of four chits go round until somebody holds four alike and
 * slaps. `deal` opens a round, `pass` moves one chit from each seat to the next, a true slap opens
 * a short slap phase, and `reveal` scores it before the next deal. An act that doesn't count
 * returns the state it was given. `unlessAllIn` ends a phase as soon as the last awaited player
 * has acted, and `tick` ends it when time is up.
 */
import { whole } from '../../rooms/fields';
import type { LiveGame } from '../../rooms/LiveGame';
import { allIn, dealtIn, plus, type Points, scores, sum } from '../../rooms/matchScores';
import { type ChitBank, chitLobby, type ChitMatch, chitSettings, type ChitTable, chitView, opening, phase } from './chitMatch';

interface SlapMatch extends ChitMatch {
  /** In the order in which chits go round. */
  order: string[];
  hands: Record<string, string[]>;
  /** Which chit of the hand goes on. */
  picks: Record<string, number>;
  passes: number;
  /**
   * In order of arrival, starting with the caller's own. When everybody has slapped, `reveal`
   * takes the last entry as the loser.
   */
  slaps: string[];
  /**
   * Null until a true slap, and still null in `reveal` when the passes ran out.
   */
  caller: string | null;
  falseSlaps: string[];
  loser: string | null;
  deltas: Points;
}

const LEAST = 3;
const HAND = 4;
const PASS_MS = 12_000;
const SLAP_MS = 4000;
const REVEAL_MS = 8000;
/** By then nobody is going to have four. */
const MOST_PASSES = 40;
const CALLED = 100;
const IN_TIME = 50;
const FALSE_ALARM = -50;

const settings = chitSettings('fourchits');
/**
 * A pick is an index into the hand, 0 to 3, not the text of the chit.
 */
const frames = { pass: { chit: whole(0, HAND - 1) }, slap: {} };

/**
 * The length counts too: `every` is true of an empty list, so a player without a hand would
 * otherwise have four.
 */
export const isFour = (hand: readonly string[] = []): boolean => hand.length === HAND && hand.every((chit) => chit === hand[0]);

function deal(state: SlapMatch, at: ChitTable): SlapMatch {
  const order = at.players.map(({ id }) => id);
  const names = at.chance.shuffled(at.bank.themes[at.settings.theme]).slice(0, order.length);
  let chits: string[];
  const handOf = (i: number) => chits.slice(i * HAND, (i + 1) * HAND);
  // One name per player, four copies of each: five players share 20 chits of five names. The deal
  // is repeated while somebody already holds four alike, since that round would be over before a
  // pass.
  do chits = at.chance.shuffled(names.flatMap((name) => Array.from({ length: HAND }, () => name)));
  while (order.some((_, i) => isFour(handOf(i))));
  const hands = Object.fromEntries(order.map((id, i) => [id, handOf(i)]));
  const fresh = { picks: {}, passes: 0, slaps: [], caller: null, falseSlaps: [], loser: null, deltas: {} };
  return { ...state, ...fresh, ...phase(state, 'pass', PASS_MS, at), round: state.round + 1, order, hands, score: dealtIn(state.score, at.players) };
}

/** The chit that a hand needs least. */
export function spare(hand: readonly string[]): number {
  const count = (chit: string) => hand.filter((other) => other === chit).length;
  // Only a strictly smaller count replaces the pick, so the first of equals goes: in [a, a, b, c]
  // the counts are 2, 2, 1, 1 and the answer is index 2.
  return hand.reduce((least, chit, i) => (count(chit) < count(hand[least]!) ? i : least), 0);
}

/** All at once, each to the left. Whoever hasn't chosen gives what they need least. */
function pass(state: SlapMatch, at: ChitTable): SlapMatch {
  const { order, hands } = state;
  // Each pick is settled from the old hands before a chit moves. `??` keeps a pick of index 0,
  // which `||` would throw away.
  const picks = order.map((id) => state.picks[id] ?? spare(hands[id]!));
  const next = order.map((id, i): [string, string[]] => {
    // The first seat takes from the last: with three seats, seat 0 gets (0 + 3 - 1) % 3 = 2.
    const from = (i + order.length - 1) % order.length;
    // Dropped by index, not by text, so a chit held twice loses one copy. With the one that comes
    // in, the hand stays at four, as `isFour` needs.
    const kept = hands[id]!.filter((_, chit) => chit !== picks[i]);
    return [id, [...kept, hands[order[from]!]![picks[from]!]!]];
  });
  const passed: SlapMatch = { ...state, ...phase(state, 'pass', PASS_MS, at), hands: Object.fromEntries(next), picks: {}, passes: state.passes + 1 };
  // The fortieth pass goes straight to the reveal, with no caller and so no points won.
  return passed.passes < MOST_PASSES ? passed : reveal(passed, at);
}

function reveal(state: SlapMatch, at: ChitTable): SlapMatch {
  const { caller, slaps, order, falseSlaps } = state;
  // The loser is the first in seating order who hasn't slapped, or the last to slap if everybody
  // has.
  const slow = caller ? (order.find((id) => !slaps.includes(id)) ?? slaps.at(-1)!) : null;
  // With seats A, B, C, D, caller A and slaps [A, C], A wins 100 and C 50. B is the loser and gets
  // 0, and so does D, who didn't slap either.
  const won: Points = Object.fromEntries(order.map((id) => [id, !caller || id === slow || !slaps.includes(id) ? 0 : id === caller ? CALLED : IN_TIME]));
  // False alarms come off whatever was won, also in a round without a caller: a caller with one
  // earlier false alarm ends on 100 - 50 = 50.
  const deltas = falseSlaps.reduce((all, id) => plus(all, id, FALSE_ALARM), won);
  return { ...state, ...phase(state, 'reveal', REVEAL_MS, at), loser: slow, deltas, score: sum(state.score, deltas) };
}

const unlessAllIn = (state: SlapMatch, at: ChitTable): SlapMatch => {
  // Who came in during the round has no seat and isn't waited for. This local list hides the
  // imported `dealtIn` that `deal` calls.
  const dealtIn = at.players.filter(({ id }) => state.order.includes(id));
  if (state.phase === 'pass') return allIn(dealtIn, Object.keys(state.picks)) ? pass(state, at) : state;
  return state.phase === 'slap' && allIn(dealtIn, state.slaps) ? reveal(state, at) : state;
};

export const slapRoom: LiveGame<{ state: SlapMatch; frames: typeof frames; settings: typeof settings; bank: ChitBank }> = {
  players: [LEAST, 8],
  hosted: true,
  settings,
  frames,

  start(at) {
    const none = { order: [], hands: {}, picks: {}, passes: 0, slaps: [], caller: null, falseSlaps: [], loser: null, deltas: {} };
    return deal({ ...opening(at), phase: 'pass', ...none }, at);
  },

  act: {
    pass(state, { who, chit }, at) {
      // The first pick stands until the chits have moved, and `pass` then empties the picks.
      if (state.phase !== 'pass' || who in state.picks || !state.hands[who]) return state;
      at.tell({ type: 'picked' }, { to: who });
      return unlessAllIn({ ...state, picks: { ...state.picks, [who]: chit } }, at);
    },
    slap(state, { who }, at) {
      if (!state.hands[who]) return state;
      // Once somebody has called, no four is needed to slap, only a hand. A second tap changes
      // nothing, so the order of arrival holds.
      if (state.phase === 'slap') return state.slaps.includes(who) ? state : unlessAllIn({ ...state, slaps: [...state.slaps, who] }, at);
      if (state.phase !== 'pass') return state;
      // Others may have got four with the same pass: their tap is on its way, and names this turn.
      if (isFour(state.hands[who])) return { ...state, ...phase(state, 'slap', SLAP_MS, at), turn: state.turn, caller: who, slaps: [who] };
      // A false alarm costs points, not the round.
      return state.falseSlaps.includes(who) ? state : { ...state, falseSlaps: [...state.falseSlaps, who] };
    },
  },

  tick(state, at) {
    if (state.phase === 'pass') return pass(state, at);
    if (state.phase === 'slap') return reveal(state, at);
    // `deal` raises the round itself. With 5 rounds set, the reveal of round 5 leads to the final,
    // which has no deadline.
    return state.round < at.settings.rounds ? deal(state, at) : { ...state, phase: 'final', due: null };
  },

  /** Chits are dealt anew each round. */
  join: (state) => state,
  leave(state, who, at) {
    // Their chits are gone with them, so the round begins anew.
    if (state.phase === 'pass' && state.order.includes(who) && at.players.length >= LEAST) {
      at.tell({ type: 'redealt' });
      // `deal` adds one to the round, so one is taken off first and the same round is played
      // again.
      return deal({ ...state, round: state.round - 1 }, at);
    }
    const others = (ids: string[]) => ids.filter((id) => id !== who);
    // The one who left may have been the last one awaited, so the phase is checked again without
    // them.
    return unlessAllIn({ ...state, order: others(state.order), slaps: others(state.slaps) }, at);
  },
  silent: unlessAllIn,

  view(state, who, at) {
    const { hands, picks, passes, slaps, caller, falseSlaps, loser, deltas } = state;
    // Until the reveal a player is sent their own hand only, and learns who has picked but not
    // what.
    const over = state.phase === 'reveal' || state.phase === 'final';
    return {
      ...chitView(state, at),
      hand: hands[who] ?? null,
      dealt: state.order.length,
      picked: Object.keys(picks),
      myPick: picks[who] ?? null,
      slaps,
      caller,
      falseSlaps,
      passes,
      last: over ? { deltas, hands, slaps, loser, caller, falseSlaps } : null,
    };
  },

  scores,
  lobby: chitLobby('fourchits'),

  bot({ phase: now, hand, picked, slaps }, who, { chance }) {
    if (now === 'slap') return slaps.includes(who) ? null : { type: 'slap' };
    if (now !== 'pass' || !hand) return null;
    if (isFour(hand)) return { type: 'slap' };
    // Waits about three times in ten when asked, so bots don't all pick at the same moment.
    return picked.includes(who) || chance.next() < 0.3 ? null : { type: 'pass', chit: spare(hand) };
  },
};
