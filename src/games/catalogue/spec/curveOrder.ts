/*
 * Works out the playing order of a quiz as indexes into its cards, which themselves stay as they
 * are. It shuffles once by the seed, sets aside warm-up and lightning cards, fills the middle, and
 * appends whatever is left.
 */
import { clamp } from '@/core/clamp';
import { shuffle } from '@/core/chance';
import { stageOf } from './cardFormats';

interface StagedCard {
  stage?: string;
  format?: string;
  difficulty?: number;
}

const shareOf = (rounds: number, parts: number, least: number) => Math.max(least, Math.round(rounds / parts));

/** Deals a quiz from its warm-up through ever harder cards to a quick end. Those after the last round are spares. */
export function curveOrder(cards: readonly StagedCard[], rounds: number, seed: number): number[] {
  const played = clamp(Math.floor(rounds), 0, cards.length);
  const dealt = shuffle(cards.length, seed);
  const stagedAs = (stage: string) => dealt.filter((i) => stageOf(cards[i]!) === stage);
  // Ten rounds ask for round(10 / 4) = 3 lightning cards and round(10 / 5) = 2 warm-ups, which
  // leaves five for the middle. Below three rounds both shares are 0.
  const lightning = stagedAs('lightning').slice(0, played >= 6 ? shareOf(played, 4, 2) : played >= 4 ? 1 : 0);
  const warmup = stagedAs('warmup').slice(0, played >= 5 ? shareOf(played, 5, 1) : played >= 3 ? 1 : 0);

  const rest = dealt.filter((i) => !lightning.includes(i) && !warmup.includes(i));
  const isMain = (i: number) => stageOf(cards[i]!) === 'main';
  // Main cards go first; spare warm-up and lightning cards fill in when there are too few. If a
  // stage falls short of its share, the middle grows by as much.
  const middle = [...rest.filter(isMain), ...rest.filter((i) => !isMain(i))].slice(0, played - lightning.length - warmup.length);

  // The sort is stable, so cards of equal difficulty keep their shuffled order.
  const easiestFirst = (list: number[]) => list.toSorted((a, b) => (cards[a]!.difficulty ?? 2) - (cards[b]!.difficulty ?? 2));
  const order = [...easiestFirst(warmup), ...easiestFirst(middle), ...lightning];
  return [...order, ...dealt.filter((i) => !order.includes(i))];
}
