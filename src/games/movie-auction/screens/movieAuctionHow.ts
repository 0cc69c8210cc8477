/*
 * Holds the fixed wording that explains the game: a three-step short form, and a fuller set of
 * rules with a title and a line for two to four players.
 */
import { type GameRules, type HowStep, playersLine } from '@/games/rooms/lobby/gameRules';

export const MA_HOW: readonly HowStep[] = [
  ['🦸', 'Pick a Hero'],
  ['🙋', 'Bid for Movies'],
  ['🏆', 'Best Film Collection Wins'],
];

export const MA_RULES: GameRules = {
  title: 'Movie Auction',
  players: playersLine(2, 4),
  steps: [
    ['🦸', 'One hero, ten films. Everybody starts with the same purse of play money.'],
    ['🙋', 'Raise your paddle, or pass. Each bid starts the clock again.'],
    ['🤫', 'Nobody sees verdicts and box office before the end. Remember, or bluff.'],
    ['🏆', 'Hits score, bargains score more. The best collection wins.'],
  ],
};
