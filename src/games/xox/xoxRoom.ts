/*
 * Defines XOX as a live game for two with an audience. A match keeps the list of moves instead of
 * a board, and `played` replays that list to check a new cell and see whether the game is over.
 * Moves by players and by the clock both go through it, and an ending of any kind goes through
 * `finished`, which updates wins, draws and log. `start` carries those three over from the last
 * game.
 */
import { oneOf, type Values, whole } from '../rooms/fields';
import type { LiveGame, Match, Player, Table } from '../rooms/LiveGame';
import { xoxBotMove } from './xoxBot';
import { xoxLegal, xoxReplay } from './xoxRules';
import { XOX_VARIANTS, type XoxVariant } from './xoxVariants';

/** Seconds for a turn; 0 is no clock. */
export const XOX_ROOM_SECS = [0, 10, 20] as const;

type Pair = readonly [string, string];

interface XoxMatch extends Match {
  phase: 'play' | 'final';
  variant: XoxVariant;
  /** X, then O. */
  seats: Pair;
  /**
   * Side to move, board and result all follow from this list and the variant, so its order
   * matters.
   */
  moves: number[];
  /** Turns in a row that the clock took, by seat. */
  idle: readonly [number, number];
  end: { winner: string | null; reason: 'line' | 'draw' | 'forfeit' } | null;
  /** Of all games in this room. */
  wins: Record<string, number>;
  draws: number;
  log: { v: XoxVariant; winner: string | null }[];
}

const settings = { variant: oneOf(...XOX_VARIANTS), secs: oneOf(...XOX_ROOM_SECS) };
/**
 * 0 to 80 covers the 81 cells of 'ultimate'. Smaller boards refuse what is too high when the moves
 * are replayed.
 */
const frames = { move: { cell: whole(0, 80) } };
type At = Table<Values<typeof settings>>;

/** After this many turns without a move that player has gone. */
const MOST_IDLE = 3;

const sideToMove = ({ moves }: XoxMatch): 0 | 1 => (moves.length % 2 === 0 ? 0 : 1);
const dueAt = ({ now, settings: { secs } }: At) => (secs ? now + secs * 1000 : null);

/** Whoever stays has the other mark in the next game. */
function pairOf([first, second]: readonly Player[], last: XoxMatch | null): [string | null, string | null] {
  // If the last seats were a and b, the same two become b and a. If b and c come next, b already
  // has the other mark and the pair stays. A missing player is null.
  const pair: [string | null, string | null] = [first?.id ?? null, second?.id ?? null];
  return last?.seats.some((id, seat) => id === pair[seat]) ? [pair[1], pair[0]] : pair;
}

/**
 * No winner means a draw, which adds to `draws` and leaves `wins` alone.
 */
const finished = (state: XoxMatch, winner: string | null, reason: 'line' | 'draw' | 'forfeit'): XoxMatch => ({
  ...state,
  phase: 'final',
  due: null,
  end: { winner, reason },
  wins: winner ? { ...state.wins, [winner]: (state.wins[winner] ?? 0) + 1 } : state.wins,
  draws: state.draws + (winner ? 0 : 1),
  log: [...state.log, { v: state.variant, winner }],
});

/** The state after a move, or null when the board doesn't take it. */
function played(state: XoxMatch, cell: number, at: At): XoxMatch | null {
  const moves = [...state.moves, cell];
  const board = xoxReplay(state.variant, moves);
  if (!board) return null;
  const next: XoxMatch = { ...state, moves, turn: state.turn + 1, due: dueAt(at) };
  if (board.winner === null) return next;
  return board.winner === 'draw' ? finished(next, null, 'draw') : finished(next, state.seats[board.winner], 'line');
}

export const xoxRoom: LiveGame<{ state: XoxMatch; frames: typeof frames; settings: typeof settings }> = {
  players: [2, 2],
  audience: 6,
  winnerStays: true,
  settings,
  frames,

  start(at, last) {
    // The first game in a room has no last one and starts from empty counts.
    const { wins = {}, draws = 0, log = [] } = last ?? {};
    return {
      phase: 'play',
      turn: 1,
      due: dueAt(at),
      variant: at.settings.variant,
      seats: pairOf(at.players, last) as [string, string],
      moves: [],
      idle: [0, 0],
      end: null,
      wins,
      draws,
      log,
    };
  },

  act: {
    move(state, { who, cell }, at) {
      const side = sideToMove(state);
      if (state.seats[side] !== who) return at.refuse('Not your turn yet.');
      // A move of one's own ends the row of missed turns. If the cell is refused, this copy is
      // dropped with the reset in it.
      return played({ ...state, idle: state.idle.with(side, 0) as unknown as XoxMatch['idle'] }, cell, at) ?? at.refuse('That one is taken. Try another.');
    },
  },

  tick(state, at) {
    const side = sideToMove(state);
    const idle = state.idle.with(side, state.idle[side] + 1) as unknown as XoxMatch['idle'];
    // Checked before a move is made: the third missed turn in a row gives the game to the other
    // seat.
    if (idle[side] >= MOST_IDLE) return finished(state, state.seats[side === 0 ? 1 : 0], 'forfeit');
    at.tell({ type: 'timeout' });
    // The cell comes from the legal ones, so the board takes it. The raised `idle` goes along into
    // the new state.
    return played({ ...state, idle }, at.chance.pick(xoxLegal(xoxReplay(state.variant, state.moves)!)), at)!;
  },

  // Somebody without a seat can go without any effect on the game.
  leave: (state, who) => (state.seats.includes(who) ? finished(state, state.seats.find((id) => id !== who)!, 'forfeit') : state),

  view(state, _, { settings: { variant }, hostId }) {
    // Once the game is over nobody is to move, and a variant in the settings other than the one
    // played is shown as the host's switch.
    const playing = state.phase === 'play';
    return {
      phase: playing ? 'play' : 'over',
      variant: state.variant,
      seats: state.seats,
      moves: state.moves,
      turnId: playing ? state.seats[sideToMove(state)] : null,
      turnEndsAt: state.due ?? 0,
      end: state.end,
      switched: !playing && variant !== state.variant ? { by: hostId, v: variant } : null,
    };
  },

  // The seats are those that `start` would give these players, so the lobby already shows the
  // swapped marks. Eight is the two players and an audience of six.
  lobby: ({ variant, secs }, players, last) => ({
    variant,
    secs,
    seats: pairOf(players, last),
    players: Object.entries(last?.wins ?? {}).map(([id, wins]) => ({ id, wins })),
    draws: last?.draws ?? 0,
    log: last?.log ?? [],
    maxPlayers: 8,
  }),

  // The winner comes first with 1; after a draw both have 0.
  scores: ({ seats, end }) => seats.map((id) => ({ id, score: end?.winner === id ? 1 : 0 })).sort((a, b) => b.score - a.score),

  // After the end `turnId` is null, so the bot stays quiet. Its randomness comes from the table's
  // chance.
  bot({ turnId, variant, moves }, who, { chance }) {
    if (turnId !== who) return null;
    const cell = xoxBotMove(xoxReplay(variant, moves)!, 'medium', () => chance.next());
    return cell === null ? null : { type: 'move', cell };
  },
};
