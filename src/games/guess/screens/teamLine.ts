import { fmtScore } from '@/games/results/fmtScore';
import type { GuessState } from '../guessState';

/** How the teams stand, and which one is one's own; nothing where everybody plays alone. */
export function teamLine({ teamScores, players }: Pick<GuessState, 'teamScores' | 'players'>, me: string): string | undefined {
  if (!teamScores) return undefined;
  const own = players.find(({ id }) => id === me)?.team;
  return (['A', 'B'] as const).map((team) => `Team ${team}${team === own ? ' (you)' : ''} ${fmtScore(teamScores[team])}`).join(' · ');
}
