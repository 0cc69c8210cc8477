/*
 * Holds the words that explain the game as pairs of an emoji and a line: three short steps, and
 * fuller rules with a title and the number of players.
 */
import { type GameRules, type HowStep, playersLine } from '@/games/rooms/lobby/gameRules';

export const CRICKET_HOW: readonly HowStep[] = [
  ['🏏', 'Call the next ball'],
  ['⏱️', 'Lock in before the run-up'],
  ['🔥', 'The bolder, the more points'],
];

/**
 * The points in these lines are plain text, so a change to the scoring must be made here too.
 */
export const CRICKET_RULES: GameRules = {
  title: 'Guess the Next Ball',
  players: playersLine(2, 50),
  steps: [
    ['🏏', 'Eight things can happen to a ball. Call one of them before the calls lock.'],
    ['🔥', 'A dot is worth 1, a six 6, a wicket 8. In a power over all of it counts double.'],
    ['🧢', 'Watching a match together? The host is the umpire: they say what happened, and make no calls.'],
    ['📺', 'No match on? Follow one that we invent, ball by ball.'],
  ],
};
