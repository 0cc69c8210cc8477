/*
 * Turns the Ludo view and the current animation phase into a short beat and a status line. While
 * something moves, the last roll is put into words. When idle, the text is about the viewer's own
 * choice or roll, and it is blank on another seat's turn. The checks return early, so their order
 * decides which words win.
 */
import type { Phase } from '../../tabletop/pacing';
import { LUDO_HOME, LUDO_YARD, ludoTurnColor, ludoVictims } from '../ludoRules';
import type { LudoView } from '../ludoView';

/**
 * Indexed by the number itself, 0 to 6; the first entry is padding that keeps 1 at 'one'.
 */
const NUMBERS = ['', 'one', 'two', 'three', 'four', 'five', 'six'];

interface TurnWords {
  beat: string | null;
  status: string;
}

/** What the tray says while I am on turn, or while something moves. */
export function turnWords({ table, last, legal }: LudoView, phase: Phase, mySeat: number, nameOf: (color: number) => string): TurnWords {
  // False when nothing has been rolled yet, as undefined equals no seat.
  const mine = last?.color === mySeat;
  if (last && phase !== 'IDLE') {
    const who = mine ? 'You' : nameOf(last.color).replace(/^the /, 'The ');
    if (last.burnt && phase === 'NO_MOVES') return { beat: 'BURNT', status: 'Three sixes in a row!' };
    if (phase === 'NO_MOVES') return { beat: 'NO MOVE', status: `A ${NUMBERS[last.dice]} moves nothing` };
    if (phase === 'ROLLING') {
      // So close to home a six moves nothing.
      const wanted = table.tokens[last.color]!.some((progress) => progress + 6 <= LUDO_HOME) ? 'Come on, six!' : 'Come on!';
      return { beat: 'ROLLING', status: mine ? wanted : `${who} rolls` };
    }
    if (last.kind === 'move') {
      // A capture outranks getting home or leaving the yard, and only the first captured token is
      // named.
      if (last.captured.length) return { beat: null, status: mine ? `Bye, ${nameOf(last.captured[0]!.color)}!` : `${who} caught ${nameOf(last.captured[0]!.color)}` };
      if (last.path.at(-1) === LUDO_HOME) return { beat: null, status: mine ? 'One more at home!' : `${who} got one home` };
      if (last.from === LUDO_YARD) return { beat: null, status: mine ? 'Your token is out!' : `${who} got one out` };
      return { beat: null, status: `${who} ${mine ? 'walk' : 'walks'} ${NUMBERS[last.path.length]}` };
    }
  }
  if (ludoTurnColor(table) !== mySeat) return { beat: null, status: '' };
  const { dice } = table;
  if (dice !== null) {
    // Collects the victims of each legal token and names the first, even when several moves could
    // capture.
    const victim = legal.flatMap((token) => ludoVictims(table, mySeat, token, dice))[0];
    if (victim) return { beat: null, status: `Send ${nameOf(victim.color)} home?` };
    return { beat: null, status: `A ${NUMBERS[dice]}! Who moves?` };
  }
  if (mine && last?.again) return { beat: null, status: 'Once more!' };
  // No token is out on the track: each one is either below 0 or already home.
  const stuck = table.tokens[mySeat]!.every((progress) => progress < 0 || progress === LUDO_HOME);
  return { beat: null, status: stuck ? 'Roll a six to get out' : 'Tap the dice' };
}
