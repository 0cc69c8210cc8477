import type { PoseName } from './resultRecord';

export type Outcome = 'win' | 'lose' | 'draw';

/** How the mascot takes it. `ratio` is the part that went right. */
export function heroPose(outcome: Outcome | undefined, champion: boolean, ratio?: number | null): PoseName {
  if (champion || outcome === 'win') return 'champ';
  if (outcome === 'lose') return 'cheeky';
  return outcome === undefined && typeof ratio === 'number' && ratio < 0.4 ? 'cheeky' : 'hasya';
}
