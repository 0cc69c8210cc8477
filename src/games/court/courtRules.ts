/*
 * Holds the rules of a trial as functions that keep no state between calls: the caller passes in
 * roles, votes, time and the source of chance. Seats are dealt first, and the resulting roles then
 * decide who may vote, who scores and who is punished. Votes are tallied into a verdict, which the
 * caller hands on to scoring and punishment. When a judge has to be replaced, one function names
 * the successor and another rebuilds the bench around them. Finished trials are summed up in the
 * leaderboard.
 */
import { shuffleWith } from '@/core/chance';
import { type CourtCard, type CourtCase, ROAST_COURT_CASES, ROAST_EVIDENCE, ROAST_EXCUSES, ROAST_PUNISHMENTS } from './courtDecks';

/** From 0 up to 1. */
export type Random = () => number;

/** In seconds; a phase of 0 has no clock. */
export const COURT_PHASE_SECS = { lobby: 0, filing: 30, consent: 20, evidence: 60, defense: 60, statement: 20, vote: 30, verdict: 30, done: 0 } as const;
export type CourtPhase = keyof typeof COURT_PHASE_SECS;
/**
 * The type check rejects a name that isn't a phase, while the literal names are kept.
 */
export const COURT_TRIAL_PHASES = ['evidence', 'defense', 'statement', 'vote', 'verdict'] as const satisfies readonly CourtPhase[];

export const COURT_GAME_ID = 'roast-court';
export const COURT_MIN_PLAYERS = 3;
export const COURT_MAX_SEATS = 12;
export const COURT_MAX_AUDIENCE = 50;
export const COURT_COWARD_GRACE_MS = 30_000;
export const COURT_CARDS_PER_HAND = 2;
export const COURT_MAX_SWAPS = 3;
export const COURT_THROWS = ['tomato', 'fire', 'skull'] as const;
export type CourtThrowKind = (typeof COURT_THROWS)[number];
export const COURT_THROW_EMOJI: Record<CourtThrowKind, string> = { tomato: '🍅', fire: '🔥', skull: '💀' };
export const COURT_SCORE = { juryMajority: 10, prosecutorWin: 50, defenderWin: 50, judgeOnTime: 20 } as const;
/**
 * Found by `findPunishment`, but not added to the deck that `suggestPunishment` draws from.
 */
export const COWARD_PUNISHMENT: CourtCard = {
  id: 'coward',
  emoji: '🐔',
  text: "Coward's punishment: post a chicken emoji and a one-line apology in the channel",
};
/** The first one that matches is reported. */
export const COURT_PROTECTED_TERMS = [
  'caste', 'religion', 'religious', 'hindu', 'muslim', 'christian', 'sikh', 'dalit', 'skin colour', 'skin color', 'dark skin', 'fair skin',
  'fat', 'obese', 'ugly', 'disabled', 'disability', 'gay', 'lesbian', 'trans', 'gender', 'racist', 'short guy', 'bald',
] as const; // prettier-ignore

export type CourtRole = 'judge' | 'accused' | 'prosecutor' | 'defender' | 'jury';

/**
 * The order of `prosecutors` matters: the first one takes the punishment after an acquittal.
 */
export interface CourtRoles {
  judge: string;
  accused: string;
  prosecutors: string[];
  defenders: string[];
  jury: string[];
}

export interface CourtVote {
  guilty: boolean;
  /** How hard the roast should be, 1 to 5. */
  meter: number;
}

export type CourtVerdictWord = 'guilty' | 'not_guilty';

/**
 * Verdict and reason are plain strings here; the leaderboard compares them only with 'guilty' and
 * 'vote'.
 */
export interface CourtTrialRecord {
  verdict: string;
  reason: string;
  accusedId: string;
  prosecutorIds: readonly string[];
  defenderIds: readonly string[];
  judgeId: string;
}

/**
 * The key order of `COURT_PHASE_SECS` is the order of play, so moving a key there changes the
 * game.
 */
const ORDER = Object.keys(COURT_PHASE_SECS) as CourtPhase[];

export const nextCourtPhase = (phase: string): CourtPhase => {
  const at = ORDER.indexOf(phase as CourtPhase);
  // Without the check, an unknown phase at -1 would lead to the lobby; instead it ends the game,
  // as does the last phase.
  return (at < 0 ? undefined : ORDER[at + 1]) ?? 'done';
};
export const isTrialPhase = (phase: string): boolean => (COURT_TRIAL_PHASES as readonly string[]).includes(phase);
export const canGavel = isTrialPhase;
export const isCourtThrow = (value: unknown): value is CourtThrowKind => (COURT_THROWS as readonly unknown[]).includes(value);

/**
 * With 4 items and 0.6 the index is 2. A source that returns exactly 1 would run past the end and
 * gets the first item; an empty list gives undefined.
 */
const pick = <Item>(items: readonly Item[], random: Random): Item | undefined => items[Math.floor(random() * items.length)] ?? items[0];

/** Null when there is nobody to accuse anybody. */
export function assignCourtRoles(players: readonly string[], judge: string, accused: string, random: Random): CourtRoles | null {
  if (judge === accused || !players.includes(judge) || !players.includes(accused)) return null;
  // A repeated id would otherwise be dealt two seats.
  const others = [...new Set(players)].filter((id) => id !== judge && id !== accused);
  if (!others.length) return null;
  const heads = others.length + 2;
  // Seven people leave five to deal: two prosecutors, two defenders and one juror. Six leave four:
  // one, one and two jurors.
  const bench = heads >= 7 ? 2 : 1;
  const dealt = shuffleWith(others, random);
  // With three people the only one left prosecutes, and the accused speaks for themselves.
  const defenders = heads === 3 ? 0 : bench;
  return { judge, accused, prosecutors: dealt.slice(0, bench), defenders: dealt.slice(bench, bench + defenders), jury: dealt.slice(bench + defenders) };
}

/**
 * Null means a spectator, but also that no roles are dealt yet.
 */
export function roleOf(roles: CourtRoles | null, id: string): CourtRole | null {
  if (!roles) return null;
  if (roles.judge === id) return 'judge';
  if (roles.accused === id) return 'accused';
  if (roles.prosecutors.includes(id)) return 'prosecutor';
  if (roles.defenders.includes(id)) return 'defender';
  return roles.jury.includes(id) ? 'jury' : null;
}

/** A jury of one would decide alone. */
export const judgeVotes = ({ jury }: CourtRoles): boolean => jury.length < 2;

export function canVote(roles: CourtRoles | null, id: string, audienceVotes: boolean): boolean {
  const role = roleOf(roles, id);
  // A role that isn't null implies that roles exist, which is why the assertion holds. Before the
  // deal everybody counts as audience.
  return role === null ? audienceVotes : role === 'jury' || (role === 'judge' && judgeVotes(roles!));
}

export const defenseTeam = ({ defenders, accused }: CourtRoles): string[] => (defenders.length ? defenders : [accused]);

export const clampMeter = (value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) ? Math.min(5, Math.max(1, Math.round(value))) : 3;

export type CourtVotes = Readonly<Record<string, CourtVote>>;

/**
 * Without votes the meter is 0, which lies outside the 1 to 5 of a real vote. Meters 4, 5 and 5
 * give 14 / 3, shown as 4.7.
 */
export function tallyCourt(votes: CourtVotes) {
  const all = Object.values(votes);
  const guilty = all.filter((vote) => vote.guilty).length;
  const sum = all.reduce((total, { meter }) => total + clampMeter(meter), 0);
  const verdict: CourtVerdictWord = guilty > all.length - guilty ? 'guilty' : 'not_guilty';
  return { guilty, notGuilty: all.length - guilty, total: all.length, meter: all.length ? Math.round((sum / all.length) * 10) / 10 : 0, verdict };
}

/**
 * The verdict is the caller's and isn't recounted from the votes. Points add up per person: a
 * judge who votes with the verdict and is on time gets 10 + 20 = 30.
 */
export function scoreCourt(roles: CourtRoles, votes: CourtVotes, verdict: CourtVerdictWord, onTime: boolean): Record<string, number> {
  const isGuilty = verdict === 'guilty';
  const points: Record<string, number> = {};
  const add = (id: string, more: number) => (points[id] = (points[id] ?? 0) + more);
  for (const [id, vote] of Object.entries(votes)) if (vote.guilty === isGuilty) add(id, COURT_SCORE.juryMajority);
  if (isGuilty) roles.prosecutors.forEach((id) => add(id, COURT_SCORE.prosecutorWin));
  else defenseTeam(roles).forEach((id) => add(id, COURT_SCORE.defenderWin));
  if (onTime) add(roles.judge, COURT_SCORE.judgeOnTime);
  return points;
}

/**
 * Any word but 'guilty' counts as an acquittal. The accused is the fallback when no prosecutor is
 * left.
 */
export const punishedFor = ({ accused, prosecutors }: CourtRoles, verdict: string): string =>
  verdict === 'guilty' ? accused : (prosecutors[0] ?? accused);

/** Whoever runs from their trial is guilty. */
export const isCoward = (phase: string, isHere: boolean, leftAt: number | null | undefined, now: number, grace = COURT_COWARD_GRACE_MS): boolean =>
  !isHere && typeof leftAt === 'number' && isTrialPhase(phase) && phase !== 'verdict' && now - leftAt >= grace;

/**
 * Prosecutors come before jurors and defenders, and presence outranks that order. Null means that
 * nobody but the judge and the accused has a seat.
 */
export function pickNewJudge({ judge, accused, prosecutors, jury, defenders }: CourtRoles, isHere: (id: string) => boolean): string | null {
  const able = [...prosecutors, ...jury, ...defenders].filter((id) => id !== judge && id !== accused);
  return able.find(isHere) ?? able[0] ?? null;
}

export function promoteJudge(roles: CourtRoles, judge: string): CourtRoles {
  // Filtering makes new arrays, so the push and shift below leave the caller's roles as they were.
  // The former judge gets no other seat.
  const rest = (ids: readonly string[]) => ids.filter((id) => id !== judge && id !== roles.judge);
  const [prosecutors, jury] = [rest(roles.prosecutors), rest(roles.jury)];
  // This can shrink a jury of two to one, and then the new judge votes as well.
  if (!prosecutors.length && jury.length) prosecutors.push(jury.shift()!);
  return { judge, accused: roles.accused, prosecutors, defenders: rest(roles.defenders), jury };
}

/**
 * Null once everybody except the judge has declined.
 */
export const pickAccused = (players: readonly string[], judge: string, declined: readonly string[], random: Random): string | null =>
  pick(players.filter((id) => id !== judge && !declined.includes(id)), random) ?? null;

export function dealCourtHands(players: readonly string[], deck: readonly { id: string }[], each: number, random: Random): Record<string, string[]> {
  const ids = shuffleWith(deck.map(({ id }) => id), random);
  let at = 0;
  // The hands share one counter, so no card repeats until the whole deck is out. An empty deck
  // gives empty hands instead of undefined cards.
  const hand = () => Array.from({ length: ids.length ? Math.max(0, each) : 0 }, () => ids[at++ % ids.length]!);
  return Object.fromEntries(players.map((id) => [id, hand()]));
}

export function randomCase(random: Random, used: readonly string[] = []): CourtCase {
  // Once every case has been used, the whole deck is open again.
  const fresh = ROAST_COURT_CASES.filter(({ id }) => !used.includes(id));
  return pick(fresh.length ? fresh : ROAST_COURT_CASES, random)!;
}

/**
 * Leaving out the current one makes a swap bring something different, as long as the deck has
 * another.
 */
export const suggestPunishment = (random: Random, current?: string): CourtCard =>
  pick(ROAST_PUNISHMENTS.filter(({ id }) => id !== current), random) ?? ROAST_PUNISHMENTS[0]!;

const finder = (deck: readonly CourtCard[]) => (id: string) => deck.find((card) => card.id === id);
export const findEvidence = finder(ROAST_EVIDENCE);
export const findExcuse = finder(ROAST_EXCUSES);
export const findPunishment = finder([COWARD_PUNISHMENT, ...ROAST_PUNISHMENTS]);

/** What nobody is put on trial for. Neither punctuation nor blanks hide a term. */
export function courtProtectedHit(text: string): string | null {
  // The blanks at both ends let a term match as a whole word even at the start or end: 'He is
  // FAT!' becomes ' he is fat '.
  const plain = ` ${text.toLowerCase().replace(/[^a-z0-9]+/g, ' ').trim()} `;
  // A simple plural counts too, so 'fats' hits 'fat' but 'fatty' doesn't. List order decides, not
  // text order: 'fat religion' reports 'religion'.
  return COURT_PROTECTED_TERMS.find((term) => plain.includes(` ${term} `) || plain.includes(` ${term}s `)) ?? null;
}

export function courtLeaderboard(trials: readonly CourtTrialRecord[]) {
  const isGuilty = ({ verdict }: CourtTrialRecord) => verdict === 'guilty';
  const guilty = trials.filter(isGuilty);
  const acquitted = trials.filter((trial) => !isGuilty(trial));
  // Ties go to the smaller id, so equal counts keep the same order whatever the order of the
  // trials.
  const top = (ids: readonly string[]) => {
    const counts = new Map<string, number>();
    for (const id of ids) counts.set(id, (counts.get(id) ?? 0) + 1);
    return [...counts].map(([userId, count]) => ({ userId, count }))
      .sort((a, b) => b.count - a.count || (a.userId < b.userId ? -1 : 1)).slice(0, 3); // prettier-ignore
  };
  return {
    mostGuilty: top(guilty.map(({ accusedId }) => accusedId)),
    bestProsecutor: top(guilty.flatMap(({ prosecutorIds }) => prosecutorIds)),
    bestDefender: top(acquitted.flatMap(({ defenderIds, accusedId }) => (defenderIds.length ? defenderIds : [accusedId]))),
    bestJudge: top(trials.filter(({ reason }) => reason === 'vote').map(({ judgeId }) => judgeId)),
  };
}
