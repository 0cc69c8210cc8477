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

export const DRAW_HOW: readonly HowStep[] = [
  ['✏️', 'The drawer sees a secret word and draws it.'],
  ['⌨️', 'Everyone else types guesses, fast.'],
  ['🔁', 'Roles swap every round. Most points wins.'],
];

export const SNAKE_SHOWDOWN_HOW: readonly HowStep[] = [
  ['🕹️', 'Drag anywhere: a joystick appears under your thumb and your snake follows it (or pick Point to steer below).'],
  ['🟡', 'Eat glowing orbs to grow longer.'],
  ['⚡', 'Hold BOOST (or double-tap and hold) to sprint. It burns a little length.'],
  ['💥', 'Hit another snake with your head and you burst. Make THEM hit YOU.'],
  ['⭕', 'The safe zone shrinks. Outside it you shrink fast.'],
  ['👑', 'Last snake alive wins, or the longest when the clock hits 0.'],
];

export const ATLAS_HOW: readonly HowStep[] = [
  ['🔤', 'Start with the last letter'],
  ['⏱️', 'Clock shrinks every lap'],
  ['⚡', 'Time out? Others get 3s to steal'],
];

export const DRAW_RULES: GameRules = { title: 'Draw & Guess', steps: DRAW_HOW };
export const SNAKE_SHOWDOWN_RULES: GameRules = { title: 'Snake Showdown', steps: SNAKE_SHOWDOWN_HOW };
export const ATLAS_RULES: GameRules = { title: 'Atlas', steps: ATLAS_HOW };
