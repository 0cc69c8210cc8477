/*
 * Plays a match as functions that return a new state, or the same one when a request changes
 * nothing. A roll comes from a player through `act.roll` or from the clock through `tick`; both
 * end in `roll`, which asks `snakesStep` for the outcome, works out when each beat is shown, emits
 * the events and passes the turn. `wound` then sets `due` for whoever is next, and also runs when
 * the player on turn leaves or returns.
 */
import { oneOf, type Values, whole } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import {
  beatMs,
  BOT_THINK_MAX_MS,
  BOT_THINK_MIN_MS,
  DICE_MS,
  EARLY_MS,
  HOP_MS,
  JUMP_MS,
  NO_MOVE_MS,
  ROLL_MS,
  rollDie,
  TURN_SECS_CLASSIC,
} from '../tabletop/pacing';
import { amongThoseHere, isPlayedFor, passedOver, present, replaced, type StandIns, turnMs } from '../tabletop/standIns';
import { SNAKES_BOARDS, SNAKES_RULES, type SnakesJump, snakesStep, type SnakesTile, snakesTile } from './snakesRules';

/** The latest roll and what came of it, with the moments at which every phone shows its beats. */
export interface SnakesLastMove {
  seat: number;
  dice: number;
  burnt: boolean;
  /** Empty when the roll moved nothing. */
  path: number[];
  jump: SnakesJump | null;
  /** What the ride means. */
  tile: SnakesTile | null;
  again: boolean;
  /**
   * When the token moves, the times pass in this order: rolled, token sets off, walk done, ride
   * done, next turn open.
   */
  at: number;
  moveAt: number;
  walkEnd: number;
  landAt: number;
  until: number;
}

export interface SnakesMatch extends Match, StandIns {
  phase: 'play' | 'final';
  /** Who has which seat, also after they left. */
  seats: string[];
  /** By seat: 0 is off the board. */
  pos: number[];
  seat: number;
  sixes: number;
  /** Somebody has to roll before `due`. */
  timed: boolean;
  last: SnakesLastMove | null;
  /** Captions that this match has shown. */
  told: string[];
}

export const snakesSettings = {
  board: oneOf('classic', 'party'),
  rules: oneOf('classic', 'bounce', 'quick'),
  pack: oneOf('quipzy', 'office', 'college', 'movies', 'cricket', 'hinglish', 'hindi', 'telugu'),
  /** Of a turn. */
  secs: { ...whole(5, 60), first: TURN_SECS_CLASSIC },
};

export type SnakesSettings = Values<typeof snakesSettings>;

export const snakesFrames = {
  roll: {},
  /** Here again: the bot gives the seat back. */
  sync: {},
};

type At = Table<SnakesSettings>;

const onTurn = ({ seats, seat }: SnakesMatch): string => seats[seat]!;

/** The state with its clock set: until when somebody may roll, or when it is done for them. */
function wound(state: SnakesMatch, at: At): SnakesMatch {
  const { now, players, settings, chance } = at;
  const id = onTurn(state);
  const timed = !isPlayedFor(state, id, players);
  // The turn time starts after the last move has been shown: a move until 4880 with 15 seconds
  // gives 19,880.
  const ready = Math.max(now, state.last?.until ?? 0);
  if (timed) return { ...state, timed, due: ready + turnMs(settings.secs, id, players) };
  // The pause after the last move is time to think.
  const thought = BOT_THINK_MIN_MS + chance.next() * (BOT_THINK_MAX_MS - BOT_THINK_MIN_MS);
  // Thinking counts from the landing, but the roll still waits for `until`, so a quick bot can't
  // cut the pause short.
  return { ...state, timed, due: Math.max(ready, (state.last?.landAt ?? now) + thought) };
}

/** Somebody has come back, maybe in their own turn. */
function returned(state: SnakesMatch, who: string, at: At): SnakesMatch {
  const back = present(state, who);
  // Winding the clock in someone else's turn would give that player extra time.
  return onTurn(back) === who ? wound(back, at) : back;
}

/** One that this match hasn't shown, while there is any. */
function captionOf(jump: SnakesJump, told: readonly string[], { settings, chance }: At): SnakesTile {
  const board = SNAKES_BOARDS[settings.board];
  const first = chance.below(10);
  const tiles = Array.from({ length: 10 }, (_, i) => snakesTile(settings.pack, jump, board, first + i));
  // When every candidate has been told, one that differs from the latest will do; the first is the
  // last resort.
  return tiles.find(({ t }) => !told.includes(t)) ?? tiles.find(({ t }) => t !== told.at(-1)) ?? tiles[0]!;
}

/**
 * The cell is the score. Equal scores stay in seat order, because the sort is stable.
 */
const scoresOf = ({ seats, pos }: SnakesMatch) => seats.map((id, i) => ({ id, score: pos[i]! })).toSorted((a, b) => b.score - a.score);

function roll(state: SnakesMatch, at: At): SnakesMatch {
  const { now, settings, event } = at;
  const { seat, pos } = state;
  const id = onTurn(state);
  const step = snakesStep(SNAKES_BOARDS[settings.board], SNAKES_RULES[settings.rules], pos[seat]!, rollDie(at.chance.below), state.sixes);
  const { dice, path, jump, final, won, again, burnt } = step;
  event({ type: 'DICE_ROLLED', id });

  // An empty path means a burnt roll or one past the end. Then nothing walks or rides, and `until`
  // falls together with `landAt`.
  const moveAt = now + (path.length ? DICE_MS : ROLL_MS);
  const walkEnd = moveAt + path.length * HOP_MS;
  const landAt = path.length ? walkEnd + (jump ? JUMP_MS : 0) : now + NO_MOVE_MS + (burnt ? ROLL_MS : 0);
  const until = path.length ? landAt + beatMs(again) : landAt;
  const tile = jump && captionOf(jump, state.told, at);
  if (jump) event({ type: jump.kind === 'ladder' ? 'LADDER_TRIGGERED' : 'SNAKE_TRIGGERED', id, from: jump.from, to: jump.to, tile });
  // The seat stays after a six that counts and after a win; otherwise it moves on, from seat 3 of
  // four back to 0. `wound` reads this new seat, so it has to run on `next`, not on `state`.
  const next: SnakesMatch = {
    ...state,
    turn: state.turn + 1,
    pos: pos.with(seat, final),
    seat: again || won ? seat : (seat + 1) % state.seats.length,
    sixes: again ? step.sixes : 0,
    last: { seat, dice, burnt, path, jump, tile, again, at: now, moveAt, walkEnd, landAt, until },
    told: tile ? [...state.told, tile.t] : state.told,
  };
  if (!won) return wound(next, at);
  // The winner may be somebody other than the roller: a bot can finish for a player who has left.
  event({ type: 'GAME_FINISHED', winner: amongThoseHere(scoresOf(next), at.players)[0]!.id });
  return { ...next, phase: 'final', due: null, timed: false };
}

export const snakesRoom: LiveGame<{ state: SnakesMatch; frames: typeof snakesFrames; settings: typeof snakesSettings }> = {
  players: [2, 4],
  settings: snakesSettings,
  frames: snakesFrames,
  replaces: true,

  start(at) {
    const seats = at.players.map(({ id }) => id);
    at.event({ type: 'GAME_START' });
    const state: SnakesMatch = {
      phase: 'play', turn: 1, due: null, seats, pos: seats.map(() => 0), seat: at.chance.below(seats.length), sixes: 0,
      quit: [], missed: {}, timed: false, last: null, told: [],
    }; // prettier-ignore
    return wound(state, at);
  },

  act: {
    roll(state, { who }, at) {
      // A roll is taken up to `EARLY_MS` before the pause ends, so a tap that comes slightly early
      // isn't lost.
      const may = state.phase === 'play' && onTurn(state) === who && at.now >= (state.last?.until ?? 0) - EARLY_MS;
      return may ? roll(present(state, who), at) : state;
    },
    // Somebody who hasn't been replaced gets the same state back, so a sync can't restart their
    // own clock.
    sync: (state, { who }, at) => (state.phase === 'play' && state.quit.includes(who) ? returned(state, who, at) : state),
  },

  // A timed turn that runs out goes through `passedOver` before it is rolled; a bot's turn is
  // simply rolled.
  tick: (state, at) => roll(state.timed ? passedOver(state, onTurn(state), at.event) : state, at),

  join(state, who, at) {
    return state.seats.includes(who) ? returned(state, who, at) : at.refuse('This game has begun. You are in the next one.');
  },
  leave(state, who, at) {
    if (state.quit.includes(who) || !state.seats.includes(who)) return state;
    const left = replaced(state, who, at.event);
    // In their own turn the clock switches at once from a person's time to a bot's thinking time.
    return onTurn(left) === who ? wound(left, at) : left;
  },

  // A bot's `due` stays hidden, so there is a deadline only while a person has to roll.
  view: ({ seats, pos, seat, sixes, quit, last, timed, due }) => ({ seats, pos, seat, sixes, quit, last, deadline: timed ? due : null }),
  scores: scoresOf,

  /** For residents; the table's own bots keep its clock. */
  bot({ phase, players, quit, seats, seat, last }, who, at) {
    if (phase !== 'play' || quit.includes(who) || at.now < (last?.until ?? 0) || seats[seat] !== who) return null;
    return players.find((player: { id: string }) => player.id === who)?.bot ? null : { type: 'roll' };
  },
};
