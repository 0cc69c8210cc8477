import { rng } from '@/core/chance';
import { dpShuffle } from '../../puzzles/dailyChance';
import type { BankQuery } from '../../questions/BankQuery';
import { type BankQuestion, mcqOnly } from '../../questions/BankQuestion';
import { takeDaily } from '../../questions/questionBank';

interface BankDeal {
  game: string;
  query: BankQuery;
  seed: number;
  day: number | null;
  count: number;
  /** What came with the app. */
  own: readonly BankQuestion[];
}

/** Questions that this phone hasn't asked yet; on a day always the same ones. */
export function dealFromBank({ game, query, seed, day, count, own }: BankDeal): BankQuestion[] {
  const next = rng(seed);
  return takeDaily(game, day, query, count, { filter: mcqOnly, fallback: own }).map((question) => ({ ...question, options: dpShuffle(next, question.options) }));
}
