/** An emoji and what it stands for. */
export type HowStep = readonly [emoji: string, text: string];

/** What the how-to sheet shows. */
export interface GameRules {
  title: string;
  players?: string;
  steps: readonly HowStep[];
}

export function playersLine(min: number, max: number): string {
  if (max < min) return `${min}+ players`;
  return max === min ? `${min} players` : `${min}–${max} players`;
}
