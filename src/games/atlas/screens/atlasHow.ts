/*
 * Supplies the title, the player limits of 2 to 12 and the how-to steps for Atlas.
 */
import { type GameRules, type HowStep, playersLine } from '@/games/rooms/lobby/gameRules';

export const ATLAS_HOW: readonly HowStep[] = [
  ['🔤', 'Start with the last letter'],
  ['⏱️', 'Clock shrinks every lap'],
  ['⚡', 'Time out? Others get 3s to steal'],
];

export const ATLAS_RULES: GameRules = { title: 'Atlas', players: playersLine(2, 12), steps: ATLAS_HOW };
