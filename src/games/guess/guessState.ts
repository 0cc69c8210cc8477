import { isObject, list, num, objectOf, type Raw, str, texts } from '@/core/records/readers';

export type GuessQuestion =
  | { kind: 'choice'; clue: string; hint: string; options: string[] }
  | { kind: 'estimate'; clue: string; hint: string; unit: string }
  | { kind: 'emoji'; clue: string; hint: string; letters: string };

export interface GuessResult {
  id: string;
  name: string;
  points: number;
  correct: boolean;
  guess: string | null;
  /** 1 is right, 0 is far off. */
  closeness: number;
}

export interface GuessReveal {
  answer: string;
  results: GuessResult[];
}

export interface GuessPlayer {
  id: string;
  name: string;
  score: number;
  streak: number;
  team: 'A' | 'B' | null;
}

export interface GuessSettings {
  rounds: number;
  timerMs: number;
  packs: string[];
  teams: boolean;
}

const PHASES = ['lobby', 'question', 'reveal', 'final'] as const;

/** The room of Guess Anything as one player sees it. */
export interface GuessState {
  code: string;
  packId: string;
  hostId: string;
  phase: (typeof PHASES)[number];
  round: number;
  total: number;
  /** By the server's clock, as `serverNow` and `startsAt`. */
  endsAt: number;
  roundMs: number;
  serverNow: number;
  question: GuessQuestion | null;
  /** Who has answered the question on the table. */
  answered: string[];
  reveal: GuessReveal | null;
  /** Best first once the game has begun. */
  players: GuessPlayer[];
  settings: GuessSettings;
  ready: string[];
  startsAt: number;
  customCount: number;
  teamScores: { A: number; B: number } | null;
  xp: boolean;
  /** The own answer to the question on the table, for a phone that comes back. */
  mine: string | null;
}

const textOrNull = (value: unknown) => (typeof value === 'string' ? value : null);

function toQuestion(value: unknown): GuessQuestion | null {
  const raw = objectOf(value);
  const shared = { clue: str(raw.clue), hint: str(raw.hint) };
  if (raw.kind === 'choice') return { kind: raw.kind, ...shared, options: texts(raw.options) };
  if (raw.kind === 'estimate') return { kind: raw.kind, ...shared, unit: str(raw.unit) };
  return raw.kind === 'emoji' ? { kind: raw.kind, ...shared, letters: str(raw.letters) } : null;
}

const toResult = (raw: Raw): GuessResult => ({
  id: str(raw.id),
  name: str(raw.name, 'roaster'),
  points: num(raw.points),
  correct: raw.correct === true,
  guess: textOrNull(raw.guess),
  closeness: num(raw.closeness),
});

const toPlayer = (raw: Raw): GuessPlayer => ({
  id: str(raw.id),
  name: str(raw.name, 'roaster'),
  score: num(raw.score),
  streak: num(raw.streak),
  team: raw.team === 'A' || raw.team === 'B' ? raw.team : null,
});

function toSettings(value: unknown, packId: string): GuessSettings {
  const raw = objectOf(value);
  const packs = texts(raw.packs);
  return { rounds: num(raw.rounds, 8), timerMs: num(raw.timerMs, 20_000), packs: packs.length ? packs : [packId], teams: raw.teams === true };
}

export function toGuessState(value: unknown): GuessState {
  const raw = objectOf(value);
  const packId = str(raw.packId) || 'office';
  return {
    code: str(raw.code),
    packId,
    hostId: str(raw.hostId),
    phase: PHASES.find((phase) => phase === raw.phase) ?? 'lobby',
    round: num(raw.round),
    total: num(raw.total, 8),
    endsAt: num(raw.endsAt),
    roundMs: num(raw.roundMs, 20_000),
    serverNow: num(raw.serverNow, Date.now()),
    question: toQuestion(raw.question),
    answered: texts(raw.answered),
    reveal: isObject(raw.reveal) ? { answer: str(raw.reveal.answer), results: list(raw.reveal.results, toResult) } : null,
    players: list(raw.players, toPlayer),
    settings: toSettings(raw.settings, packId),
    ready: texts(raw.ready),
    startsAt: num(raw.startsAt),
    customCount: num(raw.customCount),
    teamScores: isObject(raw.teamScores) ? { A: num(raw.teamScores.A), B: num(raw.teamScores.B) } : null,
    xp: raw.xp !== false,
    mine: textOrNull(raw.mine),
  };
}
