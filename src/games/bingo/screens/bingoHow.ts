/*
 * Holds the title, player range and four how-to-play steps of the bingo game as plain data, each
 * step an emoji with a short text.
 */
import { type GameRules, playersLine } from '@/games/rooms/lobby/gameRules';

export const BINGO_RULES: GameRules = {
  title: 'Family Function Bingo',
  players: playersLine(2, 50),
  steps: [
    ['👀', 'See a moment happen? Tap its square. Tap again if you were wrong.'],
    ['🔍', 'Hold a square to read it in full.'],
    ['👑', 'A row, a column or a diagonal wins by itself. Others play on.'],
    ['📶', 'Bad reception? Your taps count, and travel when they can.'],
  ],
};
