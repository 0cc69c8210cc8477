import type { ResultShare } from '../results/resultRecord';
import { boardIdOf, boardMetric } from './boardRules';

/** What two people play for themselves stays off the boards. */
export const wantsMiniBoard = (result: Pick<ResultShare, 'gameId' | 'privacy'> | null | undefined): boolean =>
  !!result?.gameId && result.privacy !== 'private' && boardMetric(boardIdOf(result.gameId)).kind !== 'none';
