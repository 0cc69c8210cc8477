/*
 * Runs games on one device, against the bot or between two people. `play` puts a mark into the
 * state; one effect answers for the bot when it is to move, and another settles a finished game
 * once: sound, closing line, tally, record and XP. `again` then starts the next game with the
 * marks swapped.
 */
import { useEffect, useRef, useState } from 'react';
import { inSlices } from '@/core/inSlices';
import { juice } from '@/motion/juice';
import { XOX_GAME_IDS } from '../catalogue/gameIds';
import { countWld, readWld } from '../arcade/winLossDraw';
import { awardXp, reportProgress } from '../minigames/progress';
import { xoxBotThinking, type XoxLevel } from './xoxBot';
import { newXox, type Side, xoxPlay, type XoxState } from './xoxRules';
import type { XoxVariant } from './xoxVariants';

export type XoxMode = 'bot' | 'local';

export interface XoxSetup {
  variant: XoxVariant;
  level: XoxLevel;
  mode: XoxMode;
}

const WON = ['Clean. 🧼', 'Big brain energy 🧠', 'Ate that 💅', 'No notes 🔥'];
const LOST = ['The bot is cooking you 💀', 'Skill issue (kidding) 😭', 'Run it back 😤'];
const DRAWN = 'Draw. Nobody blinked 🤝';
const oneOf = (lines: readonly string[]) => lines[Math.floor(Math.random() * lines.length)]!;

/** The bot waits a moment, so that one's own mark is seen first. */
const BOT_MS = [250, 400] as const;

const other = (side: Side): Side => (side === 0 ? 1 : 0);
/**
 * For example 'arcade.xox.bot.four.easy'. The mode isn't part of it, because games between two
 * people aren't counted there.
 */
const wldKey = ({ variant, level }: XoxSetup) => `arcade.xox.bot.${variant}.${level}`;
export const recordOf = (setup: XoxSetup) => readWld(wldKey(setup));

interface Match {
  state: XoxState;
  /** Which mark the first player has; whoever lost the toss last time begins next. */
  first: Side;
  /** Wins of the first and of the second player, then draws. */
  tally: readonly [number, number, number];
  endLine: string;
}

const begin = (variant: XoxVariant, first: Side): Match => ({ state: newXox(variant), first, tally: [0, 0, 0], endLine: '' });

/** One sitting of games in one setup: marks are swapped after each, and the tally goes on. */
export function useXoxMatch(setup: XoxSetup) {
  const [match, setMatch] = useState(() => begin(setup.variant, 0));
  const { state, first } = match;
  // `first` is the mark of the person here, so against the bot any other turn is the bot's until
  // the game is decided.
  const botToMove = setup.mode === 'bot' && state.turn !== first && state.winner === null;

  function play(cell: number): void {
    // Works on the held state, not on the one of this render, so a late call meets the current
    // board. A refused cell returns the same object and changes nothing.
    setMatch((held) => {
      const next = xoxPlay(held.state, cell);
      return next ? { ...held, state: next } : held;
    });
  }

  useEffect(() => {
    if (!botToMove) return;
    const wait = BOT_MS[0] + Math.random() * (BOT_MS[1] - BOT_MS[0]);
    const answer = (move: number | null) => {
      if (move === null) return;
      juice.tap();
      play(move);
    };
    // At first this cancels the timer; once that has fired, `stop` is what `inSlices` returned.
    // The cleanup calls it through an arrow so that it gets the latest one, and no answer for an
    // old board is played.
    let stop = () => clearTimeout(timer);
    const timer = setTimeout(() => {
      stop = inSlices(xoxBotThinking(state, setup.level), answer);
    }, wait);
    return () => stop();
  }, [botToMove, state, setup.level]);

  // The effect also runs when `first` or `setup` changes. Remembering the finished state by
  // identity keeps one game from being counted twice.
  const counted = useRef<XoxState>(null);
  useEffect(() => {
    if (state.winner === null || counted.current === state) return;
    counted.current = state;
    // An index into the tally: 0 for the first player, 1 for the second, 2 for a draw. If the
    // first player has mark 1 and mark 1 wins, this is 0.
    const winner = state.winner === 'draw' ? 2 : state.winner === first ? 0 : 1;
    const lost = setup.mode === 'bot' && winner === 1;
    if (winner === 2) juice.reveal();
    else if (lost) juice.lose();
    else juice.win();
    const endLine = winner === 2 ? DRAWN : oneOf(lost ? LOST : WON);
    setMatch((held) => ({ ...held, endLine, tally: held.tally.with(winner, held.tally[winner]! + 1) as unknown as Match['tally'] }));

    const game = XOX_GAME_IDS[setup.variant];
    if (setup.mode === 'bot') {
      const won = winner === 0;
      countWld(wldKey(setup), winner === 2 ? 'd' : won ? 'w' : 'l');
      reportProgress({
        game,
        score: won ? 1 : 0,
        won,
        perfect: won && setup.level === 'unbeatable',
        bestKey: `${game}.${setup.level}.streak`,
      });
    }
    void awardXp(game, 1);
  }, [state, first, setup]);

  return {
    ...match,
    play,
    botToMove,
    // Mark 0 begins, so after a swap the first player has mark 1 and the bot opens.
    again: () => setMatch((held) => ({ ...begin(setup.variant, other(held.first)), tally: held.tally })),
  };
}
