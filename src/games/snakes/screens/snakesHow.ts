/*
 * Supplies the title, player count and three illustrated steps that explain the game to newcomers.
 */
import type { GameRules } from '@/games/rooms/lobby/gameRules';

export const SNAKES_HOW: GameRules = {
  title: 'Snakes & Ladders',
  players: '2–4 players',
  steps: [
    ['🎲', 'Tap to roll. The server rolls fair dice.'],
    ['🪜', 'Ladders: "Salary credited" — climb!'],
    ['🐍', 'Snakes: "Quick call?" — slide down.'],
  ],
};
