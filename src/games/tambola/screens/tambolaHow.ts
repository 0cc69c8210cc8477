import { type GameRules, type HowStep, playersLine } from '@/games/rooms/lobby/gameRules';

export const TAMBOLA_HOW: readonly HowStep[] = [
  ['🎟️', 'One person hosts. Everyone joins on their phone.'],
  ['📣', 'Hear a number? Tap it on your own ticket.'],
  ['🏆', 'Complete a pattern, then tap its Claim button.'],
];

export const TAMBOLA_RULES: GameRules = {
  title: 'Tambola',
  players: playersLine(2, 50),
  steps: [
    ...TAMBOLA_HOW,
    ['⭐', 'Once a game, tap a number that has not been called. It counts as your bonus mark.'],
    ['💞', 'Mirror pair: two numbers like 12 and 21. Centre Three: the purple borders.'],
    ['✋', 'Three wrong claims, and you only watch until the next game.'],
  ],
};
