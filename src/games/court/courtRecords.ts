/*
 * Turns the raw state of a court into a CourtRoom with typed fields. toCourtRoom is the way in: it
 * reads the plain fields itself and hands nested records and lists to the small converters above
 * it. An unknown word for a phase, verdict, reason or kind gives way to a default rather than an
 * error, and the result doesn't show that this happened.
 */
import { isRecord, list, num, objectOf, type Raw, str, strOrNull, texts } from '@/core/records/readers';
import type { CourtCard } from './courtDecks';
import { COURT_PHASE_SECS, type CourtPhase, type CourtRole, type CourtRoles, type CourtVerdictWord, type CourtVote } from './courtRules';

export interface CourtPlay {
  by: string;
  kind: 'evidence' | 'excuse';
  cardId: string;
  at: number;
}

export interface CourtPlayer {
  id: string;
  name: string;
  emoji: string;
  /** Otherwise they watch. */
  seat: boolean;
  okToTry: boolean;
  away: boolean;
  /**
   * Runs on from trial to trial, while the points of a ruling are those of one trial.
   */
  score: number;
}

export interface CourtHistoryEntry {
  caseText: string;
  accusedName: string;
  verdict: CourtVerdictWord;
  reason: string;
  at: number;
}

export interface CourtRuling {
  verdict: CourtVerdictWord;
  reason: 'vote' | 'coward';
  punishedId: string;
  punishment: CourtCard | null;
  skipped: boolean;
  swaps: number;
  /**
   * Worked out by the room: what is left of COURT_MAX_SWAPS, or 0 after a coward's ruling, whose
   * punishment can't be swapped.
   */
  swapsLeft: number;
  points: Record<string, number>;
}

/** The court as one of its people sees it. */
export interface CourtRoom {
  code: string;
  channelId: string;
  hostId: string;
  phase: CourtPhase;
  /** By the server's clock; 0 without one. */
  phaseEndsAt: number;
  phaseSecs: number;
  serverNow: number;
  /** Counts the trials: with the phase it names one step. */
  trial: number;
  case: { id: string | null; text: string; crimeLevel: number; custom: boolean };
  /**
   * The room sends the same id here and in accused, from the summons on, so before any consent.
   */
  target: string | null;
  accused: string | null;
  /**
   * Also holds whoever didn't answer in time or left while summoned. The judge can't accuse them
   * until the list is emptied.
   */
  declined: string[];
  roles: CourtRoles | null;
  myRole: CourtRole | null;
  myHand: string[];
  canVote: boolean;
  played: CourtPlay[];
  statement: string | null;
  votes: { count: number; guilty: number; notGuilty: number; meter: number; mine: CourtVote | null };
  verdict: CourtRuling | null;
  players: CourtPlayer[];
  history: CourtHistoryEntry[];
  notice: string | null;
  endedBy: string | null;
  maxSeats: number;
  minPlayers: number;
}

/**
 * Typed as unknown so that includes takes any raw value, while satisfies still has the compiler
 * check the words.
 */
const ROLES: readonly unknown[] = ['judge', 'accused', 'prosecutor', 'defender', 'jury'] satisfies CourtRole[];
/**
 * Anything but the exact word counts as not guilty, so a broken record convicts nobody.
 */
const word = (value: unknown): CourtVerdictWord => (value === 'guilty' ? 'guilty' : 'not_guilty');

const toRoles = ({ judge, accused, prosecutors, defenders, jury }: Raw): CourtRoles => ({
  judge: str(judge),
  accused: str(accused),
  prosecutors: texts(prosecutors),
  defenders: texts(defenders),
  jury: texts(jury),
});

/**
 * Points that aren't numbers are dropped one by one: { a: 2, b: '3' } becomes { a: 2 }. A reason
 * other than 'coward' counts as a vote.
 */
function toRuling({ verdict, reason, punishedId, punishment, skipped, swaps, swapsLeft, points }: Raw): CourtRuling {
  return {
    verdict: word(verdict),
    reason: reason === 'coward' ? 'coward' : 'vote',
    punishedId: str(punishedId),
    punishment: isRecord(punishment) ? { id: str(punishment.id), emoji: str(punishment.emoji, '⚖️'), text: str(punishment.text) } : null,
    skipped: skipped === true,
    swaps: num(swaps),
    swapsLeft: num(swapsLeft),
    points: Object.fromEntries(Object.entries(objectOf(points)).filter((entry): entry is [string, number] => typeof entry[1] === 'number')),
  };
}

const toPlay = ({ by, kind, cardId, at }: Raw): CourtPlay => ({ by: str(by), kind: kind === 'excuse' ? 'excuse' : 'evidence', cardId: str(cardId), at: num(at) });

/**
 * The flags lean different ways when missing: okToTry takes an explicit false to turn off, while
 * seat and away take an explicit true to turn on.
 */
const toPlayer = ({ id, name, emoji, seat, okToTry, away, score }: Raw): CourtPlayer => ({
  id: str(id),
  name: str(name, 'roaster'),
  emoji: str(emoji, '🔥'),
  seat: seat === true,
  okToTry: okToTry !== false,
  away: away === true,
  score: num(score),
});

const toEntry = ({ caseText, accusedName, verdict, reason, at }: Raw): CourtHistoryEntry => ({
  caseText: str(caseText),
  accusedName: str(accusedName),
  verdict: word(verdict),
  reason: str(reason),
  at: num(at),
});

export function toCourtRoom(state: Raw): CourtRoom {
  // The room sends null until a case is filed, yet CourtRoom wants a case at all times, so this
  // goes through objectOf. Roles and verdict may stay null.
  const filed = objectOf(state.case);
  const votes = objectOf(state.votes);
  // Kept only when it is an own key of COURT_PHASE_SECS, so an inherited name such as 'toString'
  // ends as 'lobby', like other unknown words.
  const phase = str(state.phase);
  return {
    code: str(state.code),
    channelId: str(state.channelId),
    hostId: str(state.hostId),
    phase: Object.hasOwn(COURT_PHASE_SECS, phase) ? (phase as CourtPhase) : 'lobby',
    phaseEndsAt: num(state.phaseEndsAt),
    phaseSecs: num(state.phaseSecs),
    serverNow: num(state.serverNow, Date.now()),
    trial: num(state.trial),
    case: { id: strOrNull(filed.id), text: str(filed.text), crimeLevel: num(filed.crimeLevel, 1), custom: filed.custom === true },
    target: strOrNull(state.target),
    accused: strOrNull(state.accused),
    declined: texts(state.declined),
    roles: isRecord(state.roles) ? toRoles(state.roles) : null,
    myRole: ROLES.includes(state.myRole) ? (state.myRole as CourtRole) : null,
    myHand: texts(state.myHand),
    canVote: state.canVote === true,
    played: list(state.played, toPlay),
    statement: strOrNull(state.statement),
    votes: {
      count: num(votes.count),
      guilty: num(votes.guilty),
      notGuilty: num(votes.notGuilty),
      meter: num(votes.meter),
      mine: isRecord(votes.mine) ? { guilty: votes.mine.guilty === true, meter: num(votes.mine.meter, 3) } : null,
    },
    verdict: isRecord(state.verdict) ? toRuling(state.verdict) : null,
    players: list(state.players, toPlayer),
    history: list(state.history, toEntry),
    notice: strOrNull(state.notice),
    endedBy: strOrNull(state.endedBy),
    maxSeats: num(state.maxSeats, 12),
    minPlayers: num(state.minPlayers, 3),
  };
}
