/*
 * Measures where the right answers stand among the options of a deck, and deals them out anew so
 * that no letter is favoured. Both functions leave out cards that isShufflable turns down. The
 * places and the order of the wrong options come from shuffles keyed by the caller's seed, so the
 * same cards in the same order with the same seed give the same deck.
 */
import { shuffleByText } from '@/core/chance';
import type { CardFormat } from './cardFormats';
import { isShufflable } from './deckChecks';

interface OptionCard {
  answer: string;
  options?: readonly string[];
  format?: CardFormat;
}

const PLACES = 4;
const ENOUGH = 4;

/** How often the right answer stands at each place. A deck whose answer is mostly the same letter is `degenerate`. */
export function answerPositionStats(cards: readonly OptionCard[]): { counts: number[]; total: number; maxShare: number; degenerate: boolean } {
  const counts = Array<number>(PLACES).fill(0);
  for (const card of cards) {
    // Two-option cards are left out of the count, though balanceAnswerPositions does move them.
    const place = isShufflable(card) && card.options!.length >= 3 ? card.options!.indexOf(card.answer) : -1;
    if (place >= 0 && place < PLACES) counts[place]! += 1;
  }
  const total = counts.reduce((sum, count) => sum + count, 0);
  const maxShare = total ? Math.max(...counts) / total : 0;
  // With fewer than four counted cards a lopsided deck may be mere chance. Counts of 3 and 1 give
  // a share of 0.75 and are degenerate; 2 and 2 give 0.5 and are not.
  return { counts, total, maxShare, degenerate: total >= ENOUGH && maxShare > 0.5 };
}

/** Spreads the right answers evenly over the letters, the same way on every phone. */
export function balanceAnswerPositions<Card extends OptionCard>(cards: readonly Card[], seed: string): Card[] {
  const sizeOf = (card: Card) => (isShufflable(card) ? card.options!.length : 0);
  const plans = new Map<number, number[]>();
  const planFor = (size: number) => {
    let plan = plans.get(size);
    if (!plan) {
      // Eight cards with four options get the places 0 to 3 twice, so within one size the counts
      // differ by at most one. Sizes are planned apart because a place must exist on its card.
      const places = cards.filter((card) => sizeOf(card) === size).map((_, i) => i % size);
      plans.set(size, (plan = shuffleByText(places, `${seed}:pos:${size}`)));
    }
    return plan;
  };
  return cards.map((card, i) => {
    const size = sizeOf(card);
    if (!size) return card;
    // Takes the place out of the shared plan, so each card uses up one; the plan has exactly as
    // many as there are cards of this size.
    const place = planFor(size).shift()!;
    const right = card.options!.indexOf(card.answer);
    const options = shuffleByText(card.options!.filter((_, k) => k !== right), `${seed}:${i}`);
    options.splice(place, 0, card.answer);
    return { ...card, options };
  });
}
