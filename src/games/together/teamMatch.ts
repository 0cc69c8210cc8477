/*
 * Keeps the rules and sums of a team match as plain functions over a TeamMatch value, which they
 * replace rather than change. The config is normalized once, in createTeamMatch. Each card then
 * goes through markCorrect or markPass, which adjust the playing team's score at once, and endTurn
 * files the marks in history and moves on. Who plays, which round it is and whether the match is
 * over are worked out from turn and config, not stored.
 */
import { clamp } from '@/core/clamp';
import { firstLetters } from '@/core/firstLetters';

/** A match of teams that take whole turns of cards on one phone. */

export const TEAM_MIN = 2;
export const TEAM_MAX = 6;
export const TEAM_NAME_MAX = 16;
/**
 * Needs a name for each index below TEAM_MAX, since namesOf reads it there without a further
 * fallback.
 */
export const DEFAULT_TEAM_NAMES = ['Team A', 'Team B', 'Team C', 'Team D', 'Team E', 'Team F'] as const;
/**
 * Multiples of a half, so sums of them stay exact and fmtScore can show them with a ½.
 */
export const PASS_PENALTIES = [0, 0.5, 1] as const;
export const DEFAULT_TEAM_CONFIG: TeamConfig = { teams: ['Team A', 'Team B'], roundsPerTeam: 3, seconds: 60, passPenalty: 0 };

export interface TeamConfig {
  teams: readonly string[];
  roundsPerTeam: number;
  seconds: number;
  passPenalty: number;
}

export interface TeamMark {
  /** The card's text as it was shown. */
  card: string;
  result: 'correct' | 'pass';
}

export interface TeamMatch {
  config: TeamConfig;
  /** Multiples of a half, and below zero where passing costs. */
  scores: readonly number[];
  /** Turns that are over. */
  turn: number;
  current: readonly TeamMark[];
  history: readonly { team: number; marks: readonly TeamMark[] }[];
}

export interface TeamStanding {
  team: number;
  name: string;
  score: number;
  rank: number;
}

interface LooseConfig {
  teams?: readonly string[];
  roundsPerTeam?: unknown;
  seconds?: unknown;
  passPenalty?: unknown;
}

function namesOf(teams: readonly string[]): string[] {
  const given = teams.slice(0, TEAM_MAX);
  const used = new Set<string>();
  return Array.from({ length: Math.max(TEAM_MIN, given.length) }, (_, i) => {
    const typed = firstLetters((given[i] ?? '').trim(), TEAM_NAME_MAX) || DEFAULT_TEAM_NAMES[i]!;
    // Names are compared without regard to case, and a repeated one gets its place: 'Red' and
    // 'red' become 'Red' and 'red 2'. The text is shortened by two first, to leave room for the
    // space and one digit, which is enough while TEAM_MAX is below 10.
    const name = used.has(typed.toLowerCase()) ? `${firstLetters(typed, TEAM_NAME_MAX - 2)} ${i + 1}` : typed;
    used.add(name.toLowerCase());
    return name;
  });
}

/**
 * Anything but a finite number takes the default, while a number out of range goes to the nearest
 * bound: 200 seconds become 180, 'abc' becomes 60.
 */
const whole = (value: unknown, min: number, max: number, otherwise: number) =>
  typeof value === 'number' && Number.isFinite(value) ? clamp(Math.round(value), min, max) : otherwise;

export function normalizeTeamConfig({ teams = DEFAULT_TEAM_CONFIG.teams, roundsPerTeam, seconds, passPenalty }: LooseConfig = {}): TeamConfig {
  return {
    teams: namesOf(teams),
    roundsPerTeam: whole(roundsPerTeam, 1, 10, DEFAULT_TEAM_CONFIG.roundsPerTeam),
    seconds: whole(seconds, 15, 180, DEFAULT_TEAM_CONFIG.seconds),
    passPenalty: PASS_PENALTIES.find((penalty) => penalty === passPenalty) ?? 0,
  };
}

export function createTeamMatch(input?: LooseConfig): TeamMatch {
  const config = normalizeTeamConfig(input);
  return { config, scores: config.teams.map(() => 0), turn: 0, current: [], history: [] };
}

export const totalTurns = ({ config }: TeamMatch): number => config.teams.length * config.roundsPerTeam;
/**
 * Teams play in order and then start again: with three teams, turn 4 belongs to team 1 and lies in
 * round 2.
 */
export const playingTeam = ({ config, turn }: TeamMatch): number => turn % config.teams.length;
export const roundOf = ({ config, turn }: TeamMatch): number => Math.floor(turn / config.teams.length) + 1;
export const isMatchOver = (match: TeamMatch): boolean => match.turn >= totalTurns(match);
export const passesThisTurn = ({ current }: TeamMatch): number => current.filter(({ result }) => result === 'pass').length;

/** One point for each right card, less the penalty for every other. */
export const marksScore = (marks: readonly TeamMark[], penalty: number): number =>
  marks.reduce((sum, { result }) => sum + (result === 'correct' ? 1 : -penalty), 0);

/**
 * Scores are kept up to date card by card: with a penalty of 0.5 a right card adds 1 and a pass
 * takes 0.5. Once the match is over, the same object comes back.
 */
function mark(match: TeamMatch, played: TeamMark): TeamMatch {
  if (isMatchOver(match)) return match;
  const team = playingTeam(match);
  const worth = marksScore([played], match.config.passPenalty);
  return { ...match, scores: match.scores.map((score, i) => (i === team ? score + worth : score)), current: [...match.current, played] };
}

export const markCorrect = (match: TeamMatch, card: string): TeamMatch => mark(match, { card, result: 'correct' });
export const markPass = (match: TeamMatch, card: string): TeamMatch => mark(match, { card, result: 'pass' });

export function endTurn(match: TeamMatch): TeamMatch {
  if (isMatchOver(match)) return match;
  const { turn, current, history } = match;
  // The scores stay as they are, since mark has already counted these cards. playingTeam reads the
  // turn before it goes up, so the marks go to the team that made them.
  return { ...match, turn: turn + 1, current: [], history: [...history, { team: playingTeam(match), marks: current }] };
}

/** The best first; equals share a rank. */
export const teamStandings = ({ config, scores }: { config: Pick<TeamConfig, 'teams'>; scores: readonly number[] }): TeamStanding[] =>
  config.teams
    .map((name, team) => ({ team, name, score: scores[team] ?? 0, rank: 1 + scores.filter((other) => other > (scores[team] ?? 0)).length }))
    .toSorted((a, b) => a.rank - b.rank || a.team - b.team);

/** Nobody wins a match in which nothing was guessed. */
export function winners({ scores, current, history }: TeamMatch): number[] {
  const guessed = [...history.flatMap(({ marks }) => marks), ...current].some(({ result }) => result === 'correct');
  const top = Math.max(...scores);
  return guessed ? scores.flatMap((score, team) => (score === top ? [team] : [])) : [];
}

export const accuracy = (correct: number, passed: number): number | null => (correct + passed > 0 ? correct / (correct + passed) : null);

/**
 * Counts finished turns alone; marks still in current are left out until endTurn files them.
 */
export function teamStats({ history }: Pick<TeamMatch, 'history'>, team: number): { correct: number; passed: number; accuracy: number | null } {
  const marks = history.filter((turn) => turn.team === team).flatMap((turn) => turn.marks);
  const correct = marks.filter(({ result }) => result === 'correct').length;
  const passed = marks.length - correct;
  return { correct, passed, accuracy: accuracy(correct, passed) };
}

export function fmtScore(score: number): string {
  const size = Math.abs(score);
  const full = Math.floor(size);
  const half = size - full >= 0.5 ? '½' : '';
  // The 0 is dropped before a half: −0.5 reads −½ and 1.5 reads 1½, while 0 stays 0.
  return `${score < 0 ? '−' : ''}${half && full === 0 ? '' : full}${half}`;
}

export const fmtAccuracy = (share: number | null): string => (share === null ? '–' : `${Math.round(share * 100)}%`);

export function penaltyLabel(penalty: number): string {
  if (penalty === 0) return 'None';
  return penalty === 0.5 ? '−½' : '−1';
}
