/*
 * Runs a deck battle as a state machine whose steps return a new state. start picks the cards and
 * asks the first; answers gather until nobody present is missing or tick moves on, then reveal
 * scores the card. The next tick asks another card or ends the match. view cuts the state down to
 * what one player may see, and bot plays from such a view. Turns count from 1, so the current card
 * is cards[turn - 1].
 */
import { isRecord } from '@/core/records/readers';
import { rng, textSeed } from '@/core/chance';
import { type Field, fitting, line, oneOf, secret, type Values } from '../../rooms/fields';
import { freshFirst } from '../../rooms/freshFirst';
import type { LiveGame, Match, Table } from '../../rooms/LiveGame';
import { DECK_REVEAL_MS } from './deckRoomView';
import { judgeLive, type LiveAnswer, liveAnswerValid, LIVE_POINTS, livePoints, liveTextMatches, LIVE_TEXT_MAX, liveVoteWinners } from './judgeLive';
import { LIVE_CARD_TAG, liveAnswerText, type LiveCard, type LiveCardType } from './liveCard';

/** The room's deck, as the server looked it up: no phone brings its own cards. */
export interface RoomDeck {
  id: string;
  title: string;
  emoji: string;
  kind: string;
  cards: LiveCard[];
}

interface Player {
  score: number;
  streak: number;
  best: number;
  correct: number;
}

interface Last {
  gained: Record<string, number>;
  right: Record<string, boolean>;
  votes: number[] | null;
  winners: number[] | null;
}

interface DeckMatch extends Match {
  phase: 'question' | 'reveal' | 'final';
  cards: LiveCard[];
  /** Which item of an order card lies at each place on the phones. */
  shown: number[];
  startsAt: number;
  /**
   * By player id, with the server's time of arrival, from which the speed is worked out.
   */
  answers: Record<string, { value: LiveAnswer; at: number }>;
  last: Last | null;
  players: Record<string, Player>;
  /** Those who have left, as they may come back. */
  gone?: Record<string, Player>;
}

const NO_DECK: RoomDeck = { id: '', title: 'Deck', emoji: '🎲', kind: '', cards: [] };

const theDeck: Field<RoomDeck> = fitting(NO_DECK, (value) => isRecord(value) && Array.isArray(value.cards));

export const deckSettings = {
  /** Opens the room, and finds it again for a rematch. */
  deckId: { ...line(64), fixed: true as const },
  deck: { ...secret(theDeck), fixed: true as const },
  rounds: oneOf(10, 5, 15, 20),
  /** 0: as long as the card needs. */
  secs: oneOf(0, 10, 20, 30),
};

/**
 * Checks the shape only: a short text, a number, or up to six whole numbers. Whether it suits the
 * card in play is decided later by liveAnswerValid.
 */
const answer: Field<LiveAnswer> = fitting<LiveAnswer>(0, (value) =>
  typeof value === 'string' ? value.length <= LIVE_TEXT_MAX : typeof value === 'number' || (Array.isArray(value) && value.length <= 6 && value.every(Number.isInteger)),
);

export const deckFrames = { answer: { v: answer } };

type At = Table<Values<typeof deckSettings>>;

const SECONDS: Record<LiveCardType, number> = { tf: 12, vote: 15, mcq: 20, odd: 20, text: 30, order: 35 };
/** A hurried clock leaves time to put things in order or to type. */
const SLOW: Partial<Record<LiveCardType, number>> = { text: 5, order: 10 };
const NEWCOMER: Player = { score: 0, streak: 0, best: 0, correct: 0 };

/**
 * With secs 10 a choice gets 10 seconds, typing 15 and ordering 20. With secs 0 the card's own
 * time holds, 35 for ordering.
 */
const secondsFor = (t: LiveCardType, secs: number) => (secs ? secs + (SLOW[t] ?? 0) : SECONDS[t]);

/**
 * Opens the given turn and clears the answers and results of the one before.
 */
function ask(state: DeckMatch, turn: number, { now, settings, chance }: At): DeckMatch {
  const { t, options = [] } = state.cards[turn - 1]!;
  const places = options.map((_, i) => i);
  let shown = t === 'order' ? chance.shuffled(places) : places;
  // A shuffle may leave the items in the right order, which would give the answer away. Moving the
  // first to the end turns 0, 1, 2 into 1, 2, 0.
  if (t === 'order' && shown.every((item, i) => item === i)) shown = [...shown.slice(1), shown[0]!];
  return { ...state, phase: 'question', turn, startsAt: now, due: now + secondsFor(t, settings.secs) * 1000, shown, answers: {}, last: null };
}

/**
 * Scores the current card for everybody seated. It needs an open question, since the clock is read
 * from startsAt and due.
 */
function reveal(state: DeckMatch, at: At): DeckMatch {
  const { answers, shown, startsAt, due } = state;
  const card = state.cards[state.turn - 1]!;
  const isVote = card.t === 'vote';
  // Taken from the answers, not from the seats, so the vote of somebody who has since left still
  // counts.
  const votes = Object.values(answers).map(({ value }) => value);
  const winners = isVote ? liveVoteWinners(votes, card.options!.length) : null;
  const last: Last = {
    gained: {},
    right: {},
    votes: isVote ? card.options!.map((_, i) => votes.filter((vote) => vote === i).length) : null,
    winners,
  };
  const players = { ...state.players };
  for (const [id, player] of Object.entries(players)) {
    const given = answers[id];
    // No answer is judged like a wrong one.
    const judged = given ? judgeLive(card, given.value, shown) : { correct: false, partial: 0 };
    // In a vote, being right means having picked one of the winning options; a tie can have
    // several.
    const right = winners ? !!given && winners.includes(given.value as number) : judged.correct;
    // A winning vote earns a fixed number of points, however fast it came. With a streak of 2, a
    // losing vote gains nothing but keeps the 2, while silence sets it to 0.
    const vote = right ? LIVE_POINTS.vote : 0;
    // The streak passed on is the one from before this card.
    const gained = winners ? vote : livePoints(judged, (given?.at ?? 0) - startsAt, due! - startsAt, player.streak);
    // Whoever votes with the few isn't wrong.
    const streak = right ? player.streak + 1 : winners && given ? player.streak : 0;
    last.gained[id] = gained;
    last.right[id] = right;
    players[id] = { score: player.score + gained, streak, best: Math.max(player.best, streak), correct: player.correct + (right ? 1 : 0) };
  }
  return { ...state, phase: 'reveal', due: at.now + DECK_REVEAL_MS, players, last };
}

/**
 * Players who are away aren't waited for, and with nobody seated the question closes at once. An
 * answer of 0 still counts, as the stored record is tested and not its value.
 */
const unlessAllAnswered = (state: DeckMatch, at: At): DeckMatch =>
  state.phase === 'question' && at.players.every(({ id, away }) => away || state.answers[id]) ? reveal(state, at) : state;

const scores = ({ players }: Pick<DeckMatch, 'players'>) =>
  Object.entries(players)
    .map(([id, { score }]) => ({ id, score }))
    .sort((a, b) => b.score - a.score);

/** Everybody answers the same card of a deck on their own phone. */
export const deckRoom: LiveGame<{ state: DeckMatch; frames: typeof deckFrames; settings: typeof deckSettings }> = {
  players: [2, 16],
  hosted: true,
  settings: deckSettings,
  frames: deckFrames,

  start(at) {
    const { settings, players } = at;
    // Cut after sorting, so a deck with 7 cards and a setting of 10 rounds gives 7 turns.
    const cards = freshFirst(settings.deck.cards, ({ prompt }) => prompt, at).slice(0, settings.rounds);
    if (!cards.length) return at.refuse('Pick a deck first.');
    // The seats share one NEWCOMER object, so a player must be replaced, as reveal does, and never
    // changed in place.
    const seats = Object.fromEntries(players.map(({ id }) => [id, NEWCOMER]));
    return ask({ phase: 'question', turn: 0, due: null, cards, shown: [], startsAt: 0, answers: {}, last: null, players: seats }, 1, at);
  },

  act: {
    answer(state, { who, v }, at) {
      const { phase, cards, turn, answers } = state;
      // The first answer stands: a second one, or one that comes after the reveal, changes nothing
      // and isn't refused.
      if (phase !== 'question' || answers[who]) return state;
      if (!liveAnswerValid(cards[turn - 1]!, v)) return at.refuse('That answer doesn’t fit this card.');
      return unlessAllAnswered({ ...state, answers: { ...answers, [who]: { value: v, at: at.now } } }, at);
    },
  },

  tick(state, at) {
    if (state.phase === 'question') return reveal(state, at);
    // The turn stays at the last card in the final phase, because view still reads that card.
    return state.turn < state.cards.length ? ask(state, state.turn + 1, at) : { ...state, phase: 'final', due: null };
  },

  // Whoever comes back gets the old score again instead of starting from zero.
  join: (state, who) => ({ ...state, players: { ...state.players, [who]: state.gone?.[who] ?? NEWCOMER } }),
  leave(state, who, at) {
    const { [who]: player = NEWCOMER, ...players } = state.players;
    // The one who left may have been the last one awaited, so the question may close now. The
    // streak is lost, the rest is kept for a return.
    return unlessAllAnswered({ ...state, players, gone: { ...state.gone, [who]: { ...player, streak: 0 } } }, at);
  },
  silent: unlessAllAnswered,

  view({ phase, turn, due, cards, shown, startsAt, answers, last, players }, who) {
    const card = cards[turn - 1]!;
    const { t, prompt, options = [], explain } = card;
    // Until the question closes, the answer, the explanation and the results stay out of the view;
    // others' answers show only as ids in answered.
    const over = phase !== 'question';
    // Equal scores share a rank, and the next one skips: 30, 20, 20, 10 gives 1, 2, 2, 4. For an
    // order card, order lists the place of each item in the right sequence: shown 2, 0, 1 gives 1,
    // 2, 0.
    const ranks = scores({ players });
    return {
      round: turn,
      rounds: cards.length,
      startsAt,
      endsAt: due ?? 0,
      card: {
        t,
        tag: LIVE_CARD_TAG[t],
        prompt,
        options: shown.map((i) => options[i]!),
        ...(over && {
          answer: t === 'order' ? null : card.answer,
          order: t === 'order' ? options.map((_, i) => shown.indexOf(i)) : null,
          answerText: t === 'text' ? liveAnswerText(card) : null,
          explain,
        }),
      },
      answered: Object.keys(answers),
      mine: answers[who]?.value ?? null,
      last: over ? last : null,
      players: ranks.map(({ id, score }) => ({ id, ...players[id], rank: 1 + ranks.filter((other) => other.score > score).length })),
    };
  },

  scores,
  // Stops at the current turn, so cards that were picked but not reached aren't reported as dealt.
  dealt: ({ cards, turn }) => cards.slice(0, turn).map(({ prompt }) => prompt),
  // Sends the number of cards in place of the cards, which hold the answers.
  lobby: ({ deck: { cards, id, title, emoji, kind } }) => ({ deck: { id, title, emoji, kind, cards: cards.length } }),
  spoils({ phase, cards, turn }, text) {
    const card = cards[turn - 1]!;
    // A vote has no right answer to spoil, and true-or-false cards are left out as well.
    return phase === 'question' && card.t !== 'tf' && card.t !== 'vote' && liveTextMatches(text, [liveAnswerText(card)]);
  },

  /** Knows two of three answers, and takes as long as somebody who reads. */
  bot({ phase, card, answered, startsAt, endsAt }, who, { settings, chance, now }) {
    // Drawn from the bot's id and the prompt, so it stays the same each time the bot is asked
    // about this card. A draw of 0.5 gives 0.4, which on a 20-second card means an answer after 8
    // seconds.
    const patience = 0.2 + 0.4 * rng(textSeed(who + card?.prompt))();
    if (phase !== 'question' || answered.includes(who) || now < startsAt + (endsAt - startsAt) * patience) return null;
    // The view holds no answer during the question, so the card is looked up in the room's deck by
    // its prompt. When it isn't known, the lines below guess.
    const known = chance.next() < 0.66 ? settings.deck?.cards.find(({ prompt }) => prompt === card.prompt) : undefined;
    const options: string[] = card.options;
    // Cut to the length that the answer field accepts.
    if (card.t === 'text') return { type: 'answer', v: known?.accept?.[0]?.slice(0, LIVE_TEXT_MAX) ?? 'Pata nahi' };
    // An order is answered with places on the screen, so each item in the right sequence is looked
    // up among the options as shown.
    if (card.t === 'order') return { type: 'answer', v: known ? known.options!.map((item) => options.indexOf(item)) : chance.shuffled(options.map((_, i) => i)) };
    return { type: 'answer', v: known?.answer ?? chance.below(options.length) };
  },
};
