/*
 * Pairs an icon with a line of text for each how-to-play step, and hands the same list on under
 * the game's title, so a change of wording here reaches both exports.
 */
import type { GameRules, HowStep } from '@/games/rooms/lobby/gameRules';

export const SNAKE_SHOWDOWN_HOW: readonly HowStep[] = [
  ['🕹️', 'Drag anywhere: a joystick appears under your thumb and your snake follows it (or pick Point to steer below).'],
  ['🟡', 'Eat glowing orbs to grow longer.'],
  ['⚡', 'Hold BOOST (or double-tap and hold) to sprint. It burns a little length.'],
  ['💥', 'Hit another snake with your head and you burst. Make THEM hit YOU.'],
  ['⭕', 'The safe zone shrinks. Outside it you shrink fast.'],
  ['👑', 'Last snake alive wins, or the longest when the clock hits 0.'],
];

export const SNAKE_SHOWDOWN_RULES: GameRules = { title: 'Snake Showdown', steps: SNAKE_SHOWDOWN_HOW };
