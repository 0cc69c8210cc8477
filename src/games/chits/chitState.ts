/*
 * Turns the raw answer for a chit room into a ChitState whose fields are all present, whatever the
 * server left out. toChitState is the entry; it hands the last round, the pairs game and the reel
 * to readers of their own, which run only if that part is a record. Missing parts become null,
 * while missing lists and maps become empty. One shape serves the five modes, so much of it stays
 * null or empty in any one of them.
 */
import { isRecord, list, num, objectOf, type Raw, str, strArray, strOrNull, text } from '@/core/records/readers';
import { type ChitMode, isChitMode } from './chitModes';

/**
 * Keyed by player id.
 */
type Points = Record<string, number>;

/**
 * The phases of all modes in one list. toChitState accepts no others, so a new phase of the server
 * has to be added here first.
 */
export const CHIT_PHASES = [
  'lobby', 'peek', 'guess', 'pass', 'slap', 'reveal', 'final', 'draw', 'steal', 'submit', 'spin', 'perform', 'spice',
] as const; // prettier-ignore
export type ChitPhase = (typeof CHIT_PHASES)[number];

export interface ChitPlayer {
  id: string;
  name: string;
  score: number;
  bot: boolean;
}

/** How the round just played went. */
export interface ChitRoundResult {
  /**
   * Points won or lost in this round alone, not the totals.
   */
  deltas: Points;
  roles: Record<string, string> | null;
  hands: Record<string, string[]> | null;
  /**
   * Null when there was nothing to judge, which is not the same as a wrong guess.
   */
  correct: boolean | null;
  guesser: string | null;
  /**
   * Also null when the one looked for left before anybody was accused.
   */
  target: string | null;
  slaps: string[];
  loser: string | null;
  caller: string | null;
  /**
   * A false slap doesn't end the round, so its caller can appear here and still be `caller`.
   */
  falseSlaps: string[];
}

export interface JodiDraw {
  by: string;
  left: string;
  right: string;
  match: boolean;
  points: number;
  streak: number;
  stealBy: string | null;
  /** The true partner of the left name. */
  partner: string | null;
}

export interface JodiState {
  leftCount: number;
  rightCount: number;
  total: number;
  matched: number;
  turns: number;
  maxTurns: number;
  drawer: string | null;
  streaks: Points;
  last: JodiDraw | null;
  /**
   * Set while others may steal. `right` is the wrong name just drawn and isn't among the options;
   * `tried` holds who has used up their one try.
   */
  steal: { drawer: string; left: string; right: string; options: string[]; tried: string[] } | null;
}

export interface ReelPrompt {
  kind: string;
  text: string;
}

export interface MayhemState {
  submitted: string[];
  mine: ReelPrompt | null;
  reelSize: number;
  turn: number;
  performer: string | null;
  current: ReelPrompt | null;
  voted: string[];
  myVote: number | null;
  spice: Points;
  /**
   * `avg` is the mean of `count` votes: 4 and 5 give 4.5 with a count of 2.
   */
  last: { performer: string; avg: number; points: number; count: number; prompt: ReelPrompt } | null;
  /** In the end: what was performed, for whoever wants to keep it. */
  played: string[];
  mvp: string | null;
}

/** A chit room as one player sees it: what they may not know isn't in it. */
export interface ChitState {
  code: string;
  mode: ChitMode;
  hostId: string;
  phase: ChitPhase;
  round: number;
  rounds: number;
  settings: { rounds: number; theme: string };
  endsAt: number;
  phaseAt: number;
  serverNow: number;
  seats: string[];
  players: ChitPlayer[];
  ready: string[];
  limits: { min: number; max: number };
  roomSize: number | null;
  roles: Record<string, string>;
  /**
   * The one seeker to show; with two tables `guessers` has one for each.
   */
  guesser: string | null;
  suspects: string[];
  /**
   * Null for somebody who hasn't been dealt in, such as a player who came back in the middle of a
   * round.
   */
  hand: string[] | null;
  /** How many have one: whoever came later waits for the next round. */
  dealt: number;
  picked: string[];
  /** The own chit that goes on, for a phone that comes back. */
  myPick: number | null;
  slaps: string[];
  caller: string | null;
  /** Who has slapped for nothing in this round. */
  falseSlaps: string[];
  passes: number;
  last: ChitRoundResult | null;
  tables: string[][];
  myTable: number;
  guessers: string[];
  /**
   * Indexes into `tables` of those that are done with guessing.
   */
  locked: number[];
  /** Whom my table looks for has left. */
  fled: boolean;
  jodi: JodiState | null;
  mayhem: MayhemState | null;
}

/**
 * Reads a record value by value and keeps its keys; anything else becomes an empty map, so callers
 * can look up without a null check.
 */
const mapOf = <Value>(value: unknown, read: (item: unknown) => Value): Record<string, Value> =>
  isRecord(value) ? Object.fromEntries(Object.entries(value).map(([key, item]) => [key, read(item)])) : {};
const points = (value: unknown): Points => mapOf(value, (item) => num(item));
/**
 * Keeps 0 apart from null: a pick of 0 is the first chit, null is no pick yet.
 */
const numberOrNull = (value: unknown) => (typeof value === 'number' ? value : null);
/**
 * Lets the readers below take a record for granted, since they are never called with anything
 * else.
 */
const orNull = <Value>(value: unknown, read: (raw: Raw) => Value) => (isRecord(value) ? read(value) : null);

const toLast = (raw: Raw): ChitRoundResult => ({
  deltas: points(raw.deltas),
  roles: orNull(raw.roles, (roles) => mapOf(roles, (role) => str(role))),
  hands: orNull(raw.hands, (hands) => mapOf(hands, strArray)),
  correct: typeof raw.correct === 'boolean' ? raw.correct : null,
  guesser: strOrNull(raw.guesser),
  target: strOrNull(raw.target),
  slaps: strArray(raw.slaps),
  loser: strOrNull(raw.loser),
  caller: strOrNull(raw.caller),
  falseSlaps: strArray(raw.falseSlaps),
});

/**
 * `match` is true only for a literal true, so a missing flag counts as a miss.
 */
const toJodi = (raw: Raw): JodiState => ({
  leftCount: num(raw.leftCount),
  rightCount: num(raw.rightCount),
  total: num(raw.total),
  matched: num(raw.matched),
  turns: num(raw.turns),
  maxTurns: num(raw.maxTurns),
  drawer: strOrNull(raw.drawer),
  streaks: points(raw.streaks),
  last: orNull(raw.last, (last) => ({
    by: str(last.by),
    left: str(last.left),
    right: str(last.right),
    match: last.match === true,
    points: num(last.points),
    streak: num(last.streak),
    stealBy: strOrNull(last.stealBy),
    partner: strOrNull(last.partner),
  })),
  steal: orNull(raw.steal, (steal) => ({
    drawer: str(steal.drawer),
    left: str(steal.left),
    right: str(steal.right),
    options: strArray(steal.options),
    tried: strArray(steal.tried),
  })),
});

/**
 * Takes any value, because the prompt inside `last` comes here unchecked. Without a kind it is a
 * roast, the same fallback as in promptMeta.
 */
const toPrompt = (value: unknown): ReelPrompt => ({ kind: str(objectOf(value).kind, 'roast'), text: text(objectOf(value).text) });

/**
 * A missing turn reads as -1, which can't be mistaken for a turn 0.
 */
const toMayhem = (raw: Raw): MayhemState => ({
  submitted: strArray(raw.submitted),
  mine: orNull(raw.mine, toPrompt),
  reelSize: num(raw.reelSize),
  turn: num(raw.turn, -1),
  performer: strOrNull(raw.performer),
  current: orNull(raw.current, toPrompt),
  voted: strArray(raw.voted),
  myVote: numberOrNull(raw.myVote),
  spice: points(raw.spice),
  played: strArray(raw.played),
  last: orNull(raw.last, (last) => ({
    performer: str(last.performer),
    avg: num(last.avg),
    points: num(last.points),
    count: num(last.count),
    prompt: toPrompt(last.prompt),
  })),
  mvp: strOrNull(raw.mvp),
});

/**
 * Never rejects an answer: an unknown mode is read as 'kqtp' and an unknown phase as 'lobby'.
 * Limits may come nested or flat: without `limits.min` it takes `minPlayers`, and without either
 * 3. If the server's time is missing, the phone's own clock stands in. In `locked` only real
 * numbers survive, so [0, '1', 2] becomes [0, 2].
 */
export function toChitState(value: unknown): ChitState {
  const raw = objectOf(value);
  const settings = objectOf(raw.settings);
  const limits = objectOf(raw.limits);
  return {
    code: str(raw.code),
    mode: isChitMode(raw.mode) ? raw.mode : 'kqtp',
    hostId: str(raw.hostId),
    phase: CHIT_PHASES.find((phase) => phase === raw.phase) ?? 'lobby',
    round: num(raw.round),
    rounds: num(raw.rounds, 5),
    settings: { rounds: num(settings.rounds, 5), theme: str(settings.theme, 'movies') },
    endsAt: num(raw.endsAt),
    phaseAt: num(raw.phaseAt),
    serverNow: num(raw.serverNow, Date.now()),
    seats: strArray(raw.seats),
    players: list(raw.players, (player) => ({
      id: str(player.id),
      name: str(player.name, 'roaster'),
      score: num(player.score),
      bot: player.bot === true,
    })),
    ready: strArray(raw.ready),
    limits: { min: num(limits.min ?? raw.minPlayers, 3), max: num(limits.max ?? raw.maxPlayers, 8) },
    roomSize: numberOrNull(raw.roomSize),
    roles: mapOf(raw.roles, (role) => str(role)),
    guesser: strOrNull(raw.guesser),
    suspects: strArray(raw.suspects),
    hand: Array.isArray(raw.hand) ? strArray(raw.hand) : null,
    dealt: num(raw.dealt),
    picked: strArray(raw.picked),
    myPick: numberOrNull(raw.myPick),
    slaps: strArray(raw.slaps),
    caller: strOrNull(raw.caller),
    falseSlaps: strArray(raw.falseSlaps),
    passes: num(raw.passes),
    last: orNull(raw.last, toLast),
    tables: Array.isArray(raw.tables) ? raw.tables.map(strArray) : [],
    myTable: num(raw.myTable),
    guessers: strArray(raw.guessers),
    locked: Array.isArray(raw.locked) ? raw.locked.filter((table) => typeof table === 'number') : [],
    fled: raw.fled === true,
    jodi: orNull(raw.jodi, toJodi),
    mayhem: orNull(raw.mayhem, toMayhem),
  };
}
