/*
 * Runs the imposter game as steps from one state to the next: deal a pair of words, take clues in
 * turn for CLUE_LAPS laps, vote, reveal, and deal again until the pairs run out. A move that
 * doesn't count gives back the same state. The speaker isn't stored but worked out from the number
 * of clues, so `clues` and `order` have to change together. The state holds both words and the
 * imposter's id; `view` decides what each player gets to see of it.
 */
import { ttKey, ttTokens } from '../../answers/ttMatch';
import { line } from '../../rooms/fields';
import { freshFirst } from '../../rooms/freshFirst';
import type { LiveGame } from '../../rooms/LiveGame';
import { masked } from '../../rooms/masked';
import { allIn, dealtIn, holdsUp, scores, sum } from '../../rooms/matchScores';
import { opening, partyLobby, type PartyMatch, partySettings, type PartyTable, partyView } from '../partyMatch';
import { CLUE_LAPS, CLUE_MAX, IMPOSTER_VOTE_MS } from '../partyModes';
import { BOT_CLUES } from './botClues';

/**
 * Either word can become the common one. The theme only serves the bots, who find their hints by
 * it.
 */
export interface WordPair {
  theme: string;
  a: string;
  b: string;
}

export interface Clue {
  id: string;
  /**
   * Counted from 0, and at most one clue per player and lap.
   */
  lap: number;
  /** Empty when the clock ran out. */
  text: string;
}

interface ImposterMatch extends PartyMatch {
  pairs: WordPair[];
  /** What everybody has but the imposter, and what that one has. */
  word: string;
  odd: string;
  imposterId: string;
  /** In whose order clues are given. */
  order: string[];
  clues: Clue[];
  /**
   * From the voter's id to the id pointed at, so a second vote replaces the first.
   */
  votes: Record<string, string>;
  caught: boolean;
}

type At = PartyTable<readonly WordPair[]>;

const RESULT_MS = 14_000;
/** Long enough to come back, short enough to wait for. */
const AWAY_MS = 4000;

const settings = partySettings('imposter');
const frames = { clue: { text: line(CLUE_MAX) }, vote: { id: line(60) } };
const nameOf = ({ a, b }: WordPair) => `${a}/${b}`;

/** A part of the secret, or the secret with an ending: for "Papad", both "pa" and "papadwala". With "Eve" begins many another word. */
function tells(clue: string, secret: string): boolean {
  const key = ttKey(clue);
  return key !== '' && (ttKey(secret).includes(key) || ttTokens(secret).some((word) => word.length > 3 && key.startsWith(word)));
}

/**
 * With four in the order and five clues given, 5 % 4 = 1: the second player speaks.
 */
const speakerOf = ({ phase, order, clues }: ImposterMatch) => (phase === 'clue' ? (order[clues.length % order.length] ?? null) : null);

function next(state: ImposterMatch, at: At): ImposterMatch {
  const turn = state.turn + 1;
  // Four players owe 4 * CLUE_LAPS clues; with the last of them the vote opens and gets its own
  // time.
  if (state.clues.length >= state.order.length * CLUE_LAPS) return { ...state, phase: 'vote', turn, due: at.now + IMPOSTER_VOTE_MS };
  const away = at.players.find(({ id }) => id === speakerOf(state))?.away;
  return { ...state, turn, due: at.now + (away ? AWAY_MS : at.settings.secs * 1000) };
}

function deal(state: ImposterMatch, at: At): ImposterMatch {
  // `round` is still the number of games dealt before this one, which makes it the index of the
  // next pair; it goes up by one below.
  const { a, b } = state.pairs[state.round]!;
  const order = at.chance.shuffled(at.players.map(({ id }) => id));
  const [word, odd] = at.chance.below(2) ? [a, b] : [b, a];
  const round = { phase: 'clue', round: state.round + 1, word, odd, order, imposterId: at.chance.pick(order), clues: [], votes: {}, gained: null, score: dealtIn(state.score, at.players) } as const;
  // `as const` makes the empty list readonly, so `clues` is set once more with a type that fits
  // the match.
  return next({ ...state, ...round, clues: [], caught: false }, at);
}

/** The one whom most point at; in a tie the imposter gets away. */
function accused({ votes }: ImposterMatch): string | null {
  const counts = new Map<string, number>();
  for (const id of Object.values(votes)) counts.set(id, (counts.get(id) ?? 0) + 1);
  // Counts of 2 and 1 accuse the first; 2 and 2 accuse nobody. Without votes there is no first,
  // which gives null as well.
  const [first, second] = [...counts].sort((x, y) => y[1] - x[1]);
  return first && first[1] !== second?.[1] ? first[0] : null;
}

function reveal(state: ImposterMatch, { now }: At): ImposterMatch {
  const caught = accused(state) === state.imposterId;
  const right = Object.keys(state.votes).filter((id) => state.votes[id] === state.imposterId);
  // Caught, each player who pointed at the imposter gets 100; otherwise the imposter alone gets
  // 200. Being caught takes at least one right vote, so `gained` is never empty here, and the
  // verdict reads an empty one as a game broken off.
  const gained = caught ? Object.fromEntries(right.map((id) => [id, 100])) : { [state.imposterId]: 200 };
  return { ...state, phase: 'result', turn: state.turn + 1, due: now + RESULT_MS, caught, gained, score: sum(state.score, gained) };
}

const unlessAllVoted = (state: ImposterMatch, at: At): ImposterMatch => {
  // Latecomers sit among the players but have no vote, and waiting for them would hold up the
  // reveal until the clock runs out.
  const voters = at.players.filter(({ id }) => state.order.includes(id));
  return state.phase === 'vote' && allIn(voters, Object.keys(state.votes)) ? reveal(state, at) : state;
};

const say = (state: ImposterMatch, text: string, at: At): ImposterMatch => {
  // Needs the clue phase, as there is no speaker otherwise. The lap is counted before the clue is
  // added: with four players the fifth clue sees 4 / 4 and gets lap 1.
  const clue = { id: speakerOf(state)!, lap: Math.floor(state.clues.length / state.order.length), text };
  return next({ ...state, clues: [...state.clues, clue] }, at);
};

export const imposterRoom: LiveGame<{ state: ImposterMatch; frames: typeof frames; settings: typeof settings; bank: readonly WordPair[] }> = {
  players: [3, 10],
  hosted: true,
  settings,
  frames,

  start(at) {
    // A bank smaller than the number of rounds gives fewer pairs, and `tick` ends the match by the
    // pairs, not by the setting.
    const pairs = freshFirst(at.bank, nameOf, at).slice(0, at.settings.rounds);
    const none = { word: '', odd: '', imposterId: '', order: [], clues: [], votes: {}, caught: false };
    return deal({ ...opening(at.players), phase: 'clue', pairs, ...none }, at);
  },

  act: {
    clue(state, { who, text }, at) {
      if (speakerOf(state) !== who) return state;
      if (/\s/.test(text)) at.refuse('One word only.');
      // Measured against the player's own word only: a refusal over the other word would give that
      // one away.
      if (tells(text, who === state.imposterId ? state.odd : state.word)) at.refuse('That is your word. Hint at it!');
      if (state.clues.some((clue) => clue.text.toLowerCase() === text.toLowerCase())) at.refuse('That clue is taken.');
      return say(state, masked(text), at);
    },
    vote(state, { who, id }, at) {
      // Pointing at oneself, repeating a vote or naming somebody outside the order changes
      // nothing. A vote can be moved to another player until the last one is in.
      if (state.phase !== 'vote' || who === id || state.votes[who] === id || ![who, id].every((one) => state.order.includes(one))) return state;
      return unlessAllVoted({ ...state, votes: { ...state.votes, [who]: id } }, at);
    },
  },

  tick(state, at) {
    // Time is up: a missing clue becomes an empty one and the turn moves on, while a vote is
    // settled with what has come in.
    if (state.phase === 'clue') return say(state, '', at);
    if (state.phase === 'vote') return reveal(state, at);
    return state.round < state.pairs.length ? deal(state, at) : { ...state, phase: 'final', due: null };
  },

  // Without a word there is nothing to say: whoever comes late plays from the next game on.
  join: (state) => state,

  leave(state, who, at) {
    // If the imposter goes, or one of the last three, the game breaks off: `reveal` supplies the
    // phase and the clock, and its points are then taken back.
    if (!state.order.includes(who) || state.phase === 'result') return state;
    // Two would only point at each other.
    if (who === state.imposterId || state.order.length <= 3) return { ...reveal(state, at), caught: false, gained: {}, score: state.score };
    // Asked before the order shrinks, since afterwards the same count points at the next player,
    // who then needs a new clock.
    const speaks = speakerOf(state) === who;
    // Whoever pointed at the one who left is without a vote again and may choose anew.
    const votes = Object.fromEntries(Object.entries(state.votes).filter(([by, id]) => by !== who && id !== who));
    // The clues have to go as well. A and B of four have spoken and A leaves: 1 % 3 is still C's
    // turn, but with A's clue kept, 2 % 3 would skip to D.
    const left = { ...state, votes, order: state.order.filter((id) => id !== who), clues: state.clues.filter(({ id }) => id !== who) };
    return speaks ? next(left, at) : unlessAllVoted(left, at);
  },
  silent: (state, at) => (holdsUp(at.players, speakerOf(state)) ? say(state, '', at) : unlessAllVoted(state, at)),

  view(state, who, at) {
    const { phase, order, word, odd, imposterId, clues, votes, caught, gained } = state;
    const over = phase === 'result' || phase === 'final';
    // Nobody is told which of the two words they hold; who isn't in the order gets null.
    const mine = order.includes(who) ? (who === imposterId ? odd : word) : null;
    return {
      ...partyView(state, at),
      imp: {
        word: mine,
        speaker: speakerOf(state),
        order,
        clues,
        myVote: votes[who] ?? null,
        voted: Object.keys(votes),
        result: over ? { imposterId, word, odd, votes, caught, gained } : null,
      },
    };
  },

  scores,
  dealt: ({ pairs, round }) => pairs.slice(0, round).map(nameOf),
  lobby: partyLobby('imposter'),
  // Both words count, whoever writes, since either would help somebody before the result is out.
  spoils: ({ phase, word, odd }, text) => phase !== 'result' && [word, odd].some((secret) => ttKey(text).includes(ttKey(secret))),

  bot({ phase, imp }, who, { bank, chance }) {
    // A bot decides from its player's view, so it doesn't know whether it is the imposter and
    // points at one of the others by chance.
    if (phase === 'vote' && imp.word && !imp.myVote) return { type: 'vote', id: chance.pick((imp.order as string[]).filter((id) => id !== who)) };
    if (phase !== 'clue' || imp.speaker !== who) return null;
    const theme = bank.find(({ a, b }) => a === imp.word || b === imp.word)?.theme ?? '';
    const said = (imp.clues as Clue[]).map(({ text }) => text);
    const free = (BOT_CLUES[theme] ?? []).filter((text) => !said.includes(text));
    return { type: 'clue', text: free.length ? chance.pick(free) : 'Pass' };
  },
};
