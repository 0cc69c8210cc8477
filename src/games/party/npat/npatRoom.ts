/*
 * Runs the rules of the letter game for a room. A round goes from `fill` to `vote` to `judge`,
 * which scores it; `tick` moves on when the time runs out, and `unlessAllIn` does so earlier, once
 * everybody present is in `done`. The actions return a new state, or the old one if a frame
 * doesn't count; only `answers` writes into it in place. `view` cuts the state down to what one
 * player may see, and `bot` replies with the same frames a player sends.
 */
import { isRecord } from '@/core/records/readers';
import { cleanLine, type Field, flag, line, oneOf } from '../../rooms/fields';
import type { LiveGame } from '../../rooms/LiveGame';
import { masked } from '../../rooms/masked';
import { allIn, scores, seated, stillHere, sum } from '../../rooms/matchScores';
import { opening, partyLobby, type PartyMatch, partySettings, type PartyTable, partyView } from '../partyMatch';
import { NPAT_CATS, NPAT_VOTE_MS, type NpatCat } from '../partyModes';
import { type NpatBank, wordMeant } from './sameWord';

export type NpatAnswers = Partial<Record<NpatCat, string>>;
export interface NpatResult {
  text: string;
  status: 'unique' | 'shared' | 'invalid';
  pts: number;
}

interface NpatMatch extends PartyMatch {
  /**
   * One for each round, drawn at the start: round 1 uses `letters[0]`, and the match ends after
   * the last.
   */
  letters: string[];
  answers: Record<string, NpatAnswers>;
  /**
   * Who is finished with the current phase; `fill` and `vote` both empty it.
   */
  done: string[];
  stopBy: string | null;
  /** By owner and category: who calls it a fake. */
  flags: Record<string, string[]>;
  results: Record<string, Record<NpatCat, NpatResult>> | null;
}

/**
 * Q, X and Z are left out. Of the other 23, at least 15 are new even after a match of 8 rounds.
 */
const LETTERS = 'ABCDEFGHIJKLMNOPRSTUVWY';
export const NPAT_MAX = 30;
const HURRY_MS = 5000;
const SCORE_MS = 8000;

const answers: Field<NpatAnswers> = {
  first: {},
  // Drops whatever isn't one of the four categories. One that is missing or no string is left out,
  // so the answers may be partial.
  read: (value) =>
    isRecord(value)
      ? Object.fromEntries(NPAT_CATS.flatMap((cat) => (typeof value[cat] === 'string' ? [[cat, cleanLine(value[cat], NPAT_MAX)]] : [])))
      : undefined,
};

const settings = partySettings('npat');
const frames = {
  answers: { answers },
  stop: { answers },
  flag: { id: line(60), cat: oneOf(...NPAT_CATS), on: flag },
  votesDone: {},
};

type At = PartyTable<NpatBank>;

/**
 * Expects an upper-case letter. A blank text gives an empty string, which matches none, and that
 * is why blanks score nothing.
 */
export const startsWith = (text: string, letter: string): boolean => text.trim().slice(0, 1).toUpperCase() === letter;

const fill = (state: NpatMatch, { now, settings: { secs } }: At): NpatMatch => ({
  ...state,
  phase: 'fill',
  turn: state.turn + 1,
  round: state.round + 1,
  due: now + secs * 1000,
  answers: {},
  done: [],
  stopBy: null,
  flags: {},
  results: null,
  gained: null,
});

const vote = (state: NpatMatch, { now }: At): NpatMatch => ({ ...state, phase: 'vote', turn: state.turn + 1, due: now + NPAT_VOTE_MS, done: [] });

/** A word that two have is worth half. What most of the others call a fake is worth nothing. */
function judge(state: NpatMatch, { players, now, bank }: At): NpatMatch {
  const letter = state.letters[state.round - 1]!;
  // A word falls when more than half of the other players present flag it: among 3 players it
  // survives one flag (2 <= 2) but not two (4 > 2). Between 2 players a single flag is enough.
  const stands = (id: string, cat: NpatCat) =>
    startsWith(state.answers[id]?.[cat] ?? '', letter) && stillHere(state.flags[`${id}|${cat}`] ?? [], players).length * 2 <= players.length - 1;
  // Worked out once per player and category, since `resultOf` compares each word with those of the
  // others.
  const words = new Map(players.flatMap(({ id }) => NPAT_CATS.map((cat) => [`${id}|${cat}`, wordMeant(state.answers[id]?.[cat] ?? '', cat, bank)])));
  const wordOf = (id: string, cat: NpatCat) => words.get(`${id}|${cat}`);
  const resultOf = (id: string, cat: NpatCat): NpatResult => {
    const text = masked(state.answers[id]?.[cat] ?? '');
    if (!stands(id, cat)) return { text, status: 'invalid', pts: 0 };
    // A word that was voted out or has the wrong letter doesn't halve the same word of somebody
    // else.
    const shared = players.some((other) => other.id !== id && stands(other.id, cat) && wordOf(other.id, cat) === wordOf(id, cat));
    return shared ? { text, status: 'shared', pts: 5 } : { text, status: 'unique', pts: 10 };
  };
  const results = Object.fromEntries(
    players.map(({ id }) => [id, Object.fromEntries(NPAT_CATS.map((cat) => [cat, resultOf(id, cat)])) as Record<NpatCat, NpatResult>]),
  );
  const gained = Object.fromEntries(players.map(({ id }) => [id, NPAT_CATS.reduce((all, cat) => all + results[id]![cat].pts, 0)]));
  return { ...state, phase: 'score', turn: state.turn + 1, due: now + SCORE_MS, results, gained, score: sum(state.score, gained) };
}

/**
 * In the score phase `done` may still be full from the vote, so somebody leaving then must not set
 * anything off: the state waits for `tick`.
 */
function unlessAllIn(state: NpatMatch, at: At): NpatMatch {
  if (!allIn(at.players, state.done)) return state;
  if (state.phase === 'fill') return vote(state, at);
  return state.phase === 'vote' ? judge(state, at) : state;
}

export const npatRoom: LiveGame<{ state: NpatMatch; frames: typeof frames; settings: typeof settings; bank: NpatBank }> = {
  players: [2, 10],
  hosted: true,
  settings,
  frames,

  start(at, last) {
    const fresh = at.chance.shuffled(LETTERS.split(''));
    const had = last?.letters ?? [];
    // Letters of the last match go to the end, so they return only if the new ones don't fill the
    // rounds.
    const letters = [...fresh.filter((letter) => !had.includes(letter)), ...had].slice(0, at.settings.rounds);
    return fill({ ...opening(at.players), phase: 'fill', letters, answers: {}, done: [], stopBy: null, flags: {}, results: null }, at);
  },

  act: {
    // Kept in place: nobody else needs to hear of a keystroke.
    answers(state, { who, answers: typed }, { tell }) {
      if (state.phase !== 'fill' || state.done.includes(who)) return state;
      state.answers[who] = typed;
      tell({ type: 'kept' }, { to: who });
      return state;
    },
    stop(state, { who, answers: typed }, at) {
      // STOP takes all four words, and a second one from the same player changes nothing.
      if (state.phase !== 'fill' || state.done.includes(who) || !NPAT_CATS.every((cat) => typed[cat])) return state;
      // The first STOP leaves the others at most 5 seconds: with 30 left the clock drops to 5,
      // with 3 left it stays. Later ones don't move it.
      const due = state.stopBy ? state.due : Math.min(state.due!, at.now + HURRY_MS);
      const next = { ...state, due, stopBy: state.stopBy ?? who, done: [...state.done, who], answers: { ...state.answers, [who]: typed } };
      return unlessAllIn(next, at);
    },
    flag(state, { who, id, cat, on }) {
      const key = `${id}|${cat}`;
      const by = state.flags[key] ?? [];
      // A flag that is already as wanted changes nothing, so nobody counts twice against a word.
      if (state.phase !== 'vote' || id === who || !state.answers[id]?.[cat] || by.includes(who) === on) return state;
      return { ...state, flags: { ...state.flags, [key]: on ? [...by, who] : by.filter((other) => other !== who) } };
    },
    votesDone: (state, { who }, at) =>
      state.phase !== 'vote' || state.done.includes(who) ? state : unlessAllIn({ ...state, done: [...state.done, who] }, at),
  },

  tick(state, at) {
    if (state.phase === 'fill') return vote(state, at);
    if (state.phase === 'vote') return judge(state, at);
    return state.round < state.letters.length ? fill(state, at) : { ...state, phase: 'final', due: null };
  },

  join: seated,
  // The one who left may have been the last that the others were waiting for.
  leave: (state, _, at) => unlessAllIn(state, at),
  silent: unlessAllIn,

  view(state, who, at) {
    const { phase, round, letters, done, stopBy, flags, results, gained } = state;
    // The others' words stay hidden while one could still copy them; `mine` holds the player's
    // own.
    const shown = phase === 'fill' ? null : state.answers;
    return {
      ...partyView(state, at),
      npat: {
        letter: letters[round - 1],
        mine: state.answers[who] ?? {},
        done: stillHere(done, at.players),
        stopBy,
        answers: shown && Object.fromEntries(Object.entries(shown).map(([id, own]) => [id, Object.fromEntries(Object.entries(own).map(([cat, text]) => [cat, masked(text)]))])),
        results,
        flags: Object.fromEntries(Object.entries(flags).map(([key, by]) => [key, stillHere(by, at.players).length])),
        myFlags: Object.keys(flags).filter((key) => flags[key]!.includes(who)),
        gained,
      },
    };
  },

  scores,
  lobby: partyLobby('npat'),

  /** Writes down what it knows, and never calls STOP before half-time. */
  bot({ phase, npat, endsAt, settings: { secs } }, who, { bank, chance, now }) {
    if (phase === 'vote') return npat.done.includes(who) ? null : { type: 'votesDone' };
    if (phase !== 'fill' || npat.done.includes(who)) return null;
    const known = (cat: NpatCat) =>
      bank[cat].map((names) => names.split('|')[0]!).filter((word) => startsWith(word, npat.letter) && word.length <= NPAT_MAX);
    // Picks only once: words already sent come back as `mine` and are kept.
    const words = Object.keys(npat.mine).length
      ? (npat.mine as NpatAnswers)
      : Object.fromEntries(NPAT_CATS.flatMap((cat) => (known(cat).length ? [[cat, chance.pick(known(cat))]] : [])));
    const isFull = NPAT_CATS.every((cat) => words[cat as NpatCat]);
    // Needs all four words, and either somebody's earlier STOP or less than 40% of the time left:
    // under 18 of 45 seconds.
    if (isFull && (npat.stopBy || endsAt - now < secs * 400)) return { type: 'stop', answers: words };
    return words === npat.mine ? null : { type: 'answers', answers: words };
  },
};
