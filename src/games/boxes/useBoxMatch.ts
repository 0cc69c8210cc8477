/*
 * Runs one match on this phone, against the bot or between people. Lines from a touch and from the
 * bot both go through `play`, which replaces the game; the new game then wakes the effects that
 * let the bot move or book the result.
 */
import { useEffect, useRef, useState } from 'react';
import { celebrate } from '@/motion/Confetti';
import { juice } from '@/motion/juice';
import { sfx } from '@/ui/sound/sfx';
import { type BoxLevel, boxesBotMove } from './boxBot';
import { bookBoxGame, type BoxMode } from './boxRecords';
import { type BoxesState, boxWinner, newBoxes, playLine } from './boxRules';

export interface BoxSetup {
  mode: BoxMode;
  level: BoxLevel;
  names: readonly [string, string];
  /** Who holds this phone; null for a finished game of others. */
  seat: 0 | 1 | null;
  game: BoxesState;
}

/** The bot's first line takes a moment; those of a chain follow quicker. */
const BOT_MS = [250, 400] as const;
const CHAIN_MS = 170;
/**
 * One shared empty set, so that clearing an empty `fresh` changes nothing.
 */
const NOTHING: ReadonlySet<number> = new Set();

export function useBoxMatch({ mode, level, seat, game: opening }: BoxSetup) {
  const [game, setGame] = useState(opening);
  const [fresh, setFresh] = useState<ReadonlySet<number>>(NOTHING);
  const botToMove = mode === 'bot' && !game.done && game.turn !== seat;

  // A refused line leaves everything as it was. Closed boxes are added to `fresh`, which grows
  // until `again` empties it.
  function play(line: number): void {
    const played = playLine(game, line);
    if (!played) return;
    setGame(played.state);
    if (played.closed.length === 0) return sfx.play('pop', 0.6);
    juice.coin();
    setFresh((old) => new Set([...old, ...played.closed]));
  }

  useEffect(() => {
    if (!botToMove) return;
    // The turn stays only after a closed box, so a last line owned by the player to move means a
    // chain.
    const chained = game.moves.length > 0 && game.lines[game.moves.at(-1)!] === game.turn;
    const wait = chained ? CHAIN_MS : BOT_MS[0] + Math.random() * (BOT_MS[1] - BOT_MS[0]);
    const timer = setTimeout(() => {
      const line = boxesBotMove(game, level);
      if (line !== null) play(line);
    }, wait);
    // A changed game or an unmount cancels the waiting move, which was chosen for the old board.
    return () => clearTimeout(timer);
    // `play` draws on the very game that the bot has seen.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [botToMove, game, level]);

  const booked = useRef<BoxesState>(null);
  useEffect(() => {
    // The effect runs again when `mode` or `seat` changes; the ref keeps one finished game from
    // being booked twice.
    if (seat === null || !game.done || booked.current === game) return;
    booked.current = game;
    bookBoxGame(game, mode, seat);
    const winner = boxWinner(game);
    if (winner === 'draw') juice.reveal();
    else if (mode !== 'local' && winner !== seat) juice.lose();
    else {
      juice.win();
      celebrate();
    }
  }, [game, mode, seat]);

  return {
    game,
    fresh,
    botToMove,
    play,
    again(size: number) {
      setFresh(NOTHING);
      setGame(newBoxes(size));
      sfx.play('whoosh');
    },
  };
}
