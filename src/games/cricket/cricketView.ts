/*
 * Holds the outcomes, points and match lengths that the room's logic and its screens share, and
 * turns raw answers into typed matches and rooms. The readers settle types and fallbacks once, so
 * the screens can use the fields without checking them again. CricketMatch and CricketRoom are
 * derived from what the readers return and follow any change made there.
 */
import { isRecord, list, num, objectOf, type Raw, str, strArray, texts } from '@/core/records/readers';

/**
 * The order is also that of the buttons on the table, in rows of four.
 */
export const OUTCOMES = ['dot', '1', '2', '3', '4', '6', 'wicket', 'extra'] as const;
export type Outcome = (typeof OUTCOMES)[number];
export const OUTCOME_LABEL: Record<Outcome, string> = { dot: 'Dot', 1: '1', 2: '2', 3: '3', 4: 'FOUR', 6: 'SIX', wicket: 'Wicket', extra: 'Wide/NB' };
/** For a right call. */
export const POINTS: Record<Outcome, number> = { dot: 1, 1: 1, 2: 3, 3: 3, 4: 4, 6: 6, wicket: 8, extra: 5 };
/**
 * Place by place from the first; the length also sets how many players get an award.
 */
export const XP_BY_RANK = [40, 25, 15] as const;
export const OVERS = [1, 2, 5, 20] as const;

/**
 * The comparison is strict: '4' is an outcome, the number 4 is not.
 */
export const isOutcome = (value: unknown): value is Outcome => OUTCOMES.some((outcome) => outcome === value);
const outcomeOf = (value: unknown) => (isOutcome(value) ? value : null);

export interface CricketScore {
  r: number;
  w: number;
  /**
   * Overs and balls, not a decimal: 2.3 is two overs and three balls, so don't calculate with it.
   */
  o: number;
  inning: string;
}

const toScore = (value: unknown): CricketScore | null => (isRecord(value) ? { r: num(value.r), w: num(value.w), o: num(value.o), inning: str(value.inning) } : null);
/**
 * Gives '45/2 (5.3 ov)' for 45 runs, 2 wickets and 33 legal balls, and an empty text without a
 * score.
 */
export const fmtScore = (score: CricketScore | null): string => (score ? `${score.r}/${score.w} (${score.o} ov)` : '');

export const toCricketMatch = ({ id, name, teams, status, matchType, started, score }: Raw) => ({
  id: str(id),
  name: str(name, 'Match'),
  teams: texts(teams),
  status: str(status),
  matchType: str(matchType),
  started: started === true,
  score: toScore(score),
});
export type CricketMatch = ReturnType<typeof toCricketMatch>;

/** A room in which everybody calls the next ball. */
export function toCricketRoom(value: unknown) {
  const raw = objectOf(value);
  const { umpire } = raw;
  // An unknown mode reads as 'umpire' and an unknown status as 'open'. Skew is 0 when the answer
  // carries no clock; with a server at 10,000 and a phone at 9,400 it is 600, to be added to the
  // phone's time.
  return {
    code: str(raw.code),
    title: str(raw.title, 'Match'),
    mode: raw.mode === 'live' ? ('live' as const) : ('umpire' as const),
    hostId: str(raw.hostId),
    status: raw.status === 'locked' || raw.status === 'ended' ? (raw.status as 'locked' | 'ended') : ('open' as const),
    /** The ball that is called. */
    round: num(raw.round, 1),
    /** Times are the server's. */
    lockAt: num(raw.lockAt),
    /** The server's clock less the phone's. */
    skew: raw.serverNow ? num(raw.serverNow) - Date.now() : 0,
    overs: num(raw.overs, 1),
    legalBalls: num(raw.legalBalls),
    pickCount: num(raw.pickCount),
    myPick: outcomeOf(raw.myPick),
    leaderboard: list(raw.leaderboard, ({ id, name, points, streak, correct }) => ({
      id: str(id),
      name: str(name, 'roaster'),
      points: num(points),
      streak: num(streak),
      correct: num(correct),
    })),
    history: list(raw.history, ({ n, outcome, correct, by }) => ({ n: num(n), outcome: outcomeOf(outcome), correct: strArray(correct), by: str(by) })),
    score: toScore(raw.score),
    liveStatus: str(raw.liveStatus),
    endReason: typeof raw.endReason === 'string' ? raw.endReason : null,
    umpire: isRecord(umpire) ? { id: str(umpire.id), name: str(umpire.name, 'umpire') } : null,
    multiplier: raw.multiplier === true,
    power: raw.power === true,
    powerLeft: num(raw.powerLeft),
    powerMult: num(raw.powerMult, 2),
    myMult: num(raw.myMult, 1),
    spectators: num(raw.spectators),
    spectating: raw.spectating === true,
    opensAt: num(raw.opensAt),
    xp: raw.xp !== false,
  };
}
export type CricketRoom = ReturnType<typeof toCricketRoom>;
