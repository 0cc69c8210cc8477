/*
 * Runs a room in which players call the outcome of the next ball and score for right calls. A
 * match goes round through its phases: open takes calls, locked waits for the ball, shown holds
 * the result, and goOn then opens another ball or ends in final. In live mode tick drives the
 * round and bowl draws each outcome; in umpire mode the host's lock and ball frames do, though a
 * due time still closes the calls and clears the result. Handlers build a new state instead of
 * changing the one they get, and a frame that doesn't fit the phase or mode returns that same
 * state.
 */
import { rng, textSeed } from '@/core/chance';
import { flag, line, maybe, oneOf, type Values } from '../rooms/fields';
import type { LiveGame, Match, Table } from '../rooms/LiveGame';
import { masked } from '../rooms/masked';
import { allIn } from '../rooms/matchScores';
import { type Outcome, OUTCOMES, OVERS, POINTS, XP_BY_RANK } from './cricketView';
import { bowl, MATCHES } from './invented';

interface Caller {
  points: number;
  streak: number;
  correct: number;
}

interface CricketMatch extends Match {
  /** Calls are taken; the ball is on its way; its result is on show. */
  phase: 'open' | 'locked' | 'shown' | 'final';
  /**
   * Goes up with each ball opened, so extras and voided balls count here too.
   */
  ball: number;
  /**
   * Balls that count towards an over: extras and voided ones are left out. Overs, power and the
   * end of the match all go by this number, not by ball.
   */
  legal: number;
  runs: number;
  wickets: number;
  picks: Record<string, Outcome>;
  callers: Record<string, Caller>;
  /**
   * One entry per settled ball. A null outcome is a voided ball, and correct holds the ids of
   * those who called it right.
   */
  history: { n: number; outcome: Outcome | null; correct: string[]; by: string }[];
  power: boolean;
  powerLeft: number;
  endReason: string | null;
}

const settings = {
  mode: oneOf('umpire', 'live'),
  title: maybe(line(60)),
  matchId: maybe(oneOf(...MATCHES.map(({ id }) => id))),
  overs: oneOf(2, ...OVERS.filter((overs) => overs !== 2)),
  multiplier: flag,
};
/**
 * The outcome of a ball may be missing: that is how an umpire voids it.
 */
const frames = { call: { outcome: oneOf(...OUTCOMES) }, lock: {}, ball: { outcome: maybe(oneOf(...OUTCOMES)) }, power: {} };

type At = Table<Values<typeof settings>>;

const CALL_MS = 13_000;
const BOWL_MS = 4500;
const SHOWN_MS = 4000;
const WICKETS = 10;
const POWER = 2;
/**
 * Shared by all newcomers, so it must not be changed in place; settle writes a fresh object for
 * each caller.
 */
const NEW: Caller = { points: 0, streak: 0, correct: 0 };

/**
 * Falls back to the first match when no id was chosen.
 */
const followed = ({ matchId }: At['settings']) => MATCHES.find(({ id }) => id === matchId) ?? MATCHES[0];
const titleOf = (chosen: At['settings']) => (chosen.mode === 'live' ? followed(chosen).name : masked(chosen.title ?? 'Match'));
/** Nobody judges their own call: an umpire makes none. */
const mayCall = ({ settings: { mode }, hostId }: Pick<At, 'settings' | 'hostId'>, who: string) => mode === 'live' || who !== hostId;

/** What a right call of this ball is worth to somebody: more in a power over, and after three or five right ones. */
const multOf = ({ power, callers }: CricketMatch, who: string, { multiplier }: At['settings']) => {
  // The streak is the one before this ball, so the fourth right call in a row is the first to earn
  // 1.5 and the sixth the first to earn 2.
  const { streak } = callers[who] ?? NEW;
  return (power ? POWER : 1) * (multiplier ? (streak >= 5 ? 2 : streak >= 3 ? 1.5 : 1) : 1);
};

/**
 * Old calls must be dropped here, or they would count for the new ball as well.
 */
const open = (state: CricketMatch, { now }: At): CricketMatch => ({ ...state, phase: 'open', turn: state.turn + 1, ball: state.ball + 1, picks: {}, due: now + CALL_MS });
/**
 * An umpire takes as long as the real ball does, so that mode has no due time while locked.
 */
const lock = (state: CricketMatch, { now, settings: { mode } }: At): CricketMatch => ({ ...state, phase: 'locked', due: mode === 'live' ? now + BOWL_MS : null });

/**
 * Scores the calls against the outcome and puts the result on show. With a null outcome nobody
 * gains, streaks stay as they are and the ball isn't legal, but it still enters the history and is
 * shown like any other.
 */
function settle(state: CricketMatch, outcome: Outcome | null, at: At): CricketMatch {
  const { settings: chosen, players, hostId, now } = at;
  const gained: Record<string, number> = {};
  // A shallow copy is enough, as entries are replaced below and not altered.
  const callers = { ...state.callers };
  const correct: string[] = [];
  // Whoever became the umpire with a call on the table doesn't judge it.
  const picks = Object.entries(state.picks).filter(([id]) => mayCall(at, id));
  // Only those who called are visited: whoever sat this ball out keeps their streak, while a wrong
  // call sets it to 0.
  for (const [id, pick] of outcome ? picks : []) {
    const before = callers[id] ?? NEW;
    const isRight = pick === outcome;
    // Rounding matters for the 1.5 bonus: a right 'extra' gives 5 × 1.5 = 7.5, so 8. In a power
    // over a right '4' with a streak of 3 gives 4 × 2 × 1.5 = 12.
    gained[id] = isRight ? Math.round(POINTS[pick] * multOf(state, id, chosen)) : 0;
    if (isRight) correct.push(id);
    callers[id] = { points: before.points + gained[id], streak: isRight ? before.streak + 1 : 0, correct: before.correct + Number(isRight) };
  }
  at.tell({ type: 'result', outcome, gained, power: state.power });
  const isLegal = outcome !== null && outcome !== 'extra';
  const legal = state.legal + Number(isLegal);
  const by = chosen.mode === 'live' ? 'feed' : (players.find(({ id }) => id === hostId)?.name ?? 'umpire');
  // Number('4') adds 4 runs, while 'dot' and 'wicket' become NaN and so 0; an extra adds one.
  // Power ends with the sixth legal ball of its over. The isLegal test keeps it on when an extra
  // opens the over: legal is then still 6, say, and 6 % 6 is 0 as well.
  return {
    ...state,
    phase: 'shown',
    due: now + SHOWN_MS,
    callers,
    legal,
    runs: state.runs + (outcome === 'extra' ? 1 : Number(outcome) || 0),
    wickets: state.wickets + Number(outcome === 'wicket'),
    history: [...state.history, { n: state.ball, outcome, correct, by }],
    power: state.power && !(isLegal && legal % 6 === 0),
  };
}

/**
 * Spends one power over, or returns the state untouched when power is on already or none is left.
 * Callers rely on this and may ask repeatedly.
 */
function startPower(state: CricketMatch, { tell }: At): CricketMatch {
  if (state.power || state.powerLeft < 1) return state;
  tell({ type: 'power' });
  return { ...state, power: true, powerLeft: state.powerLeft - 1 };
}

/** Why no other ball comes after the one on show. */
const endOf = ({ wickets, legal }: CricketMatch, { overs }: At['settings']) => (wickets >= WICKETS ? 'All out!' : legal >= 6 * overs ? 'That was the last ball.' : null);

/**
 * Leads from a result on show to the next ball, or to the end of the match.
 */
function goOn(state: CricketMatch, at: At): CricketMatch {
  const { overs, mode } = at.settings;
  const endReason = endOf(state, at.settings);
  if (!endReason) {
    // Without an umpire the last over is the one that counts double.
    const isLast = mode === 'live' && overs > 1 && state.legal === 6 * (overs - 1);
    // An extra at the start of the last over leaves legal where it was, so isLast holds again for
    // the next ball; startPower then changes nothing.
    return open(isLast ? startPower(state, at) : state, at);
  }
  // Those who left are taken out before the awards are cut to the first three, so they use up no
  // place.
  const here = scores(state).filter(({ id }) => at.players.some((player) => player.id === id));
  at.tell({ type: 'ended', awards: here.slice(0, XP_BY_RANK.length).map(({ id }) => ({ id })), reason: endReason });
  return { ...state, phase: 'final', due: null, endReason };
}

export const cricketRoom: LiveGame<{ state: CricketMatch; frames: typeof frames; settings: typeof settings }> = {
  players: [2, 50],
  settings,
  frames,
  hostOnly: ['lock', 'ball', 'power'],

  // Builds a state that looks like a result just shown, with every count at zero, and lets goOn
  // open ball 1 by the same path as all later ones.
  start(at) {
    const callers = Object.fromEntries(at.players.filter(({ id }) => mayCall(at, id)).map(({ id }) => [id, NEW]));
    // Gives 4 power overs in a match of 20, and 1 in matches of 1, 2 or 5.
    const powerLeft = Math.max(1, Math.floor(at.settings.overs / 5));
    return goOn({ phase: 'shown', turn: 0, due: null, ball: 0, legal: 0, runs: 0, wickets: 0, picks: {}, callers, history: [], power: false, powerLeft, endReason: null }, at);
  },

  act: {
    // Another outcome replaces the earlier call as long as the ball is open; the same one again
    // changes nothing.
    call(state, { who, outcome }, at) {
      if (state.phase !== 'open' || !mayCall(at, who) || state.picks[who] === outcome) return state;
      // Somebody without an entry gets one with their first call.
      const picked = { ...state, picks: { ...state.picks, [who]: outcome }, callers: { ...state.callers, [who]: state.callers[who] ?? NEW } };
      const callers = at.players.filter(({ id }) => mayCall(at, id));
      // With many watching a last change of mind costs nobody time; two or three needn't wait.
      return at.settings.mode === 'live' && allIn(callers, Object.keys(picked.picks)) ? lock(picked, at) : picked;
    },
    lock: (state, _, at) => (state.phase === 'open' && at.settings.mode === 'umpire' ? lock(state, at) : state),
    // A result is taken only after the lock, so no call can be made once the outcome is known.
    ball: (state, { outcome }, at) => (state.phase === 'locked' && at.settings.mode === 'umpire' ? settle(state, outcome, at) : state),
    // Power can be started only before the first legal ball of an over, and not while a ball is on
    // its way. Started while calls are open, it counts for those already made, since settle reads
    // it at the end.
    power: (state, _, at) => (at.settings.mode === 'umpire' && state.legal % 6 === 0 && state.phase !== 'locked' && !endOf(state, at.settings) ? startPower(state, at) : state),
  },

  // Takes the step that follows each phase. It expects a due time to have passed: run on an
  // umpire's locked ball, it would draw an outcome in the umpire's place.
  tick(state, at) {
    if (state.phase === 'open') return lock(state, at);
    return state.phase === 'locked' ? settle(state, bowl(at.chance), at) : goOn(state, at);
  },

  // Whoever comes back finds their points and streak again.
  join: (state, who) => ({ ...state, callers: { ...state.callers, [who]: state.callers[who] ?? NEW } }),

  // Builds what one player may see. The calls of others go out only as a count, so nobody can copy
  // them while the ball is open.
  view(state, who, at) {
    const { phase, due, ball, legal, runs, wickets, picks, callers, history, power, powerLeft, endReason } = state;
    const { settings: chosen, players, hostId } = at;
    const named = players.map(({ id, name }) => ({ id, name }));
    const umpire = named.find(({ id }) => id === hostId);
    // A ball on its way and one on show are both 'locked' here; only the latter has an opensAt
    // above 0. Overs are written the cricket way: 15 legal balls give 2.3, two overs and three
    // balls.
    return {
      status: phase === 'open' ? 'open' : phase === 'final' ? 'ended' : 'locked',
      round: ball,
      lockAt: phase === 'open' ? (due ?? 0) : 0,
      opensAt: phase === 'shown' ? (due ?? 0) : 0,
      legalBalls: legal,
      pickCount: Object.keys(picks).length,
      myPick: picks[who] ?? null,
      leaderboard: scores(state).flatMap(({ id }) => {
        // The state keeps the points of those who left, but the board lists only players still in
        // the room.
        const player = named.find((each) => each.id === id);
        return player ? [{ ...player, ...callers[id] }] : [];
      }),
      history: history.slice(-12),
      score: { r: runs, w: wickets, o: Math.floor(legal / 6) + (legal % 6) / 10, inning: chosen.mode === 'live' ? followed(chosen).teams[0] : '' },
      liveStatus: chosen.mode === 'live' ? `${followed(chosen).teams[0]} bat · an invented match` : '',
      endReason: endReason ?? (phase === 'shown' ? endOf(state, chosen) : null),
      umpire: chosen.mode === 'umpire' ? umpire : null,
      power,
      powerLeft,
      powerMult: POWER,
      myMult: multOf(state, who, chosen),
      spectating: !players.some(({ id }) => id === who),
    };
  },

  scores,
  lobby: (chosen) => ({ title: titleOf(chosen), mode: chosen.mode, overs: chosen.overs, multiplier: chosen.multiplier }),

  bot({ status, myPick, mode, hostId, round, opensAt }, who, { chance }) {
    // As umpire a bot locks open calls, then bowls; while a result is on show it waits.
    if (mode === 'umpire' && who === hostId) return status === 'locked' && !opensAt ? { type: 'ball', outcome: bowl(chance) } : status === 'open' ? { type: 'lock' } : null;
    if (status !== 'open' || myPick !== null) return null;
    // The seed is made of the id and the ball, so a bot asked twice about one ball gives the same
    // call.
    return { type: 'call', outcome: bowl({ next: rng(textSeed(`${who}${round}`)) }) };
  },
};

/**
 * Equal points are ordered by the number of right calls.
 */
function scores({ callers }: Pick<CricketMatch, 'callers'>) {
  return Object.entries(callers)
    .sort(([, a], [, b]) => b.points - a.points || b.correct - a.correct)
    .map(([id, { points }]) => ({ id, score: points }));
}
