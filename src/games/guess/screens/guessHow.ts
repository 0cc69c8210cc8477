import { type GameRules, type HowStep, playersLine } from '@/games/rooms/lobby/gameRules';

export const GUESS_HOW: readonly HowStep[] = [
  ['⏱️', '10, 20 or 30 seconds a round'],
  ['🎯', 'Closer + faster = more points'],
  ['🙈', 'Everyone answers privately'],
];

export const GUESS_RULES: GameRules = { title: 'Guess Anything', players: playersLine(2, 50), steps: GUESS_HOW };
