import { onSignOutReset } from '@/core/session/signOutResets';
import { boardIdOf, boardMetric } from './boardRules';

/** How somebody did in a room that just finished. */
export interface StandingRow {
  id: string;
  rank: number;
  name: string;
  me: boolean;
  score: number | string;
}

let last: { gameId: string; rows: readonly StandingRow[] } | null = null;
onSignOutReset(() => (last = null));

/** For games that rank rooms, not scores: their board shows how the last room finished. */
export const keepStandings = (gameId: string, rows: readonly StandingRow[]): void => {
  last = { gameId: boardIdOf(gameId), rows };
};

export const lastStandings = (gameId: string): readonly StandingRow[] => (last?.gameId === boardIdOf(gameId) ? last.rows : []);

/** Whether a game's board has anything to show: a link to an empty one is left out. */
export const hasBoard = (gameId: string): boolean => boardMetric(boardIdOf(gameId)).kind !== 'none' || lastStandings(gameId).length > 0;
