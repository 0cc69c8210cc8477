/*
 * Deals and plays the rounds that go card by card, as pure functions on a `CardRound`. `newCards`
 * builds the round; `cardPick`, `cardNext` and `cardSkip` then return either a round or a
 * `CardGone`, which says that the card has left the table and how. A move that doesn't fit returns
 * the very same round object, and the caller compares by identity to notice that. `cardView` cuts
 * the round down to what one partner may see.
 */
import type { Chance } from '@/core/chance';
import { FANTASY_SCENES } from '../rules/afterDarkCards';
import { freshest } from '../rules/basics';
import { allowedRefs } from '../rules/boundaries';
import type { LiveCard } from '../rules/cardTexts';
import { DATE_BANK } from '../rules/dates';
import { DARE_BANK, RAAT_BANK, type RaatLevel, TRUTH_BANK } from '../rules/lateNight';
import type { CouplesRoom } from './protocol';

/** The games that two play card by card, in turns. */
export type CardGame = 'truth' | 'raat' | 'fantasy' | 'dates' | 'deck';

export interface CardRound {
  cards: LiveCard[];
  /** What lies under each card of Truth or Dare. */
  under: { truth: number; dare: number }[];
  scene: number;
  /**
   * Place of the card on the table; it equals `cards.length` once the last one has gone.
   */
  i: number;
  /**
   * Picks by player id, for the current card only.
   */
  picks: Record<string, number>;
  revealed: boolean;
  reply: { by: string; text: string } | null;
}

interface Deal {
  game: CardGame;
  level: RaatLevel;
  scene: number;
  bounds: readonly string[];
  /** Of their own deck. */
  own: readonly LiveCard[];
  /** Cards of earlier rounds. */
  had: readonly number[];
  chance: Chance;
}

/**
 * Upper limits, since a small bank deals fewer. Only Truth or Dare always has its full ten.
 */
const ROUND = { truth: 10, raat: 8, fantasy: 8, dates: 12, deck: 20 } as const;

const plain: LiveCard = { kind: 'prompt', ref: -1, lvl: null, tod: null, prompt: null, options: null, count: 0 };
const places = (bank: readonly unknown[]) => bank.map((_, i) => i);

export function newCards({ game, level, scene, bounds, own, had, chance }: Deal): CardRound {
  // A ref is the card's place in its bank. The whole bank is shuffled and compared with `had`
  // before the cut, so the limit falls on cards that are already sorted by that.
  const dealt = (refs: readonly number[], card: Partial<LiveCard> = {}): LiveCard[] =>
    freshest(chance.shuffled(refs), had).slice(0, ROUND[game]).map((ref) => ({ ...plain, ...card, ref }));
  const round: CardRound = { cards: [], under: [], scene, i: 0, picks: {}, revealed: false, reply: null };
  if (game === 'raat') return { ...round, cards: dealt(places(RAAT_BANK[level]), { lvl: level }) };
  if (game === 'dates') return { ...round, cards: dealt(places(DATE_BANK), { kind: 'swipe', count: 2 }) };
  if (game === 'deck') return { ...round, cards: chance.shuffled(own).slice(0, ROUND.deck) };
  if (game === 'fantasy') {
    const open = allowedRefs(places(FANTASY_SCENES), 'fantasyScenes', bounds);
    // The scene asked for stays if the bounds allow it; otherwise chance takes one of those still
    // open.
    const chosen = open.includes(scene) || !open.length ? scene : chance.pick(open);
    return { ...round, scene: chosen, cards: dealt(places(FANTASY_SCENES[chosen]!.prompts)) };
  }
  const [truths, dares] = [
    chance.shuffled(allowedRefs(places(TRUTH_BANK), 'truths', bounds)),
    chance.shuffled(allowedRefs(places(DARE_BANK), 'dares', bounds)),
  ];
  // A bank that the bounds have made short starts over: with 4 truths left, cards 0, 4 and 8 share
  // the first.
  const under = Array.from({ length: ROUND.truth }, (_, i) => ({ truth: truths[i % truths.length]!, dare: dares[i % dares.length]! }));
  // The cards lie face down with ref -1 until `cardPick` turns one over. All ten are the same
  // object, so a card has to be replaced, never changed in place.
  return { ...round, under, cards: under.map(() => plain) };
}

/**
 * Even places belong to the first seat, odd ones to the second.
 */
export const turnOf = ({ i }: Pick<CardRound, 'i'>, seats: readonly [string, string]): string => seats[i % 2]!;

/** What was on the table when a card went: for the summary of the evening. */
export interface CardGone {
  round: CardRound;
  outcome: 'played' | 'match' | 'skipped';
  /** A date idea that both love. */
  liked?: number;
}

const turned = (round: CardRound): CardRound => ({ ...round, i: round.i + 1, picks: {}, revealed: false, reply: null });

/**
 * On a prompt card the pick chooses truth (0) or dare (1); on the others it is an answer that
 * waits for the partner's.
 */
export function cardPick(round: CardRound, who: string, v: number, seats: readonly [string, string]): CardRound | CardGone {
  const { cards, under, i, picks, revealed } = round;
  const card = cards[i]!;
  if (card.kind === 'prompt') {
    const chosen = under[i];
    // Only Truth or Dare fills `under`, so a pick on any other prompt card does nothing.
    if (!chosen || card.tod || who !== turnOf(round, seats) || v > 1) return round;
    const tod = v === 0 ? 'truth' : 'dare';
    return { ...round, cards: cards.map((each, at) => (at === i ? { ...each, tod, ref: chosen[tod] } : each)) };
  }
  // The first answer stands: a second tap can't change it, and nothing is taken after the reveal.
  if (revealed || v >= card.count || who in picks) return round;
  const next = { ...round, picks: { ...picks, [who]: v } };
  const [a, b] = seats.map((id) => next.picks[id]);
  if (a === undefined || b === undefined) return next;
  // Nobody's "Pass" is ever shown: only what both love stays on the table for a moment.
  return card.kind === 'swipe' && !(a && b) ? { round: turned(next), outcome: 'played' } : { ...next, revealed: true };
}

export function cardNext(round: CardRound, seats: readonly [string, string]): CardRound | CardGone {
  const { cards, under, i, picks, revealed } = round;
  const { kind, tod, ref } = cards[i]!;
  // A truth-or-dare card can't go before it is turned over, nor an answered card before both picks
  // are shown. Other prompts may go at once.
  if (kind === 'prompt' ? under.length > 0 && !tod : !revealed) return round;
  // Prompt cards have no picks, and undefined equals undefined, so without `revealed` each of them
  // would count as a match.
  const same = revealed && picks[seats[0]] === picks[seats[1]];
  // A swipe card is revealed only when both picked 1, so its ref is one that both love.
  return { round: turned(round), outcome: same ? 'match' : 'played', ...(kind === 'swipe' && { liked: ref }) };
}

export const cardSkip = (round: CardRound): CardGone => ({ round: turned(round), outcome: 'skipped' });

type CardView = Pick<CouplesRoom, 'i' | 'total' | 'turnId' | 'card' | 'picked' | 'myPick' | 'partnerPick' | 'revealed' | 'reply'>;

/** As one of the two may see it. */
export function cardView(round: CardRound | null, who: string, seats: readonly [string, string | null]): CardView {
  const card = round?.cards[round.i];
  // Before the partner joins, without a round, or past the last card there is nothing to show.
  if (!round || !card || !seats[1]) return { i: 0, total: 0, turnId: null, card: null, picked: [], myPick: null, partnerPick: null, revealed: false, reply: null };
  const { i, cards, picks, revealed, reply } = round;
  const partner = seats[0] === who ? seats[1] : seats[0];
  // `picked` tells who has answered, but the partner's value stays null until the reveal.
  return {
    i,
    total: cards.length,
    turnId: turnOf(round, [seats[0], seats[1]]),
    card,
    picked: Object.keys(picks),
    myPick: picks[who] ?? null,
    partnerPick: revealed ? (picks[partner] ?? null) : null,
    revealed,
    reply,
  };
}
