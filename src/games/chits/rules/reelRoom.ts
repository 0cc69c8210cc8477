/*
 * Runs rounds in which all write a prompt, then one after the other performs a drawn one and is
 * rated. The path is submit, then spin, perform, spice and reveal for each performer, until next
 * starts another round or ends the match. at points into order at whoever is on; spin moves it on
 * by one, so code that changes order has to shift at along with it. unlessAllIn cuts the writing
 * and the rating short when nobody is awaited any more.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { line, oneOf, whole } from '../../rooms/fields';
import type { LiveGame } from '../../rooms/LiveGame';
import { allIn, plus, type Points, scores, seated, stillHere } from '../../rooms/matchScores';
import { PROMPT_KINDS } from '../chitGames';
import { type ChitBank, chitLobby, type ChitMatch, chitSettings, type ChitTable, chitView, opening, phase } from './chitMatch';

interface Prompt {
  kind: string;
  text: string;
}

interface ReelMatch extends ChitMatch {
  /** Who wrote what; never told. */
  written: Record<string, Prompt>;
  /** Still in the reel. */
  reel: (Prompt & { by: string | null })[];
  /** Who performs, in turn. */
  order: string[];
  /** Who has left after their turn: coming back brings no second one. */
  served: string[];
  /** −1 while all write. */
  at: number;
  current: Prompt | null;
  /**
   * Texts from all rounds of the match; the house doesn't add one of these again.
   */
  performed: string[];
  spice: Points;
  last: { performer: string; avg: number; points: number; count: number; prompt: Prompt } | null;
}

export const PROMPT_MIN = 4;
export const PROMPT_MAX = 90;
const SUBMIT_MS = 75_000;
const SPIN_MS = 9000;
const PERFORM_MS = 60_000;
const SPICE_MS = 20_000;
const RESULT_MS = 7000;
/**
 * Points for one flame of the average: a full 5 brings 100.
 */
const A_FLAME = 20;

const settings = chitSettings('mayhem');
const frames = {
  prompt: { kind: oneOf(...PROMPT_KINDS.map(({ id }) => id)), text: line(PROMPT_MAX) },
  stop: {},
  done: {},
  spice: { v: whole(1, 5) },
};

const performerOf = ({ order, at }: ReelMatch) => order[at] ?? null;

/**
 * Clears what belongs to one round, while performed and score live on.
 */
function write(state: ReelMatch, at: ChitTable): ReelMatch {
  return { ...state, ...phase(state, 'submit', SUBMIT_MS, at), round: state.round + 1, written: {}, reel: [], order: [], served: [], at: -1, current: null, spice: {}, last: null };
}

/**
 * After the writing, −1 becomes 0, the first performer. A caller that wants the same place again
 * hands over at one lower.
 */
const spin = (state: ReelMatch, at: ChitTable): ReelMatch => ({ ...state, ...phase(state, 'spin', SPIN_MS, at), at: state.at + 1, current: null, spice: {}, last: null });

const houseChits = ({ performed, reel }: ReelMatch, at: ChitTable): ReelMatch['reel'] => {
  const known = [...performed, ...reel.map(({ text }) => text)];
  return at.chance.shuffled(Object.entries(at.bank.houseChits).flatMap(([kind, texts]) => texts.filter((text) => !known.includes(text)).map((text) => ({ kind, text, by: null }))));
};

/** Whoever wrote nothing is helped out by the house. */
function fillReel(state: ReelMatch, at: ChitTable): ReelMatch {
  const own = Object.entries(state.written).map(([by, prompt]) => ({ ...prompt, by }));
  // Own chits come first and the house only fills up: three written among five players leave room
  // for two.
  const reel = [...own, ...houseChits(state, at)].slice(0, at.players.length);
  return spin({ ...state, reel, order: at.chance.shuffled(at.players.map(({ id }) => id)) }, at);
}

/** Nobody performs their own chit, as long as there is another. */
function land(state: ReelMatch, at: ChitTable): ReelMatch {
  const performer = performerOf(state);
  const others = state.reel.filter(({ by }) => by !== performer);
  // Falls back to the whole reel when nothing but the performer's own is left in it.
  const chosen = at.chance.pick(others.length ? others : state.reel);
  const { kind, text } = chosen;
  // current goes out to the phones, so by is left behind. The chosen object itself is taken out of
  // the reel, and another chit with the same text stays in.
  return { ...state, ...phase(state, 'perform', PERFORM_MS, at), current: { kind, text }, performed: [...state.performed, text], reel: state.reel.filter((chit) => chit !== chosen) };
}

/** Nobody watches an empty stage: whoever has dropped out is up last, as long as somebody else still is. */
function unlessAbsent(state: ReelMatch, at: ChitTable): ReelMatch {
  const { order, at: turn } = state;
  const isHere = (who: string) => at.players.some(({ id, away }) => id === who && !away);
  const performer = order[turn]!;
  const later = order.slice(turn + 1);
  // If all who are still to come are away as well, the chit lands anyway, and the match goes on.
  if (isHere(performer) || !later.some(isHere)) return land(state, at);
  // With A, B, C and A away at turn 0, the order becomes B, C, A and at becomes −1, which spin
  // raises to 0: B is up, with a fresh clock.
  return spin({ ...state, order: [...order.slice(0, turn), ...later, performer], at: turn - 1 }, at);
}

const rate = (state: ReelMatch, at: ChitTable): ReelMatch => ({ ...state, ...phase(state, 'spice', SPICE_MS, at), spice: {} });

function count(state: ReelMatch, at: ChitTable): ReelMatch {
  const votes = Object.values(state.spice);
  // Rounded to one decimal: 5, 4 and 4 give 4.3, which makes 86 points. Without a vote it is 0,
  // which also avoids dividing by zero.
  const avg = votes.length ? Math.round((10 * votes.reduce((sum, vote) => sum + vote, 0)) / votes.length) / 10 : 0;
  const performer = performerOf(state)!;
  const points = Math.round(avg * A_FLAME);
  const last = { performer, avg, points, count: votes.length, prompt: state.current! };
  return { ...state, ...phase(state, 'reveal', RESULT_MS, at), last, score: plus(state.score, performer, points) };
}

function next(state: ReelMatch, at: ChitTable): ReelMatch {
  // Both have to last: people can outnumber the chits when the house has no unused ones left.
  if (state.at + 1 < state.order.length && state.reel.length) return spin(state, at);
  return state.round < at.settings.rounds ? write(state, at) : { ...state, phase: 'final', due: null };
}

const raters = (state: ReelMatch, at: ChitTable) => at.players.filter(({ id }) => id !== performerOf(state));

/**
 * Called after each text and vote, and also when somebody leaves, since a departure can be what
 * completes the set.
 */
const unlessAllIn = (state: ReelMatch, at: ChitTable): ReelMatch => {
  if (state.phase === 'submit') return allIn(at.players, Object.keys(state.written)) ? fillReel(state, at) : state;
  return state.phase === 'spice' && allIn(raters(state, at), Object.keys(state.spice)) ? count(state, at) : state;
};

export const reelRoom: LiveGame<{ state: ReelMatch; frames: typeof frames; settings: typeof settings; bank: ChitBank }> = {
  players: [3, 8],
  hosted: true,
  settings,
  frames,

  start: (at) => write({ ...opening(at), phase: 'submit', written: {}, reel: [], order: [], served: [], at: -1, current: null, performed: [], spice: {}, last: null }, at),

  act: {
    prompt(state, { who, kind, text }, at) {
      if (state.phase !== 'submit' || who in state.written) return state;
      if (text.length < PROMPT_MIN) at.refuse('A few more words, please.');
      if (findBannedTerms(text).length) at.refuse('That breaks our community rules. Put it another way.');
      at.tell({ type: 'submitted' }, { to: who });
      return unlessAllIn({ ...state, written: { ...state.written, [who]: { kind, text } } }, at);
    },
    // Lands without the check for absence that tick makes: whoever stops the reel is here.
    stop: (state, { who }, at) => (state.phase === 'spin' && performerOf(state) === who ? land(state, at) : state),
    done: (state, { who }, at) => (state.phase === 'perform' && (performerOf(state) === who || at.hostId === who) ? rate(state, at) : state),
    spice: (state, { who, v }, at) =>
      state.phase !== 'spice' || performerOf(state) === who || who in state.spice ? state : unlessAllIn({ ...state, spice: { ...state.spice, [who]: v } }, at),
  },

  tick(state, at) {
    if (state.phase === 'submit') return fillReel(state, at);
    if (state.phase === 'spin') return unlessAbsent(state, at);
    if (state.phase === 'perform') return rate(state, at);
    return state.phase === 'spice' ? count(state, at) : next(state, at);
  },

  /** Whoever comes while others perform is the last to do so, with a chit of the house. */
  join(state, who, at) {
    const next = seated(state, who);
    // While all write, order is still empty, and fillReel will take in whoever is among the
    // players then.
    if (state.phase === 'submit' || state.phase === 'final' || state.order.includes(who)) return next;
    // Their turn is over, so they go in front of the one performing: B, C at 0 becomes A, B, C at
    // 1, which is still B.
    if (state.served.includes(who)) return { ...next, order: [who, ...state.order], at: state.at + 1 };
    // The extra chit gives the newcomer a turn without taking one from the others.
    return { ...next, order: [...state.order, who], reel: [...state.reel, ...houseChits(state, at).slice(0, 1)] };
  },
  leave(state, who, at) {
    // Nobody becomes the MVP because others have read the result.
    if (state.phase === 'final') return state;
    // A result being shown stays up until its clock runs out, even if the performer leaves.
    const performs = performerOf(state) === who && state.phase !== 'reveal';
    const gone = state.order.indexOf(who);
    const served = gone >= 0 && gone <= state.at;
    // at has to move with the gap: when A leaves A, B, C at 1, that gives B, C at 0, still B. When
    // B leaves instead, it gives A, C at 0, and next goes on to C.
    const left = { ...state, order: state.order.filter((id) => id !== who), served: served ? [...state.served, who] : state.served, at: served ? state.at - 1 : state.at };
    return performs ? next(left, at) : unlessAllIn(left, at);
  },
  silent: unlessAllIn,

  // Who has written or voted is told to all; the text in mine and the number in myVote go only to
  // their owner.
  view(state, who, at) {
    const { written, reel, current, spice, last, score } = state;
    const [best, second] = scores({ score }).filter(({ id }) => state.order.includes(id));
    // Nobody is the MVP of a tie, or of an evening without a vote.
    const mvp = best && best.score > (second?.score ?? 0) ? best.id : null;
    return {
      ...chitView(state, at),
      mayhem: {
        submitted: stillHere(Object.keys(written), at.players),
        mine: written[who] ?? null,
        reelSize: reel.length,
        turn: state.at,
        performer: performerOf(state),
        current,
        voted: stillHere(Object.keys(spice), at.players),
        myVote: spice[who] ?? null,
        last,
        played: state.phase === 'final' ? state.performed : [],
        mvp: state.phase === 'final' ? mvp : null,
      },
    };
  },

  scores,
  lobby: chitLobby('mayhem'),

  bot({ phase: now, mayhem }, who, { bank, chance }) {
    if (now === 'submit' && !mayhem.mine) {
      const kind = chance.pick(PROMPT_KINDS).id;
      // Cut to the length that frames allows for a prompt.
      return { type: 'prompt', kind, text: chance.pick(bank.houseChits[kind]!).slice(0, PROMPT_MAX) };
    }
    if (now === 'spice') return mayhem.performer === who || mayhem.voted.includes(who) ? null : { type: 'spice', v: 2 + chance.below(4) };
    if (mayhem.performer !== who) return null;
    if (now === 'spin') return { type: 'stop' };
    return now === 'perform' && chance.next() < 0.2 ? { type: 'done' } : null;
  },
};
