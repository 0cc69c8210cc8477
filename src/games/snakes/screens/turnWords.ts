/*
 * Picks the words a player reads in the tray. `turnWords` goes by the phase and the last move; in
 * the idle phase it asks `hope`, which tries all six rolls through `snakesStep`, the rules the
 * room itself plays by, so the hint respects the board, the rule set and the sixes so far.
 */
import { capital } from '@/core/capital';
import type { Phase } from '../../tabletop/pacing';
import { SNAKES_BOARDS, SNAKES_RULES, snakesStep } from '../snakesRules';
import type { SnakesView } from '../snakesView';

/**
 * Index 0 is a filler, so a dice value finds its own word.
 */
const NUMBERS = ['', 'one', 'two', 'three', 'four', 'five', 'six'];

interface TurnWords {
  beat: string | null;
  status: string;
}

/** What to hope for, or what to fear. */
function hope({ settings, pos, seat, sixes, last }: SnakesView): string {
  const rolls = [1, 2, 3, 4, 5, 6].map((dice) => snakesStep(SNAKES_BOARDS[settings.board], SNAKES_RULES[settings.rules], pos[seat]!, dice, sixes));
  // `find` takes the lowest roll that fits: on 94, one and four both meet a snake, and the words
  // name one.
  const win = rolls.find(({ won }) => won);
  if (win) return `${capital(NUMBERS[win.dice]!)} wins it!`;
  const up = rolls.find(({ jump }) => jump?.kind === 'ladder');
  if (up) return `${capital(NUMBERS[up.dice]!)} takes you up`;
  const down = rolls.find(({ jump }) => jump?.kind === 'snake');
  if (down) return `Anything but ${NUMBERS[down.dice]}`;
  return last?.again && last.seat === seat ? 'Once more!' : 'Tap the dice';
}

/** What the tray says while I am on turn, or while something moves. */
export function turnWords(match: SnakesView, phase: Phase, mySeat: number, nameOf: (seat: number) => string): TurnWords {
  const { last, seat } = match;
  if (!last || phase === 'IDLE') return { beat: null, status: seat === mySeat ? hope(match) : '' };
  const mine = last.seat === mySeat;
  const who = mine ? 'You' : nameOf(last.seat);
  if (phase === 'ROLLING') return { beat: 'ROLLING', status: mine ? 'Come on…' : `${who} rolls` };
  // A burnt roll has an empty path as well, so it has to be caught before the plain no-move words.
  if (last.burnt) return { beat: 'BURNT', status: 'Three sixes in a row!' };
  if (phase === 'NO_MOVES') return { beat: 'NO MOVE', status: `${capital(NUMBERS[last.dice]!)} is too much` };
  // Until the walk is over, the words below speak of the dice, so the ride isn't given away.
  if (last.jump && phase !== 'RESULT' && phase !== 'MOVING') {
    return { beat: null, status: last.jump.kind === 'ladder' ? `Up to ${last.jump.to}!` : `Down to ${last.jump.to}…` };
  }
  return { beat: null, status: `${who} ${mine ? 'walk' : 'walks'} ${NUMBERS[last.dice]}` };
}
