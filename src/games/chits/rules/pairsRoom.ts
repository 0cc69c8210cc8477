/*
 * Runs a game of finding pairs: the drawer turns up a left and a right name, and after a miss the
 * others may steal the pair by naming the true partner. A match settles each draw at once or
 * through steal, and nextTurn then leads to the next draw or to the reveal. found holds left names
 * and decides which pairs are still in play; last carries the latest draw, completed with the
 * partner once it is settled.
 */
import { line } from '../../rooms/fields';
import { freshFirst } from '../../rooms/freshFirst';
import type { LiveGame } from '../../rooms/LiveGame';
import { plus, type Points, scores, seated } from '../../rooms/matchScores';
import type { JodiDraw } from '../chitState';
import { type ChitBank, type ChitPair, chitLobby, type ChitMatch, chitSettings, type ChitTable, chitView, opening, phase } from './chitMatch';

interface PairsMatch extends ChitMatch {
  pairs: ChitPair[];
  found: string[];
  order: string[];
  turns: number;
  drawer: string;
  streaks: Points;
  last: JodiDraw | null;
  options: string[];
  tried: string[];
}

const DRAW_MS = 12_000;
const STEAL_MS = 5000;
/** Long enough to read what was drawn. */
const SHOWN_MS = 3000;
/** By pure chance one draw in eight would match, and nobody would ever have a streak. */
const LUCK = 0.4;
const MATCH = 100;
const STREAK = 150;
const STOLEN = 50;
const TURNS_A_PAIR = 4;

const settings = chitSettings('jodi');
const frames = { draw: {}, steal: { name: line(40) } };

const leftOver = ({ pairs, found }: PairsMatch) => pairs.filter(({ left }) => !found.includes(left));
const partnerOf = ({ pairs }: PairsMatch, name: string) => pairs.find(({ left }) => left === name)!.right;
/**
 * Eight pairs end after 32 draws at the latest, however many are missed.
 */
const limit = ({ pairs }: PairsMatch) => pairs.length * TURNS_A_PAIR;

function nextTurn(state: PairsMatch, at: ChitTable): PairsMatch {
  // The last draw is read, too, before the result covers it.
  if (!leftOver(state).length || state.turns >= limit(state)) return { ...state, ...phase(state, 'reveal', SHOWN_MS, at), options: [], tried: [] };
  const order = state.order.filter((id) => at.players.some((player) => player.id === id));
  // Looked up in the old order, where a drawer who has just left still has a place to count from.
  const from = state.order.indexOf(state.drawer);
  // Starts behind the drawer and wraps round: with A, B, C, D and drawer B it tries C, D, A and
  // last B. If everybody is away, the first in order is up and the clock draws for them.
  const after = [...state.order.slice(from + 1), ...state.order.slice(0, from + 1)].find((id) => order.includes(id) && !at.players.find((player) => player.id === id)!.away);
  // The last draw is still being read, so the drawer gets 15 seconds instead of 12.
  const wait = state.last ? SHOWN_MS : 0;
  return { ...state, ...phase(state, 'draw', DRAW_MS + wait, at), order, drawer: after ?? order[0]!, options: [], tried: [] };
}

function draw(state: PairsMatch, at: ChitTable): PairsMatch {
  const { drawer } = state;
  const rest = leftOver(state);
  const { left, right: partner } = at.chance.pick(rest);
  const others = rest.filter((pair) => pair.left !== left).map((pair) => pair.right);
  // The last open pair has no wrong partner to offer, so it matches without luck.
  const match = !others.length || at.chance.next() < LUCK;
  const right = match ? partner : at.chance.pick(others);
  const streak = match ? (state.streaks[drawer] ?? 0) + 1 : 0;
  // Each third match in a row pays 250 instead of 100.
  const points = match ? MATCH + (streak % 3 === 0 ? STREAK : 0) : 0;
  // partner stays null on a miss, since last goes out to the phones while people guess.
  const last: JodiDraw = { by: drawer, left, right, match, points, streak, stealBy: null, partner: match ? partner : null };
  const next = { ...state, turns: state.turns + 1, streaks: { ...state.streaks, [drawer]: streak }, last };
  if (match) return nextTurn({ ...next, found: [...state.found, left], score: plus(state.score, drawer, points) }, at);
  // The one just drawn is known to be wrong. When few are left, those of found pairs lead astray.
  const open = at.chance.shuffled(others.filter((name) => name !== right));
  const gone = state.pairs.filter((pair) => !rest.includes(pair)).map((pair) => pair.right);
  // The partner stands first so that the cut to four can't lose it, and the second shuffle hides
  // its place. With five pairs open, three wrong names come from those; with two open, they all
  // come from found pairs.
  const options = at.chance.shuffled([partner, ...open, ...at.chance.shuffled(gone)].slice(0, 4));
  return { ...next, ...phase(state, 'steal', STEAL_MS, at), options, tried: [] };
}

/** Nobody knew: the pair goes back into the bowls. */
const missed = (state: PairsMatch, at: ChitTable) => nextTurn({ ...state, last: { ...state.last!, partner: partnerOf(state, state.last!.left) } }, at);

/**
 * Ends the steal early once nobody is left to try; the drawer and those who are away aren't waited
 * for.
 */
const unlessAllTried = (state: PairsMatch, at: ChitTable) =>
  state.phase === 'steal' && at.players.every(({ id, away }) => away || id === state.drawer || state.tried.includes(id)) ? missed(state, at) : state;

export const pairsRoom: LiveGame<{ state: PairsMatch; frames: typeof frames; settings: typeof settings; bank: ChitBank }> = {
  players: [2, 8],
  hosted: true,
  settings,
  frames,

  start(at) {
    const order = at.chance.shuffled(at.players.map(({ id }) => id));
    // rounds is the number of pairs here; the match itself stays in round 1.
    const pairs = freshFirst(at.bank.pairs, ({ left }) => left, at).slice(0, at.settings.rounds);
    // With the last in order as drawer, nextTurn begins its search at the first.
    const none = { found: [], turns: 0, drawer: order.at(-1)!, streaks: {}, last: null, options: [], tried: [] };
    return nextTurn({ ...opening(at), phase: 'draw', round: 1, pairs, order, ...none }, at);
  },

  act: {
    draw: (state, { who }, at) => (state.phase === 'draw' && state.drawer === who ? draw(state, at) : state),
    steal(state, { who, name }, at) {
      if (state.phase !== 'steal' || state.drawer === who || state.tried.includes(who) || !state.options.includes(name)) return state;
      const last = state.last!;
      const partner = partnerOf(state, last.left);
      if (name !== partner) {
        at.tell({ type: 'stealMiss' }, { to: who });
        return unlessAllTried({ ...state, tried: [...state.tried, who] }, at);
      }
      // The drawer's streak needs no change here: draw set it to 0 with the miss.
      const stolen = { ...last, stealBy: who, points: STOLEN, partner };
      return nextTurn({ ...state, last: stolen, found: [...state.found, last.left], score: plus(state.score, who, STOLEN) }, at);
    },
  },

  tick(state, at) {
    if (state.phase === 'reveal') return { ...state, phase: 'final', due: null };
    // When time is up, the draw is made for the drawer, while a steal ends as missed.
    return state.phase === 'draw' ? draw(state, at) : missed(state, at);
  },
  // Taken out first, so that coming back doesn't put somebody in twice.
  join: (state, who) => ({ ...seated(state, who), order: [...state.order.filter((id) => id !== who), who] }),
  leave: (state, who, at) => (state.phase === 'draw' && state.drawer === who ? nextTurn(state, at) : unlessAllTried(state, at)),
  silent: unlessAllTried,

  view(state, _, at) {
    const { pairs, found, turns, drawer, streaks, last, options, tried } = state;
    const left = pairs.length - found.length;
    const steal = state.phase === 'steal' ? { drawer, left: last!.left, right: last!.right, options, tried } : null;
    return {
      ...chitView(state, at),
      jodi: { leftCount: left, rightCount: left, total: pairs.length, matched: found.length, turns, maxTurns: limit(state), drawer, streaks, last, steal },
    };
  },

  scores,
  dealt: ({ found }) => found,
  lobby: chitLobby('jodi'),

  bot({ phase: now, jodi }, who, { bank, chance }) {
    if (now === 'draw') return jodi.drawer === who ? { type: 'draw' } : null;
    if (now !== 'steal' || jodi.drawer === who || jodi.steal.tried.includes(who) || chance.next() < 0.6) return null;
    const known = bank.pairs.find(({ left }) => left === jodi.steal.left)?.right;
    // A bot that finds the pair in the bank names it half the time and guesses otherwise; with
    // four options that makes five right tries in eight.
    return { type: 'steal', name: known && chance.next() < 0.5 ? known : chance.pick(jodi.steal.options as string[]) };
  },
};
