import { oneOf, type Values, whole } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import {
  beatMs,
  BOT_THINK_MAX_MS,
  BOT_THINK_MIN_MS,
  CAPTURE_MS,
  DICE_MS,
  EARLY_MS,
  HOME_MS,
  HOP_MS,
  NO_MOVE_MS,
  ROLL_MS,
  rollDie,
} from '../tabletop/pacing';
import { amongThoseHere, isPlayedFor, passedOver, present, replaced, type StandIns, turnMs } from '../tabletop/standIns';
import {
  LUDO_COLORS,
  ludoBotPick,
  type LudoCapture,
  ludoLegal,
  ludoMode,
  ludoPlay,
  ludoProgress,
  ludoRoll,
  type LudoState,
  ludoTurnColor,
  newLudo,
} from './ludoRules';

/** The latest roll or move, with the moments at which every phone shows its beats. */
export interface LudoLastMove {
  kind: 'roll' | 'move';
  /** Whose it was. */
  id: string;
  color: number;
  dice: number;
  burnt: boolean;
  /** The roll moved nothing. */
  passed: boolean;
  again: boolean;
  rollAt: number;
  /** A walk begins here. */
  at: number;
  landAt: number;
  until: number;
  token: number;
  from: number;
  path: number[];
  captured: LudoCapture[];
}

export interface LudoMatch extends Match, StandIns {
  phase: 'play' | 'final';
  table: LudoState;
  /** Who has which colour, also after they left. */
  owners: (string | null)[];
  /** The turn at hand is played for somebody who let it pass. */
  auto: boolean;
  /** Somebody has to act before `due`. */
  timed: boolean;
  last: LudoLastMove | null;
  /** The latest of them in which a token walked: boards show it until the next one. */
  moved: LudoLastMove | null;
  /** What is left of the game's own clock at that moment. */
  clock: { left: number; at: number } | null;
}

export const ludoSettings = {
  mode: oneOf('classic', 'quick'),
  /** Of the bots. */
  level: oneOf('normal', 'easy'),
  /** Of a turn; 0 leaves it to the mode. */
  secs: { ...whole(0, 60), first: 0 },
};

export const ludoFrames = {
  roll: {},
  move: { token: whole(0, 3) },
  /** Here again: the bot gives the seat back. */
  sync: {},
};

type At = Table<Values<typeof ludoSettings>>;

/** All phones have the move before its walk begins. */
const LEAD_MS = 200;
/** The game's clock stands still in an empty room. */
const LONGEST_BEAT_MS = 70_000;

const copy = (table: LudoState): LudoState => ({
  ...table,
  tokens: table.tokens.map((own) => [...own]),
  done: [...table.done],
  points: [...table.points],
  captures: [...table.captures],
});

const onTurn = ({ owners, table }: LudoMatch): string => owners[ludoTurnColor(table)]!;

/** Tokens on the same cell make no choice. */
function hasChoice({ table }: LudoMatch): boolean {
  const color = ludoTurnColor(table);
  return new Set(ludoLegal(table, color, table.dice!).map((token) => table.tokens[color]![token])).size > 1;
}

/** The state with its clock set: until when somebody may act, or when it is done for them. */
function wound(state: LudoMatch, at: At): LudoMatch {
  const { table, last, auto } = state;
  const id = onTurn(state);
  const played = auto || isPlayedFor(state, id, at.players);
  const ready = Math.max(at.now, last?.until ?? 0);
  const timed = !played && (table.dice === null || hasChoice(state));
  const clock = state.clock && { left: state.clock.left - Math.min(LONGEST_BEAT_MS, Math.max(0, at.now - state.clock.at)), at: at.now };
  let due: number;
  if (timed) due = ready + turnMs(at.settings.secs || ludoMode(table.mode).turnSecs, id, at.players);
  else if (table.dice !== null) due = Math.max(at.now, last!.rollAt + DICE_MS - LEAD_MS);
  else {
    // The pause after the last move is time to think.
    const rests = last ? (last.kind === 'roll' ? last.rollAt + ROLL_MS : last.landAt) : at.now;
    due = Math.max(ready, rests + BOT_THINK_MIN_MS + at.chance.next() * (BOT_THINK_MAX_MS - BOT_THINK_MIN_MS));
  }
  return { ...state, timed, clock, due: clock ? Math.min(due, at.now + Math.max(0, clock.left)) : due };
}

const scoresOf = ({ table, owners }: LudoMatch) =>
  table.colors
    .map((color) => ({ id: owners[color]!, score: ludoMode(table.mode).points ? table.points[color]! : ludoProgress(table, color) }))
    .toSorted((a, b) => b.score - a.score);

function finished(state: LudoMatch, { event, players }: At): LudoMatch {
  const scores = amongThoseHere(scoresOf(state), players);
  event({ type: 'GAME_FINISHED', winners: scores.filter(({ score }) => score === scores[0]!.score).map(({ id }) => id) });
  return { ...state, phase: 'final', due: null, timed: false };
}

function roll(state: LudoMatch, at: At): LudoMatch {
  const { now, event } = at;
  const table = copy(state.table);
  const [id, color] = [onTurn(state), ludoTurnColor(table)];
  const { dice, burnt, passed } = ludoRoll(table, rollDie(at.chance.below));
  event({ type: 'DICE_ROLLED', id, auto: state.auto });
  const until = now + (passed ? NO_MOVE_MS + (burnt ? ROLL_MS : 0) : ROLL_MS);
  const last: LudoLastMove = {
    kind: 'roll', id, color, dice, burnt, passed, again: false, rollAt: now, at: now, landAt: until, until, token: -1, from: -1, path: [], captured: [],
  }; // prettier-ignore
  return wound({ ...state, table, last, turn: state.turn + 1, auto: state.auto && !passed }, at);
}

function move(state: LudoMatch, token: number, at: At): LudoMatch {
  const table = copy(state.table);
  const id = onTurn(state);
  const played = ludoPlay(table, token);
  if (!played) return state;
  const { color, dice, from, path, captured, home, again } = played;
  const start = at.now + LEAD_MS;
  const landAt = start + path.length * HOP_MS + (captured.length ? CAPTURE_MS : home ? HOME_MS : 0);
  const last: LudoLastMove = {
    kind: 'move', id, color, dice, burnt: false, passed: false, again, rollAt: state.last!.rollAt, at: start, landAt, until: landAt + beatMs(again), token, from, path, captured,
  }; // prettier-ignore
  for (const victim of new Set(captured.map((each) => state.owners[each.color]))) at.event({ type: 'TOKEN_CAPTURED', id, victimId: victim });
  if (home) at.event({ type: 'TOKEN_FINISHED', id });
  const next: LudoMatch = { ...state, table, last, moved: last, turn: state.turn + 1, auto: state.auto && again };
  return played.finished ? finished(next, at) : wound(next, at);
}

const pick = ({ table }: LudoMatch, level: string, { chance }: At) => ludoBotPick(table, table.dice!, level, chance.below)!;

/** Their turn is no longer played for them either. */
const inPerson = (state: LudoMatch, who: string): LudoMatch => ({ ...present(state, who), auto: state.auto && onTurn(state) !== who });

/** Somebody has come back, maybe in their own turn. */
function returned(state: LudoMatch, who: string, at: At): LudoMatch {
  const back = inPerson(state, who);
  return onTurn(back) === who ? wound(back, at) : back;
}

const mayAct = (state: LudoMatch, who: string, { now }: At) =>
  state.phase === 'play' && onTurn(state) === who && now >= (state.last?.until ?? 0) - EARLY_MS;

/** The colours that people have picked; the others sit as far apart as they can. */
function seated(players: At['players']): (string | null)[] {
  const owners: (string | null)[] = LUDO_COLORS.map((color) => players.find(({ pick: picked }) => picked === color)?.id ?? null);
  for (const { id } of players) {
    if (owners.includes(id)) continue;
    const opposite = owners.findIndex((owner, color) => owner === null && owners[(color + 2) % 4] !== null);
    owners[opposite < 0 ? owners.indexOf(null) : opposite] = id;
  }
  return owners;
}

export const ludoRoom: LiveGame<{ state: LudoMatch; frames: typeof ludoFrames; settings: typeof ludoSettings }> = {
  players: [2, 4],
  settings: ludoSettings,
  frames: ludoFrames,
  replaces: true,

  start(at) {
    const owners = seated(at.players);
    const table = newLudo(at.settings.mode, LUDO_COLORS.filter((color) => owners[color] !== null));
    table.turn = at.chance.below(table.colors.length);
    const { timeLimitMs } = ludoMode(table.mode);
    at.event({ type: 'GAME_START' });
    const state: LudoMatch = {
      phase: 'play', turn: 1, due: null, table, owners, quit: [], missed: {}, auto: false, timed: false, last: null, moved: null,
      clock: timeLimitMs ? { left: timeLimitMs, at: at.now } : null,
    }; // prettier-ignore
    return wound(state, at);
  },

  act: {
    roll: (state, { who }, at) => (mayAct(state, who, at) && state.table.dice === null ? roll(inPerson(state, who), at) : state),
    move: (state, { who, token }, at) => (mayAct(state, who, at) && state.table.dice !== null ? move(inPerson(state, who), token, at) : state),
    sync: (state, { who }, at) => (state.phase === 'play' && state.quit.includes(who) ? returned(state, who, at) : state),
  },

  tick(state, at) {
    // A timer may strike a moment early.
    const now = Math.max(at.now, state.due!);
    if (state.clock && state.clock.left <= Math.min(LONGEST_BEAT_MS, now - state.clock.at)) return finished({ ...state, clock: { left: 0, at: now } }, at);
    const id = onTurn(state);
    const next = state.timed ? { ...passedOver(state, id, at.event), auto: true } : state;
    return next.table.dice === null ? roll(next, at) : move(next, pick(next, isPlayedFor(state, id, at.players) ? at.settings.level : 'normal', at), at);
  },

  join(state, who, at) {
    return state.owners.includes(who) ? returned(state, who, at) : at.refuse('This game has begun. You are in the next one.');
  },
  leave(state, who, at) {
    if (state.quit.includes(who) || !state.owners.includes(who)) return state;
    const left = replaced(state, who, at.event);
    return onTurn(left) === who ? wound(left, at) : left;
  },

  view({ phase, table, owners, quit, last, moved, timed, due, clock }) {
    const legal = table.dice === null ? [] : ludoLegal(table, ludoTurnColor(table), table.dice);
    return { table, owners, quit, last, moved, legal, deadline: timed ? due : null, gameEndsAt: clock && clock.at + clock.left, timeUpAt: phase === 'final' && clock?.left === 0 ? clock.at : null };
  },
  scores: scoresOf,

  /** For residents; the table's own bots keep its clock. */
  bot({ phase, players, quit, table, owners, last }, who, at) {
    if (phase !== 'play' || quit.includes(who) || at.now < (last?.until ?? 0)) return null;
    const state = table as LudoState;
    if (owners[ludoTurnColor(state)] !== who || players.find((player: { id: string }) => player.id === who)?.bot) return null;
    return state.dice === null ? { type: 'roll' } : { type: 'move', token: ludoBotPick(state, state.dice, at.settings.level, at.chance.below)! };
  },
};
