/*
 * Holds the rules of a live room as steps from one match to the next. A match stores seats, moves
 * and leaves but no board; the steps replay them to learn whose turn it is. A player's line, the
 * clock's line and a leave all pass through `onward`, which sets the clock or ends the game.
 * Matches are copied, never changed in place, so a refused line leaves the old one as it was.
 */
import { oneOf, type Values, whole } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import { boxesBotMove } from './boxBot';
import { BOX_LIVE_MAX, BOX_LIVE_MIN, type BoxLeave, boxLiveAsDuel, type BoxLiveState, boxLiveWinners, replayBoxLive } from './boxLive';

/** Seconds for a turn; 0 is no clock. */
export const BOXES_ROOM_SECS = [0, 10, 20] as const;

interface BoxesMatch extends Match {
  phase: 'play' | 'final';
  size: number;
  seats: string[];
  moves: number[];
  leaves: BoxLeave[];
  /** Turns in a row that the clock took, by seat. */
  idle: number[];
  end: { winners: string[]; reason: 'board' | 'forfeit' } | null;
  /** Of all games in this room. */
  wins: Record<string, number>;
}

const settings = { size: oneOf(9, 12, 16, 20), secs: oneOf(...BOXES_ROOM_SECS) };
/**
 * The largest board offered here has 49 lines, so this range is only a first check. A number
 * beyond the board is refused when the line is played.
 */
const frames = { move: { line: whole(0, 59) } };
type At = Table<Values<typeof settings>>;

/** After this many turns without a line that seat is out. */
const MOST_IDLE = 3;

/**
 * Null when a move can't be played. A match only ever takes on moves that passed this replay,
 * hence the `!` of the callers below.
 */
const boardOf = ({ size, seats, moves, leaves }: BoxesMatch) => replayBoxLive(size, seats.length, moves, leaves);

/** Goes on with the new board: its clock runs, or the game is over. */
function onward(state: BoxesMatch, board: BoxLiveState, { now, settings: { secs } }: At): BoxesMatch {
  // Counts each line as a turn, also when a closed box keeps the same seat on, so that seat gets
  // its full time again.
  const next: BoxesMatch = { ...state, turn: state.turn + 1, due: secs ? now + secs * 1000 : null };
  if (!board.done) return next;
  const winners = boxLiveWinners(board).map((seat) => state.seats[seat]!);
  // Each of several winners gets a win. The others keep their counts, since only the winners' are
  // laid over the old ones.
  const wins = Object.fromEntries(winners.map((id) => [id, (state.wins[id] ?? 0) + 1]));
  const reason = board.lines.includes(null) ? 'forfeit' : 'board';
  return { ...next, phase: 'final', due: null, end: { winners, reason }, wins: { ...state.wins, ...wins } };
}

function drawn(state: BoxesMatch, line: number, at: At): BoxesMatch | null {
  const next = { ...state, moves: [...state.moves, line] };
  const board = boardOf(next);
  return board && onward(next, board, at);
}

function without(state: BoxesMatch, seat: number, at: At): BoxesMatch {
  // Read before the leave is added, since afterwards the turn may have passed on.
  const mover = boardOf(state)!.turn;
  // `at` is the number of lines so far, so a replay takes the seat out at this point and not
  // earlier.
  const next = { ...state, leaves: [...state.leaves, { seat, at: state.moves.length }] };
  const board = boardOf(next)!;
  const gone = onward(next, board, at);
  // Somebody else's leaving takes or gives no time.
  return seat === mover || board.done ? gone : { ...gone, turn: state.turn, due: state.due };
}

export const boxRoom: LiveGame<{ state: BoxesMatch; frames: typeof frames; settings: typeof settings }> = {
  players: [BOX_LIVE_MIN, BOX_LIVE_MAX],
  audience: 4,
  winnerStays: true,
  settings,
  frames,

  start({ players, settings: { size, secs }, now }, last) {
    // When last game's first seat isn't back, indexOf gives -1 and `first` becomes 0, which keeps
    // the order of the players.
    const ids = players.map(({ id }) => id);
    // Whoever began last time begins last.
    const first = last ? (ids.indexOf(last.seats[0]!) + 1) % ids.length : 0;
    return {
      phase: 'play',
      turn: 1,
      due: secs ? now + secs * 1000 : null,
      size,
      seats: [...ids.slice(first), ...ids.slice(0, first)],
      moves: [],
      leaves: [],
      idle: ids.map(() => 0),
      end: null,
      wins: last?.wins ?? {},
    };
  },

  act: {
    move(state, { who, line }, at) {
      const seat = boardOf(state)!.turn;
      if (state.seats[seat] !== who) return at.refuse('Not your turn yet.');
      // The reset of `idle` is part of the copy, so a refused line doesn't clear the missed turns.
      return drawn({ ...state, idle: state.idle.with(seat, 0) }, line, at) ?? at.refuse('That line is drawn. Try another.');
    },
  },

  tick(state, at) {
    const board = boardOf(state)!;
    const idle = state.idle.with(board.turn, state.idle[board.turn]! + 1);
    // The clock draws for the first two misses in a row; the third takes the seat out and draws
    // nothing.
    if (idle[board.turn]! >= MOST_IDLE) return without({ ...state, idle }, board.turn, at);
    at.tell({ type: 'timeout' });
    return drawn({ ...state, idle }, boxesBotMove(boxLiveAsDuel(board), 'normal', () => at.chance.next())!, at)!;
  },

  leave(state, who, at) {
    const seat = state.seats.indexOf(who);
    // Somebody who only watches, or whose seat is already out, leaves the match unchanged.
    return seat < 0 || boardOf(state)!.out.includes(seat) ? state : without(state, seat, at);
  },

  view(state) {
    const board = boardOf(state)!;
    const playing = state.phase === 'play';
    return {
      phase: playing ? 'play' : 'over',
      size: state.size,
      seats: state.seats,
      moves: state.moves,
      leaves: state.leaves,
      turnId: playing ? state.seats[board.turn] : null,
      turnEndsAt: state.due ?? 0,
      score: board.score,
      out: state.seats.map((_, seat) => (board.out.includes(seat) ? 'left' : null)),
      end: state.end,
    };
  },

  // `players` comes from the wins, so it lists only those who have won a game in this room.
  lobby: ({ size, secs }, players, last) => ({
    size,
    /** What the next game is played on, while the last board still shows. */
    nextSize: size,
    secs,
    seats: players.map(({ id }) => id),
    players: Object.entries(last?.wins ?? {}).map(([id, wins]) => ({ id, wins })),
    maxPlayers: 8,
    maxSeats: BOX_LIVE_MAX,
  }),

  scores(state) {
    const board = boardOf(state)!;
    const isOut = (seat: number) => Number(board.out.includes(seat));
    // Seats that are out sort last, whatever they closed: 4 boxes and out stand below 0 and still
    // there.
    const order = state.seats.map((_, seat) => seat).sort((a, b) => isOut(a) - isOut(b) || board.score[b]! - board.score[a]!);
    return order.map((seat) => ({ id: state.seats[seat]!, score: isOut(seat) ? 0 : board.score[seat]! }));
  },

  bot({ turnId, size, seats, moves, leaves }, who, { chance }) {
    if (turnId !== who) return null;
    // Gets the view and not the match, so it replays the board itself. It plays at the same level
    // as the clock.
    const line = boxesBotMove(boxLiveAsDuel(replayBoxLive(size, seats.length, moves, leaves)!), 'normal', () => chance.next());
    return line === null ? null : { type: 'move', line };
  },
};
