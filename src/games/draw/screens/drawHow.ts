import type { GameRules, HowStep } from '@/games/rooms/lobby/gameRules';

export const DRAW_HOW: readonly HowStep[] = [
  ['✏️', 'The drawer sees a secret word and draws it.'],
  ['⌨️', 'Everyone else types guesses, fast.'],
  ['🔁', 'Roles swap every round. Most points wins.'],
];

export const DRAW_RULES: GameRules = { title: 'Draw & Guess', steps: DRAW_HOW };
