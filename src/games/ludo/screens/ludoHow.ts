/*
 * Holds the title, player range and three emoji-and-text steps that explain Ludo, as plain data.
 */
import type { GameRules } from '@/games/rooms/lobby/gameRules';

export const LUDO_RULES: GameRules = {
  title: 'Ludo',
  players: '2–4 players',
  steps: [
    ['🎲', 'Roll a 6 to bring a token out.'],
    ['💥', 'Land on a rival to send them home (+1 roll).'],
    ['⭐', 'Stars and start cells are safe. Exact roll to get home.'],
  ],
};
