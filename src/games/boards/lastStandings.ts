import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';
import { boardIdOf, boardMetric } from './boardRules';

/** How somebody did in a room that just finished. */
export interface StandingRow {
  id: string;
  rank: number;
  name: string;
  me?: boolean;
  score: number | string;
}

interface Finished {
  gameId: string;
  rows: readonly StandingRow[];
}

const useFinished = create<{ last: Finished | null }>()(() => ({ last: null }));
onSignOutReset(() => useFinished.setState({ last: null }));

/** For games that rank rooms, not scores: their board shows how the last room finished. */
export const keepStandings = (gameId: string, rows: readonly StandingRow[]): void => useFinished.setState({ last: { gameId: boardIdOf(gameId), rows } });

const NONE: readonly StandingRow[] = [];
export const useLastStandings = (gameId: string): readonly StandingRow[] =>
  useFinished(({ last }) => (last?.gameId === boardIdOf(gameId) ? last.rows : NONE));

/** Whether a game's board has anything to show: a link to an empty one is left out. */
export function useHasBoard(gameId: string): boolean {
  const standings = useLastStandings(gameId);
  return boardMetric(boardIdOf(gameId)).kind !== 'none' || standings.length > 0;
}
