/*
 * Keeps the rules of a live bingo match: the settings it takes, the state it holds and what one
 * player is shown of it. `start` and `fresh` both go through `begin`, which deals each player a
 * card from one shared list of moments. A `mark` changes that player's marks and, once the card is
 * complete, adds a winner and may end the match through `closed`. Changes are made by returning a
 * new state, so the old object is left as it was.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { type Field, flag, lines, maybe, oneOf, type Values, whole } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import { xpFor } from '../tabletop/xpFor';
import { BINGO_DECKS, cardFor, deckById, squaresAway } from './bingoRules';

interface BingoMatch extends Match {
  phase: 'playing' | 'final';
  size: 3 | 5;
  fullHouse: boolean;
  squares: string[];
  /**
   * Places in `squares`, with -1 for the free centre, so that list must keep its order while the
   * cards are in play.
   */
  cards: Record<string, number[]>;
  /**
   * Whoever is dealt a card gets an entry, even an empty one, because `scores` multiplies the
   * bonus by the number of entries. With 4 entries and 3 marks each, the first winner has 30 + 250
   * × 4 = 1030 and the second 30 + 250 × 3 = 780.
   */
  marks: Record<string, number[]>;
  /** First come, first named. */
  winners: string[];
  salt: number;
}

const ownMoments = lines(25, 60);
const custom: Field<string[]> = {
  ...ownMoments,
  read(value) {
    const moments = ownMoments.read(value);
    // One short or banned moment refuses the whole list. A list `ownMoments` has refused stays
    // undefined.
    return moments?.some((moment) => moment.length < 3 || findBannedTerms(moment).length) ? undefined : moments;
  },
};
const settings = { deckId: oneOf(...BINGO_DECKS.map(({ id }) => id)), size: oneOf(3, 5), fullHouse: flag, custom };
const frames = {
  /** The wanted state, so that it may be said twice. */
  mark: { sq: whole(0, 99), on: flag },
  /** New cards for the same people. */
  fresh: { size: maybe(oneOf(3, 5)), fullHouse: maybe(flag) },
};

type At = Table<Values<typeof settings>>;

/** As long as a wedding. */
const LASTS_MS = 12 * 60 * 60_000;
/** Times the players who hadn't called before: no number of moments makes up for a later call. */
const BONUS = 250;

/**
 * The old entries are spread last, so whoever joins again keeps their card and marks. Person, salt
 * and turn together seed the card.
 */
const deal = (state: BingoMatch, ids: readonly string[]): BingoMatch => ({
  ...state,
  cards: { ...Object.fromEntries(ids.map((id) => [id, cardFor(state, `${id} ${state.salt} ${state.turn}`, state.size)])), ...state.cards },
  marks: { ...Object.fromEntries(ids.map((id) => [id, []])), ...state.marks },
});

function begin(squares: string[], size: 3 | 5, fullHouse: boolean, turn: number, { players, chance, now }: At): BingoMatch {
  const state: BingoMatch = { phase: 'playing', turn, due: now + LASTS_MS, size, fullHouse, squares, cards: {}, marks: {}, winners: [], salt: chance.below(1e9) };
  return deal(state, players.map(({ id }) => id));
}

/** Once nobody is left who still looks out for something. */
const closed = (state: BingoMatch, { players }: At): BingoMatch =>
  players.every(({ id }) => state.winners.includes(id)) ? { ...state, phase: 'final', due: null } : state;

export const bingoRoom: LiveGame<{ state: BingoMatch; frames: typeof frames; settings: typeof settings }> = {
  players: [2, 50],
  settings,
  frames,
  hosted: true,
  patient: true,
  hostOnly: ['fresh'],

  start(at) {
    const { deckId, size, fullHouse, custom: own } = at.settings;
    const deck = deckById(deckId).squares.filter((moment) => !own.includes(moment));
    // Own moments stand first so that the cut falls on the deck: 5 of them with a deck of 30 leave
    // 25 places for the deck's own.
    return begin([...own, ...at.chance.shuffled(deck)].slice(0, deckById(deckId).squares.length), size, fullHouse, 1, at);
  },

  act: {
    mark(state, { who, sq, on }, at) {
      const [card, marks] = [state.cards[who], state.marks[who] ?? []];
      // Someone without a card, a square that isn't on it, or a mark already as wanted leaves the
      // state untouched.
      if (!card?.includes(sq) || marks.includes(sq) === on) return state;
      const now = on ? [...marks, sq] : marks.filter((marked) => marked !== sq);
      const marked: BingoMatch = { ...state, marks: { ...state.marks, [who]: now } };
      // A winner who takes a mark off stays a winner and can't call a second time.
      if (state.winners.includes(who) || squaresAway(card, now, state.fullHouse) > 0) return marked;
      const winners = [...state.winners, who];
      const name = at.players.find(({ id }) => id === who)?.name;
      at.tell({ type: 'bingo', winner: { id: who, name }, rank: winners.length, xp: xpFor(winners.length, at.players.some(({ bot }) => bot)) });
      return closed({ ...marked, winners }, at);
    },
    // With `??`, a false `fullHouse` from the host counts as a choice and isn't replaced by the
    // old one.
    fresh: (state, { size, fullHouse }, at) => begin(state.squares, size ?? state.size, fullHouse ?? state.fullHouse, state.turn + 1, at),
  },

  tick: (state) => ({ ...state, phase: 'final', due: null }),
  join: (state, who) => deal(state, [who]),
  leave: (state, _, at) => closed(state, at),

  view({ phase, due, turn, size, fullHouse, squares, cards, marks, winners }, who, { players }) {
    const nameOf = (id: string) => players.find((player) => player.id === id)?.name;
    const squareMarks: Record<number, string[]> = {};
    // Goes by the players present: marks of someone who has left stay in the state but aren't
    // shown.
    for (const { id } of players) for (const sq of marks[id] ?? []) (squareMarks[sq] ??= []).push(id);
    return {
      endsAt: due ?? 0,
      ended: phase === 'final',
      round: turn,
      size,
      fullHouse,
      squares,
      card: cards[who] ?? [],
      myMarks: marks[who] ?? [],
      squareMarks,
      winners: winners.map((id) => ({ id, name: nameOf(id) })),
      players: players.map(({ id }) => ({ id, marked: marks[id]?.length ?? 0, bingo: winners.includes(id) })),
    };
  },

  /** Ten for a moment, more for whoever calls first. */
  scores: ({ marks, winners }) =>
    Object.entries(marks)
      .map(([id, marked]) => ({ id, score: 10 * marked.length + (winners.includes(id) ? BONUS * (Object.keys(marks).length - winners.indexOf(id)) : 0) }))
      .sort((a, b) => b.score - a.score),
  settled: ({ winners }) => winners,
  chosen: ({ size, fullHouse }) => ({ size, fullHouse }),
  /** The winners have been told what they earned. */
  roundOver: ({ turn, winners }, next) => next.turn > turn && winners.length > 0,
  lobby: ({ deckId, size, fullHouse, custom: own }) => ({ deckId, size, fullHouse, custom: own.length }),

  /** Looks up from its plate now and then. */
  bot({ card, myMarks }, _, { chance }) {
    const left = (card as number[]).filter((sq) => sq >= 0 && !myMarks.includes(sq));
    return left.length && chance.next() < 0.06 ? { type: 'mark', sq: chance.pick(left), on: true } : null;
  },
};
